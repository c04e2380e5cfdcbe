using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Immediate-mode drawing above everything else, for use in <see cref="Component.OnOverlay"/>. Y points down. A button returns true in
/// the frame in which it is clicked.
/// </summary>
public static class Overlay
{
    const float TitleHeight = 20, Margin = 6;
    static readonly Color panel = new(.1f, .1f, .14f, .95f), face = new(.28f, .3f, .38f), faceUnderPointer = new(.36f, .39f, .5f);

    static readonly OverlayLayout layout = new();
    static readonly TextLayout text = new();
    static readonly List<Vertex> triangles = [];

    /// <summary>
    /// The windows of the last and the current frame, in screen pixels. Only the topmost one under the pointer receives it.
    /// </summary>
    static List<(int Id, Rect Area, bool Modal)> before = [], shown = [];
    static int? window, pointed, dragged;
    static Vector2 pressed, grip;

    /// <summary>Transforms drawing units to screen pixels. The matrix and the colour are reset for each component.</summary>
    public static Matrix Matrix { get; set; } = Matrix.Identity;

    /// <summary>Multiplies all colours.</summary>
    public static Color Color { get; set; } = Color.White;

    public static void Draw(Rect area, Texture texture, Color? color = null)
    {
        Color32 tint = (color ?? Color.White) * Color;
        Vertex upperLeft = new() { Position = new(area.X, area.Y), UV = new(0, 1), Color = tint },
            upperRight = new() { Position = new(area.Right, area.Y), UV = new(1, 1), Color = tint },
            lowerRight = new() { Position = new(area.Right, area.Top), UV = new(1, 0), Color = tint },
            lowerLeft = new() { Position = new(area.X, area.Top), UV = new(0, 0), Color = tint };
        Painter.Overlay.Add([upperLeft, upperRight, lowerRight, lowerRight, lowerLeft, upperLeft], Matrix, 1, texture, null);
    }

    public static void Fill(Rect area, Color color) => Draw(area, Batch.White, color);

    public static void Label(Rect area, string text, int size = 26, Color? color = null) => Write(area, text, size, color, Align.TopLeft);

    public static bool Button(Rect area, string text)
    {
        var under = IsUnderPointer(area);
        Fill(area, under ? faceUnderPointer : face);
        Write(area, text, SizeIn(area.Height), null, Align.Center);
        return under && Input.PointerReleased && area.Contains(ToLocal(pressed));
    }

    /// <summary>Labels, buttons and rows that follow are put one below the other into this area.</summary>
    public static void BeginArea(Rect area) => layout.Begin(area);
    public static void EndArea() => layout.EndTo(layout.Depth - 1);
    public static void BeginRow() => layout.BeginRow();
    public static void EndRow() => layout.EndTo(layout.Depth - 1);

    public static void Label(string text, int size = 26, Color? color = null) =>
        Write(layout.Next(Measure(text, size, layout.Width)), text, size, color, Align.TopLeft);

    public static bool Button(string text, float height = 64) =>
        Button(layout.Next(new(layout.InRow ? Measure(text, SizeIn(height), 0).X + height : 0, height)), text);

    /// <summary>Pushes what follows to the far end; several share the room.</summary>
    public static void Space() => layout.Space();

    /// <summary>
    /// Draws a window and returns its rectangle, moved when the player drags it by its strip. Its content counts from the
    /// window's upper left corner. While one is modal, the pointer reaches no other.
    /// </summary>
    public static Rect Window(int id, Rect area, Action<int> content, string title = "", bool modal = false)
    {
        if (dragged == id)
            (area.X, area.Y) = (Pointer.X - grip.X, Pointer.Y - grip.Y);
        shown.Add((id, ToScreen(area), modal));
        Fill(area, panel);
        Write(area with { Height = TitleHeight }, title, SizeIn(TitleHeight), null, Align.Center);

        var (matrix, outer, depth) = (Matrix, window, layout.Depth);
        Matrix = matrix * Matrix.Of(new(area.X, area.Y), Quaternion.Identity, Vector3.One);
        window = id;
        layout.Begin(new(Margin, TitleHeight, area.Width - 2 * Margin, area.Height - TitleHeight - Margin));
        try
        {
            content(id);
        }
        finally
        {
            layout.EndTo(depth);
            (Matrix, window) = (matrix, outer);
        }
        return area;
    }

