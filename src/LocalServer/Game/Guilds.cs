namespace Server.Game;

/// <summary>The guilds on a player's game server, stored in the client's format with members and applicants as ids.</summary>
sealed class Guilds(World world, string player)
{
    public const int Member = 1, Elder = 5, Master = 10;
    public const int EveryOne = 0, NeedAccept = 1, RefuseAll = 2;

    const int LongestLog = 50;
    const int MainHall = 1;

    /// <summary>Whoever comes back after more days no longer gets the chests that a day's devotions have opened.</summary>
    const int DaysKept = 30;

    /// <summary>What each of the thirty residents devotes every day.</summary>
    const int ResidentDevotion = 30;

    /// <summary>The public fields of a guild.</summary>
    static readonly string[] open = ["ID", "Name", "Notice", "Invition", "Level", "Exp", "IconID", "JoinPolicy", "RequireLevel"];

    JsonObject All => world.Shared(player, "Guilds");

    public IEnumerable<JsonObject> List
    {
        get
        {
            if (All.Count == 0)
                AddResidentGuilds();
            return All.Select(guild => guild.Value!.AsObject());
        }
    }

    void AddResidentGuilds()
    {
        // This master has been away for long, so a member can take the seat.
        var lanterns = Add("万灯会", "灯亮着，人就不会走散。", 103, 3, Residents(12, 16));
        lanterns.Object("Members").Object(MasterOf(lanterns))["Away"] = 9 * GameDay.Length;
        Add("青阙卫所", "卯时点卯，迟到的请大家喝茶。", 105, 6, Residents(17, 20))["JoinPolicy"] = NeedAccept;
        Add("听雷小筑", "闭门煮茶，暂不见客。", 109, 4, Residents(21, 24))["JoinPolicy"] = RefuseAll;
        Add("九霄阁", "风大，七十级以下的朋友站不稳。", 119, 8, Residents(25, 28))["RequireLevel"] = 70;
    }

    public JsonObject? Find(string id) => List.FirstOrDefault(guild => guild["ID"].Text() == id);

    public JsonObject? Of(string member) => List.FirstOrDefault(guild => guild.Object("Members").ContainsKey(member));

    public static string MasterOf(JsonObject guild) => guild.Object("Members").First(member => member.Value!["Duty"].Int() == Master).Key;

    public Row LevelOf(JsonObject guild) => world.Tables["GuildLevel"].Find(guild["Level"].Int())!;
    public bool IsFull(JsonObject guild) => guild.Object("Members").Count >= LevelOf(guild).Int("MemberLimit");

    /// <summary>The first member becomes the master.</summary>
    public JsonObject Found(string name, string notice, int icon, int level, params IReadOnlyList<string> members)
    {
        _ = List;
        return Add(name, notice, icon, level, members);
    }

    JsonObject Add(string name, string notice, int icon, int level, IReadOnlyList<string> members)
    {
        // The id of a dissolved guild is not given out again, because old invitations still name it.
        var ids = world.Shared(player, "GuildIDs");
        ids["Last"] ??= All.Select(guild => long.Parse(guild.Key)).DefaultIfEmpty(1000).Max();
        var id = ids.Count("Last").Key();
        var guild = new JsonObject
        {
            ["ID"] = id, ["Name"] = name, ["Notice"] = notice, ["Level"] = level,
            ["Exp"] = level > 1 ? world.Tables["GuildLevel"].Find(level - 1)!.Int("Exp") : 0,
            ["IconID"] = icon, ["JoinPolicy"] = EveryOne, ["RequireLevel"] = (int)world.Tables.Misc("Guild.JoinRequireLevel"),
        };
        All[id] = guild;
        for (var i = 0; i < members.Count; i++)
            Enter(guild, members[i], i == 0 ? Master : i < 3 ? Elder : Member);
        return guild;
    }

    public void Remove(JsonObject guild) => All.Remove(guild["ID"].Text());

    /// <summary>The new member's requests to all guilds end.</summary>
    public void Enter(JsonObject guild, string member, int duty = Member)
    {
        foreach (var (_, other) in All)
            other!.AsObject().Object("Requests").Remove(member);
        guild.Object("Members")[member] = new JsonObject { ["Duty"] = duty, ["Time"] = world.Now, ["LoginTime"] = world.Now };
    }

    /// <summary>The player's account is erased. A guild that the player led ends with it.</summary>
    public void Forget()
    {
        foreach (var guild in All.Select(guild => guild.Value!.AsObject()).ToList())
        {
            if (MasterOf(guild) == player)
                Remove(guild);
            guild.Object("Members").Remove(player);
            guild.Object("Requests").Remove(player);
        }
    }

