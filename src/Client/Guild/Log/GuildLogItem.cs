namespace GameUI;

/// <summary>A row of the log: a date (a time stamp), an entry, or nothing.</summary>
public sealed class GuildLogItem : BaseLoopListItem
{
    public SceneObject goTitle;
    public Text labDate;
    public SceneObject goTip;
    public Text labTime;
    public Text labLog;
    public Color32 nameColor;

    object? ob;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        SetItemData(obj);
    }

    public override void RefreshData() => SetItemData(ob);

    public void SetItemData(object? data)
    {
        ob = data;
        goTitle.Active = data is long;
        goTip.Active = data is GuildLog;
        if (data is long time)
            labDate.Value = $"{time.ToDateTime():M月d日}";
        if (data is not GuildLog log)
            return;
        labTime.Value = $"【{log.Time.ToDateTime():HH:mm:ss}】";
        labLog.Value = log.GetDescription(UIData.Get16Color(nameColor));
    }
}
