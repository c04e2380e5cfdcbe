/*
 * Keeps the limited hero activity and replaces it when the server sends a new description.
 * QueryLimitHero reports the held ID and version, builds the new activity from the reply and
 * announces the answer by event.
 */
namespace GameClient;

/// <summary>Holds the limited hero summons.</summary>
public class ModLimitHero : ClientModule
{
    /// <summary>Lit while a chest can be opened.</summary>
    public readonly NotifyMark NotifyMark = new();

    public LimitHeroActivity? LimitHeroInfo { get; private set; }

    public bool CanShow => LimitHeroInfo is { IsShow: true } && GetFunc() is { Unlocked: true };

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("LimitHero");

    /// <summary>The server sends a description only when it differs from the one held.</summary>
    public void QueryLimitHero(Action<bool>? onDone) =>
        Client.DataPack.Request("Mall", "InitLimitHero", LimitHeroInfo is { } held ? [held.ID, held.Version] : [], reply =>
        {
            if (reply.Count > 0 && reply[0].GetObject() is { } description)
            {
                NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
                var activity = new LimitHeroActivity(description) { MyScore = reply[1].AsInt() };
                Hold(activity);
                activity.CheckRewardState(reply[2].AsArray());
            }
            // Sent even when no new description came, so listeners hear of each answered query.
            Client.EventMgr.SendEvent(EventEnum.System_LimitHeroInited);
        }, onDone);

    void Hold(LimitHeroActivity? activity)
    {
        // The old chests' marks hang under this module's mark, so they are reset before the chests
        // are dropped; a claimable one could otherwise keep it lit.
        foreach (var chest in LimitHeroInfo?.Items ?? [])
            chest.NotifyMark.Reset();
        LimitHeroInfo = activity;
    }

    public override void ResetInfo()
    {
        Hold(null);
        NotifyMark.Reset();
    }
}
