/*
 * Reads a player's record with its place and artifact power, and offers both to boards through
 * IPlayerLeader.
 */
namespace GameClient;

/// <summary>A row of the artifact board. Rows sort with the strongest artifact first.</summary>
public class ArtifactBattlePowerLeaderInfo : PlayerInfo, IPlayerLeader, IComparable<ArtifactBattlePowerLeaderInfo>
{
    public int Ranking;
    public float BattlePower;

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public string RankingText => "战斗力：" + CommonUtil.Grouped(BattlePower);
    public NotifyMark? TitleRobNotify => null;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].AsInt();
        BattlePower = json["Artifact"].OptObject()["BattlePower"].OptInt(0);
    }

    /// <summary>
    /// Compares the artifacts' own points, not BattlePower; no artifact counts as 0. With 500 here
    /// and 300 there the result is -200, so this row comes first.
    /// </summary>
    public int CompareTo(ArtifactBattlePowerLeaderInfo? other) => (other?.Artifact?.GetBattlePoint() ?? 0) - (Artifact?.GetBattlePoint() ?? 0);
}
