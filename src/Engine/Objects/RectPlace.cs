namespace Engine;

/// <summary>
/// A place with a rectangle. Anchors are fractions of the parent's rectangle, lower left and upper right; the size is the
/// anchors' distance plus <see cref="SizeOffset"/>.
/// </summary>
public sealed class RectPlace : Place
{
    /// <summary>Writing anchors keeps the other numbers, so the rectangle moves.</summary>
    public Vector2 AnchorMin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 AnchorMax { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Writing the pivot leaves the rectangle and its children where they are.</summary>
    public Vector2 Pivot { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The pivot's distance from the same point of the anchors.</summary>
    public Vector2 AnchoredPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 SizeOffset { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Lower left and upper right corner relative to the parent's anchors.</summary>
    public Vector2 OffsetMin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 OffsetMax { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public float Width { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public float Height { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 Size { get => new(Width, Height); set { Width = value.X; Height = value.Y; } }

    /// <summary>The rectangle in its own space; the pivot is at 0, 0.</summary>
    public Rect Area => throw new NotImplementedException();

    /// <summary>Lower left, upper left, upper right, lower right, in the world.</summary>
    public void WorldCorners(Span<Vector3> corners) => throw new NotImplementedException();
}
