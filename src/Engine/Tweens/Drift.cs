namespace Engine;

/// <summary>Moves its object steadily; after a stretch it begins again where it started: clouds, birds, news in a line.</summary>
public sealed class Drift : Component
{
    Vector2 gone;

    /// <summary>Pixels a second.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>Length of the stretch; 0 never begins again.</summary>
    public float Stretch { get; set; }

    /// <summary>Part of the stretch that it has behind it at the start, 0 to 1.</summary>
    public float Phase { get; set; }

    protected internal override void OnCreated() => Go(Speed.Normalized * (Stretch * Phase));

    protected internal override void OnFrame()
    {
        Go(Speed * Time.RealDelta);
        if (Stretch > 0 && gone.Length >= Stretch)
            Go(-Speed.Normalized * Stretch);
    }

    void Go(Vector2 by)
    {
        gone += by;
        Place.LocalPosition += new Vector3(by.X, by.Y, 0);
    }
}
