/*
 * Reads one score ranking row, whose player fields and rank share the same JSON object, and serves
 * it as a leader line; a missing rank or score becomes 0.
 */
namespace GameClient;

/// <summary>A line of the limited hero's score ranking.</summary>
public class LimitHeroRankInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public int Score;

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public string RankingText => "总积分：" + CommonUtil.Grouped(Score);
    public NotifyMark? TitleRobNotify => null;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].OptInt(0);
        Score = json["Score"].OptInt(0);
    }
}
