/*
 * Adds 1 when a dispatch task's reward is claimed, not when its time ends.
 */
namespace GameClient;

public sealed class FinishImmortalChecker() : CountingChecker(EventEnum.ImmortalTask_GetTaskReward)
{
    protected override string RequiredFunc => "ImmortalTask";
}
