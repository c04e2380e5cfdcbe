namespace Engine;

/// <summary>Solid things that fly one after another from afar to its place, in a low arc and side by side.</summary>
public sealed class Volley : Renderer
{
    /// <summary>The seconds after which the first arrives, and those between two.</summary>
    public const float Flight = .3f;
    const float Apart = .05f;

    const int Count = 3;

    double since;

    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Size { get; set; } = 1;

    /// <summary>Where they start.</summary>
    public Vector3 From { get; set; }

    float Age => (float)(Time.Now - since);

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        since = Time.Now;
    }

    internal override (Vector3 Center, float Radius) Bounds => Age < Flight + (Count - 1) * Apart
        ? ((From + Place.Position) / 2, Vector3.Distance(From, Place.Position)) : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        const float bow = .16f, aside = .45f, smaller = .15f;
        if (!Sprite)
            return;
        var quads = new EffectQuads(camera, Sprite, glowsOnly: false, Count, isSolid: true);
        var (way, scale) = (Place.Position - From, MathF.Abs(Place.WorldScale.Y));
        var across = Vector3.Cross((camera.Place.Position - From).Normalized, way).Normalized * (aside * Size * scale);
        for (var i = 0; i < Count; i++)
        {
            var part = (Age - i * Apart) / Flight;
            if (part is <= 0 or >= 1)
                continue;
            var (sin, cos) = MathF.SinCos(MathF.PI * part);
            var rise = Vector3.Up * (bow * way.Length) + across * ((i + 1) / 2 * (i % 2 == 0 ? -1 : 1)); // The first flies in the middle.
            var height = Size * scale * (1 - i * smaller);
            quads.Add(Stance.Flying, From + way * part + rise * sin, 0, way + rise * (MathF.PI * cos), Quaternion.Identity, 0,
                new(height * Sprite!.Size.X / Sprite.Size.Y, height), Sprite.UV, Color);
        }
        quads.Draw(batch, this);
    }
}
