namespace Trials;

/// <param name="Once">Returns what the player has lost, or null. Each time it gets a new folder and the number of the time.</param>
/// <param name="Mounts">Whether it needs file systems of its own.</param>
sealed record Trial(string Name, string What, Func<string, int, string?> Once, bool Mounts = false)
{
    public const string Nothing = "nothing";

    public static readonly Trial[] All = [.. SaveTrials.All, .. ClientTrials.All, .. ClockTrials.All, .. LongTrials.All, .. HarmTrials.All];

    /// <summary>Returns why it is left out on this machine, or null.</summary>
    public string? WhyNot() => Mounts && !(OperatingSystem.IsLinux() && Environment.IsPrivilegedProcess) ? "left out: only root on Linux can mount a small disk" : null;

    /// <summary>Returns each loss with the number of the time when it happened.</summary>
    public string Play(int times)
    {
        var losses = new SortedDictionary<int, string>();
        Parallel.For(0, times, new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, time =>
        {
            var folder = Directory.CreateTempSubdirectory("trial").FullName;
            try
            {
                if (Once(folder, time) is { } lost)
                    lock (losses)
                        losses[time + 1] = lost;
            }
            finally
            {
                Directory.Delete(folder, recursive: true);
            }
        });
        return losses.Count == 0 ? Nothing : string.Join("; ", losses.Select(loss => $"{loss.Key}: {loss.Value}"));
    }
}
