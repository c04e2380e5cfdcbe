/*
 * Runs a player's guild from founding through joining, settings and duties to salary and
 * devotions. The guild is JSON held by World.Guilds and changed in place, so its members share one
 * state. Methods that need a duty get the guild through Mine; Change adds a field write and a log
 * entry to that, and Enter is the common last step of joining, whether at once or by acceptance.
 * Places are worked out from Exp when asked for, while Level is stored anew with each devotion.
 */
using Server.Game;

namespace Server.Modules;

sealed class GuildModule : Module
{
    Guilds Guilds => World.Guilds(Me.ID);

    /// <summary>
    /// Without a guild the count is null, and null &gt; 0 is false, so the answer is still a plain
    /// bool.
    /// </summary>
    public object?[] IsNewRequest() => [Guilds.Of(Me.ID)?.Object("Requests").Count > 0];

    /// <summary>[the guild with its members or null, does somebody ask to join].</summary>
    public object?[] GetMyGuildInfo() => Guilds.Of(Me.ID) is { } mine ? [Guilds.Told(mine, members: true), mine.Object("Requests").Count > 0] : [null, false];

    public object?[] FindGuildList() => [Guilds.List.Select(guild => Guilds.Told(guild))];
    /// <summary>
    /// The text must equal the whole ID or the whole name; part of a name finds nothing.
    /// </summary>
    public object?[] FindGuild(string id) => [Guilds.List.Where(guild => guild["ID"].Text() == id || guild["Name"].Text() == id).Select(guild => Guilds.Told(guild))];

    /// <summary>[the guilds with "Ranking", the own place].</summary>
    public object?[] GetLeaderBoard()
    {
        // ToList builds the rows once. A lazy query would make them anew on each pass and lose the
        // numbers written below.
        var rows = Guilds.List.OrderByDescending(guild => guild["Exp"].Long()).Select(guild => Guilds.Told(guild)).ToList();
        for (var i = 0; i < rows.Count; i++)
            rows[i]["Ranking"] = i + 1;
        // The place is found by ID because the rows come from Told and are not the guilds
        // themselves. FindIndex counts from 0, so 1 is added; 0 means that the player has no
        // guild.
        return [rows, Guilds.Of(Me.ID) is { } mine ? rows.FindIndex(row => row["ID"].Text() == mine["ID"].Text()) + 1 : 0];
    }

    public object?[] CreateGuild(string name, int icon, string notice)
    {
        if (Guilds.Of(Me.ID) is not null || Me.Level < Tables.Misc("Guild.CreateRequireLevel"))
            Fail(Code.NotYet);
        CheckName(name);
        // Paid after the checks, so a refused name or level costs nothing.
        Pay(ItemKind.Gem, Tables.Misc("Guild.CreateGemCost"));
        var guild = Guilds.Found(name, notice, icon, 1, Me.ID);
        Guilds.Write(guild, 1, Me.ID);
        return [Amount(ItemKind.Gem), guild["ID"].Text()];
    }

    /// <summary>[is a member at once].</summary>
    public object?[] RequestJoinGuild(string id)
    {
        var guild = Guilds.Find(id) ?? throw new Refusal(Code.BadRequest);
        // Policy 2 turns everyone away, 1 makes the player wait for an officer, and other values
        // let the player in at once.
        if (Guilds.Of(Me.ID) is not null || Me.Level < guild["RequireLevel"].Int() || guild["JoinPolicy"].Int() == 2)
            Fail(Code.NotYet);
        if (guild["JoinPolicy"].Int() == 1)
        {
            // The player ID is the key, so asking again only renews the time.
            guild.Object("Requests")[Me.ID] = Now;
            return [false];
        }
        Enter(guild, Me.ID);
        return [true];
    }

    public object?[] GetRequestJoinList()
    {
        var requests = Mine(Guilds.Elder).Object("Requests");
        return [requests.Select(request =>
        {
            // The time of asking is added to the profile, so the officer gets both in one row.
            var asking = People.Profile(request.Key)!;
            asking["Time"] = request.Value.Long();
            return asking;
        })];
    }

