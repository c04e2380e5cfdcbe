namespace Game;

/// <summary>How a fighter strikes.</summary>
public partial class CharacterRenderer
{
    /// <summary>Whether his present blow is one of the great ones.</summary>
    bool strikesHard;

    /// <summary>Whether a blow of his may stand out. Nothing moves a giant, and guests leave it to the team.</summary>
    bool MayLead => !IsGiant && !IsGuest;

    bool MayBeStruck => !Enters && Object.Get<BossGestures>() is not { Acts: true };

    /// <summary>Whether he throws, shoots or conjures instead of striking with his weapon.</summary>
    internal bool Shoots => !characterAttack.AttackSlots[0].Shift;

    /// <summary>How far from him somebody has to stand so that the point of his weapon meets him, or that one sees what he throws fly there.</summary>
    internal float Reach => Stature * (Shoots ? App.Television ? 2.3f : 1.8f
        : MainRenderer is Figure { Look.Hold: "pole" } ? 1.8f : MainRenderer is Figure { Look.Hold: "blade" or "heavy" } ? 1.6f : 1.2f);

    /// <summary>
    /// Whether one looks at his blows: the leading one, and those of a great skill or a giant. All others strike and are struck all the time, of which only sparks and
    /// the bars tell.
    /// </summary>
    internal bool IsSeenStriking(CharacterRenderer target) =>
        !LeadingBlow.Applies || IsWatched || target.IsGiant || HighLightCamera.Shows(this) || LeadingBlow.Joins(this, target);

    /// <summary>Whether all look at his blows: at those of a giant, but of a great demon only at those of his whole body.</summary>
    internal bool IsWatched => IsGiant && Object.Get<BossGestures>() is not { Lands: false };

    /// <summary>Raises his weapon for his next blow if that falls neither too soon nor too late to be the next one that all look at.</summary>
    void SeekTurn()
    {
        const float latest = 1;
        if (characterAttack.NextBlow is var (swing, seconds) && seconds / Math.Max(Time.Scale, .1f) is var untilBlow && untilBlow >= Dash.Fastest && untilBlow <= latest)
            RaiseFor(characterAttack.attackTarget!.characterRenderer, swing, untilBlow);
    }

    /// <summary>Raises his weapon for a blow and sets off to where all see it, if it is his turn.</summary>
    internal void RaiseFor(CharacterRenderer target, AnimationClip swing, float untilBlow)
    {
        if (!MayLead || !target.MayBeStruck || LeadingBlow.Raise(this, target, untilBlow) is not { } blow)
            return;
        blow.IsNear = StepsOut(blow, untilBlow);
        ((Figure)MainRenderer!).Strike(BlowFor(swing), untilBlow);
    }

    /// <summary>How he strikes where all see it, if he has a manner of his own. His clip tells when the blow falls, and this is only shown above it.</summary>
    AnimationClip? OwnBlow => MainRenderer is Figure figure ? AnimationClip.For(figure.Look, "blow") : null;

    AnimationClip BlowFor(AnimationClip swing) => OwnBlow is var own && own ? own! : swing;

    /// <inheritdoc cref="Dashes.Start"/>
    static bool StepsOut(Exchange blow, float seconds) => Crowd is var crowd && crowd && crowd!.Dash(blow, seconds);

    static Crowd? Crowd => Camera.Main is var camera && camera ? camera!.Object.Get<Crowd>() : null;

    /// <summary>Shows his blow, which falls now, if it is the one that stands out.</summary>
    internal void Lead(CharacterRenderer target)
    {
        const float inAir = 32, lunge = 9, rest = .4f;
        if (FightShow.instance is { })
            return;
        if (!LeadingBlow.Applies && !Shoots && Time.Now >= shownAt + rest)
        {
            shownAt = Time.Now;
            ShowLanding(target);
        }
        if (!target.MayBeStruck || MainRenderer is not Figure figure)
            return;
        if (LeadingBlow.Strike(this, target) is not { } blow)
        {
            StrikeAside(target);
            return;
        }
        suffers = false;
        strikesHard = !target.IsGiant;
        figure.Hold(LeapsTo is { } ? Exchange.Hangs : Exchange.Stays, LeapsTo is { } ? inAir : lunge);
        figure.StrikeNow(Exchange.Stays);
        if (Shoots)
            blow.Throw(0); // Its hit tells when it lands.
        else if (blow.IsNear)
            Land(blow);
        else
            Hurl(blow);
    }

