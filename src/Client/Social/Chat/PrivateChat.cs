namespace GameClient;

/// <summary>The player's private conversations, one for each other player.</summary>
public class PrivateChat
{
    /// <summary>Lit while any conversation has unread messages.</summary>
    public readonly NotifyMark NotifyMark = new();

    /// <summary>By the other player's id.</summary>
    public readonly Dictionary<string, PrivateChatSession> SessionList = [];

    public PrivateChat()
    {
        NotifyMark.SetParentNotify(Client.Chat.NotifyMark);
        Client.DataPack.RegisterRPC("PrivateChat.OnMsg", OnMsg);
    }

    /// <summary>Whether the chat strip shows private messages.</summary>
    public bool IsShow
    {
        get => Client.Setting.GetBool("Chat_Private_IsShow", true);
        set => Client.Setting.SetBool("Chat_Private_IsShow", value);
    }

    /// <summary>The conversation with the latest message comes first.</summary>
    public List<PrivateChatSession> GetSessionList() => [.. SessionList.Values.OrderByDescending(session => session.LastMsgTime)];

    /// <summary>Returns the conversation with this player, a new one when there is none.</summary>
    public PrivateChatSession StartSession(PlayerInfo player)
    {
        if (!SessionList.TryGetValue(player.PlayerID, out var session))
            SessionList[player.PlayerID] = session = new(player);
        return session;
    }

    public void GetMsg(Action<bool>? onDone) => Client.DataPack.Request("PrivateChat", "GetMsg", null, reply =>
    {
        var known = SessionList.Values.ToList();
        SessionList.Clear();
        foreach (var entry in reply[0].AsArray())
        {
            if (entry["Player"] is not JObject player || RemoveBlackMsg(player["ID"].AsString()))
                continue;
            var partner = PlayerInfo.From(player);
            var session = known.Find(session => session.Player.PlayerID == partner.PlayerID) ?? new(partner);
            session.Player = partner;
            SessionList.Add(partner.PlayerID, session);
            session.InitSession(entry.AsObject());
        }
        foreach (var session in known.Except(SessionList.Values))
            session.NotifyMark.Reset();
    }, onDone, silent: true);

    internal void Reload() => GetMsg(ModChat.Announce(EventEnum.Chat_OnPrivateMsg));

    /// <param name="args">[sender, or null for the signed-in player; the other player's id; text; time; attachment]</param>
    public void OnMsg(JArray args)
    {
        var sender = args[0].GetObject();
        var playerId = sender == null ? args[1].AsString() : sender["ID"].AsString();
        if (RemoveBlackMsg(playerId))
            return;
        if (!SessionList.TryGetValue(playerId, out var session))
        {
            if (sender == null)
            {
                // The sessions were loaded anew between the player's message and its echo, which doesn't tell who the partner is.
                Reload();
                return;
            }
            SessionList[playerId] = session = new(sender);
        }
        else if (sender != null)
            session.Player = PlayerInfo.From(sender); // The old one may be a row of a ranking or a guild, which needs more to be read.
        session.OnMsg(args);
    }

    /// <summary>Returns whether the caller must drop the messages of this player.</summary>
    public bool RemoveBlackMsg(string playerId) => Client.Friend.IsInBlackList(playerId);
}
