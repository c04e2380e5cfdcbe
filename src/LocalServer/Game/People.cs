namespace Server.Game;

/// <summary>
/// The other players of a game server: all real accounts, plus thirty fixed ones that keep ladders, guilds and chats populated.
/// </summary>
sealed class People(World world, Zone zone)
{
    /// <summary>From level 8 to level 98. One is as long as a name may be, and stands high on all lists, which need room for it.</summary>
    static readonly string[] names =
    [
        "小桥卖花人", "芦花深处", "糖葫芦一串", "三更打更", "渡口阿四", "半块烧饼", "会飞的石头", "灯下补衣", "瘦西风", "竹杖芒鞋",
        "云上钓叟", "一壶春水", "不吃香菜", "落叶扫不完", "提灯夜归", "青瓦听雨", "铁匠家老三", "晓寒深处", "石桥第九孔", "雪夜来客",
        "踏月无痕", "长街策马", "无名剑客", "千灯照影", "东海有鱼", "听雷煮茶忘了关火", "白鹭知秋", "孤峰钟声", "九霄闲人", "晓钟守望",
    ];

    /// <summary>
    /// The levels of the last three. They still beat a player whose story has just ended. Whoever trains on passes one after the other, and
    /// is the last one's equal after a year.
    /// </summary>
    static readonly int[] strongest = [88, 95, 98];

    /// <summary>
    /// Below this level a player's heroes still lag behind, by up to so many levels. So newcomers find somebody to beat, and nobody on a
    /// ladder is far ahead of the next below.
    /// </summary>
    const int Settled = 37, GreatestLag = 5;

    /// <summary>Level and power of a usual team.</summary>
    static readonly (int Level, int Power)[] powers = [(1, 2700), (10, 6800), (30, 19500), (60, 44000), (64, 45000), (78, 56000), (81, 64500), (100, 86500)];

    readonly Dictionary<string, Person> persons = Enumerable.Range(0, names.Length).Select(i => Make(world.Tables, zone, i)).ToDictionary(person => person.Profile["ID"].Text());

    /// <summary>Returns a copy of a player's public profile, or null if there is no such player.</summary>
    public JsonObject? Profile(string id)
    {
        var profile = persons.TryGetValue(id, out var person) ? person.Profile : Belongs(id) ? world.LookAt(id)?.Profile : null;
        if (profile?.DeepClone() is not JsonObject copy)
            return null;
        copy.Remove("Guild");
        if (world.Guilds(id).Of(id) is { } guild)
            copy["Guild"] = world.Guilds(id).Told(guild);
        return copy;
    }

    /// <summary>The heroes of a player's first team, an empty place is null.</summary>
    public JsonArray Team(string id)
    {
        if (persons.TryGetValue(id, out var person))
            return person.Team.DeepClone().AsArray();
        if (!Belongs(id) || world.LookAt(id) is not { } player)
            return [];
        return new([.. player.Team.Select(hero => player.State.Object("Hero")[hero.Long().Key()]?.DeepClone())]);
    }

    /// <summary>
    /// The same team as it meets a player. In place of heroes whom the player fields too, the thirty send others of the same growth, so that
    /// nobody stands on both sides.
    /// </summary>
    public JsonArray TeamAgainst(Player player, string id)
    {
        var team = Team(id);
        if (!persons.TryGetValue(id, out var person))
            return team;
        var theirs = player.Team.Select(hero => Heroes.KindOf(hero.Int())).ToHashSet();
        var taken = team.Select(KindOf).Union(theirs).ToHashSet();
        var others = new Queue<JsonNode?>(person.Reserve.Where(hero => !taken.Contains(KindOf(hero))));
        for (var i = 0; i < team.Count; i++)
            if (theirs.Contains(KindOf(team[i])) && others.TryDequeue(out var other))
                team[i] = other!.DeepClone();
        return team;
    }

    /// <summary>Returns copies of all profiles.</summary>
    public IEnumerable<JsonObject> All() =>
        persons.Keys.Concat(world.Shared(zone.Player(0), "Players").Select(player => player.Key)).Select(Profile).OfType<JsonObject>();

