using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Drawing without a graphics card takes and returns large blocks of memory in each frame. Kept by the program instead of going
/// back to the system, they save more than half of a frame's time.
/// </summary>
static partial class Heap
{
    const int TrimAt = -1, Extra = -2, SeparateFrom = -3;

    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            Set(TrimAt, 1 << 30);
            Set(SeparateFrom, 32 << 20);
            Set(Extra, 64 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // Other standard libraries have no such settings.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int what, int value);
}
