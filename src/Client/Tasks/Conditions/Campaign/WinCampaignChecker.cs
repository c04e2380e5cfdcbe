namespace GameClient;

/// <summary>Met once the boss of the stage in the parameter is beaten.</summary>
public sealed class WinCampaignChecker : TaskChecker
{
    CampaignInfo? campaign;

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Game_Campaign_Win];
    public override int TaskProgress => campaign is { IsKillBoss: true } ? 1 : 0;
    public override string ProgressStr => TaskProgress < TaskGoal ? "未完成" : "已完成";

    public override void SetTaskParam(string? paramStr) => campaign = Client.Campaign[Numbers(paramStr, 1)[0]];
}
