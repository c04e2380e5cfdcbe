namespace Game;

/// <summary>
/// Lets a boss stand like a tower, who strikes most of his blows with his hands alone. Every few seconds he puts his whole body into one: he rears up while
/// the ground glows where it will land, throws himself into it and slowly straightens up. When he roars, and into skills and his greatest blows, he leaps,
/// and the ground answers where he lands. Only great blows make him recoil.
/// </summary>
public class BossGestures : CharacterCom
{
    /// <summary>Degrees by which he leans back before a blow, over whom he strikes when it lands, and away from who strikes him hard.</summary>
    const float Back = 20, Over = 25, Recoiling = 16;

    /// <summary>Seconds from one blow of his whole body to when he rises for the next one, and in which he rears up.</summary>
    const float BetweenBlows = 2.8f, Rearing = .45f;

    /// <summary>Seconds in which he throws himself into a blow, or leaps into it.</summary>
    const float Throwing = .16f, Leaping = .45f;

    /// <summary>Seconds for which he stays bent over whom he has struck, and in which he straightens up.</summary>
    const float Bent = .3f, Straightening = .7f;

    /// <summary>Whether he has room to step about and to lunge at one of several heroes. The world boss is too large for it.</summary>
    bool isAgile;

    /// <summary>Seconds from a roar's beginning to the stamp that ends it.</summary>
    internal const float Roaring = .8f;

    SceneObject? thump, stamp, wrath, warning;

    /// <summary>What seizes each hero when the world boss lands with all his strength: he has more arms than one sees.</summary>
    SceneObject? seize;
    readonly List<(Place Arm, CharacterRenderer Body)> seized = [];
    double seizedAt;

    /// <summary>What breaks out of the ground or flies at his victim with each of his blows in turn, by the realm that he comes from.</summary>
    readonly List<SceneObject> strikes = [];
    int struck;

    /// <summary>What shows a single hero where the next of them will come, the way there, and whether it has been shown.</summary>
    SceneObject? omen;
    Vector3? aim;

    /// <summary>What grows round a single hero with the first of them.</summary>
    SceneObject? hedge;

    /// <summary>How often a skill that had the stage has made him stagger.</summary>
    internal int Staggers { get; private set; }

    /// <summary>Whether a single hero has come to fight him.</summary>
    internal bool IsDuel { get; private set; }

    Figure figure = null!;
    Place body = null!;
    Vector3 size;

    double roaredAt = double.NegativeInfinity;

    /// <summary>Whether he has announced a blow of his whole body that has not landed yet, whether its swing has begun, and whether he leaps into it.</summary>
    bool rises, comes, leaps;

    /// <summary>Whether his last leap was none, but the end of another form.</summary>
    bool transforms;
    double roseAt, landedAt = double.NegativeInfinity;

    /// <summary>How far he has reared up for it, and how far he has come on his way from there to where it lands, from 0 to 1.</summary>
    float reared, thrown;

    /// <summary>Whether he is seen casting the skill for which he has risen.</summary>
    bool casts;

    /// <summary>How far from him the ground breaks when he comes down, and how far a great blow is felt.</summary>
    const float Reach = 4.6f, GreatReach = 7;

    /// <summary>What glows on the ground where he will come down, and how far it has spread, from 0 to 1.</summary>
    SceneObject? glow;
    float spread;

    /// <summary>How often he has come down.</summary>
    int Landings { get; set; }

    /// <summary>How often somebody who fights him alone has got away under his leaps.</summary>
    internal int Evaded { get; private set; }

    /// <summary>
    /// The way from where he is seen to where he will come down, from side to side and in depth. The <see cref="BossArc"/> chooses it.
    /// </summary>
    internal Vector2 WayToLanding { get; set; }

    /// <summary>How far he is shown turned from the viewer, in degrees.</summary>
    internal float PastViewer { get; set; }

    /// <summary>Whether he has announced a leap and not landed yet.</summary>
    internal bool Threatens => rises && leaps;

    /// <summary>Whether he leaps at a single hero, or stands where he has come down before he goes back.</summary>
    internal bool IsAway => IsDuel && leaps && (thrown > 0 || SinceBlow < Staying);

    const float Staying = 1;
    float SinceBlow => (float)(Time.Now - landedAt);

