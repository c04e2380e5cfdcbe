using Server.Game;

namespace Server.Modules;

// What the idle fight brings besides gold, experience and stamina, which grow by themselves.
sealed partial class CampaignModule
{
    /// <summary>The idle seconds for which the stage's drops are rolled once.</summary>
    const int RollSeconds = 600;
    const int LongestAbsence = 24 * 3600;

    /// <summary>A client reports every two minutes. One that has been silent for longer has slept.</summary>
    const int LongestSilence = 180;

    /// <summary>What the boxes for time spent online hold, in the order of their table.</summary>
    Pair[] OnlineGifts =>
    [
        new(Tables.ItemOf(ItemKind.Gold), 10 * GiftStage.Long("GoldPerMinute")),
        new(Tables.ItemOf(ItemKind.ExpPotion), 10),
        new(Tables.ItemOf(ItemKind.IntensifyStone), 5),
        new(Tables.ItemOf(ItemKind.Gem), 10),
        new(Tables.ItemOf(ItemKind.CommonStone), 2),
        new(Tables.ItemOf(ItemKind.SweepTicket), 1),
    ];

    /// <summary>The idle stage at the start of the boxes' cycle. The client shows until its end what they held then.</summary>
    Row GiftStage => Tables["Campaign"].Find(Notes["GiftStage"].Int()) ?? Me.IdleStage!;

    JsonObject TakenGifts => Notes.Object("OnlineGifts");

    /// <summary>The clock of the online boxes stands still while the player is away.</summary>
    protected internal override void OnSignIn()
    {
        if (Notes["LastSeen"].Long() is > 0 and var seen)
            Campaign["OnlineStartTime"] = Math.Min(Now, Campaign["OnlineStartTime"].Long() + Now - seen);
        Notes["LastSeen"] = Now;
    }

    protected internal override void OnSignOut() => See();

    /// <summary>While the player is online, the clock of what the heroes find in the player's absence stands still.</summary>
    void See()
    {
        if (Now - Notes["LastSeen"].Long() is > 0 and <= LongestSilence and var online)
            Campaign["HookTime"] = Math.Min(Now, Campaign["HookTime"].Long() + online);
        Notes["LastSeen"] = Now;
    }

    /// <summary>Pays out the drops since the last time.</summary>
    public object?[] HookReward(int stage)
    {
        var idled = Math.Max(0, Now - Campaign["HookTime"].Long());
        Campaign["HookTime"] = Now - idled % RollSeconds;
        return
        [
            Give(IdleDrops(Math.Min(idled, LongestAbsence) / RollSeconds)),
            Changes(),
            null,
            false, // No event multiplies the drops.
        ];
    }

    public object?[] SpeedUp(int stage, int scrolls)
    {
        var row = Me.IdleStage!;
        if (stage != row.ID)
            Fail(CampaignCode.NotHere);
        if (scrolls < 1)
            Fail(Code.BadRequest);
        if (Me.Today.Count("CampaignSpeedUp_Used", scrolls) > Me.Vip.Int("CampaignSpeedUpTimes"))
            Fail(Code.NoTimesLeft);
        Pay(ItemKind.SweepTicket, scrolls);
        var minutes = Tables["Item"].Find(Tables.ItemOf(ItemKind.SweepTicket))!.Long("ItemParam") * scrolls / 60;
        Give(ItemKind.Gold, row.Long("GoldPerMinute") * minutes);
        Give(ItemKind.PlayerExp, row.Long("PlayerExpPerMinute") * minutes);
        Give(ItemKind.Stamina, Math.Min(row.Long("StaminaPerMinute") * minutes, Me.MaxStamina - Me.Stamina.Value));
        DropChanges(); // These four have places of their own in the answer.
        return
        [
            Amount(ItemKind.SweepTicket),
            .. Me.Exp.Now,
            .. Me.Gold.Now,
            .. Me.Stamina.Now,
            Give(IdleDrops(minutes * 60 / RollSeconds)),
            Changes(),
        ];
    }

