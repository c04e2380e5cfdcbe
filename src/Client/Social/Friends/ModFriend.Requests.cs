/*
 * Sends the player's friend actions and queries to the server. Find serves the searches, Send the
 * actions on one player, and the Init methods replace whole lists from a reply. The actions do not
 * edit the friend list or the black list; the push handlers do that, so a caller's onDone reports
 * the answer and not a changed list.
 */
namespace GameClient;

public partial class ModFriend
{
    /// <param name="name">A nickname or a player id; the empty text asks for suggestions.</param>
    /// <param name="onDone">The list is null on failure.</param>
    public void FindFriend(string name, Action<bool, List<PlayerInfo>?> onDone) => Find("Find", [name], onDone, silent: false);
    public void FindRandom(Action<bool, List<PlayerInfo>?> onDone) => FindFriend("", onDone);

    public void FindPlayers(int numberFind, Action<bool, List<PlayerInfo>?> onDone) => FindPlayers(numberFind, [], onDone);

    public void FindPlayers(int numberFind, IEnumerable<string> playerIds, Action<bool, List<PlayerInfo>?> onDone) =>
        Find("GetPlayer", [numberFind, new JArray(playerIds)], onDone, silent: true);

    /// <summary>
    /// The reply handler stores the players in a local that the completion callback passes on;
    /// without a reply it is still null.
    /// </summary>
    static void Find(string action, JArray arguments, Action<bool, List<PlayerInfo>?> onDone, bool silent)
    {
        List<PlayerInfo>? players = null;
        Client.DataPack.Request("Friend", action, arguments,
            reply => players = reply[0].AsArray().ToList(player => PlayerInfo.From(player.AsObject())),
            success => onDone(success, players), silent);
    }

    public void RequestFriend(PlayerInfo player, Action<bool>? onDone)
    {
        // Marked as asked when the request goes out, without waiting for the answer; nothing is
        // marked if Send turns the player down.
        if (Send("Request", player, !player.IsMyFriend, onDone))
            AskAddFriendList.Add(player.PlayerID);
    }

    public void DeleteFriend(PlayerInfo player, Action<bool>? onDone) => Send("Delete", player, player.IsMyFriend, onDone);
    public void AddBlackList(PlayerInfo player, Action<bool>? onDone) => Send("AddBlackList", player, true, onDone);
    public void DeleteBlackList(PlayerInfo player, Action<bool>? onDone) => Send("DeleteBlackList", player, true, onDone);

    /// <summary>Returns whether the request about another player was sent.</summary>
    static bool Send(string action, PlayerInfo player, bool allowed, Action<bool>? onDone)
    {
        // Turned down without a server call: the player's own account, or an action that does not
        // fit, such as deleting someone who is not a friend. onDone then runs before Send returns.
        if (player.IsMe || !allowed)
        {
            onDone?.Invoke(false);
            return false;
        }
        Client.DataPack.Request("Friend", action, [player.PlayerID], onDone: onDone);
        return true;
    }

    /// <summary>Reloads the friends and the requests.</summary>
    public void InitMyFriends(bool isNotShowWating, Action<bool>? onDone) => Client.DataPack.Request("Friend", "GetMyFriends", null, reply =>
    {
        // Copies are needed because ClearFriends empties both lists, while the old friends and
        // requests are still looked up below. As this runs in the reply handler, a failed request
        // keeps the old lists.
        var friends = FriendList.Values.ToList();
        var requests = RequestList.ToList();
        ClearFriends();
        foreach (var friend in reply[0].AsArray())
            AddFriend(friend, friends);
        // A request from the same player keeps its existing FriendRequest object; an id that was
        // not in the old list gets a new one.
        foreach (var json in reply[1].AsArray())
            RequestList.Add(requests.Find(request => request.Player.PlayerID == json["ID"].AsString()) ?? new(json.AsObject()));

        // Some achievements count friends.
        Client.Task.GetTask(TaskMode.AchieveTask);
    }, onDone, isNotShowWating);

    public void InitMyBlackFriends(bool isNotShowWating, Action<bool>? onDone) => Client.DataPack.Request("Friend", "GetMyBlackFriends", null, reply =>
    {
        // Values is a live view of the dictionary, so without ToList it would be empty after
        // Clear.
        var known = BlackFriendList.Values.ToList();
        BlackFriendList.Clear();
        foreach (var player in reply[0].AsArray())
            AddBlocked(player, known);
    }, onDone, isNotShowWating);

    /// <param name="onDone">Gets the logs, newest first; null on failure and when the server has none.</param>
    public void GetFriendLog(Action<bool, List<FriendLog>?> onDone)
    {
        List<FriendLog>? logs = null;
        Client.DataPack.Request("Friend", "GetLog", null, reply =>
        {
            // A missing array leaves logs null although the request succeeded, and Sort is then
            // skipped.
            logs = reply[0].GetArray()?.ToList(log => new FriendLog(log.GetObject()));
            logs?.Sort();
        }, success => onDone(success, logs));
    }
}
