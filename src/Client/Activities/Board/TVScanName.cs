/*
 * Offers the TV scan activity as an entry, looking it up anew at each use, and opens it on the
 * activity board or shows a tip when there is none.
 */
namespace GameUI;

public sealed class TVScanName : ActivityEntry
{
    static ActivityInfo? Activity => Client.Activity.GetActivityByType(ActivityType.TVScan);

    protected override bool IsOffered => Activity is { IsShow: true };

    public override SystemFunc? GetSystemFunc() => null;
    public override NotifyMark? GetNotifyMark() => Activity?.NotifyMark;

    public override void Show()
    {
        if (Activity is null)
            TextTip.Show("未获取到活动信息");
        else
            ActivityBoard.Show(Activity);
    }
}
