namespace Engine;

/// <summary>
/// Animates its object in each time it is shown, by sliding, scaling and fading. The effect is added to any other movement.
/// </summary>
public sealed class Arrive : Component
{
    Vector2 away;
    float size = 1, clock;
    int hiddenInFrame = -1;

    /// <summary>The start offset in pixels, to the right and up.</summary>
    public Vector2 From { get; set; }

    /// <summary>The start scale. The object overshoots slightly before it settles.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Whether it begins transparent. Needs a <see cref="Group"/> of its own and adds one.</summary>
    public bool Fades { get; set; } = true;
    public float Duration { get; set; } = .2f;
    public float Delay { get; set; }

    protected internal override void OnEnabled()
    {
        // Hiding and showing within one frame does not replay the animation.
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
