namespace GameUI;

/// <summary>One place where an item can be won. A tap leads there.</summary>
public sealed class ItemGetWayListItem : BaseLoopListItem, IPointerClick
{
    public Image imgIcon;
    public Image imgGreenPoint;
    public Text txtName;

    IItemGetWay? info;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        SetData((IItemGetWay)obj!);
    }

    public void SetData(IItemGetWay _info)
    {
        info = _info;
        imgIcon.Sprite = AtlasManager.GetSprite(info.GetIcon());
        txtName.Value = info.GetName();
        Refresh();
    }

    public override void RefreshData() => Refresh();

    public void Refresh()
    {
        if (info != null)
            imgGreenPoint.Object.Active = info.ShowGreenPoint();
    }

    public void OnPointerClick(PointerEvent e)
    {
        // The board of such a fight can't be built again once another menu has replaced it.
        if (UI.Dialog.CurrentMenu is UIType.Menu_TrialsPlay or UIType.Menu_ArenaPlay or UIType.Menu_ConquestPlay or UIType.Menu_WorldBossPlay)
            TextTip.Show("请先离开战场");
        else
            info?.BtnClick();
    }
}
