namespace Engine;

/// <summary>The program's window. Everything else works without one.</summary>
public static class Window
{
    public static bool IsOpen { get; private set; }

    /// <summary>Why no window can be opened here, in a sentence for the player; none when it can.</summary>
    public static string? WhyNot() => throw new NotImplementedException();

    /// <summary>Opens a window of the game's proportions; hidden ones serve the tour.</summary>
    public static void Open(string title, bool hidden = false) => throw new NotImplementedException();

    /// <summary>Runs frames until the program is to end.</summary>
    public static void Run() => throw new NotImplementedException();

    /// <summary>Writes the last drawn frame to a PNG file, in design pixels.</summary>
    public static void SavePicture(string file) => throw new NotImplementedException();
    public static void Close() => throw new NotImplementedException();

    /// <summary>All cameras, then the overlay, when a window is open.</summary>
    internal static void Draw() { }

    internal static void Reset() { }
}
