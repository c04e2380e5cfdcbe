/*
 * Runs the arena, a ladder on which players and residents hold places and fight for better ones.
 * GetEnemy draws opponents and keeps them in the notes, Start accepts only one of these, and Win
 * or Fail then closes the fight and writes it into the logs. Only a victory over someone higher
 * swaps places. PayNights sends the rewards for places held, on a new day and also before a player
 * loses a place. Worship gives gold to both sides, the worshipped player's share waiting until it
 * is collected.
 */
using Server.Game;

namespace Server.Modules;

sealed class ArenaModule : Module
{
    internal const string TeamNote = "ArenaTeam";
    const int Offered = 3;
    /// <summary>Opponents are drawn from this many places above and below the player's.</summary>
    const int Reach = 4;
    const int WorshipRank = 3;
    const int BoardLength = 50;
    const int LogLength = 20;
    const int GemsPerPlace = 5;
    const int GrownRank = 14;
    const int MostNights = 7;

    /// <summary>
    /// Built anew at each use. What Swap changes through one object is read by RankOf through the
    /// next, so the ladder must not be kept in the object.
    /// </summary>
    ArenaLadder Ladder => new(World, Me.ID);
    JsonObject Notes => Me.Notes.Object("Arena");

    /// <summary>The first visit gives a place, which counts until a victory leads to a better one.</summary>
    int Best => Notes["Best"].Int() is > 0 and var best ? best : Ladder.RankOf(Me.ID);

    bool HasCooldown => Me.VipLevel < Tables.Misc("Arena.NoCDAtVIPLevel");
    bool IsCoolingDown => HasCooldown && Now < Notes["LastTime"].Long() + Tables.Misc("Arena.PlayInterval");

    protected internal override void OnGrown()
    {
        Ladder.Enter(Me.ID, GrownRank);
        Ladder.RecordOf(Me.ID)["Wins"] = 23;
        Notes["Best"] = GrownRank - 1;
        Notes["Fought"] = true;
        Me.Notes[TeamNote] = Me.Team.DeepClone();
        // The list counts from 0 and the places from 1, so index GrownRank is the place just below
        // the player's and GrownRank - 2 the one just above.
        var players = Ladder.Players;
        WriteSample(players[GrownRank], Now - 20 * 3600, won: true, places: 2);
        WriteSample(players[GrownRank - 2], Now - 3 * 3600, won: false, places: -1);
    }

    void WriteSample(string enemy, long time, bool won, int places)
    {
        Write(Me, enemy, time, won, places, Invented(Me.ID), Invented(enemy));

        // The damage is made up and falls by 9350 from hero to hero: 61800, 52450, 43100.
        JsonArray Invented(string id) => new([.. TeamOf(id, TeamNote).OfType<JsonObject>().Select((hero, i) => Line(hero, 61800 - 9350 * i))]);
    }

    protected internal override void OnNewDay() => PayNights(Me);

    /// <summary>Each night pays for the place that a player holds. Those of a long absence are paid up to a limit.</summary>
    void PayNights(Player player)
    {
        // Uses the notes of the player passed in, not those of Me, because Win also calls this for
        // the loser.
        var notes = player.Notes.Object("Arena");
        // Without a paid day one night is due. After ten days away the limit leaves 7, and a
        // second call on the same day finds 0.
        var nights = notes["PaidDay"] is { } paid ? Math.Min((player.Day.Start - paid.Long()) / GameDay.Length, MostNights) : 1;
        // Moved on before the checks below, so nights without a place or a visit are not made up
        // for later.
        notes["PaidDay"] = player.Day.Start;
        var rank = Ladder.RankOf(player.ID);
        // Ranking is the last place of a band and the rows must ascend: with rows for 1, 3 and 10,
        // place 5 gets the row for 10. Places beyond the last row get nothing.
        if (rank == 0 || !notes["Visited"].Is() || Tables["ArenaReward"].FirstOrDefault(row => row.Int("Ranking") >= rank) is not { } band)
            return;
        for (var night = 0; night < nights; night++)
            SendReward(player, rank, band);
    }

    void SendReward(Player player, int rank, Row band) =>
        SendLetter(player, "练武台名次奖励", "练武台", $"你守住了第{rank}名，看客们的彩头都在这里。",
        [
            new(Tables.ItemOf(ItemKind.Gem), band.Long("Gem")),
            new(Tables.ItemOf(ItemKind.Gold), band.Long("Gold")),
            new(Tables.ItemOf(ItemKind.ArenaCoin), band.Long("ArenaCoin")),
            .. band.Pairs("Item"),
        ]);

