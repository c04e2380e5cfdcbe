/*
 * Counts purchases in ordinary and activity shops, but shows the task only while the normal shop's
 * function is unlocked.
 */
namespace GameClient;

public sealed class BuyItemChecker() : CountingChecker(EventEnum.Shop_BuyItem, EventEnum.ActivityShop_BuyItem)
{
    public override bool IsShow(TaskInfo taskInfo) => base.IsShow(taskInfo) && Client.Shop.GetShop(ShopType.Normal)?.GetFunc() is { Unlocked: true };
}
