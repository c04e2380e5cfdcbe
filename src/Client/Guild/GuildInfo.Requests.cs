/*
 * Holds the guild operations that go to the server. Each request first works out a
 * GuildOperationState from local checks, then hands it to Send or Change together with the
 * server's method name, the arguments, a handler for the reply and one for the final state. The
 * reply handlers bring the answer into the guild, the player or the bag, so an edit such as
 * ChangeNotice shows locally only after the server has replied.
 */
using static GameClient.GuildOperationState;
using static GameClient.ModGuild;

namespace GameClient;

public partial class GuildInfo
{
    /// <summary>
    /// Works on the player's guild and not on this object; without one the answer is NotMyGuild.
    /// </summary>
    public GuildOperationState ApplyMasterState => Client.Me.Guild is { } mine
        ? mine.CheckMine((AlreadyMaster, [mine]), (MasterIsActive, [mine]), (NoGem, [Client.Guild.ApplyMasterCost]))
        : NotMyGuild;

    /// <summary>Checks that this is the player's guild, and then the rest.</summary>
    internal GuildOperationState CheckMine(params (GuildOperationState, object?[])[] more) => Check([(NotMyGuild, [this]), (NeedGuildInfo, [this]), .. more]);

    GuildOperationState CheckDuty(GuildDuty least) => CheckMine((RequireHigherDuty, [this, least]));

    /// <summary>After OK the player either is a member or waits for an officer's answer.</summary>
    public void RequestJoin(Action<GuildOperationState>? onDone)
    {
        var state = Check((AlreadyInGuild, []), (GuildOperationState.RequireLevel, [RequireLevel]), (GuildOperationState.AlreadyRequestJoin, [this]));
        Send(state, "RequestJoinGuild", [ID], reply =>
        {
            // A false reply only sets the flag on this object; the player's own guild does not
            // change.
            if (reply[0].AsBool())
                Client.Guild.SetMyGuild(this);
            else
                AlreadyRequestJoin = true;
        }, onDone);
    }

    public void GetEventLog(Action<GuildOperationState, List<GuildLog>?>? onDone)
    {
        // Filled by the reply handler and read by the callback, so it is still null when the
        // request was refused or failed.
        List<GuildLog>? logs = null;
        Send(Check((NotMyGuild, [this])), "GetEventLog", null,
            reply => logs = reply[0].AsArray().ToList(entry => new GuildLog(entry.GetObject())), state => onDone?.Invoke(state, logs));
    }

