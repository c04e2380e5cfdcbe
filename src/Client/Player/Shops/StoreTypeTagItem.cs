/*
 * Enabled tabs enter themselves in a static list, so that a click on one can repaint the others.
 * Each tab keeps the shop type that the loop list hands it, and looks selected while that type
 * equals StoreBoard.ShowShopType.
 */
namespace GameUI;

/// <summary>The tab of one shop.</summary>
public sealed class StoreTypeTagItem : BaseLoopListItem, IPointerClick
{
    static readonly List<StoreTypeTagItem> list = [];

    public SceneObject goNormal;
    public SceneObject goSelected;
    public Text[] labName = [];
    public CommonRedPoint RedPoint;

    ShopType shopType = ShopType.Normal;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        list.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        list.Remove(this);
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        shopType = (ShopType)obj!;
        var shop = Client.Shop.GetShop(shopType)!;
        foreach (var label in labName)
            label.Value = shop.Data.Name_S;
        ApplyLook();
        RedPoint.SetData(shop.NotifyMark);
        Object.Name = $"{(int)shopType}";
    }

    void ApplyLook()
    {
        goSelected.Active = shopType == StoreBoard.ShowShopType;
        goNormal.Active = !goSelected.Active;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (shopType == StoreBoard.ShowShopType)
            return;
        // The board is told first, since ApplyLook compares with StoreBoard.ShowShopType;
        // repainted earlier, the tabs would still be judged by the previous shop.
        StoreBoard.instance!.ShowSelectType(shopType);
        foreach (var tab in list)
            tab.ApplyLook();
    }
}
