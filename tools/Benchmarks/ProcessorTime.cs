using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Benchmarks;

/// <summary>Milliseconds of work. Unlike the clock on the wall, they hardly depend on what else the machine runs.</summary>
static partial class ProcessorTime
{
    const int ThreadClock = 3, ProcessClock = 2;

    /// <summary>The calling thread's time on Linux, and real time elsewhere.</summary>
    public static double OfThread => OperatingSystem.IsLinux() ? Read(ThreadClock) : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    /// <summary>The time of all threads, including those that a software driver draws with.</summary>
    public static double OfProcess => OperatingSystem.IsLinux() ? Read(ProcessClock) : Environment.CpuUsage.TotalTime.TotalMilliseconds;

    static double Read(int clock)
    {
        Span<long> time = stackalloc long[2];
        GetTime(clock, time);
        return time[0] * 1e3 + time[1] / 1e6;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, Span<long> time);
}
