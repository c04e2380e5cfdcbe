namespace GameClient;

/// <summary>An announcement of the server. All times are server seconds.</summary>
public class BroadCastMsg : ITimed
{
    public BroadCastMsgType Type;

    /// <summary>The key by which the server repeals a timed broadcast.</summary>
    public int ID;
    public string Msg = "";

    /// <summary>When the client made this entry.</summary>
    public long Time { get; set; }
    public int Interval;
    public long StartTime;
    public long EndTime;

    /// <summary>When it was last shown.</summary>
    public long LastTime;

    public BroadCastMsg() { }

    public BroadCastMsg(JObject json)
    {
        Type = json["Type"].AsEnum<BroadCastMsgType>();
        Msg = json["Msg"].AsString();
        Time = Now;
        if (!IsTimed)
            return;
        ID = json["ID"].AsInt();
        Interval = json["Interval"].AsInt();
        StartTime = json["StartTime"].AsLong();
        EndTime = json["EndTime"].AsLong();
        LastTime = Time;
    }

    static long Now => Client.System.NowTimeStamp;

    public bool IsTimed => Type == BroadCastMsgType.System;
    public bool CanBroadCast => IsTimed && StartTime < Now && Now < EndTime && Now - LastTime >= Interval;
    public bool IsOutTime => IsTimed && Math.Max(Now, LastTime) >= EndTime;

    public void Broadcast()
    {
        LastTime = Now;
        Client.EventMgr.SendEvent(EventEnum.BroadCast_OnMsg, this);
    }

    public void InsertInto(LinkedList<BroadCastMsg> list) => list.InsertByTime(this);
}
