using Server.Game;

namespace Server.Modules;

/// <summary>Other modules add broadcasts with <see cref="Module.Announce"/>.</summary>
sealed class BroadcastModule : Module
{
    /// <summary>The seconds until the client reminds the player of the time.</summary>
    const int LongVisit = 2 * 3600;

    static readonly (int Who, string Deed)[] deeds =
    [
        (24, "在历练坛请来了 <color=#FFD98A>炽翎</color>，满城灯火！"),
        (30, "登上练武台魁首之位，谁来一战？"),
        (28, "闯过秘境第十六层，风铃响了一夜！"),
    ];

    protected internal override void OnSignIn()
    {
        if (Broadcasts.Count == 0)
            foreach (var (who, deed) in deeds)
                Broadcasts.Add(Broadcast(People.Profile(Resident(who))!["Nickname"].Text(), deed));
    }

    /// <summary>The latest broadcasts, and a timed one that ends before the client could repeat it: each showing counts as a new message.</summary>
    public object?[] GetMsg()
    {
        var reminder = new
        {
            Type = 1, ID = 1, Msg = "小钟提醒：坐久了就起来走走，晓城不会跑。",
            Interval = LongVisit, StartTime = Now, EndTime = Now + 2 * LongVisit,
        };
        return [(object?[])[reminder, .. Broadcasts]];
    }
}
