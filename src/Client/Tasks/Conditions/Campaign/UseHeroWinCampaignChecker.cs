namespace GameClient;

/// <summary>Counts the wins on a stage with a hero in the team. The parameter is "hero|stage".</summary>
public sealed class UseHeroWinCampaignChecker() : CountingChecker(EventEnum.Game_Campaign_Win)
{
    int heroID;
    int campaignID;

    protected override string StatKey => $"UseHeroWinCampaign_{heroID}|{campaignID}";

    public override void SetTaskParam(string? paramStr)
    {
        var numbers = Numbers(paramStr, 2);
        heroID = numbers[0];
        campaignID = numbers[1];
    }

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [int stage, _, >= 1, false, _, ..] && stage == campaignID
        && Client.Campaign.Team.Heros.Exists(hero => hero?.Data.ID == heroID) ? 1 : 0;
}
