namespace Game;

/// <summary>
/// What two who fight alone do round their blows, so that they never stand still: they circle, cross their weapons and push, and one leaps over the other, which
/// changes their sides. For a blow both close in. All this is only shown: their places stay where they are.
/// </summary>
sealed class Swordplay
{
    enum Step { Circles, Binds, Crosses }

    /// <summary>For how many real seconds they do each, and after how many their weapons meet.</summary>
    static readonly float[] lengths = [.2f, .5f, .45f];
    const float Meeting = .1f;

    /// <summary>
    /// How far each is from the middle between both while their weapons meet, while they pass each other, and after a blow, which
    /// throws one of them farther still, as shares of the usual way.
    /// </summary>
    static float Near => App.Television ? .56f : .72f;
    const float Passing = .6f, Pressing = .7f, Thrown = .85f;

    /// <summary>How far they circle to each side, in degrees, and the real seconds in which they do so and come back.</summary>
    const float Wandering = 24, Round = 2.6f;

    /// <summary>How far they drive each other to and fro while they push, as a share of the usual way, and in how many seconds.</summary>
    const float Pushing = .16f, Push = .45f;

    /// <summary>How high who passes behind the other leaps for a height of 1, how high their light steps are, and how long two of these take.</summary>
    const float Leap = .5f, Hop = .06f, Stepping = .8f;

    /// <summary>The real seconds before a blow in which both close in. The share of the way that is left after a second is e to minus the pace.</summary>
    const float ClosingIn = .24f, Pace = 16;

    /// <summary>How much nearer the view is while their weapons meet, and how much farther off while one leaps, as shares of its distance.</summary>
    const float Closer = .16f, Farther = .06f, ViewLag = .16f;

    Step step, last;
    float since, lived, ours = 1, theirs = 1, nearer, nearerSpeed;

    /// <summary>How often they have changed their sides.</summary>
    int crossings;

    /// <summary>The share of its usual distance from which the view shows them.</summary>
    public float Distance => 1 - nearer;

    public void Play(Span<CrowdMember> all, Crowd crowd)
    {
        var seconds = Math.Min(Time.RealDelta, 1f / 30);
        var closer = 0f;
        if (!GameManager.ins.IsEnding && all.Length == 2 && all[0].Body.IsOurs != all[1].Body.IsOurs)
        {
            var (one, other) = all[0].Body.IsOurs ? (all[0], all[1]) : (all[1], all[0]);
            var blow = LeadingBlow.Of(one.Body);
            var rests = HighLightCamera.IsTaken || one.Body.Enters || other.Body.Enters;
            Advance(one.Body, other.Body, seconds, free: rests ? 0 : blow is null ? float.PositiveInfinity : blow.HasLanded ? 0 : blow.UntilBlow - ClosingIn / 2);
            (var our, var their, closer) = step == Step.Crosses ? (Passing, Passing, -Farther) : rests ? (1, 1, 0) : blow is { } ? During(blow, one.Body) : Between();
            var share = 1 - MathF.Exp(-Pace * seconds);
            (ours, theirs) = (Maths.Blend(ours, our, share), Maths.Blend(theirs, their, share));
            Show(one, other, crowd);
        }
        nearer = Maths.Smooth(nearer, closer, ref nearerSpeed, ViewLag, step: seconds);
    }

    /// <summary>Goes on to what they do next, as soon as there is time for it. Who has begun to leap lands before any blow.</summary>
    /// <param name="free">The real seconds until a blow brings them together.</param>
    void Advance(CharacterRenderer one, CharacterRenderer other, float seconds, float free)
    {
        since += seconds;
        lived += seconds;
        if (step == Step.Binds && since >= Meeting && since - seconds < Meeting)
            one.CrossWeapons(other, lengths[(int)step] - Meeting);
        if (step != Step.Circles && since >= lengths[(int)step] || step == Step.Binds && free < lengths[(int)step])
        {
            crossings += step == Step.Crosses ? 1 : 0;
            (last, step, since) = (step, Step.Circles, 0);
        }
        var next = last == Step.Binds ? Step.Crosses : Step.Binds;
        if (step == Step.Circles && since >= lengths[0] && free >= lengths[(int)next])
            (step, since) = (next, 0);
    }

    (float Ours, float Theirs, float Closer) During(Exchange blow, CharacterRenderer one)
    {
        if (blow.HasLanded ? Time.RealNow < blow.LandsAt + BlowWave.Freeze : blow.UntilBlow < ClosingIn)
            return (Near, Near, Closer);
        return !blow.HasLanded ? (1, 1, 0) : blow.Striker == one ? (Pressing, Thrown, 0) : (Thrown, Pressing, 0);
    }

    (float Ours, float Theirs, float Closer) Between()
    {
        var push = Pushing * MathF.Sin(since / Push * MathF.Tau);
        return step == Step.Binds ? (Near - push, Near + push, Closer) : (1, 1, 0);
    }

    void Show(in CrowdMember one, in CrowdMember other, Crowd crowd)
    {
        var crossed = step == Step.Crosses ? Maths.Step(0, lengths[(int)step], since) : 0;
        var (sin, cos) = MathF.SinCos(((crossings + crossed) * 180 + Wandering * MathF.Sin(lived / Round * MathF.Tau)) * Maths.ToRadians);
        var (middle, way) = ((one.Home + other.Home) / 2, new Vector2(cos, sin) * ((other.Home - one.Home).Length / 2));
        var leap = Leap * 4 * crossed * (1 - crossed);
        var hop = crossed > 0 ? 0 : Hop * MathF.Abs(MathF.Sin(lived / Stepping * MathF.Tau));
        Dash(one, middle - way * ours, crossings % 2 == 0 ? 0 : leap);
        Dash(other, middle + way * theirs, crossings % 2 == 0 ? leap : 0);

        void Dash(in CrowdMember member, Vector2 to, float high)
        {
            member.Body.Dashed = crowd.InWorld(to - member.Home) + Vector3.Up * ((high + hop) * member.Size);
            member.Body.StandOnGround(high == 0);
        }
    }
}
