/*
 * Derives both progress and visibility from the current hour, and rechecks on a timer while
 * enabled, since no event is listed for the passing of time.
 */
namespace GameClient;

/// <summary>Met during some hours of each day. The parameter is "shown from|met from|until".</summary>
public sealed class DailyTimeChecker : TaskChecker
{
    const float CheckInterval = 2;

    int showTime;
    int startTime;
    int endTime;

    static int Hour => Client.System.NowTime.Hour;

    /// <summary>
    /// The end hour is exclusive: with "10|12|14" the task is listed from 10, met at 12 and 13, and
    /// gone at 14. Start must be below end, as hours do not wrap past midnight.
    /// </summary>
    public override int TaskProgress => Hour >= startTime && Hour < endTime ? 1 : 0;
    public override string ProgressStr => Hour > endTime ? "时间已过" : TaskProgress < TaskGoal ? "时间未到" : "可领取";

    public override void SetTaskParam(string? paramStr)
    {
        var numbers = Numbers(paramStr, 3);
        showTime = numbers[0];
        startTime = numbers[1];
        endTime = numbers[2];
    }

    public override bool IsShow(TaskInfo taskInfo) => base.IsShow(taskInfo) && Hour >= showTime && Hour < endTime;

    protected override void OnEnable() => Client.Timer.AddUpdateTimer(CheckInterval, Update);
    /// <summary>
    /// Must name the same interval and method as OnEnable.
    /// </summary>
    protected override void OnDisable() => Client.Timer.RemoveUpdateTimer(CheckInterval, Update);

    void Update() => Check();
}
