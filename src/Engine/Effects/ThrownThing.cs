namespace Engine;

/// <summary>The way of something that flies from one spot to another, and how it is drawn there: a head that one knows, and a streak behind it.</summary>
/// <param name="bend">How far the middle of its way lies beside the straight one.</param>
public readonly struct ThrownThing(Vector3 from, Vector3 to, Vector3 bend, bool isSolid = false)
{
    /// <summary>Where it is after a share of its way.</summary>
    public Vector3 At(float share) => Maths.Blend(from, to, share) + bend * (4 * share * (1 - share));

    /// <param name="large">How high a drawing is that is as broad. What is slender is longer.</param>
    internal void DrawThing(Batch batch, Renderer owner, Camera camera, Color color, Sprite? sprite, float share, float large)
    {
        var slender = sprite ? sprite!.Size.X / sprite.Size.Y : 1;
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, leads: true, isSolid);
        quads.Add(Stance.Flying, At(share), 0, At(MathF.Min(share + .01f, 1)) - At(MathF.Min(share, .99f) - .01f), Quaternion.Identity, 0,
            new Vector2(slender, 1) * (large / MathF.Pow(slender, .25f)), sprite ? sprite!.UV : new(0, 0, 1, 1), color);
        quads.Draw(batch, owner);
    }

    /// <summary>Draws the streak between two shares of the way, which grows from a point to its full breadth.</summary>
    internal void DrawStreak(Batch batch, Renderer owner, Camera camera, Color color, float tail, float head, float broad)
    {
        const int parts = 12;
        if (tail >= head)
            return;
        var quads = new EffectQuads(camera, Sprite.Find("effect-trail"), glowsOnly: false, parts, leads: true, isSolid);
        var (last, side) = (At(tail), Vector3.Zero);
        for (var i = 1; i <= parts; i++)
        {
            var next = At(Maths.Blend(tail, head, i / (float)parts));
            var broader = quads.Side(next, next - last) * (broad * MathF.Sqrt(i / (float)parts));
            quads.AddBand(last, next, side, broader, (i - 1f) / parts, i / (float)parts, Faded(i - 1), Faded(i));
            (last, side) = (next, broader);
        }
        quads.Draw(batch, owner);

        Color Faded(int part) => color.WithAlpha(color.A * part / parts);
    }
}
