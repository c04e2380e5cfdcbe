namespace GameClient;

/// <summary>Met only while the player is on exactly the floor of the goal.</summary>
public sealed class AtMazeTowerChecker : TaskChecker
{
    protected override string RequiredFunc => "Maze";
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Game_Maze_Win];

    // TODO(maze): Client.Maze.CurMazeID == TaskGoal ? TaskGoal : 0
    public override int TaskProgress => 0;
}
