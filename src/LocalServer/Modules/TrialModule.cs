/*
 * Saves the trial team in State, in the form that Team returns.
 */
using Server.Game;

namespace Server.Modules;

sealed class TrialModule : Module
{
    public void SetTeam(int?[] team) => Me.State.Object("Trial")["Team"] = Team(team);
}
