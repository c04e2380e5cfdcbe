using Server.Game;

namespace Server.Modules;

sealed partial class MineModule
{
    const int Tiers = 5;
    /// <summary>The seconds between two raids of the residents on a player's slot.</summary>
    const int RaidInterval = 3 * 3600;
    const int Raiders = 4;

    Row Slot(int id) => Tables["MineMap"].Find(id) ?? throw new Refusal(Code.BadRequest, $"no slot {id}");

    List<Row> SlotsOf(int tier) => [.. Tables["MineMap"].Where(slot => slot.Int("Page0") == tier)];

    Row Kind(int mineID) => Tables["Mine"].First(kind => kind.Int("MineID") == mineID);

    Row KindOf(JsonObject holding) => Kind(holding["MineID"].Int());

    int TierOf(int level) => Enumerable.Range(1, Tiers).FirstOrDefault(tier =>
        Tables.Misc($"Mine.RequireLevelMin_{tier}") <= level && level <= Tables.Misc($"Mine.RequireLevelMax_{tier}"));

    static string HolderOf(JsonObject holding) => holding.GetPropertyName();

    bool IsRunning(JsonObject holding) => Now < holding["EndTime"].Long();

    long SafeUntil(JsonObject holding) => Math.Max(holding["ProtectTime"].Long(), holding["StartTime"].Long() + KindOf(holding).Long("SafeTime"));

    /// <summary>Returns null for a free slot. The slot of an erased account is free.</summary>
    JsonObject? HoldingOf(int slot) => Holdings.Select(holding => holding.Value!.AsObject())
        .FirstOrDefault(holding => holding["ID"].Int() == slot && IsRunning(holding) && People.Profile(HolderOf(holding)) is not null);

    JsonObject Hold(string holder, int slot, long startTime)
    {
        var mineID = Slot(slot).Int("MineID");
        var holding = new JsonObject
        {
            ["ID"] = slot,
            ["MineID"] = mineID,
            ["StartTime"] = startTime,
            ["EndTime"] = startTime + Kind(mineID).Long("OwnTime"),
            ["NextRaid"] = startTime + RaidInterval,
        };
        Holdings[holder] = holding;
        return holding;
    }

    /// <summary>Each resident has a slot in their tier and holds it round after round. One who was ousted returns in a later round.</summary>
    void SeatResidents()
    {
        RestartHoldings();
        var residents = People.All().Where(person => person["Robot"].Is() && person["Level"].Int() >= Tables.OpeningLevel("Mine"));
        foreach (var tier in residents.GroupBy(person => TierOf(person["Level"].Int()), person => person["ID"].Text()))
        {
            // Every third slot is left to the players.
            var slots = SlotsOf(tier.Key).Where((_, i) => i % 3 != 2);
            foreach (var (resident, slot) in tier.Zip(slots))
            {
                var round = Kind(slot.Int("MineID")).Long("OwnTime");
                var startTime = Now - (Now + slot.ID * 6400L) % round;
                if (startTime > (Holdings[resident]?["StartTime"]).Long() && HoldingOf(slot.ID) is null)
                    Hold(resident, slot.ID, startTime);
            }
        }
    }

    /// <summary>What has begun by a clock that was ahead begins now. Residents leave such slots, to be seated anew.</summary>
    void RestartHoldings()
    {
        foreach (var (holder, entry) in Holdings.ToList())
        {
            var holding = entry!.AsObject();
            if (holding["LockTime"].Long() > Now)
                holding.Remove("LockTime");
            var ahead = holding["StartTime"].Long() - Now;
            if (ahead <= 0)
                continue;
            if (People.IsResident(holder))
                Holdings.Remove(holder);
            foreach (var moment in (string[])["StartTime", "EndTime", "NextRaid", "LastRewardTime", "ProtectTime"])
                if (holding.ContainsKey(moment))
                    holding.Count(moment, -ahead);
        }
    }

    /// <summary>Lets the residents near the player's level make the raids that are due, and returns the holding.</summary>
    JsonObject Raided(JsonObject holding)
    {
        for (var time = holding["NextRaid"].Long(); time < Math.Min(Now, holding["EndTime"].Long()); time = holding.Count("NextRaid", RaidInterval))
        {
            if (time < SafeUntil(holding) || Minutes(holding, time) == 0)
                continue;
            var raider = RivalsNear(Me.Level).Where(People.IsResident).ElementAt(Chance.Next(Raiders));
            var strength = People.Profile(raider)!["BattlePower"].Long() * (.6 + .8 * Chance.NextDouble());
            var repelled = strength < Me.Notes[PowerNote].Long();
            Write(Me.ID, Operation.Defend, repelled, holding, raider, time, repelled ? null : Rob(holding, time));
            if (!repelled && IsNeglected(holding, time))
                Surrender(holding, raider, time);
        }
        return holding;
    }

    /// <summary>The holding meets its last raid, and the player has not collected since an earlier rob.</summary>
    static bool IsNeglected(JsonObject holding, long time) => holding["RobCount"].Int() > 1 && time + RaidInterval >= holding["EndTime"].Long();

    /// <summary>A raider of the slot's tier takes it over. The yield waits to be collected, as after any other end.</summary>
    void Surrender(JsonObject holding, string raider, long time)
    {
        var slot = Slot(holding["ID"].Int());
        if (TierOf(People.LevelOfResident(raider)) != slot.Int("Page0"))
            return;
        holding["EndTime"] = time;
        if (HoldingOf(slot.ID) is null)
            Hold(raider, slot.ID, time);
        SendLossLetter(Me, raider, holding, "已经挖出来的还在幻境里，记得去收。");
    }

    void SendLossLetter(Player loser, string winner, JsonObject holding, string advice, params IEnumerable<Pair> yield) =>
        SendLetter(loser, "资源位失守", "幻境", $"{World.Guilds(Me.ID).NameOf(winner)}占了你的{KindOf(holding).Text("Name")}。{advice}", yield);

    static long PaidUntil(JsonObject holding) => Math.Max(holding["StartTime"].Long(), holding["LastRewardTime"].Long());

    static long Minutes(JsonObject holding, long time) => Math.Max(0, Math.Min(time, holding["EndTime"].Long()) - PaidUntil(holding)) / 60;

    /// <summary>Returns a share of each item that the holding has yielded up to a time.</summary>
    List<Pair> Shares(JsonObject holding, long time, Func<long, long> share) =>
    [
        .. KindOf(holding).Pairs("Item")
            .Select(item => item with { Amount = share(item.Amount * Minutes(holding, time)) })
            .Where(item => item.Amount > 0),
    ];

    /// <summary>It is computed in single precision, as in the client's forecast.</summary>
    long Loss(JsonObject holding, long amount) => (long)(amount - MathF.Pow(1 - RobShare(holding), holding["RobCount"].Int()) * amount);

    float RobShare(JsonObject holding) => (float)KindOf(holding).Number("Attack");

    List<Pair> Kept(JsonObject holding, long time) => Shares(holding, time, amount => amount - Loss(holding, amount));

    /// <summary>Counts a rob and returns its loot.</summary>
    List<Pair> Rob(JsonObject holding, long time)
    {
        var loot = Shares(holding, time, amount => (long)((amount - Loss(holding, amount)) * RobShare(holding)));
        holding.Count("RobCount");
        return loot;
    }
}
