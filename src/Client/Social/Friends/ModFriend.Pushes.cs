/*
 * Applies the server's friend pushes to the lists of ModFriend and raises events for the windows.
 * InitData registers every pair of Pushes, and each handler reads its values by position from the
 * array. A handler that changes data does so before it sends its event, because listeners such as
 * MyFriendWindow read the lists again when it arrives.
 */
namespace GameClient;

public partial class ModFriend
{
    (string Name, Action<JArray> Handler)[] Pushes =>
    [
        ("Friend.OnRequest", OnRequest),
        ("Friend.OnNewFriend", OnNewFriend),
        ("Friend.OnDelete", OnDelete),
        ("Friend.OnNewBlackList", args => AddBlocked(args[0], BlackFriendList.Values)),
        ("Friend.OnBlackListDelete", OnBlackListDelete),
        ("Friend.OnReceiveGift", OnReceiveGift),
        ("Friend.OnGiftGet", OnGiftGet),
        ("Friend.OnReceiveExp", OnReceiveExp),
    ];

    void OnRequest(JArray args)
    {
        var request = new FriendRequest(args[0].AsObject());
        RequestList.Add(request);
        Client.EventMgr.SendEvent(EventEnum.Friend_OnRequest, request);
    }

    void OnNewFriend(JArray args)
    {
        // AddFriend replaces an entry with the same id, so a repeated push does not add the friend
        // twice.
        var friend = AddFriend(args[0], FriendList.Values);
        RequestList.RemoveAll(request => request.Player.PlayerID == friend.PlayerID); // Both may have asked.
        Client.EventMgr.SendEvent(EventEnum.Friend_OnNewFriend, friend);
    }

    void OnDelete(JArray args)
    {
        var playerId = args[0].AsString();
        AskAddFriendList.Remove(playerId); // What was asked has been answered, and a former friend can be asked again.
        // The event carries the removed FriendInfo, because the list can no longer supply it.
        Client.EventMgr.SendEvent(EventEnum.Friend_OnDelete, [RemoveFriend(playerId)!]);
    }

    void OnBlackListDelete(JArray args)
    {
        RemoveBlackList(args[0].AsString());
        Client.Chat.PrivateChat.Reload(); // The conversation with this player was left out.
    }

    /// <param name="args">[sender's id, gift id, gift]</param>
    void OnReceiveGift(JArray args)
    {
        // A gift from a player who is not in the friend list is dropped without an event.
        if (this[args[0].AsString()] is not { } friend)
            return;
        var gift = friend.AddGift(args[1].AsInt(), args[2].AsObject());
        Client.EventMgr.SendEvent(EventEnum.Friend_OnReceiveGift, friend, gift);
    }

    void OnGiftGet(JArray args)
    {
        // No data changes here; the event lets listeners redraw the friend.
        if (this[args[0].AsString()] is { } friend)
            Client.EventMgr.SendEvent(EventEnum.Friend_OnGiftGet, friend);
    }

    /// <param name="args">[friend's id, all experience that waits from that friend]</param>
    void OnReceiveExp(JArray args)
    {
        if (this[args[0].AsString()] is not { } friend)
            return;
        // The push holds the total, not the increase: with 30 waiting and 50 in the push, gain is
        // 20.
        var gain = args[1].AsInt() - friend.ReceivedExp;
        friend.ReceivedExp += gain;
        Client.EventMgr.SendEvent(EventEnum.Friend_OnReceiveExp, friend, gain);
    }
}