    /// <summary>Whether he comes down where nobody is any more.</summary>
    bool isEvaded;

    /// <summary>Seconds from one of his great blows to the next, for how long the court lies in its light, and how long it may take him to come down.</summary>
    const float BetweenGreat = 8, Aftermath = 1.6f, LongestRise = 3;

    /// <summary>How much larger he grows for a great blow, and the seconds in which he does and in which he shrinks again.</summary>
    const float Might = .14f, Growing = .4f, Shrinking = 1.2f;

    // He begins with lighter ones.
    double gatheredAt = Time.Now, brokeAt = double.NegativeInfinity;
    float might;
    bool isAnswered = true;

    /// <summary>Whether he rises for a great blow, or the court still lies in its light.</summary>
    internal bool IsGreat { get; private set; }

    /// <summary>Seconds since his last great blow has broken over the court.</summary>
    internal float SinceGreat => (float)(Time.Now - brokeAt);

    /// <summary>How high he leaps if the controls over the fight leave room, for a fighter of size 1.</summary>
    const float Leap = .45f;

    /// <summary>How much larger he has become, as a factor.</summary>
    internal float Growth { get; set; } = 1;

    /// <summary>The same, with what he grows for a great blow.</summary>
    float Grown => Growth * (1 + Might * Maths.Step(0, 1, might));

    /// <summary>
    /// His stature as if he stood still. His leaps and blows stretch and squash him, and a view that followed that would stay far off. A wide picture, in which he
    /// reaches up to the controls, always has room for what he grows for a great blow.
    /// </summary>
    internal float SteadyStature => characterRenderer.Stature * (body ? size.Y * (App.Television ? Growth * (1 + Might) : Grown) / body.LocalScale.Y : 1);

    /// <summary>How high what has to stay below the controls reaches, for a fighter of size 1: his horns, or what is higher.</summary>
    internal float Crown
    {
        get => Math.Max(field, characterRenderer.Crown);
        set;
    } = 1.5f;

    protected override void OnStarted()
    {
        figure = (Figure)characterRenderer.MainRenderer!;
        body = characterRenderer.BodyScale!;
        size = body.LocalScale;
        IsDuel = Party.Heroes(alive: true).Count == 1;
        isAgile = !IsDuel && !Object.Get<FakeWorldBoss>();
        characterState.animator.Replace("death", AnimationClip.For(figure.Look, "slump"));
        (thump, stamp, wrath) = (Own("thump"), IsDuel && Resources.Has($"effect/stamp-{Realm}-duel.xml") ? UResources.Load<SceneObject>($"effect/stamp-{Realm}-duel") : Own("stamp"), Own("wrath"));
        seize = Object.Get<FakeWorldBoss>() ? UResources.Load<SceneObject>("effect/seize") : null;
        warning = IsDuel ? UResources.Load<SceneObject>("effect/warning-duel") : Own("warning");
        foreach (var kind in (ReadOnlySpan<string>)["strike", "gust"])
            if (IsDuel && Resources.Has($"effect/{kind}-{Realm}-duel.xml"))
                strikes.Add(UResources.Load<SceneObject>($"effect/{kind}-{Realm}-duel")!);
            else if (Resources.Has($"effect/{kind}-{Realm}.xml"))
                strikes.Add(Own(kind)!);
        if (IsDuel && Resources.Has($"effect/omen-{Realm}.xml"))
            omen = Own("omen");
        if (IsDuel && Resources.Has($"effect/hedge-{Realm}.xml"))
            hedge = Own("hedge");
        characterState.animator.Replace("stand", AnimationClip.Find("guard"));
        figure.Stance = characterState.animator.ClipIn("stand");
        characterAttack.DoAttack += BeginSwing;
        characterHealth.doHurt += (_, damage, murderer, _, _) => Reel(murderer, damage);
        characterHealth.doDeath += _ => Rest();
    }

    string? Realm => ((Figure)characterRenderer.MainRenderer!).Look!.Text("realm");

    /// <summary>The effect that those of his realm have for something, or else the one for all.</summary>
    internal SceneObject? Own(string kind) => UResources.Load<SceneObject>(Resources.Has($"effect/{kind}-{Realm}.xml") ? $"effect/{kind}-{Realm}" : $"effect/{kind}");

