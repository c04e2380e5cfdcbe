namespace GameClient;

/// <summary>A row of the maze tower's leaderboard.</summary>
public class MazeLeaderInfo : PlayerInfo, IPlayerLeader
{
    public int Ranking;

    /// <summary>The first floor that the player has not passed.</summary>
    public int MazeID;
    public readonly NotifyMark RobNotify = new();

    public PlayerInfo Player => this;
    public int RankingIndex => Ranking;
    public string RankingText => $"最高通关：{MazeID - 1} 层";
    public NotifyMark TitleRobNotify => RobNotify;

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Ranking = json["Ranking"].AsInt();
        MazeID = json["Maze.MazeID"].AsInt();
        CheckNotify();
    }

    public void CheckNotify() => RobNotify.ChangeNotify(TitleRob.CanRob(this, $"Player.AdventureTitleRob_{Ranking}"));
}
