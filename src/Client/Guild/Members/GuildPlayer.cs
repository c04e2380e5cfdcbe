/*
 * Holds a member's record, read from JSON, and decides what the signed-in player may do to them.
 * The Can methods list states for ModGuild.Check, and the first one that fails is the answer. The
 * Set methods and Kickout pass that answer to ModGuild.Change with the request and an action that
 * brings the local data up to date.
 */
using static GameClient.GuildOperationState;

namespace GameClient;

/// <summary>A member of a guild, and what the signed-in player may do to them.</summary>
public class GuildPlayer : PlayerInfo
{
    public long LoginTime;
    public GuildDuty Duty;
    public int MaxScore;
    public JObject Speed = new();
    public int TotalDevote;
    public int TodayDevote;
    public long JoinTime;

    public long LoginTimeBefore => Client.System.NowTimeStamp - LoginTime;
    public long JoinTimeBefore => Client.System.NowTimeStamp - JoinTime;

    /// <summary>
    /// An Elder and a TempMaster both step straight to Master. None means that there is no step,
    /// which the checks report as NoHigherDuty.
    /// </summary>
    public GuildDuty HigherDuty => Duty switch
    {
        GuildDuty.Member => GuildDuty.Elder,
        GuildDuty.Elder or GuildDuty.TempMaster => GuildDuty.Master,
        _ => GuildDuty.None,
    };

    /// <summary>
    /// A Master steps down to Elder, the duty that SetAsMaster also leaves the former master with.
    /// A Member has no lower duty; removal goes through Kickout.
    /// </summary>
    public GuildDuty LowerDuty => Duty switch
    {
        GuildDuty.Elder => GuildDuty.Member,
        GuildDuty.TempMaster or GuildDuty.Master => GuildDuty.Elder,
        _ => GuildDuty.None,
    };

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Duty = (GuildDuty)json["Duty"].AsInt();
        LoginTime = json["LoginTime"].OptLong(0);
        JoinTime = json["Time"].OptLong(0);
        TotalDevote = json["TotalDevote"].OptInt(0);
        TodayDevote = json["TodayDevote"].OptInt(0);
        MaxScore = json["GuangshaRank"].OptInt(0);
        Speed = json["Speed"].OptObject();
    }

    /// <summary>
    /// Outranks asks for one rank above the given duty. Making a Member (1) an Elder (5) takes at
    /// least 2 and then at least 6, so a TempMaster (9) may do it and another Elder may not.
    /// </summary>
    public GuildOperationState CanSetHigherDuty() => CheckOther((NoHigherDuty, [HigherDuty]), Outranks(Duty), Outranks(HigherDuty));
    public GuildOperationState CanSetLowerDuty() => CheckOther((NoLowerDuty, [LowerDuty]), Outranks(Duty), Outranks(LowerDuty));
    /// <summary>
    /// Asks for Master (10) directly, because Outranks(Master) would demand 11, a rank that no duty
    /// has.
    /// </summary>
    public GuildOperationState CanSetAsMaster() => CheckOther(Outranks(Duty), (RequireHigherDuty, [Guild, GuildDuty.Master]));
    public GuildOperationState CanKickout() => CheckOther(Outranks(Duty));

    /// <summary>Checks that this is another member of the player's guild, and then the rest.</summary>
    GuildOperationState CheckOther(params (GuildOperationState, object?[])[] more) =>
        ModGuild.Check([(ThisIsMe, [this]), (NotGuildMember, [this]), (NotMyGuild, [Guild]), (NeedGuildInfo, [Guild]), .. more]);

    (GuildOperationState, object?[]) Outranks(GuildDuty duty) => (RequireHigherDuty, [Guild, duty + 1]);

    public void SetHigherDuty(Action<GuildOperationState>? onDone) => ChangeDuty(CanSetHigherDuty(), HigherDuty, onDone);
    public void SetLowerDuty(Action<GuildOperationState>? onDone) => ChangeDuty(CanSetLowerDuty(), LowerDuty, onDone);

    /// <summary>Sends the change without any check.</summary>
    public void ChangeDuty(GuildDuty duty, Action<GuildOperationState>? onDone) => ChangeDuty(OK, duty, onDone);

    /// <summary>
    /// The state travels with the request instead of being tested here, and Duty is set in the
    /// callback, not at the moment of the call.
    /// </summary>
    void ChangeDuty(GuildOperationState state, GuildDuty duty, Action<GuildOperationState>? onDone) =>
        ModGuild.Change(state, "ChangeDuty", [PlayerID, (int)duty], _ => Duty = duty, onDone);

    public void SetAsMaster(Action<GuildOperationState>? onDone) => ModGuild.Change(CanSetAsMaster(), "ChangeMaster", [PlayerID], _ =>
    {
        // A handover changes two duties, the player's own and this member's, the same pair that
        // OnMasterChange writes when the push arrives.
        Client.Me.Guild?.MyDuty = GuildDuty.Elder;
        Duty = GuildDuty.Master;
    }, onDone);

    public void Kickout(Action<GuildOperationState>? onDone) =>
        ModGuild.Change(CanKickout(), "KickoutMember", [PlayerID], _ => Guild!.RemoveMember(PlayerID), onDone);
}