    /// <summary>Whether he roars, until he has stamped.</summary>
    internal bool Roars => Time.Now - roaredAt < 2 * Roaring;

    /// <summary>Whether he takes another form, so that nobody leaps at him.</summary>
    internal bool Transforms => transforms && Roars;

    /// <summary>Whether he has just spent himself in a roar or a great blow, and all attack him together.</summary>
    internal bool IsOpen
    {
        get
        {
            const float seconds = 3;
            return Time.Now - Math.Max(roaredAt + 2 * Roaring, brokeAt) is > Regrouping and < Regrouping + seconds;
        }
    }

    /// <summary>The seconds after which those whom he has driven back come at him again.</summary>
    const float Regrouping = .8f;

    public void Roar()
    {
        roaredAt = Time.Now;
        Rise(leaping: true);
        characterRenderer.Feel("fierce", 2 * Roaring);
    }

    /// <summary>Lets him rear up and draw in his strength for as long as he roars, until it breaks out of him and hurls all heroes off.</summary>
    internal void Transform()
    {
        Roar();
        transforms = true;
    }

    /// <summary>The ground breaks under the last of his opponents, and he roars over him.</summary>
    internal void Fell(CharacterCom last)
    {
        if (stamp)
            Pool.SpawnEffect(stamp, last.characterRenderer.Standing, FromViewer);
        CharacterRenderer.ShakeView(1);
        Roar();
    }

    /// <summary>Lets him reel back as if all blows until now had struck him at once.</summary>
    public void Stagger()
    {
        const float pain = .7f;
        Thump(Vector3.Zero);
        Recoil(-characterRenderer.Shown!.Forward, pain);
    }

    /// <summary>
    /// A great skill ends what he is about to do and makes him reel. Where no blow stands out, heavy ones make him lean away. All others leave him cold.
    /// </summary>
    void Reel(CharacterCom murderer, float damage)
    {
        const float rest = 1.8f, pain = .9f, shortRest = .7f;
        if (!HighLightCamera.Shows(murderer))
        {
            if (!LeadingBlow.Applies && !IsThrown && Time.RealNow > recoil.Until + shortRest && HitScale.InHits(characterHealth, damage) >= HitScale.Notable)
                LeanFrom(murderer.characterRenderer);
            return;
        }
        if (Time.RealNow < recoil.Until + rest || Roars || IsGreat)
            return;
        Staggers++;
        rises = false;
        Thump(Vector3.Zero);
        Recoil(characterRenderer.WayFrom(murderer.characterRenderer), pain);
    }

    /// <summary>
    /// From the blow that stands out he only leans away, and soon stands firm again. His eyes stay on his opponents, unless somebody has leapt at his face or
    /// he has defied several blows.
    /// </summary>
    internal void LeanFrom(CharacterRenderer striker)
    {
        const float pain = .4f, leaning = .5f, defies = 3.5f;
        if (Time.RealNow > recoil.Until)
            Recoil(characterRenderer.WayFrom(striker), pain, leaning, isFelt: striker.LeapsTo is { } || Time.RealNow > feltAt + defies);
    }

    /// <summary>When a blow has last made him squeeze his eyes shut.</summary>
    double feltAt = double.NegativeInfinity;

    /// <summary>Where a blow has thrown his head and chest, and until when they stay there.</summary>
    (Vector3 Way, double Until) recoil = (default, double.NegativeInfinity);
    Vector3 recoils;

    /// <summary>Whether what he does to somebody now belongs to a blow of his whole body.</summary>
    internal bool Lands
    {
        get
        {
            const float before = .1f, after = .35f;
            return rises && UntilBlow < before || SinceBlow < after;
        }
    }

    /// <summary>Whether all eyes are on what he does himself.</summary>
    internal bool Acts => IsThrown || Roars;

    /// <summary>Whether he throws himself into a blow, or is still bent over whom it has struck.</summary>
    bool IsThrown => rises && thrown > 0 || SinceBlow < Bent;

