namespace Game;

/// <summary>How a fighter strikes, dodges and takes blows.</summary>
public partial class CharacterRenderer
{
    /// <summary>Makes the body flash and recoil. A heavy blow also stops both fighters for a moment, and the heaviest shake the view.</summary>
    public void HurtBlink(float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        const float repetition = .3f, clearlyHeavier = .25f, staggers = .35f, stops = .6f, shakes = .8f, arm = 3, wounded = .6f, reels = .5f, looksBack = .8f, lightest = .4f;
        if (!Active || !Object.ActiveInTree || damage < 0 || !MainRenderer || LeadingBlow.Applies && !HitMarks.TellOfBlow(args))
            return;
        // Nobody stands unmoved under the number that tells of his wound.
        var isRead = characterHealth.hud && characterHealth.hud.TellsOfLoss;
        if (isRead)
            suffers = !IsGiant && Time.Now >= evadesUntil && !LeadingBlow.IsStruckBy(this);
        if (Client.Game.Mode == GameMode.Tutorial)
        {
            // Its script has given all their places, so they only lean.
            if (!IsGiant)
                ThrowBack(WayFrom(murderer.characterRenderer), clearlyHeavier + staggers, isRead ? reels : 0);
            return;
        }
        if (HighLightCamera.LightStruck(this, murderer) && !IsGiant)
        {
            suffers = false; // One first sees the skill land.
            return;
        }
        if (HighLightCamera.Shows(murderer) && !HighLightCamera.Lands(murderer) && !murderer.characterRenderer.IsGiant)
            return;
        if (LeadingBlow.Lands(murderer.characterRenderer, this))
            murderer.characterRenderer.Land(this, isThrown: true);
        var weight = characterHealth.HitWeight;
        if (!murderer.characterRenderer.IsSeenStriking(this))
        {
            if (GameModeGlory.Ins is { })
                Parry(murderer.characterRenderer);
            return;
        }
        Blink(weight);
        if (LeadingBlow.Holds(this) || LeadingBlow.IsDueAt(this) || Object.Get<BossGestures>() || !murderer.characterHealth.isAlive) // A boss stands firm, and so does whoever sees the other fall.
            return;
        if (Time.Now < evadesUntil && weight < stops || Time.Now - struckAt < repetition && weight < struckWith + clearlyHeavier && (!isRead || IsThrown || IsGiant))
            return;
        struckAt = Time.Now;
        struckWith = weight;
        if (weight >= staggers)
            (hurtBy, hurtUntil) = (murderer.characterRenderer, Time.Now + looksBack);
        var away = WayFrom(murderer.characterRenderer);
        var flight = FreeFlight(away, 1 + weight);
        var force = lightest + (1 - lightest) * weight;
        if (IsGiant)
            ThrowBack(flight, force / Stature);
        else if (murderer.characterRenderer.IsThrown)
            ThrowBack(flight, lightest); // Of two who fly, one wouldn't see who has struck.
        else if (isRead && !LeadingBlow.IsStruckBy(this))
        {
            ThrowBack(flight, Math.Max(force, wounded), reels);
            Tire(2); // He straightens up when he has reeled.
        }
        else
            ThrowBack(flight, force);
        if (weight >= staggers)
            Shove(flight * weight);
        Stop(weight);
        if (weight < stops)
            return;
        Wince(weight);
        if (away.Length < arm)
            murderer.characterRenderer.Stop(weight);
        if (weight >= shakes)
            ShakeView(weight);
    }

    /// <summary>
    /// Whether one looks at his blows: the leading one, and those of a great skill or a giant. All others strike and are struck all the time, of which only sparks and
    /// the bars tell. Everybody looks at a giant.
    /// </summary>
    internal bool IsSeenStriking(CharacterRenderer target) =>
        !LeadingBlow.Applies || IsGiant || target.IsGiant || HighLightCamera.Shows(this) || LeadingBlow.Joins(this, target) || LeadingBlow.Awaits(this);

    /// <summary>Whether a blow of his may stand out. Nothing moves a giant, guests leave it to the team, and who still leaps onto the court is first seen landing.</summary>
    bool MayLead => !IsGiant && !IsGuest && !LeapsFromSide;

    /// <summary>Shows his blow, which falls now, as the one that stands out: him at its end, and the other thrown back by it.</summary>
    /// <param name="isHeavy">Whether it is a heavy hit of a skill, which has its own steps, and whose light joins both from afar.</param>
    internal void Lead(CharacterRenderer target, bool isHeavy = false)
    {
        const float inAir = 32, lunge = 9, rest = .4f;
        var fromAfar = !isHeavy && Shoots;
        if (!LeadingBlow.Applies && !fromAfar && Time.Now >= shownAt + rest)
        {
            shownAt = Time.Now;
            ShowLanding(target);
        }
        var stays = LeadingBlow.StaysAt(target);
        if (!LeadingBlow.TakeTurn(this, target, isHeavy) || MainRenderer is not Figure figure || target.MainRenderer is not Figure || !MayLead
            || !target.IsGiant && (target.Enters || !LeadingBlow.AmongTeams && target.characterState.IsCurrentState(CharacterFSM.State.Skill))
            || (target.Object.Get<BossGestures>() is { } demon ? demon.Acts : !isHeavy && !Reaches(target)))
            return;
        LeadingBlow.Begin(this, target, fromAfar);
        suffers = false;
        figure.Calm = 0;
        strikesHard = !target.IsGiant;
        figure.Hold(LeapsTo is { } ? LeadingBlow.Hangs : stays, LeapsTo is { } ? inAir : lunge);
        if (GameModeGlory.Ins is { } && strikes[strike++ % strikes.Length] is { } way)
            figure.Act(way, stays);
        if (!fromAfar && !Hurls(target))
            Land(target);
    }

