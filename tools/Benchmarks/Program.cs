using System.Diagnostics;
using System.Reflection;
using Desktop;

namespace Benchmarks;

/// <summary>
/// Measures the game's speed and prints it beside the budgets. It never fails, because times differ between machines.
/// </summary>
static class Program
{
    static int Main(string[] arguments)
    {
        Services.OpenFolders(Directory.CreateTempSubdirectory("dawnbell").FullName);
        Log.Written += line => { if (line.Level >= LogLevel.Error) Console.Error.WriteLine(line.Text); };

        var window = Window.WhyNot();
        if (window is null)
            Window.Open("Benchmarks", hidden: true);
        else
            Console.WriteLine($"{window} What needs a window is left out.");

        Console.WriteLine($"{"",-58}{"measured",16}{"may be",16}");
        foreach (var type in Assembly.GetExecutingAssembly().GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark))).OrderBy(type => type.Name))
        {
            if (arguments.Length > 0 && !arguments.Contains(type.Name))
                continue;
            var benchmark = (IBenchmark)Activator.CreateInstance(type)!;
            if (benchmark.NeedsWindow && !Window.IsOpen || arguments.Length == 0 && !benchmark.RunsByDefault)
                continue;
            foreach (var row in benchmark.NeedsOwnProcess && arguments.Length != 1 ? RunApart(type.Name) : benchmark.Run())
                Console.WriteLine($"{row.What,-58}{row.Measured,16}{row.Bar,16}");
            GameLoop.Reset();
        }

        Window.Close();
        Directory.Delete(App.DataFolder, recursive: true);
        return 0;
    }

    /// <summary>The other process prints its rows itself.</summary>
    static Row[] RunApart(string benchmark)
    {
        using var process = Process.Start(Environment.ProcessPath!, benchmark);
        process.WaitForExit();
        return [];
    }

    /// <summary>Milliseconds that this thread works for one call.</summary>
    public static double Work(Action call)
    {
        var before = ProcessorTime.OfThread;
        call();
        return ProcessorTime.OfThread - before;
    }

    /// <summary>
    /// Returns the milliseconds per call in the fastest of several rounds, since other programs can only slow a round down.
    /// </summary>
    /// <param name="clock">The processor time of this thread by default.</param>
    public static double Time(Action call, int calls = 200, int rounds = 7, Func<double>? clock = null)
    {
        clock ??= () => ProcessorTime.OfThread;
        var best = double.MaxValue;
        for (var round = 0; round <= rounds; round++)
        {
            var before = clock();
            for (var i = 0; i < calls; i++)
                call();
            best = Math.Min(best, (clock() - before) / calls);
        }

        return best;
    }

    /// <summary>Bytes that one call allocates, once everything is warm.</summary>
    public static long Bytes(Action call, int calls = 200, int warmUp = 50)
    {
        for (var i = 0; i < warmUp; i++)
            call();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < calls; i++)
            call();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / calls;
    }
}
