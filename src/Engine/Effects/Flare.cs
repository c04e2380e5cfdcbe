namespace Engine;

/// <summary>A light that flares up and dies away. It falls on the ground below it and on the models near it.</summary>
public sealed class Flare : Renderer
{
    /// <summary>As many lights as the shader of models takes. In a throng only the latest shine.</summary>
    const int Most = 3;

    /// <summary>It shines from behind the body that it belongs to, which keeps its own colours and gets a bright edge.</summary>
    const float Behind = .8f;

    static readonly List<Flare> shown = [];
    static readonly Vector4[] values = new Vector4[Most * 2];

    double start;

    public Color Color { get; set; } = Color.White;

    /// <summary>How far the light falls.</summary>
    public float Reach { get; set; } = 2.4f;

    /// <summary>How far below it the ground lies where there is no field, whose ground lies at 0.</summary>
    public float Height { get; set; }

    /// <summary>Seconds before the light.</summary>
    public float Delay { get; set; }

    /// <summary>How long it takes to die away.</summary>
    public float Life { get; set; } = .4f;

    float Strength => (float)(Time.Now - start) - Delay is var age && age >= 0 && age < Life ? 1 - age * age / (Life * Life) : 0;

    bool Shines
    {
        get
        {
            var later = 0;
            for (var i = shown.Count - 1; later < Most && !ReferenceEquals(shown[i], this); i--)
                later += shown[i].Strength > 0 ? 1 : 0;
            return later < Most && Strength > 0;
        }
    }

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        start = Time.Now;
        if (on)
            shown.Add(this);
        else
            shown.Remove(this);
    }

    internal override (Vector3 Center, float Radius) Bounds => (Place.Position, Shines ? Reach : float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        var sprite = Sprite.Find("effect-glow");
        var quads = new EffectQuads(camera, sprite, glowsOnly: true, 1);
        var at = Place.Position - Vector3.Up * (Height * MathF.Abs(Place.WorldScale.Y));
        if (!camera.Orthographic)
            at.Y = 0; // Where a giant is struck, the ground lies deeper, and his body would look like glass below the light.
        quads.Add(Stance.Lying, at, 0, default, Quaternion.Identity, 0, new(Reach * 1.5f, Reach * 1.5f), sprite ? sprite.UV : default, Color.WithAlpha(.3f * Strength));
        quads.Draw(batch, this);
    }

    /// <summary>Tells a shader of models which lights fall on what the camera sees. Models in the UI get none.</summary>
    internal static void Apply(Shader shader, Camera camera)
    {
        var count = 0;
        for (var i = shown.Count - 1; i >= 0 && count < values.Length && !camera.Orthographic; i--)
            if (shown[i] is var flare && flare.Strength is > 0 and var strength)
            {
                var at = flare.Place.Position + camera.Place.Forward * Behind;
                values[count++] = new(at.X, at.Y, at.Z, 1 / (flare.Reach * flare.Reach));
                values[count++] = new(flare.Color.R * strength, flare.Color.G * strength, flare.Color.B * strength, 0);
            }
        values.AsSpan(count).Clear();
        shader.SetVectors("_Flares", values);
    }
}