    /// <summary>He leans back at once and stops there. His feet stay where they are.</summary>
    /// <param name="strength">From 1 on his arms fly up, too.</param>
    /// <param name="isFelt">Whether he squeezes his eyes shut.</param>
    void Recoil(Vector3 way, float seconds, float strength = 1, bool isFelt = true)
    {
        recoil = (way.Normalized * strength, Time.RealNow + seconds);
        recoils = recoil.Way;
        if (isFelt)
        {
            feltAt = Time.RealNow;
            characterRenderer.Feel("squeeze", seconds);
        }
        if (strength >= 1)
            figure.Act("recoil", seconds);
        Pose();
        figure.Hold(seconds / 2);
    }

    /// <summary>During one swing of his hands he rises for the next one.</summary>
    void BeginSwing()
    {
        if (rises)
            comes = true;
        else if (SinceBlow > BetweenBlows && !HighLightCamera.Leader)
            Rise(leaping: IsDuel ? struck % 2 == 1 : Time.Now - gatheredAt > BetweenGreat);
    }

    void Rise(bool leaping) => (rises, comes, leaps, transforms, roseAt) = (true, false, leaping, false, Time.Now);

    protected override void OnFrame()
    {
        if (!characterHealth.isAlive || Time.Delta <= 0)
            return;
        Sway();
        const double held = 1.1;
        if (Time.Now > seizedAt + held)
            seized.Clear();
        foreach (var (arm, body) in seized) // They stay behind him wherever he goes.
            arm.Position = body.Standing with { Y = arm.Position.Y };
        Advance();
        Pose();
        Gather();
        Warn(Threatens, isAgile && rises && !leaps ? characterAttack.attackTarget : null);
    }

    void Advance()
    {
        var isSkill = characterState.IsCurrentState(CharacterFSM.State.Skill);
        var castsNow = isSkill && characterState.animator.CurrentClip is var clip && clip && clip.Name.StartsWith("skill", StringComparison.Ordinal);
        if (castsNow && !casts && !Roars)
        {
            Rise(leaping: HighLightCamera.Shows(this) || SinceBlow > BetweenBlows);
            comes = true;
        }
        casts = castsNow;
        var strikes = characterState.IsCurrentState(CharacterFSM.State.Attack);
        if (!Roars && (!strikes && !isSkill || Time.Now - roseAt > LongestRise))
            rises = false;
        var left = UntilBlow;
        var before = thrown;
        thrown = rises ? Maths.Clamp01(1 - left / (leaps && !transforms ? Leaping : Throwing)) : Maths.Step(Bent + Straightening, Bent, SinceBlow);
        reared = Maths.MoveTowards(reared, rises && thrown == 0 ? 1 : 0, Time.Delta / (rises && thrown > 0 ? Throwing : Rearing));
        figure.Calm = Maths.MoveTowards(figure.Calm, Roars || rises && !comes ? 1 : strikes && !comes ? Firmness : 0, Time.Delta / Rearing);
        if (!rises)
        {
            aim = null;
            return;
        }
        var begins = before == 0 && thrown > 0;
        if (!leaps)
            Aim(begins);
        else if (begins)
            LetLeapAside();
        if (strikes && !Roars && left > Throwing && Time.RealNow > recoil.Until && characterState.animator.ClipIn(CharacterState.Attacks[characterAttack.nowAttackCounter]) is var swing && swing)
            figure.WindUp(swing, 2 * Time.RealDelta);
        if (left > 0)
            return;
        (rises, comes, landedAt) = (false, false, Time.Now);
        if (transforms)
            HurlAll(null);
        if (leaps)
            Stamp();
        else
            Strike();
    }

    /// <summary>How little of his lighter blows his body shows.</summary>
    const float Firmness = .75f;

    /// <summary>The seconds until the blow for which he rises lands. While its swing has not begun, nobody knows.</summary>
    float UntilBlow
    {
        get
        {
            if (Roars)
                return (float)(roaredAt + Roaring - Time.Now);
            var animator = characterState.animator;
            return comes && animator.CurrentClip is var clip && clip && clip.Events is [var hit, ..]
                ? (hit.Time - animator.NormalizedTime * clip.Length) / Math.Max(animator.Speed, .1f) : float.PositiveInfinity;
        }
    }

