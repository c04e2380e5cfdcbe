using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>On Windows a player's program has no console, so it needs other ways to say why it can't start.</summary>
static partial class OnWindows
{
    const uint Parent = uint.MaxValue;

    /// <summary>Lets it write to the terminal in which it was started.</summary>
    public static void UseTerminal()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(Parent);
    }

    /// <summary>Shows a window of the system's, for when the game's own can't open.</summary>
    public static void Say(string text, string title)
    {
        if (OperatingSystem.IsWindows())
            MessageBox(0, text, title, 0);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
