namespace Engine;

/// <summary>Cuts the widgets below to its own rectangle, hits included.</summary>
public sealed class ClipArea : Component
{
    public Rect WorldArea => Layout.WorldBounds((RectPlace)Place);

    /// <summary>The next clip area above, found when the canvas lists its widgets.</summary>
    internal ClipArea? Above { get; set; }

    /// <summary>The intersection with all clip areas above, as of the last layout step.</summary>
    internal Rect Visible { get; private set; }

    internal void Update()
    {
        var area = WorldArea;
        if (Above is { } above)
        {
            var outer = above.Visible;
            float x = Math.Max(area.X, outer.X), y = Math.Max(area.Y, outer.Y);
            area = new Rect(x, y, Math.Max(Math.Min(area.Right, outer.Right) - x, 0), Math.Max(Math.Min(area.Top, outer.Top) - y, 0));
        }
        Visible = area;
    }
}
