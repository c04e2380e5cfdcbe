using Server;

namespace Trials;

/// <summary>What undisturbed players have after each request of the <see cref="Script"/>, to compare the disturbed ones with.</summary>
static class Progress
{
    public const int Requests = 300;

    static readonly string start = MakeFolder();
    static readonly Lazy<List<string>> stations = new(Walk);

    /// <summary>Lays a save of "grown" into the folder, which was closed properly.</summary>
    public static void Begin(string folder)
    {
        _ = stations.Value;
        foreach (var file in Directory.GetFiles(start))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
    }

    /// <summary>Opens the save as a player would, who takes the copy when it is offered. Returns what is missing, or null.</summary>
    /// <param name="answered">The requests whose answers the player has seen.</param>
    public static string? Missing(string folder, int answered)
    {
        try
        {
            using var storage = Open(folder);
            var reached = stations.Value.LastIndexOf(Read(storage));
            return reached >= answered ? null : reached < 0 ? "a state that never was" : $"{answered - reached} requests of {answered}";
        }
        catch (DamagedSaveException e)
        {
            return $"everything ({e.Message})";
        }
    }

    static Storage Open(string folder)
    {
        try
        {
            return new(new(folder, _ => { }));
        }
        catch (DamagedSaveException e) when (e.HasCopy)
        {
            LocalServer.TakeCopy(folder);
            return new(new(folder, _ => { }));
        }
    }

    static List<string> Walk()
    {
        new Script(start, new FrameClock()).Dispose();
        var folder = MakeFolder();
        foreach (var file in Directory.GetFiles(start))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        using var script = new Script(folder, new FrameClock());
        List<string> found = [script.Look(Read)];
        for (var i = 0; i < Requests; i++)
            found.Add(script.Do(i) ? script.Look(Read) : throw new InvalidOperationException($"Request {i} was refused."));
        return found;
    }

    /// <summary>Makes a folder that is deleted when the program ends.</summary>
    static string MakeFolder()
    {
        var folder = Directory.CreateTempSubdirectory("trials").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        return folder;
    }

    static string Read(Storage storage) =>
        string.Join('\n', storage.Names("player/").Concat(storage.Names("notes/")).Select(name => $"{name} {storage.Read(name)!.ToJsonString(Storage.Format)}"));
}