    /// <summary>The part of the window by which it can be dragged.</summary>
    public static void DragStrip(Rect area)
    {
        if (Input.PointerPressed && IsUnderPointer(area))
            (dragged, grip) = (window, Pointer);
    }

    /// <summary>Lets every component draw its overlay, once.</summary>
    internal static void Run()
    {
        if (Input.PointerPressed)
            pressed = ScreenPointer;
        if (!Input.PointerHeld)
            dragged = null;
        if (Input.PointerPressed || !Input.PointerHeld && !Input.PointerReleased)
            pointed = FindPointed();
        (before, shown) = (shown, before);
        shown.Clear();
        layout.BeginFrame();
        Painter.Overlay.Begin(new Rect(0, 0, App.Width, App.Height));
        GameLoop.RunOverlays();
        Engine.Window.DrawOverlay();
    }

    internal static void Run(Component component)
    {
        Matrix = Matrix.Identity;
        Color = Color.White;
        window = null;
        layout.Begin(new(0, 0, App.Width, App.Height));
        try
        {
            component.OnOverlay();
        }
        finally
        {
            layout.EndTo(0);
        }
    }

    internal static void Reset()
    {
        before.Clear();
        shown.Clear();
        (window, pointed, dragged) = (null, null, null);
    }

    static Vector2 ScreenPointer => new(Input.Pointer.X, App.Height - Input.Pointer.Y);
    static Vector2 Pointer => ToLocal(ScreenPointer);
    static Vector2 ToLocal(Vector2 screen) => Matrix.Inverse.Point(screen);

    static Rect ToScreen(Rect area)
    {
        Vector3 corner = Matrix.Point(new(area.X, area.Y)), opposite = Matrix.Point(new(area.Right, area.Top));
        return new(corner.X, corner.Y, opposite.X - corner.X, opposite.Y - corner.Y);
    }

    static bool IsUnderPointer(Rect area) => pointed == window && area.Contains(Pointer);

    static int? FindPointed()
    {
        int? found = null;
        foreach (var (id, area, modal) in shown)
            if (modal)
                return id;
            else if (area.Contains(ScreenPointer))
                found = id;
        return found;
    }

    static int SizeIn(float height) => Math.Max(1, (int)(height * .6f));

    static float PixelsPerUnit => Font.PixelsPerUnit * Matrix.Direction(Vector3.Up).Length;

    static TextSettings Settings(int size, Vector2 area) => new()
    {
        Font = Font.Default, Size = size, Area = area, Pivot = new(0, 1), LineHeight = 1.3f, Wraps = true, Rich = true, PixelsPerUnit = PixelsPerUnit,
    };

    static Vector2 Measure(string value, int size, float width)
    {
        var measured = text.Measure(value, Settings(size, new(width, 0))) / PixelsPerUnit;
        return new(MathF.Ceiling(measured.X), MathF.Ceiling(measured.Y));
    }

    static void Write(Rect area, string value, int size, Color? color, Align align)
    {
        if (value == "" || PixelsPerUnit == 0)
            return;
        text.Place(value, Settings(size, area.Size) with { Align = align, Color = (color ?? Color.White) * Color });
        var unit = 1 / PixelsPerUnit;
        var toScreen = Matrix * Matrix.Of(new(area.X, area.Y), Quaternion.Identity, new(1, -1, 1));
        var quads = CollectionsMarshal.AsSpan(text.Vertices);
        CollectionsMarshal.SetCount(triangles, 6);
        for (; quads.Length > 4; quads = quads[4..])
        {
            if (quads[0].Position.X == quads[1].Position.X)
                continue;
            TextLayout.WriteTriangles(quads[..4], CollectionsMarshal.AsSpan(triangles), unit);
            Painter.Overlay.Add(CollectionsMarshal.AsSpan(triangles), toScreen, 1, GlyphPages.TextureOf(quads[0].Page), null);
        }
    }
}
