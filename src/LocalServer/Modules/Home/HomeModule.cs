/*
 * Holds a player's home as one JSON object in the player's state, with a member for each of the
 * four buildings, inside which the chests, pond grids and fruits lie. An upgrade takes two
 * requests: Upgrade takes the price and stamps the start, and Finish, once the hours are over,
 * clears the stamp and adds the level. Cleanliness is not counted down as time passes, but worked
 * out from LastUpdateTime when someone sweeps.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>The player's home: founding, sweeping and the upgrades of its buildings.</summary>
sealed partial class HomeModule : Module
{
    const int LongestName = 11;
    const int LongestNotice = 40;
    const int FullCleanValue = 100;

    /// <summary>Each building's member of the home, which is also the name of its level table, in the order of their ids.</summary>
    static readonly string[] buildings = ["Family", "AdmireStar", "PracticePond", "FateTree"];

    /// <summary>
    /// Refuses the request when there is no home; code that must also work without one tests the
    /// state itself.
    /// </summary>
    JsonObject Home => Me.State["Home"] as JsonObject ?? throw new Refusal(HomeCode.NoHome);
    JsonObject Today => Me.Today.Object("Home");

    /// <summary>
    /// Gives a home in full use: the main house is being upgraded, one hero has 600 of 3600 seconds
    /// left, and the first fruit is one watering short of ripe.
    /// </summary>
    protected internal override void OnGrown()
    {
        const int level = 3;
        const int bather = 8012001;
        var home = NewHome("听潮小筑", level);
        home["CleanValue"] = 75;
        home["LastUpdateTime"] = Now - 3600;
        home.Object("Family")["BuildStamp"] = Now - 1800;
        home.Object("Family")["Notice"] = "来喝茶，门没锁。";
        Slots(home)["0"] = Slot(1, Now - GameDay.Length);
        Slots(home)["1"] = Slot(2, Now - 1800);
        Grids(home)["1"] = Seat(bather, Now - 3000, 3600);
        Grids(home)["2"] = Seat(0, 0, 0);
        Fruits(home)["0"] = Fruit(Tables["FateItemData"][0], level, watered: Tables["FateTree"].Find(level)!.Int("GrowValue") - 1);
        Fruits(home)["1"] = Fruit(Tables["FateItemData"][1], level, watered: 2);
        Log(home, Resident(9), Deed.Visit, Now - 90000);
        Log(home, Resident(9), Deed.Water, Now - 89950);
        Log(home, Resident(15), Deed.Sweep, Now - 3600);
        Me.State["Home"] = home;
        Me.Profile["Home"] = true;
        Give(ItemKind.HolyDew, 30);
        Give(ItemKind.JadeSpring, 30);
    }

    public object?[] CreateHome(string name)
    {
        RequireFunction("Home");
        if (Me.State["Home"] is JsonObject)
            Fail(HomeCode.HasHome);
        Me.State["Home"] = NewHome(Checked(name), 0);
        // HomeOf reads this flag, and refuses visits to friends without it.
        Me.Profile["Home"] = true;
        SendLetter(Me, "乔迁之喜", "小钟", "云上有你的家了！这些先拿去用，不够就去好友家里搭把手。",
            new Pair(Tables.ItemOf(ItemKind.HomeCoin), 600),
            new Pair(Tables.ItemOf(ItemKind.MineCoin), 60), // The first wishes; the mine opens later.
            new Pair(Tables.ItemOf(ItemKind.HolyDew), 10),
            new Pair(Tables.ItemOf(ItemKind.JadeSpring), 10));
        return [Home];
    }

    public void VisitMyself() => _ = Home;
    public object?[] GetMyHomeInfo() => [Home];
    public object?[] GetAllInfo() => [Home];

    public object?[] ChangeName(string name)
    {
        Home["Name"] = Checked(name);
        Pay(ItemKind.Gem, Tables.Misc("Home.ChangeNameCost"));
        return [Changes()];
    }

    public void SetNotice(string text)
    {
        if (string.IsNullOrWhiteSpace(text) || text.Length > LongestNotice)
            Fail(HomeCode.BadNotice);
        Home.Object("Family")["Notice"] = text;
    }

    public object?[] ClearMySelf()
    {
        // The count includes this sweep and also picks the price row: the day's second sweep pays
        // row 2.
        var sweeps = Today.Count("CleanedByMyselfNum");
        if (sweeps >= Tables["CleanCost"].Count)
            Fail(Code.NoTimesLeft);
        if (!Sweep(Home))
            Fail(HomeCode.Clean);
        PayFor(Tables["CleanCost"].Find(sweeps)!);
        return [Home["CleanValue"], Now, sweeps, Changes()];
    }

    public object?[] UpgradeFamily() => Upgrade("Family");
    public object?[] AdmireStar() => Upgrade("AdmireStar");
    public object?[] UpgradePraticePond() => Upgrade("PracticePond");
    public object?[] UpgradeFateTree() => Upgrade("FateTree");

    public void FinishFamilyUp() => Finish("Family");
    public void FinishAdmireStarUp() => Finish("AdmireStar");
    public void FinishPraticePondUp() => Finish("PracticePond");
    public void FinishFateTreeUp() => Finish("FateTree");

    object?[] Upgrade(string building)
    {
        var step = LevelRow(building);
        if (Home.Object(building)["BuildStamp"].Long() != 0)
            Fail(HomeCode.Building);
        if (step == Tables[building][^1])
            Fail(HomeCode.HighestLevel);
        // BuildingID counts from 1 and the array from 0, so 1 is Family and 4 is FateTree. A row
        // with BuildingID 1 and BuildingLevel 3 needs a main house of level 3.
        if (Level(buildings[step.Int("BuildingID") - 1]) < step.Int("BuildingLevel"))
            Fail(Code.NotYet);
        PayFor(step);
        Home.Object(building)["BuildStamp"] = Now;
        return [Now, Changes()];
    }

    void Finish(string building)
    {
        var state = Home.Object(building);
        var start = state["BuildStamp"].Long();
        // A stamp of 0 means that no upgrade is running; it would pass the time test below.
        if (start == 0)
            Fail(Code.BadRequest);
        // The level has not risen yet, so this is the row that was paid for. An UpgradeTime of 2
        // means 7200 seconds.
        if (Now < start + LevelRow(building).Long("UpgradeTime") * TimeSpan.SecondsPerHour)
            Fail(HomeCode.Building);
        state["BuildStamp"] = 0;
        state.Count(LevelKey(building));
    }

    /// <summary>
    /// Member names are case-sensitive, so a level read or raised without this key would miss that
    /// of AdmireStar.
    /// </summary>
    static string LevelKey(string building) => building == "AdmireStar" ? "level" : "Level";
    int Level(string building) => Home.Object(building)[LevelKey(building)].Int();
    Row LevelRow(string building) => Tables[building].Find(Level(building))!;

    /// <summary>
    /// The tables name their price columns differently, hence the two parameters. A price of 0
    /// skips Pay.
    /// </summary>
    void PayFor(Row price, string item = "Item", string amount = "Amount")
    {
        if (price.Long(amount) > 0)
            Pay(price.Int(item), price.Long(amount));
    }

    /// <summary>
    /// What World.Seen returns is measured and stored, not the name as sent.
    /// </summary>
    static string Checked(string name) => World.Seen(name) is { Length: > 0 and <= LongestName } seen ? seen : throw new Refusal(Code.BadName);

    /// <summary>Returns false when the home was clean already.</summary>
    bool Sweep(JsonObject home)
    {
        // Whole periods count. With a period of 3600, a loss of 5 and a gain of 20, a value of 75
        // after 9000 seconds loses 10 and becomes 85; the half period is dropped as the clock
        // restarts.
        var periods = (Now - home["LastUpdateTime"].Long()) / (long)Tables.Misc("Home.CleanessUpateTime");
        var clean = Math.Max(0, home["CleanValue"].Long() - periods * (long)Tables.Misc("Home.CleanessReduceValue"));
        if (clean >= FullCleanValue)
            return false;
        home["CleanValue"] = Math.Min(FullCleanValue, clean + (long)Tables.Misc("Home.AddCleaness"));
        home["LastUpdateTime"] = Now;
        return true;
    }

    /// <param name="level">The level of all buildings; the main house has at least 1.</param>
    JsonObject NewHome(string name, int level)
    {
        var home = new JsonObject { ["Name"] = name, ["CleanValue"] = FullCleanValue, ["LastUpdateTime"] = Now };
        foreach (var building in buildings)
            home[building] = new JsonObject { [LevelKey(building)] = level, ["BuildStamp"] = 0 };
        // Has to follow the loop, which gives each building a new object.
        home.Object("Family")["Level"] = Math.Max(1, level);
        foreach (var grid in Tables["PracticeGrid"].Where(grid => grid.Is("DefaultOpen")))
            Grids(home)[grid.Key] = Seat(0, 0, 0);
        return home;
    }
}
