namespace GameUI;

/// <summary>A row of the friend log: a <see cref="FriendLog"/>, or the heading of a day, which is given as a time stamp.</summary>
public sealed class FriendLogItem : BaseLoopListItem
{
    public Text labTime;
    public Text labLog;
    public Text labDate;
    public SceneObject goTitle;
    public SceneObject goTip;
    public Color nameColor;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        goTitle.Active = obj is long;
        goTip.Active = obj is FriendLog;
        if (obj is long day)
            labDate.Value = $"{day.ToDateTime():M月d日}";
        if (obj is not FriendLog log)
            return;
        labTime.Value = $"【{log.Time.ToDateTime():HH:mm:ss}】";
        labLog.Value = log.GetDescription(UIData.Get16Color(nameColor));
    }
}
