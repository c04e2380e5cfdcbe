/*
 * Entry to the notice dialog, offered while its function is unlocked and the list holds at least
 * one notice.
 */
namespace GameUI;

public sealed class NoticeName : ActivityEntry
{
    protected override bool IsOffered => IsUnlocked && Client.Activity.GetActivityList(ActivityType.Notice).Count > 0;

    public override SystemFunc? GetSystemFunc() => Client.Activity.GetFunc(ActivityType.Notice);
    public override NotifyMark? GetNotifyMark() => Client.Activity.NoticeNotifyMark;
    public override void Show() => NoticeDialog.Show();
}
