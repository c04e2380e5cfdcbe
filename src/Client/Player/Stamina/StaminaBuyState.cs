namespace GameClient;

/// <summary>Whether the player may buy stamina, or why not.</summary>
public enum StaminaBuyState
{
    ReachLimit,
    NoRemainTimes,
    NoGem,
    CanBuy,
}
