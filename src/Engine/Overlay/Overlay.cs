namespace Engine;

/// <summary>
/// Drawing at once, above everything, from <see cref="Component.OnOverlay"/>; y counts down. Buttons answer in the frame in
/// which they were clicked.
/// </summary>
public static class Overlay
{
    public static Matrix Matrix { get; set; } = Matrix.Identity;
    public static Color Color { get; set; } = Color.White;

    public static void Draw(Rect area, Texture texture, Color? color = null) => throw new NotImplementedException();
    public static void Fill(Rect area, Color color) => throw new NotImplementedException();
    public static void Label(Rect area, string text, int size = 26, Color? color = null) => throw new NotImplementedException();
    public static bool Button(Rect area, string text) => throw new NotImplementedException();

    public static void BeginArea(Rect area) => throw new NotImplementedException();
    public static void EndArea() => throw new NotImplementedException();
    public static void BeginRow() => throw new NotImplementedException();
    public static void EndRow() => throw new NotImplementedException();
    public static void Label(string text, int size = 26, Color? color = null) => throw new NotImplementedException();
    public static bool Button(string text, float height = 64) => throw new NotImplementedException();
    public static void Space() => throw new NotImplementedException();

    /// <summary>Draws a window and returns its rectangle, moved when the player drags it by its strip.</summary>
    public static Rect Window(int id, Rect area, Action<int> content, string title = "", bool modal = false) => throw new NotImplementedException();
    public static void DragStrip(Rect area) => throw new NotImplementedException();

    /// <summary>Lets every component draw its overlay, once.</summary>
    internal static void Run() => GameLoop.RunOverlays();

    internal static void Reset() { }
}
