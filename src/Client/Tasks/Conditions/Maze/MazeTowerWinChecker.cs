/*
 * Counts fought wins and sweeps together, whereas MazeTowerChecker reads the current floor.
 */
namespace GameClient;

public sealed class MazeTowerWinChecker() : CountingChecker(EventEnum.Game_Maze_Win, EventEnum.Game_Maze_Sweep)
{
    protected override string RequiredFunc => "Maze";
}
