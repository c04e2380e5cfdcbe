namespace GameUI;

/// <summary>A row of the damage board of a guild's campaign.</summary>
public sealed class DamageRankingItem : PlayerRankingItem
{
    public TeamCampaignLeaderInfo leaderInfo => (TeamCampaignLeaderInfo)data;

    public override void OnPointerClick() => DamageRankingPlayerInfoDialog.Show(leaderInfo);
}
