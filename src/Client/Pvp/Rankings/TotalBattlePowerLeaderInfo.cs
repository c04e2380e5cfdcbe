/*
 * Reads a player's place and power from a row of the reply, then lights RobNotify if the title can
 * be robbed; Ranking must be set first, since place 2 looks up "Player.PowerTitleRob_2".
 */
namespace GameClient;

/// <summary>A row of the battle power board.</summary>
public class TotalBattlePowerLeaderInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public float BattlePower;
    public readonly NotifyMark RobNotify = new();

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public string RankingText => "总战斗力：" + CommonUtil.Grouped(BattlePower);
    public NotifyMark TitleRobNotify => RobNotify;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].AsInt();
        BattlePower = json["BattlePower"].AsInt();
        CheckNotify();
    }

    public void CheckNotify() => RobNotify.ChangeNotify(TitleRob.CanRob(this, $"Player.PowerTitleRob_{Ranking}"));
}
