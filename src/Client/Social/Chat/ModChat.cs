namespace GameClient;

/// <summary>Owns the chat channels. Each login gets new ones.</summary>
public class ModChat : ClientModule
{
    /// <summary>Lit while the guild channel or a private conversation has unread messages.</summary>
    public readonly NotifyMark NotifyMark = new();

    public PublicChat PublicChat { get; private set; }
    public GuildChat GuildChat { get; private set; }
    public PrivateChat PrivateChat { get; private set; }
    public SystemBroadcast Broadcast { get; private set; }
    public WorldBossChat WorldBossChat { get; private set; }
    public TrumpetManager Trumpet { get; private set; }

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Chat")!;
    public SystemFunc GetTrumpetFunc() => Client.FuncMgr.GetFunc("Chat.Trumpet")!;

    public override void InitData(DbAccess db)
    {
        PublicChat = new();
        GuildChat = new();
        PrivateChat = new();
        Broadcast = new();
        WorldBossChat = new();
        Trumpet = new();
    }

    /// <summary>The timers start here, because each new state of the player empties the timer module.</summary>
    public override void InitInfo(JObject json)
    {
        Broadcast.StartRepeating();
        Trumpet.AddPlaySilvery();
    }

    /// <summary>What was said by a clock that was ahead counts as said now. Else it would stay below all that is said in the next hours.</summary>
    public override void OnClockSet()
    {
        var now = Client.System.NowTimeStamp;
        PublicChat.lastInvite = Math.Min(PublicChat.lastInvite, now);
        List<LinkedList<ChatMsg>> channels = [PublicChat.MsgList, GuildChat.MsgList, WorldBossChat.MsgList];
        foreach (var session in PrivateChat.SessionList.Values)
        {
            session.ReadLast = Math.Min(session.ReadLast, now);
            channels.Add(session.MsgList);
        }
        foreach (var msg in channels.SelectMany(messages => messages))
            msg.Time = Math.Min(msg.Time, now);
        foreach (var msg in Broadcast.MsgList)
            (msg.Time, msg.LastTime) = (Math.Min(msg.Time, now), Math.Min(msg.LastTime, now));
        Trumpet.FollowClock();
    }

    public override void ResetData()
    {
        base.ResetData();
        PublicChat?.Release();
        PublicChat = null!;
        GuildChat = null!;
        PrivateChat = null!;
        Broadcast = null!;
    }

    /// <summary>Loads the history of all channels. The black list must be known by then.</summary>
    public void GetHistoryMessage()
    {
        PublicChat.GetMsg(Announce(EventEnum.Chat_OnPublicMsg));
        GuildChat.GetMsg(Announce(EventEnum.Chat_OnGuildMsg));
        PrivateChat.Reload();
        Broadcast.GetMsg(Announce(EventEnum.BroadCast_OnMsg));
        Trumpet.GetHistoryMsg(Announce(EventEnum.Trumpet_GetHistoryMsg));
    }

    /// <summary>The player has entered or left a guild.</summary>
    internal void ReloadGuildChat()
    {
        GuildChat.MsgList.TrimTo(0);
        GuildChat.Read();
        GuildChat.GetMsg(_ => Client.EventMgr.SendEvent(EventEnum.Chat_OnGuildMsg));
    }

    internal static Action<bool> Announce(EventEnum loaded) => success =>
    {
        if (success)
            Client.EventMgr.SendEvent(loaded);
    };
}