    /// <summary>
    /// Builds a leaderboard of profiles with "Ranking" and this value, highest first. The fixed players' values follow from their
    /// level.
    /// </summary>
    public JsonArray Board(string name, Func<Player, long> own, Func<int, long> byLevel, int length = 50)
    {
        var rows = All().Where(row => row["Nickname"].Text() != "").Select(row =>
        {
            var id = row["ID"].Text();
            row[name] = persons.ContainsKey(id) ? byLevel(row["Level"].Int()) : own(world.LookAt(id)!);
            return row;
        }).OrderByDescending(row => row[name].Long()).Take(length).Numbered();
        return new([.. rows]);
    }

    public JsonArray HonourBoard(int length = 50) => Board("Honour", player => player.Profile["Honour"].Long(), level => level * level * 3, length);

    public static long Power(int level)
    {
        var above = Array.FindIndex(powers, known => known.Level >= level);
        if (above <= 0)
            return powers[Math.Max(0, above)].Power;
        var (from, to) = (powers[above - 1], powers[above]);
        return from.Power + (to.Power - from.Power) * (level - from.Level) / (to.Level - from.Level);
    }

    /// <summary>The power of all heroes together that a player of this level usually has. They gather with time.</summary>
    public static long TotalPower(int level) => Power(level) * (60 + level) / 60;

    /// <summary>Whether this is one of the thirty.</summary>
    public bool IsResident(string id) => persons.ContainsKey(id);

    public int LevelOfResident(string id) => persons[id].Profile["Level"].Int();

    static int KindOf(JsonNode? hero) => Heroes.KindOf(hero!["ID"].Int());

    bool Belongs(string id) => id.StartsWith($"{zone.Number}_");

    static Person Make(Tables tables, Zone zone, int number)
    {
        var random = new Random(number);
        var place = names.Length - number;
        var level = place <= strongest.Length ? strongest[^place] : 8 + number * 82 / (names.Length - 1);
        var growth = level - Math.Clamp((Settled - level) / 3, 0, GreatestLag);
        var team = UsualTeam(tables, growth, random);
        return new(new()
        {
            ["ID"] = zone.Player(number + 1), ["Nickname"] = names[number], ["Level"] = level, ["AvatarID"] = Heroes.KindOf(team[0]!["ID"].Int()),
            ["FrameID"] = (int)tables.Misc("Player.DefaultFrame"), ["TitleID"] = 0, ["VipLevel"] = number % 9, ["VipPaidGem"] = 0,
            ["OfficerLevel"] = Math.Min(10, level / 9), ["BattlePower"] = Power(growth), ["Robot"] = true, ["Home"] = level >= tables.OpeningLevel("Home"),
            ["Artifact"] = ArtifactAt(tables, level, random),
        }, team, UsualTeam(tables, growth, new(number + names.Length)));
    }

    /// <summary>Returns five random heroes with the growth and the equipment that a player of this level usually has.</summary>
    public static JsonArray UsualTeam(Tables tables, int level, Random random)
    {
        var heroes = tables["HeroField"].Select(hero => hero.ID).ToArray();
        random.Shuffle(heroes);
        var rating = Math.Min(9, level / 10);
        return new([.. heroes.Take(5).Select(kind =>
        {
            var hero = Heroes.Make(tables, kind * 1000 + 1, Math.Min(7, tables["HeroData"].Find(kind)!.Int("InitRank") + level / 40), rating, level, level, 1 + level / 40);
            hero["Equip"] = Equipment.Set(tables, level, _ => Math.Clamp(1 + level / 20 + random.Next(2), 1, 6), random);
            return hero;
        })]);
    }

    /// <summary>An artifact without talents that has grown with the player; null before artifacts open.</summary>
    static JsonObject? ArtifactAt(Tables tables, int level, Random random)
    {
        var levels = level - tables.OpeningLevel("Artifact");
        if (levels < 0)
            return null;
        var kinds = tables["Artifact"].Where(kind => !kind.Is("IsMat") && kind.Int("TimeType") == 0).ToList();
        var artifact = Artifacts.Make(tables, kinds[random.Next(kinds.Count)].ID, random, 0);
        artifact["Level"] = levels / 3;
        artifact["Skill"] = new JsonArray();
        return Artifacts.Told(artifact, 1);
    }

    sealed record Person(JsonObject Profile, JsonArray Team, JsonArray Reserve);
}
