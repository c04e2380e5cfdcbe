using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Software rendering allocates and frees large blocks every frame. Keeping them in the process instead of returning them to the
/// system more than halves the frame time.
/// </summary>
static partial class Heap
{
    const int TrimAt = -1, Extra = -2, SeparateFrom = -3;
    const long LargeProcess = 940 << 20;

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

    /// <summary>Trims only a large process, because the next screen opens much faster in blocks that were used before.</summary>
    public static void TrimIfLarge()
    {
        if (isKept && Environment.WorkingSet > LargeProcess)
            Trim();
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int TrimTo(nuint spare);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int what, int value);
}
