/*
 * Binding a cell stores its activity in info, and the picture, the selection frame, the red dot
 * and a click all go by that field.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>An activity's icon and title, in the board's list and in the list of an item's sources.</summary>
public sealed class ActivityItem : BaseLoopListItem, IPointerClick, IWorth
{
    public CommonRedPoint redPoint;
    public RawImage imgIcon;
    public Image imgSelect;
    public Text txtName;

    public ActivityInfoBase? info { get; private set; }

    /// <summary>A press on the activity that is open already does nothing.</summary>
    FirstChoice.Worth? IWorth.Worth => imgSelect.Object.Active ? FirstChoice.Worth.Aside : null;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        SetItemData(obj as ActivityInfoBase);
    }

    public void SetItemData(ActivityInfoBase? activity)
    {
        if (activity is null)
        {
            Log.Error("======= 无活动信息 ======");
            return;
        }
        info = activity;
        // The condition holds only while the cell still has this activity, as it may be given
        // another before the picture arrives.
        imgIcon.Download(activity.IconPic, () => info == activity);
        txtName.Value = activity.Title;
        Object.Name = $"{activity.ID}";
        RefreshData();
    }

    public override void RefreshData()
    {
        // Outside a board, as in the list of an item's sources, no cell is marked, not even the
        // activity that is open.
        imgSelect.Object.Active = Object.GetAbove<ActivityBoard>() && ActivityBoard.CurrentInfo == info;
        redPoint.SetData(info?.NotifyMark);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info is null)
            return;
        // Show takes care of menus and dialogs; a board that exists already just switches its
        // selection.
        if (!ActivityBoard.instance || UI.Dialog.CurrentDialog == UIType.Dialog_GetWayActivityList)
            ActivityBoard.Show(info);
        else
            ActivityBoard.instance.SetData(info);
    }
}
