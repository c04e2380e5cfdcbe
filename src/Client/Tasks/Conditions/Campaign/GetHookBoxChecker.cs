/*
 * Adds 1 to its stored count for each Game_Campaign_GetHookBoxReward event.
 */
namespace GameClient;

public sealed class GetHookBoxChecker() : CountingChecker(EventEnum.Game_Campaign_GetHookBoxReward);
