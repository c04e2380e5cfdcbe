/*
 * Serves a player's dealings with a guild, whose JSON is held by World.Guilds and changed in
 * place. Most methods start with Mine, which finds the guild and checks the duty, or with Change,
 * which also writes a log entry; a failed check ends the call with a Refusal. Prices, levels and
 * limits come from Tables. Signing in and some of the queries first run AnswerForResidents, which
 * can make the player a member just before the answer is put together.
 */
using System.ComponentModel;
using Server.Game;

namespace Server.Modules;

enum GuildCode
{
    [Description("帮会已满")] Full = 4801,
    [Description("你当前不在帮会中")] NotInGuild = 4802,
    [Description("已经加入了帮会")] AlreadyInGuild = 4803,
    [Description("此操作需要更高权限")] DutyTooLow = 4804,
    [Description("该帮会不存在")] NoSuchGuild = 4805,
    [Description("该帮会暂不招人")] Closed = 4806,
    [Description("侠士等级不足")] LevelTooLow = 4807,
    [Description("该申请已失效")] NoSuchRequest = 4808,
    [Description("帮主近日还在帮中，不能接任")] MasterIsActive = 4809,
    [Description("帮主不能退出，请先转让帮会")] MasterCannotLeave = 4810,
    [Description("帮会还有其他成员，不能解散")] HasOtherMembers = 4811,
    [Description("文字太长了")] TextTooLong = 4812,
}

/// <summary>Founding, settings, the salary and devotions. Joining and duties are in GuildModule.Members.cs.</summary>
sealed partial class GuildModule : Module
{
    /// <summary>
    /// Both limits count UTF-16 units, so a rare character stored as a surrogate pair counts as
    /// two.
    /// </summary>
    const int LongestName = 7;
    const int LongestText = 60;

    Guilds Guilds => World.Guilds(Me.ID);
    string MyName => Guilds.NameOf(Me.ID);

    protected internal override void OnSignIn()
    {
        // Goes first, so that a player who becomes a member through it gets a login time as well.
        AnswerForResidents();
        NoteLogin();
    }

    /// <summary>
    /// Without this, a player who stays signed in for days would keep an old LoginTime, the field
    /// that shows how long a member has been away.
    /// </summary>
    protected internal override void OnNewDay() => NoteLogin();

    protected internal override void OnPlayerGone(string player) => World.Guilds(player).Forget();

    void NoteLogin()
    {
        if (Guilds.Of(Me.ID) is { } guild)
            Member(guild, Me.ID)["LoginTime"] = Now;
    }

    /// <summary>A guild of twelve with two requests, a log and some talk. Only the first grown player of a server gets it.</summary>
    protected internal override void OnGrown()
    {
        // Resident 1 is among the founding members below, so finding that resident in a guild
        // shows that this one was already made.
        if (Guilds.Of(Me.ID) is not null || Guilds.Of(Resident(1)) is not null)
            return;
        var guild = Guilds.Found("晓钟楼", "钟还没修好，每日卯时先敲锅，敲完一起吃早饭。", 107, 5, [Me.ID, .. Enumerable.Range(1, 11).Select(Resident)]);
        guild["JoinPolicy"] = Guilds.NeedAccept;
        guild.Count("Exp", 3600);
        // The times are set back by as many minutes as the resident's number: resident 29 asked 29
        // minutes ago.
        foreach (var asking in (int[])[29, 30])
            guild.Object("Requests")[Resident(asking)] = Now - asking * 60;
        Chat.Add(guild.List("Chat"), People.Profile(Resident(4)), new() { ["Msg"] = "帮主回来了！今天的早饭是芦花糕" }, Now - 900);
        Chat.Add(guild.List("Chat"), People.Profile(Resident(9)), new() { ["Msg"] = "我多拿了两块，给大家赔个不是" }, Now - 840);

        // Write returns the new entry, and its Time is then set back. The entries run from oldest
        // to newest: seven days, 25 hours (90,000 seconds), 24.5 hours (88,200) and 21 minutes
        // (1260).
        Guilds.Write(guild, GuildLogType.Create, Me.ID)["Time"] = Now - 7 * GameDay.Length;
        Guilds.Write(guild, GuildLogType.AcceptMember, Me.ID, Resident(11))["Time"] = Now - 90_000;
        Guilds.Write(guild, GuildLogType.DutyChange, Me.ID, Resident(2), Guilds.Elder)["Time"] = Now - 88_200;
        Guilds.Write(guild, GuildLogType.GetReward, Resident(4))["Time"] = Now - 1260;
        // Fills up to 25 of each item: 10 held gives 15 more, while 30 held gives -5, which
        // Math.Max turns into 0.
        foreach (var row in Tables["GuildDevote"].Take(3))
            Give(row.ID, Math.Max(0, 25 - Amount(row.ID)));
    }

