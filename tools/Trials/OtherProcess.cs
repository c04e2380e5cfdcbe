using System.Diagnostics;

namespace Trials;

/// <summary>This program once more, which plays in a folder and writes a line for each thing that the player has been shown.</summary>
sealed class OtherProcess : IDisposable
{
    public const string Player = "--player", Guest = "--guest", Visitor = "--visitor", Walk = "--tour";

    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    readonly Process process;
    readonly List<string> lines = [];
    readonly List<string> errors = [];

    public OtherProcess(params string[] arguments)
    {
        process = new() { StartInfo = new("dotnet", [typeof(OtherProcess).Assembly.Location, .. arguments]) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true } };
        process.OutputDataReceived += (_, line) => Add(lines, line.Data);
        process.ErrorDataReceived += (_, line) => Add(errors, line.Data);
        process.Start();
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    public bool HasFailed => process.ExitCode != 0;

    public string[] Lines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    public void Await(Func<string[], bool> condition)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(Lines); Thread.Sleep(1))
            if (process.HasExited || Stopwatch.GetElapsedTime(start) > patience)
                throw new InvalidOperationException($"The other process has not come so far: {string.Join('\n', errors)}");
    }

    /// <summary>The most memory that it has taken, in bytes.</summary>
    public long Memory
    {
        get
        {
            process.Refresh();
            return process.PeakWorkingSet64;
        }
    }

    public void Write(string line) => process.StandardInput.WriteLine(line);

    public bool HasEnded(int milliseconds) => process.WaitForExit(milliseconds);

    public void Stop() => Signal("STOP");
    public void Continue() => Signal("CONT");

    public void Sleep(TimeSpan time)
    {
        Stop();
        Thread.Sleep(time);
        Continue();
    }

    void Signal(string name) => Process.Start("kill", [$"-{name}", $"{process.Id}"]).WaitForExit();

    /// <summary>Ends it as a power cut would, and returns all that it has written.</summary>
    public string[] Kill()
    {
        process.Kill();
        process.WaitForExit();
        return Lines;
    }

    /// <summary>Returns all that it has written until its end.</summary>
    public string[] End()
    {
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException(string.Join('\n', errors));
        return Lines;
    }

    public void Dispose()
    {
        if (!process.HasExited)
            Kill();
        process.Dispose();
    }

    static void Add(List<string> to, string? line)
    {
        if (line is not null)
            lock (to)
                to.Add(line);
    }
}
