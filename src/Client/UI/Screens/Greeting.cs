namespace GameUI;

/// <summary>What opens by itself, in the order in which it is shown.</summary>
public enum Greeting
{
    FightResult,

    /// <summary>What the heroes have earned while the player was away.</summary>
    IdleReward,

    /// <summary>What was paid for in an earlier session.</summary>
    Delivery,
    NewLevel,
    LevelReward,
    NewFunction,
    Talk,

    /// <summary>What a run of boss fights goes on with: the boss, or first his talk.</summary>
    NextFight,
    SignIn,
    Notice,
}
