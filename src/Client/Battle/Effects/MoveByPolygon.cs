namespace Game;

/// <summary>Moves its object in laps along the sides of a polygon.</summary>
public class MoveByPolygon : Component
{
    /// <summary>The corners in the parent's space.</summary>
    public Vector3[] Polygon = [];

    /// <summary>Seconds per lap.</summary>
    public float TotalTime = 1;

    /// <summary>Whether it moves in real time.</summary>
    public bool ignoredTimeScale;

    /// <summary>
    /// Moves by a fixed step per frame, assuming <see cref="FrameRate"/>. <see cref="ignoredTimeScale"/> takes precedence.
    /// </summary>
    public bool IgnoredTime;
    public float FrameRate = 45;

    /// <summary>The index of the current side.</summary>
    public int nowIndex { get; private set; }
    public float lengthMoved { get; private set; }

    /// <summary>The length of a lap.</summary>
    public float length { get; private set; }

    float[] progress = [];
    Vector3[] orient = [];

    protected override void OnStarted()
    {
        Measure();
        iOnEnable();
    }

    protected override void OnDisabled()
    {
        iOnEnable();
        Measure();
    }

    /// <summary>Returns to the first corner.</summary>
    public void iOnEnable()
    {
        (nowIndex, lengthMoved) = (0, 0);
        Place.LocalPosition = Polygon[0];
    }

    void Measure()
    {
        if (progress.Length != Polygon.Length)
            (progress, orient) = (new float[Polygon.Length], new Vector3[Polygon.Length]);
        length = 0;
        for (var i = 0; i < Polygon.Length; i++)
        {
            var side = Polygon[(i + 1) % Polygon.Length] - Polygon[i];
            (progress[i], orient[i]) = (side.Length, side.Normalized);
            length += progress[i];
        }
    }

    protected override void OnFrame()
    {
        var step = ignoredTimeScale ? Time.RealDelta : Time.Scale * (IgnoredTime ? 1 / FrameRate : Time.Delta);
        var speed = length * step / TotalTime;
        lengthMoved += speed;
        if (lengthMoved < progress[nowIndex])
        {
            Place.LocalPosition += orient[nowIndex] * speed;
            return;
        }
        lengthMoved -= progress[nowIndex];
        nowIndex = (nowIndex + 1) % Polygon.Length;
        Place.LocalPosition = Polygon[nowIndex] + orient[nowIndex] * lengthMoved;
    }
}
