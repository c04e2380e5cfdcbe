/*
 * Keeps the world channel's messages and limits how often the player may write there. GetMsg
 * replaces the list with the server's history, and afterwards OnMsg and OnTrumpetMsg add to it and
 * announce each addition with the same event. SendMsg adds nothing itself. Release must be called
 * when the channel is discarded.
 */
namespace GameClient;

/// <summary>The world channel. It also lists the trumpets that have been played.</summary>
public class PublicChat
{
    /// <summary>
    /// The cap after an ordinary message. Trumpets may take the list up to LimitWithTrumpets, until
    /// the next ordinary message cuts it back.
    /// </summary>
    public const int MSG_LIMIT = 30;
    const int LimitWithTrumpets = 60;

    /// <summary>Seconds between two messages of the player.</summary>
    public static int interval => 10;

    public long lastSend;
    public long lastInvite;
    public readonly LinkedList<ChatMsg> MsgList = [];

    public PublicChat()
    {
        Client.DataPack.RegisterRPC("PublicChat.OnMsg", OnMsg);
        Client.DataPack.RegisterRPC("PublicChat.OnDeleteByID", OnDeleteByID);
        Client.EventMgr.AddListener(EventEnum.Chat_OnTrumpetMsg, OnTrumpetMsg);
    }

    /// <summary>
    /// Each login makes a new channel, and without this the old one would go on receiving trumpets.
    /// </summary>
    internal void Release() => Client.EventMgr.RemoveListener(EventEnum.Chat_OnTrumpetMsg, OnTrumpetMsg);

    /// <summary>Whether the chat strip shows this channel.</summary>
    public bool IsShow
    {
        get => Client.Setting.GetBool("Chat_Public_IsShow", true);
        set => Client.Setting.SetBool("Chat_Public_IsShow", value);
    }

    /// <summary>Seconds until the player may send again.</summary>
    public long SendWait => Math.Max(0, interval - Math.Abs(lastSend - Client.System.NowTimeStamp));

    public List<ChatMsg> GetLatestMsg(int count) => MsgList.Latest(count);

    public void GetMsg(Action<bool>? onDone) => Client.DataPack.Request("PublicChat", "GetMsg", null, reply =>
    {
        MsgList.Clear();
        foreach (var entry in reply[0].AsArray())
            if (entry["Player"] is JObject json && PlayerInfo.From(json) is { IsInBlackList: false } sender)
                new ChatMsg(sender, entry.AsObject()).InsertInto(MsgList);
    }, onDone, silent: true);

    /// <summary>Does nothing, and does not call back, during <see cref="SendWait"/>. The message comes back as a push.</summary>
    public void SendMsg(ChatMsg msg, Action<bool>? onDone)
    {
        if (SendWait > 0)
            return;
        // Set before the request leaves, so a second tap is held back while the first is still
        // under way.
        lastSend = Client.System.NowTimeStamp;
        if (msg.Type == ChatMsgType.GuildInvite)
            lastInvite = lastSend;
        Client.DataPack.Request("PublicChat", "Send", [msg.ToJsonObject()], onDone: onDone);
    }

    public void OnMsg(JArray args)
    {
        var msg = new ChatMsg(args);
        // Trimming to 29 makes room for the new message, so the list ends at 30 at most. It also
        // happens when the sender is blocked and nothing is added.
        MsgList.TrimTo(MSG_LIMIT - 1);
        if (msg.Player!.IsInBlackList)
            return;
        msg.InsertInto(MsgList);
        Client.EventMgr.SendEvent(EventEnum.Chat_OnPublicMsg, msg);
    }

    public void OnDeleteByID(JArray args) => MsgList.DeleteAllOf(args[0].AsString());

    public void OnTrumpetMsg(EventEnum type, object[] args)
    {
        var msg = (ChatMsg)args[0];
        MsgList.AddLast(msg);
        // The list grows by one trumpet at a time, so deleting a single message at 61 is enough to
        // return to 60.
        if (MsgList.Count > LimitWithTrumpets)
            MsgList.Delete(MsgList.First!.Value);
        Client.EventMgr.SendEvent(EventEnum.Chat_OnPublicMsg, msg);
    }
}
