using GameUI;

namespace GameClient;

/// <summary>An achievement, which can be completed only once.</summary>
public class AchieveTaskInfo : TaskInfo
{
    public AchieveTaskInfo(TaskData data) : base(data) => CreateChecker();

    public override void CreateChecker() => TaskChecker = NewChecker(AchieveTaskStat.Create());

    public override void Enable()
    {
        if (!IsEnabled)
            NotifyMark.SetParentNotify(Client.Task.AchieveTaskNotifyMark);
        base.Enable();
    }

    /// <summary>A completed achievement stays so when the player then parts with what it asked for. Counts never fall, so they need no note.</summary>
    protected override bool IsReached()
    {
        var note = $"Reached_{Data.ID}";
        if (TaskChecker.GetStat(note) > 0)
            return true;
        if (!base.IsReached())
            return false;
        if (TaskChecker is not CountingChecker)
            TaskChecker.SetStat(note, 1);
        return true;
    }

    /// <summary>Announces a completed achievement once; the settings remember it.</summary>
    public override void CheckState()
    {
        base.CheckState();
        var announced = $"Achieve_{Data.ID}";
        if (!CanGetReward || LoadingBar.IsShowing || Client.Setting.GetBool(announced, false))
            return;
        TaskTip.Show($"有成就任务已完成： {Data.Name}");
        Client.Setting.SetBool(announced, true);
    }

    public override void GetReward(Action<bool, List<RewardItemInfo>?>? onDone) => GetReward("Achieve", "GetAchieveReward", onDone);

    public sealed class AchieveTaskStat : ServerTaskStat
    {
        static readonly AchieveTaskStat ins = new();

        AchieveTaskStat() : base("Achieve", "SetAchieveStat") { }

        public override Dictionary<string, long> Root => Client.Task.AchieveStatValue;
        public static AchieveTaskStat Create() => ins;
    }
}
