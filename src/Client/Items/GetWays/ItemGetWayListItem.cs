/*
 * Binds one IItemGetWay to a list row and forwards a tap to it. SetData stores the way and fills
 * icon and name, then calls Refresh for the parts that can change later: dot, lock text and grey.
 */
namespace GameUI;

/// <summary>One place where an item can be won. A tap leads there.</summary>
public sealed class ItemGetWayListItem : BaseLoopListItem, IPointerClick
{
    public Image imgIcon;
    public Image imgGreenPoint;
    public Text txtName;
    public Text txtGo;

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
        // Until SetData runs there is no way to show, and the widgets stay as they are.
        if (info == null)
            return;
        imgGreenPoint.Object.Active = info.ShowGreenPoint();
        txtGo.Value = info.IsLocked ? "未开启" : "前往";
        PlaxoGrey.SetGreyMaterail(imgIcon, info.IsLocked);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!FightGate.Pass(FightStep.GoElsewhere))
            return;
        // Comes before BtnClick, so that Leave acts on the dialogs open now and not on the screen
        // the way opens.
        UI.Dialog.Leave();
        info?.BtnClick();
    }
}
