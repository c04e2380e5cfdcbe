namespace GameUI;

/// <summary>A row of a board that spans several servers.</summary>
public sealed class CommonAcrossRankingItem : CommonRankingItem
{
    public override void OnPointerClick() => CommonAcrossPlayerInfoDialog.Show(info);
}
