using Server.Game;

namespace Server.Modules;

/// <summary>Seasons last four weeks, the pause at their end included. Each day's wins unlock the grade's chests.</summary>
sealed class GloryModule : Module
{
    const string TeamNote = "GloryTeam";
    const long SeasonLength = 28 * GameDay.Length;
    /// <summary>The first season of a game server is this old when somebody first asks for it.</summary>
    const long HeadStart = 9 * GameDay.Length;
    const int WinPoints = 50;
    const int LossPoints = 20;
    /// <summary>An opponent is drawn from this many players of the nearest levels.</summary>
    const int Candidates = 5;
    const int BoardLength = 50;
    const int LogLength = 20;
    const int Locked = 0, Unlocked = 1, Rewarded = 2;

    /// <summary>The wins of a day that unlock each chest slot.</summary>
    static readonly int[] winsForChest = [1, 3, 5];

    JsonObject Notes => Me.Notes.Object("Glory");
    JsonObject Shared => World.Shared(Me.ID, "Glory");
    long FirstDay => (Shared["Start"] ??= Me.Day.Start - HeadStart).Long();
    int Season => (int)((Now - FirstDay) / SeasonLength) + 1;
    long EndTime => FirstDay + Season * SeasonLength - (long)Tables.Misc("Glory.CDTime") * GameDay.Length;

    /// <summary>"Score", "Best" and "Wins" of this season by player id, for those who have played in it.</summary>
    JsonObject Records => Shared.Object("Records");

    int Score => Records[Me.ID]?["Score"].Int() ?? 0;

    protected internal override void OnHeroGone(int hero) => TakeOut(Me.Notes[TeamNote], hero);

    protected internal override void OnPlayerGone(string player) => Records.Remove(player);

    protected internal override void OnGrown()
    {
        SettleSeason();
        Records[Me.ID] = new JsonObject { ["Score"] = 1180, ["Best"] = 1200, ["Wins"] = 27 };
        Me.Notes[TeamNote] = Me.Team.DeepClone();
        Me.Today["Glory_Wins"] = 1;
        Write(Me, Resident(20), won: true, WinPoints, Now - 5 * 3600);
        Write(Me, Resident(22), won: false, -LossPoints, Now - 4 * 3600);
    }

    protected internal override void OnNewDay()
    {
        // A new season begins with the lowest grade, and another player may have begun it already.
        var score = Me.EndedDay!["Glory_Score"]?.Int() ?? Score;
        Me.Forgotten.AddRange(Enumerable.Range(0, winsForChest.Length)
            .Where(slot => HasChest(slot, score) && ChestState(slot, Me.EndedDay) == Unlocked).SelectMany(slot => RewardsOf(slot, score)));
        SettleSeason();
    }

    /// <summary>
    /// When a new season has begun, sends everybody the reward of their last place and clears the scores. They come back when the machine's
    /// clock was only ahead.
    /// </summary>
    void SettleSeason()
    {
        var last = Shared["Season"].Int();
        if (last == Season)
            return;
        if (last < Season)
            PayPlaces();
        Shared.Remove("Records", out var records);
        Shared.Remove("Before", out var before);
        if (before?["Season"].Int() == Season)
            Shared["Records"] = before["Records"]?.DeepClone();
        Shared["Before"] = new JsonObject { ["Season"] = last, ["Records"] = records };
        Shared["Season"] = Season;
    }

    void PayPlaces()
    {
        foreach (var row in Board())
        {
            var rank = row["Ranking"].Int();
            var band = Tables["GloryReward"].FirstOrDefault(band => band.Int("Ranking") >= rank);
            if (band is not null && World.FindPlayer(row["ID"].Text()) is { } player)
                SendLetter(player, "封神台赛季奖励", "封神台", $"上个赛季你名列第{rank}，台上的神像记住了你。", band.Pairs("Item"));
        }
    }

    void RequireOpen(int season)
    {
        RequireFunction("Glory");
        if (season != Season || Now >= EndTime)
            Fail(GloryCode.SeasonOver);
    }

    /// <summary>The thirty begin each season with a record that follows from their level.</summary>
    static JsonObject FirstRecord(JsonObject profile)
    {
        var score = profile["Robot"].Is() ? profile["Level"].Int() * profile["Level"].Int() * 9 / 20 : 0;
        return new() { ["Score"] = score, ["Best"] = score, ["Wins"] = score / 42 };
    }

    JsonObject Described(JsonObject profile)
    {
        var record = Records[profile["ID"].Text()] ?? FirstRecord(profile);
        profile["Score"] = record["Score"].Int();
        profile["WinCount"] = record["Wins"].Int();
        return profile;
    }

