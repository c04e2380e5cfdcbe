namespace Game;

/// <summary>
/// The second half of a great skill: it shoots from its caster to each whom it reaches and hurls up each whom it strikes, while the light goes over to them.
/// </summary>
/// <param name="stage">In whose light it is seen.</param>
sealed class Arrival(StageLight stage)
{
    /// <summary>Seconds in which the light goes over, for which the land stays dark around them, and after which the last of them has landed.</summary>
    const float GoingOver = .18f, Showing = .75f, Landing = .85f;

    readonly List<CharacterRenderer> reached = [], hurled = [];

    /// <summary>Those of them whom it still flies to, and when it lands.</summary>
    readonly Queue<(CharacterRenderer Body, double At)> awaited = [];
    readonly List<(SceneObject Effect, CharacterRenderer On)> shown = [];
    double lastAt;

    /// <summary>The colour of the skill, and where its caster stands.</summary>
    Color light;
    Vector3 origin;

    /// <summary>Whether all whom it has reached have landed again.</summary>
    public bool IsOver => reached.Count > 0 && Time.Now >= lastAt + Landing;

    /// <summary>How much of the light has gone over, from 0 to 1.</summary>
    public float Share { get; private set; }

    /// <summary>When it began, if it has.</summary>
    public double StartedAt { get; private set; } = double.PositiveInfinity;

    /// <summary>Whether it has just begun.</summary>
    public bool Shows => Time.Now >= StartedAt && Time.Now < StartedAt + Showing;

    public bool Reaches(CharacterRenderer body) => reached.Contains(body);

    /// <summary>The ground between all whom it has reached.</summary>
    public Vector3 Middle
    {
        get
        {
            var sum = Vector3.Zero;
            foreach (var body in reached)
                sum += body.Standing;
            return sum / Math.Max(reached.Count, 1);
        }
    }

    /// <summary>Shows the skill on somebody, once.</summary>
    /// <param name="from">Where it starts if it doesn't come from the sky.</param>
    /// <param name="things">What it has gathered behind its caster, which may fly or rain down now.</param>
    public void Reach(CharacterRenderer body, SceneObject? template, Vector3 from, Particles? things, Color glow)
    {
        const float largest = 1.7f, flying = .65f;
        if (Reaches(body))
            return;
        reached.Add(body);
        (light, origin) = (glow, from);
        lastAt = Time.Now;
        StartedAt = Math.Min(StartedAt, lastAt);
        if (!template)
            return;
        var effect = Pool.SpawnEffect(template!, body.Standing);
        effect.Place.LocalScale = template!.Place.LocalScale * Math.Min(body.Stature / CharacterRenderer.FightSize, largest);
        foreach (var light in effect.GetAllBelow<Particles>())
        {
            light.Leads = true;
            if (light.Object.Name is "things" or "stuck" && things)
                (light.Sprite, light.StartColor) = (things!.Sprite, things.StartColor.WithAlpha(1));
            else if (!light.Object.Name.EndsWith("stones", StringComparison.Ordinal)) // Those are black and white.
                light.StartColor = glow;
        }
        if (effect.GetBelow<Volley>() is var volley && volley)
        {
            var usual = template.GetBelow<Volley>(hidden: true)!;
            (volley!.From, volley.Sprite, volley.Color, volley.Size) = things
                ? (from, things!.Sprite, things.StartColor.WithAlpha(1), things.StartSize * flying) : (from, usual.Sprite, glow, usual.Size);
        }
        Show(effect, body);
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
        awaited.Enqueue((body, Time.Now + Volley.Flight));
    }

    public void Advance(float seconds)
    {
        const float airborne = .4f, height = .45f, pain = 1;
        Share = Maths.MoveTowards(Share, reached.Count > 0 ? 1 : 0, seconds / GoingOver);
        foreach (var (effect, on) in shown)
            if (effect && on)
                effect.Place.Position = on.Standing; // Its own blow may carry him on.
        while (awaited.TryPeek(out var next) && Time.Now >= next.At)
        {
            awaited.Dequeue();
            if (!next.Body)
                continue;
            next.Body.Feel("squeeze", pain); // Great demons too, who defy all other pain.
            if (CharacterRenderer.Shine(next.Body.Standing, light) is var shine && shine)
                Show(shine!, next.Body);
            if (next.Body.Object.Get<BossGestures>() is var demon && demon)
                demon.Reel(origin);
            else if (!next.Body.IsGiant)
                next.Body.LeapUp(airborne, height);
        }
    }

    public void End()
    {
        shown.Clear();
        reached.Clear();
        hurled.Clear();
        awaited.Clear();
        (Share, StartedAt) = (0, double.PositiveInfinity);
    }
}
