namespace Engine;

/// <summary>
/// Moves, turns and scales its object gently back and forth, for bobbing isles and swinging lanterns. The effect is added to any other
/// movement.
/// </summary>
public sealed class Sway : Component
{
    Vector3 moved;
    Vector3 grown = Vector3.One;
    float turned, clock;

    /// <summary>How far it goes to either side of its rest.</summary>
    public Vector2 Move { get; set; }

    /// <summary>Degrees to either side.</summary>
    public float Turn { get; set; }

    /// <summary>The fraction by which the object grows at the peak. It never shrinks below its rest size.</summary>
    public Vector2 Grow { get; set; }

    /// <summary>Seconds of one swing to and fro.</summary>
    public float Period { get; set; } = 3;

    /// <summary>Where in the period it begins, 0 to 1, so that neighbours differ.</summary>
    public float Phase { get; set; }

    protected internal override void OnCreated() => clock = Phase * Period;

    /// <summary>Resumes from where it was hidden.</summary>
    protected internal override void OnEnabled() => Show();

    protected internal override void OnFrame()
    {
        clock = (clock + Time.RealDelta) % Period;
        Show();
    }

    void Show()
    {
        var wave = MathF.Sin(clock / Period * MathF.Tau);
        var swell = .5f - .5f * MathF.Cos(clock / Period * MathF.Tau);
        Show(Move * wave, Turn * wave, new(1 + Grow.X * swell, 1 + Grow.Y * swell, 1));
    }

    protected internal override void OnDisabled() => Show(Vector2.Zero, 0, Vector3.One);

    void Show(Vector2 move, float turn, Vector3 grow)
    {
        if (Move != Vector2.Zero)
        {
            var now = new Vector3(move.X, move.Y, 0);
            Place.LocalPosition += now - moved;
            moved = now;
        }
        if (Turn != 0)
        {
            Place.Turn(new(0, 0, turn - turned));
            turned = turn;
        }
        if (Grow != Vector2.Zero)
        {
            var scale = Place.LocalScale;
            Place.LocalScale = new(scale.X * grow.X / grown.X, scale.Y * grow.Y / grown.Y, scale.Z);
            grown = grow;
        }
    }
}
