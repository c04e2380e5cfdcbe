namespace GameClient;

/// <summary>Owns the chat channels. Each login gets new ones.</summary>
public class ModChat : ClientModule
{
    /// <summary>Lit while the guild channel or a private conversation has unread messages.</summary>
    public readonly NotifyMark NotifyMark = new();

    public PublicChat PublicChat { get; private set; }
    public PrivateChat PrivateChat { get; private set; }
    public SystemBroadcast Broadcast { get; private set; }
    public TrumpetManager Trumpet { get; private set; }

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Chat")!;
    public SystemFunc GetTrumpetFunc() => Client.FuncMgr.GetFunc("Chat.Trumpet")!;

    public override void InitData(DbAccess db)
    {
        PublicChat = new();
        // TODO(guild): create GuildChat, and drop it in ResetData
        PrivateChat = new();
        Broadcast = new();
        // TODO(worldboss): create WorldBossChat
        Trumpet = new();
    }

    /// <summary>The timers start here, because each new state of the player empties the timer module.</summary>
    public override void InitInfo(JObject json)
    {
        Broadcast.StartRepeating();
        Trumpet.AddPlaySilvery();
    }

    public override void ResetData()
    {
        NotifyMark.Reset();
        PublicChat?.Release();
        PublicChat = null!;
        PrivateChat = null!;
        Broadcast = null!;
    }

    /// <summary>Loads the history of all channels. The black list must be known by then.</summary>
    public void GetHistoryMessage()
    {
        PublicChat.GetMsg(Announce(EventEnum.Chat_OnPublicMsg));
        // TODO(guild): if (Client.Me.Guild != null) GuildChat.GetMsg(Announce(EventEnum.Chat_OnGuildMsg));
        PrivateChat.GetMsg(Announce(EventEnum.Chat_OnPrivateMsg));
        Broadcast.GetMsg(Announce(EventEnum.BroadCast_OnMsg));
        Trumpet.GetHistoryMsg(Announce(EventEnum.Trumpet_GetHistoryMsg));
    }

    static Action<bool> Announce(EventEnum loaded) => success =>
    {
        if (success)
            Client.EventMgr.SendEvent(loaded);
    };
}
