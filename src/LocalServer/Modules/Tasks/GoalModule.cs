using Server.Game;

namespace Server.Modules;

/// <summary>The base of the modules that pay for rows of <c>Task</c> and <c>MainTask</c>.</summary>
abstract class GoalModule : Module
{
    /// <summary>Refuses a task whose goal the server can see is not reached. The client counts all other goals, as it reports the results of fights.</summary>
    protected void RequireGoal(Row task)
    {
        var type = task.Text("TaskType");
        var goal = task.Int("TaskGoal");
        var isReached = type switch
        {
            "PlayerLevel" => Me.Level >= goal,
            "VIPLevel" => Me.VipLevel >= goal,
            "TaskCampaign" => Me.ClearedStage >= int.Parse(task.Text("TaskParam")),
            "MazeTower" => Me.MazeFloor >= goal,
            "WorldBossFloor" => BossField.OfToday(World, Me.ID).Floor >= goal,
            "MonthCard" or "ExtremeCard" or "StaminaCard" => HasCard(task, Now),
            "DailyTime" => IsMealTime(task),
            _ => true,
        };
        if (!isReached)
            Fail(Code.NotYet);
    }

    /// <summary>Whether the task is that of a card which the player had at this moment or has bought since.</summary>
    protected bool HasCard(Row task, long moment) =>
        task.Text("TaskType") is ("MonthCard" or "ExtremeCard" or "StaminaCard") and var card && Me.State.Object(card)["DeadLine"].Long() > moment;

    bool IsMealTime(Row task)
    {
        var hours = Array.ConvertAll(task.Text("TaskParam").Split('|'), int.Parse);
        var hour = (Now - GameDay.OfCalendar(Now).Start) / TimeSpan.SecondsPerHour;
        return hour >= hours[1] && hour < hours[2];
    }
}
