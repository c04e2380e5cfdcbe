/*
 * Counts when a ring task's reward is collected, through RingTask_GetTaskReward.
 */
namespace GameClient;

public sealed class FinishRingTaskChecker() : CountingChecker(EventEnum.RingTask_GetTaskReward)
{
    protected override string RequiredFunc => "RingTask";
}
