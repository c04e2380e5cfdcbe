using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Makes sure that Chinese can be typed.</summary>
static partial class InputMethod
{
    /// <summary>The locale category LC_CTYPE.</summary>
    const int Characters = 0;

    /// <summary>
    /// Call before the window opens. X11 drops characters that the locale lacks, so a non-Unicode locale is replaced.
    /// </summary>
    public static void Prepare()
    {
        if (OperatingSystem.IsLinux() && Marshal.PtrToStringUTF8(setlocale(Characters, "")) is var name
            && name?.Contains("utf", StringComparison.OrdinalIgnoreCase) != true)
            setlocale(Characters, "C.UTF-8");
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint setlocale(int part, string locale);
}
