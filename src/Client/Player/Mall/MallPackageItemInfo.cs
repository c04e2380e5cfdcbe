/*
 * Describes one package of the shelf, decides whether it can be bought and runs the purchase. The
 * constructor and ToJson read and write the same keys, so a package can be cached and rebuilt. Buy
 * checks GetBuyState, then takes one of two paths: _Buy spends a game currency in a single
 * request, while _Pay places an order and leaves the delivery to GetPackageReward. Changes to
 * HasBuyTimes or IsRead are followed by CheckNotify, which keeps the mark in step with them.
 */
namespace GameClient;

/// <summary>A bundle of items that the mall sells for a currency of the game or for real money.</summary>
public class MallPackageItemInfo
{
    /// <summary>Lit while the package is new to the player and not sold out.</summary>
    public readonly NotifyMark NotifyMark = new();
    public readonly int ID;
    public readonly int Version;
    public readonly int Sort;
    public readonly string Name;
    public readonly string Desc;
    public readonly MallPackageStatus Status;
    public readonly MallPackageType Type;
    public readonly SpriteData Icon;
    public readonly long TimeBegin;

    /// <summary>0 when the sale has no end.</summary>
    public readonly long TimeEnd;

    /// <summary>0 means no limit.</summary>
    public readonly int TotalBuyTimes;

    /// <summary>In tenths of the full price, 0 for none.</summary>
    public readonly int Discount;
    public readonly int NeedVip;
    public readonly List<ItemAmount> Items;

    /// <summary>The price.</summary>
    public readonly ItemAmount Currency;
    public readonly DownloadTexture AdvPic;

    /// <summary>The order that pays a real-money package.</summary>
    public readonly PayOrderData? OrderData;

    /// <summary>
    /// Used for Normal and Server packages only; the count of a Daily one lives in
    /// Client.System.DailyValue.
    /// </summary>
    int _HasBuyTimes;

    public MallPackageItemInfo(JObject json)
    {
        ID = json["ID"].AsInt();
        Version = json["Version"].OptInt(0);
        Name = json["Name"].AsString();
        Desc = json["Description"].OptString();
        Icon = Client.Icon[json["Icon"].AsInt()];
        Status = (MallPackageStatus)json["Status"].OptInt(0);
        Type = (MallPackageType)json["LimitType"].OptInt(0);
        Sort = json["Sort"].AsInt();
        TimeBegin = json["StartTime"].AsLong();
        TimeEnd = json["EndTime"].AsLong();
        TotalBuyTimes = json["TotalBuyTimes"].AsInt();
        Discount = json["Discount"].AsInt();
        NeedVip = json["VipLevel"].AsInt();
        Items = ItemAmount.ReadAmounts(json["Items"].AsArray());
        Currency = new(json["CurrencyID"].AsInt(), json["CurrencyAmount"].AsInt());
        AdvPic = new(CacheFile.RootDir + "Activity/", json["AdvURL"].OptString(), Client.Config.NoticeURL);
        IsRead = json["IsRead"].OptBool(false);

        foreach (var item in Items)
            item.Data.GetWayInfo.DroppedInMallPackage = true;
        // OrderData stays null for game currencies, and also when no order of this type has
        // exactly this price, so users must check it.
        if (IsRMB)
            OrderData = Client.IAP.GetOrderByTypeAndPrice(OrderType.MallPackage, Currency.Amount)?.Data;
        // This only links the mark to the mall's. Whoever creates a package calls CheckNotify
        // afterwards to light it, and resets the mark when dropping the package.
        NotifyMark.SetParentNotify(Client.Mall.MallPackageNotifyMark);
    }

    /// <summary>
    /// Purchase counts are left out, so a package rebuilt from this JSON needs them from elsewhere.
    /// A key renamed here must be renamed in the constructor too.
    /// </summary>
    public JObject ToJson() => new()
    {
        ["ID"] = ID,
        ["Name"] = Name,
        ["Version"] = Version,
        ["Description"] = Desc,
        ["Status"] = (int)Status,
        ["Icon"] = Icon.ID,
        ["Sort"] = Sort,
        ["StartTime"] = TimeBegin,
        ["EndTime"] = TimeEnd,
        ["LimitType"] = (int)Type,
        ["TotalBuyTimes"] = TotalBuyTimes,
        ["Discount"] = Discount,
        ["VipLevel"] = NeedVip,
        ["CurrencyID"] = Currency.Data.ID,
        ["CurrencyAmount"] = Currency.Amount,
        ["AdvURL"] = AdvPic.URL,
        ["Items"] = JArray.From(Items, item => item.ToArray()),
        ["IsRead"] = IsRead,
    };

    public bool IsRead { get; private set; }

