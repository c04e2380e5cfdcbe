namespace Game;

/// <summary>Where a view looks on the ground, from how far and how steeply.</summary>
readonly record struct Shot(Vector3 Focus, float Distance, float Pitch)
{
    /// <summary>What is seen from a place.</summary>
    public static Shot From(Vector3 position, Place view)
    {
        var distance = position.Y / -view.Forward.Y;
        return new(position + view.Forward * distance, distance, view.Angles.X);
    }

    public static Shot operator +(Shot one, Shot other) => new(one.Focus + other.Focus, one.Distance + other.Distance, one.Pitch + other.Pitch);
    public static Shot operator -(Shot one, Shot other) => new(one.Focus - other.Focus, one.Distance - other.Distance, one.Pitch - other.Pitch);

    /// <summary>What is left of a way after a frame.</summary>
    public static Shot Fade(Shot way, ref Shot speed, float lag, float step)
    {
        var (focus, distance, pitch) = speed;
        way = new(Maths.Smooth(way.Focus, Vector3.Zero, ref focus, lag, step: step), Maths.Smooth(way.Distance, 0, ref distance, lag, step: step),
            Maths.Smooth(way.Pitch, 0, ref pitch, lag, step: step));
        speed = new(focus, distance, pitch);
        return way;
    }
}
