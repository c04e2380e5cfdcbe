/*
 * Applies the server's guild pushes to the local guild and announces them as events. Pushes pairs
 * each name with a handler, and most handlers are wrapped in InGuild, which supplies the player's
 * guild and calls NotifyChanged afterwards. OnAccept and OnRefuse are registered bare, as they
 * answer a player who asked to join. Handlers that change local data do so before they send the
 * event, so listeners find the new state.
 */
namespace GameClient;

public partial class ModGuild
{
    (string Name, Action<JArray> Handler)[] Pushes =>
    [
        ("Guild.OnRequest", InGuild(OnRequest)),
        ("Guild.OnAccept", OnAccept),
        ("Guild.OnRefuse", OnRefuse),
        ("Guild.OnMemberAccept", InGuild(OnMemberAccept)),
        ("Guild.OnMemberEnter", InGuild(OnMemberEnter)),
        ("Guild.OnMemberLeave", InGuild(OnMemberLeave)),
        ("Guild.OnKickout", InGuild(OnKickout)),
        ("Guild.OnMemberKickout", InGuild(OnMemberKickout)),
        ("Guild.OnMasterChange", InGuild(OnMasterChange)),
        ("Guild.OnDutyChange", InGuild(OnDutyChange)),
    ];

    /// <summary>The push is ignored while the player has no guild.</summary>
    Action<JArray> InGuild(Action<GuildInfo, JArray> handler) => args =>
    {
        if (Client.Me.Guild is not { } guild)
            return;
        // NotifyChanged comes after the handler, so whoever it informs reads the guild as the push
        // left it.
        handler(guild, args);
        NotifyChanged();
    };

    void OnRequest(GuildInfo guild, JArray args)
    {
        // The value is false for a player who is not an officer, so a request does not light the
        // mark for them.
        NewRequestMark.ChangeNotify(guild.IsOfficer);
        Client.EventMgr.SendEvent(EventEnum.Guild_OnRequest, args[0].AsString());
    }

    void OnAccept(JArray args)
    {
        // A player who already has a guild keeps it, and no event is sent.
        if (Client.Me.Guild != null)
            return;
        var guild = new GuildInfo { ID = args[0].AsString(), Name = args[1].AsString() };
        SetMyGuild(guild);
        GetMyGuildInfo(null); // The push tells neither its level nor its members.
        // Sent without waiting for GetMyGuildInfo to finish, so a listener should count on no more
        // than the guild's ID and name.
        Client.EventMgr.SendEvent(EventEnum.Guild_OnAccept, guild.ID, guild.Name, args[2].AsString());
    }

    /// <summary>
    /// The first argument goes out as an integer, so GuildSearchBoard formats it before comparing
    /// it with a guild's ID.
    /// </summary>
    static void OnRefuse(JArray args) => Client.EventMgr.SendEvent(EventEnum.Guild_OnRefuse, args[0].AsInt(), args[1].AsString(), args[2].AsString());

    static void OnMemberAccept(GuildInfo guild, JArray args) =>
        Client.EventMgr.SendEvent(EventEnum.Guild_OnMemberAccept, guild.ReadMember(args[0]).PlayerID, args[1].AsString());

    /// <summary>
    /// The event carries only the ID; ReadMember makes the record from the first argument.
    /// </summary>
    static void OnMemberEnter(GuildInfo guild, JArray args) =>
        Client.EventMgr.SendEvent(EventEnum.Guild_OnMemberEnter, guild.ReadMember(args[0]).PlayerID);

    static void OnMemberLeave(GuildInfo guild, JArray args)
    {
        var id = args[0].AsString();
        // Removed before the event, so a listener no longer finds this ID among the members.
        guild.RemoveMember(id);
        Client.EventMgr.SendEvent(EventEnum.Guild_OnMemberLeave, id, args[1].AsString());
    }

    void OnKickout(GuildInfo guild, JArray args)
    {
        // The parameter still refers to the former guild, which is how the event below can name it
        // after the player's own has been cleared.
        SetMyGuild(null);
        Client.EventMgr.SendEvent(EventEnum.Guild_OnKickout, guild.ID, guild.Name, args[0].AsString());
    }

    static void OnMemberKickout(GuildInfo guild, JArray args)
    {
        var id = args[0].AsString();
        guild.RemoveMember(id);
        Client.EventMgr.SendEvent(EventEnum.Guild_OnMemberKickout, id, args[1].AsString(), args[2].AsString());
    }

    static void OnMasterChange(GuildInfo guild, JArray args)
    {
        var newMaster = args[0].AsString();
        var oldMaster = args[2].AsString();
        // A master missing from the local list is skipped, and the event is still sent. Arguments
        // 0 and 2 are the IDs looked up here; 1 and 3 are only passed on.
        guild.GetMember(newMaster)?.Duty = GuildDuty.Master;
        guild.GetMember(oldMaster)?.Duty = GuildDuty.Elder;
        Client.EventMgr.SendEvent(EventEnum.Guild_OnMasterChange, newMaster, args[1].AsString(), oldMaster, args[3].AsString());
    }

    static void OnDutyChange(GuildInfo guild, JArray args)
    {
        var id = args[0].AsString();
        // Duties arrive as numbers, so 5 becomes Elder. The old duty is only passed on to
        // listeners, while the new one is also written to the member's record.
        var oldDuty = (GuildDuty)args[2].AsInt();
        var newDuty = (GuildDuty)args[3].AsInt();
        guild.GetMember(id)?.Duty = newDuty;
        Client.EventMgr.SendEvent(EventEnum.Guild_OnDutyChange, id, args[1].AsString(), oldDuty, newDuty, args[4].AsString());
    }
}