    /// <summary>
    /// Gives the reason why a hero of the defence team must stay. Null raises no objection.
    /// </summary>
    protected internal override Enum? KeepsHero(int hero) => Holds(Me.Notes[TeamNote], hero) ? HeroCode.Defending : null;

    protected internal override void OnPlayerGone(string player) => Ladder.Remove(player);

    /// <summary>The first visit puts the player at the foot of the ladder, where the campaign's team defends the place at first.</summary>
    public object?[] GetArenaState()
    {
        // Below the opening level the state is still told, but the player gets no place and no
        // nights are counted.
        if (Me.Level >= Tables.OpeningLevel("Arena"))
        {
            Ladder.Enter(Me.ID);
            if (Me.Notes.List(TeamNote).All(hero => hero is null))
                Me.Notes[TeamNote] = Me.Team.DeepClone();
            Notes["Visited"] = true;
            // Counting starts on the day of the first visit, and later visits leave the day alone
            // so that no unpaid night is skipped.
            Notes["PaidDay"] ??= Me.Day.Start;
        }
        return
        [
            Ladder.RankOf(Me.ID),
            Best,
            Me.Today["Arena_Played"].Int(),
            Notes["LastTime"].Long(),
            0, // Nobody is ever locked by another's fight.
            !Notes["Fought"].Is(),
        ];
    }

    public object?[] GetTeam() => [Me.Notes.List(TeamNote)];

    public void SetTeam(int?[] team, long power)
    {
        Me.Notes[TeamNote] = Team(team);
        SyncDefencePower(power);
    }

    public void SyncDefencePower(long power) => Me.Notes["ArenaPower"] = power;

    public object?[] GetEnemy()
    {
        var players = Ladder.Players;
        // An offer stays until a victory or a refresh removes it, or until somebody in it has left
        // the ladder.
        if (Notes["Offered"] is not JsonArray offered || offered.Any(id => !players.Contains(id.Text())))
            Notes["Offered"] = offered = Draw(players);
        // Places may have changed since the draw, so the order follows the ladder of now.
        return [offered.Select(id => id.Text()).OrderBy(players.IndexOf).Select(id => Described(Rival(id, TeamNote))).ToList()];
    }

    /// <summary>
    /// The next above the player is always among them, with a weaker one from below and a stronger one from further up. At the foot and
    /// at the top of the ladder, where nobody stands on one side, the other side fills the places.
    /// </summary>
    JsonArray Draw(List<string> players)
    {
        // A player without a place counts as standing behind the last, so the whole offer comes
        // from above.
        var own = players.Contains(Me.ID) ? players.IndexOf(Me.ID) : players.Count;
        // Reversed so that the nearest comes first.
        var above = players.Take(own).Reverse().Take(Reach).ToArray();
        var below = players.Skip(own + 1).Take(Reach).ToArray();
        // Leaves the nearest in front and mixes the rest. Math.Min keeps the range valid when
        // nobody stands above.
        Chance.Shuffle(above.AsSpan(Math.Min(1, above.Length)..));
        Chance.Shuffle(below);
        // For index 5 of ten, this yields 4, one of 6 to 9, and one of 3 to 1. At the top only
        // those below are left to fill all three.
        string[] chosen = [.. above.Take(1), .. below.Take(1), .. above.Skip(1), .. below.Skip(1)];
        return new([.. chosen.Take(Offered).Select(id => (JsonNode)id)]);
    }

    public object?[] RefreshEnemy()
    {
        if (Tables.Misc("Arena.RefreshEnemyCost") is > 0 and var cost)
            Pay(ItemKind.Gem, cost);
        Notes.Remove("Offered");
        return [.. GetEnemy(), Amount(ItemKind.Gem)];
    }

    /// <summary>Adds to a profile what the arena knows of that player.</summary>
    JsonObject Described(JsonObject profile)
    {
        var id = profile["ID"].Text();
        var record = Ladder.RecordOf(id);
        var rank = Ladder.RankOf(id);
        var isResident = profile["Robot"].Is();
        profile["Ranking"] = rank;
        // Residents get invented victories on top, by level: 41 * 3 / 2 gives 61.
        profile["WinCount"] = record["Wins"].Int() + (isResident ? profile["Level"].Int() * 3 / 2 : 0);
        // Whoever stands first shows at least one hold, even without having won the place in a
        // fight.
        profile["Hold"] = Math.Max(record["Hold"].Int(), rank == 1 ? 1 : 0);
        // A resident's power comes from its profile, a player's from the power that the client
        // last sent.
        profile["DefencePower"] = (isResident ? profile["BattlePower"] : World.FindPlayer(id)!.Notes["ArenaPower"]).Long();
        profile["IsWorship"] = CanWorship(id);
        return profile;
    }

