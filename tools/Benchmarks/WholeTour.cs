/*
 * Plays the walks one after another in a single session and passes Openings into every play to
 * time the screens. The rows follow in the order of the run: walks passed, the median and the
 * slowest openings, then the memory of this process, read once the walks are over.
 */
using System.Diagnostics;
using Tour;

namespace Benchmarks;

/// <summary>All walks of the tour, drawn at 1080 × 1920 in one process: the first opening of every screen, and the memory held.</summary>
sealed class WholeTour : IBenchmark
{
    const int Named = 5;

    public bool NeedsWindow => true;
    public bool NeedsOwnProcess => true;
    public bool RunsByDefault => false;

    public IEnumerable<Row> Run()
    {
        using var session = new Session();
        var openings = new Openings();
        // False sorts before true, so Login goes first; the sort is stable and leaves the others
        // in their order.
        var walks = Runner.AllWalks().OrderBy(walk => walk is not Login).ToList();
        // Count plays the walks while it tests them, so the opening times are complete only after
        // this line.
        var passed = walks.Count(walk => session.Play(walk, openings.Run));
        yield return new($"{walks.Count} walks in one process: passed", $"{passed}", "");

        var slowest = openings.Times.OrderByDescending(opening => opening.Value).ToList();
        yield return new($"first opening of {slowest.Count} screens: the median", $"{slowest[slowest.Count / 2].Value:0} ms", "");
        foreach (var (screen, time) in slowest.Take(Named))
            yield return new($"… {screen}", $"{time:0} ms", "100 ms");

        using var process = Process.GetCurrentProcess();
        yield return new("memory held after the tour", $"{process.WorkingSet64 >> 20} MB", "900 MB");
        yield return new("… at its peak", $"{process.PeakWorkingSet64 >> 20} MB", "1100 MB");
    }
}
