/*
 * Keeps the player's arena team and reported defence power in the notes; the leader board is a
 * fixed reply without rows.
 */
using Server.Game;

namespace Server.Modules;

sealed class ArenaModule : Module
{
    public object?[] GetLeaderBoard(long power) => [0, new JsonArray(), 0];
    public object?[] GetTeam() => [Me.Notes.List("ArenaTeam")];
    public void SetTeam(int?[] team, long power) => Me.Notes["ArenaTeam"] = Team(team);
    public void SyncDefencePower(long power) => Me.Notes["ArenaPower"] = power;
}
