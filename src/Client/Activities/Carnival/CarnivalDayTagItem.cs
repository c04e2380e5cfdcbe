/*
 * Draws the tab of one day and, when switched on, has the board show that day or gives a tip if it
 * cannot be shown.
 */
namespace GameUI;

public sealed class CarnivalDayTagItem : Component
{
    public CommonRedPoint redPoint;
    public TextToggle toggle;
    public SceneObject goLock;

    CarnivalDayActivity? dayActivity;

    public void OnSetItemData(CarnivalDayActivity? day)
    {
        if (day is null)
            Log.Error(CarnivalActivityBoard.NoDay);
        dayActivity = day;
        SetItemData();
    }

    public void SetItemData()
    {
        if (dayActivity is not { } day)
            return;
        Object.Name = $"{day.Day}";
        redPoint.SetData(day.NotifyMark);
        toggle.Text = $"第{CommonUtil.GetChineseNum(day.Day)}天";
        // The lock follows the day's own start alone, while a click also needs a running carnival.
        goLock.Active = !day.IsBegin;
        toggle.Group = CarnivalActivityBoard.instance!.togDay;
        toggle.SetQuietly(CarnivalActivityBoard.showDay?.Day == day.Day);
    }

    public void RefreshData() => SetItemData();

    public void OnToggle(bool on)
    {
        if (!on)
            return;
        var board = CarnivalActivityBoard.instance!;
        if (dayActivity?.CanShow() == true)
            board.ShowDay(dayActivity);
        else
            TextTip.Show("活动未开启");
        // This runs after a refusal too, so the refused tab loses its mark and the shown day gets
        // it back.
        board.RefreshDays();
    }
}
