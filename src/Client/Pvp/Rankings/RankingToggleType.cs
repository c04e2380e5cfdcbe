namespace GameUI;

/// <summary>Names the board that a tab shows.</summary>
public sealed class RankingToggleType : Component
{
    public UIRankingType Type;
}
