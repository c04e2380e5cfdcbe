namespace GameClient;

/// <summary>One prize, split into shares that the players buy for real money. The server draws the winner.</summary>
public class LuckyOneActivity : ActivityInfoBase
{
    public readonly int TotalCount;

    /// <summary>The prize.</summary>
    public readonly List<ItemAmount> Items;

    /// <summary>The name of the last winner, or empty.</summary>
    public readonly string LastLuckyPerson;
    public readonly PayOrderData? OrderData;

    public LuckyOneActivity(JObject json)
    {
        InitInfo(json);
        Type = ActivityType.LuckyOne;
        TotalCount = json["TotalCount"].AsInt();
        Items = ItemAmount.ReadAmounts(json["Reward"].AsArray());
        LastLuckyPerson = json["LuckyName"].OptString();
        OrderData = Client.IAP.GetOrderByType(OrderType.LuckyOne)?.Data;
        RefreshInfo(json);
        ExecLua();
        Advertise(Items);
    }

    /// <summary>The shares sold to all players.</summary>
    public int NowCount { get; private set; }
    public int MyCount { get; private set; }
    public int LeftCount => TotalCount - NowCount;
    public bool CanBuy => GetBuyState() == MallBuyState.CanBuy;

    public override bool IsRead
    {
        get => Client.Setting.GetBool(ReadKey, false);
        set => Client.Setting.SetBool(ReadKey, value);
    }

    string ReadKey => $"LuckyOneActivity_{ID}";

    public MallBuyState GetBuyState() => !IsBegin ? MallBuyState.OutDate : LeftCount > 0 ? MallBuyState.CanBuy : MallBuyState.SoldOut;

    public override string GetTimeDesc(ActivityTimeType type)
    {
        var format = type == ActivityTimeType.Short ? "M月d日HH时" : "yyyy-M-d HH:mm";
        return EndTime == 0 ? $"{Date(StartTime)} 开始" : $"{Date(StartTime)} 至 {Date(EndTime)}";

        string Date(long time) => $"<color=#72FF83FF>{time.ToDateTime().ToString(format)}</color>";
    }

    /// <param name="json">Only its counts are read. Null withdraws the activity.</param>
    public void RefreshInfo(JObject? json)
    {
        if (json is null)
        {
            _IsShow = false;
        }
        else
        {
            NowCount = json["NowCount"].OptInt(0);
            MyCount = json["MyCount"].OptInt(0);
        }
        CheckNotify();
    }

    public void Read()
    {
        if (IsRead)
            return;
        IsRead = true;
        CheckNotify();
    }

    public void Release() => Withdraw(Items);

    public void InitLuckyOneShop(Action<bool>? onDone) =>
        Client.DataPack.Request("Mall", "InitLuckyOne", null, reply => RefreshInfo(reply[0].GetObject()), onDone);

    public void GetLuckyOneRank(Action<bool, List<IPlayerLeader>?>? onDone)
    {
        List<IPlayerLeader>? rows = null;
        Client.DataPack.Request("Mall", "GetLuckyOneRank", null,
            reply => rows = LeaderRows.Read(reply[0], () => new MallRankInfo(MallType.One)), success => onDone?.Invoke(success, rows));
    }

    /// <param name="onDone">Whether the payment went through, and whether shares were credited.</param>
    public void BuyLuckyOne(int count, Action<bool, bool> onDone)
    {
        if (!CanBuy || LeftCount < count)
        {
            onDone(false, false);
            return;
        }
        Client.IAP.Pay(onOrder => RequestOrder(count, onOrder), paid =>
        {
            if (paid) // A claim that fails is reported as a missing credit, for which the screen offers a retry.
                Client.Mall.MallLuckyOne?.GetLuckyOneReward((_, credited) => onDone(true, credited));
            else
                onDone(false, false);
        });
    }

    public void RequestOrder(int Count, Action<bool, PayOrderReq?> onDone) =>
        Client.IAP.RequestOrder("Mall", "RequestLuckyOneOrder", [ID, Count], "[Client] MallLuckyOne OrderID={0} Not Found!", onDone);

    /// <summary>Collects the shares that are paid.</summary>
    /// <param name="onDone">Whether the server has answered, and whether there were any.</param>
    public void GetLuckyOneReward(Action<bool, bool>? onDone)
    {
        Client.IAP.VerifyOrder(null);
        var credited = false;
        Client.DataPack.Request("Mall", "GetLuckyOneReward", null, reply =>
        {
            var mine = reply[0].AsInt();
            var sold = reply[1].AsInt();
            var score = reply[2].AsInt();
            credited = mine != 0 || sold != 0 || score != 0;
            if (!credited)
                return;
            if (OrderData != null)
                Client.EventMgr.SendEvent(EventEnum.System_ActivityPaied, OrderData.ID, mine - MyCount);
            MyCount = mine;
            NowCount = sold;
            Client.Me.Score.Data.SetAmount(score, null);

            // A server may add the changes, which carry the VIP level that the payment has raised.
            if (reply.Count > 3)
                Client.Bag.ApplyItemAmount(reply[3].GetArray(), null);
        }, success => onDone?.Invoke(success, credited));
    }
}
