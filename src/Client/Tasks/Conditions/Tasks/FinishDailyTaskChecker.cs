/*
 * Listens to the same event as DailyTaskFinishChecker, under another table name.
 */
namespace GameClient;

public sealed class FinishDailyTaskChecker() : CountingChecker(EventEnum.Task_GetDailyTaskReward);
