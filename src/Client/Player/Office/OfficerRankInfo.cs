/*
 * Adds the place, honour and office of a ranked player to the base data, all from one JSON object,
 * and presents them through IPlayerLeader.
 */
namespace GameClient;

/// <summary>A row of the board of official ranks.</summary>
public class OfficerRankInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public int Honour;
    public int OfficerLevel;

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    /// <summary>
    /// A level that the table of officers lacks shows 无 as its name.
    /// </summary>
    public string RankingText => $"{Client.Officer.GetOfficers.GetValueOrDefault(OfficerLevel)?.Name ?? "无"}-侠义：{CommonUtil.Grouped(Honour)}";
    public NotifyMark? TitleRobNotify => null;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].OptInt(0);
        Honour = json["Honour"].OptInt(0);
        OfficerLevel = json["OfficerLevel"].OptInt(0);
    }
}
