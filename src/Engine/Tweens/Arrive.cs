namespace Engine;

/// <summary>
/// Lets its object come in each time it is shown: from beside its place, from a smaller size, out of transparency. Adds to
/// wherever others put the object meanwhile.
/// </summary>
public sealed class Arrive : Component
{
    Vector2 away;
    float size = 1, clock;
    int hiddenInFrame = -1;

    /// <summary>Where it comes from, in pixels to the right and up.</summary>
    public Vector2 From { get; set; }

    /// <summary>The part of its size that it begins with; it grows a little too large before it rests.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Whether it begins transparent. Needs a <see cref="Group"/> of its own and adds one.</summary>
    public bool Fades { get; set; } = true;
    public float Duration { get; set; } = .2f;
    public float Delay { get; set; }

    protected internal override void OnEnabled()
    {
        // Hidden and shown again within one frame, it has never been away.
        if (hiddenInFrame == Time.Frame)
            return;
        clock = -Delay;
        Show(0);
    }

    protected internal override void OnFrame()
    {
        if (clock >= Duration)
            return;
        clock += Time.RealDelta;
        Show(Maths.Clamp01(clock / Duration));
    }

    protected internal override void OnDisabled()
    {
        hiddenInFrame = clock >= Duration ? Time.Frame : -1;
        Show(1);
    }

    void Show(float part)
    {
        var left = (1 - part) * (1 - part);
        var now = From * left;
        Place.LocalPosition += (Vector3)(now - away);
        away = now;

        // Rises to a little above 1 at two thirds of the way.
        var swell = Scale + (1 - Scale) * (1 - left + .6f * part * part * (1 - part));
        if (swell != size)
        {
            var scale = Place.LocalScale;
            swell = Math.Max(swell, .001f);
            Place.LocalScale = new(scale.X * swell / size, scale.Y * swell / size, scale.Z);
            size = swell;
        }
        if (Fades)
            Object.GetOrAdd<Group>().Alpha = part;
    }
}
