namespace GameClient;

/// <summary>Like <see cref="WinCampaignChecker"/>, but the campaign waits until a story task with it is claimed.</summary>
public sealed class TaskCampaignChecker : TaskChecker
{
    int campaignId;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Game_Campaign_Win];
    public override int TaskProgress => Client.Campaign[campaignId] is { IsKillBoss: true } ? 1 : 0;

    public override void SetTaskParam(string? paramStr) => campaignId = Numbers(paramStr, 1)[0];
}
