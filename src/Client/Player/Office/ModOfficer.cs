/*
 * Manages rank, stamp and their red dots, and leans on the quiz half of the class for
 * IsBeginJudgeable, ClearJudge and dateRecord. InitData loads the tables and links the marks;
 * InitInfo then looks up the player's state in those tables, so it must come second. Promotion and
 * ActivateStamp send a request and change local state only in the reply handler. Assigning
 * NowOfficer or NowStamp sends Game_Hero_RefreshBuff, while InitInfo writes the fields beneath
 * them and sends nothing.
 */
using GameUI;

namespace GameClient;

/// <summary>The player's official rank, the stamp that is in use, and the daily cases that earn the salary.</summary>
public partial class ModOfficer : ClientModule
{
    OfficerData? nowOfficer;
    StampData? nowStamp;
    /// <summary>
    /// The time under which EndStamp was last registered. It is kept because RemoveTimer needs the
    /// same time to find the timer again.
    /// </summary>
    long stampEnd;

    public readonly NotifyMark Notify = new();
    public readonly NotifyMark SalaryNotify = new();
    public readonly NotifyMark PromotionNotify = new();

    public readonly Dictionary<int, OfficerData> Officers = [];
    public readonly Dictionary<int, StampData> Stamps = [];

    /// <summary>In the order of the table.</summary>
    public List<StampData> StampList { get; private set; } = [];
    public int MaxOfficerLevel { get; private set; }

    /// <summary>The rank after the present one; null at the top.</summary>
    public OfficerData? NextOfficer;

    /// <summary>When the stamp was bought.</summary>
    public long StampActivateTime;

    /// <summary>The ranks by level, for looking up another player's rank.</summary>
    public IReadOnlyDictionary<int, OfficerData> GetOfficers => Officers;

    /// <summary>The rank of the player; null at first.</summary>
    public OfficerData? NowOfficer
    {
        get => nowOfficer;
        set
        {
            nowOfficer = value;
            Client.EventMgr.SendEvent(EventEnum.Game_Hero_RefreshBuff);
        }
    }

    public StampData? NowStamp
    {
        get => nowStamp;
        set
        {
            nowStamp = value;
            Client.EventMgr.SendEvent(EventEnum.Game_Hero_RefreshBuff);
        }
    }

    /// <summary>In seconds.</summary>
    public long StampLeftTime => nowStamp == null ? 0 : Math.Max(0, StampActivateTime + (long)nowStamp.Time * GameDay.Length - Client.System.NowTimeStamp);
    /// <summary>
    /// Rounds down, so a stamp in its last day gives 0 while StampLeftTime is still positive.
    /// </summary>
    public int StampLeftDay => (int)(StampLeftTime / GameDay.Length);

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Official");
    public OfficerData? GetNowOfficer() => NowOfficer;
    public OfficerData? GetPreviousOfficer() => Officers.Get(NowOfficer!.Level - 1);
    public StampData? GetNowStamp() => NowStamp;
    public List<StampData> GetStampList() => StampList;

    public bool IsPromotionable => NextOfficer is { } next && Client.Me.Gold.NowValue >= next.Cost && Client.Me.Honour >= next.Honour;

    /// <summary>
    /// Without a rank the comparison with null is false, so no stamp can be activated.
    /// </summary>
    public bool IsActivateable(StampData stamp) =>
        NowOfficer?.Level >= stamp.OfficerLevel && Client.Me.Gold.NowValue >= stamp.Gold && stamp != NowStamp;

    /// <summary>The request is sent even when the conditions seem unmet: the server decides.</summary>
    public void Promotion(Action<bool>? onDone)
    {
        if (!IsPromotionable)
            TextTip.Show("不满足晋升条件");
        Client.DataPack.Request("Officer", "Promotion", null, _ =>
        {
            // Held in a local because NextOfficer moves on two lines below, while the honour to
            // deduct and the level to announce are those of the rank just reached.
            var rank = NextOfficer!;
            NowOfficer = rank;
            NextOfficer = Officers.Get(rank.Level + 1);
            Client.Me.Officer = rank;
            Client.Me.Honour -= rank.Honour;
            Client.EventMgr.SendEvent(EventEnum.Office_Promotion, rank.Level);
        }, onDone);
    }

    public void ActivateStamp(StampData stamp, Action<bool>? onDone) => Client.DataPack.Request("Officer", "ActivateStamp", [stamp.ID], reply =>
    {
        StampActivateTime = reply[0].AsLong();
        NowStamp = stamp;
        Client.Me.Gold.ChangeValue(-stamp.Gold);
        // Must follow the new stamp and its start time, since the end is worked out from both.
        WatchStamp();
        Client.EventMgr.SendEvent(EventEnum.Office_ActiveStamp, stamp.ID);
    }, onDone);

    void WatchStamp()
    {
        // Removes the old timer before stampEnd is overwritten; otherwise the end of the earlier
        // stamp would clear the new one.
        Client.Timer.RemoveTimer(stampEnd, EndStamp);
        stampEnd = Client.System.NowTimeStamp + StampLeftTime;
        Client.Timer.AddTimer(stampEnd, EndStamp);
    }

    void EndStamp() => NowStamp = null;

    public override void CheckNotify()
    {
        SalaryNotify.ChangeNotify(IsBeginJudgeable);
        // Looks at honour but not at gold, so the dot can light while IsPromotionable is false. At
        // the top rank the comparison with null gives false.
        PromotionNotify.ChangeNotify(GetFunc() is { Unlocked: true } && Client.Me.Honour >= NextOfficer?.Honour);
    }

    /// <summary>Lets a stamp that was activated by a clock that was ahead last from now on.</summary>
    public override void OnClockSet()
    {
        // With a start of 1000 and a clock now at 900, the stamp would last 100 seconds beyond its
        // term; moving the start to 900 restores the exact term.
        if (StampActivateTime <= Client.System.NowTimeStamp)
            return;
        StampActivateTime = Client.System.NowTimeStamp;
        WatchStamp();
    }

    public override void InitData(DbAccess db)
    {
        MaxOfficerLevel = 0;
        foreach (var row in db.Rows("Officer"))
        {
            var officer = new OfficerData(row);
            Officers.Add(officer.Level, officer);
            MaxOfficerLevel = Math.Max(MaxOfficerLevel, officer.Level);
        }
        db.Read("Stamp", Stamps, row => new(row));
        db.Read("Judge", Judges, row => new(row));

        // Links the marks in a chain: salary and promotion report to Notify, and Notify to the
        // main mark.
        Notify.SetParentNotify(Client.System.NotifyMarkMain);
        SalaryNotify.SetParentNotify(Notify);
        PromotionNotify.SetParentNotify(Notify);
    }

    public override void InitInfo(JObject json)
    {
        // Clears any quiz left from before, because IsInJudge would otherwise keep
        // IsBeginJudgeable false.
        ClearJudge();
        var state = json["Officer"].OptObject();
        var level = state["OfficerLevel"].OptInt(0);
        nowOfficer = Officers.Get(level);
        NextOfficer = Officers.Get(level + 1);

        StampList = [.. Stamps.Values];
        StampActivateTime = state["StampActivateTime"].OptLong(0);
        nowStamp = Stamps.Get(state["NowStampID"].OptInt(-1));
        // A stamp that ran out while the player was away is dropped here and gets no timer.
        if (StampLeftTime == 0)
        {
            nowStamp = null;
            StampActivateTime = 0;
        }
        else
            WatchStamp();
    }

    public override void ResetInfo() => dateRecord = stampEnd = 0;
}
