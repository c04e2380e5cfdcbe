namespace Engine;

/// <summary>
/// What somebody does in a fight while he waits for his next blow: his weight goes from foot to foot, and he steps at his foe and raises his weapon, steps back or
/// goes aside. Each does so in his own time, and with his weapon as he strikes.
/// </summary>
sealed class Readiness
{
    /// <summary>The seconds between two steps of somebody whose stance takes a second, and how fast he begins and ends all this.</summary>
    const float Pause = 1.6f, Rousing = 6;

    /// <summary>How far his weight goes aside, and he ahead, back and round his foe, in parts of his height.</summary>
    const float Aside = .06f, Ahead = .23f, Back = .14f, Round = .1f;

    /// <summary>Degrees by which he leans over the foot on which he stands, and into a whole step of his height.</summary>
    const float Over = 5, Into = 30;

    /// <summary>How far his weapon rises to where his blows begin.</summary>
    const float Threat = .7f;

    static readonly int[] limbs = [.. ((string[])["chest", "armR", "armL", "foreR", "foreL", "wpR", "wpL"]).Select(Skeleton.Figure.Find)];
    readonly Pose raised = new(Skeleton.Figure);
    float share;

    /// <summary>How his whole body is moved and leans.</summary>
    public Vector3 Shift { get; private set; }

    /// <inheritdoc cref="Shift"/>
    public Vector3 Lean { get; private set; }

    /// <param name="pose">What he does otherwise. His weapon rises in it.</param>
    /// <param name="lived">His own time.</param>
    public void Move(Pose pose, AnimationClip stance, AnimationClip? swing, bool waits, float lived, float seconds)
    {
        share = Maths.MoveTowards(share, waits ? 1 : 0, Rousing * seconds);
        (Shift, Lean) = (default, default);
        if (share == 0)
            return;
        var pause = Pause * MathF.Sqrt(stance.Length);
        var (turn, now) = ((int)(lived / pause) % 3, Maths.Repeat(lived, pause));
        var aside = MathF.Sin(now / pause * MathF.Tau);
        var ahead = turn == 0 ? Ahead * During(.1f, 1.3f) : turn == 1 ? -Back * During(.2f, 1) : 0;
        var round = turn == 2 ? Round * During(.1f, 1.2f) : 0;
        Shift = new Vector3(aside * Aside + round, 0, ahead) * share;
        Lean = new Vector3(ahead * Into, 0, -aside * Over) * share;
        if (turn != 0 || swing is null)
            return;
        raised.Sample(swing, swing.Trail?.From ?? 0);
        var rise = Threat * share * During(.3f, .9f);
        foreach (var limb in limbs)
            pose.Angles[limb] = Maths.Blend(pose.Angles[limb], raised.Angles[limb], rise);

        float During(float from, float to)
        {
            const float soft = .28f;
            return Maths.Step(from, from + soft, now) * Maths.Step(to + soft, to, now);
        }
    }
}