    /// <summary>
    /// About every ten seconds he puts all his strength into a leap: he grows, and sky and land darken behind him (<see cref="BossActs"/>) until his light
    /// breaks over the court. Then all whom he has driven back answer together.
    /// </summary>
    void Gather()
    {
        var isFree = !HighLightCamera.Leader && GameManager.ins.IsShow && !GameManager.ins.IsEnding;
        if (!IsGreat && Threatens && isFree && !IsDuel && (Roars ? gatheredAt < roaredAt : Time.Now - gatheredAt > BetweenGreat))
        {
            (IsGreat, gatheredAt) = (true, Time.Now);
            characterRenderer.Feel("fierce", LongestRise);
        }
        else if (!isFree || Time.Now - gatheredAt > LongestRise || brokeAt > gatheredAt && SinceGreat > Aftermath)
            IsGreat = false;
        var grows = IsGreat && brokeAt < gatheredAt && !transforms;
        might = Maths.MoveTowards(might, grows ? 1 : 0, Time.Delta / (grows ? Growing : Shrinking));
        if (isAnswered || SinceGreat < Regrouping)
            return;
        isAnswered = true;
        if (isFree && !GameManager.ins.holdGame)
            BeAnswered();
    }

    void BeAnswered()
    {
        const float fierce = .8f, seconds = .4f, height = .45f, closer = .7f;
        foreach (var hero in Party.Heroes(alive: true))
        {
            var body = hero.characterRenderer;
            body.Feel("fierce", fierce);
            body.LeapUp(seconds, height);
            body.Shove(body.WayFrom(characterRenderer).Normalized * -closer);
        }
        CallLater(() =>
        {
            if (characterHealth.isAlive)
                Stagger();
        }, seconds);
    }

    /// <summary>The ground shows a single hero where a blow will strike. From each second one she gets away as it comes.</summary>
    void Aim(bool comes)
    {
        var victim = characterAttack.attackTarget;
        if (!omen || !victim || HighLightCamera.IsTaken || !GameManager.ins.IsShow)
            return;
        if (aim is null)
        {
            aim = victim.characterRenderer.WayFrom(characterRenderer);
            Pool.SpawnEffect(omen, characterRenderer.Standing, Quaternion.Looking(aim.Value));
        }
        if (comes && struck % 2 == 0)
            victim.characterRenderer.HopAside(characterRenderer);
    }

    /// <summary>Whom he strikes among several is hurled away and tumbles, and those beside him shrink back.</summary>
    void Hurl(CharacterRenderer victim)
    {
        const float force = 1.3f, far = 1.5f, seconds = .4f, height = .5f, stays = .35f, pain = .6f, beside = 2.2f, shrinking = .45f;
        if (HighLightCamera.Shows(victim))
            return;
        victim.LetGo();
        var flight = victim.FreeFlight(Out(victim.WayFrom(characterRenderer)), far);
        victim.ThrowBack(flight, force * flight.Length, stays);
        victim.Shove(flight * (far * Driving));
        victim.LeapUp(seconds, height);
        victim.Feel("hurt", pain);
        foreach (var hero in Party.Heroes(alive: true))
            if (hero.characterRenderer is var other && other != victim && other.WayFrom(victim).Length < beside)
                other.ThrowBack(other.WayFrom(characterRenderer), shrinking);
    }

    /// <summary>A blow without a leap lands before him.</summary>
    void Strike()
    {
        const float ahead = .7f, shaking = .45f;
        Thump(characterRenderer.Shown!.Forward * (ahead * characterRenderer.Stature));
        if (!GameManager.ins.IsShow)
            return;
        CharacterRenderer.ShakeView(shaking);
        var victim = characterAttack.attackTarget;
        if (victim && isAgile)
            Hurl(victim.characterRenderer);
        if (strikes.Count > 0 && victim)
        {
            if (hedge && struck % strikes.Count == 0)
                Pool.SpawnEffect(hedge, victim.characterRenderer.Standing, FromViewer);
            Pool.SpawnEffect(strikes[struck++ % strikes.Count], characterRenderer.Standing, Quaternion.Looking(aim ?? victim.characterRenderer.WayFrom(characterRenderer)));
        }
        aim = null;
    }

    /// <summary>Looks away from the viewer, so that what grows out of the ground can stand behind and beside the fighters.</summary>
    static Quaternion FromViewer => Camera.Main is var camera && camera ? Quaternion.Looking(Vector3.Cross(camera.Place.Right, Vector3.Up)) : Quaternion.Identity;

