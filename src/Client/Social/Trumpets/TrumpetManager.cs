namespace GameClient;

/// <summary>Buys, sends and plays trumpets: paid messages that everybody on the server sees, as often as the sender paid for.</summary>
public class TrumpetManager
{
    const int HistoryLimit = 10;

    /// <summary>How often one trumpet can play.</summary>
    internal const int MostPlays = 100;

    /// <summary>They fill a whole day. Later ones are left out.</summary>
    const int MostWaiting = 5000;

    /// <summary>The queue of gold plays; the first one is showing or shows next.</summary>
    public readonly LinkedList<TrumpetMsg> Msgs = [];

    /// <summary>Silver plays that wait for their time.</summary>
    public readonly List<TrumpetMsg> SilveryMsgs = [];
    public readonly LinkedList<TrumpetMsg> HistoryMsgs = [];

    public TrumpetMsg? PlayingMsg { get; private set; }

    public TrumpetManager() => Client.DataPack.RegisterRPC("Trumpet.OnMsg", OnMsg);

    static long Now => Client.System.NowTimeStamp;

    public static ItemData ItemOf(TrumpetMsgType type) =>
        Client.Item.FindItemByType(type == TrumpetMsgType.Gold_Trumepet ? ItemType.GoldTrumept : ItemType.SilveryTrumept)!;

    public void AddPlaySilvery() => Client.Timer.AddUpdateTimer(.5f, PlaySilveryMsg);

    /// <param name="args">Trumpet objects.</param>
    public void OnMsg(JArray args)
    {
        foreach (var play in args.SelectMany(Plays))
            Queue(play);
        PlayGoldMsg(true);
    }

    static IEnumerable<TrumpetMsg> Plays(JToken trumpet)
    {
        var interval = trumpet["Interval"].AsInt();
        var start = trumpet["StartTime"].AsLong();
        return Enumerable.Range(0, Math.Min(trumpet["PlayTimes"].AsInt(), MostPlays)).Select(index => new TrumpetMsg(
            index,
            trumpet["PlayerName"].AsString(),
            trumpet["Type"].AsEnum<TrumpetMsgType>(),
            trumpet["Msg"].AsString(),
            interval,
            start,
            trumpet["EndTime"].AsLong(),
            start + index * (interval + TrumpetMsg.PlaySeconds),
            trumpet["Player"].AsObject()));
    }

    static IEnumerable<JToken> WithPlayer(JToken trumpets) => trumpets.AsArray().Where(trumpet => trumpet["Player"].IsObject);

    void Queue(TrumpetMsg play)
    {
        if (Msgs.Count + SilveryMsgs.Count >= MostWaiting)
            return;
        if (play.IsGold)
            play.InsertInto(Msgs);
        else
            SilveryMsgs.Add(play);
    }

    /// <param name="isRPC">New plays have arrived, which must not interrupt the one that is showing.</param>
    public void PlayGoldMsg(bool isRPC)
    {
        if (Msgs.First is not { } first || isRPC && PlayingMsg != null)
            return;
        PlayingMsg = first.Value;
        PlayingMsg.PlayMsg(OnMsgPlayEnd);
    }

    public void OnMsgPlayEnd()
    {
        if (PlayingMsg != null)
            Msgs.Remove(PlayingMsg);
        PlayingMsg = null;
        PlayGoldMsg(false);
    }

    /// <summary>Posts the silver plays that are due into the world chat.</summary>
    public void PlaySilveryMsg()
    {
        while (SilveryMsgs.Find(static play => play.StartPlayTimeStamp <= Now) is { } due)
        {
            SilveryMsgs.Remove(due);
            Client.EventMgr.SendEvent(EventEnum.Chat_OnTrumpetMsg, new ChatMsg(due));
        }
    }

    /// <summary>Lets the next play of a trumpet that was blown by a clock that was ahead come now, and its others after it.</summary>
    internal void FollowClock()
    {
        foreach (var plays in SilveryMsgs.Concat(Msgs).Where(static play => play.StartTime > Now).GroupBy(static play => play.StartTime))
        {
            var ahead = plays.Min(static play => play.StartPlayTimeStamp) - Now;
            foreach (var play in plays)
                play.Advance(ahead);
        }
    }

    /// <summary>Sends a trumpet. It is queued when the server announces it, like those of others.</summary>
    public void AddMsg(TrumpetMsgType type, string msg, int playTimes, Action<bool>? onDone) =>
        Client.DataPack.Request("Trumpet", "AddMsg", [msg, (int)type, playTimes], reply =>
        {
            ItemOf(type).SetAmount(reply[0].AsInt(), null);
            Client.EventMgr.SendEvent(EventEnum.Trumpet_Send, type, playTimes);
        }, onDone, silent: true, mustArrive: true);

    /// <summary>Loads the plays that are still to come.</summary>
    public void GetNowMsg(Action<bool>? onDone) => Client.DataPack.Request("Trumpet", "GetNowMsg", null, reply =>
    {
        Msgs.Clear();
        SilveryMsgs.Clear();
        foreach (var play in WithPlayer(reply[0]).SelectMany(Plays).Where(play => play.StartPlayTimeStamp >= Now))
            Queue(play);
        PlayGoldMsg(true);
    }, onDone, silent: true);

    /// <summary>Loads finished plays into the world chat. Beyond the limit each further trumpet adds only its first play.</summary>
    public void GetHistoryMsg(Action<bool>? onDone) => Client.DataPack.Request("Trumpet", "GetHistoryMsg", null, reply =>
    {
        HistoryMsgs.Clear();
        foreach (var trumpet in WithPlayer(reply[0]))
        {
            var room = Math.Max(1, HistoryLimit - HistoryMsgs.Count);
            foreach (var play in Plays(trumpet).Where(play => play.PlayEndTimeStamp < Now).Take(room))
            {
                play.InsertInto(HistoryMsgs);
                new ChatMsg(play).InsertInto(Client.Chat.PublicChat.MsgList);
            }
        }
    }, onDone, silent: true);

    /// <summary>Gold trumpets cost gems, silver ones gold.</summary>
    public void BuyTrumpet(TrumpetMsgType type, int amount, Action<bool>? onDone) =>
        Client.DataPack.Request("Trumpet", "Buy", [(int)type, amount], reply =>
        {
            if (type == TrumpetMsgType.Silvery_Trumepet)
                Client.Me.Gold.SetValue(reply[1].AsLong(), reply[2].AsLong());
            else
                Client.Me.Gem.SetAmount(reply[1].AsInt(), null);
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), null);
        }, onDone, silent: true, mustArrive: true);
}
