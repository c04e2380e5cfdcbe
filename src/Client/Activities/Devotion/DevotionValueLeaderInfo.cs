/*
 * Reads one devotion ranking row, whose player fields sit in a nested Player object with rank and
 * value beside it, and serves it as a leader line.
 */
namespace GameClient;

/// <summary>A line of the devotion ranking.</summary>
public class DevotionValueLeaderInfo : PlayerInfo, IPlayerLeader
{
    int rank;
    int devotionValue;

    public PlayerInfo Player => this;
    public int RankingIndex => rank;
    public string RankingText => $"热爱值: {devotionValue}";
    public NotifyMark? TitleRobNotify => null;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json["Player"].AsObject());
        rank = json["Rank"].AsInt();
        devotionValue = json["DevotionValue"].AsInt();
    }
}