    void Thump(Vector3 aside)
    {
        if (thump && GameManager.ins.IsShow)
            Pool.SpawnEffect(thump, characterRenderer.Standing + aside);
    }

    /// <summary>Lets the ground glow as far as his landing will reach, the farther the nearer it is, or only under the one at whom he aims a blow.</summary>
    void Warn(bool threatens, CharacterCom? victim = null)
    {
        const float least = .35f, seconds = .7f, underVictim = .3f;
        threatens |= victim;
        if (!glow && threatens && warning)
        {
            glow = warning.Clone(characterRenderer.Shown);
            glow.Active = false;
        }
        if (!glow)
            return;
        glow.Active = threatens;
        spread = threatens ? Math.Min(spread + Time.Delta / seconds, 1) : 0;
        var landing = characterRenderer.Shown!.Position + ToLanding;
        glow.Place.LocalScale = Vector3.One * (victim ? underVictim : least + (1 - least) * spread);
        glow.Place.Position = victim ? victim!.characterRenderer.Standing with { Y = landing.Y } : landing;
    }

    Vector3 ToLanding
    {
        get
        {
            var camera = Camera.Main;
            if (!camera)
                return default;
            var right = camera.Place.Right;
            return right * WayToLanding.X + Vector3.Cross(right, Vector3.Up) * WayToLanding.Y;
        }
    }

    /// <summary>Whoever fights him alone gets away before he comes down, but for his roar and each third leap.</summary>
    void LetLeapAside()
    {
        const float hop = 1;
        const int caught = 3;
        isEvaded = !Roars && Landings % caught != caught - 1 && Threatened().Count() == 1 && Party.Heroes(alive: true).Count == 1;
        if (!isEvaded)
            return;
        Evaded++;
        foreach (var (fighter, way) in Threatened())
            fighter.Shove(way.Normalized * hop);
    }

    /// <summary>
    /// The direction in which somebody flies from him: more towards the viewer or away from him than aside, where others stand. A wide picture ends there, too.
    /// </summary>
    Vector3 Out(Vector3 way)
    {
        var lessAside = App.Television && !IsDuel ? .9f : .55f;
        var camera = Camera.Main;
        return (camera ? way - camera.Place.Right * (Vector3.Dot(way, camera.Place.Right) * lessAside) : way).Normalized;
    }

    /// <summary>How far he drives his opponents off, as a share of the way for a single one. Each of several comes down near his own place.</summary>
    float Driving => IsDuel ? 1 : .5f;

    /// <summary>Opponents whom his landing will reach, and their ways from there.</summary>
    IEnumerable<(CharacterRenderer Fighter, Vector3 Way)> Threatened()
    {
        var (landing, reach) = (ToLanding, IsGreat ? GreatReach : Reach);
        foreach (var (side, fighters) in CharacterManager.allCharacters)
            if (side != characterState.union)
                foreach (var fighter in fighters)
                    if (fighter && fighter.characterHealth.isAlive && fighter.characterRenderer.WayFrom(characterRenderer) - landing is var way && way.Length < reach)
                        yield return (fighter.characterRenderer, way);
    }

    /// <summary>The ground breaks, and opponents who are still there are thrown back, the nearest hardest. They step up again.</summary>
    void Stamp()
    {
        const float least = .65f, far = 1.7f, pain = .8f, stays = .3f, seconds = .4f, height = .45f;
        Landings++;
        foreach (var (fighter, way) in isEvaded || HighLightCamera.IsTaken && !HighLightCamera.Shows(this) ? [] : Threatened()) // A great skill is seen without other blows.
        {
            var force = Maths.Blend(1, least, way.Length / Reach);
            var flight = fighter.FreeFlight(Out(way), (1 + far) * force);
            if (!HighLightCamera.Shows(fighter))
            {
                fighter.LetGo();
                fighter.Feel("hurt", pain);
            }
            fighter.ThrowBack(IsDuel ? flight : way, force, stays);
            fighter.Shove(flight * (far * force * Driving));
            if (!IsDuel)
                fighter.LeapUp(seconds, height);
        }
        if (!GameManager.ins.IsShow)
            return;
        if (seize && !transforms && (IsGreat || HighLightCamera.Shows(this)))
            HurlAll(seize);
        if (IsGreat)
            (brokeAt, isAnswered) = (Time.Now, transforms);
        if ((IsGreat && !transforms ? wrath : stamp) is var breaking && breaking)
        {
            const float weight = 2; // No blow on him is as heavy.
            var effect = Pool.SpawnEffect(breaking, transform.Position + characterRenderer.Aside, FromViewer);
            if (HighLightCamera.Leads(weight))
                SkillBaseAssist.BringForward(effect);
        }
        CharacterRenderer.ShakeView(1);
    }

