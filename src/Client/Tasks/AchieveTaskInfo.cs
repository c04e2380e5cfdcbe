namespace GameClient;

/// <summary>An achievement: it is won once.</summary>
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

    public override void GetReward(Action<bool, List<RewardItemInfo>?>? onDone) => GetReward("Achieve", "GetAchieveReward", onDone);

    public sealed class AchieveTaskStat : ServerTaskStat
    {
        static readonly AchieveTaskStat ins = new();

        AchieveTaskStat() : base("Achieve", "SetAchieveStat") { }

        public override Dictionary<string, long> Root => Client.Task.AchieveStatValue;
        public static AchieveTaskStat Create() => ins;
    }
}
