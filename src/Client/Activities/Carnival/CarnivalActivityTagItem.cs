/*
 * Fills a tab from its sub-activity and, when switched on, has the board show that sub-activity's
 * tasks.
 */
namespace GameUI;

/// <summary>The tab of a sub-activity.</summary>
public sealed class CarnivalActivityTagItem : ListCell<ActivityInfo?>
{
    public CommonRedPoint redPoint;
    public TextToggle toggle;

    public void UpdateInfo()
    {
        if (info is null)
            return;
        Object.Name = $"{info.ID}";
        redPoint.SetData(info.NotifyMark);
        toggle.Text = info.Title;
        toggle.Group = CarnivalActivityBoard.instance!.togActivity;
        // Compared by id and not by object, so the mark holds even when the carnival was built
        // anew.
        toggle.SetQuietly(CarnivalActivityBoard.showActivity?.ID == info.ID);
    }

    public override void RefreshData() => UpdateInfo();

    public void OnToggle(bool on)
    {
        if (on)
            CarnivalActivityBoard.instance!.ShowActivity(info);
    }
}
