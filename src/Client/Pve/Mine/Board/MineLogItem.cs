using System.Globalization;

namespace GameUI;

/// <summary>A line of the mine log: an entry, or the date of a timestamp.</summary>
public sealed class MineLogItem : BaseLoopListItem
{
    public Text labTime;
    public Text labLog;
    public Text labDate;
    public SceneObject goTitle;
    public SceneObject goTip;
    public Color32 nameColor;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        goTitle.Active = obj is long;
        goTip.Active = obj is MineLog;
        if (obj is long day)
            labDate.Value = day.ToDateTime().ToString("M月d日", CultureInfo.InvariantCulture);
        if (obj is not MineLog log)
            return;
        labTime.Value = $"【{log.Time.ToDateTime().ToString("HH:mm:ss", CultureInfo.InvariantCulture)}】";
        labLog.Value = log.GetDescription(UIData.Get16Color(nameColor));
    }
}
