/*
 * Keeps the channel's messages in one list that the server feeds. The constructor registers two
 * pushes, one that adds a message and one that deletes by ID, while GetMsg replaces the whole list
 * with the server's. Sending changes nothing here, because the player's own line arrives through
 * OnMsg like the others.
 */
namespace GameClient;

/// <summary>The chat channel of those who fight the world boss.</summary>
public class WorldBossChat
{
    public const int MSG_LIMIT = 30;

    public readonly LinkedList<ChatMsg> MsgList = [];
    public bool IsShow = true;

    public WorldBossChat()
    {
        Client.DataPack.RegisterRPC("BossChat.OnMsg", OnMsg);
        Client.DataPack.RegisterRPC("BossChat.OnDeleteByID", OnDeleteByID);
    }

    public List<ChatMsg> GetLatestMsg(int count) => MsgList.Latest(count);

    public void GetMsg(Action<bool>? onDone) => Client.DataPack.Request("BossChat", "GetMsg", null, reply =>
    {
        // Emptied only when the reply is there, so the old messages stay readable during the
        // request. Entries without a sender object are skipped.
        MsgList.Clear();
        foreach (var entry in reply[0].AsArray())
            if (entry["Player"] is JObject sender)
                new ChatMsg(PlayerInfo.From(sender), entry.AsObject()).InsertInto(MsgList);
    }, onDone, silent: true);

    /// <summary>The message comes back as a push.</summary>
    public void SendMsg(ChatMsg msg, Action<bool>? onDone) => Client.DataPack.Request("BossChat", "Send", [msg.ToJsonObject()], onDone: onDone);

    public void OnMsg(JArray args)
    {
        var msg = new ChatMsg(args);
        // The answer comes through a callback, so the message is stored and announced only after
        // it; one from a blocked player is neither.
        Client.Friend.CheckMyBlackFriend(msg.Player!.PlayerID, isBlocked =>
        {
            if (isBlocked)
                return;
            msg.InsertInto(MsgList);
            MsgList.TrimTo(MSG_LIMIT);
            Client.EventMgr.SendEvent(EventEnum.Chat_OnWorldBossMsg, msg);
        });
    }

    public void OnDeleteByID(JArray args) => MsgList.DeleteAllOf(args[0].AsString());
}
