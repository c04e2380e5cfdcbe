namespace GameClient;

/// <summary>How many of the first days <see cref="DaySinceEnterChecker"/> has recorded in the same store.</summary>
public sealed class TotalDayChecker : TaskChecker
{
    int day;

    public override int TaskProgress => Enumerable.Range(1, Math.Max(day, 0)).Count(n => GetStat<int>(DaySinceEnterChecker.DayKey(n)) > 0);

    public override void SetTaskParam(string? paramStr) => day = Numbers(paramStr, 1)[0];
}