    public object?[] GetTopOneInfo() => [Described(Rival(Ladder.Players[0], TeamNote))];

    public object?[] GetPlayerDetail(string player) => [TeamOf(player, TeamNote)];

    public object?[] GetLeaderBoard(long power)
    {
        // The login asks before the client has loaded its defence team.
        if (power > 0)
            SyncDefencePower(power);
        // OfType leaves out those without a profile, so a row's position may differ from its
        // place. Described looks the place up.
        var rows = Ladder.Players.Take(BoardLength).Select(People.Profile).OfType<JsonObject>().Select(Described).ToList();
        return [Ladder.RankOf(Me.ID), rows, Notes["Offerings"].Long()];
    }

    public void Start(string enemy)
    {
        if (Ladder.RankOf(Me.ID) == 0)
            Fail(Code.NotYet);
        // Only those last drawn can be fought, which keeps a player from picking any place on the
        // ladder.
        if (Notes["Offered"] is not JsonArray offered || !offered.Any(id => id.Text() == enemy))
            Fail(ArenaCode.WrongOpponent);
        if (IsCoolingDown)
            Fail(ArenaCode.CoolingDown);
        UseFight("Arena");
        // Without a cooldown the time is 0, so the client has nothing to count down.
        Notes["LastTime"] = HasCooldown ? Now : 0;
        Notes["Fighting"] = enemy;
        Notes["Fought"] = true;
    }

    /// <summary>Returns [the new place, the old one, the gems for a new best place, all gems].</summary>
    public object?[] Win(string enemy, JsonArray mine, JsonArray theirs)
    {
        EndFight(Notes, enemy);
        // Both are read before the swap. With no best noted, Best falls back to the present place,
        // and after the swap it would hide the gain.
        var (old, best) = (Ladder.RankOf(Me.ID), Best);
        // Beating someone lower, or someone no longer on the ladder, changes no places but still
        // counts as a victory.
        if (Ladder.RankOf(enemy) is > 0 and var taken && taken < old)
        {
            // The loser's open nights are paid while the old place still stands, since PayNights
            // pays them all by the place held at the call.
            if (World.FindPlayer(enemy) is { } loser)
                PayNights(loser);
            Ladder.Swap(Me.ID, enemy);
        }
        var rank = Ladder.RankOf(Me.ID);
        Ladder.RecordOf(Me.ID).Count("Wins");
        // Counts only the arrival at the top, not a victory by someone already there.
        if (rank == 1 && old > 1)
        {
            Ladder.RecordOf(Me.ID).Count("Hold");
            Announce("登上练武台魁首之位，谁来一战？");
        }
        // From a best of 10 to place 7 pays 3 * 5 = 15 gems. Regaining a place already reached
        // pays none.
        var gems = Math.Max(0, best - rank) * GemsPerPlace;
        if (gems > 0)
            Give(ItemKind.Gem, gems);
        Notes["Best"] = Math.Min(best, rank);
        // The offer was drawn around the old place.
        Notes.Remove("Offered");
        Record(enemy, won: true, old - rank, mine, theirs);
        return [rank, old, gems, Amount(ItemKind.Gem)];
    }

    /// <summary>
    /// An overload beside the Fail that refuses a request with a code; this one reports a lost
    /// fight. The offer stays, so the same opponents can be tried again.
    /// </summary>
    public void Fail(string enemy, JsonArray mine, JsonArray theirs)
    {
        EndFight(Notes, enemy);
        Record(enemy, won: false, 0, mine, theirs);
    }

    /// <summary>Writes the fight into the logs of both players.</summary>
    void Record(string enemy, bool won, int places, JsonArray mine, JsonArray theirs)
    {
        var attackers = Lines(mine, Me.State.Object("Hero").Select(hero => hero.Value));
        var defenders = Lines(theirs, TeamOf(enemy, TeamNote));
        Write(Me, enemy, Now, won, places, attackers, defenders);
        // The defender's entry is the mirror image: a climb of 2 for the attacker reads as a
        // defeat and -2 there. An enemy that FindPlayer does not find gets no log.
        if (World.FindPlayer(enemy) is { } defender)
            Write(defender, Me.ID, Now, !won, -places, defenders, attackers);
    }

