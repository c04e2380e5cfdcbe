using Server.Game;

namespace Server.Modules;

/// <summary>
/// The guild's level says how many tasks are listed, and how many can be started in a day. No two listed tasks are of one kind,
/// because requests name a task by its kind.
/// </summary>
sealed class ImmortalModule : Module
{
    const int Rewards = 3;
    const string StartedToday = "ImmortalTask_Started";

    JsonObject Board => Me.State.Object("Immortal");
    List<JsonObject> Tasks => [.. Board.Select(task => task.Value!.AsObject())];

    Row? GuildLevel => World.Guilds(Me.ID).Of(Me.ID) is { } guild ? World.Guilds(Me.ID).LevelOf(guild) : null;

    /// <summary>The latest of the hours at which the list is renewed.</summary>
    long LastRenewal => GameDay.LatestOf(Tables.MiscText("Immortal.AutoRefresh"), Now);

    protected internal override void OnGrown()
    {
        const int runner = 8024001;
        const int returned = 8023001;
        Board.Clear();
        Add(kind: 6, require: 128, Now - 600, runner);
        Add(kind: 2, require: 512, Now - 2 * 3600, returned);
        Add(kind: 4, require: 0);
        Add(kind: 7, require: 8192);

        void Add(int kind, int require, long startTime = 0, params int?[] team)
        {
            var task = NewTask(kind, require, Now);
            task["StartTime"] = startTime;
            task["Team"] = Team(team);
            Board[Board.Count.Key()] = task;
        }
    }

    protected internal override Enum? KeepsHero(int hero) => Tasks.Exists(task => Holds(task["Team"], hero)) ? HeroCode.Dispatched : null;

    public object?[] UpdateInfo()
    {
        var level = RequireGuild();
        if (Board.Count == 0 || Tasks.Exists(task => task["LastRefreshTime"].Long() < LastRenewal))
            Renew(level);
        return [Tasks];
    }

    public object?[] RefreshInfo()
    {
        var level = RequireGuild();
        if (Me.Today.Count("ImmortalTask_Refreshed") > level.Int("ImmortalRefresh"))
            Fail(Code.NoTimesLeft);
        if (Tasks.Count(IsStarted) >= level.Int("ImmortalCount"))
            Fail(ImmortalCode.NothingToRefresh);
        Renew(level);
        return [Tasks];
    }

    public object?[] Start(int id, int?[] team)
    {
        var level = RequireGuild();
        var task = Find(id);
        if (IsStarted(task))
            Fail(ImmortalCode.Started);
        var heroes = team.OfType<int>().ToList();
        if (heroes.Count is 0 or > 5)
            Fail(Code.BadRequest);
        var members = Team(team);
        if (!heroes.TrueForAll(hero => Meets(hero, task["Require"].At(0).Int())))
            Fail(ImmortalCode.WrongHero);
        if (heroes.Exists(hero => IsNeeded(hero) || IsAway(hero)))
            Fail(ImmortalCode.BusyHero);
        if (Me.Today.Count(StartedToday) > level.Int("ImmortalCount"))
            Fail(ImmortalCode.DayUsedUp);
        task["Team"] = members;
        task["StartTime"] = Now;
        return [Now];
    }

    /// <summary>A task that was started today no longer counts against the day's.</summary>
    public void GiveUp(int id)
    {
        var task = Find(id);
        if (SecondsLeft(task) == 0)
            Fail(ImmortalCode.NotRunning);
        if (task["StartTime"].Long() >= Me.Day.Start && Me.Today[StartedToday].Int() > 0)
            Me.Today.Count(StartedToday, -1);
        task["StartTime"] = 0;
        task.Remove("Team");
    }

    /// <summary>Returns [rewards, bag changes, the task that takes its place].</summary>
    public object?[] GetReward(int id)
    {
        var task = Find(id);
        if (!IsStarted(task) || SecondsLeft(task) > 0)
            Fail(Code.NotYet);
        return [Give(RewardsOf(task)), Changes(), Replace(task)];
    }

    /// <summary>Returns [rewards, bag changes, gems, the task that takes its place].</summary>
    public object?[] FinishNow(int id)
    {
        var task = Find(id);
        if (!IsStarted(task))
            Fail(ImmortalCode.NotRunning);
        Pay(ItemKind.Gem, MathF.Ceiling(SecondsLeft(task) / 60f * (float)Tables.Misc("Immortal.FinishNowCostPerMin")));
        return [Give(RewardsOf(task)), Changes(), Amount(ItemKind.Gem), Replace(task)];
    }