    public object?[] AcceptJoin(string player)
    {
        var guild = Mine(Guilds.Elder);
        // Only a player who has asked can be let in, so an officer cannot enrol others by ID.
        if (!guild.Object("Requests").ContainsKey(player))
            Fail(Code.NoSuchPlayer);
        Enter(guild, player);
        return [Guilds.Told(guild, player)];
    }

    public object?[] AcceptAllJoin()
    {
        var guild = Mine(Guilds.Elder);
        // The IDs are copied because they are needed twice: to let the players in, and afterwards
        // to describe them as members.
        var asking = guild.Object("Requests").Select(request => request.Key).ToList();
        foreach (var player in asking)
            Enter(guild, player);
        return [asking.Select(player => Guilds.Told(guild, player))];
    }

    /// <summary>
    /// Refusing a player who has not asked changes nothing, as Remove then finds no entry.
    /// </summary>
    public void RefuceJoin(string player) => Mine(Guilds.Elder).Object("Requests").Remove(player);
    public void RefuseAllJoin() => Mine(Guilds.Elder)["Requests"] = new JsonObject();

    public void ChangeNotice(string notice) => Change("Notice", notice, 2);
    public void ChangeInvition(string invitation) => Change("Invition", invitation, 16);

    public void ChangeSetting(int icon, int policy, int level)
    {
        // Only the icon goes through Change, so the three settings together leave one log entry.
        Change("IconID", icon, 3);
        Mine(Guilds.Elder)["JoinPolicy"] = policy;
        Mine(Guilds.Elder)["RequireLevel"] = level;
    }

    public object?[] ChangeName(string name)
    {
        CheckName(name);
        Pay(ItemKind.Gem, Tables.Misc("Guild.ChangeNameCost"));
        Change("Name", name, 14);
        return [Amount(ItemKind.Gem)];
    }

    public void ChangeDuty(string player, int duty)
    {
        var guild = Mine(Guilds.Master);
        Member(guild, player)["Duty"] = duty;
        Guilds.Write(guild, 6, Me.ID, player, duty);
    }

    public void ChangeMaster(string player)
    {
        var guild = Mine(Guilds.Master);
        // A player outside the guild ends the call here, before the master has given up the seat.
        Member(guild, player)["Duty"] = Guilds.Master;
        Member(guild, Me.ID)["Duty"] = Guilds.Elder;
        Guilds.Write(guild, 9, Me.ID, player);
    }

    public void KickoutMember(string player)
    {
        var guild = Mine(Guilds.Elder);
        // Equal duties are refused as well, so an elder can remove neither another elder nor
        // themselves.
        if (Member(guild, player)["Duty"].Int() >= Member(guild, Me.ID)["Duty"].Int())
            Fail(Code.NotYet);
        guild.Object("Members").Remove(player);
        Guilds.Write(guild, 8, Me.ID, player);
        Push(player, "Guild.OnKickout", Me.Profile["Nickname"]);
    }

    public void LeaveGuild()
    {
        var guild = Mine(Guilds.Member);
        // A master must hand over the seat first, which keeps the remaining members from being
        // left without one.
        if (Member(guild, Me.ID)["Duty"].Int() == Guilds.Master)
            Fail(Code.NotYet);
        guild.Object("Members").Remove(Me.ID);
        Guilds.Write(guild, 7, Me.ID);
    }

    public void DismissGuild()
    {
        var guild = Mine(Guilds.Master);
        // The one member allowed to remain is the master who is calling.
        if (guild.Object("Members").Count > 1)
            Fail(Code.NotYet);
        Guilds.Remove(guild);
    }

    public object?[] GetEventLog() => [Mine(Guilds.Member).List("Log")];

    public object?[] GetDailyReward()
    {
        TakeOnce(Me.Today, "GetGuildReward");
        Give(Tables["GuildLevel"].Find(Mine(Guilds.Member)["Level"].Int())!.Pairs());
        return [Changes()];
    }

