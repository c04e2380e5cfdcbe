/*
 * Holds a join request and sends the answer to it. Accept and Refuce pass AnswerState to
 * ModGuild.Change, and their reply handlers end in SetDealt, which records the outcome, takes the
 * request off the guild's list and has the guild check its request mark. TargetGuild must be set
 * before an answer is sent.
 */
namespace GameClient;

/// <summary>A player who asks to join the guild. An answer that fails leaves the request open.</summary>
public class GuildRequestJoin : PlayerInfo
{
    public GuildInfo TargetGuild;
    public long Time;
    public bool IsDealt;

    /// <summary>Member after an acceptance, None otherwise.</summary>
    public GuildDuty DealtDuty;

    /// <summary>
    /// DealtDuty counts only once IsDealt is set, so an open request is neither accepted nor
    /// refused.
    /// </summary>
    public bool IsAccepted => IsDealt && DealtDuty > GuildDuty.None;
    public bool IsRefuced => IsDealt && DealtDuty == GuildDuty.None;
    public long RequestTimeBefore => Client.System.NowTimeStamp - Time;

    /// <summary>
    /// Evaluated anew for each answer, so it reflects the request and the player's duty at that
    /// moment.
    /// </summary>
    GuildOperationState AnswerState => TargetGuild.CheckMine(
        (GuildOperationState.RequestIsDealt, [this]), (GuildOperationState.RequireHigherDuty, [TargetGuild, GuildDuty.Elder]));

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Time = json["Time"].AsLong();
    }

    public void Accept(Action<GuildOperationState>? onDone) => ModGuild.Change(AnswerState, "AcceptJoin", [PlayerID], reply =>
    {
        // The first element of the reply describes the new member, whom the guild takes in before
        // the request is closed.
        TargetGuild.ReadMember(reply[0]);
        SetDealt(GuildDuty.Member);
    }, onDone);

    public void Refuce(Action<GuildOperationState>? onDone) => ModGuild.Change(AnswerState, "RefuceJoin", [PlayerID], _ => SetDealt(GuildDuty.None), onDone);

    void SetDealt(GuildDuty duty)
    {
        IsDealt = true;
        DealtDuty = duty;
        TargetGuild.RequsetList.Remove(this);
        TargetGuild.CheckRequestMark();
    }
}
