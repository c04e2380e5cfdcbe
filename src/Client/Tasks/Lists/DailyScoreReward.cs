/*
 * Spreads the reward boxes along one score bar whose full length is the goal of the last task.
 * InitData must run first, as it pairs boxes with tasks; ReFreshProgress does nothing while Tasks
 * is empty.
 */
namespace GameUI;

/// <summary>The bar of the day's score, with a box for each task that asks for a score.</summary>
public sealed class DailyScoreReward : Component
{
    public List<DailyScoreRewardItem> items = [];
    public Slider progressSilider;
    public Text txtScore;

    public List<TaskInfo> Tasks { get; private set; } = [];

    public void InitData()
    {
        Tasks = [.. Client.Task.Where(task => task.TaskChecker is DailyScoreGetChecker)];
        // Boxes beyond the tasks are hidden, and tasks beyond the boxes get none.
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Object.Active = i < Tasks.Count;
            if (i < Tasks.Count)
                items[i].InitData(Tasks[i], Tasks[^1].Goal);
        }
    }

    public void ReFreshProgress()
    {
        if (Tasks is not [.., var last])
            return;
        progressSilider.Value = (float)last.Progress / last.Goal;
        txtScore.Value = $"{last.Progress}";
        foreach (var box in items)
            box.Refresh();
    }
}
