/*
 * The function, the red dot and the board that opens all follow from ShowType.
 */
namespace GameUI;

/// <summary>Opens the activity board on one group.</summary>
public sealed class ActivityName : ActivityEntry
{
    public ActivityShowType ShowType;

    /// <summary>
    /// Normal's function must be unlocked for every group; Normal then appears even with an empty
    /// list, while Welfare needs a listed activity.
    /// </summary>
    protected override bool IsOffered => Client.Activity.GetFunc(ActivityShowType.Normal) is { Unlocked: true }
        && (ShowType == ActivityShowType.Normal || Client.Activity.GetAllShowActivity(ShowType).Count > 0);

    public override SystemFunc? GetSystemFunc() => Client.Activity.GetFunc(ShowType);
    public override NotifyMark? GetNotifyMark() => Client.Activity.GetNotifyMark(ShowType);
    public override void Show() => ActivityBoard.Show(ShowType);
}
