namespace GameClient;

/// <summary>Counts the boss fights won.</summary>
public sealed class PlayCampaignChecker() : CountingChecker(EventEnum.Game_Campaign_Win);
