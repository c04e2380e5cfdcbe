namespace GameUI;

/// <summary>An entry of <see cref="ChestItemListDialog"/>.</summary>
public sealed class ChestItemListItem : AltarRewardListItem
{
    public void SetData(ItemData data) => SetItemData(data);
}
