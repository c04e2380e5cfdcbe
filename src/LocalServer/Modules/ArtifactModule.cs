/*
 * Compares the end times of the artifacts a client names with Now, and removes the ended ones from
 * the player's state.
 */
using Server.Game;

namespace Server.Modules;

sealed class ArtifactModule : Module
{
    /// <summary>Drops the artifacts whose time is over and tells which: [id, number].</summary>
    public object?[] Check(int[] artifacts)
    {
        var ended = new List<int[]>();
        foreach (var artifact in artifacts.Distinct())
        {
            var all = Me.State.Object("Artifact").Object(artifact.Key());
            // Loops over a copy, because entries are removed on the way. An EndTime of 0 means no
            // end.
            foreach (var (index, one) in all.ToList())
            {
                var end = one!["EndTime"].Long();
                if (end == 0 || end > Now)
                    continue;
                all.Remove(index);
                ended.Add([artifact, int.Parse(index)]);
            }
        }
        return [ended];
    }
}
