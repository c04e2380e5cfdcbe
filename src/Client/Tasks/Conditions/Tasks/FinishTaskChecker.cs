/*
 * Turns the parameter into an activity type, which decides both the counter's key and the events
 * that count.
 */
namespace GameClient;

/// <summary>Counts the rewards claimed in activities of the <see cref="ActivityType"/> that the parameter names.</summary>
public sealed class FinishTaskChecker() : CountingChecker(EventEnum.Activity_GetTaskReward)
{
    string checkType = "OpenServer";
    ActivityType typeActivity;

    protected override string StatKey => $"Finish{checkType}Task";

    public override void SetTaskParam(string? paramStr)
    {
        // An empty parameter leaves the default, so the key becomes FinishOpenServerTask.
        if (!string.IsNullOrEmpty(paramStr))
            checkType = paramStr;
        if (Enum.TryParse(checkType, out ActivityType type))
            typeActivity = type;
        else
            Log.Error($"[Activity]type of {checkType}is not a  ActivityType,Check it");
    }

    /// <summary>
    /// The type is the third argument; an event with fewer arguments adds 0.
    /// </summary>
    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [_, _, var type, ..] && Convert.ToInt32(type) == (int)typeActivity ? 1 : 0;
}
