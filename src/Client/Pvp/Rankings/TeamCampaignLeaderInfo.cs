/*
 * Reads a player's place, damage and team from a row of the reply; missing damage counts as 0,
 * Team stays null unless an array is sent, and the null TitleRobNotify means that no title can be
 * robbed here.
 */
namespace GameClient;

/// <summary>A row of the damage board of a guild's campaign.</summary>
public class TeamCampaignLeaderInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public long Damage;
    public TeamInfo? Team;

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public string RankingText => "造成伤害：" + CommonUtil.Grouped(Damage);
    public NotifyMark? TitleRobNotify => null;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].AsInt();
        Damage = json["Damage"].OptLong(0);
        if (json["Team"] is not JArray heroes)
            return;
        Team = new();
        Team.LoadHero(heroes);
    }
}
