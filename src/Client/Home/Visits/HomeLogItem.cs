namespace GameUI;

/// <summary>A line of the home's log: a date, an entry or a gap.</summary>
public sealed class HomeLogItem : BaseLoopListItem
{
    public Text labTime;
    public Text labLog;
    public Text labDate;
    public SceneObject goTitle;
    public SceneObject goTip;

    object? ob;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        ob = obj;
        RefreshData();
    }

    public override void RefreshData()
    {
        goTitle.Active = ob is long;
        goTip.Active = ob is HomeLog;
        if (ob is long day)
            labDate.Value = $"{day.ToDateTime():M月d日}";
        else if (ob is HomeLog log)
        {
            labTime.Value = $"【{log.Time.ToDateTime():HH\\:mm\\:ss}】";
            labLog.Value = log.GetDescription();
        }
    }
}
