/*
 * Holds a home's name, cleanliness and four buildings, and passes server state, clock corrections
 * and notify checks on to the buildings. The constructor creates them once; InitInfo later updates
 * the same objects, so screens may keep hold of them. In a home without a name they stay null, and
 * InitInfo, FollowClock and CheckNotify return before touching them. Revision and CleanValue
 * together tell HomeScreen when to redraw.
 */
namespace GameClient;

/// <summary>The player's home or that of a friend. A home without a name has no buildings.</summary>
public class HomeInfo
{
    public const int FullCleanValue = 100;

    public readonly string playerID;
    public readonly FamilyInfo Family;
    public readonly AdmireStarInfo AdmireStar;
    public readonly PracticePondInfo PracticePond;
    public readonly FateTreeInfo FateTreeInfo;

    int cleanValue;
    long lastUpdateTime;

    public HomeInfo(JObject json, string playerID)
    {
        // Set before the buildings are made, because they receive this home and IsMy compares the
        // ID.
        this.playerID = playerID;
        Name = json["Name"].GetString();
        if (Name == null)
            return;
        ReadClean(json);
        Family = new(json["Family"].OptObject(), this);
        AdmireStar = new(json["AdmireStar"].OptObject(), this);
        PracticePond = new(json["PracticePond"].OptObject(), this);
        FateTreeInfo = new(json["FateTree"].OptObject(), this);
    }

    public string? Name { get; private set; }

    /// <summary>Counts how often the server has sent the home anew, so that open screens know when to redraw.</summary>
    public int Revision { get; private set; }

    public bool IsMy => playerID == Client.Me.PlayerID;
    public int RenameGemCost => Client.System.GetMiscValue<int>("Home.ChangeNameCost");
    public bool CanRename => Client.Me.Gem.Amount >= RenameGemCost;

    /// <summary>The cleanliness now. It falls with each whole period since it was stored.</summary>
    public int CleanValue
    {
        get
        {
            var period = Client.System.GetMiscValue<long>("Home.CleanessUpateTime");
            // Only whole periods count, and the stored value stays as it is. With 90 stored, a
            // period of 100 seconds and a loss of 2, 250 seconds make 2 periods and give 86. A
            // period of 0 means no loss, and the result stops at 0.
            var periods = period > 0 ? (int)((Client.System.NowTimeStamp - lastUpdateTime) / period) : 0;
            return Math.Max(0, cleanValue - periods * Client.System.GetMiscValue<int>("Home.CleanessReduceValue"));
        }
    }

    public bool IsExit() => false;

    /// <summary>Applies the server's state to the existing buildings.</summary>
    public void InitInfo(JObject json)
    {
        if (Name == null)
            return;
        // A reply without a name keeps the present one, since null would mark the home as having
        // no buildings.
        Name = json["Name"].GetString() ?? Name;
        ReadClean(json);
        Family.InitInfo(json["Family"].OptObject());
        AdmireStar.InitInfo(json["AdmireStar"].OptObject());
        PracticePond.InitInfo(json["PracticePond"].OptObject());
        FateTreeInfo.InitInfo(json["FateTree"].OptObject());
        // Counted last, when the buildings already hold the state that the screens will draw.
        Revision++;
    }

    void ReadClean(JObject json) => SyncClean(json["CleanValue"].OptInt(FullCleanValue), json["LastUpdateTime"].OptLong(0));

    /// <summary>
    /// Value and time have to be replaced together, because CleanValue counts the loss from that
    /// time.
    /// </summary>
    public void SyncClean(int value, long time)
    {
        cleanValue = value;
        lastUpdateTime = time;
    }

    /// <summary>Lets begin now what has begun by a clock that was ahead. The server does the same.</summary>
    internal void FollowClock()
    {
        if (Name == null)
            return;
        // A time ahead of the clock could make the number of periods negative and so raise the
        // cleanliness above the stored value.
        lastUpdateTime = Math.Min(lastUpdateTime, Client.System.NowTimeStamp);
        Family.FollowClock();
        AdmireStar.FollowClock();
        PracticePond.FollowClock();
        FateTreeInfo.FollowClock();
    }

    /// <summary>
    /// An ID that matches none of the three gives the family building.
    /// </summary>
    public BaseBuildingInfo SwitchInfo(HomeBuildingData row) => row.ID switch
    {
        HomeBuildingData.AdmireStarID => AdmireStar,
        HomeBuildingData.PracticePondID => PracticePond,
        HomeBuildingData.FateTreeID => FateTreeInfo,
        _ => Family,
    };

    internal void CheckNotify()
    {
        if (Name == null)
            return;
        AdmireStar.CheckUpgrade();
        FateTreeInfo.CheckUpgrade();
        PracticePond.CheckUpgrade();
        Family.CheckUpgrade();
        Family.CheckSweep();
        foreach (var slot in AdmireStar.HomeChestList.Values)
            slot.Check();
        foreach (var slot in FateTreeInfo.items.Values)
            slot.Check();
        foreach (var place in PracticePond.PracticeGridInfo.Values)
            place.CheckNotify();
    }

    public void ChangeName(string name, Action<bool>? onDone)
    {
        // Without enough gems the callback gets false and nothing is sent. Otherwise the new name
        // takes effect only with the reply.
        if (!CanRename)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Home", "ChangeName", [name], reply =>
        {
            Name = name;
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
        }, onDone);
    }

    public void GetMyHomeInfo(Action<bool>? onDone) => Client.DataPack.Request("Home", "GetMyHomeInfo", [], reply =>
    {
        if (reply[0].GetObject() is { } json)
            InitInfo(json);
    }, onDone);
}