    /// <summary>Whom the light of his blow flies at, when it lands there, and the hit of which one only then sees anything.</summary>
    (CharacterRenderer On, double Until, float Damage, bool IsCritical)? hurled;

    /// <summary>
    /// Who stands farther from a great demon than his weapon reaches strikes him over the heads of his comrades: the light of his blow leaves the weapon, flies
    /// there and bursts on him.
    /// </summary>
    bool Hurls(CharacterRenderer target)
    {
        if (LeapsTo is { } || !target.Object.Get<BossGestures>())
            return false;
        Hurl(target);
        return true;
    }

    void Hurl(CharacterRenderer target, float damage = 0, bool isCritical = false)
    {
        var (wave, struck, beside) = (MainRenderer!.Object.Get<BlowWave>()!, target.Chest, target.BurstFrom(this));
        var at = struck.Position + beside;
        wave.Hurl(struck, beside, RiseOverComrades(wave.Front(at), at));
        hurled = (target, Time.RealNow + BlowWave.Flight, damage, isCritical);
    }

    /// <summary>Lets a hit wait until the light of the blow has landed. The deadly one is seen at once.</summary>
    bool Carries(CharacterRenderer target, float damage, bool isCritical)
    {
        if (hurled is not { } blow || blow.On != target)
            return false;
        if (damage >= target.characterHealth.HP)
        {
            hurled = null;
            Land(target, isThrown: true);
            return false;
        }
        hurled = blow with { Damage = blow.Damage + damage, IsCritical = blow.IsCritical || isCritical };
        return true;
    }

    void LandHurled()
    {
        if (hurled is not { } blow || Time.RealNow < blow.Until && !HighLightCamera.IsTaken)
            return;
        hurled = null;
        if (!blow.On || !blow.On.characterHealth.isAlive || !LeadingBlow.IsLedBy(this) || HighLightCamera.IsTaken)
        {
            RecallBlow();
            return;
        }
        LeadingBlow.Lands(this, blow.On);
        Land(blow.On, isThrown: true);
        if (blow.Damage > 0 && blow.On.characterHealth.hud is var hud && hud)
            hud.LessHP(blow.Damage, blow.IsCritical, extra: false, isDie: false, this);
    }

    /// <summary>Takes away what is still seen of his last blow.</summary>
    internal void RecallBlow() => MainRenderer!.Object.Get<BlowWave>()?.Recall();

    /// <summary>How high something that he sends on its way has to rise so that a wide picture shows it over all comrades whom its straight way would cross.</summary>
    internal float RiseOverComrades(Vector3 from, Vector3 to)
    {
        const float nearest = .2f, air = .15f, highest = 1.4f;
        var camera = Camera.Main;
        if (!camera || !App.Television)
            return 0;
        var view = camera!.Place;
        var (way, needed) = (Vector3.Dot(to - from, view.Right), 0f);
        foreach (var fighter in CharacterManager.Fighters)
        {
            var body = fighter.characterRenderer;
            var share = Vector3.Dot(body.Standing - from, view.Right) / way;
            if (body.IsOurs != IsOurs || !(share > nearest && share < 1 - nearest))
                continue;
            var crossed = Maths.Blend(from, to, share);
            if (Over(0) < 0 && Over(body.Crown * body.Stature + air) is > 0 and var missing)
                needed = Math.Max(needed, missing / (4 * share * (1 - share)));

            float Over(float height) => Vector3.Dot(body.Standing + new Vector3(0, height) - crossed, view.Up) / view.Up.Y;
        }
        return Math.Min(needed, highest);
    }

    /// <summary>The ways in which duellists strike in turn. The first is that of their clips.</summary>
    static readonly string?[] strikes = [null, "plunge", "sweep"];
    static int strike;

    /// <summary>His blow meets the other. Both stand still in it for a moment, and then it throws the other back.</summary>
    void Land(CharacterRenderer target, bool isThrown = false)
    {
        const float force = 1.15f, pain = .45f, leading = 2; // No other blow bursts on the giant meanwhile.
        var stays = LeadingBlow.StaysAt(target);
        ShowLanding(target, isThrown);
        if (isThrown && LeapsTo is null)
            ((Figure)MainRenderer!).Held = stays;
        if (target.IsGiant)
        {
            target.TakeBurst(leading, stays);
            target.Glint();
            if (target.Object.Get<BossGestures>() is var demon && demon)
                demon.LeanFrom(this);
            else
                target.Feel("hurt", pain);
            return;
        }
        target.Forget(); // He may just have struck himself.
        if (GameModeGlory.Ins is { })
            BurstBehind(target, stays);
        target.ThrowBack(target.FreeFlight(target.WayFrom(this), force), force, stays, after: BlowWave.Freeze);
        ((Figure)target.MainRenderer!).Hold(stays);
        target.Tire(2);
    }

