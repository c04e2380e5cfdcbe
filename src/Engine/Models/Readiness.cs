namespace Engine;

/// <summary>
/// What somebody does in a fight while he waits for his next blow: his weight goes from foot to foot, and he feints at his foe, steps back and beckons him, or
/// goes round him, crouched. Each does so in his own time, and feints as he strikes.
/// </summary>
sealed class Readiness
{
    /// <summary>The seconds between two steps of somebody whose stance takes a second, and how fast he begins and ends all this.</summary>
    const float Pause = 1.15f, Rousing = 6;

    /// <summary>How far his weight goes aside, and he ahead, back and round his foe, in parts of his height.</summary>
    const float Aside = .06f, Ahead = .23f, Back = .14f, Round = .1f;

    /// <summary>Degrees by which he leans over the foot on which he stands, and into a whole step of his height.</summary>
    const float Over = 5, Into = 30;

    /// <summary>How far he goes into what he does.</summary>
    const float Resolve = .85f;

    static readonly int[] limbs =
        [.. ((string[])["chest", "armR", "armL", "foreR", "foreL", "wpR", "wpL", "legR", "legL", "shinR", "shinL"]).Select(Skeleton.Figure.Find)];
    readonly Pose taken = new(Skeleton.Figure);
    float share, pause = Pause;

    /// <summary>How his whole body is moved and leans.</summary>
    public Vector3 Shift { get; private set; }

    /// <inheritdoc cref="Shift"/>
    public Vector3 Lean { get; private set; }

    /// <param name="pose">What he does otherwise. His limbs leave it.</param>
    /// <param name="lived">His own time.</param>
    public void Move(Pose pose, in Acting acting, float lived, float seconds)
    {
        share = Maths.MoveTowards(share, acting.Waits ? 1 : 0, Rousing * seconds);
        (Shift, Lean) = (default, default);
        if (share == 0)
            return;
        if (acting.Waits)
            pause = Pause * MathF.Sqrt(acting.Clip.Length);
        var (turn, now) = ((int)(lived / pause) % 3, Maths.Repeat(lived, pause));
        var aside = MathF.Sin(now / pause * MathF.Tau);
        var ahead = turn == 0 ? Ahead * During(.1f, .75f) : turn == 1 ? -Back * During(.1f, .75f) : 0;
        var round = turn == 2 ? Round * During(.1f, .75f) : 0;
        Shift = new Vector3(aside * Aside * share + round * share, 0, ahead * share);
        Lean = new Vector3(ahead * Into * share, 0, -aside * Over * share);
        if ((turn switch { 0 => acting.Swing, 1 => AnimationClip.Find("act", "beckon"), _ => AnimationClip.Find("act", "prowl") }) is not { } way)
            return;
        taken.Sample(way, way.Trail is { } stroke ? Maths.Blend(stroke.From, stroke.To, Maths.Step(.5f, .62f, now)) : 0);
        var whole = Resolve * share * During(.1f, .75f);
        foreach (var limb in limbs)
            if (taken.Angles[limb] != Vector3.Zero)
                pose.Angles[limb] = Maths.Blend(pose.Angles[limb], taken.Angles[limb], whole);

        float During(float from, float to)
        {
            const float soft = .28f;
            return Maths.Step(from, from + soft, now) * Maths.Step(to + soft, to, now);
        }
    }
}
