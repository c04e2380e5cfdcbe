/*
 * Leads the player through the maze one floor at a time. MazeID is the current floor, and Progress
 * notes what was done on it. Start must come first, because it sets the Entered mark that
 * EnteredFloor demands for monsters, boxes and fights. GameWin pays and calls MoveTo, which
 * changes MazeID and clears Progress, so the next floor needs a Start of its own. Sweeps stand
 * apart from this and repeat the normal rewards of floors below MazeID.
 */
using System.Globalization;
using Server.Game;

namespace Server.Modules;

sealed class MazeModule : Module
{
    const int Boxes = 3;
    const int RewardsPerBox = 3;
    const int MonsterCard = 3;

    JsonObject Maze => Me.State.Object("Maze");

    /// <summary>What has happened on the current floor; it is emptied when the floor is won.</summary>
    JsonObject Progress => Me.Notes.Object("Maze");

    protected internal override void OnGrown() => Maze["MazeID"] = 14;

    protected internal override void OnHeroGone(int hero) => TakeOut(Maze["Team"], hero);

    public void SaveTeam(int?[] team) => Maze["Team"] = Team(team);

    public void Start(int floor)
    {
        CurrentFloor(floor);
        if (Me.Level < Tables.OpeningLevel("Maze"))
            Fail(MazeCode.Closed);
        // All also holds for an empty list, so that is refused just like a team of empty places.
        if (Maze.List("Team").All(hero => hero is null))
            Fail(MazeCode.NoTeam);
        Progress["Entered"] = true;
    }

    /// <summary>
    /// The floor must equal MazeID and have a row; once MazeID has passed the last row, no floor
    /// gets through.
    /// </summary>
    Row CurrentFloor(int floor) =>
        floor == Maze["MazeID"].Int() && Tables["Maze"].Find(floor) is { } row ? row : throw new Refusal(MazeCode.OtherFloor);

    Row EnteredFloor(int floor) => Progress["Entered"].Is() ? CurrentFloor(floor) : throw new Refusal(MazeCode.NotInside);

    public object?[] GetMazeBoxInfo(int floor, int box) => IsDone(floor, "Boxes", box);
    public object?[] GetMazeMonsterInfo(int floor, int monster) => IsDone(floor, "Monsters", monster);

    object?[] IsDone(int floor, string kind, int number)
    {
        CurrentFloor(floor);
        return [Progress.Object(kind)[number.Key()].Is()];
    }

    /// <summary>Monsters are numbered by their card, row after row from 1.</summary>
    public void SetMazeMonsterInfo(int floor, int monster)
    {
        // Both separators are split alike, so in "1,3|-3,2" monsters 2 and 3 are accepted, the
        // sign being ignored, while 1 and 4 are other cards and 0 or 5 finds none.
        var card = EnteredFloor(floor).Text("Path").Split(',', '|').ElementAtOrDefault(monster - 1);
        if (card is null || Math.Abs(int.Parse(card, CultureInfo.InvariantCulture)) != MonsterCard)
            Fail(Code.BadRequest);
        Progress.Object("Monsters")[monster.Key()] = true;
    }

    public object?[] GetMazeReward(int floor, int box)
    {
        var row = EnteredFloor(floor);
        if (box is < 0 or >= Boxes)
            Fail(Code.BadRequest);
        TakeOnce(Progress.Object("Boxes"), box.Key());
        // Boxes count from 0 but columns from 1: box 2 starts at 2 * 3 + 1 = 7 and reads Reward7
        // to Reward9.
        return [Give(Rewards(row, "Reward", box * RewardsPerBox + 1)), Changes()];
    }

    static List<Pair> Rewards(Row floor, string column, int first) =>
    [
        .. Enumerable.Range(first, RewardsPerBox)
            .Select(k => new Pair(floor.Int($"{column}{k}_ID"), floor.Long($"{column}{k}_Amount")))
            .Where(reward => reward.Amount > 0),
    ];

    /// <summary>
    /// Neither call changes Progress, so a lost fight can be tried again without another Start.
    /// </summary>
    public void FightBoss(int floor) => EnteredFloor(floor);
    public void GameFail(int floor) => EnteredFloor(floor);

    public object?[] GameWin(int floor)
    {
        var row = EnteredFloor(floor);
        var rewards = Give([new(row.Int("FirstReward_ID"), row.Long("FirstReward_Amount")), .. Rewards(row, "NormalReward", 1)]);
        // This clears the Entered mark, so a repeated GameWin for the same floor is refused.
        MoveTo(floor + 1);
        return [rewards, Changes(), floor + 1];
    }

    public void GM_UnlockMaze(int floor)
    {
        RequireDeveloper();
        // The upper bound is one past the number of floors, which lets the last one count as
        // passed and be swept.
        MoveTo(Math.Clamp(floor, 1, Tables["Maze"].Count + 1));
    }

    void MoveTo(int floor)
    {
        Maze["MazeID"] = floor;
        Progress.Clear();
    }

    /// <summary>Uses a free sweep, or a ticket when none is left.</summary>
    public object?[] Sweep(int floor)
    {
        // With a limit of 2, the counts 0 and 1 give free sweeps and the third takes a ticket.
        if (Me.Today["MazeUseSweepTimes"].Int() < Me.Vip.Int("MazeUseSweepTimes"))
            Me.Today.Count("MazeUseSweepTimes");
        else if (Amount(ItemKind.MazeTicket) > 0)
            Pay(ItemKind.MazeTicket, 1);
        else
            Fail(MazeCode.NoSweeps);
        return [.. SweepFloor(floor), Amount(ItemKind.MazeTicket)];
    }

    public object?[] BuyAndSweep(int floor)
    {
        PayForSweep();
        return [.. SweepFloor(floor), Amount(ItemKind.Gem)];
    }

    public object?[] BuySweep()
    {
        PayForSweep();
        Give(ItemKind.MazeTicket, 1);
        return [Amount(ItemKind.Gem), Amount(ItemKind.MazeTicket)];
    }

    void PayForSweep()
    {
        // BuySweep and BuyAndSweep share this count, which includes the present purchase. It also
        // sets the price: the third of a day costs three times BuySweepCost.
        var bought = Me.Today.Count("MazeUseBuySweepTimes");
        if (bought > Me.Vip.Int("MazeBuySweepTimes"))
            Fail(MazeCode.NoPurchases);
        Pay(ItemKind.Gem, bought * Tables.Misc("Maze.BuySweepCost"));
    }

    object?[] SweepFloor(int floor)
    {
        // Only floors below MazeID are passed; the current one is still to be won.
        if (floor >= Maze["MazeID"].Int() || Tables["Maze"].Find(floor) is not { } row)
            throw new Refusal(MazeCode.NotPassed);
        DropChanges(); // What was paid has a place of its own in the answer.
        return [Give(Rewards(row, "NormalReward", 1)), Changes()];
    }

    /// <summary>The others have climbed about as far as their level allows.</summary>
    public object?[] GetLeaderBoard() =>
    [
        null,
        People.Board("Maze.MazeID", player => player.MazeFloor, level => 1 + Math.Max(0, level - 15) * Tables["Maze"].Count / 85),
    ];
}
