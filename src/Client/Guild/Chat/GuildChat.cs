/*
 * Keeps the guild channel's messages and its unread mark. GetMsg replaces the list with the
 * server's, while the pushes registered in the constructor add or delete messages. What the player
 * sends takes the same way: SendMsg only asks the server, and OnMsg adds the message when it is
 * pushed back.
 */
namespace GameClient;

/// <summary>The chat channel of the player's guild.</summary>
public class GuildChat
{
    public const int MSG_LIMIT = 30;

    /// <summary>Lit while a message of another member is unread.</summary>
    public readonly NotifyMark NotifyMark = new();
    public readonly LinkedList<ChatMsg> MsgList = [];

    public GuildChat()
    {
        Client.DataPack.RegisterRPC("GuildChat.OnMsg", OnMsg);
        Client.DataPack.RegisterRPC("GuildChat.OnDeleteByID", OnDeleteByID);
        NotifyMark.SetParentNotify(Client.Chat.NotifyMark);
    }

    /// <summary>Whether the chat strip shows this channel.</summary>
    public bool IsShow
    {
        get => Client.Setting.GetBool("Chat_Guild_IsShow", true);
        set => Client.Setting.SetBool("Chat_Guild_IsShow", value);
    }

    public List<ChatMsg> GetLatestMsg(int count) => MsgList.Latest(count);

    public void GetMsg(Action<bool>? onDone)
    {
        // Without a guild there is nothing to ask for, so the caller hears false at once and the
        // list stays as it is.
        if (Client.Me.Guild == null)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("GuildChat", "GetMsg", null, reply =>
        {
            MsgList.Clear();
            foreach (var entry in reply[0].AsArray())
                new ChatMsg(PlayerInfo.From(entry["Player"].AsObject()), entry.AsObject()).InsertInto(MsgList);
        }, onDone, silent: true);
    }

    /// <summary>The message comes back as a push.</summary>
    public void SendMsg(ChatMsg msg, Action<bool>? onDone) => Client.DataPack.Request("GuildChat", "Send", [msg.ToJsonObject()], onDone: onDone);

    public void Read() => NotifyMark.ChangeNotify(false);

    public void OnMsg(JArray args)
    {
        var msg = new ChatMsg(args);
        var sender = msg.Player!;
        // A sender without a guild is given the player's own; one already set is kept.
        sender.Guild ??= Client.Me.Guild;
        msg.InsertInto(MsgList);
        MsgList.TrimTo(MSG_LIMIT);
        if (!sender.IsMe)
            NotifyMark.ChangeNotify(true);
        // Sent last, so that a listener finds the message in the list and can put out the mark
        // just lit.
        Client.EventMgr.SendEvent(EventEnum.Chat_OnGuildMsg, msg);
    }

    public void OnDeleteByID(JArray args) => MsgList.DeleteAllOf(args[0].AsString());
}
