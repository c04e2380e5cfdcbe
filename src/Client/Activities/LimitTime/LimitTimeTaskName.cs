/*
 * Shows the current task's icon in the city with its remaining time, or its name once it is
 * completed. RefreshData picks the task and UpdateName, run by a timer every second while the
 * entry is enabled, writes the text. When the time runs out, UpdateName calls RefreshData to pick
 * again.
 */
namespace GameUI;

/// <summary>The city's entry of the limited-time task, with its count-down.</summary>
public sealed class LimitTimeTaskName : ActivityEntry
{
    const float TickSeconds = 1;

    public static LimitTimeTaskName? instacne { get; private set; }

    LimitTimeTaskInfo? info;
    DelayedCall? tick;

    protected override bool IsOffered => IsUnlocked && Client.LimitTimeTask.IsShow;
    protected override EventEnum Changed => EventEnum.System_LimitTimeTaskInited;

    public override SystemFunc? GetSystemFunc() => Client.LimitTimeTask.GetFunc();
    public override NotifyMark? GetNotifyMark() => Client.LimitTimeTask.NotifyMark;
    public override void Show() => LimitTimeTaskDialog.Show();

    protected override void OnCreated()
    {
        base.OnCreated();
        instacne = this;
    }

    protected override void OnDestroyed()
    {
        // A newer entry may have registered itself before this one is destroyed, and must stay
        // registered.
        if (instacne == this)
            instacne = null;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        tick = CallLater(UpdateName, TickSeconds, every: TickSeconds);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        tick?.Cancel();
    }

    public override void RefreshData()
    {
        base.RefreshData();
        // A hidden entry holds no task, which turns the timer's UpdateName into a no-op.
        info = goThis.Active ? Client.LimitTimeTask.GetShowTask() : null;
        if (info is null)
            return;
        imgIcon!.Sprite = AtlasManager.GetSpriteNotAtlas(info.Data.Icon.AtlasName, info.Data.Icon.SpriteName);
        UpdateName();
    }

    public void UpdateName()
    {
        if (info is null || !Client.IsInited)
            return;
        // Tested before the deadline, so a finished task keeps its name while its reward waits.
        // RefreshData calls back into this method, but GetShowTask returns no failed task, so the
        // two do not loop.
        if (info.IsCompleted)
            txtName!.Value = info.Data.Name;
        else if (info.IsTimeUp)
            RefreshData();
        else
            txtName!.Value = CommonUtil.GetDayOrTime(info.RemainTime);
    }
}
