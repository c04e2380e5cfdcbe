/*
 * Extends the player's information with rank and experience, and lights a mark while
 * TitleRob.CanRob allows this row's title to be robbed.
 */
namespace GameClient;

/// <summary>A row of the player level ranking.</summary>
public class PlayerLeaderInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public long Exp;
    public readonly NotifyMark RobNotify = new();

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public string RankingText => "侠士经验：" + CommonUtil.Grouped(Exp);
    public NotifyMark TitleRobNotify => RobNotify;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Exp = json["Exp"].OptLong(0);
        Ranking = json["Ranking"].AsInt();
        // This comes last because the key it passes contains Ranking: rank 3 gives
        // "Player.LevelTitleRob_3".
        CheckNotify();
    }

    public void CheckNotify() => RobNotify.ChangeNotify(TitleRob.CanRob(this, $"Player.LevelTitleRob_{Ranking}"));
}
