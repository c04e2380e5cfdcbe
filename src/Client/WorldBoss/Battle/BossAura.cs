namespace Game;

/// <summary>
/// The living light behind the world boss's head, in the colour of his life bar. It swells while he gathers his strength, and when he rises it
/// breaks out over the sky.
/// </summary>
public class BossAura : Component
{
    /// <summary>How large it becomes, and the share of the way there that it goes in a second.</summary>
    const float Gathered = 1.25f, Flared = 1.6f, Pace = 4;
    const float FlareSeconds = 1.3f;

    /// <summary>One for each colour of the bar, in the same order.</summary>
    public List<Color> Colors = [];
    public List<Particles> Lights = [];

    /// <summary>What breaks out when he rises.</summary>
    public SceneObject? Outbreak;

    float size = 1;
    double flaresUntil;
    Color color;

    public bool Gathers { get; set; }

    public void Show(int floor)
    {
        color = Colors[floor % Colors.Count];
        foreach (var light in Lights)
            Tint(light);
    }

    void Tint(Particles light)
    {
        light.StartColor = color.WithAlpha(light.StartColor.A);
        foreach (ref var particle in light.Live)
            particle.Color = light.StartColor;
    }

    /// <param name="ground">Where he stands, from where light runs over the court.</param>
    public void Flare(Vector3 ground)
    {
        flaresUntil = Time.Now + FlareSeconds;
        if (Outbreak)
            foreach (var light in Pool.SpawnEffect(Outbreak, ground).GetAllBelow<Particles>())
                Tint(light);
    }

    protected override void OnFrame()
    {
        const float beat = .05f, beats = 2.6f;
        var wanted = Time.Now < flaresUntil ? Flared : Gathers ? Gathered : 1;
        size += (wanted - size) * Math.Min(Pace * Time.Delta, 1);
        Place.LocalScale = Vector3.One * (size * (1 + beat * MathF.Sin((float)(Time.Now * beats % Math.Tau))));
    }
}
