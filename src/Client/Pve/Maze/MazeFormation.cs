namespace GameUI;

/// <summary>The maze team. Saving it enters the current floor.</summary>
public sealed class MazeFormation : Formation
{
    public override List<HeroInfo> GetHeroes() => Client.Me.GetMyHeros();
    public override TeamInfo CopyTeam() => new(Client.Maze.Team);

    public override void Save(TeamInfo team) => Client.Maze.SaveTeam(new(team), saved =>
    {
        if (saved && FightGate.Pass(FightStep.Maze))
            Client.Maze.CurMazeInfo.StartGame(null);
    });
}
