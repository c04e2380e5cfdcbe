/*
 * Compares the current month and day with the parameter and ignores the year, so nothing is
 * recorded and progress returns to 0 when the date passes.
 */
namespace GameClient;

/// <summary>Met on the date "month,day" in the parameter.</summary>
public sealed class AtDateChecker : TaskChecker
{
    int m;
    int d;

    public override int TaskProgress => Client.System.CurrentMonth == m && Client.System.CurrentDay == d ? 1 : 0;
    public override string ProgressStr => TaskProgress < TaskGoal ? "未签到" : "已签到";

    public override void SetTaskParam(string? paramStr)
    {
        // "10,1" gives m = 10 and d = 1.
        var numbers = Numbers(paramStr, 2, ',');
        m = numbers[0];
        d = numbers[1];
    }
}