    /// <summary>
    /// Takes only the damage from the report; rank, rating and level come from the hero data held
    /// here. Heroes that are not found there are dropped, and one reported twice counts once, with
    /// its first line.
    /// </summary>
    static JsonArray Lines(JsonArray reported, IEnumerable<JsonNode?> heroes) => new(
    [
        .. from line in reported.OfType<JsonObject>().DistinctBy(line => line["Hero"].Int())
           join hero in heroes.OfType<JsonObject>() on line["Hero"].Int() equals hero["ID"].Int()
           select Line(hero, line["Damage"].Number()),
    ]);

    static JsonObject Line(JsonObject hero, double damage) => new()
    {
        ["Hero"] = new JsonObject
        {
            ["ID"] = hero["ID"].Int(), ["Rank"] = hero["Rank"].Int(), ["Rating"] = hero["Rating"].Int(), ["Level"] = hero["Level"].Int(),
        },
        ["Damage"] = damage,
    };

    /// <summary>
    /// The arrays are cloned because Record passes the same ones for both logs, and a JSON node can
    /// have only one parent. An entry at 500 after one at 500 is stored as 501.
    /// </summary>
    static void Write(Player player, string enemy, long time, bool won, int places, JsonArray own, JsonArray others)
    {
        var log = player.Notes.Object("Arena").List("Log");
        log.Append(new JsonObject
        {
            // The time identifies an entry, so no two may share it.
            ["Time"] = Math.Max(time, log.LastOrDefault()?["Time"].Long() + 1 ?? 0),
            ["Enemy"] = enemy, ["Win"] = won, ["RankingChange"] = places, ["Heros"] = own.DeepClone(), ["Enemys"] = others.DeepClone(),
        }, LogLength);
    }

    public object?[] GetBattleLog() => [History(Notes.List("Log"), "Time", "Win", "RankingChange", "Watched")];

    JsonNode Entry(long time) => Notes.List("Log").FirstOrDefault(entry => entry!["Time"].Long() == time) ?? throw new Refusal(ArenaCode.NoSuchLog);

    public object?[] GetFullBattleLog(long time)
    {
        var entry = Entry(time);
        // The function is required only for the first viewing, as an entry once watched or paid
        // for stays open.
        if (!entry["Watched"].Is())
            RequireFunction("Arena.Log");
        entry["Watched"] = true;
        return [entry];
    }

    public object?[] PayFullBattleLog(long time)
    {
        var entry = Entry(time);
        // An entry is paid for once, and later calls return it without charge.
        if (!entry["Watched"].Is())
            Pay(ItemKind.Gem, Tables.Misc("Arena.LogPay"));
        entry["Watched"] = true;
        return [Amount(ItemKind.Gem), entry];
    }

    public object?[] BuyTicket()
    {
        // A bought ticket also ends the cooldown, so it can be used at once.
        Notes["LastTime"] = 0;
        return SellTicket("Arena");
    }

    public object?[] ResetCD()
    {
        if (!IsCoolingDown)
            Fail(ArenaCode.NotCoolingDown);
        Pay(ItemKind.Gem, Tables.Misc("Arena.ResetCDGemCost"));
        Notes["LastTime"] = 0;
        return [Amount(ItemKind.Gem), Me.Today.Count("Arena_ResetCD")];
    }

    /// <summary>Each of the first three who stands above the player can be worshipped once a day.</summary>
    bool CanWorship(string id)
    {
        var rank = Ladder.RankOf(id);
        var own = Ladder.RankOf(Me.ID);
        // A player in place 2 can worship only the first, and one without a place can worship all
        // three.
        return rank is >= 1 and <= WorshipRank && (own == 0 || rank < own) && Me.Today["Arena_Worshipped"]?[id] is null;
    }

    public object?[] Worship(string player)
    {
        RequireFunction("Arena");
        if (!CanWorship(player))
            Fail(ArenaCode.CannotWorship);
        Me.Today.Object("Arena_Worshipped")[player] = true;
        var gold = (long)Tables.Misc("Arena.WorshipReward");
        Give(ItemKind.Gold, gold);
        // The same sum is put aside for the worshipped player, who collects it with
        // BeWorshipGetMoney.
        World.FindPlayer(player)?.Notes.Object("Arena").Count("Offerings", gold);
        return Me.Gold.Now;
    }

    public object?[] BeWorshipGetMoney()
    {
        // Read before the note is removed, so that each offering is paid once.
        var gold = Notes["Offerings"].Long();
        Notes.Remove("Offerings");
        Me.Gold.Add(gold);
        return [.. Me.Gold.Now, gold];
    }
}
