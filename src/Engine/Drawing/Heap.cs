using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Software rendering allocates and frees large blocks every frame. Keeping them in the process instead of returning them to the
/// system more than halves the frame time.
/// </summary>
static partial class Heap
{
    const int TrimAt = -1, Extra = -2, SeparateFrom = -3;

    /// <summary>A block holds a full-screen picture with its mipmaps.</summary>
    const int ReservedBlocks = 4, BlockSize = 12 << 20;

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

    /// <summary>Gives unused blocks back to the system, except for a reserve that the pictures of the next screens will use.</summary>
    public static unsafe void Trim()
    {
        if (!isKept)
            return;
        Span<nint> reserve = stackalloc nint[ReservedBlocks];
        foreach (ref var block in reserve)
            block = (nint)NativeMemory.Alloc(BlockSize);
        TrimTo(0);
        foreach (var block in reserve)
            NativeMemory.Free((void*)block);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimTo(nuint spare);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int what, int value);
}