    public object?[] GetHonourBoard() => [People.HonourBoard()];

    Row RequireGuild()
    {
        RequireFunction("ImmortalTask");
        return GuildLevel ?? throw new Refusal(ImmortalCode.NoGuild);
    }

    JsonObject Find(int id) => Tasks.Find(task => task["ID"].Int() == id) ?? throw new Refusal(ImmortalCode.NoSuchTask);

    Row KindOf(JsonObject task) => Tables["ImmortalTask"].Find(task["ID"].Int())!;

    static bool IsStarted(JsonObject task) => task["StartTime"].Long() > 0;

    /// <summary>Whether the hero fights in the campaign or sits in the practice pond.</summary>
    bool IsNeeded(int hero) => Holds(Me.Team, hero) || Other<HomeModule>().KeepsHero(hero) is not null;

    /// <summary>Whether the hero is away on a task. He is free again as soon as its time is up.</summary>
    internal bool IsAway(int hero) => Tasks.Exists(task => SecondsLeft(task) > 0 && Holds(task["Team"], hero));

    bool Meets(int hero, int require) => (Tables["HeroData"].Find(Heroes.KindOf(hero))!.Int("HeroType") & require) == require;

    /// <summary>Durations and rewards are computed in single precision, as the client shows them.</summary>
    long SecondsLeft(JsonObject task)
    {
        if (!IsStarted(task))
            return 0;
        var helpers = task.List("Team").Count(hero => hero is not null) - 1;
        var boost = helpers * .05f + (float)(GuildLevel?.Number("ImmortalBoost") ?? 0) * .01f;
        var minutes = (long)MathF.Floor((1 - boost) * KindOf(task).Int("Duration"));
        return Math.Max(0, task["StartTime"].Long() + minutes * 60 - Now);
    }

    List<Pair> RewardsOf(JsonObject task)
    {
        var kind = KindOf(task);
        var requirement = Tables["ImmortalTaskHeroType"].Find(task["Require"].At(0).Int())!;
        var honour = MathF.Ceiling(kind.Int("Duration") * (float)Tables.Misc("Immortal.HonourPerMin") + requirement.Int("Honour"));
        return
        [
            .. from id in task.List("Reward")
               let reward = Tables["ImmortalTaskReward"].Find(id.Int())!
               select new Pair(reward.Int("ItemID"), (long)MathF.Ceiling(reward.Int("ItemAmount") * (float)kind.Number("Multiple"))),
            new(Tables.ItemOf(ItemKind.Honour), (long)honour),
        ];
    }

    /// <summary>Replaces the tasks that are not started.</summary>
    void Renew(Row guildLevel)
    {
        var started = Tasks.FindAll(IsStarted);
        Board.Clear();
        foreach (var task in started)
        {
            task["LastRefreshTime"] = Now;
            Board[Board.Count.Key()] = task;
        }
        while (Board.Count < guildLevel.Int("ImmortalCount"))
            Board[Board.Count.Key()] = Draw(Now);
    }

    JsonObject Replace(JsonObject task)
    {
        var next = Draw(task["LastRefreshTime"].Long());
        Board[task.GetPropertyName()] = next;
        return next;
    }

    /// <summary>Draws a task of a kind that is not listed, which asks for heroes that the player can spare.</summary>
    JsonObject Draw(long refreshTime)
    {
        var spare = Me.State.Object("Hero").Select(hero => int.Parse(hero.Key)).Where(hero => !IsNeeded(hero)).ToList();
        var kinds = Tables["ImmortalTask"].ExceptBy(Tasks.Select(task => task["ID"].Int()), kind => kind.ID).ToList();
        var requirements = Tables["ImmortalTaskHeroType"].Where(type => type.ID == 0 || spare.Exists(hero => Meets(hero, type.ID))).ToList();
        return NewTask(kinds[Chance.Next(kinds.Count)].ID, requirements[Chance.Next(requirements.Count)].ID, refreshTime);
    }

    JsonObject NewTask(int kind, int require, long refreshTime)
    {
        var rewards = Tables["ImmortalTaskReward"].ToArray();
        Chance.Shuffle(rewards);
        return new()
        {
            ["ID"] = kind,
            ["Require"] = new JsonArray(require),
            ["Reward"] = new JsonArray([.. rewards.Take(Rewards).Select(reward => (JsonNode)reward.ID)]),
            ["LastRefreshTime"] = refreshTime,
        };
    }
}
