/*
 * Adds 1 for a win event whose first argument is the stage id read by SetTaskParam.
 */
namespace GameClient;

/// <summary>Counts the wins on the stage in the parameter.</summary>
public sealed class FinishCampaignChecker() : CountingChecker(EventEnum.Game_Campaign_Win)
{
    int campaignID;

    /// <summary>
    /// The id in the key keeps a separate count for each stage.
    /// </summary>
    protected override string StatKey => $"FinishCampaign_{campaignID}";

    public override void SetTaskParam(string? paramStr) => campaignID = Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) => args is [int stage, ..] && stage == campaignID ? 1 : 0;
}