    /// <summary>[level, experience, guild coins, changes]; each pair is one group of an item.</summary>
    public object?[] Devote(Pair[] items)
    {
        var guild = Mine(Guilds.Member);
        var levels = Tables["GuildLevel"];
        // The whole batch is counted at once, and Count returns the new total: with a DevoteCount
        // of 5 and 4 groups used, one more makes 5 and passes, two make 6 and are refused.
        if (Me.Today.Count("Guild_Devoted", items.Length) > levels.Find(guild["Level"].Int())!.Int("DevoteCount"))
            Fail(Code.NoTimesLeft);
        foreach (var (item, amount) in items)
        {
            var row = Tables["GuildDevote"].Find(item);
            if (row is null)
                Fail(Code.BadRequest);
            Pay(item, amount);
            Give(ItemKind.GuildCoin, row.Int("GuildDevotion"));
            guild.Count("Exp", row.Int("GuildExp"));
            // The member's own totals grow by GuildDevotion, the same number that is paid out in
            // coins, while the guild grows by GuildExp.
            Member(guild, Me.ID).Count("TotalDevote", row.Int("GuildDevotion"));
            Member(guild, Me.ID).Count("TodayDevote", row.Int("GuildDevotion"));
        }
        // The level is 1 plus the number of leading rows whose Exp is reached, capped at the row
        // count; the rows must rise in Exp, as TakeWhile stops at the first one not reached. With
        // three rows of 100, 300 and 600, an Exp of 300 reaches two and gives level 3, while 700
        // reaches three and gives 4, capped to 3.
        guild["Level"] = Math.Min(levels.Count, 1 + levels.TakeWhile(level => level.Long("Exp") <= guild["Exp"].Long()).Count());
        return [guild["Level"], guild["Exp"], Amount(ItemKind.GuildCoin), Changes()];
    }

    /// <summary>
    /// Used both by players who join on their own and by officers who accept them; comparing the
    /// player with Me.ID tells the two apart for the log and the push.
    /// </summary>
    void Enter(JsonObject guild, string player)
    {
        // If the level has no row, the limit is null and the comparison false, so no limit
        // applies.
        if (guild.Object("Members").Count >= Tables["GuildLevel"].Find(guild["Level"].Int())?.Int("MemberLimit"))
            Fail(Code.AtLimit);
        Guilds.Enter(guild, player);
        Guilds.Write(guild, player == Me.ID ? 4 : 5, Me.ID, player);
        if (player != Me.ID)
            Push(player, "Guild.OnAccept", guild["ID"], guild["Name"], Me.Profile["Nickname"]);
    }

    /// <summary>
    /// Takes a JsonNode so that strings and numbers both convert to it. Mine runs first, so nothing
    /// is written or logged for a player without the duty.
    /// </summary>
    void Change(string name, JsonNode value, int log)
    {
        var guild = Mine(Guilds.Elder);
        guild[name] = value;
        Guilds.Write(guild, log, Me.ID);
    }

    void CheckName(string name)
    {
        if (name.Trim() == "")
            Fail(Code.BadName);
        // Compares the name exactly, and against the player's own guild too, so the present name
        // cannot be chosen again.
        if (Guilds.List.Any(guild => guild["Name"].Text() == name))
            Fail(Code.NameTaken);
    }

    /// <summary>The player's guild, when the player has at least this post in it.</summary>
    JsonObject Mine(int duty) =>
        Guilds.Of(Me.ID) is { } guild && Member(guild, Me.ID)["Duty"].Int() >= duty ? guild : throw new Refusal(Code.NotYet);

    /// <summary>
    /// Turns a missing member into a refusal, so callers can read and write fields without a null
    /// check.
    /// </summary>
    static JsonObject Member(JsonObject guild, string player) =>
        guild.Object("Members")[player] as JsonObject ?? throw new Refusal(Code.NoSuchPlayer);
}
