using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Sees to it that Chinese can be typed.</summary>
static partial class InputMethod
{
    /// <summary>Number of the locale's part that tells which characters there are.</summary>
    const int Characters = 0;

    /// <summary>Before the window opens: X11 hands on no characters that the locale lacks, so one without Unicode is replaced.</summary>
    public static void Prepare()
    {
        if (OperatingSystem.IsLinux() && Marshal.PtrToStringUTF8(setlocale(Characters, "")) is var name
            && name?.Contains("utf", StringComparison.OrdinalIgnoreCase) != true)
            setlocale(Characters, "C.UTF-8");
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint setlocale(int part, string locale);
}
