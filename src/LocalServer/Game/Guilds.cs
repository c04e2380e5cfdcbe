namespace Server.Game;

/// <summary>
/// The guilds on the game server of a player. Each is kept as the client's guild object; its members and those who ask to
/// join stand in it by their ids.
/// </summary>
sealed class Guilds(World world, string player)
{
    public const int Member = 1, Elder = 5, Master = 10;

    const int LongestLog = 50;

    /// <summary>What everybody may know.</summary>
    static readonly string[] open = ["ID", "Name", "Notice", "Invition", "Level", "Exp", "IconID", "JoinPolicy", "RequireLevel"];

    JsonObject All => world.Shared(player, "Guilds");

    public IEnumerable<JsonObject> List
    {
        get
        {
            if (All.Count == 0)
            {
                Add("万灯会", "灯亮着，人就不会走散。", 101, 4, Others(12, 20));
                Add("青阙卫所", "卯时点卯，迟到的请大家喝茶。", 102, 6, Others(21, 28));
            }
            return All.Select(guild => guild.Value!.AsObject());
        }
    }

    public JsonObject? Find(string id) => List.FirstOrDefault(guild => guild["ID"].Text() == id);

    public JsonObject? Of(string member) => List.FirstOrDefault(guild => guild.Object("Members").ContainsKey(member));

    /// <summary>The first member becomes the master.</summary>
    public JsonObject Found(string name, string notice, int icon, int level, params IReadOnlyList<string> members)
    {
        _ = List;
        return Add(name, notice, icon, level, members);
    }

    JsonObject Add(string name, string notice, int icon, int level, IReadOnlyList<string> members)
    {
        var id = (1 + All.Select(guild => int.Parse(guild.Key)).DefaultIfEmpty(1000).Max()).Key();
        var guild = new JsonObject
        {
            ["ID"] = id, ["Name"] = name, ["Notice"] = notice, ["Invition"] = "", ["Level"] = level,
            ["Exp"] = level > 1 ? world.Tables["GuildLevel"].Find(level - 1)?.Int("Exp") ?? 0 : 0,
            ["IconID"] = icon, ["JoinPolicy"] = 0, ["RequireLevel"] = (int)world.Tables.Misc("Guild.JoinRequireLevel"),
        };
        All[id] = guild;
        for (var i = 0; i < members.Count; i++)
            Enter(guild, members[i], i == 0 ? Master : i < 3 ? Elder : Member);
        return guild;
    }

    public void Remove(JsonObject guild) => All.Remove(guild["ID"].Text());

    public void Enter(JsonObject guild, string member, int duty = Member)
    {
        guild.Object("Requests").Remove(member);
        guild.Object("Members")[member] = new JsonObject { ["Duty"] = duty, ["Time"] = world.Now, ["LoginTime"] = world.Now, ["TotalDevote"] = 0, ["TodayDevote"] = 0 };
    }

    /// <summary>As others see it; with its members when they ask.</summary>
    public JsonObject Told(JsonObject guild, bool members = false)
    {
        var told = new JsonObject(open.Select(name => KeyValuePair.Create(name, guild[name]?.DeepClone())))
        {
            ["CurrentMembers"] = guild.Object("Members").Count,
            ["Apply"] = guild.Object("Requests").ContainsKey(player),
        };
        if (members)
            told["Members"] = new JsonObject(guild.Object("Members").Select(member => KeyValuePair.Create<string, JsonNode?>(member.Key, Told(guild, member.Key))));
        return told;
    }

    /// <summary>A member's profile with the place in the guild.</summary>
    public JsonObject Told(JsonObject guild, string member)
    {
        var told = world.People(player).Profile(member) ?? [];
        foreach (var (name, value) in guild.Object("Members").Object(member))
            told[name] = value?.DeepClone();
        return told;
    }

    /// <summary>The kinds are the client's: 1 founded, 2 notice, 3 settings, 4 entered, 5 accepted, 6 post changed, 7 left …</summary>
    public void Write(JsonObject guild, int type, string executor, string member = "", int duty = 0)
    {
        var log = guild.List("Log");
        log.Insert(0, new JsonObject
        {
            ["Type"] = type, ["Time"] = world.Now, ["Executor"] = Name(executor), ["Player"] = Name(member), ["Duty"] = duty,
        });
        if (log.Count > LongestLog)
            log.RemoveAt(log.Count - 1);
    }

    string Name(string id) => id == "" ? "" : world.People(player).Profile(id)?["Nickname"].Text() ?? "";

    IReadOnlyList<string> Others(int from, int to) => [.. Enumerable.Range(from, to - from + 1).Select(number => $"{player.Split('_')[0]}_{number}")];
}
