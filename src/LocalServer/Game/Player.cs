namespace Server.Game;

/// <summary>
/// One player on one game server. <see cref="State"/> is exactly what the client receives at login; <see cref="Notes"/> holds
/// server-only data.
/// </summary>
sealed class Player(string id, JsonObject state, JsonObject notes, Tables tables, long now)
{
    public string ID => id;
    public JsonObject State => state;
    public JsonObject Notes => notes;

    /// <summary>The moment of the request that this object serves.</summary>
    public long Now => now;

    /// <summary>The day of the game, whose counts <see cref="Today"/> holds.</summary>
    public GameDay Day => DayOf(now);

    /// <summary>The public data, such as name, level and avatar.</summary>
    public JsonObject Profile => state.Object("Player");

    /// <summary>Counters that are cleared at the end of the day.</summary>
    public JsonObject Today => state.Object("Today");

    /// <summary>What <see cref="Today"/> held until this request began a new day; otherwise null.</summary>
    public JsonObject? EndedDay { get; private set; }

    /// <summary>When the player came on the day that has ended.</summary>
    public long LastCame => EndedDay!["LoginTime"].Long();

    /// <summary>When the player was last there before the new day. That can be after midnight, when another week has begun.</summary>
    public long LastSeen => Math.Max(LastCame, notes["Campaign"]?["LastSeen"].Long() ?? 0);

    /// <summary>What the player had won by the end of that day and can't take any more. It comes in one letter.</summary>
    public List<Pair> Forgotten { get; } = [];

    /// <summary>The heroes who fight in the campaign, by their ids; an empty place is null.</summary>
    public JsonArray Team
    {
        get => state.Object("Campaign").List("Team");
        set => state.Object("Campaign")["Team"] = value;
    }

    /// <summary>The last stage of the campaign that the player has won.</summary>
    public int ClearedStage => state.Object("Campaign")["ClearLevel"].Int();

    /// <summary>The floor of the maze that the player has yet to win.</summary>
    public int MazeFloor => state.Object("Maze")["MazeID"].Int();

    /// <summary>When the player first came. This server opens anew for everybody, and its activities count from that day.</summary>
    public long FirstCame
    {
        get => (notes["Opening"] ??= now).Long();
        set => notes["Opening"] = value;
    }

    /// <summary>The level up to which the player has taken the rewards.</summary>
    public int RewardedLevel
    {
        get => notes["RewardedLevel"].Int();
        set => notes["RewardedLevel"] = value;
    }

    /// <summary>The combos that the player's heroes have in fights, as the client reports them.</summary>
    public JsonArray? ComboSkills
    {
        get => notes["ComboSkill"] as JsonArray;
        set => notes["ComboSkill"] = value;
    }

    /// <summary>What the player knows of each friend, by the friend's id.</summary>
    public JsonObject Friends => notes.Object("Friends");

    /// <summary>The ids of the players who can't reach this one.</summary>
    public JsonObject Blocked => notes.Object("Blocked");

    public int Level => Profile["Level"].Int();
    public int VipLevel => Profile["VipLevel"].Int();
    public Row Vip => tables["VIP"][VipLevel];

    public Counter Gold => Restored("Gold", "GoldPerMinute", 100_000_000);
    public Counter Exp => Restored("Exp", "PlayerExpPerMinute", tables["Player"][^1].Long("Exp"));
    public Counter Stamina => Restored("Stamina", "StaminaPerMinute", MaxStamina);
    public long MaxStamina => Limits.MaxStamina(tables["Player"].Find(Level)!.Int("MaxStamina"), (float)Vip.Number("MaxStamina"));

    public Counter AdventureValue =>
        Slow(state.Object("AutoRestore"), "AdventureValue", Vip.Int("MaxAdventureValue"), "AdventureValue.RestoreTime", "AdvRestoreRate");

    public Counter SkillPoint =>
        Slow(state, "SkillPoint", Vip.Int("SkillPointMax"), "Hero.SpRestoreTime", "SpRestoreRate");

    /// <summary>The stage where the player idles, or the default one where the tables don't have his. The client goes by the same.</summary>
    public Row? IdleStage => tables["Campaign"].Find(state["Campaign"]?["NowHook"].Int() ?? 0) ?? tables["Campaign"].Find((long)tables.Misc("Campaign.DefalutHookLevel"));

    /// <summary>The day of the game to which a moment belongs.</summary>
    public GameDay DayOf(long moment) => new(moment, (int)tables.Misc("DaytimeLine"));

