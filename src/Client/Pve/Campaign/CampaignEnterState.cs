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

    /// <summary>A box of the idle fight waits to be opened.</summary>
    NeedGetRewards,
}
