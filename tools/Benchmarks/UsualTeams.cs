using System.Text.Json.Nodes;
using GameClient;
using Server;
using Server.Game;
using ZorvPlugin.Data.Json;

namespace Benchmarks;

/// <summary>The teams that the local server gives its residents, for benchmarks of balance.</summary>
static class UsualTeams
{
    static readonly Tables tables = new(new ContentFiles(BuiltContent.Folder));

    /// <summary>All heroes that a player can have.</summary>
    public static readonly int[] Kinds = [8001, 8002, .. tables["HeroField"].Select(hero => hero.ID)];

    /// <summary>The same level and seed give the same heroes.</summary>
    public static TeamInfo Make(int level, int seed)
    {
        var team = new TeamInfo();
        team.LoadHero(JArray.Parse(People.UsualTeam(tables, level, new(seed)).ToJsonString()));
        team.SortHeros();
        return team;
    }

    /// <summary>Lets chosen heroes of equal growth make a team. The same seed gives the same equipment.</summary>
    public static TeamInfo Of(int level, int seed, IEnumerable<int> kinds)
    {
        const int stars = 6;
        var random = new Random(seed);
        var team = new TeamInfo();
        team.LoadHero(JArray.Parse(new JsonArray([.. kinds.Select(kind =>
        {
            var hero = Heroes.Make(tables, kind * 1000 + 1, stars, Math.Min(9, level / 10), level, level, 1 + level / 40);
            hero["Equip"] = Equipment.Set(tables, level, _ => Math.Clamp(1 + level / 20 + random.Next(2), 1, 6), random);
            return (JsonNode)hero;
        })]).ToJsonString()));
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
