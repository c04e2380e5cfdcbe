/*
 * Shows the campaign's progress and gives each chest its task, goal text and state, or hides
 * itself when there are no tasks.
 */
namespace GameUI;

/// <summary>The progress and the chests of today's <see cref="GuildCampaign"/>.</summary>
public sealed class GuildCampaignPanel : GuildView
{
    public Text txtProgress;
    public List<TeamCampRewardItem> chests = [];
    public List<Text> txtGoals = [];

    protected override void Show(GuildInfo guild)
    {
        var campaign = Client.Guild.Campaign;
        if (campaign.Tasks.Count == 0) // Another server may have none.
        {
            Object.Active = false;
            return;
        }
        txtProgress.Value = $"{campaign.Progress}";
        foreach (var chest in chests)
        {
            // The chest's own index, not its place in the list, picks both the task and the goal
            // text, so it must fit both lists.
            var task = campaign.Tasks[chest.index];
            txtGoals[chest.index].Value = $"{task.Data.TaskGoal}";
            chest.InitData(task);
            chest.state = campaign.GetState(chest.index);
            chest.Refresh();
        }
    }
}
