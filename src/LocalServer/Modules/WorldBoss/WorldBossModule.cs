using Server.Game;

namespace Server.Modules;

/// <summary>
/// The world boss. The residents' damage follows from the clock, and a player hears of it through the pushes that follow each of
/// the player's own requests. Rewards are sent by mail after the field has closed.
/// </summary>
sealed class WorldBossModule : Module
{
    internal const string TeamNote = "WorldBossTeam";

    const int Leaders = 10;
    const int BoardLength = 50;
    const int RoomSize = 3;
    const int TeamSize = 5;
    const int MostBuffsAtOnce = 99;

    /// <summary>Keeps sums far from overflowing.</summary>
    const long LargestReport = 1_000_000_000_000;

    /// <summary>Seconds after the close in which the last damage of a running fight still counts.</summary>
    const int Grace = 30;

    JsonObject Notes => Me.Notes.Object("WorldBoss");

    /// <summary>The fields on which the player has fought and that have not paid yet: [field id, day].</summary>
    JsonArray Unpaid => Notes.List("Unpaid");

    /// <summary>The campaign's team stands in until the player has saved one.</summary>
    JsonArray OwnTeam => Me.Notes[TeamNote] as JsonArray ?? Me.Team;

    protected internal override void OnNewDay() => PayRewards();

    protected internal override void OnSignIn() => PayRewards();

    protected internal override void OnMail() => PayRewards();

    protected internal override void OnHeroGone(int hero) => TakeOut(Me.Notes[TeamNote], hero);

    public object?[] GetTeam() => [OwnTeam];

    public void SetTeam(int?[] heroes)
    {
        if (heroes.Length > TeamSize)
            Fail(Code.BadRequest);
        Me.Notes[TeamNote] = Team(heroes);
    }

    public object?[] BuyBuff(int buff, int count)
    {
        RequireFunction("WorldBoss");
        if (Tables["WorldBossBuff"].Find(buff) is not { } row || count is < 1 or > MostBuffsAtOnce)
            throw new Refusal(Code.BadRequest);
        Pay(row.Int("CurrencyID"), row.Long("CurrencyAmount") * count);
        Give(buff, count);
        return [Amount(buff), Amount(row.Int("CurrencyID"))];
    }

    public object?[] GetTotalDamage(int id) => [FieldOf(id).TotalDamage];

    public object?[] Enter(int id)
    {
        RequireFunction("WorldBoss");
        var field = FieldOf(id);
        var mine = field.Fighters[Me.ID]?.DeepClone().AsObject() ?? [];
        if (!IsResting(mine))
            mine["DeadCD"] = 0;
        mine["Ranking"] = field.PlaceOf(Me.ID);
        return [field.TotalDamage, StampOf(field), mine];
    }

    public void Leave(int id) => PayRewards();

    public object?[] Start(int id, int[] buffs)
    {
        RequireFunction("WorldBoss");
        var field = OpenField(id);
        if (OwnTeam.All(hero => hero is null))
            Fail(WorldBossCode.NoTeam);
        if (field.Fighters[Me.ID] is null)
            Unpaid.Add(new JsonArray(field.ID, field.Day));
        var mine = field.Fighters.Object(Me.ID);
        if (IsResting(mine))
            Fail(WorldBossCode.Resting);
        foreach (var buff in buffs.Distinct())
            Pay(Tables["WorldBossBuff"].Find(buff)?.ID ?? throw new Refusal(Code.BadRequest), 1);
        mine["DeadCD"] = 0;
        mine["Fighting"] = true;
        mine.Count("PlayedTimes");
        return [Changes()];
    }

    public void ReportDamage(int id, long damage)
    {
        var field = FieldOf(id);
        AddDamage(field, damage);
        Tell(field);
    }

    /// <summary>The team has fallen or left. A repeated request neither counts its damage again nor lengthens the wait.</summary>
    public object?[] BattleOver(int id, long damage)
    {
        var field = FieldOf(id);
        var mine = AddDamage(field, (field.Fighters[Me.ID]?["Fighting"]).Is() ? damage : 0);
        if (mine.Remove("Fighting"))
            mine["DeadCD"] = Now;
        Tell(field);
        return
        [
            field.TotalDamage,
            mine["TotalDamage"].Long(),
            mine["DeadCD"].Long(),
            mine["PlayedTimes"].Int(),
        ];
    }

    public object?[] GemRevive(int id)
    {
        if (OpenField(id).Fighters[Me.ID] is not JsonObject mine || !IsResting(mine))
            throw new Refusal(WorldBossCode.NotFallen);
        Pay(ItemKind.Gem, Tables.Misc("WorldBoss.TeamReviveGemCost_a") + Tables.Misc("WorldBoss.TeamReviveGemCost_b") * mine["GemRevive"].Long());
        mine["DeadCD"] = 0;
        return [Amount(ItemKind.Gem), mine.Count("GemRevive")];
    }

