namespace Engine;

/// <summary>
/// A place with a rectangle. Anchors are fractions of the parent's rectangle, lower left and upper right; the size is the
/// anchors' distance plus <see cref="SizeOffset"/>.
/// </summary>
public sealed class RectPlace : Place
{
    Vector2 anchorMin = new(.5f, .5f), anchorMax = new(.5f, .5f), pivot = new(.5f, .5f), anchoredPosition, sizeOffset = new(100, 100);
    Vector2 size;

    /// <summary>Writing anchors keeps the other numbers, so the rectangle moves.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>Writing the pivot leaves the rectangle and its children where they are.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot.Equals(value))
                return;
            Vector3 shift = (value - pivot) * Size;
            var moved = LocalPosition + LocalRotation * Vector3.Scale(LocalScale, shift);
            pivot = value;
            Moved();
            LocalPosition = moved;
            foreach (var child in Children)
                if (child is not RectPlace)
                    child.LocalPosition -= shift;
        }
    }

    /// <summary>The pivot's distance from the same point of the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }
    public Vector2 SizeOffset { get => sizeOffset; set => Set(ref sizeOffset, value); }

    /// <summary>Lower left and upper right corner relative to the parent's anchors.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeOffset * pivot;
        set
        {
            var by = value - OffsetMin;
            SizeOffset -= by;
            AnchoredPosition += by * (Vector2.One - pivot);
        }
    }

    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeOffset * (Vector2.One - pivot);
        set
        {
            var by = value - OffsetMax;
            SizeOffset += by;
            AnchoredPosition += by * pivot;
        }
    }

    public float Width { get => Size.X; set => SizeOffset = new(value - (Size.X - sizeOffset.X), sizeOffset.Y); }
    public float Height { get => Size.Y; set => SizeOffset = new(sizeOffset.X, value - (Size.Y - sizeOffset.Y)); }

    public Vector2 Size
    {
        get
        {
            Settle();
            return size;
        }
        set => SizeOffset = value - (Size - sizeOffset);
    }

    /// <summary>The pivot relative to the parent's pivot.</summary>
    public override Vector3 LocalPosition
    {
        get
        {
            Settle();
            return position;
        }
        set
        {
            var by = value - LocalPosition;
            if (by.Equals(Vector3.Zero))
                return;
            anchoredPosition = new(anchoredPosition.X + by.X, anchoredPosition.Y + by.Y);
            position.Z = value.Z;
            Moved();
        }
    }

    /// <summary>The rectangle in its own space; the pivot is at 0, 0.</summary>
    public Rect Area
    {
        get
        {
            Settle();
            return new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>Lower left, upper left, upper right, lower right, in the world.</summary>
    public void WorldCorners(Span<Vector3> corners)
    {
        var area = Area;
        var toWorld = LocalToWorld;
        corners[0] = toWorld.Point(new(area.X, area.Y));
        corners[1] = toWorld.Point(new(area.X, area.Top));
        corners[2] = toWorld.Point(new(area.Right, area.Top));
        corners[3] = toWorld.Point(new(area.Right, area.Y));
    }

    internal override void CopyFrom(Place source)
    {
        base.CopyFrom(source);
        var rect = (RectPlace)source;
        anchorMin = rect.anchorMin;
        anchorMax = rect.anchorMax;
        pivot = rect.pivot;
        anchoredPosition = rect.anchoredPosition;
        sizeOffset = rect.sizeOffset;
    }

    private protected override void Arrange()
    {
        Vector2 room = default, corner = default;
        if (Parent is RectPlace above)
        {
            room = above.size;
            corner = -(above.pivot * room);
        }
        size = (anchorMax - anchorMin) * room + sizeOffset;
        var anchor = corner + (anchorMin + (anchorMax - anchorMin) * pivot) * room;
        position = new(anchor.X + anchoredPosition.X, anchor.Y + anchoredPosition.Y, position.Z);
    }

    void Set(ref Vector2 number, Vector2 value)
    {
        if (number.Equals(value))
            return;
        number = value;
        Moved();
    }
}
