using System.Diagnostics;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Tests;

/// <summary>
/// The base for engine tests. Each test gets an empty world, a reset clock and its own data folder, and fails on any logged error that
/// it did not take with <see cref="TakeError"/>.
/// </summary>
public abstract class GameTest : IDisposable
{
    readonly List<LogLine> errors = [];
    readonly string data = App.DataFolder = Path.Combine(Path.GetTempPath(), $"game-{Guid.NewGuid():N}");

    protected GameTest()
    {
        App.Clock = Clock;
        RandomStream.Rules.Seed(1);
        RandomStream.Looks.Seed(1);
        Log.Written += Note;
    }

    /// <summary>The date and time of client and server.</summary>
    protected FrameClock Clock { get; } = new();

    void Note(LogLine line)
    {
        if (line.Level >= LogLevel.Error)
            lock (errors)
                errors.Add(line);
    }

    /// <summary>Runs whole frames of a sixtieth of a second each.</summary>
    protected static void Frames(int count = 1, float seconds = 1 / 60f)
    {
        for (var i = 0; i < count; i++)
            GameLoop.RunFrame(seconds);
    }

    /// <summary>Runs frames until this much game time has passed.</summary>
    protected static void Seconds(float seconds)
    {
        var end = Time.Now + seconds;
        while (Time.Now < end)
            GameLoop.RunFrame(1 / 60f);
    }

    /// <summary>Runs frames until other threads have brought something about. By default game time passes slowly compared with real time.</summary>
    protected static void Until(Func<bool> condition, float frame = .001f)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 120, "Waited in vain");
            GameLoop.RunFrame(frame);
        }
    }

    /// <summary>Removes and returns the oldest logged error.</summary>
    protected string TakeError()
    {
        Assert.NotEmpty(errors);
        var text = errors[0].Text;
        errors.RemoveAt(0);
        return text;
    }

    /// <summary>For tests in which it does not matter whether something was logged.</summary>
    protected void IgnoreErrors() => errors.Clear();

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        GameLoop.Reset();
        App.DataFolder = "";
        App.Clock = TimeProvider.System;
        if (Directory.Exists(data))
            Directory.Delete(data, recursive: true);
        Assert.True(errors.Count == 0, string.Join('\n', errors.Select(line => line.Text)));
    }
}
