/*
 * Reading TaskProgress also writes: the first read stores the entry time, a read on the right day
 * records that day, and a later one fails a task still in Doing. TotalDayChecker counts the same
 * day records through DayKey.
 */
namespace GameClient;

/// <summary>Met when it is read on the nth day since a condition of its store was first read. A missed day fails the task.</summary>
public sealed class DaySinceEnterChecker : TaskChecker
{
    const string EnterTime = "EnterTime";

    int day;

    public TaskInfo? Info { get; private set; }

    public override string ProgressStr => TaskProgress < TaskGoal ? "未签到" : "已签到";

    public override int TaskProgress
    {
        get
        {
            // A recorded day stays met, so this must come before the comparison that could fail
            // the task.
            if (GetStat<int>(DayKey(day)) is not 0 and var recorded)
                return recorded;
            var now = Client.System.NowTimeStamp;
            if (GetStat<long>(EnterTime) == 0)
                SetStat(EnterTime, now);
            // Both times are cut to the start of their day, so the entry day is 1 and the next day
            // 2, whatever the hour.
            var today = (DateTimeExt.GetDayStart(now) - DateTimeExt.GetDayStart(GetStat<long>(EnterTime))) / GameDay.Length + 1;
            if (today == day)
            {
                SetStat(DayKey(day), 1);
                return 1;
            }
            if (today > day && Info is { State: TaskState.Doing })
                Info.SetState(TaskState.Fail);
            return 0;
        }
    }

    public override void SetTaskParam(string? paramStr) => day = Numbers(paramStr, 1)[0];
    public override void OnInitTaskInfo(TaskInfo info, JObject json) => Info = info;

    internal static string DayKey(int day) => $"DaySinceEnter_{day}";
}
