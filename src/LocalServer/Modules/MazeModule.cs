/*
 * Stores the player's maze team after passing it through Team.
 */
using Server.Game;

namespace Server.Modules;

sealed class MazeModule : Module
{
    public void SaveTeam(int?[] team) => Me.State.Object("Maze")["Team"] = Team(team);
}
