namespace GameUI;

/// <summary>A cell in the list of an <see cref="EquipPiecePage"/>. A tap hands its piece to the page.</summary>
public abstract class EquipPieceItem : BaseLoopListItem, IPointerClick
{
    public CommonEquipIcon Icon;
    public SceneObject goIsEquip;
    public SceneObject goSelected;

    public EquipInfo info { get; private set; }

    protected abstract EquipPiecePage? Page { get; }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        info = (EquipInfo)obj!;
        RefreshData();
    }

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