    /// <summary>The last star behind him. It ends when he forgets his pain.</summary>
    SceneObject? hurtStar;

    /// <summary>A blow between two who fight alone fills the picture: a star in the colour of the striker breaks open behind whom it hurts.</summary>
    void BurstBehind(CharacterRenderer target, float stays)
    {
        const float strongest = 2; // What else bursts on him is part of this.
        if (!star || MainRenderer is not Figure { Look: var look } figure || !look)
            return;
        target.TakeBurst(strongest, stays);
        var effect = target.hurtStar = Pool.SpawnEffect(star, target.characterSkill.mountPointsDic[MountPointType.Body].Position);
        var follower = effect.Get<SkillFollowTargetMountPointPos>()!;
        (follower.Target, follower.MpType) = (target, MountPointType.Body);
        effect.Place.LocalScale = Vector3.One * target.Stature;
        SkillBaseAssist.Paint(effect, figure.Strokes ?? look.Aura);
        SkillBaseAssist.BringForward(effect);
    }

    /// <summary>Draws where his blow meets the other's outline. In a duel it leaves the large faces free.</summary>
    internal void ShowLanding(CharacterRenderer target, bool isThrown = false)
    {
        const float atDemon = 1.4f, inDuel = .75f;
        if (MainRenderer!.Object.Get<BlowWave>() is var wave && wave)
        {
            wave.Land(target.Chest, target.BurstFrom(this), isThrown, target.Object.Get<BossGestures>() ? atDemon : GameModeGlory.Ins is { } ? inDuel : 1);
            Shine(target.Standing + target.FlankTowards(this) * 2, ((Figure)MainRenderer).StrokeColor);
        }
    }

    /// <summary>The part of his body that blows meet.</summary>
    Place Chest => characterSkill.mountPointsDic.TryGetValue(MountPointType.Body, out var body) ? body : transform;

    /// <summary>
    /// The way from his <see cref="Chest"/> to where another's blow bursts on him. On a great demon that is over the heads of all who stand before him, and below
    /// his face.
    /// </summary>
    Vector3 BurstFrom(CharacterRenderer striker)
    {
        const float radius = .08f, step = .06f, highest = .24f, inwards = .55f;
        var way = FlankTowards(striker);
        var camera = Camera.Main;
        if (!camera || striker.LeapsTo is { } || !Object.Get<BossGestures>())
            return way;
        way *= inwards;
        for (var risen = 0f; risen < highest && IsCovered(Chest.Position + way); risen += step)
            way += Vector3.Up * (step * Stature);
        return way;

        bool IsCovered(Vector3 spot)
        {
            var seen = camera.WorldToViewport(spot);
            var half = new Vector2(radius * App.Height / App.Width, radius);
            var burst = new Rect(seen.X - half.X, seen.Y - half.Y, 2 * half.X, 2 * half.Y);
            foreach (var fighter in CharacterManager.Fighters)
                if (fighter.characterRenderer.IsOurs == striker.IsOurs && fighter.characterHealth.hud is var hud && hud && hud.FaceIn(camera).Overlaps(burst))
                    return true;
            return false;
        }
    }

    /// <summary>Lets a blow light up the ground and all who are near.</summary>
    internal static SceneObject? Shine(Vector3 ground, Color color)
    {
        if (!shine || !GameManager.ins.IsShow)
            return null;
        var light = Pool.SpawnEffect(shine, ground);
        light.GetBelow<Flare>()!.Color = color;
        return light;
    }

    /// <summary>
    /// Lets a heavy hit of a skill stand out like a blow, so that one sees who has dealt it, be it from afar. Unless it kills, one first sees it fly to its victim,
    /// after any other blow that is seen.
    /// </summary>
    /// <returns>Whether its number is written then.</returns>
    internal bool ShowsLater(CharacterRenderer target, float damage, bool isCritical)
    {
        const float halfHead = .5f, inDuel = 1; // There one sees each skill.
        var camera = Camera.Main;
        if (characterState.IsCurrentState(CharacterFSM.State.Skill) && HitScale.InHits(target.characterHealth, damage) >= (GameModeGlory.Ins is null ? HitScale.Notable : inDuel)
            && Dashed == Vector3.Zero && !IsGiant && camera && (target.IsGiant || camera.Excess(target.Standing, halfHead * target.Stature) == 0))
        {
            if (damage < target.characterHealth.HP && LeadingBlow.Defer(this, target, damage, isCritical))
                return true;
            LeadWithSkill(target);
        }
        return Carries(target, damage, isCritical);
    }

