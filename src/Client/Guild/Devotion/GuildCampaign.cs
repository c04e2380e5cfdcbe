namespace GameClient;

/// <summary>The guild's daily team campaign: what all members have devoted today opens chests for each of them.</summary>
public class GuildCampaign
{
    const string TakenKey = "GuildCampaign";

    /// <summary>One for each chest, the lowest goal first.</summary>
    public readonly List<TaskInfo> Tasks = [];

    public int Progress => Client.Me.Guild?.Members.Values.Sum(member => member.TodayDevote) ?? 0;

    static JObject Taken => Client.System.DailyValue[TakenKey].OptObject();

    public TaskState GetState(int index) =>
        Taken[$"{index + 1}"].OptBool(false) ? TaskState.Rewarded
        : Client.Me.Guild == null ? TaskState.Locked
        : Progress >= Tasks[index].Data.TaskGoal ? TaskState.Completed
        : TaskState.Doing;

    public void SetRewarded(int index)
    {
        var taken = Taken;
        taken[$"{index + 1}"] = true;
        Client.System.DailyValue[TakenKey] = taken;
        Client.Guild.NotifyChanged();
    }
}
