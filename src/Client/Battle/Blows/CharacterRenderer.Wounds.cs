namespace Game;

/// <summary>How a fighter takes blows: he flashes and reels, wards them off or evades them.</summary>
public partial class CharacterRenderer
{
    const float LongestStop = .1f;

    /// <summary>From which weight on a hit shakes the view.</summary>
    const float Shaking = .7f;

    /// <summary>Until when he is seen evading a blow. Light ones that strike him meanwhile don't spoil that.</summary>
    double evadesUntil = double.NegativeInfinity;

    /// <summary>Until when a hit bursts on him, and how strong it is.</summary>
    (double Until, float Force) burst = (double.NegativeInfinity, 0);

    /// <summary>Everybody strikes a giant, who would be white and in pain all the time.</summary>
    internal bool IsGiant => Size > FightSize * 1.1f;

    /// <summary>The part of his body that blows meet.</summary>
    internal Place Chest => characterSkill.mountPointsDic.TryGetValue(MountPointType.Body, out var body) ? body : transform;

    /// <summary>Makes the body flash and recoil. A heavy blow also stops both fighters for a moment, and the heaviest shake the view.</summary>
    public void HurtBlink(float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        const float repetition = .3f, clearlyHeavier = .25f, lean = .6f;
        if (!Active || !Object.ActiveInTree || damage < 0 || !MainRenderer || LeadingBlow.Applies && !HitMarks.TellOfBlow(args))
            return;
        var striker = murderer.characterRenderer;
        // Nobody stands unmoved under the number that tells of his wound.
        var isRead = characterHealth.hud && characterHealth.hud.TellsOfLoss && !IsGiant;
        suffers = isRead && Time.Now >= evadesUntil && !LeadingBlow.IsStruckBy(this);
        if (HighLightCamera.LightStruck(this, murderer) && !IsGiant)
        {
            suffers = false; // One first sees the skill land.
            return;
        }
        if (Client.Game.Mode == GameMode.Tutorial)
        {
            // Its script has given all their places, so they only lean.
            if (!IsGiant)
                ThrowBack(WayFrom(striker), lean, isRead ? Reeling : 0);
            return;
        }
        if (HighLightCamera.IsTaken && !HighLightCamera.Lands(murderer)) // A great skill is seen without other blows.
            return;
        if (LeadingBlow.Of(this) is { HasLanded: false, IsRaised: false, Light: null } shot && shot.Striker == striker)
            striker.Land(shot, isThrown: true);
        var weight = characterHealth.HitWeight;
        if (!striker.IsSeenStriking(this))
            return;
        Blink(weight);
        if (LeadingBlow.Joins(striker, this))
            striker.Weigh(this, damage, critical);
        if (LeadingBlow.Holds(this) || LeadingBlow.IsDueAt(this) || Object.Get<BossGestures>() || Time.Now - struckAt < repetition && weight < struckWith + clearlyHeavier)
            return;
        (struckAt, struckWith) = (Time.Now, weight);
        Reel(striker, weight, isRead);
    }

    /// <summary>For how many real seconds he stays bent under a number that tells of his wound.</summary>
    const float Reeling = .5f;

    void Reel(CharacterRenderer striker, float weight, bool isRead)
    {
        const float staggers = .35f, stops = .6f, wounded = .6f, looksBack = .8f, lightest = .4f;
        var flight = WayFrom(striker).Normalized;
        var force = (lightest + (1 - lightest) * weight) / (IsGiant ? Stature : 1);
        ThrowBack(flight, isRead ? Math.Max(force, wounded) : force, isRead ? Reeling : 0);
        if (isRead)
            Tire(2); // He straightens up when he has reeled.
        if (weight >= staggers)
        {
            (hurtBy, hurtUntil) = (striker, Time.Now + looksBack);
            Shove(flight * weight);
        }
        Stop(weight);
        if (weight >= stops)
            Wince(weight);
        if (weight >= Shaking)
            ShakeView(weight);
    }

    /// <summary>
    /// He answers a blow that doesn't lead: a heavy one makes him stagger, a light one he stops with his weapon, and who has none steps out of its way. Giants,
    /// whom all strike, would never stand straight.
    /// </summary>
    void Answer(CharacterRenderer striker, float weight)
    {
        const float rest = .7f, firmly = .4f, way = .25f, staggers = .35f;
        if (IsGiant || Time.Now - answeredAt < rest || MainRenderer is not Figure figure || !figure
            || LeadingBlow.Shows(this) || HighLightCamera.IsTaken || GameManager.ins.IsEnding || Enters || striker.Enters || characterState.IsCurrentState(CharacterFSM.State.Stun))
            return;
        answeredAt = Time.Now;
        var away = WayFrom(striker).Normalized;
        Shove(away * way);
        if (weight >= staggers || !IsReady || IsInPain)
            Stagger(away);
        else
            figure.Act(figure.Look!.Hold is "blade" or "pole" or "heavy" ? "parry" : "evade", firmly);
    }

