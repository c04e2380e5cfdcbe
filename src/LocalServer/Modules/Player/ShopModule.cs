using Server.Game;

namespace Server.Modules;

/// <summary>Each player's stock of a shop is drawn from its catalogue, anew at set hours and on demand.</summary>
sealed class ShopModule : Module
{
    // A slot is [ware, sold out, discount].
    const int Ware = 0;
    const int Sold = 1;

    static readonly string[] Types = ["", "Normal", "Arena", "Guild", "Conquest", "Mine", "Glory"];

    /// <summary>Two wares of the first shop are sold already.</summary>
    protected internal override void OnGrown()
    {
        var slots = Renew(Tables["Shop"][0]);
        slots[3]![Sold] = true;
        slots[10]![Sold] = true;
    }

    public object?[] GetLastRefreshTime(int shop) => [Stock(Find(shop))["Time"].Long()];

    public object?[] GetShopItem(int shop)
    {
        var row = Open(shop);
        if (IsDue(row))
            Renew(row);
        return [Stock(row)["Slots"], Me.Today[RefreshKey(row)].Long(), Stock(row)["Time"].Long()];
    }

    public object?[] RefreshShopItem(int shop)
    {
        var row = Open(shop);
        var currency = row.Int("RefreshCurrency");
        var doublings = Me.Today[RefreshKey(row)].Long() / row.Long("RefreshCost_b");
        Pay(currency, (long)(row.Long("RefreshCost_a") * Math.Pow(2, doublings)));
        return [Amount(currency), Renew(row), Me.Today.Count(RefreshKey(row))];
    }

    /// <summary>[the currency after paying, changes]</summary>
    public object?[] Buy(int shop, int index)
    {
        var row = Open(shop);
        if (IsDue(row))
            Fail(ShopCode.StockRenewed);
        if (index < 0 || Stock(row)["Slots"].At(index) is not { } slot || Tables["ShopItem"].Find(slot[Ware].Int()) is not { } ware)
            throw new Refusal(Code.BadRequest, $"no slot {index}");
        if (slot[Sold].Is())
            Fail(ShopCode.SoldOut);

        var currency = ware.Int("CurrencyID");
        Pay(currency, ware.Long("CurrencyAmount"));
        Give(ware.Int("ItemID"), ware.Long("ItemAmount"));
        slot[Sold] = true;
        object?[] purse = currency == Tables.ItemOf(ItemKind.Gold) ? Me.Gold.Now : [currency, Amount(currency)];
        return [purse, Changes()];
    }

    Row Find(int shop) => Tables["Shop"].Find(shop) ?? throw new Refusal(Code.BadRequest, $"no shop {shop}");

    Row Open(int shop)
    {
        var row = Find(shop);
        RequireFunction($"Shop.{Types[row.Int("ShopType")]}");
        return row;
    }

    JsonObject Stock(Row shop) => Me.Notes.Object("Shops").Object(shop.Key);

    static string RefreshKey(Row shop) => $"Shop_{shop.ID}_ManualRefresh";

    bool IsDue(Row shop) => Stock(shop)["Time"].Long() < GameDay.LatestOf(shop.Text("AutoRefresh"), Now);

    JsonArray Renew(Row shop)
    {
        var catalogue = Tables["ShopItem"].Where(ware => ware.Int("ShopID") == shop.ID && ware.Has("ItemID") && !IsOwned(ware.Int("ItemID"))).ToArray();
        var kept = catalogue.Where(ware => IsAlwaysOnSale(shop, ware)).ToArray();
        var others = catalogue.Except(kept).ToArray();
        Chance.Shuffle(others);
        var slots = new JsonArray([.. kept.Concat(others).Take(shop.Int("Slot")).OrderBy(ware => ware.ID)
            .Select(ware => new JsonArray(ware.ID, false, Discount(ware, catalogue)))]);
        Stock(shop)["Slots"] = slots;
        Stock(shop)["Time"] = Now;
        return slots;
    }

    /// <summary>Players who run out of tickets for an altar are sent to the first shop.</summary>
    bool IsAlwaysOnSale(Row shop, Row ware) =>
        shop.ID == Tables["Shop"][0].ID && Tables["Altar"].Any(altar => altar.Int("CurrencyID") == ware.Int("ItemID"));

    /// <summary>An avatar is worth buying only once.</summary>
    bool IsOwned(int item) => Tables["Item"].Find(item)!.Int("ItemType") == (int)ItemKind.SpecialHeadIcon && Amount(item) > 0;

    /// <summary>A ware is reduced when the catalogue also has its item at a higher price a piece. Returns tenths, or 0.</summary>
    static int Discount(Row ware, Row[] catalogue)
    {
        var full = catalogue.Where(other => other.Int("ItemID") == ware.Int("ItemID") && other.Int("CurrencyID") == ware.Int("CurrencyID")).Max(PerPiece);
        return (int)Math.Round(10 * PerPiece(ware) / full) % 10;

        static double PerPiece(Row row) => row.Number("CurrencyAmount") / row.Number("ItemAmount");
    }
}
