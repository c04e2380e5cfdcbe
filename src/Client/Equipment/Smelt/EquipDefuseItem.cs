/*
 * Tells a tap from a long press: pressing starts a delayed call that opens the tip, and releasing,
 * leaving or refilling the cell cancels it. The selection lives in DefusePage, so the cell only
 * asks for it and mirrors it.
 */
namespace GameUI;

/// <summary>A cell of <see cref="DefusePage"/>. A tap selects its piece, a long press opens the piece's tip.</summary>
public sealed class EquipDefuseItem : ListCell<EquipInfo>, IHoldable, IPointerLeave
{
    public SceneObject goSelected;
    public CommonEquipIcon icon;

    /// <summary>The seconds of a long press.</summary>
    public float delay = .5f;

    DelayedCall? longPress;

    bool isSelected => DefusePage.instance && DefusePage.instance.IsSelected(info);

    public override void OnSetItemData(int index, object? obj)
    {
        // A refilled cell holds another piece, and a press still pending would open the tip of
        // that one.
        CancelCallFunc();
        base.OnSetItemData(index, obj);
    }

    public override void RefreshData()
    {
        icon.SetItemIconData(info);
        goSelected.Active = isSelected;
    }

    public void OnPointerClick(PointerEvent e)
    {
        DefusePage.instance!.OnSelected(info, !isSelected);
        goSelected.Active = isSelected;
    }

    public void OnPointerDown(PointerEvent e) => longPress = CallLater(OnDown, delay);
    public void OnPointerUp(PointerEvent e) => CancelCallFunc();
    public void OnPointerLeave(PointerEvent e) => CancelCallFunc();
    public void CancelCallFunc() => longPress?.Cancel();

    public void OnDown()
    {
        Pointers.HasActed = true;
        EquipInfoTipDialog.Show(info);
    }
}
