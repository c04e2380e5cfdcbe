/*
 * Lets a player visit friends' homes and sweep, speed up a chest or water a fruit there. HomeOf
 * decides which home is meant: that of a player whom World.FindPlayer knows, or else a made-up one
 * kept in the visitor's own notes until OnNewDay drops it. Help checks the day's limits, does the
 * work and records it. A real owner gets the changed home through PushHome, while for a resident
 * ReturnFavour does the same kind of work in the helper's home, if there is one.
 */
using Server.Game;

namespace Server.Modules;

// The thirty who are always there have homes that need help anew each day, and they return each favour at once.
sealed partial class HomeModule
{
    const int LogsKept = 30;
    const int FriendSweepsADay = 3;

    /// <summary>The types of log entries.</summary>
    enum Deed { Visit, Sweep, Accelerate, Water }

    static readonly string[] residentHomes = ["枕云居", "半山草堂", "听雨轩", "望月小院", "松间别业"];
    static readonly string[] residentNotices = ["出门钓云去了，茶在炉子上。", "落叶扫不完，来了就搭把手。", "树上的果子别摘，浇水可以。", "进门请先跟猫打招呼。"];

    /// <summary>Friends may have come on the new day before the owner.</summary>
    protected internal override void OnNewDay()
    {
        Me.Notes.Remove("ResidentHomes");
        // A visit logged since the day began is entered among today's visitors; NoteVisitor skips
        // those listed already.
        if (Me.State["Home"] is JsonObject home)
            foreach (var entry in home.Object("Family").List("Logs"))
                if (entry!["Type"].Int() == (int)Deed.Visit && entry["Time"].Long() >= Me.Day.Start)
                    NoteVisitor(Me, entry["PlayerID"].Text());
    }

    public object?[] VisitFriend(string friend)
    {
        var home = HomeOf(friend);
        // A real owner is told of each visit, but a resident comes back once a day, and just to a
        // player who has a home.
        if (World.FindPlayer(friend) is { } owner)
            Welcome(owner, Me.ID);
        else if (Me.State["Home"] is JsonObject && !Lists(Today.List("VisitorNum"), friend))
            Welcome(Me, friend);
        return [home];
    }

    public object?[] ClearFriend(string friend)
    {
        var home = Help(friend, Deed.Sweep, "CleanedFriends", FriendSweepsADay, Sweep);
        Today.Count("CleanedByFriendNum");
        ReturnFavour(friend, Deed.Sweep, Sweep);
        return [home["CleanValue"], Now, Thank(ItemKind.HomeCoin, 80), Changes()];
    }

    public object?[] AccelerateFriend(string friend, int slot)
    {
        Help(friend, Deed.Accelerate, "AccelerateFriends", Tables.Misc("Home.MaxAccelerateFriendNum"), home => Accelerate(Slots(home)[slot.Key()]));
        Today.Count("AccelerateNum");
        // Any stops at the first chest that could be sped up, so one favour shortens one wait.
        ReturnFavour(friend, Deed.Accelerate, home => Slots(home).Any(own => Accelerate(own.Value)));
        return [Thank(ItemKind.SilkBag, 1), Changes()];
    }

    public object?[] WaterFriendItem(string friend, int slot)
    {
        Help(friend, Deed.Water, "WaterFriends", Tables.Misc("Home.MaxWaterFriendNum"), home => Water(Fruits(home)[slot.Key()]));
        ReturnFavour(friend, Deed.Water, home => Fruits(home).Any(own => Water(own.Value)));
        return [Thank(ItemKind.HolyDew, 2), Changes()];
    }

    /// <summary>Helps in a friend's home, once a day for each friend, and returns that home.</summary>
    /// <param name="helpedToday">The name of the day's list of friends who got this help.</param>
    /// <param name="work">Changes the home, and returns false when there was nothing to do.</param>
    JsonObject Help(string friend, Deed deed, string helpedToday, double limit, Func<JsonObject, bool> work)
    {
        var home = HomeOf(friend);
        var helped = Today.List(helpedToday);
        if (Lists(helped, friend))
            Fail(HomeCode.Helped);
        if (helped.Count >= limit)
            Fail(Code.NoTimesLeft);
        // The friend is listed after the work has succeeded, so a home that needs nothing uses up
        // none of the day's help.
        if (!work(home))
            Fail(HomeCode.NeedsNoHelp);
        helped.Add(friend);
        // TellOfHelp also harvests. A resident's home just gets the log entry, so a ripe fruit
        // stays there and takes no more water.
        if (World.FindPlayer(friend) is { } owner)
            TellOfHelp(owner, Me.ID, deed);
        else
            Log(home, Me.ID, deed, Now);
        return home;
    }

