namespace Engine;

/// <summary>A rectangle by its lower left corner and size (in the overlay: upper left).</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public readonly float Right => X + Width;
    public readonly float Top => Y + Height;
    public readonly Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public readonly Vector2 Size => new(Width, Height);
    public readonly bool Contains(Vector2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;
    public readonly bool Overlaps(Rect r) => r.X < Right && X < r.Right && r.Y < Top && Y < r.Top;

    /// <summary>The area that both rectangles cover.</summary>
    public readonly float Common(Rect r) =>
        Overlaps(r) ? (Math.Min(Right, r.Right) - Math.Max(X, r.X)) * (Math.Min(Top, r.Top) - Math.Max(Y, r.Y)) : 0;
}
