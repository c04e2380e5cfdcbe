/*
 * Opens StoreBoard on one shop type, which also completes the key given to FuncGetWay.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayShop(ItemData data, ShopType type) : FuncGetWay("Shop." + type)
{
    public readonly ItemData Data = data;
    public readonly ShopType Type = type;

    /// <summary>
    /// A missing shop or item list makes the chain null, and null == true is false.
    /// </summary>
    public override bool ShowGreenPoint() =>
        Client.Shop.GetShop(Type)?.OnSaleItems?.Exists(slot => slot.Data.Item.ID == Data.ID && !slot.IsSoldOut) == true;

    protected override void Open() => StoreBoard.Show(Type, false);
}
