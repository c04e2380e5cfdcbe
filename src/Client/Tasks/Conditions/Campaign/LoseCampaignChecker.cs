/*
 * Adds 1 for each Game_Campaign_Fail event, whichever stage was lost.
 */
namespace GameClient;

public sealed class LoseCampaignChecker() : CountingChecker(EventEnum.Game_Campaign_Fail);
