using Server.Game;

namespace Server.Modules;

/// <summary>The activity shops. A player's stock holds one offer from each of the file's slots, drawn anew at each renewal.</summary>
sealed class ActivityShopModule : Module
{
    const string Folder = "ActivityShop";

    /// <summary>[shops that are new, changed (a description) or gone (null)]</summary>
    /// <param name="held">[id, version] of each shop that the client has.</param>
    public object?[] QueryShop(JsonArray held)
    {
        MailUncollected();
        var changes = held.DistinctBy(entry => entry.At(0).Int()).ToDictionary(entry => entry.At(0).Int(), JsonObject? (_) => null);
        foreach (var round in World.Schedule.Of(Folder, Me).Where(round => round.IsRunning))
        {
            if (held.Any(entry => entry.At(0).Int() == round.ID && entry.At(1).Int() == round.Version))
            {
                changes.Remove(round.ID);
                continue;
            }
            var description = changes[round.ID] = round.Describe();
            description.Remove("Slots");
        }
        return [changes];
    }

    public object?[] GetLastRefreshTime(int shop) => [World.Schedule.Running(Folder, Me, shop).Progress["Renewed"].Long()];

    /// <summary>[slots, time of the last renewal]</summary>
    public object?[] GetShopItem(int shop)
    {
        var round = Open(shop);
        if (IsDue(round))
            Restock(round);
        return [Lines(round), round.Progress["Renewed"].Long()];
    }

    /// <summary>[what is left of the currency, slots]</summary>
    public object?[] RefreshShopItem(int shop)
    {
        var round = Open(shop);
        var currency = round.File["CurrencyID"].Int();
        Pay(currency, round.File["CurrencyAmount"].Long());
        Restock(round);
        return [Amount(currency), Lines(round)];
    }

    /// <summary>[what is left of the currency, changes, purchases]</summary>
    public object?[] Buy(int shop, int slot)
    {
        var offer = OnSale(Open(shop), slot, forMoney: false);
        var (currency, price) = new Pair(offer["Price"]);
        Pay(currency, price);
        object left = currency == Tables.ItemOf(ItemKind.Gold) ? Me.Gold.Now : Amount(currency);
        Give([new Pair(offer["Item"])]);
        return [left, Changes(), offer.Count("Bought")];
    }

    /// <summary>[row of the table IAP, number of the order, price, extra data for the platform]</summary>
    public object?[] RequestOrder(int shop, int slot)
    {
        var round = Open(shop);
        var offer = OnSale(round, slot, forMoney: true);
        var row = OrderRow(OrderType.ActivityShop, new Pair(offer["Price"]).Amount);
        long? left = offer["Limit"].Int() > 0 ? offer["Limit"].Int() - offer["Bought"].Int() : null;
        var goods = new JsonObject
        {
            ["Shop"] = shop,
            ["Slot"] = slot,
            ["Stocked"] = round.Progress["Renewed"].Long(),
            ["Item"] = offer["Item"]!.DeepClone(),
        };
        var (number, price) = PlaceOrder(row, goods: goods, left: left);
        return [row.ID, number, price, Nothing];
    }

    /// <summary>[goods, changes]</summary>
    public object?[] GetReward()
    {
        List<Pair> goods = [];
        foreach (var order in TakePaidGoods())
        {
            goods.AddRange(Give([GoodsOf(order)]));
            Give(ItemKind.VipExp, order.VipExp);
        }
        return [goods, Changes()];
    }

    /// <summary>A client collects goods only right after paying, so one that ended in between gets them by letter.</summary>
    void MailUncollected()
    {
        foreach (var order in TakePaidGoods())
            SendLetter(Me, "货物已送到", "万里金", "客官付了钱就匆匆走了，货给您包好送来，请查收。",
                GoodsOf(order), new(Tables.ItemOf(ItemKind.VipExp), order.VipExp));
    }

    List<PaidOrder> TakePaidGoods() => TakePaidOrders(order => order.Goods.ContainsKey("Shop"));

    /// <summary>Counts a purchase. The order carries its item, so that what is paid is delivered even after the shop has closed.</summary>
    Pair GoodsOf(PaidOrder order)
    {
        var round = World.Schedule.Of(Folder, Me).FirstOrDefault(round => round.ID == order.Goods["Shop"].Int());
        // Something else may lie in the slot by now.
        if (round is not null && round.Progress["Renewed"].Long() == order.Goods["Stocked"].Long())
            (round.Progress["Stock"].At(order.Goods["Slot"].Int()) as JsonObject)?.Count("Bought");
        return new(order.Goods["Item"]);
    }

    /// <summary>Only tells the count: <see cref="GetReward"/> counts a purchase, so that no client can leave it out.</summary>
    public object?[] SetBuyTimes(int shop, int slot) => [Offer(Open(shop), slot)["Bought"].Long()];

    Round Open(int shop)
    {
        RequireFunction("Activity.Shop");
        return World.Schedule.Running(Folder, Me, shop);
    }

    /// <summary>A renewal in the future is one by a wrong clock.</summary>
    bool IsDue(Round round) =>
        round.Progress["Renewed"].Long() is var renewed && (renewed < GameDay.LatestOf(round.File["RefreshTime"].Text(), Now) || renewed > Now);

    void Restock(Round round)
    {
        round.Progress["Stock"] = new JsonArray([.. round.File.List("Slots").Select(offers => offers![Chance.Next(offers.AsArray().Count)]!.DeepClone())]);
        round.Progress["Renewed"] = Now;
    }

    static JsonObject Offer(Round round, int slot) =>
        round.Progress.List("Stock").ElementAtOrDefault(slot) as JsonObject ?? throw new Refusal(Code.BadRequest, $"no slot {slot}");

    JsonObject OnSale(Round round, int slot, bool forMoney)
    {
        if (IsDue(round))
            Fail(ShopCode.StockRenewed);
        var offer = Offer(round, slot);
        if (new Pair(offer["Price"]).Item == Tables.ItemOf(ItemKind.Money) != forMoney)
            Fail(Code.BadRequest);
        if (offer["Limit"].Int() > 0 && offer["Bought"].Int() >= offer["Limit"].Int())
            Fail(ShopCode.SoldOut);
        if (Me.VipLevel < offer["Vip"].Int())
            Fail(ShopCode.NeedsVip);
        return offer;
    }

    static List<long[]> Lines(Round round) => [.. round.Progress.List("Stock").Select(offer => new[]
    {
        offer!["Item"].At(0).Long(),
        offer["Item"].At(1).Long(),
        offer["Tag"].Long(),
        offer["Discount"].Long(),
        offer["Limit"].Long(),
        offer["Price"].At(0).Long(),
        offer["Price"].At(1).Long(),
        offer["Bought"].Long(),
        offer["Vip"].Long(),
    })];
}
