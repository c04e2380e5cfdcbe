namespace GameClient;

/// <summary>Whether skill points can be bought, or why not.</summary>
public enum SkillPointBuyState
{
    WillOverflow,
    NoGem,
    CanBuy,
}
