namespace Engine;

/// <summary>How far capes, hair and skirts stay behind a figure that moves. They swing past their rest when it stops.</summary>
sealed class Drag
{
    // The pull is in degrees for a speed of one.
    const float Pull = 7, Most = 26, Stiffness = 70, Damping = 7, LongestStep = .04f, Leap = 1.5f;

    Vector3 last;
    Vector2 speed;

    /// <summary>Degrees: x to the back, y to the figure's left.</summary>
    public Vector2 Angle { get; private set; }

    public void Move(Place place, Vector3 standing, float seconds)
    {
        if (seconds <= 0)
            return;
        var way = standing - last;
        last = standing;
        var moved = way.Length > Leap ? Vector3.Zero : place.DirectionToLocal(way) / seconds;
        var wanted = new Vector2(Math.Clamp(moved.Z * Pull, 0, Most), Math.Clamp(moved.X * Pull, -Most / 2, Most / 2));
        var step = MathF.Min(seconds, LongestStep);
        speed += ((wanted - Angle) * Stiffness - speed * Damping) * step;
        Angle += speed * step;
    }
}
