/*
 * Buys from the slots of the activity shop, then renews the goods twice, once for gems and once by
 * letting hours pass. The order matters: slot 0 is bought first so that it can be found sold out
 * later, and each renewal is proved by buying it again. Slot finds a cell by its number, and Buy
 * handles free and paid goods alike.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Buys for nothing, gold, gems and money, renews the goods, and waits for the next renewal.</summary>
sealed class ActivityShops : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Expect(() => Client.ActivityShop.NotifyMark.IsNotify);
        guide.Tap("activityShop");
        guide.Expect<ActivityShopBoard>();
        Buy(guide, 0);
        Buy(guide, 1, "Ask");
        Buy(guide, 2);
        guide.Tap(Slot(guide, 3));
        guide.Tap("付款");
        guide.CloseRewards();
        guide.Expect(Slot(guide, 3).info!.IsSoldOut);
        guide.Picture("Heroes");
        guide.Tap(Slot(guide, 0));
        guide.ExpectMessage("该物品已售罄");
        guide.Tap(Slot(guide, 6));
        guide.Tap("查看特权");
        guide.ExpectText("VIP10特权");
        guide.Back();

        // Read before the renewal, which has to cost exactly 30 gems.
        var gems = Client.Me.Gem.Amount;
        guide.Tap("刷新");
        guide.Tap("确定");
        guide.Expect(() => Client.Me.Gem.Amount == gems - 30);
        Buy(guide, 0);

        guide.SkipHours(3);
        guide.ExpectText("今日21");
        Buy(guide, 0);
        guide.Tap("装备升阶");
        guide.ExpectText("今日18");
        guide.Picture("Smithy");
        guide.Expect(() => !Client.ActivityShop.NotifyMark);
        FollowSource(guide);
    }

    static void FollowSource(Guide guide)
    {
        // Taken while the board is open, because the item and the shop's name are needed after the
        // walk has left for the city.
        var slot = Slot(guide, 1).info!;
        guide.BackToCity();
        ItemInfoTipDialog.Show(slot.Item.Data);
        guide.Tap(guide.Cell<ItemGetWayListItem>(slot.Shop.Name));
        guide.Expect<ActivityShopBoard>();
    }

    static ActivityShopItem Slot(Guide guide, int slot) => guide.Cell<ActivityShopItem>(cell => cell.info?.Slot == slot);

    static void Buy(Guide guide, int slot, string? picture = null)
    {
        // Read before the tap, since buying can change the slot. Free goods skip the confirmation,
        // so waiting for its button would fail.
        var isFree = Slot(guide, slot).info!.IsFree;
        guide.Tap(Slot(guide, slot));
        if (picture != null)
            guide.Picture(picture);
        if (!isFree)
            guide.Tap("确定");
        guide.CloseRewards();
    }
}
