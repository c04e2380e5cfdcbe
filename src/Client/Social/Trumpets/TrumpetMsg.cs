using GameUI;

namespace GameClient;

/// <summary>One play of a trumpet. All times are server seconds.</summary>
public class TrumpetMsg
{
    public const int PlaySeconds = 10;

    /// <summary>Its index among the plays of the trumpet.</summary>
    public int ID;
    public string PlayerName = "";
    public TrumpetMsgType Type;
    public string Msg = "";

    /// <summary>The pause between two plays.</summary>
    public int Interval;
    public long StartTime;
    public long EndTime;
    public int PlayTimes;
    public long StartPlayTimeStamp;
    public long PlayEndTimeStamp;

    /// <summary>A play of another player has been queued right behind this one, which shortens it.</summary>
    public bool IsTake;
    public PlayerInfo? Player;

    Action? playEndAction;

    public TrumpetMsg() { }

    public TrumpetMsg(
        int _id, string _name, TrumpetMsgType _type, string _msg, int _interval, long _startTime, long _endTime, long _startTimeStamp, JObject playerJson)
    {
        ID = _id;
        PlayerName = _name;
        Type = _type;
        Msg = _msg;
        Interval = _interval;
        StartTime = _startTime;
        EndTime = _endTime;
        StartPlayTimeStamp = _startTimeStamp;
        PlayEndTimeStamp = _startTimeStamp + PlaySeconds;
        Player = PlayerInfo.From(playerJson);
    }

    /// <summary>Reads a stored play, which has no player.</summary>
    public TrumpetMsg(JObject json)
    {
        ID = json["ID"].AsInt();
        PlayerName = json["PlayerName"].AsString();
        Type = json["Type"].AsEnum<TrumpetMsgType>();
        Msg = json["Msg"].AsString();
        Interval = json["Interval"].AsInt();
        StartTime = json["StartTime"].AsLong();
        EndTime = json["EndTime"].AsLong();
        PlayTimes = json["PlayTimes"].AsInt();
        StartPlayTimeStamp = json["StartPlayTimeStamp"].AsLong();
        PlayEndTimeStamp = json["PlayEndTimeStamp"].AsLong();
    }

    public bool IsGold => Type == TrumpetMsgType.Gold_Trumepet;
    public bool CanPlay => StartTime < Client.System.NowTimeStamp && !IsOutTime;
    public bool IsOutTime => Client.System.NowTimeStamp >= EndTime;

    internal void Advance(long seconds)
    {
        StartTime -= seconds;
        EndTime -= seconds;
        StartPlayTimeStamp -= seconds;
        PlayEndTimeStamp -= seconds;
    }

    /// <summary>Queues the play behind the first play of another player that it overlaps, else at the end.</summary>
    public void InsertInto(LinkedList<TrumpetMsg> list)
    {
        for (var node = list.First; node != null; node = node.Next)
        {
            var other = node.Value;
            if (StartPlayTimeStamp >= other.PlayEndTimeStamp || other.IsTake || HasSamePlayer(other))
                continue;
            other.IsTake = true;
            list.AddAfter(node, this);
            return;
        }
        list.AddLast(this);
    }

    public void InsertSilveryInto(LinkedList<TrumpetMsg> list)
    {
        if (list.Last is { } last && HasSamePlayer(last.Value))
            list.AddAfter(list.First!, this);
        else if (list.FirstOrDefault(other => other.StartPlayTimeStamp > StartPlayTimeStamp) is { } later)
            list.AddBefore(list.Find(later)!, this);
        else
            list.AddLast(this);
    }

    bool HasSamePlayer(TrumpetMsg other) => other.Player?.PlayerID == Player?.PlayerID;

    public void PlayMsg(Action? playEndAct)
    {
        playEndAction = playEndAct ?? playEndAction;
        TrumpetTip.Show(this);
    }

    /// <summary>The banner calls this when it has finished.</summary>
    public void StopPlayMsg(bool hasInterval)
    {
        if (playEndAction == null)
            return;
        if (hasInterval)
            Client.Timer.AddWait(Client.System.NowTimeStamp + 1, playEndAction);
        else
            playEndAction();
    }
}