    /// <summary>The player's hero with this id (kind × 1000 + number).</summary>
    /// <exception cref="Refusal">The player has no such hero.</exception>
    public JsonObject Hero(long hero) => state.Object("Hero")[hero.Key()] as JsonObject ?? throw new Refusal(Code.BadRequest, $"no hero {hero}");

    /// <summary>The level follows from the experience, which also grows by itself.</summary>
    public void CheckLevel()
    {
        var exp = Exp.Value;
        var before = Level;
        Profile["Level"] = Math.Min(tables["Player"].Count, 1 + tables["Player"].TakeWhile(row => row.Long("Exp") <= exp).Count());
        if (Level <= before)
            return;
        Exp.Keep();
        RestartCounters();
    }

    /// <summary>Empties the counts of the day when a new one has begun, and returns whether it has.</summary>
    public bool CheckDay()
    {
        if (Today["LoginTime"].Long() is var begun && begun >= Day.Start && begun < Day.Start + GameDay.Length)
            return false;
        if (begun > now)
            RestartTimers();
        EndedDay = Today;
        state["Today"] = new JsonObject { ["LoginTime"] = now, ["DailyTask"] = new JsonObject { ["Stat"] = new JsonObject(), ["Reward"] = new JsonObject() } };
        return true;
    }

    /// <summary>Lets the waits that have begun by a clock that was ahead begin now, and keeps what the player sees.</summary>
    public void RestartTimers()
    {
        foreach (var data in (JsonObject[])[state, Today, notes])
            Timers.Restart(data, now);
        foreach (var counter in (Counter[])[Gold, Exp, Stamina, AdventureValue, SkillPoint])
            counter.FollowClock();
        Gold.Keep();
        Exp.Keep();
    }

    /// <summary>Lists the buffs that the account itself gives: those of its VIP level and of the worn title.</summary>
    public void CheckBuffs()
    {
        var buffs = new JsonArray([.. Vip.Text("Buff").Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(buff => buff.Split('|')).Select(buff => new JsonObject { ["ID"] = int.Parse(buff[0]), ["Level"] = int.Parse(buff[1]) })]);
        if (tables["Item"].Find(Profile["TitleID"].Int()) is { } title)
            buffs.Add(new JsonObject { ["ID"] = title.Int("ItemParam"), ["Level"] = 1 });
        state["Buff"] = buffs;
    }

    /// <summary>A full counter stops growing. If a new level has raised its limit since, it starts again, as it does in the client.</summary>
    public void RestartCounters()
    {
        foreach (var counter in (Counter[])[Stamina, AdventureValue, SkillPoint])
            if (counter.Start == 0)
                counter.Add(0);
    }

    /// <summary>Counts the rooms of each bag that are in use: one for a full stack, one for a piece of equipment.</summary>
    public void CheckRooms()
    {
        foreach (var bag in tables["Bag"])
        {
            var used = bag.Int("ItemClass") == 5 ? state.Object("Equip").Sum(pieces => pieces.Value!.AsObject().Count) : 0L;
            foreach (var (_, stack) in state.Object("Bag"))
                if (tables["Item"].Find(stack!["ID"].Int()) is { } item && item.Int("ItemClass") == bag.Int("ItemClass"))
                    used += (stack["Amount"].Long() + item.Int("MaxAmount") - 1) / item.Int("MaxAmount");
            state.Object("BagRoom").Object(bag.Key)["UseRoom"] = used;
        }
    }

    /// <summary>Returns a negative number for a bag that rewards have filled beyond its rooms, and null for a class of items that has no bag.</summary>
    public int? FreeRooms(int itemClass)
    {
        if (tables["Bag"].FirstOrDefault(row => row.Int("ItemClass") == itemClass) is not { } bag)
            return null;
        CheckRooms();
        var rooms = state.Object("BagRoom").Object(bag.Key);
        return bag.Int("BaseRoom") + rooms["ExtendRoom"].Int() - rooms["UseRoom"].Int();
    }

    /// <summary>Nobody earns anything before he has chosen a hero.</summary>
    Counter Restored(string name, string rate, long max) =>
        new(state.Object("Restore").Object(name), "Start", state.Object("Hero").Count > 0 ? IdleStage?.Long(rate) ?? 0 : 0, 60, max, now);

    /// <summary>A missing counter starts full.</summary>
    Counter Slow(JsonObject parent, string name, int max, string time, string rate)
    {
        if (parent[name] is not JsonObject json)
            parent[name] = json = new() { ["Value"] = max, ["RestoreStart"] = 0 };
        return new(json, "RestoreStart", 1, Limits.RestoreTime((int)tables.Misc(time), (float)Vip.Number(rate)), max, now);
    }
}
