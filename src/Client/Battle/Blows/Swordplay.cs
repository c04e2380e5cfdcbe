namespace Game;

/// <summary>
/// What two who fight alone do round their blows, so that they never stand still: they circle, one feints, they cross their weapons and push, and now and then one
/// leaps over the other, who leaps back at once, so that each keeps his side. For a blow both close in. All this is only shown: their places stay where they are.
/// </summary>
sealed class Swordplay
{
    enum Step { Circles, Binds, Crosses }

    /// <summary>For how many real seconds they do each, and after how many their weapons meet.</summary>
    static readonly float[] lengths = [.36f, .55f, 2 * Over];
    const float Meeting = .1f;

    /// <summary>The real seconds in which one leaps over the other.</summary>
    const float Over = .42f;

    /// <summary>
    /// The real seconds between two such exchanges at least, and those for which nobody raises his weapon at the beginning of one, so that both land before the blow.
    /// </summary>
    const float Crossing = 5, Unready = 2 * Over - .2f;

    /// <summary>For how many of them nobody leaps after a great skill, or when somebody has come.</summary>
    const float Rest = .8f;

    /// <summary>How far one steps towards the other in a feint, as a share of the usual way. The other draws back half as far.</summary>
    const float Feint = .3f;

    /// <summary>
    /// How far each is from the middle between both while their weapons meet, and after a blow, which throws one of them farther still, as shares of the usual way.
    /// </summary>
    static float Near => App.Television ? .56f : .72f;
    const float Pressing = .7f, Thrown = .85f;

    /// <summary>How far they circle to each side, in degrees, and the real seconds in which they do so and come back.</summary>
    const float Wandering = 24, Round = 2.6f;

    /// <summary>How far they drive each other to and fro while they push, as a share of the usual way, and in how many seconds.</summary>
    const float Pushing = .16f, Push = .45f;

    /// <summary>
    /// How high who passes behind the other leaps for a height of 1, so that his face is seen over him, how high their light steps are, and how long two of these take.
    /// </summary>
    static float Leap => App.Television ? .5f : .75f;
    const float Hop = .06f, Stepping = .8f;

    /// <summary>The share of the height to which a skill hurls somebody that is seen. He would leave a wide picture, which is so near.</summary>
    static float Hurled => App.Television ? .35f : 1;

    /// <summary>The real seconds before a blow in which both close in. The share of the way that is left after a second is e to minus the pace.</summary>
    const float ClosingIn = .24f, Pace = 16;

    /// <summary>How much nearer the view is while their weapons meet, and how much farther off while one leaps, as shares of its distance.</summary>
    static float Closer => App.Television ? .08f : .14f;
    const float Farther = .06f, ViewLag = .16f;

    Step step;
    float since, lived, crossedAt, ours = 1, theirs = 1, nearer, nearerSpeed;

    /// <summary>How often they have leapt over each other. Who feints next depends on it.</summary>
    int crossings;

    /// <summary>The share of its usual distance from which the view shows them.</summary>
    public float Distance => 1 - nearer;

    /// <summary>Whether one still leaps when a blow that is raised now would fall.</summary>
    public bool IsCrossing => step == Step.Crosses && since < Unready;

    public void Play(Span<CrowdMember> all, Crowd crowd)
    {
        var seconds = Math.Min(Time.RealDelta, 1f / 30);
        var closer = 0f;
        if (GameManager.ins.IsEnding)
        {
            foreach (var member in all)
                if (member.Body.Dashed != default) // He may just leap while the other gives up.
                    member.Body.StayWhereSeen();
        }
        else if (all.Length == 2 && all[0].Body.IsOurs != all[1].Body.IsOurs)
        {
            var (one, other) = all[0].Body.IsOurs ? (all[0], all[1]) : (all[1], all[0]);
            var blow = LeadingBlow.Of(one.Body);
            var rests = HighLightCamera.IsTaken || one.Body.Enters || other.Body.Enters;
            if (rests)
                crossedAt = Math.Max(crossedAt, lived - Crossing + Rest);
            Advance(one.Body, other.Body, seconds, free: rests ? 0 : blow is null ? float.PositiveInfinity : blow.HasLanded ? 0 : blow.UntilBlow - ClosingIn / 2);
            (var our, var their, closer) = step == Step.Crosses ? (1, 1, -Farther) : rests ? (1, 1, 0) : blow is { } ? During(blow, one.Body) : Between();
            var share = 1 - MathF.Exp(-Pace * seconds);
            (ours, theirs) = (Maths.Blend(ours, our, share), Maths.Blend(theirs, their, share));
            Show(one, other, crowd);
        }
        nearer = Maths.Smooth(nearer, closer, ref nearerSpeed, ViewLag, step: seconds);
    }

    /// <summary>The nearly beaten have no strength to leap.</summary>
    static bool IsStrong(CharacterRenderer body) => body.characterHealth.HP >= LifeAlarm.Low * body.characterHealth.HPMax;

    /// <summary>Nobody takes the number of his wound along to the other side.</summary>
    static bool HasNumber(CharacterRenderer body) => body.characterHealth.hud is var hud && hud && hud.ShowsLoss;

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
            if (step == Step.Crosses)
                (crossings, crossedAt) = (crossings + 1, lived);
            (step, since) = (Step.Circles, 0);
        }
        if (step != Step.Circles || since < lengths[0])
            return;
        if (free == float.PositiveInfinity && lived >= crossedAt + Crossing && IsStrong(one) && IsStrong(other))
        {
            if (!HasNumber(one) && !HasNumber(other))
                (step, since) = (Step.Crosses, 0);
        }
        else if (free >= lengths[(int)Step.Binds])
            (step, since) = (Step.Binds, 0);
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
        if (step == Step.Binds)
            return (Near - push, Near + push, Closer);
        var feint = Feint * MathF.Sin(Maths.Clamp01(since / lengths[0]) * MathF.PI);
        return crossings % 2 == 0 ? (1 - feint, 1 + feint / 2, 0) : (1 + feint / 2, 1 - feint, 0);
    }

    void Show(in CrowdMember one, in CrowdMember other, Crowd crowd)
    {
        var crosses = step == Step.Crosses;
        var (there, back) = crosses ? (Maths.Step(0, Over, since), Maths.Step(Over, 2 * Over, since)) : (0, 0);
        var (sin, cos) = MathF.SinCos(((there + back) * 180 + Wandering * MathF.Sin(lived / Round * MathF.Tau)) * Maths.ToRadians);
        var (middle, way) = ((one.Home + other.Home) / 2, new Vector2(cos, sin) * ((other.Home - one.Home).Length / 2));
        var hop = crosses ? 0 : Hop * MathF.Abs(MathF.Sin(lived / Stepping * MathF.Tau));
        Dash(one, middle - way * ours, Leap * 4 * back * (1 - back));
        Dash(other, middle + way * theirs, Leap * 4 * there * (1 - there));

        void Dash(in CrowdMember member, Vector2 to, float high)
        {
            var hidden = (1 - Hurled) * member.Body.transform.Position.Y;
            member.Body.Dashed = crowd.InWorld(to - member.Home) + Vector3.Up * ((high + hop) * member.Size - hidden);
            if (!member.Body.Enters)
                member.Body.StandOnGround(high == 0);
        }
    }
}
