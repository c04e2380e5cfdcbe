/*
 * Draws one quad from one point to the other, turned about its own length to face the camera. Its
 * sphere and its quad both take their ends from Ends, which are in world space whichever way the
 * points were given.
 */
namespace Engine;

/// <summary>A straight band between two points.</summary>
public sealed class Line : Renderer
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }
    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; } = 1;
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;
    public bool InWorld { get; set; } = true;
    public Sprite? Sprite { get; set; }
    public bool GlowsOnly { get; set; }

    (Vector3 From, Vector3 To) Ends => InWorld ? (From, To) : (Place.ToWorld(From), Place.ToWorld(To));

    internal override (Vector3 Center, float Radius) Bounds
    {
        get
        {
            var (from, to) = Ends;
            return ((from + to) / 2, Vector3.Distance(from, to) / 2 + MathF.Max(StartWidth, EndWidth));
        }
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        var (from, to) = Ends;
        var quads = new EffectQuads(camera, Sprite, GlowsOnly, 1);
        // AddBand takes half widths, hence the division. Both ends share the direction found at
        // the first, so the band stays flat.
        var side = quads.Side(from, to - from) / 2;
        quads.AddBand(from, to, side * StartWidth, side * EndWidth, 0, 1, StartColor, EndColor);
        quads.Draw(batch, this);
    }
}
