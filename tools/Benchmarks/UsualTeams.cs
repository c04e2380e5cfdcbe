using GameClient;
using Server;
using Server.Game;
using ZorvPlugin.Data.Json;

namespace Benchmarks;

/// <summary>The teams that the local server gives its residents, for benchmarks of balance.</summary>
static class UsualTeams
{
    static readonly Tables tables = new(new ContentFiles(BuiltContent.Folder));

    /// <summary>The same level and seed give the same heroes.</summary>
    public static TeamInfo Make(int level, int seed)
    {
        var team = new TeamInfo();
        team.LoadHero(JArray.Parse(People.UsualTeam(tables, level, new(seed)).ToJsonString()));
        team.SortHeros();
        return team;
    }

    /// <summary>Writes the median of some measurements and their range.</summary>
    public static string Spread(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return $"{sorted[sorted.Count / 2]:0} ({sorted[0]:0}-{sorted[^1]:0})";
    }
}