    void LeadWithSkill(CharacterRenderer target)
    {
        Lead(target, isHeavy: true);
        if (LeadingBlow.IsLedBy(this))
            castsUntil = Time.RealNow + LeadingBlow.Stays;
    }

    /// <summary>
    /// Lets one see which blow has felled a duellist, be it a light one. What is still on its way to him, outlives who has sent it, or comes from
    /// somebody who still leaps in, is first seen to land.
    /// </summary>
    void ShowFelling(CharacterRenderer fallen)
    {
        if (fallen == this || GameManager.ins.gameIsOver || !GameManager.ins.IsShow)
            return;
        if (HighLightCamera.Shows(fallen))
            HighLightCamera.ins.StopHighLight(); // His skill ends with him.
        if ((!characterHealth.isAlive || LeapsFromSide) && Object.ActiveInTree)
            Hurl(fallen);
        var landsAt = aimed is { } hit && hit.On == fallen ? hit.Until + BlowWave.Flight : hurled is { } blow && blow.On == fallen ? blow.Until : 0;
        fallen.StandsFor = (float)Math.Max(0, landsAt - Time.RealNow);
        fallen.StandsOn = fallen.StandsFor > 0;
    }

    /// <summary>
    /// Lets whoever has felled one of a wave or a duellist stand out, however he has done it. Most of them strike from afar and all at once.
    /// </summary>
    void LeadToFallen(CharacterRenderer fallen)
    {
        const float lean = 12, stays = .7f; // The fallen is soon gone.
        if (GameModeGlory.Ins is { } ? fallen.StandsOn || GameManager.ins.gameIsOver : !MeetsWave)
            return;
        if (!characterHealth.isAlive || IsGiant || MainRenderer is not Figure figure || !LeadingBlow.Fell(this, fallen))
            return;
        figure.Calm = 0;
        figure.Act("sweep", stays);
        figure.Hold(stays, lean);
        castsUntil = Time.RealNow + stays;
        ShowLanding(fallen, isThrown: Shoots && GameModeGlory.Ins is null);
    }

    /// <summary>At whom he aims a heavy hit that isn't seen yet, with his weapon drawn back, and when he sends it there in real seconds.</summary>
    (CharacterRenderer On, float Damage, bool IsCritical, double Until)? aimed;

    /// <summary>Lets him draw back his weapon for his heavy hit and hurl its light at its victim.</summary>
    void ShowDueHit(Figure figure)
    {
        const float drawing = .28f;
        var swing = characterState.animator.ClipIn(CharacterState.Attacks[0]);
        if (!swing)
            return;
        if (LeadingBlow.TakeDue(this) is var (target, damage, isCritical) && MayLead && target.Object.Get<BossGestures>() is not { Acts: true })
        {
            var arrives = drawing + BlowWave.Flight;
            LeadingBlow.Begin(this, target, fromAfar: true, arrives);
            (aimed, castsUntil) = ((target, damage, isCritical, Time.RealNow + drawing), Time.RealNow + arrives + LeadingBlow.StaysAt(target));
            figure.WindUp(swing, drawing);
        }
        if (aimed is not { } hit)
            return;
        figure.Calm = 0;
        var isSeen = LeadingBlow.IsLedBy(this) && !HighLightCamera.IsTaken && !GameManager.ins.IsEnding;
        if (isSeen && Time.RealNow < hit.Until)
            return;
        aimed = null;
        if (!isSeen || !hit.On)
            return;
        figure.FollowThrough(swing, BlowWave.Flight + LeadingBlow.StaysAt(hit.On));
        Hurl(hit.On, hit.Damage, hit.IsCritical);
    }

    /// <summary>Whether he throws, shoots or conjures instead of striking with his weapon.</summary>
    internal bool Shoots => !characterAttack.AttackSlots[0].Shift;

    /// <summary>How far from him somebody has to stand so that the point of his weapon meets him, or that one sees what he throws fly there.</summary>
    internal float Reach => Stature * (Shoots ? App.Television ? 2.3f : 1.8f
        : MainRenderer is Figure { Look.Hold: "pole" } ? 1.8f : MainRenderer is Figure { Look.Hold: "blade" or "heavy" } ? 1.6f : 1.2f);

    /// <summary>Whether one sees that his weapon strikes the other: right beside him, or from afar if he throws or conjures.</summary>
    bool Reaches(CharacterRenderer target)
    {
        if (Shoots)
            return IsInSight(target) || LeadingBlow.AmongTeams && DashTo(target);
        return DashTo(target) || IsAtHand(target);
    }

    bool IsAtHand(CharacterRenderer target)
    {
        const float arm = 1.3f;
        return Vector3.Distance(Standing, target.Standing) < arm * (Stature + target.Stature) && IsInSight(target);
    }

    /// <inheritdoc cref="Dashes.Start"/>
    bool DashTo(CharacterRenderer target, bool isInTime = false) =>
        Camera.Main is var camera && camera && camera.Object.Get<Crowd>() is var crowd && crowd && crowd.Dash(this, target, isInTime, (float)(blowFallsAt - Time.RealNow));