    /// <summary>[the guild with its members or null, do requests wait for this player].</summary>
    public object?[] GetMyGuildInfo()
    {
        // Runs before the guild is read, so an acceptance that is due already shows in this
        // answer.
        AnswerForResidents();
        if (Guilds.Of(Me.ID) is not { } mine)
            return [null, false];
        var told = Guilds.Told(mine, members: true);
        told["Ranking"] = RankingOf(mine);
        return [told, HasRequests];
    }

    public object?[] FindGuildList()
    {
        AnswerForResidents();
        return [Ranked()];
    }

    /// <summary>
    /// The ID must match in full, the name only in part. Filtering follows the numbering, so the
    /// third guild still shows place 3 when it is found alone.
    /// </summary>
    public object?[] FindGuild(string text) => [Ranked().Where(guild => guild["ID"].Text() == text || guild["Name"].Text().Contains(text))];

    /// <summary>[the guilds with "Ranking", the place of the player's guild or null].</summary>
    public object?[] GetLeaderBoard() => [Ranked(), Guilds.Of(Me.ID) is { } mine ? RankingOf(mine) : null];

    /// <summary>
    /// The sort is stable, so guilds with equal experience keep their order and RankingOf agrees
    /// with Ranked.
    /// </summary>
    List<JsonObject> ByExp() => [.. Guilds.List.OrderByDescending(guild => guild["Exp"].Long())];
    /// <summary>
    /// IndexOf compares references, so it needs the very object that Guilds.List holds; another
    /// would give -1 + 1 = 0.
    /// </summary>
    int RankingOf(JsonObject guild) => ByExp().IndexOf(guild) + 1;

    IEnumerable<JsonObject> Ranked() => ByExp().Select(guild => Guilds.Told(guild)).Numbered();

    public object?[] CreateGuild(string name, int icon, string notice)
    {
        CheckGuildless(Tables.Misc("Guild.CreateRequireLevel"));
        name = Checked(name);
        CheckIcon(icon);
        CheckText(notice);
        // The gems are taken after the checks, so a refused name, icon or notice costs nothing.
        Pay(ItemKind.Gem, Tables.Misc("Guild.CreateGemCost"));
        var guild = Guilds.Found(name, notice, icon, 1, Me.ID);
        Guilds.Write(guild, GuildLogType.Create, Me.ID);
        return [Amount(ItemKind.Gem), guild["ID"].Text()];
    }

    public void DismissGuild()
    {
        var guild = Mine(Guilds.Master);
        // One member left means the master alone.
        if (guild.Object("Members").Count > 1)
            Fail(GuildCode.HasOtherMembers);
        Guilds.Remove(guild);
    }

    public void ChangeNotice(string notice) => Change(Guilds.Elder, GuildLogType.ChangeNotice)["Notice"] = CheckText(notice);
    public void ChangeInvition(string invitation) => Change(Guilds.Master, GuildLogType.ChangeInvition)["Invition"] = CheckText(invitation);

    public void ChangeSetting(int icon, int policy, int level)
    {
        var guild = Change(Guilds.Elder, GuildLogType.ChangeSetting);
        CheckIcon(icon);
        // Both ends of each range are allowed, and the row count of Player serves as the highest
        // level. The test precedes the assignments, so a bad value changes none of the three
        // settings.
        if (policy is < Guilds.EveryOne or > Guilds.RefuseAll || level < Tables.Misc("Guild.JoinRequireLevel") || level > Tables["Player"].Count)
            Fail(Code.BadRequest);
        guild["IconID"] = icon;
        guild["JoinPolicy"] = policy;
        guild["RequireLevel"] = level;
    }

