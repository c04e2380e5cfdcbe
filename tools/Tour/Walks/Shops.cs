/*
 * Buys one ware in each unlocked shop and refreshes that shop by hand, then lets twelve hours pass
 * to see the stock renewed by the clock. Walk keeps the slot's data instead of its cell, so that
 * it can find the same ware again and check it after the purchase. BuyArtifact comes last, since
 * it replaces the player's whole bag on the server.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Buys in all six shops and renews them, by hand and by the clock.</summary>
sealed class Shops : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Tap("珍宝阁");
        guide.Expect<SellGoldItemDialog>();
        guide.Back();
        var board = guide.Expect<StoreBoard>();
        guide.Picture("Store");
        guide.Tap(guide.Cell<StoreItem>(cell => cell.info.IsSoldOut));
        guide.ExpectMessage("该物品已售罄");

        guide.Tap(guide.Cell<StoreItem>(cell => cell.info is { CanBuy: true, Data.Currency.ItemType: ItemType.RewardGold }));
        guide.Picture("Buy");
        // The first confirmation is refused and the dialog has to survive it, so that the second
        // can complete the purchase.
        guide.RefuseNext("Shop.Buy");
        guide.Tap("confirm");
        guide.Tap("confirm");
        guide.ExpectClosed<StoreBuyDialog>();

        foreach (var shop in Client.Shop.GetAllShops(unlockedOnly: true))
        {
            guide.Tap(shop.Data.Name_S);
            var slot = guide.Cell<StoreItem>(cell => cell.info.Shop == shop && cell.info.CanBuy).info;
            var held = slot.Data.Item.NowAmount;
            guide.Tap(guide.Cell<StoreItem>(cell => cell.info == slot));
            guide.Tap("confirm");
            // The slot sells out and the bag grows by the ware's amount: with 3 held and 2 per
            // purchase, 5 are expected.
            guide.Expect(() => slot.IsSoldOut && slot.Data.Item.NowAmount == held + slot.Data.ItemAmount);

            guide.Tap("refresh");
            guide.Tap("确定");
            // The count must be exactly 1, so no shop may have been refreshed by hand earlier that
            // day. The slot just sold out must be on sale again.
            guide.Expect(() => shop.TodayManualRefresh == 1 && !shop.OnSaleItems!.Exists(ware => ware.IsSoldOut));
        }
        guide.Expect(() => !Client.Shop.NotifyMark);
        guide.Picture("Glory");

        // The store still renews itself after the player has been in another menu, and closes the dialog of an old slot.
        MallPackageShopBoard.Show();
        guide.Expect<MallPackageShopBoard>();
        guide.Back();
        board = guide.Expect<StoreBoard>();
        guide.Tap(guide.Cell<StoreItem>(0));
        // Kept to compare with the list after the skip; a renewed store has to hold another list.
        // The buy dialog stays open meanwhile.
        var stock = board.info!.OnSaleItems;
        guide.SkipHours(12);
        guide.ExpectClosed<StoreBuyDialog>();
        guide.Expect(() => board.info.OnSaleItems != stock && Client.Shop.NotifyMark);

        BuyArtifact(guide);
    }

    /// <summary>A player who has only the coins of one shop finds an artifact there.</summary>
    static void BuyArtifact(Guide guide)
    {
        const int coin = 10400, shop = 4, ware = 4102;
        guide.OnServer(player =>
        {
            // Replaces the bag instead of adding to it: 900 of coin 10400 are all that is left in
            // it.
            player.State["Bag"] = new JsonObject { [$"{coin}"] = new JsonObject { ["ID"] = coin, ["Amount"] = 900 } };
            var stock = player.Notes["Shops"]![$"{shop}"]!;
            stock["Slots"]![0] = new JsonArray(ware, false, 0);
            stock["Time"] = player.Now;
        });
        guide.Tap("珍宝阁");
        // With nothing but that coin in the bag, a ware priced in gems leads to the offer to
        // recharge, which is declined.
        guide.Tap(guide.Cell<StoreItem>(cell => cell.info is { IsSoldOut: false, Data.Currency.ItemType: ItemType.Gem }));
        guide.Tap("confirm");
        guide.ExpectText("元宝不足，是否充值？");
        guide.Tap("取消");
        guide.Back();
        guide.Tap("登仙");
        var slot = guide.Cell<StoreItem>(cell => cell.info.Data.ID == ware).info;
        guide.Tap(guide.Cell<StoreItem>(cell => cell.info == slot));
        guide.Picture("Artifact");
        guide.Tap("confirm");
        guide.Expect(() => slot.IsSoldOut);
    }
}
