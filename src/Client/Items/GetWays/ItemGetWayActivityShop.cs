/*
 * Leads to one activity shop and is named after that shop.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayActivityShop(ItemData data, ActivityShopInfo shop) : FuncGetWay("Activity.Shop")
{
    public readonly ItemData Data = data;
    public readonly ActivityShopInfo DroppedActivityShop = shop;

    public override string GetName() => DroppedActivityShop.Name;
    /// <summary>
    /// The mark needs a slot with this item that is not sold out; a null slot list gives false.
    /// </summary>
    public override bool ShowGreenPoint() => DroppedActivityShop.OnSaleItems?.Exists(slot => slot.Item.Data == Data && !slot.IsSoldOut) == true;

    protected override void Open() => ActivityShopBoard.Show(DroppedActivityShop);
}
