namespace GameUI;

/// <summary>What a tab of the formation board lists.</summary>
public enum FightPrepareTagType
{
    Merrcenary = -1,
    All,
    Career,
}