    public int HasBuyTimes
    {
        get => Type switch
        {
            MallPackageType.Normal or MallPackageType.Server => _HasBuyTimes,
            MallPackageType.Daily => Client.System.DailyValue[DailyKey].OptInt(0),
            _ => 0,
        };
        // The setter refreshes the mark, since the purchase that reaches the limit must put it
        // out.
        set
        {
            if (Type == MallPackageType.Daily)
                Client.System.DailyValue[DailyKey] = value;
            else
                _HasBuyTimes = value;
            CheckNotify();
        }
    }

    string DailyKey => $"Package_{ID}";
    static long Now => Client.System.NowTimeStamp;

    public bool IsNotLimited => TotalBuyTimes == 0;
    /// <summary>
    /// With a limit of 3, the third purchase sells the package out; a limit of 0 never does.
    /// </summary>
    public bool IsSoldOut => !IsNotLimited && HasBuyTimes >= TotalBuyTimes;
    public bool IsFree => Currency.Amount == 0;
    public bool IsRMB => Currency.Data.ItemType == ItemType.RMB;
    public bool IsForever => TimeEnd == 0;
    /// <summary>
    /// A sold-out Daily package stays on show because it can be bought again the next day; other
    /// types disappear.
    /// </summary>
    public bool IsShow => TimeBegin < Now && (IsForever || Now < TimeEnd) && (Type == MallPackageType.Daily || !IsSoldOut);
    public bool CanBuy => GetBuyState() == MallBuyState.CanBuy;

    /// <summary>
    /// Negative once the sale has ended, and meaningless when TimeEnd is 0, so check IsForever
    /// first.
    /// </summary>
    public TimeSpan LeftTime() => TimeSpan.FromSeconds(TimeEnd - Now);

    /// <summary>
    /// The first match wins, so the order decides what the player is told: a package that is both
    /// sold out and too expensive reports SoldOut. Real money has no balance to compare, so those
    /// packages are checked for a payable price and a payment in progress instead.
    /// </summary>
    public MallBuyState GetBuyState() =>
        IsSoldOut ? MallBuyState.SoldOut
        : !IsRMB && Currency.Data.NowAmount < Currency.Amount ? MallBuyState.NoCurrency
        : IsRMB && !Client.IAP.IsPayable(Currency.Amount) ? MallBuyState.PayNotEnabled
        : IsRMB && Client.IAP.PayPlugin.IsPaying ? MallBuyState.IsPaying
        : !IsForever && (Now < TimeBegin || Now > TimeEnd) ? MallBuyState.OutDate
        : Client.Me.VIPLevel < NeedVip ? MallBuyState.NeedVipLevel
        : !Client.Bag.IsBagRoomsEnough(Items) ? MallBuyState.NeedBagRoom
        : MallBuyState.CanBuy;

    public List<RewardItemInfo> GetRewards() => Items.ConvertAll(item => new RewardItemInfo(item));

    /// <param name="onDone">It is not called when the server refuses a purchase for a currency of the game.</param>
    public void Buy(Action<bool, List<RewardItemInfo>?> onDone)
    {
        // The state is checked again here, as it may have changed since the screen was drawn.
        if (!CanBuy)
            onDone(false, null);
        else if (IsRMB)
            _Pay(onDone);
        else
            _Buy(onDone);
    }

    void _Buy(Action<bool, List<RewardItemInfo>?> onDone) => Client.DataPack.Request("Mall", "BuyPackage", [ID], reply =>
    {
        var rewards = GetRewards();
        // The reply holds the new balance, the item amounts and the purchase count, in that order.
        // They are totals to set, not differences to add. All are applied before onDone, so the
        // caller sees the state after the purchase.
        Currency.Data.SetAmount(reply[0].AsInt(), null);
        Client.Bag.ApplyItemAmount(reply[1].GetArray(), rewards);
        HasBuyTimes = reply[2].AsInt();
        onDone(true, rewards);
    });

    void _Pay(Action<bool, List<RewardItemInfo>?> onDone) => Client.IAP.Pay(RequestOrder, paid =>
    {
        // A completed payment does not bring the items itself. GetPackageReward collects them,
        // updates HasBuyTimes and passes onDone null rewards if nothing has arrived.
        if (paid)
            Client.Mall.MallPackage?.GetPackageReward(onDone);
        else
            onDone(false, null);
    });

    public void RequestOrder(Action<bool, PayOrderReq?> onDone) =>
        Client.IAP.RequestOrder("Mall", "RequestPackageOrder", [ID], "[Client] MallPackage OrderID={0} Not Found!", onDone);

    public void CheckNotify() => NotifyMark.ChangeNotify(!IsRead && !IsSoldOut);

    public void Read()
    {
        if (IsRead)
            return;
        // IsRead must change first, because CheckNotify and SaveIndex both read it. Saving the
        // index keeps the mark from lighting again after the shelf is reloaded from the cache.
        IsRead = true;
        CheckNotify();
        Client.Mall.MallPackage?.SaveIndex();
    }

    /// <param name="onDone">It is called only for the last package of a list.</param>
    public void LoadPic(bool isLast, Action onDone) => AdvPic.LoadAsync(isLast ? onDone : null);
}
