using System.Security.Cryptography;
using System.Text;

namespace Server.Game;

/// <summary>The activities in <c>content/activities</c>, one folder for each server module. That folder's README describes the files.</summary>
sealed class Schedule(Tables tables)
{
    readonly Dictionary<string, List<(JsonObject Json, int Hash)>> folders = [];

    /// <summary>The rounds that are listed or announced for the player now.</summary>
    public IEnumerable<Round> Of(string module, Player player) => Rounds(module, player).Where(round => !IsPast(round, player));

    /// <summary>The rounds that are no longer listed.</summary>
    public IEnumerable<Round> Past(string module, Player player) => Rounds(module, player).Where(round => IsPast(round, player));

    /// <summary>The rounds that ran when the player came on the day that has ended, or when he was last there.</summary>
    public IEnumerable<Round> OfEndedDay(string module, Player player) => new[] { player.LastCame, player.LastSeen }
        .SelectMany(moment => Rounds(module, player, moment).Where(round => moment >= round.Start && (round.End == 0 || moment < round.End)))
        .DistinctBy(round => (round.ID, round.Start));

    IEnumerable<Round> Rounds(string module, Player player, long? moment = null) =>
        Files(module).Where(file => file.Json["Func"] is not { } function || player.Level >= tables.OpeningLevel(function.Text()))
            .Select(file => Place(module, file.Json, file.Hash, player, moment ?? player.Now));

    static bool IsPast(Round round, Player player) => round.ShowEnd != 0 && player.Now >= round.ShowEnd;

    /// <exception cref="Refusal">There is no such activity, or it is not running.</exception>
    public Round Running(string module, Player player, int id) =>
        Of(module, player).FirstOrDefault(round => round.ID == id && round.IsRunning) ?? throw new Refusal(ActivityCode.NotRunning);

    static Round Place(string module, JsonObject json, int hash, Player player, long moment)
    {
        var when = json["When"];
        var origin = when?["From"].Text() == "Week" ? GameDay.OfCalendar(moment).WeekStart : GameDay.OfCalendar(player.FirstCame).Start;
        var start = origin + Seconds("After");
        var end = when?["Days"] is null ? 0 : start + Seconds("Days");
        return new(module, json, player)
        {
            Version = (hash ^ (int)(start / 60)) & int.MaxValue,
            Start = start,
            End = end,
            ShowStart = start - Seconds("ShownBefore"),
            ShowEnd = end == 0 ? 0 : end + Seconds("ShownAfter"),
        };

        long Seconds(string days) => (long)((when?[days]).Number() * GameDay.Length);
    }

    List<(JsonObject Json, int Hash)> Files(string module)
    {
        if (!folders.TryGetValue(module, out var files))
            folders[module] = files = [.. tables.Content.List($"activities/{module}", "*.json").Select(Read)];
        return files;
    }

    (JsonObject, int) Read(string path)
    {
        var text = Text(path);
        var json = JsonNode.Parse(text)!.AsObject();
        if (json.Remove("Script", out var name))
        {
            var script = Text($"{Path.GetDirectoryName(path)}/{name.Text()}");
            // A copy of the game without the private key can't sign, and the client would refuse the script.
            if (tables.Content.Sign(Encoding.UTF8.GetBytes(script)) is { } signature)
                json["Lua"] = $"--{signature}\n{script}";
            text += script;
        }
        return (json, BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(text))));
    }

    string Text(string path) => Encoding.UTF8.GetString(tables.Content.Read(path) ?? throw new FileNotFoundException(path));
}