    /// <summary>Lets the light of his blow leave the weapon, fly over the heads of his comrades and burst on the other.</summary>
    void Hurl(Exchange blow)
    {
        blow.Light ??= new(Time.RealNow);
        blow.Throw(BlowWave.Flight);
        castsUntil = blow.EndsAt;
        var (wave, struck, beside) = (MainRenderer!.Object.Get<BlowWave>()!, blow.Struck.Chest, blow.Struck.FlankTowards(this));
        var at = struck.Position + beside;
        wave.Hurl(struck, beside, RiseOverComrades(wave.Front(at), at));
    }

    /// <summary>Lets his heavy hit fall, or its light leave and land, when it is time.</summary>
    void FollowLight(Figure figure)
    {
        const float drawing = .28f;
        if (LeadingBlow.TakeDue(this, drawing) is { } due)
        {
            figure.Strike(BlowFor(Swing!), drawing);
            castsUntil = due.EndsAt;
        }
        if (LeadingBlow.Of(this) is not { Light: { } light } blow || blow.Striker != this || blow.HasLanded)
            return;
        if (blow.IsRaised && Time.RealNow >= light.LeavesAt)
        {
            LeadingBlow.Begin(blow);
            figure.StrikeNow(BlowWave.Flight + Exchange.Stays);
            if (blow.IsNear && !Shoots)
                LandLight(blow, light);
            else
                Hurl(blow);
        }
        else if (!blow.IsRaised && blow.IsDue)
            LandLight(blow, light);
    }

    AnimationClip? Swing => characterState.animator.ClipIn(CharacterState.Attacks[0]);

    void LandLight(Exchange blow, HurledLight light)
    {
        if (!blow.Struck.characterHealth.isAlive)
        {
            blow.End();
            RecallBlow();
            return;
        }
        Land(blow, isThrown: !blow.IsNear || Shoots);
        if (light.Damage == 0)
            return;
        Weigh(blow.Struck, light.Damage, light.IsCritical);
        if (blow.Struck.characterHealth.hud is var hud && hud)
            hud.LessHP(light.Damage, light.IsCritical, extra: false, isDie: false, this);
    }

    /// <summary>
    /// Lets a heavy hit of a skill stand out like a blow, so that one sees who has dealt it: he steps out and deals it after any other blow that is seen. Between two
    /// teams any hit does if both are free, because most swings follow too soon upon each other to step out for. The deadly one is seen at once.
    /// </summary>
    /// <returns>Whether its number is written then.</returns>
    internal bool ShowsLater(CharacterRenderer target, float damage, bool isCritical)
    {
        if (FightShow.instance is { })
            return true;
        if (damage >= target.characterHealth.HP)
            return false;
        if (LeadingBlow.Of(this) is { Light: { } light, HasLanded: false } blow && blow.Striker == this && blow.Struck == target)
        {
            blow.Light = light.With(damage, isCritical);
            return true;
        }
        var isHeavy = characterState.IsCurrentState(CharacterFSM.State.Skill)
            && HitScale.InHits(target.characterHealth, damage) >= HitScale.Notable;
        return isHeavy && target.Object.Get<BossGestures>() is not { Acts: true } && MayLead && LeadingBlow.Defer(this, target, damage, isCritical);
    }

    /// <summary>The force of the lightest and of the hardest leading blow.</summary>
    const float Driving = .8f, Throwing = 1.2f;

    /// <summary>His blow meets the other. Both stand still in it for a moment, and then it throws the other back.</summary>
    void Land(Exchange blow, bool isThrown = false)
    {
        const float pain = .45f, leading = 2; // No other blow bursts on him meanwhile.
        var target = blow.Struck;
        blow.Land();
        ShowLanding(target, isThrown);
        if (!isThrown)
            Glint();
        if (isThrown)
            ((Figure)MainRenderer!).Held = Exchange.Stays;
        if (target.IsGiant)
        {
            target.TakeBurst(leading, Exchange.AtGiant);
            target.Glint();
            if (!target.Object.Get<BossGestures>())
                target.Feel("hurt", pain);
            return;
        }
        target.TakeBurst(leading, Exchange.Stays);
        target.Glint();
        MarkGround(target);
        target.Fly(target.WayFrom(this), Throwing, Exchange.Stays);
    }

    /// <summary>Throws him out of whatever he does after he has been seen in the blow.</summary>
    /// <param name="force">1 for a hard blow.</param>
    /// <param name="stays">For how many real seconds he stays there.</param>
    internal void Fly(Vector3 away, float force, float stays)
    {
        Forget(); // He may just have struck himself.
        ThrowBack(away, force, stays, after: BlowWave.Freeze);
        ((Figure)MainRenderer!).Hold(stays);
        Tire(2);
    }

