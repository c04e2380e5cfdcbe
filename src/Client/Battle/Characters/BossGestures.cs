namespace Game;

/// <summary>
/// What a great demon does. He puts his whole body into each blow (<see cref="BossMove"/>) and never stands idle: after a light one he rises for a hard one, which
/// lands with his next swing. A leap at all he announces for longer. Blows throw him back, but only a great skill ends what he does.
/// </summary>
[EvenSteps(false)]
public class BossGestures : CharacterCom
{
    /// <summary>
    /// Seconds from a blow to when he may strike a light one, from a light and from any other blow to when he rises for a hard one, and from one leap to the next.
    /// </summary>
    const float Resting = .3f, AfterLight = .15f, AfterHard = .6f, BetweenLeaps = 8;

    /// <summary>Seconds in which he rears up, and after which he gives up a blow that does not come.</summary>
    const float Rearing = .45f, LongestRise = 3;

    /// <summary>Seconds for which he stays bent over whom he has struck, and in which he then straightens up.</summary>
    const float Bent = .3f, Straightening = .7f;

    /// <summary>For how many seconds a leap is seen in the light and on the land, and he stays at a single opponent at whom he has leapt.</summary>
    const float Aftermath = 1.6f, Staying = 1;

    /// <summary>His hard blows at one opponent, in turn.</summary>
    static readonly BossMove[] hard = [BossMove.Lunge, BossMove.Sweep, BossMove.Stamp];
    int blows;

    /// <summary>What he does now or did last, and whether he has not landed yet.</summary>
    BossMove move = BossMove.Lunge;
    bool rises;

    /// <summary>Whether the swing has begun with which he lands.</summary>
    bool swings;
    bool casts;

    /// <summary>He begins with lighter blows.</summary>
    double leaptAt = Time.Now;
    double roseAt, landedAt = double.NegativeInfinity;

    /// <summary>How far he has reared up, and how far he has come on his way from there to where he lands, from 0 to 1.</summary>
    float reared, thrown;

    /// <summary>The real time until which he reels from a great skill and begins no blow.</summary>
    double reelsUntil;
    bool Reels => Time.RealNow < reelsUntil;

    Figure figure = null!;
    BossPose pose = null!;
    BossLanding landing = null!;

    /// <summary>Whether a single hero has come to fight him.</summary>
    internal bool IsDuel { get; private set; }

    /// <summary>How often a great skill has made him stagger.</summary>
    internal int Staggers { get; private set; }

    /// <summary>How much larger he has become, as a factor.</summary>
    internal float Growth
    {
        get => rage ? rage!.Growth : field;
        set;
    } = 1;

    BossRage? rage;

    /// <summary>How high what has to stay below the controls reaches, for a fighter of size 1: his horns, or what is higher.</summary>
    internal float Crown
    {
        get => Math.Max(field, characterRenderer.Crown);
        set;
    } = 1.5f;

    /// <summary>How far he is shown turned from the viewer, in degrees.</summary>
    internal float PastViewer { get; set; }

    /// <summary>The way from where he is seen to where he will come down, from side to side and in depth. The <see cref="BossArc"/> chooses it.</summary>
    internal Vector2 WayToLanding { get; set; }

    /// <summary>His stature as if he stood still. His leaps and blows stretch and squash him, and a view that followed that would stay far off.</summary>
    internal float SteadyStature => characterRenderer.Stature * (pose?.Steadiness ?? 1);

    /// <summary>Whether he roars, until he has stamped.</summary>
    internal bool Roars => move.IsRoar && Time.Now - roseAt < 2 * move.Lasts;

    /// <summary>Whether he takes another form, so that nobody leaps at him.</summary>
    internal bool Transforms => Roars && move == BossMove.Transform;

    /// <summary>Whether he has announced a leap and not landed yet.</summary>
    internal bool Threatens => rises && !move.IsAtOne;

    /// <summary>Whether he leaps at a single hero, or stands where he has come down before he goes back.</summary>
    internal bool IsAway => IsDuel && !move.IsAtOne && (rises ? thrown > 0 : SinceBlow < Staying);

    /// <summary>Whether all eyes are on what he does himself. While he strikes one opponent, others may strike him.</summary>
    internal bool Acts => Roars || !move.IsAtOne && IsThrown;

    /// <summary>Whether he throws himself at somebody, or is still bent over him.</summary>
    bool IsThrown => rises ? thrown > 0 : SinceBlow < Bent;

    /// <summary>Whether what he does to somebody now belongs to a blow of his whole body.</summary>
    internal bool Lands
    {
        get
        {
            const float before = .1f, after = .35f;
            return rises ? UntilBlow < before : SinceBlow < after;
        }
    }

    /// <summary>Whether he gathers his strength for a leap at several heroes, or the court still lies in its light.</summary>
    internal bool IsGreat => !IsDuel && !move.IsAtOne && (rises || SinceBlow < Aftermath) && !HighLightCamera.Leader && GameManager.ins.IsShow && !GameManager.ins.IsEnding;

    /// <summary>Seconds since such a leap has broken over the court.</summary>
    internal float SinceGreat => IsGreat && !rises ? SinceBlow : float.PositiveInfinity;

    float SinceBlow => (float)(Time.Now - landedAt);

    /// <summary>The seconds until he lands. While his swing has not begun, nobody knows.</summary>
    float UntilBlow
    {
        get
        {
            if (move.IsRoar)
                return (float)(roseAt + move.Lasts - Time.Now);
            var animator = characterState.animator;
            return swings && animator.CurrentClip is var clip && clip && clip.Events is [var hit, ..]
                ? (hit.Time - animator.NormalizedTime * clip.Length) / Math.Max(animator.Speed, .1f) : float.PositiveInfinity;
        }
    }

