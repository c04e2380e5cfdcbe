/*
 * Ties a bag piece to a list row; the button later hands card.info to the open SelectEquipDialog.
 */
namespace GameUI;

/// <summary>A row of <see cref="SelectEquipDialog"/>.</summary>
public sealed class SelectEquipListItem : BaseLoopListItem
{
    public EquipInfoRecommdItem card;
    public Button btnSelect;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is not EquipInfo piece)
            return;
        Object.Name = piece.ReadID;
        card.SetData(piece);
        // Greys the button of a piece already picked; the refusal itself happens in SelectEquip.
        PlaxoGrey.SetGreyMaterail(btnSelect.Object.GetBelow<Image>(hidden: true)!, SelectEquipDialog.instance!.IsSelected(piece));
    }

    public void BtnSelect()
    {
        // CheckCanIntensify has a say only while an IntensifyPage exists.
        if (!IntensifyPage.Instance || IntensifyPage.CheckCanIntensify(card.info!))
            SelectEquipDialog.instance!.SelectEquip(card.info!);
    }
}