    public object?[] ChangeName(string name)
    {
        var guild = Change(Guilds.Elder, GuildLogType.ChangeName);
        name = Checked(name);
        Pay(ItemKind.Gem, Tables.Misc("Guild.ChangeNameCost"));
        guild["Name"] = name;
        return [Amount(ItemKind.Gem)];
    }

    public object?[] GetEventLog() => [Mine(Guilds.Member).List("Log")];

    public object?[] GetDailyReward()
    {
        var guild = Change(Guilds.Member, GuildLogType.GetReward);
        // The mark lies in the player's day and not in the guild, so changing guilds brings no
        // second salary that day.
        TakeOnce(Me.Today, "GetGuildReward");
        Give(Guilds.LevelOf(guild).Pairs());
        return [Changes()];
    }

    /// <summary>[level, experience, guild coins, changes]; each pair is one group of an item.</summary>
    public object?[] Devote(Pair[] items)
    {
        var guild = Mine(Guilds.Member);
        if (items.Length == 0)
            Fail(Code.BadRequest);
        // Count adds the groups and returns the new total. With 3 used and a DevoteCount of 5, 2
        // more pass and 3 more are refused.
        if (Me.Today.Count("Guild_Devoted", items.Length) > Guilds.LevelOf(guild).Int("DevoteCount"))
            Fail(Code.NoTimesLeft);
        var exp = 0;
        foreach (var (item, amount) in items)
        {
            var row = Tables["GuildDevote"].Find(item);
            // A pair must hold exactly one group, so devoting two groups of an item takes two
            // pairs.
            if (row is null || amount != (long)Tables.Misc("Guild.DevotionGroupCount"))
                Fail(Code.BadRequest);
            Pay(item, amount);
            Give(ItemKind.GuildCoin, row.Int("GuildDevotion"));
            Guilds.AddDevotion(Member(guild, Me.ID), row.Int("GuildDevotion"), Me.Day.Start);
            exp += row.Int("GuildExp");
        }
        // The experience is added once for the whole batch, before the level is read for the
        // answer.
        Guilds.AddExp(guild, exp);
        return [guild["Level"], guild["Exp"], Amount(ItemKind.GuildCoin), Changes()];
    }

    /// <summary>The player's guild, when the player has at least this duty in it.</summary>
    JsonObject Mine(int duty)
    {
        var guild = Guilds.Of(Me.ID) ?? throw new Refusal(GuildCode.NotInGuild);
        // A higher duty passes wherever a lower one is asked for.
        return DutyOf(guild, Me.ID) >= duty ? guild : throw new Refusal(GuildCode.DutyTooLow);
    }

    /// <summary>Like <see cref="Mine"/>, and logs what the player is doing.</summary>
    JsonObject Change(int duty, GuildLogType deed)
    {
        var guild = Mine(duty);
        Guilds.Write(guild, deed, Me.ID);
        return guild;
    }

    string Checked(string name)
    {
        // Callers must go on with the returned name, because the length, the uniqueness and the
        // stored value all concern what World.Seen gives back.
        name = World.Seen(name);
        if (name.Length is 0 or > LongestName || name.Any(char.IsWhiteSpace))
            Fail(Code.BadName);
        // The player's own guild is in the list too, so renaming it to its present name is
        // refused.
        if (Guilds.List.Any(guild => guild["Name"].Text() == name))
            Fail(Code.NameTaken);
        return name;
    }

    void CheckIcon(int icon)
    {
        if (Tables["Icon"].Find(icon) is null)
            Fail(Code.BadRequest);
    }

    /// <summary>
    /// Returns the text so that it can stand inside an assignment; 60 units pass and 61 are
    /// refused.
    /// </summary>
    static string CheckText(string text) => text.Length <= LongestText ? text : throw new Refusal(GuildCode.TextTooLong);
}
