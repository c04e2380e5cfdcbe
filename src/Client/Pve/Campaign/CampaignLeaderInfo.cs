/*
 * Reads a ranked player from JSON, describes the farthest stage cleared, and keeps the mark that
 * shows whether the title can be robbed.
 */
namespace GameClient;

/// <summary>A line of the board of those who have come farthest in the campaign.</summary>
public class CampaignLeaderInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;
    public int ClearLevel;
    public readonly NotifyMark RobNotify = new();

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public NotifyMark TitleRobNotify => RobNotify;

    public string RankingText => Client.Campaign[ClearLevel] is { Data: var stage } ? $"最高通关：{stage.Chapter?.Name}-{stage.MapName}" : "尚未通关";

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].AsInt();
        ClearLevel = json["Campaign.ClearLevel"].AsInt();
        // Must follow the reading of Ranking, which is part of the key that CheckNotify passes on.
        CheckNotify();
    }

    public void CheckNotify() => RobNotify.ChangeNotify(TitleRob.CanRob(this, $"Player.AdventureTitleRob_{Ranking}"));
}
