namespace GameUI;

/// <summary>A cell in the list of an <see cref="EquipPiecePage"/>. A tap hands its piece to the page.</summary>
public abstract class EquipPieceItem : ListCell<EquipInfo>, IPointerClick
{
    public CommonEquipIcon Icon;
    public SceneObject goIsEquip;
    public SceneObject goSelected;

    protected abstract EquipPiecePage? Page { get; }

    public override void RefreshData()
    {
        goIsEquip.Active = info.IsBind;
        goSelected.Active = Page && Page.info == info;
        Icon.SetItemIconData(info);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (Page)
            Page.SetData(info);
    }
}
