namespace GameClient;

/// <summary>Whether the player may buy adventure value, or why not.</summary>
public enum AdventureValueBuyState
{
    ReachLimit,
    NoRemainTimes,
    NoGem,
    CanBuy,
}