    List<JsonObject> Board() =>
        People.All().Select(Described).Where(row => row["Score"].Int() > 0).OrderByDescending(row => row["Score"].Int()).Numbered();

    public object?[] GetState()
    {
        SettleSeason();
        return
        [
            Season,
            EndTime,
            Score,
            Records[Me.ID]?["Best"].Int() ?? 0,
            Records[Me.ID]?["Wins"].Int() ?? 0,
            Enumerable.Range(0, winsForChest.Length).Select(slot => ChestState(slot, Me.Today)).ToList(),
        ];
    }

    static int ChestState(int slot, JsonObject day) =>
        day[$"GloryChest_{slot + 1}"].Is() ? Rewarded : day["Glory_Wins"].Int() >= winsForChest[slot] ? Unlocked : Locked;

    public object?[] GetTeam() => [Me.Notes.List(TeamNote)];

    public void SetTeam(int?[] team) => Me.Notes[TeamNote] = Team(team);

    public object?[] RefreshEnemy(int season)
    {
        RequireOpen(season);
        var near = RivalsNear(Me.Level).Take(Candidates).ToList();
        var enemy = near[Chance.Next(near.Count)];
        Notes["Matched"] = enemy;
        return [Described(Rival(enemy, TeamNote))];
    }

    public object?[] BuyTicket(int season)
    {
        RequireOpen(season);
        return SellTicket("Glory");
    }

    public object?[] GetLeaderBoard(int season)
    {
        var rows = Board();
        return [rows.FindIndex(row => row["ID"].Text() == Me.ID) + 1, rows.Take(BoardLength)];
    }

    public object?[] GetBattleLog(int season) => [History(Notes.List("Log"), "Time", "Win", "ScoreChange")];

    public object?[] Start(int season, string enemy)
    {
        RequireOpen(season);
        if (Notes["Matched"].Text() != enemy || !Notes.Remove("Matched"))
            Fail(ArenaCode.WrongOpponent);
        if (Me.Notes.List(TeamNote).All(hero => hero is null))
            Fail(GloryCode.NoTeam);
        Notes["Fighting"] = enemy;
        return [UseFight("Glory")];
    }

    /// <summary>Returns the new scores of the player and of the opponent.</summary>
    public object?[] Win(int season, string enemy, int grade)
    {
        EndFight(Notes, enemy);
        Me.Today.Count("Glory_Wins");
        return [Book(Me.ID, enemy, won: true), Book(enemy, Me.ID, won: false)];
    }

    public object?[] Fail(int season, string enemy, int grade)
    {
        EndFight(Notes, enemy);
        return [Book(Me.ID, enemy, won: false)];
    }

    /// <summary>Counts a result for one of the two players, and returns that player's score.</summary>
    long Book(string id, string opponent, bool won)
    {
        if (People.Profile(id) is not { } profile)
            return 0;
        var record = (Records[id] ??= FirstRecord(profile)).AsObject();
        var change = won ? WinPoints : -Math.Min(LossPoints, record["Score"].Int());
        var score = record.Count("Score", change);
        record["Best"] = Math.Max(record["Best"].Long(), score);
        if (id == Me.ID)
            Me.Today["Glory_Score"] = score;
        if (won)
            record.Count("Wins");
        if (World.FindPlayer(id) is { } player)
            Write(player, opponent, won, change, Now);
        return score;
    }

    static void Write(Player player, string enemy, bool won, int change, long time) => player.Notes.Object("Glory").List("Log")
        .Append(new JsonObject { ["Enemy"] = enemy, ["Time"] = time, ["Win"] = won, ["ScoreChange"] = change }, LogLength);

    Row GradeOf(int score) => Tables["Glory"].Last(grade => grade.Int("Score") <= score);

    bool HasChest(int slot, int score) => GradeOf(score).Has($"ChestID_{slot + 1}");

    /// <summary>A chest holds more the finer its kind and the higher the grade.</summary>
    Pair[] RewardsOf(int slot, int score)
    {
        var worth = GradeOf(score).Int($"ChestID_{slot + 1}") * 2 + Tables["Glory"].Count(grade => grade.Int("Score") <= score);
        return [new(Tables.ItemOf(ItemKind.GloryCoin), worth * 15), new(Tables.ItemOf(ItemKind.Gold), worth * 1500)];
    }

    public object?[] GetReward(int season, int slot)
    {
        if (slot < 0 || slot >= winsForChest.Length || !HasChest(slot, Score) || ChestState(slot, Me.Today) == Locked)
            Fail(GloryCode.ChestLocked);
        TakeOnce(Me.Today, $"GloryChest_{slot + 1}");
        return [Give(RewardsOf(slot, Score)), Changes()];
    }
}
