/*
 * Counts on Game_Maze_GetBox, with Maze named as the required function.
 */
namespace GameClient;

public sealed class MazeGetRewardChecker() : CountingChecker(EventEnum.Game_Maze_GetBox)
{
    protected override string RequiredFunc => "Maze";
}
