/*
 * Entry to the first recharge dialog, offered while the function is unlocked and the activity
 * exists with rewards still to be taken.
 */
namespace GameUI;

public sealed class FirstRechargeName : ActivityEntry
{
    static ActivityInfo? Activity => Client.Activity.GetActivityByType(ActivityType.FirstPay);

    protected override bool IsOffered => Activity is { IsGetAllRewards: false } && IsUnlocked;

    public override SystemFunc? GetSystemFunc() => Client.Activity.GetFunc(ActivityType.FirstPay);
    public override NotifyMark? GetNotifyMark() => Activity?.NotifyMark;
    public override void Show() => FirstRechargeDialog.Show();
}
