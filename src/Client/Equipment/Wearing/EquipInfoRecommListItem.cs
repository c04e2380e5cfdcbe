/*
 * Shows one candidate piece; the dialog above it supplies the tap callback and the button's
 * action.
 */
namespace GameUI;

/// <summary>A row of <see cref="EquipInfoListDialog"/>.</summary>
public sealed class EquipInfoRecommListItem : BaseLoopListItem, IPointerClick
{
    public EquipInfoRecommdItem item;
    public Action<EquipInfo>? OnClick;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is not EquipInfo piece)
            return;
        item.SetData(piece);
        Object.Name = piece.ReadID;
        // Bind chooses the button by the slot: 比较 if it holds a piece, 装备 if empty.
        Object.GetAbove<EquipInfoListDialog>(hidden: true)!.Bind(this);
    }

    public void OnPointerClick(PointerEvent e) => OnClick?.Invoke(item.info!);
}
