namespace GameClient;

/// <summary>Keeps the server's broadcasts and repeats the timed ones.</summary>
public class SystemBroadcast
{
    public const int MSG_LIMIT = 20;

    public readonly LinkedList<BroadCastMsg> MsgList = [];

    readonly List<BroadCastMsg> delMsgs = [];
    readonly List<BroadCastMsg> toAddLocal = [];

    public SystemBroadcast()
    {
        Client.DataPack.RegisterRPC("Broadcast.OnMsg", OnMsg);
        Client.DataPack.RegisterRPC("Broadcast.RepealMsg", RepealMsg);
    }

    /// <summary>Whether the chat strip shows broadcasts.</summary>
    public bool IsShow
    {
        get => Client.Setting.GetBool("Chat_Broadcast_IsShow", true);
        set => Client.Setting.SetBool("Chat_Broadcast_IsShow", value);
    }

    internal void StartRepeating() => Client.Timer.AddUpdateTimer(1, Repeat);

    /// <summary>Returns the plain messages among the newest <paramref name="count"/> entries, newest first.</summary>
    public List<BroadCastMsg> GetLatestMsg(int count) => MsgList.Latest(count).FindAll(msg => !msg.IsTimed);

    public void GetMsg(Action<bool>? onDone) => Client.DataPack.Request("Broadcast", "GetMsg", null, reply =>
    {
        MsgList.Clear();
        foreach (var entry in reply[0].AsArray())
            new BroadCastMsg(entry.AsObject()).InsertInto(MsgList);
    }, onDone, silent: true);

    public void OnMsg(JArray args)
    {
        foreach (var entry in args)
        {
            var msg = new BroadCastMsg(entry.AsObject());
            msg.InsertInto(MsgList);
            while (MsgList.Count > MSG_LIMIT && MsgList.FirstOrDefault(kept => !kept.IsTimed) is { } oldest)
                MsgList.Remove(oldest);
            msg.Broadcast();
        }
    }

    public void RepealMsg(JArray args)
    {
        var id = args[0].AsInt();
        if (MsgList.FirstOrDefault(msg => msg.ID == id) is { } repealed)
            MsgList.Remove(repealed);
    }

    /// <summary>Shows the timed broadcasts that are due and drops those that have ended.</summary>
    public void Repeat()
    {
        delMsgs.Clear();
        toAddLocal.Clear();
        foreach (var msg in MsgList)
        {
            if (msg.IsOutTime)
                delMsgs.Add(msg);
            else if (msg.CanBroadCast)
                toAddLocal.Add(msg);
        }
        foreach (var msg in delMsgs)
            MsgList.Remove(msg);
        foreach (var msg in toAddLocal)
        {
            // The copy comes first, so that listeners who read the list find this showing in it.
            AddToLocalList(msg);
            msg.Broadcast();
        }
    }

    /// <summary>Keeps one showing of a timed broadcast as history.</summary>
    public void AddToLocalList(BroadCastMsg shown) =>
        new BroadCastMsg { Type = BroadCastMsgType.Player, Msg = shown.Msg, Time = Client.System.NowTimeStamp }.InsertInto(MsgList);
}