    static bool MeetsWave => Camera.Main is var camera && camera && camera.Object.Get<Crowd>() is { MeetsWave: true };

    /// <summary>Whether nobody stands between him and another, as the viewer sees them.</summary>
    bool IsInSight(CharacterRenderer target)
    {
        var narrow = LeadingBlow.AmongTeams ? .3f : .12f;
        var camera = Camera.Main;
        if (!camera)
            return false;
        var way = Seen(target.WayFrom(this), camera);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.characterHealth.isAlive && other.characterRenderer != this && other.characterRenderer != target)
                {
                    var at = Seen(other.characterRenderer.WayFrom(this), camera);
                    if ((at - way * Maths.Clamp01(Vector2.Dot(at, way) / way.LengthSquared)).Length < narrow * Stature)
                        return false;
                }
        return true;
    }

    /// <summary>A duellist stops a swing that doesn't lead with his weapon, and a spark flies where both meet.</summary>
    void Parry(CharacterRenderer striker)
    {
        const float rest = .7f, firmly = .3f, way = .25f;
        if (!clash || Time.Now >= parriedAt && Time.Now - parriedAt < rest || MainRenderer is not Figure figure || !figure || IsInPain || LeadingBlow.IsSeen || HighLightCamera.IsTaken
            || GameManager.ins.IsEnding || Enters || striker.Enters || !striker.characterState.IsCurrentState(CharacterFSM.State.Attack) || characterState.IsCurrentState(CharacterFSM.State.Stun))
            return;
        parriedAt = Time.Now;
        figure.Act("parry", firmly);
        Shove(WayFrom(striker).Normalized * way);
        Pool.SpawnEffect(clash, (Weapon(this) + Weapon(striker)) / 2);

        static Vector3 Weapon(CharacterRenderer body) => body.characterSkill.mountPointsDic[MountPointType.RightWeapon].Position;
    }

    /// <summary>A blow that can't hurt him is seen all the same: a shield flashes where it meets him, and he gives way.</summary>
    internal void WardOff(CharacterCom attacker)
    {
        const float rest = 1.1f, force = .55f, way = .4f, firmly = .6f, arm = .45f, chest = .75f;
        // Nothing can hurt winners, whose last picture belongs to their own blow.
        if (!Object.ActiveInTree || !MainRenderer || !GameManager.ins.IsShow || GameManager.ins.IsEnding || HighLightCamera.Shows(this) || Time.Now - struckAt < rest)
            return;
        struckAt = Time.Now;
        var away = WayFrom(attacker.characterRenderer).Normalized;
        var flight = FreeFlight(away, force + way);
        ThrowBack(flight, force * flight.Length);
        Shove(flight * way);
        if (MainRenderer is Figure figure && !IsGiant && !LeadingBlow.Shows(this))
            figure.Act("parry", firmly);
        if (ward)
            Pool.SpawnEffect(ward, Standing - away * arm + Vector3.Up * (chest * Stature));
    }

    /// <summary>Throws him back as far as the picture reaches, unless he has the stage.</summary>
    /// <param name="force">1 for a hard blow.</param>
    /// <param name="stays">For how many real seconds he stays there at least.</param>
    /// <param name="isAlone">Whether nothing throws back those beside him with him.</param>
    /// <param name="after">For how many real seconds he still stands frozen in the blow.</param>
    internal void ThrowBack(Vector3 away, float force, float stays = 0, bool isAlone = true, float after = 0)
    {
        var amongOthers = LeadingBlow.AmongTeams ? 0 : .5f; // He soon comes back from there, but ranks stay clear.
        if (MainRenderer is not Figure figure || HighLightCamera.Shows(this))
            return;
        var way = away.Normalized;
        var room = isAlone ? Math.Max(RoomAmongOthers(way * force), amongOthers) : 1;
        (recoil ??= new(figure) { Landed = RaiseDust }).Start(way, force, Math.Min(RoomToFly(way * force), room), stays, after);
    }

    /// <summary>Whether a blow throws him back now.</summary>
    bool IsThrown => MainRenderer is Figure { Blow.Length: > .4f };

    internal void RaiseDust()
    {
        if (landing && GameManager.ins.IsShow)
            Pool.SpawnEffect(landing, Standing).Place.LocalScale = Vector3.One * Stature;
    }

    /// <summary>The direction in which a blow throws him.</summary>
    internal Vector3 FreeFlight(Vector3 away, float far, float widest = 60) => away.Normalized;

    /// <summary>Drives him from his place, to which he steps up again.</summary>
    /// <param name="way">How far he would come if nothing held him.</param>
    internal void Shove(Vector3 way)
    {
        if (MainRenderer && !IsGiant && !HighLightCamera.Shows(this) && shove.Length < ShoveEnds * way.Length / 2)
            shove = way * ShoveEnds;
    }

    /// <summary>Until when he is seen evading a blow. Light ones that strike him meanwhile don't spoil that.</summary>
    double evadesUntil = double.NegativeInfinity;

    /// <summary>He evades a blow with a light step, and smiles about it.</summary>
    internal void HopAside(CharacterRenderer attacker)
    {
        const float far = 1.3f, seconds = .55f, smiles = .9f;
        if (!attacker.IsSeenStriking(this))
            return;
        if (MainRenderer is Figure figure && !LeadingBlow.Shows(this) && !HighLightCamera.Shows(this) && !GameManager.ins.IsEnding)
        {
            evadesUntil = Time.Now + seconds;
            Feel("sly", smiles);
            if (!IsGiant)
                figure.Act("evade", seconds);
        }
        var way = Vector3.Cross(WayFrom(attacker).Normalized, Vector3.Up);
        Shove(FreeFlight(RandomStream.Looks.Value < .5f ? way : -way, far, widest: 180) * far);
    }

    /// <summary>How far he will still be driven.</summary>
    internal Vector3 ShoveLeft => shove / ShoveEnds;

    /// <summary>The pace at which he is driven from his place now.</summary>
    internal Vector3 TakeShove(float seconds)
    {
        var pace = shove;
        shove *= MathF.Exp(-ShoveEnds * seconds);
        return pace;
    }

    /// <summary>Lifts his feet from the ground while he is carried to another place, and lets him lean there.</summary>
    internal void Leap(Vector3 pace, float seconds)
    {
        // The pace at which he begins to leap and that of the highest leap, its height, and its lean in degrees.
        const float slow = 1.5f, fast = 8, high = .38f, higher = 1.7f, lean = 16, lag = .05f;
        if (MainRenderer is not Figure figure || IsGiant)
            return;
        // Whoever has the stage is carried there and kept in the picture all the time, and would hang in the air.
        var strength = HighLightCamera.Shows(this) ? 0 : Maths.Clamp01((pace.Length - slow) / (fast - slow));
        var ahead = strength > 0 ? Vector3.Dot(pace.Normalized, figure.Place.Forward) * strength : 0;
        var share = 1 - MathF.Exp(-seconds / lag);
        figure.Shift = Maths.Blend(figure.Shift, new(0, strength * (strikesHard ? higher * high : high), 0), share);
        figure.Lean = Maths.Blend(figure.Lean, new(ahead * lean, 0, 0), share);
    }

    /// <summary>Until when a hit bursts on him, and how strong it is.</summary>
    (double Until, float Force) burst = (double.NegativeInfinity, 0);

    /// <summary>
    /// Whether a hit may burst on him now. Only one does at a time, so that he stays visible under the blows of many, unless the next is clearly stronger.
    /// </summary>
    internal bool TakeBurst(float force, float seconds = .35f)
    {
        const float stronger = .25f;
        if (Time.Now < burst.Until && force < burst.Force + stronger)
            return false;
        burst = (Time.Now + seconds, force);
        return true;
    }

    /// <summary>
    /// The way from the middle of his body to his outline at the side from which another strikes him, as the viewer sees it. There a blow hides neither his
    /// body nor his face.
    /// </summary>
    internal Vector3 FlankTowards(CharacterRenderer striker)
    {
        const float half = .3f;
        var camera = Camera.Main;
        if (!MainRenderer || !camera)
            return Vector3.Zero;
        var right = camera.Place.Right;
        return right * (half * Stature * Breadth * (Vector3.Dot(striker.LeapsTo ?? striker.WayFrom(this), right) < 0 ? -1 : 1));
    }

    /// <summary>A giant, whom nothing drives from his place, answers a hard blow with light round his whole body.</summary>
    void Glint()
    {
        const float seconds = .16f, broader = 1.7f;
        PaintLine(glint, line.Width * broader);
        glintEnd = Time.Now + seconds;
    }

    /// <summary>How far a hard blow carries the head of a fighter of height 1.</summary>
    const float Thrown = 1.1f;

    /// <summary>The share of a throw after which his head doesn't touch another's, as the viewer sees them.</summary>
    float RoomAmongOthers(Vector3 way)
    {
        // Half the way between two heads that just touch, and the least share.
        const float halfHead = .46f, least = .25f;
        var camera = Camera.Main;
        if (!camera || IsGiant)
            return 1;
        var thrown = Seen(way * (Thrown * Stature), camera);
        var (far, share) = (thrown.Length, 1f);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.characterHealth.isAlive && other.characterRenderer is var looks && looks != this && looks.MainRenderer && !looks.IsGiant)
                {
                    var at = Seen(looks.WayFrom(this), camera);
                    var along = Vector2.Dot(at, thrown.Normalized);
                    var room = halfHead * (Stature + looks.Stature);
                    var overlap = room * room + along * along - at.LengthSquared;
                    if (along > 0 && overlap > 0)
                        share = Math.Min(share, (along - MathF.Sqrt(overlap)) / far);
                }
        return Math.Max(share, least);
    }

    /// <summary>The share of a throw after which his hair is still in the picture.</summary>
    float RoomToFly(Vector3 way)
    {
        const float halfHead = .75f; // With its hair.
        var camera = Camera.Main;
        if (!camera || !characterHealth.hud)
            return 1;
        var aside = MathF.Abs(Vector3.Dot(way, camera.Place.Right)) * Thrown * Stature;
        var over = MathF.Abs(camera.Excess(characterHealth.hud.head.Position + way * (Thrown * Stature), halfHead * Stature));
        return over > 0 ? Math.Max(1 - over / aside, 0) : 1;
    }

    /// <summary>The way on the ground from where another fighter is seen to where this one is.</summary>
    internal Vector3 WayFrom(CharacterRenderer other) => (transform.Position + Aside + Dashed - other.transform.Position - other.Aside - other.Dashed) with { Y = 0 };

    /// <summary>Lets the swings carry the body on until the weapon meets the target where that is seen.</summary>
    internal void LungeAt(CharacterRenderer target)
    {
        // The step forwards in the clips of weapons, half the way between two normal fighters when their weapons touch, and the most steps. Towards a giant
        // they are fewer, or those who stand round him would run into one another.
        const float step = .3f, farthest = 10;
        // How much nearer he may come to whom he already stands so close, and how finely places are tried.
        const float nearer = .9f, finely = .1f;
        // Two who fight alone lean so far towards each other that their heads would touch.
        var arm = GameModeGlory.Ins is null ? .74f : 1.2f;
        var camera = Camera.Main;
        Lunged = Vector3.Zero;
        if (MainRenderer is not Figure figure || !camera)
            return;
        strikesHard = false;
        var leads = RaiseFor(target);
        if (!leads && Rival is var facing && facing)
            target = facing;
        var way = Seen(target.WayFrom(this), camera);
        var reach = way.Length - Room(target, arm);
        if (leads && DashTo(target, isInTime: true))
        {
            figure.Stride = 1;
            return;
        }
        if (leads && !target.Object.Get<BossGestures>() && !(target.IsGiant && IsAtHand(target)))
        {
            LeadingBlow.Pass();
            figure.EndAct();
        }
        // Half the way at which one just hides nothing of another. Who strikes the blow that stands out may cover a little of him for that moment.
        var beside = leads ? .5f : .65f;
        // Two who strike each other meet halfway.
        if (!leads && target.characterAttack.attackTarget is var rival && rival && rival.characterRenderer == this && target.characterAttack.AttackSlots[0].Shift)
            reach /= 2;
        // He doesn't land where he would hide anybody else, at his place or where he strikes now, but may leap past him.
        taken.Clear();
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.characterHealth.isAlive && other.characterRenderer != this && other.characterRenderer != target)
                {
                    var looks = other.characterRenderer;
                    Leave(looks, looks.WayFrom(this));
                    if (looks.Lunged != Vector3.Zero && other.characterState.IsCurrentState(CharacterFSM.State.Attack))
                        Leave(looks, looks.WayFrom(this) + looks.Lunged);
                }
        // Those round a boss strike from their places, or they would hide him. The ground between two sides stays free for the leading blow.
        var most = target.Object.Get<BossGestures>() is { IsDuel: false } || !leads && LeadingBlow.Applies ? 1 : farthest * Math.Min(1, Stature / target.Stature);
        reach = Math.Min(reach, most * step * Stature * way.Length / target.WayFrom(this).Length);
        while (reach > 0 && IsTaken(reach))
            reach -= finely;
        figure.Stride = reach > 0 ? target.WayFrom(this).Length * reach / way.Length / (step * Stature) : 0;
        Lunged = target.WayFrom(this).Normalized * (figure.Stride * step * Stature);

        void Leave(CharacterRenderer other, Vector3 where)
        {
            var at = Seen(where, camera);
            var room = Math.Min(Room(other, beside), nearer * at.Length);
            var along = Vector2.Dot(at, way.Normalized);
            var overlap = room * room + along * along - at.LengthSquared;
            if (along > 0 && overlap > 0)
                taken.Add((along - MathF.Sqrt(overlap), along + MathF.Sqrt(overlap)));
        }

        float Room(CharacterRenderer other, float half) => half * (Stature + other.Stature * other.Breadth);
    }

    /// <summary>
    /// A way on the ground as the viewer sees it. In depth fighters need more room, the more the lower the view is, or the front one would hide the other.
    /// </summary>
    static Vector2 Seen(Vector3 way, Camera camera)
    {
        const float lowest = .3f;
        var right = camera.Place.Right;
        return new(Vector3.Dot(way, right), Vector3.Dot(way, Vector3.Cross(right, Vector3.Up)) * Math.Max(-camera.Place.Forward.Y, lowest));
    }

    /// <summary>The parts of the way to a target on which he would hide others.</summary>
    static readonly List<(float From, float To)> taken = [];

    static bool IsTaken(float reach)
    {
        foreach (var (from, to) in taken)
            if (from < reach && reach < to)
                return true;
        return false;
    }

    /// <summary>Lets whoever strikes from afar raise his weapon for the leading blow.</summary>
    internal void AimAt(CharacterRenderer target)
    {
        if (LeadingBlow.AmongTeams || target.Object.Get<BossGestures>())
            RaiseFor(target);
    }

    /// <summary>How far his swing carries him from his place.</summary>
    Vector3 Lunged { get; set; }

    /// <summary>When the blow falls for which he has raised his weapon, in real seconds.</summary>
    double blowFallsAt;

    /// <summary>Whether his present blow is one of the great ones.</summary>
    bool strikesHard;

    /// <summary>
    /// Raises his weapon for the leading blow if it is his turn, and lets him stand with it far back until just before the blow falls. Between two teams
    /// there has to be time to come out of the ranks.
    /// </summary>
    /// <param name="untilSwing">The seconds until he begins to swing.</param>
    bool RaiseFor(CharacterRenderer target, float untilSwing = 0)
    {
        const float stroke = .1f;
        var swing = characterState.animator.ClipIn(CharacterState.Attacks[characterAttack.nowAttackCounter]);
        var untilBlow = swing && swing!.Events is [var hit, ..] ? (untilSwing + hit.Time / characterAttack.Pace) / Math.Max(Time.Scale, .1f) : 0;
        if (!MayLead || LeadingBlow.AmongTeams && !LeadingBlow.Awaits(this) && untilBlow < Dashes.Going || !LeadingBlow.Raise(this, target, untilSwing, untilBlow))
            return false;
        blowFallsAt = Time.RealNow + untilBlow;
        if (LeadingBlow.AmongTeams && !DashTo(target))
        {
            LeadingBlow.Pass();
            return false;
        }
        if (MainRenderer is Figure figure && untilBlow > 0)
            figure.WindUp(swing!, untilBlow - stroke);
        return true;
    }

    /// <summary>Whoever will strike next raises his weapon while the blow before his is still seen.</summary>
    void RaiseEarly()
    {
        const float early = .4f;
        if (characterAttack.UntilNextCombo is > 0 and < early and var left)
            RaiseFor(characterAttack.attackTarget!.characterRenderer, left);
    }

    /// <summary>How heavy his blow looks at least. Only the first hit of a great one is heavy.</summary>
    internal float TakeLeastWeight()
    {
        var heavy = LeadingBlow.Applies ? .75f : .85f; // Among many, the deep sound of the heaviest would never end.
        if (!strikesHard || !characterState.IsCurrentState(CharacterFSM.State.Attack))
            return 0;
        strikesHard = false;
        return heavy;
    }

    /// <summary>Everybody strikes a giant, who would be white and in pain all the time.</summary>
    internal bool IsGiant => MainRenderer!.Place.WorldScale.Y > FightSize * 1.1f;

    /// <summary>Lets a giant show now and then that he is hurt.</summary>
    void Wince(float weight)
    {
        const float rest = 5;
        if (!IsGiant || Time.Now - wincedAt < rest || HighLightCamera.Shows(this))
            return;
        wincedAt = Time.Now;
        Feel("hurt", .2f + .3f * weight);
    }

    void Blink(float weight)
    {
        const float giant = .4f;
        var strength = IsGiant ? giant : 1;
        foreach (var material in _hurtMat)
            material.Set("_Blow", (.2f + .25f * weight) * strength);
        if (double.IsInfinity(blinkEnd))
            worn = MainRenderer!.SharedMaterials;
        SetAsBlink();
        blinkEnd = Time.Now + .03f + .03f * weight;
    }

    void EndBlink()
    {
        blinkEnd = double.PositiveInfinity;
        // A skill may have changed the look meanwhile.
        if (MainRenderer && ReferenceEquals(MainRenderer.SharedMaterials, _hurtMat))
            MainRenderer.SharedMaterials = worn;
    }

    /// <summary>Only the shown pose stands still, so that the fight goes on as if nothing had happened.</summary>
    void Stop(float weight)
    {
        if (MainRenderer is Figure figure && figure && figure.Held <= LongestStop)
            figure.Held = .03f + .07f * weight;
    }

    /// <summary>Ends the long stop in a blow that stands out, so that he is seen in what he does now.</summary>
    internal void LetGo()
    {
        LeadingBlow.End(this);
        if (MainRenderer is Figure figure && figure)
        {
            figure.Held = Math.Min(figure.Held, LongestStop);
            figure.EndAct();
        }
        recoil?.EndStay();
    }

    const float LongestStop = .1f;

    /// <summary>The deadly blow stops him in whatever he does. Whoever deals it stands, even if he has just been struck himself.</summary>
    void StopForGood(CharacterRenderer slayer)
    {
        if (slayer != this && !LeadingBlow.IsLedBy(slayer))
        {
            slayer.LetGo();
            slayer.Forget();
            slayer.recoil?.End();
        }
        LetGo();
        Forget(); // He would roar on while he falls.
        if (MainRenderer is Figure figure && figure)
            (figure.Held, figure.IsStiff) = (0, true);
    }

    internal static void ShakeView(float weight)
    {
        const float rest = .4f;
        if (Time.RealNow - shakenAt < rest || GameManager.ins.gameModeBase.IsQuiet)
            return;
        shakenAt = Time.RealNow;
        CameraShake.ShakeAll(4, new(1, 1), Vector3.Zero, .07f * weight, 45, .35f, gameTime: false);
    }
}
