namespace GameUI;

/// <summary>A row of a log: the date of a time stamp, an <see cref="IDayLog"/>, or nothing.</summary>
public abstract class DayLogItem : BaseLoopListItem
{
    public Text labTime;
    public Text labLog;
    public Text labDate;
    public SceneObject goTitle;
    public SceneObject goTip;
    public Color32 nameColor;

    public object? ob { get; private set; }

    /// <summary>Puts the date before the first entry of each day.</summary>
    /// <param name="isTall">The date takes two rows, its own and an empty one.</param>
    public static List<object?> WithDates(IEnumerable<IDayLog>? logs, bool isTall)
    {
        List<object?> rows = [];
        DateTime? shown = null;
        foreach (var log in logs ?? [])
        {
            var day = log.Time.ToDateTime().Date;
            if (day != shown)
                rows.AddRange(isTall ? [log.Time, null] : [log.Time]);
            shown = day;
            rows.Add(log);
        }
        return rows;
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        ob = obj;
        RefreshData();
    }

    public override void RefreshData()
    {
        goTitle.Active = ob is long;
        goTip.Active = ob is IDayLog;
        if (ob is long time)
            labDate.Value = $"{time.ToDateTime():M月d日}";
        if (ob is not IDayLog log)
            return;
        labTime.Value = $"【{log.Time.ToDateTime():HH:mm:ss}】";
        labLog.Value = log.GetDescription(UIData.Get16Color(nameColor));
    }
}
