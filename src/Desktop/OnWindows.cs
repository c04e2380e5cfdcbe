using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>On Windows a player's program has no console of its own.</summary>
static partial class OnWindows
{
    const uint Parent = uint.MaxValue;

    /// <summary>Lets it write to the terminal in which it was started.</summary>
    public static void UseTerminal()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(Parent);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);
}
