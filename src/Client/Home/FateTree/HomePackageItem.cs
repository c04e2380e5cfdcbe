namespace GameUI;

/// <summary>An item to plant. It is locked while the tree is below its seed level.</summary>
public sealed class HomePackageItem : CommonPackageItem
{
    public Image imgLock;

    public void SetData(ItemAmount item, Action<ItemAmount>? OnClick, bool isUnlock)
    {
        SetData(item, OnClick);
        imgLock.Object.Active = !isUnlock;
        PlaxoGrey.SetGreyMaterail(itemIcon.sprIcon!, !isUnlock);
    }
}
