namespace Engine;

/// <summary>Where the caret of a text field can stand: before each character of its label and after the last.</summary>
sealed class CaretPlaces
{
    readonly record struct Spot(float X, int Line);

    readonly TextLayout layout = new();
    readonly List<Spot> spots = [];
    float top, pitch;

    /// <summary>Assumes that all characters have the same font size.</summary>
    public void Read(Text label, string text, bool wraps)
    {
        var settings = label.SettingsFor(label.Rect.Size) with { Wraps = wraps, Rich = false, CutsOff = false, SmallestSize = 0 };
        layout.Place(text, settings);
        spots.Clear();
        var line = 0;
        for (var i = 0; i <= text.Length; i++)
        {
            var x = layout.Vertices[i * 4 + 3].Position.X / settings.PixelsPerUnit;
            if (i > 0 && (text[i - 1] == '\n' || x < spots[^1].X))
                line++;
            spots.Add(new Spot(x, line));
        }

        pitch = settings.Size * settings.LineHeight;
        top = (1 - settings.Pivot.Y) * settings.Area.Y - (settings.Area.Y - pitch * (line + 1)) * ((int)settings.Align / 3) / 2;
    }

    public float X(int index) => spots[index].X;
    public int Line(int index) => spots[index].Line;

    /// <summary>Returns the caret's rectangle, of zero width, at this index.</summary>
    public Rect At(int index) => new(spots[index].X, top - (spots[index].Line + 1) * pitch, 0, pitch);

    /// <summary>Returns the caret index nearest to a point in the label's space.</summary>
    public int Nearest(Vector2 point)
    {
        var line = Math.Clamp((int)MathF.Floor((top - point.Y) / pitch), 0, spots[^1].Line);
        var best = -1;
        for (var i = 0; i < spots.Count; i++)
            if (spots[i].Line == line && (best < 0 || MathF.Abs(spots[i].X - point.X) < MathF.Abs(spots[best].X - point.X)))
                best = i;
        return best;
    }
}
