using Server.Game;

namespace Server.Modules;

/// <summary>
/// The holdings of a game server are kept by the ids of their holders. One whose time is up frees its slot, but stays until its
/// holder has collected the yield.
/// </summary>
sealed partial class MineModule : Module
{
    const string TeamNote = "MineTeam";
    const string PowerNote = "MinePower";
    /// <summary>The operation that the player has started and not won yet.</summary>
    const string StartedNote = "MineStarted";
    const int LogLength = 40;

    enum Operation { Get = 1, Occupy, Attack, Defend }

    JsonObject Holdings => World.Shared(Me.ID, "Mine");

    /// <summary>The player's holding, after the raids that it has met since the last request.</summary>
    JsonObject? Own => Holdings[Me.ID] is JsonObject holding ? Raided(holding) : null;

    protected internal override void OnHeroGone(int hero) => TakeOut(Me.Notes[TeamNote], hero);

    protected internal override void OnPlayerGone(string player) => Holdings.Remove(player);

    protected internal override void OnGrown()
    {
        Me.Notes[TeamNote] = Me.Team.DeepClone();
        Me.Notes[PowerNote] = Me.Profile["BattlePower"].Long();
        SeatResidents();
        if (SlotsOf(TierOf(Me.Level)).FirstOrDefault(slot => HoldingOf(slot.ID) is null) is not { } free)
            return;
        var holding = Hold(Me.ID, free.ID, Now - 2 * 3600);
        Write(Me.ID, Operation.Get, true, holding, Me.ID, Now - 2 * 3600);
        Write(Me.ID, Operation.Defend, false, holding, RivalsNear(Me.Level).First(), Now - 1500, Rob(holding, Now - 1500));
    }

    public object?[] GetTeam() => [Me.Notes.List(TeamNote)];

    public void SetTeam(int?[] team, long power)
    {
        if (team.All(hero => hero is null))
            Fail(MineCode.NoTeam);
        Me.Notes[TeamNote] = Team(team);
        Me.Notes[PowerNote] = power;
    }

    /// <summary>The client also sends the team that robs, so only the power is kept.</summary>
    public void SyncInfo(int?[] team, long power) => Me.Notes[PowerNote] = power;

    public object?[] GetMyMine() => [Own is { } holding ? Told(holding) : Nothing];

    /// <summary>Returns [the slots, the player's own slot, the power known of the defence team].</summary>
    public object?[] InitInfo(int[] slots)
    {
        SeatResidents();
        var own = GetMyMine()[0];
        var page = new JsonObject();
        foreach (var id in slots)
            page[id.Key()] = HoldingOf(id) is { } holding ? Told(holding) : new() { ["ID"] = id, ["MineID"] = Slot(id).Int("MineID") };
        return [page, own, Me.Notes[PowerNote].Long()];
    }

    public object?[] GetDetailInfo(int slot)
    {
        var holding = HoldingOf(slot) ?? throw new Refusal(MineCode.ChangedHands);
        var rival = Rival(HolderOf(holding), TeamNote);
        var details = holding.DeepClone();
        foreach (var name in (string[])["Team", "ComboSkill", "Buff"])
            details[name] = rival[name]?.DeepClone();
        return [details];
    }

    /// <summary>Returns how often the player has started this operation today.</summary>
    public object?[] Start(int slot, bool isOccupy)
    {
        RequireFunction("Mine");
        if (Slot(slot).Int("Page0") != TierOf(Me.Level))
            Fail(MineCode.WrongTier);
        if (isOccupy && Own is not null)
            Fail(MineCode.HoldsAnother);
        if (isOccupy && Me.Notes.List(TeamNote).All(hero => hero is null))
            Fail(MineCode.NoTeam);

        var holding = HoldingOf(slot);
        if (holding is not null)
            Lock(holding);
        else if (!isOccupy)
            Fail(MineCode.ChangedHands);

        var counter = isOccupy ? "MineOccupyTimes" : "MineAttackTimes";
        var times = Me.Today.Count(counter);
        if (times > Me.Vip.Int(counter))
            Fail(Code.NoTimesLeft);
        LogDefeat();
        Me.Notes[StartedNote] = new JsonObject
        {
            ["ID"] = slot,
            ["MineID"] = Slot(slot).Int("MineID"),
            ["Time"] = Now,
            ["Operation"] = (int)(isOccupy ? Operation.Occupy : Operation.Attack),
            ["Holder"] = holding is null ? "" : HolderOf(holding),
        };
        return [times];
    }

    void Lock(JsonObject holding)
    {
        if (HolderOf(holding) == Me.ID)
            Fail(Code.BadRequest);
        if (Now < SafeUntil(holding))
            Fail(MineCode.Protected);
        if (Now - holding["LockTime"].Long() <= Tables.Misc("Game.TimeLimit"))
            Fail(MineCode.UnderAttack);
        holding["LockTime"] = Now;
    }

    /// <summary>Takes a free slot.</summary>
    public void Occupy(int slot)
    {
        Finish(slot, Operation.Occupy);
        if (HoldingOf(slot) is not null)
            Fail(MineCode.ChangedHands);
        Take(slot, loser: "");
    }

    /// <param name="loser">Empty when nobody held the slot.</param>
    void Take(int slot, string loser) =>
        Write(Me.ID, loser == "" ? Operation.Get : Operation.Occupy, true, Hold(Me.ID, slot, Now), loser == "" ? Me.ID : loser, Now);

