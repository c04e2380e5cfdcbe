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
        if (!FightGate.Pass(FightStep.GoElsewhere))
            return;
        UI.Dialog.Leave();
        info?.BtnClick();
    }
}
