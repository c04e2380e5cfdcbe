namespace Game;

/// <summary>
/// The second half of a great skill: its great thing strikes all whom it reaches and hurls them up, while the light goes over to them.
/// </summary>
/// <param name="stage">In whose light it is seen.</param>
sealed class Arrival(StageLight stage)
{
    /// <summary>Seconds in which the light goes over, for which the land stays dark around them, after which the last of them stands again, for which the land flashes, and after which no blow follows a curse.</summary>
    const float GoingOver = .18f, Showing = 1, Landing = 1.3f, Flashing = .3f, Cursing = .5f;

    /// <summary>What comes over each friend whom it reaches, what rises behind them all, and what bursts under each foe whom it strikes.</summary>
    static readonly SceneObject? blessing = UResources.Load<SceneObject>("effect/arrive-bless"), rising = UResources.Load<SceneObject>("effect/arrive-rise"),
        bursting = UResources.Load<SceneObject>("effect/arrive-strike");

    readonly List<CharacterRenderer> reached = [], hurled = [];

    /// <summary>Those of them whom it still flies to, and when it lands.</summary>
    readonly Queue<(CharacterRenderer Body, double At)> awaited = [];
    readonly List<(SceneObject Effect, CharacterRenderer On)> shown = [];
    double lastAt;

    /// <summary>What the skill brings down on those whom it strikes.</summary>
    Finale? ending;

    /// <summary>What comes down on foes, and what rises behind friends.</summary>
    SharedEnding? blow, gift;

    /// <summary>The colour of the skill, and whose it is.</summary>
    Color light;
    CharacterRenderer? caster;

    /// <summary>When it last struck somebody down.</summary>
    double landedAt = double.NegativeInfinity;

    /// <summary>How much the land still flashes from that, from 1 to 0.</summary>
    public float Flash => Maths.Clamp01(1 - (float)(Time.Now - landedAt) / Flashing);

    /// <summary>Whether it has reached somebody, and all of them have landed again.</summary>
    public bool HasBegun => reached.Count > 0;
    public bool IsOver => HasBegun && Time.Now >= lastAt + Landing;

    /// <summary>How much of the light has gone over, from 0 to 1.</summary>
    public float Share { get; private set; }

    /// <summary>When it began, if it has.</summary>
    public double StartedAt { get; private set; } = double.PositiveInfinity;

    /// <summary>Whether it has just begun.</summary>
    public bool Shows => Time.Now >= StartedAt && Time.Now < StartedAt + Showing;

    public bool Reaches(CharacterRenderer body) => reached.Contains(body);

    /// <summary>Whether it strikes somebody, who flies up from it.</summary>
    public bool Hurls(CharacterRenderer body) => hurled.Contains(body);

    /// <summary>In how many seconds it lands on somebody.</summary>
    public float Until(CharacterRenderer body)
    {
        foreach (var (next, at) in awaited)
            if (next == body)
                return (float)Math.Max(0, at - Time.Now);
        return 0;
    }

    /// <summary>The ground between all whom it has reached.</summary>
    public Vector3 Middle => SharedEnding.MiddleOf(reached);

    /// <summary>Shows the skill on somebody, once.</summary>
    public void Reach(CharacterRenderer body, CharacterRenderer by, Finale? ending, Color glow)
    {
        if (Reaches(body))
            return;
        reached.Add(body);
        (light, caster, this.ending) = (glow, by, ending);
        lastAt = Time.Now;
        StartedAt = Math.Min(StartedAt, lastAt);
        if (CharacterUtility.IsAlly(by, body))
            Bless(body);
    }

    void Bless(CharacterRenderer friend)
    {
        const float lifted = .5f, high = .35f, joining = .3f;
        friend.Feel("joy", Showing);
        friend.LeapUp(lifted, high);
        var effect = Spawn(blessing!, friend.Standing);
        effect.Place.LocalScale = Vector3.One * friend.Stature;
        Show(effect, friend);
        if (!ending || blow is not null) // One looks at those whom it strikes.
            return;
        if (gift is not { IsOpen: true })
        {
            var thing = Spawn(rising!, friend.Standing).Get<Finale>()!;
            var shape = ending!.Thing == "wp" ? rising!.Get<Finale>()! : ending; // A weapon blesses nobody.
            (thing.Thing, thing.Length) = (shape.Thing, shape.Length);
            gift = Bring(thing, joining);
        }
        gift.Add(friend);
    }

