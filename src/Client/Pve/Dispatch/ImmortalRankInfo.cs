/*
 * Adds a ranking and an honour score to the player's data, each 0 when the server sends none, and
 * presents them through IPlayerLeader with itself as the player.
 */
namespace GameClient;

/// <summary>A row of the honour board.</summary>
public class ImmortalRankInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public int Honour;

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public string RankingText => $"侠义值：{CommonUtil.Grouped(Honour)}";
    public NotifyMark? TitleRobNotify => null;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].OptInt(0);
        Honour = json["Honour"].OptInt(0);
    }
}