    public object?[] GetLeader(int id)
    {
        var field = FieldOf(id);
        Tell(field);
        return [Rows(field, Leaders), StampOf(field)];
    }

    public object?[] GetLeaderDamage(int id, string[] players)
    {
        var field = FieldOf(id);
        Tell(field);
        return [field.Ranking().Where(row => players.Contains(row.ID)).Select(row => new object[] { row.ID, row.Damage }).ToList()];
    }

    public object?[] GetLeaderBoard()
    {
        var field = BossField.OfToday(World, Me.ID);
        return
        [
            field.ID,
            field.Floor,
            field.TotalDamage,
            (field.Fighters[Me.ID]?["TotalDamage"]).Long(),
            field.PlaceOf(Me.ID),
            Rows(field, BoardLength),
        ];
    }

    /// <summary>The room holds the residents who are nearest to the player's level. The player's own heroes, which follow the id, are not needed.</summary>
    public object?[] EnterRoom(int id)
    {
        var field = FieldOf(id);
        field.Room[Me.ID] = true;
        var mates = field.Regulars.OrderBy(other => Math.Abs(People.LevelOfResident(other) - Me.Level)).Take(RoomSize);
        return [mates.Select(RoomPlayer).ToList()];
    }

    public void LeaveRoom(int id)
    {
        FieldOf(id).Room.Remove(Me.ID);
        PayRewards();
    }

    JsonObject RoomPlayer(string id)
    {
        var team = People.Team(id);
        return new()
        {
            ["PlayerID"] = id,
            ["PlayerName"] = People.Profile(id)!["Nickname"].Text(),
            ["HeroInfo"] = team[0]!.DeepClone(),
            ["Team"] = new JsonArray([.. team.Select(hero => hero!["ID"]!.DeepClone())]),
        };
    }

    BossField FieldOf(int id) => BossField.Next(World, Me.ID, Tables["WorldBossField"].Find(id) ?? throw new Refusal(Code.BadRequest));

    BossField OpenField(int id) => FieldOf(id) is { IsOpen: true } field ? field : throw new Refusal(WorldBossCode.Closed);

    /// <summary>A fall that was noted by a clock that was ahead lets nobody wait.</summary>
    bool IsResting(JsonObject mine) => Now - mine["DeadCD"].Long() is >= 0 and var rested && rested < Tables.Misc("WorldBoss.TeamReviveCD");

    /// <summary>
    /// Returns the player's entry. Damage that comes too late is dropped without a refusal, so that the fight can end, even when the machine
    /// has slept until the field's next week.
    /// </summary>
    JsonObject AddDamage(BossField field, long damage)
    {
        if (damage is < 0 or > LargestReport)
            Fail(Code.BadRequest);
        if (field.Fighters[Me.ID] is not JsonObject mine)
            return [];
        if (IsFinal(field, mine))
            return mine;
        mine.Count("TotalDamage", damage);
        foreach (var (other, _) in field.Room)
            if (other != Me.ID)
                Push(other, "WorldBoss.OnDamage", field.ID, field.TotalDamage);
        return mine;
    }

    bool IsFinal(BossField field, JsonObject mine) => Now >= field.Closes + (mine["Fighting"].Is() ? Grace : 0);

    /// <summary>Pushes the state of a field to the asking player.</summary>
    void Tell(BossField field)
    {
        Push(Me.ID, "WorldBoss.OnDamage", field.ID, field.TotalDamage);
        Push(Me.ID, "WorldBoss.OnRankingChange", field.ID, field.PlaceOf(Me.ID));
        Push(Me.ID, "WorldBoss.OnLeaderChange", field.ID, StampOf(field));
        PayRewards();
    }

    /// <summary>A number that changes with the order of the leaders.</summary>
    static long StampOf(BossField field) =>
        field.Ranking().Take(Leaders).SelectMany(row => row.ID).Aggregate(0L, (stamp, letter) => (stamp * 31 + letter) % int.MaxValue);

    List<JsonObject> Rows(BossField field, int length)
    {
        List<JsonObject> rows = [];
        foreach (var (i, (id, damage)) in field.Ranking().Take(length).Index())
        {
            if (People.Profile(id) is not { } row)
                continue;
            row["Ranking"] = i + 1;
            row["TotalDamage"] = damage;
            rows.Add(row);
        }
        return rows;
    }

    void PayRewards()
    {
        foreach (var entry in Unpaid.ToArray())
        {
            var field = new BossField(World, Me.ID, Tables["WorldBossField"].Find(entry.At(0).Int())!, entry.At(1).Long());
            var mine = field.Fighters.Object(Me.ID);
            if (!IsFinal(field, mine))
                continue;
            Unpaid.Remove(entry);
            if (field.PlaceOf(Me.ID) is > 0 and var place)
                SendLetter(Me, "讨伐太古邪神的奖励", "守钟人", $"封印重新合上了。你造成了{mine["TotalDamage"].Long():#,0}点伤害，名列第{place}。", field.RewardsOf(place));
        }
    }
}
