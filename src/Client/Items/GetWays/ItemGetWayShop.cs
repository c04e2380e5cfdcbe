namespace GameClient;

public sealed class ItemGetWayShop(ItemData data, ShopType type) : FuncGetWay("Shop." + type, "StoreBoard")
{
    public readonly ItemData Data = data;
    public readonly ShopType Type = type;
}
