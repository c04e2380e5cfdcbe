/*
 * Sells the packages of MallPackage.All, for items of the bag or for money. BuyPackage pays and
 * delivers in one call, while a money purchase is first ordered and, once paid, delivered by
 * GetPackageReward. QueryPackage sends the client only what differs from its shelf, and first
 * mails paid orders that were not collected. Purchases are counted by package, in a store and
 * under a key that fit its kind of limit.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class MallModule
{
    const string Function = "Activity.MallPackage";

    /// <summary>The client describes its shelf as [[id, version] …]. Returns [what is new, changed or gone, how often each was bought].</summary>
    public object?[] QueryPackage(JsonArray? known)
    {
        // Comes first so that the counts returned below include what is mailed here.
        MailUncollected();
        // Repeated IDs would make ToDictionary throw, so the first pair of each ID counts. Null
        // stands for an empty shelf.
        var held = (known ?? []).DistinctBy(pair => pair.At(0).Int()).ToDictionary(pair => pair.At(0).Int(), pair => pair.At(1).Int());
        // Below the opening level the shelf is empty, so whatever the client still holds is
        // reported as gone.
        var shelf = Me.Level < Tables.OpeningLevel(Function) ? [] : MallPackage.All;
        // A package that the client doesn't know counts as version 0, which differs from the 1 of
        // a plain package.
        var changes = shelf.Where(package => held.GetValueOrDefault(package.ID) != Version(package))
            .ToDictionary(package => package.ID.Key(), object? (package) => Describe(package));
        foreach (var gone in held.Keys.Except(shelf.Select(package => package.ID)))
            changes[gone.Key()] = null;
        return [changes, shelf.ToDictionary(package => package.ID.Key(), Bought)];
    }

    /// <summary>[what is left of the currency, changes, purchases]</summary>
    public object?[] BuyPackage(int id)
    {
        // OnSale makes all its checks before anything is paid.
        var package = OnSale(id, forMoney: false);
        Pay(package.Price.Item, package.Price.Amount);
        Give(package.Items);
        return [Amount(package.Price.Item), Changes(), CountPurchase(package)];
    }

    /// <summary>[row of the table IAP, number of the order, price, extra data for the platform]</summary>
    public object?[] RequestPackageOrder(int id)
    {
        var package = OnSale(id, forMoney: true);
        var row = OrderRow(OrderType.MallPackage, package.Price.Amount);
        // With a limit of 3 and 1 bought, 2 are left; null stands for no limit.
        var (number, price) = PlaceOrder(row, goods: new() { ["Package"] = id }, left: package.Limit > 0 ? package.Limit - Bought(package) : null);
        return [row.ID, number, price, Nothing];
    }

    /// <summary>[[[package, purchases] …], changes]</summary>
    public object?[] GetPackageReward()
    {
        List<long[]> delivered = [];
        foreach (var order in TakePaidOrders(OrderType.MallPackage))
        {
            // FindPackage skips the checks of OnSale, so a paid order is delivered even if the
            // limit has been reached since.
            var package = FindPackage(order.Goods["Package"].Int());
            Give(package.Items);
            Give(ItemKind.VipExp, order.VipExp);
            delivered.Add([package.ID, CountPurchase(package)]);
        }
        return [delivered, Changes()];
    }

    /// <summary>A client collects a package only right after paying, so one that ended in between gets it by letter.</summary>
    void MailUncollected()
    {
        // Takes from the same paid orders as GetPackageReward, so an order goes out by whichever
        // call comes first.
        foreach (var order in TakePaidOrders(OrderType.MallPackage))
        {
            var package = FindPackage(order.Goods["Package"].Int());
            CountPurchase(package);
            // VIP experience travels as an item of the letter, so it is gained along with the
            // goods.
            SendLetter(Me, $"{package.Name}已送到", "万里金", "客官付了钱就匆匆走了，货给您包好送来，请查收。",
                [.. package.Items, new(Tables.ItemOf(ItemKind.VipExp), order.VipExp)]);
        }
    }

    static MallPackage FindPackage(int id) => Array.Find(MallPackage.All, package => package.ID == id) ?? throw new Refusal(ShopCode.NoSuchPackage);

    MallPackage OnSale(int id, bool forMoney)
    {
        var package = FindPackage(id);
        // Reads as (price is money) != forMoney, so it refuses a money package in BuyPackage and
        // any other in RequestPackageOrder.
        if (package.Price.Item == MallPackage.Money != forMoney)
            Fail(Code.BadRequest);
        RequireFunction(Function);
        if (package.Limit > 0 && Bought(package) >= package.Limit)
            Fail(ShopCode.SoldOut);
        if (Me.VipLevel < package.Vip)
            Fail(ShopCode.NeedsVip);
        return package;
    }

    /// <summary>What is sold anew has a new version, so that the red dot of each day's gift shines again.</summary>
    int Version(MallPackage package) =>
        package.IsWeekly ? (int)(Me.Day.WeekStart / GameDay.Length)
        : package.LimitType == MallPackage.Limits.Daily ? (int)(Me.Day.Start / GameDay.Length)
        : 1;

    /// <summary>
    /// Must use the same store and key as CountPurchase, or limits would not see the purchases.
    /// </summary>
    long Bought(MallPackage package) => Purchases(package)[PurchaseKey(package)].Long();
    long CountPurchase(MallPackage package) => Purchases(package).Count(PurchaseKey(package));

    /// <summary>
    /// The week's number in the key starts a weekly package at zero each week, as in
    /// Package_7_2800. Daily ones need none, since their count lies in Me.Today.
    /// </summary>
    string PurchaseKey(MallPackage package) => package.IsWeekly ? $"Package_{package.ID}_{Version(package)}" : $"Package_{package.ID}";

    /// <summary>
    /// A server limit is counted in a shared object, so players use up one stock together; other
    /// counts belong to the player.
    /// </summary>
    JsonObject Purchases(MallPackage package) => package.LimitType switch
    {
        MallPackage.Limits.Daily => Me.Today,
        MallPackage.Limits.Server => World.Shared(Me.ID, "MallPackages"),
        _ => Me.Notes.Object("MallPackages"),
    };

    object Describe(MallPackage package)
    {
        const int timeLimit = 1;
        const int hotSale = 2;
        // Hot goes before weekly, so a package that is both has the status 2. Sort is the place in
        // MallPackage.All, so moving an entry there changes it.
        return new
        {
            package.ID,
            Version = Version(package),
            package.Name,
            package.Description,
            Icon = package.ID,
            Status = package.IsHot ? hotSale : package.IsWeekly ? timeLimit : 0,
            LimitType = (int)package.LimitType,
            Sort = Array.IndexOf(MallPackage.All, package),
            StartTime = package.IsWeekly ? Me.Day.WeekStart - 1 : 0,
            EndTime = package.IsWeekly ? Me.Day.WeekStart + 7 * GameDay.Length : 0,
            TotalBuyTimes = package.Limit,
            package.Discount,
            VipLevel = package.Vip,
            package.Items,
            CurrencyID = package.Price.Item,
            CurrencyAmount = package.Price.Amount,
            AdvURL = package.Picture == null ? "" : $"/picture/{package.Picture}",
            IsRead = package.Price.Amount > 0, // Only a gift lights the red dot.
        };
    }
}
