/*
 * Draws one bag's tab and reports taps by index through OnClick. OnSetItemData binds the bag, and
 * each change of an item's amount makes the tab check again whether that bag is full.
 */
namespace GameUI;

/// <summary>The tab of one bag, with a mark while that bag is full.</summary>
public sealed class PackageTypeTagItem : BaseLoopListItem, IPointerClick
{
    public SceneObject goNormal;
    public SceneObject goSelected;
    public SceneObject goFull;
    public Text[] labName = [];

    /// <summary>Gets the index of the tab.</summary>
    public Action<int>? OnClick;

    BagInfo? bagInfo;

    public bool isSelect { get; private set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Client.EventMgr.Listen(this, OnAmountChange, EventEnum.Item_AmountChange);
    }

    void OnAmountChange(EventEnum type, params object[] args) => RefreshFull();

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        bagInfo = (BagInfo)obj!;
        foreach (var label in labName)
            label.Value = bagInfo.Data.Name;
        RefreshFull();
    }

    /// <summary>
    /// Before a bag is bound the pattern fails on null, so an amount event that arrives early just
    /// hides the mark.
    /// </summary>
    public void RefreshFull() => goFull.Active = bagInfo is { RemainRoom: < 1 };

    public void SetSelect(bool value)
    {
        isSelect = value;
        goNormal.Active = !value;
        goSelected.Active = value;
    }

    public void OnPointerClick(PointerEvent e)
    {
        // A tap on the selected tab is ignored, so OnClick fires only when the selection moves
        // here.
        if (isSelect)
            return;
        SetSelect(true);
        OnClick?.Invoke(itemIndex);
    }
}