    /// <summary>Hurls all heroes into the air, wherever they stand.</summary>
    /// <param name="arm">What comes up behind each of them for it.</param>
    void HurlAll(SceneObject? arm)
    {
        const float pain = .7f;
        var (force, seconds, height) = transforms ? (1.3f, .8f, .9f) : (.8f, .65f, .48f);
        seized.Clear();
        seizedAt = Time.Now;
        foreach (var hero in Party.Heroes(alive: true))
        {
            var body = hero.characterRenderer;
            if (HighLightCamera.Shows(body))
                continue;
            if (arm)
                seized.Add((Pool.SpawnEffect(arm!, body.Standing with { Y = body.transform.Position.Y }, FromViewer).Place, body));
            body.ThrowBack(body.WayFrom(characterRenderer), force);
            body.LeapUp(seconds, height);
            body.Feel("hurt", pain);
        }
    }

    void Sway()
    {
        const float returning = 5;
        if (Time.RealNow > recoil.Until)
            recoils *= MathF.Exp(-Time.Delta * returning);
        figure.Jerk = recoils;
    }

    void Pose()
    {
        // A tilt of one degree takes his feet so far with it.
        const float squashed = .08f, stretched = .1f, upright = .2f, step = .01f, landing = .35f, landsUpright = .45f;
        var leap = rises && leaps && !transforms ? 4 * thrown * (1 - thrown) : 0;
        var landed = leaps && !rises && !transforms ? Maths.Step(landing, 0, SinceBlow) : 0;
        var tall = 1 + stretched * (leap + reared) - squashed * landed;
        // He towers over those around him. If he threw himself at one as his clips do, he would cover him and his neighbours.
        (figure.Stride, figure.Bending) = (0, upright);
        var over = ToVictim * (Over * thrown * thrown * (leaps ? landsUpright : 1));
        var away = characterRenderer.Shown!.DirectionToLocal(recoils) * Recoiling;
        figure.Shift = new(Lunges ? over.Y * step : 0, Rise(Leap * leap), Lunges ? over.X * step : 0);
        var own = 1 - recoils.Length;
        figure.Lean = new((over.X - Back * reared) * own + away.Z, 0, -over.Y * own - away.X);
        body.LocalScale = Vector3.Scale(size, new(2 - tall, tall, 2 - tall)) * Grown;
    }

    bool Lunges => isAgile && characterAttack.attackTarget;

    /// <summary>The direction to whom he strikes, to his front and his right.</summary>
    Vector2 ToVictim
    {
        get
        {
            if (!Lunges)
                return new(.8f, 0);
            var way = characterRenderer.Shown!.DirectionToLocal(characterAttack.attackTarget!.characterRenderer.WayFrom(characterRenderer)).Normalized;
            return new(way.Z, way.X);
        }
    }

    /// <summary>Lowers a leap, also that of his clip, so that his head stays below the controls.</summary>
    float Rise(float leap)
    {
        var camera = Camera.Main;
        if (!camera)
            return leap;
        var room = camera.HeightBelow(FightFraming.HornsCeiling, characterRenderer.Standing) / (characterRenderer.Stature * characterRenderer.Growth) - Crown;
        return Math.Min(leap, Math.Max(0, room) - Math.Max(0, figure.Pose.Offsets[0].Y));
    }

    void Rest()
    {
        Warn(false);
        figure.Calm = 0;
        figure.Shift = figure.Lean = figure.Jerk = Vector3.Zero;
        figure.Bending = 1;
        body.LocalScale = size * Growth;
    }
}
