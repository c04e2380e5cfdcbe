namespace Game;

/// <summary>
/// A ring that closes round a demon who draws breath for what a stun would break off. It is the same for all of them, and nothing else looks like it. When it has closed,
/// no press comes in time any more. It springs open if he is broken off.
/// </summary>
public sealed class BreathRing : DrawnEffect
{
    /// <summary>The seconds from the press of a skill that stuns until it does.</summary>
    const float Stunning = .8f;

    /// <summary>How far from the middle of his body it begins and ends, and how high that is, in his own heights.</summary>
    const float Open = 1.1f, Closed = .62f, High = .6f;

    /// <summary>The seconds in which it comes, in which it goes after it has closed, and in which it springs open.</summary>
    const float Coming = .12f, Going = .2f, Springing = .25f;

    static readonly Sprite? ring = Sprite.Find("breath-ring");

    Figure figure = null!;

    /// <summary>How far open it was when one saw it closing last, from 1 to 0, and the real time then.</summary>
    float open;
    double seen = double.NegativeInfinity;

    protected override void OnCreated() => figure = Object.Get<Figure>()!;

    /// <summary>Whoever waits for his turn is seen apart from himself.</summary>
    CharacterSkill? Skill => field ? field : field = Object.GetAbove<CharacterSkill>(hidden: true);

    float Size => figure.Look!.Height * MathF.Abs(Place.WorldScale.Y);

    bool IsSeen => Skill is var skill && skill && (skill.Breath is var (_, left) ? left > Stunning - Going
        : open > 0 && Time.RealNow < seen + Springing && skill.characterHealth.isAlive);

    protected override (Vector3 Center, float Radius)? Extent => IsSeen ? (Place.Position, 3 * Size) : null;

    protected override void Draw(Camera camera)
    {
        const float larger = .5f, turning = 45;
        float radius, alpha;
        if (Skill!.Breath is var (drawn, left))
        {
            left -= Stunning;
            (open, seen) = (Maths.Clamp01(left / (drawn + left)), Time.RealNow);
            var comes = Maths.Clamp01(drawn / Coming);
            (radius, alpha) = (1 + larger * (1 - comes), MathF.Min(comes, 1 + left / Going));
        }
        else
        {
            var gone = (float)(Time.RealNow - seen) / Springing;
            (radius, alpha) = (1 + larger * gone, 1 - gone);
        }
        radius *= Maths.Blend(Closed, Open, open) * Size;
        var quads = new EffectQuads(camera, ring, glowsOnly: false, 1, leads: true);
        quads.Add(Stance.Facing, figure.Standing + Vector3.Up * (High * Size), Open * Size - EffectQuads.OwnRoom * 2 * radius, default, Quaternion.Identity,
            turning * open, Vector2.One * (2 * radius), ring ? ring!.UV : default, Color.White.WithAlpha(alpha));
        Add(quads);
    }
}
