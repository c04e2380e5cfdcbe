/*
 * Counts on Game_Maze_ReChallenge, with Maze named as the required function.
 */
namespace GameClient;

public sealed class MazeRechallengeChecker() : CountingChecker(EventEnum.Game_Maze_ReChallenge)
{
    protected override string RequiredFunc => "Maze";
}
