namespace Game;

/// <summary>
/// The living light behind the world boss's head, in the colour of his life bar. It swells while he gathers his strength, and when he rises all light runs
/// to him and breaks out over the sky.
/// </summary>
public class BossAura : Component
{
    /// <summary>How large it becomes, and the share of the way there that it goes in a second.</summary>
    const float Gathered = 1.25f, Flared = 1.6f, Pace = 4;
    const float FlareSeconds = 1.3f;

    /// <summary>One for each colour of the bar, in the same order.</summary>
    public List<Color> Colors = [];
    public List<Particles> Lights = [];

    /// <summary>What runs to him before he rises, and what breaks out then.</summary>
    public SceneObject? Gathering, Outbreak;

    float size = 1;
    double flaresUntil;
    Color color;

    public bool Gathers { get; set; }

    public void Show(int floor)
    {
        color = ColorOf(floor);
        foreach (var light in Lights)
            Tint(light, color);
    }

    Color ColorOf(int floor) => Colors[floor % Colors.Count];

    static void Tint(Particles light, Color color)
    {
        light.StartColor = color.WithAlpha(light.StartColor.A);
        foreach (ref var particle in light.Live)
            particle.Color = light.StartColor;
    }

    /// <summary>Lets the light of the next floor run to him.</summary>
    /// <param name="ground">Where he stands.</param>
    /// <returns>Its colour.</returns>
    public Color Gather(int floor, Vector3 ground)
    {
        var next = ColorOf(floor);
        Spawn(Gathering, ground, next);
        return next;
    }

    /// <param name="ground">Where he stands, from where light runs over the court.</param>
    public void Flare(Vector3 ground)
    {
        flaresUntil = Time.Now + FlareSeconds;
        Spawn(Outbreak, ground, color);
    }

    static void Spawn(SceneObject? effect, Vector3 ground, Color color)
    {
        if (effect)
            foreach (var light in Pool.SpawnEffect(effect, ground).GetAllBelow<Particles>())
                Tint(light, color);
    }

    protected override void OnFrame()
    {
        const float beat = .05f, beats = 2.6f;
        var wanted = Time.Now < flaresUntil ? Flared : Gathers ? Gathered : 1;
        size += (wanted - size) * Math.Min(Pace * Time.Delta, 1);
        Place.LocalScale = Vector3.One * (size * (1 + beat * MathF.Sin((float)(Time.Now * beats % Math.Tau))));
    }
}
