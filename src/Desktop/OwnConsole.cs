using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>On Windows a start by double click opens a console window, which players don't need.</summary>
static partial class OwnConsole
{
    /// <summary>Keeps the console of a terminal that has started the game.</summary>
    public static void Close()
    {
        if (OperatingSystem.IsWindows() && GetConsoleProcessList(new uint[2], 2) == 1)
            FreeConsole();
    }

    [LibraryImport("kernel32")]
    private static partial uint GetConsoleProcessList(uint[] processes, uint count);

    [LibraryImport("kernel32")]
    private static partial int FreeConsole();
}
