/*
 * Shows one item that is waiting for room and holds whether it is chosen. A tap flips the choice
 * and reports it to the open dialog, which keeps the list and sets the ticks again.
 */
namespace GameUI;

/// <summary>An entry of <see cref="GetCacheItemDialog"/>. A tap chooses or drops it.</summary>
public sealed class CacheRewardListItem : Component, IPointerClick
{
    public CommonItemIcon Item;
    public SceneObject GoSelect;

    public ItemAmount info { get; private set; }
    public bool isSelect { get; private set; }

    public void OnSetItemData(ItemAmount info)
    {
        this.info = info;
        RefreshData();
    }

    public void RefreshData()
    {
        Item.SetItemIconData(info.Data, info.Amount, "x");
        // The dialog clears this starting tick once all entries are built.
        SetSelect(true, false);
    }

    /// <param name="isSend">Whether the dialog is told.</param>
    public void SetSelect(bool isSelect, bool isSend)
    {
        this.isSelect = isSelect;
        GoSelect.Active = isSelect;
        // The dialog calls back here with isSend false; reporting that too would make the two call
        // each other without end.
        if (!isSend || !GetCacheItemDialog.Instance)
            return;
        if (isSelect)
            GetCacheItemDialog.Instance.AddCacheItem(info);
        else
            GetCacheItemDialog.Instance.SubCacheItem(info);
    }

    public void OnPointerClick(PointerEvent e) => SetSelect(!isSelect, true);
}
