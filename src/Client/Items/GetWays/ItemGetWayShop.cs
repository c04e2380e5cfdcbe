using GameUI;

namespace GameClient;

public sealed class ItemGetWayShop(ItemData data, ShopType type) : FuncGetWay("Shop." + type)
{
    public readonly ItemData Data = data;
    public readonly ShopType Type = type;

    // TODO(shops): StoreBoard.Show(Type); show the green dot while the shop has an offer of Data that is not sold out
    protected override void Open() => ScreenButton.Open("StoreBoard", "Shop." + Type);
}
