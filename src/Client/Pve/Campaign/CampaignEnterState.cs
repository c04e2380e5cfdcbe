namespace GameClient;

/// <summary>Whether the player may enter a stage or a trial, or why not.</summary>
public enum CampaignEnterState
{
    Locked,
    RequireLevel,
    NoGem,
    Limited,
    CanEnter,
    NotToday,
    OnOntherHook,
    RequireBattlePoint,

    /// <summary>An idle reward box must be opened first.</summary>
    NeedGetRewards,
}
