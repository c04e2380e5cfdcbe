namespace GameUI;

/// <summary>The chests that everybody may open once all players together have reached their floors.</summary>
public sealed class WorldBossShareReward : Component, IUpToDate
{
    public static WorldBossShareReward? Ins { get; private set; }

    public WorldBossShareRewardItem[] items = [];
    public Slider progressSilider;

    public List<TaskInfo> Tasks { get; private set; } = [];

    public static List<TaskInfo> FloorTasks() => [.. Client.Task.Where(task => task.TaskChecker is WorldBossFloorChecker)];

    protected override void OnCreated() => Ins = this;

    protected override void OnEnabled() => ShowChanges();

    public void ShowChanges() => Client.WorldBoss.GetTodaysField()?.GetTotalDamage(success =>
    {
        if (!success || !this)
            return;
        // A new day brings new tasks, so they are looked up each time.
        InitData();
        Tasks.ForEach(task => task.CheckState());
        ReFreshProgress();
    });

    public void InitData()
    {
        Tasks = FloorTasks();
        foreach (var (item, task) in items.Zip(Tasks))
            item.InitData(task, Tasks[^1].Goal);
    }

    public void ReFreshProgress()
    {
        if (Tasks is [.., var last])
            progressSilider.Value = (float)last.Progress / last.Goal;
        foreach (var item in items)
            item.Refresh();
    }
}