    protected override void OnStarted()
    {
        figure = (Figure)characterRenderer.MainRenderer!;
        (pose, landing) = (new(this, figure), new(this));
        IsDuel = Party.Heroes(alive: true).Count == 1;
        rage = Object.Get<BossRage>();
        if (rage)
            rage!.Rages += Roar;
        var animator = characterState.animator;
        animator.Replace("death", AnimationClip.Find("shatter"));
        animator.Replace("stand", AnimationClip.Find("guard"));
        figure.Stance = animator.ClipIn("stand");
        characterAttack.DoAttack += BeginSwing;
        characterHealth.doDeath += _ => Rest();
    }

    public void Roar() => Rise(BossMove.Roar);

    /// <summary>Lets him reel back as if all blows until now had struck him at once.</summary>
    /// <param name="from">Where the last one came from.</param>
    public void Stagger(Vector3 from)
    {
        const float pain = .8f;
        characterRenderer.Feel("squeeze", pain);
        figure.Act("recoil", pain);
        pose.Recoil(characterRenderer.Standing - from);
        reelsUntil = Time.RealNow + pain;
    }

    /// <summary>A great skill that lands on him ends what he is about to do and makes him stagger. All other blows leave him cold.</summary>
    /// <param name="from">Where it comes from.</param>
    internal void Reel(Vector3 from)
    {
        if (rises && move.IsRoar || !characterHealth.isAlive)
            return;
        Staggers++;
        rises = false;
        Stagger(from);
    }

    /// <summary>
    /// A blow that stands out throws him back, the farther the harder it is, and he goes on with what he does. A hard one, or whoever leaps at his face, makes him
    /// shut his eyes.
    /// </summary>
    internal void LeanFrom(CharacterRenderer striker, float weight)
    {
        const float pain = .4f, least = .4f, most = 1, hard = .8f;
        if (Reels || rises && thrown > 0)
            return;
        if (weight >= hard || striker.LeapsTo is { })
            characterRenderer.Feel("squeeze", pain);
        pose.Recoil(characterRenderer.WayFrom(striker), Maths.Blend(least, most, weight));
    }

    void BeginSwing()
    {
        if (rises)
            swings = true;
        else if (!Reels && SinceBlow > Resting && !HighLightCamera.Leader)
        {
            Rise(IsLeapDue ? BossMove.Leap : BossMove.Swat);
            swings = move == BossMove.Swat;
        }
    }

    bool IsLeapDue => Time.Now - leaptAt > BetweenLeaps;
    BossMove HardBlow => hard[blows++ % hard.Length];

    void Rise(BossMove next)
    {
        (move, rises, swings, roseAt) = (next, true, false, Time.Now);
        if (next.Face is { } face)
            characterRenderer.Feel(face, Aftermath);
        if (!next.IsAtOne)
            leaptAt = Time.Now;
    }

    protected override void OnFrame()
    {
        if (!characterHealth.isAlive || Time.Delta <= 0)
            return;
        RiseForSkill();
        Advance();
        pose.Show(move, rises, reared, thrown, SinceBlow);
        landing.Warn(rises ? move : null, rises ? UntilBlow : float.PositiveInfinity);
        landing.Advance();
    }

    /// <summary>A skill is a leap, too, so that the ground tells of it before it strikes. For one that helps himself he only draws in his strength.</summary>
    void RiseForSkill()
    {
        var animator = characterState.animator;
        var before = casts;
        casts = characterState.IsCurrentState(CharacterFSM.State.Skill) && animator.CurrentClip is var clip && clip && clip.Name.StartsWith("skill", StringComparison.Ordinal);
        if (!casts || before || Roars)
            return;
        var skill = characterSkill.skillSlots[characterSkill.skillUseInfo.skillIndex].skillObject;
        Rise(skill && skill.affectUnionType != AffectUnionType.Enemy ? BossMove.Transform : BossMove.Leap);
        swings = true;
    }

    void Advance()
    {
        const float firmness = .75f; // So little of his lighter blows his body shows.
        var strikes = characterState.IsCurrentState(CharacterFSM.State.Attack);
        if (!rises && !Reels && strikes && SinceBlow > (move == BossMove.Swat ? AfterLight : AfterHard) && !IsLeapDue && !HighLightCamera.Leader)
            Rise(HardBlow);
        if (!Roars && (!strikes && !casts || Time.Now - roseAt > LongestRise))
            rises = false;
        thrown = rises ? Maths.Clamp01(1 - UntilBlow / move.Throwing) : Maths.Step(Bent + Straightening, Bent, SinceBlow);
        reared = Maths.MoveTowards(reared, rises && thrown == 0 ? 1 : 0, Time.Delta / (rises && thrown > 0 ? move.Throwing : Rearing));
        figure.Calm = Maths.MoveTowards(figure.Calm, rises && !swings ? 1 : strikes && !swings ? firmness : 0, Time.Delta / Rearing);
        if (rises && strikes && thrown == 0 && characterState.animator.ClipIn(CharacterState.Attacks[characterAttack.nowAttackCounter]) is var swing && swing)
            figure.WindUp(swing, 2 * Time.RealDelta);
        if (!rises || UntilBlow > 0)
            return;
        (rises, swings, landedAt) = (false, false, Time.Now);
        landing.Land(move);
    }

    void Rest()
    {
        landing.End();
        pose.Rest();
    }

    protected override void OnDisabled() => landing?.End();
}
