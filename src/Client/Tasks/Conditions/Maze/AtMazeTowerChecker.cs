namespace GameClient;

/// <summary>Met only while the player is on exactly the floor of the goal.</summary>
public sealed class AtMazeTowerChecker : TaskChecker
{
    protected override string RequiredFunc => "Maze";
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Game_Maze_Win];

    public override int TaskProgress => Client.Maze.CurMazeID == TaskGoal ? TaskGoal : 0;
}
