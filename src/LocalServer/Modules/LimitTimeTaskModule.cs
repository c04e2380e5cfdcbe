using Server.Game;

namespace Server.Modules;

sealed class LimitTimeTaskModule : Module
{
    /// <summary>The tasks came with the login; null keeps them.</summary>
    public object?[] UpdateInfo() => [null, null];

    public void SetLimitTimeTaskStat(string task, string name, JsonNode value) =>
        Me.State.Object("LimitTimeTask").Object("Stat").Object(task)[name] = value.DeepClone();
}
