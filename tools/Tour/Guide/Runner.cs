using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using GameUI;

namespace Tour;

/// <summary>Runs walks side by side, each in a process of its own, so that none inherits state or a failure from another.</summary>
static class Runner
{
    /// <summary>A walk hangs when it has used this much processor time, or none for so long. How busy the machine is does not matter.</summary>
    static readonly TimeSpan Limit = TimeSpan.FromMinutes(20);

    static readonly Dictionary<string, Type> walks = typeof(IFeature).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IFeature)) && type.GetConstructor([]) is not null)
        .ToDictionary(type => type.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Fixes the date and chance of this process, and returns the walk that it plays.</summary>
    /// <exception cref="InvalidOperationException">There is no such walk.</exception>
    public static IFeature Prepare(TourOptions options)
    {
        App.Clock = new FrameClock();
        RandomStream.Rules.Seed((ulong)(options.SeedOfChance));
        RandomStream.Looks.Seed((ulong)(options.SeedOfChance));
        Browser.IsOff = true;
        return options.Seed is { } seed
            ? new RandomWalk(seed, options.Steps, options.TroublePercent, isNew: options.Account == Server.Accounts.New)
                { Approach = options.Features is [var name] ? Make(name) : null }
            : Make(options.OnlyWalk!);
    }

    static IFeature Make(string name) => (IFeature)Activator.CreateInstance(Find(name))!;

    public static IEnumerable<IFeature> AllWalks() => walks.Keys.Order().Select(Make);

    static Type Find(string name) => walks.GetValueOrDefault(name)
        ?? throw new InvalidOperationException($"There is no walk named {name}. There are: {string.Join(", ", walks.Keys.Order())}");

    public static string Title(string walk, bool television) => television ? $"[{walk} --tv]" : $"[{walk}]";

    /// <summary>The file in which a walk lists the screens it has shown.</summary>
    public static string ScreenList(string folder, string walk, bool television) =>
        Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "shown")).FullName, $"{walk}{(television ? ".tv" : "")}.txt");

    /// <summary>Returns whether all walks passed and, on the whole tour in both layouts, showed every screen.</summary>
    public static bool RunAll(TourOptions options)
    {
        var isWhole = options.Features.Count == 0 && options.Seed is null;
        List<string> names = options.Seed is not null ? [nameof(RandomWalk)]
            : isWhole ? [.. walks.Keys.Order()] : options.Features.ConvertAll(name => Find(name).Name);
        bool[] layouts = options.BothLayouts ? [false, true] : [options.Television];
        var jobs = names.SelectMany(_ => layouts, (walk, television) => (Walk: walk, Television: television)).ToList();

        List<(string Walk, bool Television)> failed = [];
        var oneByOne = Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(oneByOne, new() { MaxDegreeOfParallelism = options.Jobs }, job =>
        {
            if (!Run(options, job.Walk, job.Television))
                lock (failed)
                    failed.Add(job);
        });

        var missesScreens = isWhole && options.BothLayouts && !options.Short && !ShowsEveryScreen(jobs.Select(job => ScreenList(options.Folder!, job.Walk, job.Television)));
        Console.WriteLine($"Walks: {jobs.Count - failed.Count} passed, {failed.Count} failed {string.Join(" ", failed.Select(job => Title(job.Walk, job.Television)))}");
        if (options.Unplayed)
            Unplayed.Print(options.Folder!);
        return failed.Count == 0 && !missesScreens;
    }

    /// <summary>The file in which a walk lists the methods that it has called.</summary>
    public static string CallList(string folder, string walk, bool television) => $"{ScreenList(folder, walk, television)}.calls";

    /// <summary>The file in which a walk notes the number of pictures after which it could not go on in a changed game.</summary>
    public static string ChangedFile(string folder, string walk, bool television) => $"{ScreenList(folder, walk, television)}.changed";

    /// <summary>Plays a walk, and plays it again from its beginning for the pictures that changes behind earlier ones have cut off.</summary>
    static bool Run(TourOptions options, string walk, bool television)
    {
        var (passed, from) = (true, 0);
        var file = ChangedFile(options.Folder!, walk, television);
        do
        {
            File.Delete(file);
            passed &= Run(options, walk, television, from);
        }
        while (File.Exists(file) && int.TryParse(File.ReadAllText(file), out var reached) && reached > from && (from = reached) > 0);
        return passed;
    }

    static bool Run(TourOptions options, string walk, bool television, int from)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, options.ForOneWalk(walk, television, from)) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var process = Process.Start(start)!;
        var report = process.StandardOutput.ReadToEndAsync();
        var log = process.StandardError.ReadToEndAsync();
        var hasEnded = HasEnded(process);
        if (!hasEnded)
            process.Kill(entireProcessTree: true);
        var passed = hasEnded && process.ExitCode == 0;
        Console.Write((passed ? "" : log.Result) + report.Result + (hasEnded ? "" : $"{Title(walk, television)} FAILED: it hangs.\n"));
        return passed;
    }

    /// <summary>Waits for the end of a process. Returns false when it hangs.</summary>
    static bool HasEnded(Process process)
    {
        var used = TimeSpan.Zero;
        var idle = Stopwatch.StartNew();
        while (!process.WaitForExit(TimeSpan.FromSeconds(5)))
        {
            var now = ProcessorTime(process);
            if (now > used + TimeSpan.FromSeconds(1))
            {
                used = now;
                idle.Restart();
            }
            if (used > Limit || idle.Elapsed > Limit)
                return false;
        }
        return true;
    }

    static TimeSpan ProcessorTime(Process process)
    {
        try
        {
            process.Refresh();
            return process.TotalProcessorTime;
        }
        catch (Exception exception) when (exception is InvalidOperationException or Win32Exception)
        {
            return default; // It has just ended.
        }
    }

    static bool ShowsEveryScreen(IEnumerable<string> lists)
    {
        var unseen = typeof(BaseUI).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(BaseUI)) && !type.IsAbstract).Select(type => type.Name)
            .Except(lists.Where(File.Exists).SelectMany(File.ReadLines)).Order().ToList();
        Console.WriteLine(unseen.Count == 0 ? "The walks have shown every screen." : $"No walk has shown these {unseen.Count} screens: {string.Join(", ", unseen)}");
        return unseen.Count == 0;
    }
}
