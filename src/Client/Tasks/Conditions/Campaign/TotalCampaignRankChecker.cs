namespace GameClient;

/// <summary>Counts the total stars of all stages.</summary>
public sealed class TotalCampaignRankChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Game_Campaign_Win];
    public override int TaskProgress => Client.Campaign.TotalRank;
}
