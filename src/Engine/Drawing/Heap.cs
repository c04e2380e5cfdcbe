using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Software rendering allocates and frees large blocks every frame. Keeping them in the process instead of returning them to the
/// system more than halves the frame time.
/// </summary>
static partial class Heap
{
    const int TrimAt = -1, Extra = -2, SeparateFrom = -3;
    const long LargeProcess = 820 << 20;

    /// <summary>A block holds a full-screen picture.</summary>
    const int SpareBlocks = 4, BlockSize = 9 << 20;

    static bool isKept;

    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            Set(TrimAt, 1 << 30);
            Set(SeparateFrom, 32 << 20);
            isKept = Set(Extra, 64 << 20) == 1;
        }
        catch (EntryPointNotFoundException)
        {
            // Other standard libraries have no such settings.
        }
    }

    /// <summary>Gives unused blocks back to the system.</summary>
    public static void Trim()
    {
        if (isKept)
            TrimTo(0);
    }

    /// <summary>Collects garbage. A large process also returns the freed memory to the system, and has to ask for some of it again.</summary>
    public static void Collect()
    {
        if (!Window.IsPlayed || Environment.WorkingSet <= LargeProcess)
        {
            GC.Collect();
            return;
        }
        Picture.ForgetPool();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        GC.WaitForPendingFinalizers();
        Tidy();
    }

    /// <summary>
    /// Runs between scenes. It trims a large process, and leaves a few free blocks that have been written to: a software driver puts
    /// the pictures of the next screens there much faster than into fresh memory.
    /// </summary>
    public static unsafe void Tidy()
    {
        if (!isKept || !Window.IsPlayed)
            return;
        Forgotten.Free();
        Span<nint> blocks = stackalloc nint[SpareBlocks];
        foreach (ref var block in blocks)
        {
            block = (nint)NativeMemory.Alloc(BlockSize);
            NativeMemory.Clear((void*)block, BlockSize);
        }
        if (Environment.WorkingSet > LargeProcess)
            Trim();
        foreach (var block in blocks)
            NativeMemory.Free((void*)block);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimTo(nuint spare);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int what, int value);
}
