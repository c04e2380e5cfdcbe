/*
 * Holds the messages exchanged with one partner and how far the player has read them. InitSession
 * fills it from the server's history, OnMsg adds pushed messages, and ReadSession moves ReadLast
 * up once the server has answered. Each of these updates the session's mark, which feeds the mark
 * of PrivateChat and through it that of the whole chat.
 */
namespace GameClient;

/// <summary>The conversation with one other player.</summary>
public class PrivateChatSession
{
    public const int MSG_LIMIT = 30;

    public readonly NotifyMark NotifyMark = new();
    public PlayerInfo Player;
    public readonly LinkedList<ChatMsg> MsgList = [];

    /// <summary>The time of the last message that the player has read.</summary>
    public long ReadLast;

    public PrivateChatSession(PlayerInfo player)
    {
        Player = player;
        NotifyMark.SetParentNotify(Client.Chat.PrivateChat.NotifyMark);
    }

    public PrivateChatSession(JObject playerJson) : this(PlayerInfo.From(playerJson)) { }

    public long LastMsgTime => MsgList.Last?.Value.Time ?? 0;
    /// <summary>
    /// With ReadLast 100 and a last message at 120 this is true, and at 120 and 120 false. An empty
    /// list counts as time 0 and so is never unread.
    /// </summary>
    public bool HasNewMsg => ReadLast < LastMsgTime;

    public void InitSession(JObject sessionJson)
    {
        ReadLast = sessionJson["ReadLast"].OptLong(0);
        // A session is kept when the history is loaded again, so its old messages must go first or
        // they would be listed twice.
        MsgList.Clear();
        foreach (var entry in sessionJson["List"].OptArray())
        {
            var senderId = entry["PlayerID"].OptString();
            if (senderId == Player.PlayerID)
                new ChatMsg(Player, entry.AsObject()).InsertInto(MsgList);
            else if (senderId == Client.Me.PlayerID)
                new ChatMsg(Client.Me, entry.AsObject()).InsertInto(MsgList);
        }
        NotifyMark.ChangeNotify(HasNewMsg);
    }

    /// <param name="args">The push as <see cref="PrivateChat.OnMsg"/> got it.</param>
    public void OnMsg(JArray args)
    {
        // Removes the other player's id, which leaves the sender, text, time and attachment for
        // ChatMsg. This changes the caller's array.
        args.RemoveAt(1);
        var msg = new ChatMsg(args);
        MsgList.TrimTo(MSG_LIMIT);
        msg.InsertInto(MsgList);
        // Writing a message counts as having read all before it, so the player's own words do not
        // light the mark.
        if (msg.Player!.IsMe)
            ReadLast = LastMsgTime;
        NotifyMark.ChangeNotify(HasNewMsg);
        Client.EventMgr.SendEvent(EventEnum.Chat_OnPrivateMsg, msg, this);
    }

    /// <param name="onDone">Gets the success flag, and whether the other player has blocked the sender.</param>
    public void SendMsg(ChatMsg msg, Action<bool, bool> onDone) => Client.DataPack.AddPack(new()
    {
        M = "PrivateChat",
        A = "Send",
        P = [Player.PlayerID, msg.ToJsonObject()],
        CallBack = pack => onDone(pack.Success, pack.Msg?.First is JObject result && result["IsBlack"].OptBool(false)),
    });

    public void ReadSession(Action<bool>? onDone)
    {
        // Without unread messages no request is sent, and success is reported at once.
        if (!HasNewMsg)
        {
            onDone?.Invoke(true);
            return;
        }
        Client.DataPack.Request("PrivateChat", "ReadSession", [Player.PlayerID], _ =>
        {
            ReadLast = LastMsgTime;
            NotifyMark.ChangeNotify(false);
        }, onDone, silent: true);
    }

    /// <summary>Deletes the conversation with its messages.</summary>
    public void CloseSession(Action<bool>? onDone) => Client.DataPack.Request("PrivateChat", "CloseSession", [Player.PlayerID], _ =>
    {
        // Cleared before the session is dropped, since its unread state would otherwise keep the
        // parent mark lit.
        NotifyMark.Reset();
        Client.Chat.PrivateChat.SessionList.Remove(Player.PlayerID);
    }, onDone);
}
