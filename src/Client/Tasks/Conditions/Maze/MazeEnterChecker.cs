/*
 * Counts on Game_Maze_Enter; the base class decides how much an event adds.
 */
namespace GameClient;

public sealed class MazeEnterChecker() : CountingChecker(EventEnum.Game_Maze_Enter)
{
    protected override string RequiredFunc => "Maze";
}