    /// <summary>Both hold their weapons against each other for some real seconds, and sparks fly where these meet.</summary>
    internal void CrossWeapons(CharacterRenderer other, float seconds)
    {
        const float jolt = .45f;
        foreach (var body in (CharacterRenderer[])[this, other])
            if (body.MainRenderer is Figure figure)
            {
                figure.Act("parry", seconds);
                body.Feel("fierce", seconds);
            }
        ShakeView(jolt);
        if (clash && GameManager.ins.IsShow)
            Pool.SpawnEffect(clash, (Weapon(this) + Weapon(other)) / 2);

        static Vector3 Weapon(CharacterRenderer body) => body.characterSkill.mountPointsDic[MountPointType.RightWeapon].Position;
    }

    void Stagger(Vector3 away)
    {
        const float bent = .7f, seconds = .3f;
        ThrowBack(away, bent, seconds);
        Feel("hurt", seconds);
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
        ThrowBack(away, force);
        Shove(away * way);
        if (MainRenderer is Figure figure && !IsGiant && !LeadingBlow.Shows(this))
            figure.Act("parry", firmly);
        if (ward)
            Pool.SpawnEffect(ward, Standing - away * arm + Vector3.Up * (chest * Stature));
    }

    /// <summary>He evades a blow with a light step, and smiles about it.</summary>
    internal void HopAside(CharacterRenderer attacker)
    {
        const float far = 1.3f, seconds = .55f, smiles = .9f;
        if (!attacker.IsSeenStriking(this) || FightShow.instance is { })
            return;
        if (LeadingBlow.Of(this) is { HasLanded: true } blow && blow.Striker == attacker)
        {
            attacker.RecallBlow(); // The weapon seemed to meet him just now.
            LetGo();
            Forget();
            recoil?.End();
        }
        if (MainRenderer is Figure figure && !LeadingBlow.Shows(this) && !HighLightCamera.Shows(this) && !GameManager.ins.IsEnding)
        {
            evadesUntil = Time.Now + seconds;
            Feel("sly", smiles);
            if (!IsGiant)
                figure.Act("evade", seconds);
        }
        var way = Vector3.Cross(WayFrom(attacker).Normalized, Vector3.Up);
        Shove((RandomStream.Looks.Value < .5f ? way : -way) * far);
    }

    /// <summary>Throws him back as far as the picture reaches, unless he has the stage.</summary>
    /// <param name="force">1 for a hard blow.</param>
    /// <param name="stays">For how many real seconds he stays there at least.</param>
    /// <param name="after">For how many real seconds he still stands frozen in the blow.</param>
    internal void ThrowBack(Vector3 away, float force, float stays = 0, float after = 0)
    {
        if (MainRenderer is not Figure figure || HighLightCamera.Shows(this))
            return;
        var way = away.Normalized;
        (recoil ??= new(figure) { Landed = RaiseDust }).Start(way, force, Math.Min(RoomToFly(way * force), away.Length), stays, after);
    }

    internal void RaiseDust()
    {
        if (landing && GameManager.ins.IsShow)
            Pool.SpawnEffect(landing, Standing).Place.LocalScale = Vector3.One * Stature;
    }

    /// <summary>Drives him from his place, to which he steps up again.</summary>
    /// <param name="way">How far he would come if nothing held him.</param>
    internal void Shove(Vector3 way)
    {
        if (MainRenderer && !IsGiant && !HighLightCamera.Shows(this) && shove.Length < ShoveEnds * way.Length / 2)
            shove = way * ShoveEnds;
    }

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

    /// <summary>Lets him flash in a blow that meets him.</summary>
    internal void ShowStruck(float weight)
    {
        Blink(weight);
        Glint();
    }

    /// <summary>Light flashes on and round his whole body while a blow stops him.</summary>
    void Glint()
    {
        const float broader = 2.4f;
        PaintLine(glint, line.Width * broader);
        glintEnd = Time.RealNow + BlowWave.Freeze;
    }

    void FollowGlint()
    {
        const float strong = .55f;
        var left = Maths.Clamp01((float)(glintEnd - Time.RealNow) / BlowWave.Freeze);
        Flash(glint.WithAlpha(strong * left * left * left));
        if (left > 0)
            return;
        glintEnd = double.PositiveInfinity;
        PaintLine(line.Color, line.Width);
    }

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

    /// <param name="weight">1 for a hard blow. What is heavier shakes the view in any case, and tilts it.</param>
    internal static void ShakeView(float weight)
    {
        const float rest = .4f, tilt = 5;
        if (weight <= 1 && Time.RealNow - shakenAt < rest || GameManager.ins.gameModeBase.IsQuiet)
            return;
        shakenAt = Time.RealNow;
        CameraShake.ShakeAll(4, new(1, 1), new(0, 0, weight > 1 ? tilt : 0), .16f * weight, 45, .35f, gameTime: false);
    }
}