    /// <summary>The caster leaps up with the great thing, and comes down as it strikes.</summary>
    void Threaten(CharacterRenderer foe)
    {
        const float high = 1.1f;
        if (!ending || blow is { Breaks: true })
            return;
        if (blow is not { IsOpen: true })
        {
            blow = Bring(Spawn(ending!.Object, foe.Standing).Get<Finale>()!, Finale.Flight);
            if (!caster!.Object.Get<BossGestures>())
                caster.LeapUp(Finale.Flight, high);
        }
        blow.Add(foe);
    }

    SharedEnding Bring(Finale thing, float seconds)
    {
        (thing.From, thing.Glow) = (caster!.Standing, light);
        if (caster.MainRenderer is Figure { Look: var look } && look)
            thing.Show(look!);
        stage.Add(thing.Object);
        return new(thing, Time.Now + seconds);
    }

    SceneObject Spawn(SceneObject template, Vector3 at)
    {
        var effect = Pool.SpawnEffect(template, at);
        SkillBaseAssist.Paint(effect, light);
        SkillBaseAssist.BringForward(effect);
        return effect;
    }

    void Show(SceneObject effect, CharacterRenderer on)
    {
        shown.Add((effect, on));
        stage.Add(effect);
    }

    /// <summary>Hurls up somebody whom it strikes, once, as soon as one sees it land.</summary>
    public void Hurl(CharacterRenderer body)
    {
        if (hurled.Contains(body))
            return;
        hurled.Add(body);
        lastAt = Time.Now;
        Threaten(body);
        awaited.Enqueue((body, Time.Now + Finale.Flight));
    }

    public void Advance(float seconds)
    {
        Share = Maths.MoveTowards(Share, reached.Count > 0 ? 1 : 0, seconds / GoingOver);
        foreach (var body in reached)
            if (body && body.MainRenderer is var model && model)
                stage.Add(model!.Object); // Who has just fallen would vanish behind what strikes him.
        foreach (var (effect, on) in shown)
            if (effect && on && !Hurls(on))
                effect.Place.Position = on.Standing; // Its own blow may carry him on.
        if (blow is null && Time.Now >= StartedAt + Cursing)
            foreach (var body in reached)
                if (body && !CharacterUtility.IsAlly(caster!, body))
                    Threaten(body); // It does them harm, but no blow will come.
        blow?.Aim();
        gift?.Aim();
        while (awaited.TryPeek(out var next) && Time.Now >= next.At)
        {
            awaited.Dequeue();
            if (next.Body)
                Land(next.Body);
        }
    }

    /// <summary>It hurls him away, the farther if it strikes him alone, and several away from each other.</summary>
    void Land(CharacterRenderer body)
    {
        const float pain = 1.2f, stays = .95f, shaking = 3;
        var force = hurled.Count == 1 ? 1.45f : 1.25f;
        if (landedAt < StartedAt)
        {
            landedAt = Time.Now;
            CharacterRenderer.ShakeView(shaking);
        }
        if (CharacterRenderer.Shine(body.Standing, light) is var shine && shine)
            Show(shine!, body);
        Burst(body);
        if (body.Object.Get<BossGestures>() is var demon && demon)
            demon.Reel(caster!.Standing);
        else if (!body.IsGiant && body.characterHealth.isAlive)
            body.Fly(hurled.Count == 1 ? body.WayFrom(caster!) : (body.Standing - SharedEnding.MiddleOf(hurled)).Normalized * force, force, stays);
        body.Feel("squeeze", pain); // Great demons too, who defy all other pain.
    }

    /// <summary>The pieces are of what has struck him.</summary>
    void Burst(CharacterRenderer body)
    {
        var effect = Spawn(bursting!, body.Standing);
        effect.Place.LocalScale = Vector3.One * body.Stature;
        if (ending && Splash(ending!.Object) is var pieces && pieces)
            Splash(effect)!.Sprite = pieces!.Sprite;
        Show(effect, body);

        static Particles? Splash(SceneObject effect) => effect.GetAllBelow<Particles>(hidden: true).Find(static particles => particles.Object.Name == "splash");
    }

    public void End()
    {
        shown.Clear();
        reached.Clear();
        hurled.Clear();
        awaited.Clear();
        (blow, gift) = (null, null);
        (Share, StartedAt, landedAt) = (0, double.PositiveInfinity, double.NegativeInfinity);
    }
}
