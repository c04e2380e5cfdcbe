/*
 * Handles who belongs to a guild and with what duty, from the request to join up to leaving or
 * being put out. Officer methods get the guild through Mine or Change, which check the caller's
 * duty, then test the other player, change the guild's JSON and push the news to the members.
 * Requests wait in the guild's Requests object, where the player ID is the key and the time of
 * asking the value. Duties are compared as numbers, the higher one ranking above the lower.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class GuildModule
{
    /// <summary>Seconds after which a master who is one of the residents has accepted a request.</summary>
    const int ResidentAnswerTime = 20;

    /// <summary>
    /// Without a guild the duty is never looked up; a plain member gets false even while requests
    /// wait.
    /// </summary>
    bool HasRequests => Guilds.Of(Me.ID) is { } guild && DutyOf(guild, Me.ID) >= Guilds.Elder && guild.Object("Requests").Count > 0;

    public object?[] IsNewRequest() => [HasRequests];

    /// <summary>Returns [whether the player joined immediately].</summary>
    public object?[] RequestJoinGuild(string id)
    {
        var guild = Guilds.Find(id) ?? throw new Refusal(GuildCode.NoSuchGuild);
        CheckGuildless(guild["RequireLevel"].Int());
        if (guild["JoinPolicy"].Int() == Guilds.RefuseAll)
            Fail(GuildCode.Closed);
        // Room is tested before the policies part, so a full guild takes no new request either.
        CheckRoom(guild);
        if (guild["JoinPolicy"].Int() == Guilds.NeedAccept)
        {
            AddRequest(guild, Me.ID);
            return [false];
        }
        // A policy that is neither RefuseAll nor NeedAccept lets the player in at once.
        Guilds.Enter(guild, Me.ID);
        Guilds.Write(guild, GuildLogType.MemberEnter, Me.ID);
        PushMembers(guild, except: Me.ID, "Guild.OnMemberEnter", Guilds.Told(guild, Me.ID));
        return [true];
    }

    /// <summary>Upon the day's first invitation to all, which a founder sends at once, a resident without a guild asks to join.</summary>
    internal void AnswerInvitation()
    {
        var guild = Mine(Guilds.Elder);
        // TryAdd tests and sets the day's mark in one step. The policy comes first, so a guild
        // that refuses all does not use up the day's mark.
        if (guild["JoinPolicy"].Int() == Guilds.RefuseAll || !Me.Today.TryAdd("Guild_Invited", true))
            return;
        // Takes the last resident that fits. One whose request already waits is passed over, which
        // keeps its time of asking.
        if (People.All().LastOrDefault(other => other["Robot"].Is() && other["Guild"] is null && other["Level"].Int() >= guild["RequireLevel"].Int()
            && !guild.Object("Requests").ContainsKey(other["ID"].Text())) is { } resident)
            AddRequest(guild, resident["ID"].Text());
    }

    void AddRequest(JsonObject guild, string player)
    {
        // Asking again replaces the time, so the wait in AnswerForResidents starts anew.
        guild.Object("Requests")[player] = Now;
        foreach (var (member, _) in guild.Object("Members"))
            if (DutyOf(guild, member) >= Guilds.Elder)
                Push(member, "Guild.OnRequest", Guilds.NameOf(player));
    }

    /// <summary>Residents answer when the player next looks, because the server keeps no timers.</summary>
    void AnswerForResidents()
    {
        // Math.Abs lets a clock that was set back count as waiting too: asked at 1000 with Now at
        // 900 gives 100, which passes 20. A full guild is skipped and its request stays for a
        // later look.
        var guild = Guilds.List.FirstOrDefault(guild =>
            guild.Object("Requests")[Me.ID] is { } asked && Math.Abs(Now - asked.Long()) >= ResidentAnswerTime
            && Guilds.IsResident(Guilds.MasterOf(guild)) && !Guilds.IsFull(guild));
        if (guild is not null)
            Accept(guild, Me.ID, Guilds.MasterOf(guild));
    }

    public object?[] GetRequestJoinList() =>
    [
        Mine(Guilds.Elder).Object("Requests").Select(request =>
        {
            var asking = People.Profile(request.Key)!;
            asking["Time"] = request.Value.Long();
            return asking;
        }),
    ];

    /// <summary>
    /// The request may have been answered and the last place taken since the officer saw the list,
    /// so both are tested again here.
    /// </summary>
    public object?[] AcceptJoin(string player)
    {
        var guild = Mine(Guilds.Elder);
        CheckRequest(guild, player);
        CheckRoom(guild);
        return [Accept(guild, player, Me.ID)];
    }

    /// <summary>Accepts as many as there is room for, the earliest first.</summary>
    public object?[] AcceptAllJoin()
    {
        var guild = Mine(Guilds.Elder);
        CheckRoom(guild);
        var accepted = new List<JsonObject>();
        // With two places and three requests, the two earliest get in and the third is passed over
        // without a refusal. The list is copied before any acceptance changes the guild.
        foreach (var (player, _) in guild.Object("Requests").OrderBy(request => request.Value.Long()).ToList())
            if (!Guilds.IsFull(guild))
                accepted.Add(Accept(guild, player, Me.ID));
        return [accepted];
    }

    /// <summary>
    /// The officer is the caller, except when AnswerForResidents accepts in a resident master's
    /// name; then the player is the caller.
    /// </summary>
    JsonObject Accept(JsonObject guild, string player, string officer)
    {
        Guilds.Enter(guild, player);
        Guilds.Write(guild, GuildLogType.AcceptMember, officer, player);
        // Told comes after Enter, because it describes the player as a member.
        var member = Guilds.Told(guild, player);
        Push(player, "Guild.OnAccept", guild["ID"], guild["Name"], Guilds.NameOf(officer));
        PushMembers(guild, except: player, "Guild.OnMemberAccept", member, Guilds.NameOf(officer));
        return member;
    }

    public void RefuceJoin(string player)
    {
        var guild = Mine(Guilds.Elder);
        CheckRequest(guild, player);
        guild.Object("Requests").Remove(player);
        Push(player, "Guild.OnRefuse", int.Parse(guild["ID"].Text()), guild["Name"], MyName);
    }

    public void RefuseAllJoin()
    {
        // The copy is needed because RefuceJoin removes entries from the same object, which must
        // not change while it is enumerated.
        foreach (var (player, _) in Mine(Guilds.Elder).Object("Requests").ToList())
            RefuceJoin(player);
    }

    public void ChangeDuty(string player, int duty)
    {
        // The master's duty cannot be given here; it moves only through HandOver, which also
        // lowers the old master.
        if (duty is not (Guilds.Member or Guilds.Elder))
            Fail(Code.BadRequest);
        // The caller must stand above the duty being given, so an elder cannot make another elder.
        var guild = Mine(duty + 1);
        var oldDuty = CheckOutranks(guild, player);
        Member(guild, player)["Duty"] = duty;
        Guilds.Write(guild, GuildLogType.DutyChange, Me.ID, player, duty);
        PushMembers(guild, except: null, "Guild.OnDutyChange", player, Guilds.NameOf(player), oldDuty, duty, MyName);
    }

    public void ChangeMaster(string player)
    {
        var guild = Mine(Guilds.Master);
        // Naming oneself is refused, since nobody's duty is below itself.
        CheckOutranks(guild, player);
        Guilds.Write(guild, GuildLogType.ChangeMaster, Me.ID, player);
        HandOver(guild, Me.ID, player);
    }

    /// <summary>Takes the seat of a master who has been away for long. [gems].</summary>
    public object?[] GuildApplyMaster()
    {
        var guild = Change(Guilds.Member, GuildLogType.ApplyMaster);
        var master = Guilds.MasterOf(guild);
        // Refuses the master, and others while the master's last login is younger than
        // Guild.NotOnline. At exactly that age the seat can be taken.
        if (master == Me.ID || Now - Guilds.LoginTime(guild, master) < Tables.Misc("Guild.NotOnline"))
            Fail(GuildCode.MasterIsActive);
        Pay(ItemKind.Gem, Tables.Misc("Guild.ApplyMasterCost"));
        HandOver(guild, master, Me.ID);
        return [Amount(ItemKind.Gem)];
    }

    /// <summary>
    /// Both players must be members, or Member refuses. The caller is left out of the push and is
    /// the old master in ChangeMaster but the new one in GuildApplyMaster.
    /// </summary>
    void HandOver(JsonObject guild, string from, string to)
    {
        Member(guild, to)["Duty"] = Guilds.Master;
        Member(guild, from)["Duty"] = Guilds.Elder;
        PushMembers(guild, except: Me.ID, "Guild.OnMasterChange", to, Guilds.NameOf(to), from, Guilds.NameOf(from));
    }

    public void KickoutMember(string player)
    {
        var guild = Mine(Guilds.Elder);
        // Only lower duties can be put out, which also keeps players from removing themselves this
        // way.
        CheckOutranks(guild, player);
        guild.Object("Members").Remove(player);
        Guilds.Write(guild, GuildLogType.KickoutMember, Me.ID, player);
        // The player is no longer in Members, so PushMembers would miss them.
        Push(player, "Guild.OnKickout", MyName);
        PushMembers(guild, except: null, "Guild.OnMemberKickout", player, Guilds.NameOf(player), MyName);
    }

    public void LeaveGuild()
    {
        var guild = Change(Guilds.Member, GuildLogType.MemberLeave);
        if (DutyOf(guild, Me.ID) == Guilds.Master)
            Fail(GuildCode.MasterCannotLeave);
        guild.Object("Members").Remove(Me.ID);
        PushMembers(guild, except: null, "Guild.OnMemberLeave", Me.ID, MyName);
    }

    /// <summary>
    /// A null exception means that every member is told.
    /// </summary>
    void PushMembers(JsonObject guild, string? except, string name, params object?[] arguments)
    {
        foreach (var (member, _) in guild.Object("Members"))
            if (member != except)
                Push(member, name, arguments);
    }

    /// <summary>
    /// Shared by founding and joining, each with its own level; a player exactly at that level
    /// passes.
    /// </summary>
    void CheckGuildless(double level)
    {
        if (Guilds.Of(Me.ID) is not null)
            Fail(GuildCode.AlreadyInGuild);
        if (Me.Level < level)
            Fail(GuildCode.LevelTooLow);
    }

    void CheckRoom(JsonObject guild)
    {
        if (Guilds.IsFull(guild))
            Fail(GuildCode.Full);
    }

    static void CheckRequest(JsonObject guild, string player)
    {
        if (!guild.Object("Requests").ContainsKey(player))
            Fail(GuildCode.NoSuchRequest);
    }

    /// <summary>Returns the other member's duty, which must be below the asking player's.</summary>
    int CheckOutranks(JsonObject guild, string player) =>
        DutyOf(guild, player) is var duty && duty < DutyOf(guild, Me.ID) ? duty : throw new Refusal(GuildCode.DutyTooLow);

    static int DutyOf(JsonObject guild, string player) => Member(guild, player)["Duty"].Int();

    /// <summary>
    /// A missing or null entry becomes a refusal, so callers can index the result without a null
    /// check. DutyOf and CheckOutranks rely on this for players outside the guild.
    /// </summary>
    static JsonObject Member(JsonObject guild, string player) => guild.Object("Members")[player] as JsonObject ?? throw new Refusal(Code.NoSuchPlayer);
}