    /// <summary>Draws where his blow meets the other's outline.</summary>
    internal void ShowLanding(CharacterRenderer target, bool isThrown = false)
    {
        if (MainRenderer!.Object.Get<BlowWave>() is var wave && wave)
        {
            wave.Land(target.Chest, target.FlankTowards(this), isThrown, target.Stature);
            Shine(target.Standing + target.FlankTowards(this) * 2, ((Figure)MainRenderer).StrokeColor);
            Scatter(wave, target);
        }
    }

    /// <summary>The ground breaks under whom his blow meets, and stays so for a moment.</summary>
    void MarkGround(CharacterRenderer target)
    {
        if (!dent || !GameManager.ins.IsShow)
            return;
        var mark = Pool.SpawnEffect(dent!, target.Standing);
        mark.Place.LocalScale = Vector3.One * target.Stature;
        SkillBaseAssist.Paint(mark, ((Figure)MainRenderer!).StrokeColor);
    }

    /// <summary>What each kind of blow scatters.</summary>
    static readonly Dictionary<string, SceneObject?> scattered = [];

    /// <summary>Lets fly off the other what the blow is made of: sparks of iron, drops, leaves or embers. Fire, ice and arrows also stay on him for a moment.</summary>
    void Scatter(BlowWave wave, CharacterRenderer target)
    {
        const float rising = .7f;
        var figure = (Figure)MainRenderer!;
        if (!GameManager.ins.IsShow || figure.Look!.Text("blow") is not { } kind)
            return;
        if (!scattered.TryGetValue(kind, out var effect))
            scattered[kind] = effect = UResources.Load<SceneObject>(Resources.Has($"effect/scatter-{kind}.xml") ? $"effect/scatter-{kind}" : "effect/scatter");
        var (at, way) = wave.Breaks;
        var flying = Pool.SpawnEffect(effect!, at, Quaternion.Looking(way.Normalized + Vector3.Up * rising));
        flying.Place.LocalScale = Vector3.One * Math.Min(target.Stature, Stature);
        var follower = flying.Get<SkillFollowTargetMountPointPos>()!;
        (follower.Target, follower.MpType, follower.Beside) = (target, MountPointType.Body, at - target.Chest.Position);
        SkillBaseAssist.Paint(flying, figure.StrokeColor);
        SkillBaseAssist.BringForward(flying);
    }

    /// <summary>Shows how hard his blow was that has just landed. A light one hardly lifts the other off his feet, and the whole picture feels a heavy one.</summary>
    void Weigh(CharacterRenderer target, float damage, bool isCritical)
    {
        const float larger = .5f;
        var weight = HitScale.WeightOf(target.characterHealth, damage, isCritical);
        if (MainRenderer!.Object.Get<BlowWave>()?.Weigh(isCritical ? weight + larger : weight) != true)
            return;
        target.recoil?.Weigh(Maths.Blend(Driving, Throwing, weight));
        target.Object.Get<BossGestures>()?.LeanFrom(this, weight);
        if (weight >= Shaking)
            ShakeView(weight);
    }

    /// <summary>Takes away what is still seen of his last blow.</summary>
    internal void RecallBlow() => MainRenderer!.Object.Get<BlowWave>()?.Recall();

    /// <summary>The last star behind him. It ends when he forgets his pain.</summary>
    SceneObject? hurtStar;

    /// <summary>A blow that reaches him and all his comrades breaks open behind each.</summary>
    internal void BurstBehind(CharacterRenderer target)
    {
        const float strongest = 2; // What else bursts on him is part of this.
        if (!star || MainRenderer is not Figure { Look: var look } figure || !look)
            return;
        target.TakeBurst(strongest, Exchange.Stays);
        var effect = target.hurtStar = Pool.SpawnEffect(star, target.characterSkill.mountPointsDic[MountPointType.Body].Position);
        var follower = effect.Get<SkillFollowTargetMountPointPos>()!;
        (follower.Target, follower.MpType) = (target, MountPointType.Body);
        effect.Place.LocalScale = Vector3.One * target.Stature;
        SkillBaseAssist.PaintBlow(effect, figure);
        SkillBaseAssist.BringForward(effect);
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

    /// <summary>Lets a swing carry his body on until the weapon meets the target. Among many he strikes from his place, a step ahead.</summary>
    internal void LungeAt(CharacterRenderer target)
    {
        // The step forwards in the clips of weapons, half the way between two normal fighters when their weapons touch, and the most steps.
        const float step = .3f, arm = .74f, farthest = 10;
        strikesHard = false;
        if (MainRenderer is not Figure figure || FightShow.instance is { })
            return;
        var far = target.WayFrom(this).Length - arm * (Stature + target.Stature * target.Breadth);
        figure.Stride = Math.Clamp(far / (step * Stature), 0, LeadingBlow.Applies ? 1 : farthest * Math.Min(1, Stature / target.Stature));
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
}