    void ReturnFavour(string friend, Deed deed, Func<JsonObject, bool> work)
    {
        if (World.FindPlayer(friend) == null && Me.State["Home"] is JsonObject home && work(home))
            TellOfHelp(Me, friend, deed);
    }

    /// <summary>
    /// The push comes last, so that the copy sent holds the new log entry and no longer the picked
    /// fruit.
    /// </summary>
    void TellOfHelp(Player owner, string helper, Deed deed)
    {
        Log(owner.State.Object("Home"), helper, deed, Now);
        Harvest(owner);
        PushHome(owner, helper, deed);
    }

    void Welcome(Player owner, string visitor)
    {
        NoteVisitor(owner, visitor);

        // The client adds the entry of a visit itself, so the pushed home must not have it yet.
        PushHome(owner, visitor, Deed.Visit);
        Log(owner.State.Object("Home"), visitor, Deed.Visit, Now);
    }

    static void NoteVisitor(Player owner, string visitor)
    {
        var visitors = owner.Today.Object("Home").List("VisitorNum");
        if (!Lists(visitors, visitor))
            visitors.Add(visitor);
    }

    /// <summary>
    /// Sends a clone, since Welcome changes the home right after the push.
    /// </summary>
    void PushHome(Player owner, string actor, Deed deed) => Push(owner.ID, "Home.OnChange", actor, (int)deed, owner.State.Object("Home").DeepClone(), Now);

    /// <summary>
    /// The nickname is stored with the entry, so old entries keep it after a rename.
    /// </summary>
    void Log(JsonObject home, string player, Deed deed, long time) => home.Object("Family").List("Logs").Append(new JsonObject
    {
        ["PlayerID"] = player, ["Nickname"] = People.Profile(player)!["Nickname"].Text(), ["Type"] = (int)deed, ["Time"] = time,
    }, LogsKept);

    IReadOnlyCollection<Pair> Thank(ItemKind kind, int amount) => Give([new Pair(Tables.ItemOf(kind), amount)]);

    static bool Lists(JsonArray players, string player) => players.Any(listed => listed.Text() == player);

    JsonObject HomeOf(string friend)
    {
        if (!Me.Friends.ContainsKey(friend))
            Fail(HomeCode.NoFriend);
        if (People.Profile(friend) is not { } profile || !profile["Home"].Is())
            throw new Refusal(HomeCode.NoHome);
        // A resident's home is stored on first use, so that help given to it still shows in later
        // requests of the day.
        return World.FindPlayer(friend)?.State.Object("Home") ?? (Me.Notes.Object("ResidentHomes")[friend] ??= ResidentHome(profile["Level"].Int())).AsObject();
    }

    JsonObject ResidentHome(int playerLevel)
    {
        // Sixteen player levels make one home level: 50 gives 3, and anything below 32 gives 1.
        var level = Math.Clamp(playerLevel / 16, 1, Tables["Family"].Count);
        var home = NewHome(residentHomes[playerLevel % residentHomes.Length], level);
        // Gives 40 to 75, below the full 100, so there is something to sweep.
        home["CleanValue"] = 40 + 5 * Chance.Next(8);
        home.Object("Family")["Notice"] = residentNotices[playerLevel % residentNotices.Length];
        for (var slot = 0; slot < level; slot++)
        {
            // The kinds go 2, 3, 4 and then 2 again, each started less than an hour ago.
            Slots(home)[slot.Key()] = Slot(2 + slot % 3, Now - Chance.Next(3600));
            Fruits(home)[slot.Key()] = Fruit(Tables["FateItemData"][Chance.Next(Tables["FateItemData"].Count)], level, watered: Chance.Next(2));
        }
        return home;
    }
}
