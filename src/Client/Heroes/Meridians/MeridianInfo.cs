namespace GameClient;

/// <summary>
/// The meridian of one hero. Stones are put in locally, one at a time, and count as pending until the server has confirmed
/// them; <see cref="PutStone"/> sends many in one request.
/// </summary>
public class MeridianInfo(HeroInfo info, int meridianRank, int level, int stoneInNextLevel) : NotifySource
{
    public const int DefaultLevel = 0;

    /// <summary>The most points that a rank can have.</summary>
    public const int MaxLevel = 9;
    const int LastRank = 5;

    /// <summary>Without the pending stones; negative when they have lit a point.</summary>
    int stoneInNextLevel = Math.Max(stoneInNextLevel, 0);
    int stoneUsed;

    /// <summary>How many of the pending stones are in requests that have no answer yet.</summary>
    int stonesInFlight;

    // Both lookups are cached by the rank and level that they were made for.
    (int Rank, int Level) nextKey = (-1, -1);
    MeridianData? nextData;
    (int Rank, int Level) attrKey = (-1, -1);
    MeridianAttrInfo? curAttrData;

    public int MeridianRank { get; private set => field = Math.Min(value, LastRank); } = Math.Min(meridianRank, LastRank);

    /// <summary>How many points of the present rank are lit.</summary>
    public int MeridianLevel { get; private set => field = Math.Min(value, MaxLevel); } = Math.Min(level, MaxLevel);

    /// <summary>The last stone lit a point.</summary>
    public bool NowUpgrade { get; private set; }

    /// <summary>The completed meridian. This rank has no points of its own.</summary>
    public int MaxMeridianRank => LastRank;
    public bool IsMaxMeridianRank => MeridianRank >= MaxMeridianRank;

    /// <summary>A completed meridian shows the rank before, fully lit.</summary>
    public int DisplayedRank => IsMaxMeridianRank ? MeridianRank - 1 : MeridianRank;
    public int DisplayedLevel => IsMaxMeridianRank ? Client.Meridian.RankLastLevel(DisplayedRank) : MeridianLevel;

    /// <summary>Including the pending stones.</summary>
    public int StoneInNextLevel
    {
        get => stoneInNextLevel + stoneUsed;
        set => stoneInNextLevel = value - stoneUsed;
    }

    /// <summary>The pending stones.</summary>
    public int StoneUse => stoneUsed;

    public static ItemData Stone => Client.Item.FindItemByType(ItemType.MeridianStone)!;

    /// <summary>Null when the rank's last point is lit.</summary>
    public MeridianData? NextData
    {
        get
        {
            if (nextKey != (MeridianRank, MeridianLevel))
            {
                nextKey = (MeridianRank, MeridianLevel);
                nextData = Client.Meridian.GetMeridianData(DisplayedRank, MeridianLevel + 1);
            }
            return nextData;
        }
    }

    public int UpgradeNeedStone => NextData?.UpgradeStone ?? 0;

    /// <summary>The bonus of all lit points; null when there are none.</summary>
    public MeridianAttrInfo? Attr
    {
        get
        {
            if (attrKey != (MeridianRank, MeridianLevel))
            {
                attrKey = (MeridianRank, MeridianLevel);
                curAttrData = MeridianAttrInfo.CalcTotalAttrAdded(info, MeridianLevel);
            }
            return curAttrData;
        }
    }

    /// <summary>All meridian stones that the hero has absorbed.</summary>
    public int SoulStoneUsed
    {
        get
        {
            var sum = stoneInNextLevel;
            for (var rank = 1; rank <= MeridianRank; rank++)
            {
                var lit = rank < MeridianRank ? Client.Meridian.RankLastLevel(rank) : MeridianLevel;
                for (var point = 1; point <= lit; point++)
                    sum += Client.Meridian.GetMeridianData(rank, point)?.UpgradeStone ?? 0;
            }
            return sum;
        }
    }

    /// <summary>What dismantling the hero returns for its meridian.</summary>
    public ItemAmount MeridianStoneConvert => new(Stone, SoulStoneUsed);

    /// <summary>The rank is full and ready for its breakthrough.</summary>
    public bool UpgradeState
    {
        get
        {
            var last = Client.Meridian.RankLastLevel(MeridianRank);
            return last == MeridianLevel + 1 ? StoneInNextLevel >= UpgradeNeedStone : last == MeridianLevel && !IsMaxMeridianRank;
        }
    }

    /// <summary>Puts one stone in without telling the server. A full meridian takes none and doesn't call back.</summary>
    /// <param name="onDone">Gets false when the player has no stone.</param>
    public void SimulatePutStone(Action<bool>? onDone)
    {
        if (UpgradeState || IsMaxMeridianRank)
            return;
        var held = Stone.NowAmount;
        if (held < 1)
        {
            PutStone(null);
            onDone?.Invoke(false);
            return;
        }
        stoneUsed++;
        NowUpgrade = StoneInNextLevel >= UpgradeNeedStone;
        if (NowUpgrade)
        {
            MeridianLevel++;
            StoneInNextLevel = 0;
        }
        Stone.SetAmount(held - 1, null);
        onDone?.Invoke(true);
    }

    /// <summary>Sends the pending stones that are not on their way yet.</summary>
    public void PutStone(Action<bool>? onDone)
    {
        if (stoneUsed == stonesInFlight)
        {
            onDone?.Invoke(true);
            return;
        }
        SendStones("PutStone", onDone, reply =>
        {
            MeridianLevel = reply[0].AsInt();
            stoneInNextLevel = Math.Max(reply[1].AsInt(), 0);

            // Stones put in since the request left come on top of the server's state.
            while (stoneUsed > 0 && NextData is { } next && StoneInNextLevel >= next.UpgradeStone)
            {
                stoneInNextLevel -= next.UpgradeStone;
                MeridianLevel++;
            }
            Stone.SetAmount(reply[2].AsInt() - stoneUsed, null);
            info.CalcProperty();
        });
    }

    /// <summary>Sends the pending stones for the last time: when the server refuses them, they go back into the bag.</summary>
    public void SettleStones() => PutStone(success =>
    {
        if (success)
            return;
        var refused = stoneUsed - stonesInFlight;
        stoneUsed -= refused;
        while (StoneInNextLevel < 0)
        {
            MeridianLevel--;
            stoneInNextLevel += UpgradeNeedStone;
        }
        Stone.SetAmount(Stone.NowAmount + refused, null);
    });

    public void UpMeridianRank(Action<bool>? onDone) => SendStones("UpMeridianRank", onDone, reply =>
    {
        OnHeroRankUpgrade();
        MeridianRank = reply[0].AsInt();
        info.CalcProperty();
        Client.Me.Gold.SetValue(reply[1].AsLong(), reply[2].AsLong());
    });

    void SendStones(string action, Action<bool>? onDone, Action<JArray> onSuccess)
    {
        var sent = stoneUsed - stonesInFlight;
        stonesInFlight += sent;
        Client.DataPack.Request("Hero", action, [info.Data.ID, sent], reply =>
        {
            stoneUsed -= sent;
            onSuccess(reply);
        }, success =>
        {
            stonesInFlight -= sent;
            onDone?.Invoke(success);
        });
    }

    public void OnHeroRankUpgrade()
    {
        MeridianLevel = DefaultLevel;
        stoneUsed = 0;
        StoneInNextLevel = 0;
    }

    protected override bool IsLit => UpgradeState;
    protected override NotifyMark?[] ParentMarks => [info.MeridianNotifyMark];
}
