/*
 * Counts the event that DailyTaskInfo sends when announcing a claimed reward.
 */
namespace GameClient;

public sealed class DailyTaskFinishChecker() : CountingChecker(EventEnum.Task_GetDailyTaskReward);
