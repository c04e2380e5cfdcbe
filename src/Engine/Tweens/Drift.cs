namespace Engine;

/// <summary>Moves its object at a constant speed and wraps around after a distance, for clouds, birds and tickers.</summary>
public sealed class Drift : Component
{
    Vector2 gone;

    /// <summary>Pixels per second.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>The distance after which it wraps; 0 never wraps.</summary>
    public float Stretch { get; set; }

    /// <summary>The start position as a fraction of the stretch.</summary>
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
