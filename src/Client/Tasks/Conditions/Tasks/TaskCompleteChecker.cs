/*
 * Compares the story's current step with the parsed parameter and reports only met or unmet to
 * Check.
 */
namespace GameClient;

/// <summary>Met once the story has reached the step in the parameter, such as "3-2".</summary>
public sealed class TaskCompleteChecker : TaskChecker
{
    int mainTaskId;
    int subTaskId;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Task_CompleteMainTask];
    /// <summary>
    /// With a goal of 1 this gives 1 or 0.
    /// </summary>
    public override int TaskProgress => IsReached() ? TaskGoal : TaskGoal - 1;

    public override void SetTaskParam(string? paramStr) => CommonUtil.SplitTaskId(paramStr ?? "", out mainTaskId, out subTaskId);

    bool IsReached()
    {
        if (Client.MainTask.CurTaskInfo is not { } current)
            return false;
        CommonUtil.SplitTaskId(current.CurTaskData.ID, out var main, out var sub);
        // The main number decides first: for "3-2", 4-1 is reached and 3-1 is not.
        return main > mainTaskId || main == mainTaskId && sub >= subTaskId;
    }
}
