/*
 * Holds one player's place and score in a lottery ranking, on top of the profile that PlayerInfo
 * reads. The type given at construction decides both which count InitInfo reads and which label
 * RankingText puts before it.
 */
namespace GameClient;

/// <summary>A line of a lottery's ranking.</summary>
public class MallRankInfo(MallType type) : PlayerInfo, IPlayerLeader
{
    public readonly MallType Type = type;
    public int Ranking;
    public int Count;

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public NotifyMark? TitleRobNotify => null;

    public string RankingText => Type switch
    {
        MallType.LuckyCat => "总共获得元宝：",
        MallType.One => "购买份数：",
        _ => "",
    } + CommonUtil.Grouped(Count);

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].OptInt(0);
        // Types other than these two count zero and get no label.
        Count = Type switch
        {
            MallType.One => json["BuyCount"].OptInt(0),
            MallType.LuckyCat => json["TotalCount"].OptInt(0),
            _ => 0,
        };
    }
}