    /// <summary>Adds experience in the player's name and logs it, and a new level too.</summary>
    public void AddExp(JsonObject guild, long exp)
    {
        var levels = world.Tables["GuildLevel"];
        var total = Math.Min(guild["Exp"].Long() + exp, levels[^1].Long("Exp"));
        var level = Math.Min(levels.Count, 1 + levels.TakeWhile(row => row.Long("Exp") <= total).Count());
        Write(guild, GuildLogType.AddExp, player)["Exp"] = exp;
        if (level > guild["Level"].Int())
        {
            var entry = Write(guild, GuildLogType.LevelUp, player);
            entry["Build"] = MainHall;
            entry["Level"] = level;
        }
        guild["Exp"] = total;
        guild["Level"] = level;
    }

    public static void AddDevotion(JsonObject member, int devotion, long dayStart)
    {
        if (member["DevoteDay"].Long() is var last && last != dayStart)
        {
            var earlier = member.Object("Earlier");
            earlier[last.Key()] = member["TodayDevote"].Int();
            if (earlier.Count > DaysKept)
                earlier.RemoveAt(0);
            member["TodayDevote"] = earlier[dayStart.Key()].Int(); // The clock may have gone back to a day that has begun already.
        }
        member["DevoteDay"] = dayStart;
        member.Count("TodayDevote", devotion);
        member.Count("TotalDevote", devotion);
    }

    /// <summary>What a member has devoted on this day.</summary>
    public int Devotion(JsonObject guild, string id, GameDay day)
    {
        var member = guild.Object("Members").Object(id);
        if (IsResident(id))
            return member.ContainsKey("Away") ? 0 : ResidentDevotion;
        return (member["DevoteDay"].Long() == day.Start ? member["TodayDevote"] : member["Earlier"]?[day.Start.Key()]).Int();
    }

    /// <summary>Residents come by every day, unless they are marked as away.</summary>
    public long LoginTime(JsonObject guild, string id)
    {
        var member = guild.Object("Members").Object(id);
        return IsResident(id) ? world.Now - (member["Away"]?.Long() ?? 1500 * long.Parse(id.Split('_')[1])) : member["LoginTime"].Long();
    }

    public bool IsResident(string id) => world.People(player).IsResident(id);

    /// <summary>Returns the guild's public data, optionally with its members.</summary>
    public JsonObject Told(JsonObject guild, bool members = false)
    {
        var told = new JsonObject(open.Where(guild.ContainsKey).Select(name => KeyValuePair.Create(name, guild[name]?.DeepClone())))
        {
            ["CurrentMembers"] = guild.Object("Members").Count,
            ["Apply"] = guild.Object("Requests").ContainsKey(player),
        };
        if (members)
            told["Members"] = new JsonObject(guild.Object("Members").Select(member => KeyValuePair.Create<string, JsonNode?>(member.Key, Told(guild, member.Key))));
        return told;
    }

    /// <summary>Returns a member's profile with their guild position.</summary>
    public JsonObject Told(JsonObject guild, string id)
    {
        var member = guild.Object("Members").Object(id);
        var told = world.People(player).Profile(id)!;
        told.Remove("Guild");
        told["Duty"] = member["Duty"].Int();
        told["Time"] = member["Time"].Long();
        told["LoginTime"] = LoginTime(guild, id);
        told["TodayDevote"] = Devotion(guild, id, world.FindPlayer(player)!.Day);
        told["TotalDevote"] = IsResident(id) ? ResidentDevotion * told["Level"].Int() : member["TotalDevote"].Int();
        return told;
    }

    /// <summary>Returns the new entry, which stands first.</summary>
    public JsonObject Write(JsonObject guild, GuildLogType type, string executor, string? member = null, int duty = 0)
    {
        var entry = new JsonObject
        {
            ["Type"] = (int)type, ["Time"] = world.Now, ["Executor"] = NameOf(executor), ["Player"] = member is null ? "" : NameOf(member), ["Duty"] = duty,
        };
        var log = guild.List("Log");
        log.Insert(0, entry);
        if (log.Count > LongestLog)
            log.RemoveAt(log.Count - 1);
        return entry;
    }

    public string NameOf(string id) => world.People(player).Profile(id)?["Nickname"].Text() is { Length: > 0 } name ? name : $"游客@{id}";

    IReadOnlyList<string> Residents(int from, int to) => [.. Enumerable.Range(from, to - from + 1).Select(number => $"{World.ServerOf(player)}_{number}")];
}
