using Server.Game;

namespace Server.Modules;

sealed class ActivityModule : Module
{
    /// <summary>[activities that are new or changed, their states].</summary>
    public object?[] QueryActivity() => [Nothing, Nothing];

    public void SetTaskStat(int activity, string name, JsonNode value) { }
    public void SetDailyTaskStat(int activity, string name, JsonNode value) { }
}
