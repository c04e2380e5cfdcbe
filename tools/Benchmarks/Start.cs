/*
 * Starts whole programs and compares their time on the wall clock: this executable with an empty
 * window, and the tour that saves a picture of the login page. Both include the start and end of
 * the process, so their difference is what the game adds. Without a built tour there are no rows.
 */
using System.Diagnostics;
using GameClient;

namespace Benchmarks;

/// <summary>Measures the time to the first frame, compared with opening an empty window.</summary>
sealed class Start : IBenchmark
{
    public bool NeedsWindow => true;

    public IEnumerable<Row> Run()
    {
        var program = Path.Combine(BuiltContent.Folder, "../../tools/Tour/bin/Release/net10.0/Tour.dll");
        if (!File.Exists(program))
            yield break;
        var empty = Seconds(Environment.ProcessPath!, "EmptyWindow");
        var game = Seconds("dotnet", program, "--screen", "Login-Login", Path.Combine(App.DataFolder, "start.png"));
        yield return new("start to the login page, saved as a picture", $"{game:0.00} s", "");
        yield return new("start beside an empty window", $"+{game - empty:0.00} s", "+2 s");
    }

    static double Seconds(string program, params string[] arguments)
    {
        // The fastest of three starts counts, since a first start may still have to read its files
        // from disk.
        var best = double.MaxValue;
        for (var i = 0; i < 3; i++)
        {
            var clock = Stopwatch.StartNew();
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
            process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            best = Math.Min(best, clock.Elapsed.TotalSeconds);
        }

        return best;
    }
}
