namespace Tests;

static class Allocations
{
    const int Tries = 3;

    /// <summary>
    /// Returns the bytes that the work allocates. The runtime sometimes allocates on the test's thread by itself, so work that
    /// has allocated is measured again: what the work allocates shows every time.
    /// </summary>
    public static long Of(Action work)
    {
        var least = long.MaxValue;
        for (var i = 0; i < Tries && least > 0; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
