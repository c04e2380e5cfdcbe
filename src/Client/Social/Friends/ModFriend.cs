/*
 * Keeps the friends, the black list and the waiting requests in memory and answers questions about
 * them without asking the server. InitData has to run first: it links the notify marks, registers
 * the push handlers and listens for the connection, and each connection event then reloads the
 * lists. Both dictionaries are keyed by player id; friends enter through AddFriend and leave
 * through RemoveFriend or ClearFriends, which keep their marks in step. ResetInfo empties all four
 * collections.
 */
namespace GameClient;

/// <summary>The player's friends, black list and friend requests. Most requests change the lists only through the push that follows them.</summary>
public partial class ModFriend : ClientModule
{
    /// <summary>
    /// Parent of FriendMark and RequestMark, and itself a child of the system's main mark.
    /// </summary>
    public readonly NotifyMark NotifyMark = new();

    /// <summary>Lit while experience waits from any friend.</summary>
    public readonly NotifyMark FriendMark = new();

    /// <summary>Lit while requests wait.</summary>
    public readonly NotifyMark RequestMark = new();
    public readonly List<FriendRequest> RequestList = [];

    readonly Dictionary<string, FriendInfo> FriendList = [];
    readonly Dictionary<string, FriendInfo> BlackFriendList = [];

    /// <summary>The players who have been asked since the login.</summary>
    readonly HashSet<string> AskAddFriendList = [];

    public int SendExpID => Client.System.GetMiscValue<int>("Friend.SendExpID");
    public int SendExpAmoun => Client.System.GetMiscValue<int>("Friend.SendExpAmount");
    public int SendExpMaxAmount => Client.System.GetMiscValue<int>("Friend.SendExpMaxAmount");
    public int GetDailyExpLimit => Client.System.GetMiscValue<int>("Friend.DailyGetExpLimit");

    /// <summary>The name of the item that friends send each other every day.</summary>
    public string ExpName => Client.Item[SendExpID]!.Name;

    /// <summary>Holds for the friend list and for the black list.</summary>
    public int Limit => Client.Me.Level.Data.FriendLimit;
    public int BlackListCount => BlackFriendList.Count;
    internal bool IsFull => FriendList.Count >= Limit;

    /// <summary>
    /// Looks in the friend list alone and gives null when the id is not there.
    /// </summary>
    public FriendInfo? this[string playerId] => FriendList.GetValueOrDefault(playerId);

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Friend")!;

    /// <summary>
    /// A copy is sorted, so the caller may change the list it gets.
    /// </summary>
    public List<FriendInfo> GetFriendList() => SortedFriendList([.. FriendList.Values]);
    public List<FriendInfo> GetBlackFriendList() => SortedFriendList([.. BlackFriendList.Values]);

    /// <summary>Sorts in place, the highest level first.</summary>
    public static List<FriendInfo> SortedFriendList(List<FriendInfo> friends)
    {
        // Levels 10 on the left and 30 on the right give 20, a positive result, so level 30 goes
        // first.
        friends.Sort((left, right) => (int)right.Level - (int)left.Level);
        return friends;
    }

    public bool IsInBlackList(string playerId) => BlackFriendList.ContainsKey(playerId);
    public bool IsInMyFriendList(string playerId) => FriendList.ContainsKey(playerId);
    public bool IsInAskAddFriendList(PlayerInfo player) => AskAddFriendList.Contains(player.PlayerID);
    /// <summary>
    /// Answers from the local list, so onDone runs before this returns.
    /// </summary>
    public void CheckMyBlackFriend(string playerId, Action<bool>? onDone) => onDone?.Invoke(IsInBlackList(playerId));

    /// <summary>
    /// An id that is already there keeps its first entry.
    /// </summary>
    public void SetBlackFriendList(string playerId, FriendInfo player) => BlackFriendList.TryAdd(playerId, player);
    public void RemoveBlackList(string playerId) => BlackFriendList.Remove(playerId);

    public void CheckRequestNotify() => RequestMark.ChangeNotify(RequestList.Count > 0);

    public override void CheckNotify()
    {
        foreach (var friend in FriendList.Values)
            friend.CheckNotify();
        CheckRequestNotify();
    }

    FriendInfo AddFriend(JToken json, IEnumerable<FriendInfo> known)
    {
        var friend = PlayerInfo.From(json, known);
        // Add throws on a duplicate id, so an old entry has to go first. This also resets the old
        // entry's mark, which must happen before SetParentNotify in case friend is that same
        // object.
        RemoveFriend(friend.PlayerID);
        FriendList.Add(friend.PlayerID, friend);
        friend.NotifyMark.SetParentNotify(FriendMark);
        return friend;
    }

    FriendInfo? RemoveFriend(string playerId)
    {
        if (FriendList.Remove(playerId, out var friend))
            friend.NotifyMark.Reset();
        return friend;
    }

    void ClearFriends()
    {
        // The marks are reset while the friends can still be reached through the dictionary.
        foreach (var friend in FriendList.Values)
            friend.NotifyMark.Reset();
        FriendList.Clear();
        RequestList.Clear();
    }

    void AddBlocked(JToken json, IEnumerable<FriendInfo> known)
    {
        var player = PlayerInfo.From(json, known);
        SetBlackFriendList(player.PlayerID, player);
    }

    public override void InitData(DbAccess db)
    {
        // Builds the chain from FriendMark and RequestMark through NotifyMark to the main mark;
        // AddFriend links each friend's own mark below FriendMark.
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        FriendMark.SetParentNotify(NotifyMark);
        RequestMark.SetParentNotify(NotifyMark);
        foreach (var (name, handler) in Pushes)
            Client.DataPack.RegisterRPC(name, handler);
        Client.EventMgr.AddListener(EventEnum.System_WsClientConnected, OnConnected);
    }

    public override void ResetInfo()
    {
        ClearFriends();
        BlackFriendList.Clear();
        AskAddFriendList.Clear();
    }

    /// <summary>Pushes may have been lost while the connection was down.</summary>
    void OnConnected(EventEnum type, object[] args)
    {
        // Friends and black list come in separate requests, so one can succeed without the other.
        InitMyFriends(true, null);
        InitMyBlackFriends(true, null);
    }
}
