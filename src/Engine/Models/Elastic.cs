namespace Engine;

/// <summary>Stretches a body that shoots ahead, and squashes it for a moment when it stops.</summary>
sealed class Elastic
{
    // The pull is the stretch for a speed of one.
    const float Pull = .06f, Most = .24f, Least = -.14f, Stiffness = 500, Damping = 24, LongestStep = .02f, Leap = 1.5f;

    Vector3 last;
    float stretch, speed;

    /// <summary>How large the body is in each direction, its own height in the middle. It keeps its volume.</summary>
    public Vector3 Size { get; private set; } = Vector3.One;

    /// <param name="offset">The body's place within its figure.</param>
    public void Move(Vector3 offset, float seconds)
    {
        if (seconds <= 0)
            return;
        var way = (offset - last).Length;
        last = offset;
        var wanted = way > Leap ? 0 : MathF.Min(way / seconds * Pull, Most);
        for (var left = seconds; left > 0; left -= LongestStep)
        {
            var step = MathF.Min(left, LongestStep);
            speed += ((wanted - stretch) * Stiffness - speed * Damping) * step;
            stretch += speed * step;
        }
        stretch = Math.Clamp(stretch, Least, Most);
        var breadth = 1 / MathF.Sqrt(1 + stretch);
        Size = new(breadth, 1 + stretch, breadth);
    }
}
