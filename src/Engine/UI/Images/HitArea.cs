namespace Engine;

/// <summary>Invisible, but takes the pointer's events; with corners only inside their polygon.</summary>
public sealed class HitArea : Widget
{
    /// <summary>In the widget's own space; the pivot is at 0, 0.</summary>
    public Vector2[] Corners { get; set; } = [];

    public override bool IsHit(Vector2 screenPoint, Camera? camera) =>
        Corners.Length < 3 || Pointers.TryFind(Rect, screenPoint, camera, out var point) && IsInside(point);

    protected internal override void Fill(WidgetMesh mesh) { }

    /// <summary>A point is inside if a ray to the right crosses the border an odd number of times.</summary>
    bool IsInside(Vector2 point)
    {
        var inside = false;
        var last = Corners[^1];
        foreach (var corner in Corners)
        {
            if (corner.Y > point.Y != last.Y > point.Y &&
                point.X < (last.X - corner.X) * (point.Y - corner.Y) / (last.Y - corner.Y) + corner.X) inside = !inside;
            last = corner;
        }
        return inside;
    }
}