    /// <summary>The client fills the boxes; each report may add one.</summary>
    public void SaveOnlineProgress(int boxes, double time, double enemies)
    {
        if (boxes < 0 || time < 0 || enemies < 0)
            Fail(Code.BadRequest);
        Campaign["BoxCount"] = Math.Min(boxes, Campaign["BoxCount"].Int() + 1);
        Campaign["CumulativeOnlineTimeProgress"] = (int)time;
        Campaign["KillEnemyProgress"] = (int)enemies;
        See();
    }

    public object?[] UseOnlineProgressBox()
    {
        var boxes = Campaign["BoxCount"].Int();
        if (boxes < 1)
            Fail(CampaignCode.NoBox);
        Campaign["BoxCount"] = 0;
        var seconds = boxes * (long)Tables.Misc("Campaign.BoxProgress");
        var gold = new Pair(Tables.ItemOf(ItemKind.Gold), seconds / 60 * Me.IdleStage!.Long("GoldPerMinute"));
        return [Give([gold, .. IdleDrops(seconds / RollSeconds, bosses: boxes)]), Changes(), null, NoEquipment, NoEquipment];
    }

    /// <summary>Returns the boxes and the start of their cycle. A new cycle begins when all were taken.</summary>
    public object?[] RefreshOnlineReward()
    {
        var boxes = Tables["OnlineReward"];
        if (TakenGifts.Count >= boxes.Count)
        {
            TakenGifts.Clear();
            Campaign["OnlineStartTime"] = Now;
            Notes.Remove("GiftStage");
        }
        Notes["GiftStage"] ??= Me.IdleStage!.ID;
        return
        [
            boxes.Select(box => new { BoxID = box.ID, ID = Gift(box).Item, Gift(box).Amount, Rewarded = TakenGifts[box.Key].Is() }).ToList(),
            Campaign["OnlineStartTime"].Long(),
        ];
    }

    public object?[] OnlineReward(int id)
    {
        var box = Tables["OnlineReward"].Find(id);
        var start = Campaign["OnlineStartTime"].Long();
        if (box is null || Now < start + box.Long("Time"))
            Fail(Code.NotYet);
        TakeOnce(TakenGifts, box.Key);
        See();
        return [start, Give([Gift(box)]), Changes()];
    }

    Pair Gift(Row box) => OnlineGifts[(box.ID - 1) % OnlineGifts.Length];

    /// <summary>How long a random drop lies on the field.</summary>
    long DropSeconds => (long)Tables.Misc("Campaign.RandomDropOffTime");

    /// <summary>The idle stages that the player has left, and when. What has dropped there still lies on the field.</summary>
    JsonObject LeftStages => Notes.Object("LeftStages");

    /// <summary>
    /// The client rolls the random drops. They must be things that the idle stage shows or one that was just left. In the time for which
    /// a drop lies there, the player can take two: the second one may fall when the first is about to vanish.
    /// </summary>
    public object?[] GetDropReward(long time, JsonArray items)
    {
        if (Now - Notes["DropTime"].Long() >= DropSeconds)
        {
            Notes["DropTime"] = Now;
            Notes["DropAmounts"] = new JsonObject();
        }
        Row[] stages = [Me.IdleStage!, .. LeftStages.Select(left => Tables["Campaign"].Find(int.Parse(left.Key))).OfType<Row>()];
        var picked = items.Select(item => new Pair(item)).ToList();
        foreach (var (item, amount) in picked)
        {
            var drop = stages.SelectMany(DropTable).FirstOrDefault(drop => drop["ID"].Int() == item && drop["IsShow"].Is());
            if (drop is null || amount is < 1 or > int.MaxValue
                || Notes.Object("DropAmounts").Count(item.Key(), amount) > 2 * drop["Max"].Int() * Tables.Misc("Campaign.RandomDropMult"))
                Fail(CampaignCode.NoDrop);
        }
        return [Give(picked), Changes()];
    }

    /// <param name="bosses">How often the things that only a boss drops are rolled.</param>
    List<Pair> IdleDrops(long rolls, int bosses = 0) =>
    [
        .. DropTable(Me.IdleStage!)
            .Select(drop => new Pair(drop["ID"].Int(), Enumerable.Range(0, drop["IsBossDrop"].Is() ? bosses : (int)rolls).Sum(_ => Roll(drop))))
            .Where(found => found.Amount > 0),
    ];
}