    public void GetDailyReward(Action<GuildOperationState, List<RewardItemInfo>?>? onDone)
    {
        List<RewardItemInfo>? salary = null;
        var count = Client.System.OnlyToday(() => TodayGetGuildReward = true);
        Change(Check((NotMyGuild, [this]), (AlreadyGotReward, [this])), "GetDailyReward", null, reply =>
        {
            count();
            salary = LevelData.DailyReward.ConvertAll(line => new RewardItemInfo(line));
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), salary);
            Client.EventMgr.SendEvent(EventEnum.Guild_GetDailyReward);
        }, state => onDone?.Invoke(state, salary));
    }

    public void Leave(Action<GuildOperationState>? onDone) => Send(CheckMine((DutyTooHigh, [this, GuildDuty.TempMaster])), "LeaveGuild", null, _ =>
    {
        // Set before the event, so that listeners already see the player without a guild.
        Client.Guild.SetMyGuild(null);
        Client.EventMgr.SendEvent(EventEnum.Player_ChangeName);
    }, onDone);

    /// <summary>The callback gets <see cref="RequsetList"/> itself, which is empty after a failed request.</summary>
    public void GetRequestJoinList(Action<GuildOperationState, List<GuildRequestJoin>>? onDone) =>
        Send(CheckDuty(GuildDuty.Elder), "GetRequestJoinList", null, reply =>
        {
            // A copy, because the list is cleared next and the old records are still passed to
            // PlayerInfo.From.
            var known = RequsetList.ToList();
            RequsetList.Clear();
            foreach (var json in reply[0].AsArray())
            {
                var request = PlayerInfo.From(json, known);
                request.TargetGuild = this;
                RequsetList.Add(request);
            }
            CheckRequestMark();
        }, state =>
        {
            // Only NetError empties the list here. Another refusal, such as RequireHigherDuty,
            // hands over the entries from before.
            if (state == NetError)
                RequsetList.Clear();
            onDone?.Invoke(state, RequsetList);
        });

    internal void CheckRequestMark() => Client.Guild.NewRequestMark.ChangeNotify(RequsetList.Count > 0);

    /// <summary>With nothing to answer the state is None.</summary>
    GuildOperationState AnswerAllState => CheckDuty(GuildDuty.Elder) is var state && state == OK && RequsetList.Count == 0 ? None : state;

    /// <summary>
    /// The state comes from AnswerAllState: an elder with no requests gets None and with three gets
    /// OK, while a refusal by CheckDuty is passed on whatever the count. The reply lists the
    /// players to take in as members.
    /// </summary>
    public void AcceptAllJoin(Action<GuildOperationState>? onDone) => Change(AnswerAllState, "AcceptAllJoin", [], reply =>
    {
        foreach (var member in reply[0].AsArray())
            ReadMember(member);
        CheckRequestMark();
    }, state =>
    {
        // The joins have gone through by now, so the list is loaded again for the caller, and OK
        // is passed on whatever that second request brings.
        if (state == OK && onDone != null)
            GetRequestJoinList((_, _) => onDone(OK));
        else
            onDone?.Invoke(state);
    });

    public void RefuseAllJoin(Action<GuildOperationState>? onDone) => Send(AnswerAllState, "RefuseAllJoin", [], _ =>
    {
        RequsetList.Clear();
        CheckRequestMark();
    }, onDone);

    public void ChangeNotice(string notice, Action<GuildOperationState>? onDone) => Change(CheckDuty(GuildDuty.Elder), "ChangeNotice", [notice], _ =>
    {
        Notice = notice;
        Client.EventMgr.SendEvent(EventEnum.Guild_ChangeNotice, notice);
    }, onDone);

    public void ChangeName(string name, Action<GuildOperationState>? onDone) => Change(CheckDuty(GuildDuty.Elder), "ChangeName", [name], reply =>
    {
        // The reply holds the new amount of gems, not the price.
        Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
        Name = name;
    }, onDone);

    public void ChangeSetting(int iconID, GuildJoinPolicy joinPolicy, int requireLevel, Action<GuildOperationState>? onDone) =>
        Change(CheckDuty(GuildDuty.Elder), "ChangeSetting", [iconID, (int)joinPolicy, requireLevel], _ =>
        {
            IconID = iconID;
            JoinPolicy = joinPolicy;
            RequireLevel = requireLevel;
        }, onDone);

    public void ChangeInvition(string invition, Action<GuildOperationState>? onDone) =>
        Change(CheckDuty(GuildDuty.Master), "ChangeInvition", [invition], _ => Invition = invition, onDone);

    public GuildOperationState GetDismissState() => CheckMine((RequireHigherDuty, [this, GuildDuty.Master]), (HasOtherMember, [this]));

    public void Dismiss(Action<GuildOperationState>? onDone) => Send(GetDismissState(), "DismissGuild", null, _ => Client.Guild.SetMyGuild(null), onDone);

    /// <summary>The server grants it only when the master has been away for long.</summary>
    public void ApplytoMaster(Action<GuildOperationState>? onDone) =>
        Send(ApplyMasterState, "GuildApplyMaster", null, reply => Client.Me.Gem.SetAmount(reply[0].AsInt(), null), state =>
        {
            // After success the guild is loaded again, and the caller then gets the state of that
            // second request.
            if (state == OK)
                Client.Guild.GetMyGuildInfo(onDone);
            else
                onDone?.Invoke(state);
        });

    /// <param name="listCost">One entry for each group; each counts as one of the day's devotions.</param>
    public void Devote(List<ItemAmount> listCost, Action<bool>? onDone)
    {
        // Adds one devotion for each group: three entries raise TodayDevoteTimes by 3. The list is
        // read again in the reply, so the caller must leave it unchanged until then.
        var count = Client.System.OnlyToday(() => TodayDevoteTimes += listCost.Count);
        // An empty list gets None instead of OK, and the callback then hears false.
        Change(listCost.Count > 0 ? OK : None, "Devote", [JArray.From(listCost, cost => cost.ToArray())], reply =>
        {
            // The reply holds the guild's level and exp, the player's guild coins and the item
            // amounts, in this order.
            Level.SetValue(reply[0].AsInt(), reply[1].AsInt());
            Client.Me.GuildCoin.SetAmount(reply[2].AsInt(), null);
            Client.Bag.ApplyItemAmount(reply[3].GetArray(), null);
            count();
            Client.EventMgr.SendEvent(EventEnum.Guild_Devote, listCost.Count);
        }, state => onDone?.Invoke(state == OK));
    }
}
