/*
 * Keeps one stopwatch per name in a static dictionary: Start creates or restarts it, StopAndPrint
 * logs its milliseconds.
 */
using System.Diagnostics;

namespace Tz4;

/// <summary>Named stopwatches whose results go to the log.</summary>
public static class StopWatchUtil
{
    static readonly Dictionary<string, Stopwatch> stopwatchs = [];

    public static void Start(string name, bool printInfo)
    {
        var known = stopwatchs.TryGetValue(name, out var watch);
        if (printInfo)
            Log.Info(known ? $"stopWatch {name} 的时间已重置" : $"实例化一个新的stopWatch  {name}");
        stopwatchs[name] = watch ??= new();
        watch.Restart();
    }

    public static void StopAndPrint(string name, string introduction)
    {
        if (!stopwatchs.TryGetValue(name, out var watch))
        {
            Log.Info("未找到该stopWatch");
            return;
        }
        // The stopped watch stays in the dictionary, so a second call logs the same time and a
        // later Start reuses it.
        watch.Stop();
        Log.Info($"{introduction}   stopWatch {name} 此次计时结果为：{watch.ElapsedMilliseconds}ms");
    }
}