    public object?[] Win(int slot, int operation)
    {
        if ((Operation)operation is not (Operation.Occupy or Operation.Attack))
            Fail(Code.BadRequest);
        var loser = Finish(slot, (Operation)operation);
        var holding = HoldingOf(slot);
        // A holding that has ended during the fight leaves the slot to the winner, but nothing to rob.
        if (holding is null ? (Operation)operation == Operation.Attack : HolderOf(holding) != loser)
            Fail(MineCode.ChangedHands);

        if ((Operation)operation == Operation.Occupy)
        {
            if (holding is not null)
                Oust(holding);
            Take(slot, loser);
            return [];
        }
        holding!.Remove("LockTime");
        var loot = Give(Rob(holding, Now));
        Write(Me.ID, Operation.Attack, true, holding, loser, Now, loot);
        Write(loser, Operation.Defend, false, holding, Me.ID, Now, loot);
        return [Changes()];
    }

    /// <summary>A result counts only for an operation that was started, and once. Returns who held the slot at its start.</summary>
    string Finish(int slot, Operation operation)
    {
        var started = Me.Notes[StartedNote];
        if (started?["ID"].Int() != slot || started["Operation"].Int() != (int)operation)
            Fail(ArenaCode.NoFight);
        Me.Notes.Remove(StartedNote);
        return started["Holder"].Text();
    }

    /// <summary>The client reports no defeat, so a fight counts as lost when the player has gone on without winning it.</summary>
    void LogDefeat()
    {
        if (!Me.Notes.Remove(StartedNote, out var note) || note is not JsonObject started || started["Holder"].Text() == "")
            return;
        var holder = started["Holder"].Text();
        Write(Me.ID, (Operation)started["Operation"].Int(), false, started, holder, started["Time"].Long());
        Write(holder, Operation.Defend, true, started, Me.ID, started["Time"].Long());
    }

    /// <summary>The loser of a slot gets its yield by letter.</summary>
    void Oust(JsonObject holding)
    {
        var loser = HolderOf(holding);
        if (World.FindPlayer(loser) is not { } player)
        {
            holding["EndTime"] = 0; // Over at any time, also when the clock goes back.
            return;
        }
        SendLossLetter(player, Me.ID, holding, "已经挖出来的都替你收好了。", Kept(holding, Now));
        Holdings.Remove(loser);
    }

    /// <summary>Returns [bag changes, the time up to which the yield is paid, the robs since then, items received, items lost].</summary>
    public object?[] GetOccupyReward()
    {
        var holding = Own ?? throw new Refusal(MineCode.HoldsNone);
        var minutes = Minutes(holding, Now);
        if (minutes == 0)
            Fail(MineCode.NoYield);
        var lost = Shares(holding, Now, amount => Loss(holding, amount));
        var received = Give(Kept(holding, Now));
        // Only whole minutes are paid, so a holding that has ended always has a last one to collect.
        var paidUntil = PaidUntil(holding) + minutes * 60;
        holding["LastRewardTime"] = paidUntil;
        holding["RobCount"] = 0;
        if (!IsRunning(holding))
            Holdings.Remove(Me.ID);
        return [Changes(), paidUntil, 0, received, lost];
    }

    public object?[] Abandon(int slot)
    {
        Give(Kept(OwnAt(slot), Now));
        Holdings.Remove(Me.ID);
        return [Changes()];
    }

    /// <summary>The signs lengthen the protection that is running. Returns [signs left, signs used, the end of the protection].</summary>
    public object?[] UseProtect(int slot, int count)
    {
        var holding = OwnAt(slot);
        if (count < 1)
            Fail(Code.BadRequest);
        if (!IsRunning(holding))
            Fail(MineCode.Ended);
        var sign = Tables["Item"].Find(Tables.ItemOf(ItemKind.ProtectSign))!;
        if (count > Limits.UsableSigns((int)Amount(sign.ID), holding["ProtectCount"].Int(), (int)Tables.Misc("Mine.MaxUseProtectCount")))
            Fail(Code.AtLimit);
        Pay(sign.ID, count);
        var until = Math.Min(Math.Max(Now, SafeUntil(holding)) + count * sign.Long("ItemParam") * 60, holding["EndTime"].Long());
        holding["ProtectTime"] = until;
        return [Amount(sign.ID), holding.Count("ProtectCount", count), until];
    }

    public object?[] GetLog()
    {
        if (Holdings[Me.ID] is JsonObject holding)
            Raided(holding);
        LogDefeat();
        return [Me.Notes.List("MineLog").Reverse().ToList()];
    }

    void Write(string reader, Operation operation, bool won, JsonObject holding, string other, long time, IEnumerable<Pair>? loot = null) =>
        World.FindPlayer(reader)?.Notes.List("MineLog").Append(new JsonObject
        {
            ["Type"] = (int)operation,
            ["Win"] = won,
            ["Time"] = time,
            ["Level"] = holding["MineID"].Int(),
            ["Nickname"] = World.Guilds(Me.ID).NameOf(other),
            ["Count"] = new JsonArray([.. (loot ?? []).Select(item => new JsonArray(item.Item, item.Amount))]),
        }, LogLength);

    JsonObject OwnAt(int slot) => Own is { } holding && holding["ID"].Int() == slot ? holding : throw new Refusal(MineCode.HoldsNone);

    /// <summary>Returns a holding as the client's slot object.</summary>
    JsonObject Told(JsonObject holding)
    {
        var holder = Rival(HolderOf(holding), TeamNote);
        holder.Remove("Team");
        holder.Remove("Robot"); // The client would place a robot on another server.
        holder["ZoneID"] = int.Parse(World.ServerOf(Me.ID));
        var slot = holding.DeepClone().AsObject();
        slot.Remove("NextRaid");
        slot["Player"] = holder;
        return slot;
    }
}
