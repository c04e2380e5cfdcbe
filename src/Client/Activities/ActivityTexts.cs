namespace GameUI;

static class ActivityTexts
{
    public static string Period(ActivityInfoBase activity) => $"活动时间：{activity.GetTimeDesc(ActivityTimeType.Normal)}";

    /// <summary>Counts down to the activity's end, also before its start.</summary>
    /// <param name="endless">The text for an activity without an end.</param>
    public static string TimeLeft(ActivityInfoBase activity, string endless = "永久活动")
    {
        if (activity.EndTime == 0)
            return endless;
        var left = TimeSpan.FromSeconds(activity.EndTime - Client.System.NowTimeStamp);
        return left < TimeSpan.Zero ? "已结束" : $"{left.Days:00}天 {left.Hours:00} : {left.Minutes:00} : {left.Seconds:00}";
    }
}
