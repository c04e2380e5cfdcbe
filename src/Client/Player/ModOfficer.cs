/*
 * Keeps the player's rank and stamp on the client. InitData fills the rank and stamp tables from
 * the database, and InitInfo looks up the server's state in them, so the tables must be loaded
 * first. Assigning NowOfficer or NowStamp sends Game_Hero_RefreshBuff, whereas InitInfo writes the
 * fields beneath them and sends nothing. ResetData empties the tables, so that a later InitData
 * can add the same keys again.
 */
namespace GameClient;

/// <summary>The player's official rank, with the stamp that is in use.</summary>
public class ModOfficer : ClientModule
{
    OfficerData? nowOfficer;
    StampData? nowStamp;

    public readonly Dictionary<int, OfficerData> Officers = [];
    public readonly Dictionary<int, StampData> Stamps = [];

    /// <summary>In the order of the table.</summary>
    public List<StampData> StampList { get; private set; } = [];
    public int MaxOfficerLevel { get; private set; }

    /// <summary>The rank after the present one; none at the top.</summary>
    public OfficerData? NextOfficer;

    /// <summary>When the stamp was bought.</summary>
    public long StampActivateTime;

    /// <summary>The ranks by their level, for whoever reads another player's.</summary>
    public IReadOnlyDictionary<int, OfficerData> GetOfficers => Officers;

    /// <summary>The rank of the player; none at first.</summary>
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

    /// <summary>Seconds.</summary>
    public long StampLeftTime => nowStamp == null ? 0 : Math.Max(0, StampActivateTime + nowStamp.Time * 86400L - Client.System.NowTimeStamp);
    /// <summary>
    /// Rounds down: 90000 seconds left give 1, and a stamp in its last day gives 0 although it
    /// still runs.
    /// </summary>
    public int StampLeftDay => (int)(StampLeftTime / 86400);

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Official");
    public OfficerData? GetNowOfficer() => NowOfficer;
    /// <summary>
    /// Needs a rank: while NowOfficer is null, reading Level throws.
    /// </summary>
    public OfficerData? GetPreviousOfficer() => Officers.Get(NowOfficer!.Level - 1);
    public StampData? GetNowStamp() => NowStamp;
    public List<StampData> GetStampList() => StampList;

    public override void InitData(DbAccess db)
    {
        MaxOfficerLevel = 0;
        foreach (var row in db.Rows("Officer"))
        {
            var officer = new OfficerData(row);
            // Add throws on a repeated level, so the table must hold each level once.
            Officers.Add(officer.Level, officer);
            MaxOfficerLevel = Math.Max(MaxOfficerLevel, officer.Level);
        }
        foreach (var row in db.Rows("Stamp"))
        {
            var stamp = new StampData(row);
            Stamps.Add(stamp.ID, stamp);
        }
    }

    public override void InitInfo(JObject json)
    {
        var state = json["Officer"].OptObject();
        var level = state["OfficerLevel"].OptInt(0);
        nowOfficer = Officers.Get(level);
        NextOfficer = Officers.Get(level + 1);

        StampList = [.. Stamps.Values];
        StampActivateTime = state["StampActivateTime"].OptLong(0);
        nowStamp = Stamps.Get(state["NowStampID"].OptInt(-1));
        // StampLeftTime is computed from nowStamp and StampActivateTime, so both must be set
        // before this test. A stamp that has already run out is dropped here.
        if (StampLeftTime == 0)
            (nowStamp, StampActivateTime) = (null, 0);
        else
            Client.Timer.AddTimer(Client.System.NowTimeStamp + StampLeftTime, () => NowStamp = null);
    }

    public override void ResetData()
    {
        Officers.Clear();
        Stamps.Clear();
    }
}
