namespace GameUI;

/// <summary>Collects the latest lines of the chat channels for the chat strip and the chat button.</summary>
public sealed class ChatFeed(int limit)
{
    const int HistoryCount = 5;

    /// <summary>Oldest first.</summary>
    public readonly LinkedList<ChatButtonMsgItem> MsgList = [];

    /// <summary>The events of the channels that a screen shows.</summary>
    public static EventEnum[] ChannelsOf(ChatInType screen) => screen switch
    {
        ChatInType.MainMenu => [EventEnum.BroadCast_OnMsg, EventEnum.Chat_OnPublicMsg, EventEnum.Chat_OnGuildMsg, EventEnum.Chat_OnPrivateMsg],
        ChatInType.WorldBoss => [EventEnum.Chat_OnWorldBossMsg],
        _ => [],
    };

    /// <summary>Adds the line of a <see cref="ChatMsg"/> or <see cref="BroadCastMsg"/>, unless its channel is switched off.</summary>
    public void Add(EventEnum channel, object message) => LineOf(channel, message)?.InsertInto(MsgList, limit);

    /// <summary>Replaces the lines of a channel by its latest messages. Private lines stay, because they have no common history.</summary>
    public void AddHistory(EventEnum channel)
    {
        if (channel == EventEnum.Chat_OnPrivateMsg)
            return;
        foreach (var known in MsgList.Where(known => known.type == KindOf(channel)).ToList())
            MsgList.Remove(known);
        foreach (var message in HistoryOf(channel).Reverse())
            Add(channel, message);
    }

    static ChatLineKind KindOf(EventEnum channel) => channel switch
    {
        EventEnum.BroadCast_OnMsg => ChatLineKind.SystemBroadcast,
        EventEnum.Chat_OnPublicMsg => ChatLineKind.PublicChat,
        EventEnum.Chat_OnGuildMsg => ChatLineKind.GuildChat,
        EventEnum.Chat_OnPrivateMsg => ChatLineKind.PvpChat,
        _ => ChatLineKind.WorldBossChat,
    };

    static IEnumerable<object> HistoryOf(EventEnum channel) => channel switch
    {
        EventEnum.BroadCast_OnMsg => Client.Chat.Broadcast.GetLatestMsg(HistoryCount),
        EventEnum.Chat_OnPublicMsg => Client.Chat.PublicChat.GetLatestMsg(HistoryCount),
        EventEnum.Chat_OnGuildMsg => Client.Chat.GuildChat.GetLatestMsg(HistoryCount),
        EventEnum.Chat_OnWorldBossMsg => Client.Chat.WorldBossChat.GetLatestMsg(HistoryCount),
        _ => [],
    };

    static ChatButtonMsgItem? LineOf(EventEnum channel, object message) => (channel, message) switch
    {
        (EventEnum.BroadCast_OnMsg, BroadCastMsg broadcast) when Client.Chat.Broadcast.IsShow => new(broadcast),
        (EventEnum.Chat_OnPublicMsg, ChatMsg { Type: ChatMsgType.Normal } msg) when Client.Chat.PublicChat.IsShow => new(msg, KindOf(channel)),
        (EventEnum.Chat_OnGuildMsg, ChatMsg msg) when Client.Chat.GuildChat.IsShow => new(msg, KindOf(channel)),
        (EventEnum.Chat_OnPrivateMsg, ChatMsg msg) when Client.Chat.PrivateChat.IsShow => new(msg, KindOf(channel)),
        (EventEnum.Chat_OnWorldBossMsg, ChatMsg msg) => new(msg, KindOf(channel)),
        _ => null,
    };
}
