namespace Server.Game;

/// <summary>What the players of a game server have scored in one round of an activity. The thirty residents take part, too.</summary>
/// <param name="finalScore">What a resident of a level will have scored by the end. It gathers evenly over the round.</param>
/// <param name="step">What the players score at once. Residents have multiples of it, too.</param>
sealed class Contest(World world, Player player, string name, long start, long end, Func<int, int> finalScore, int step = 1)
{
    readonly JsonObject scores = world.Shared(player.ID, $"Contest/{name}/{start}");

    public long Mine => scores[player.ID].Long();
    public long Total => Standings().Sum(entry => entry.Score);

    /// <summary>Adds to the player's score and returns the sum.</summary>
    public long Add(long points) => scores.Count(player.ID, points);

    /// <summary>Everybody who has scored, the best first.</summary>
    public List<(JsonObject Profile, long Score)> Standings()
    {
        var elapsed = end == 0 ? 1 : Math.Clamp((double)(player.Now - start) / (end - start), 0, 1);
        return [.. world.People(player.ID).All().Select(profile => (profile, Score: ScoreOf(profile))).Where(entry => entry.Score > 0)
            .OrderByDescending(entry => entry.Score)];

        long ScoreOf(JsonObject profile) =>
            profile["Robot"].Is() ? (long)(finalScore(profile["Level"].Int()) * elapsed + step / 2) / step * step : scores[profile["ID"].Text()].Long();
    }

    /// <summary>The best players' profiles, with "Ranking" and the score under this key.</summary>
    public JsonArray Board(string key, int length = 50) => new([.. Standings().Take(length).Select((entry, i) =>
    {
        entry.Profile["Ranking"] = i + 1;
        entry.Profile[key] = entry.Score;
        return entry.Profile;
    })]);
}
