namespace GameClient;

/// <summary>The floor that the player has reached.</summary>
public sealed class MazeTowerChecker : TaskChecker
{
    protected override string RequiredFunc => "Maze";
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Game_Maze_Win];

    public override int TaskProgress => Client.Maze.CurMazeID;
}
