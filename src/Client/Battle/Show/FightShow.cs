namespace Game;

/// <summary>
/// Shows a fight. Rules tell what happens over <see cref="GameEvent"/>, and nothing here answers them: the <see cref="Director"/> chooses what one watches, and in
/// each frame the actors, the view and the light show that beat, in this order. It stands beside the camera.
/// </summary>
public class FightShow : Singleton<FightShow>
{
    public Stage Stage;

    /// <summary>The one on which all stand now. Another may stand on the first for some of the fights.</summary>
    internal Stage Present => director.Stage;

    readonly BlowSound sound = new();
    readonly Tremors tremors = new();
    Director director = null!;
    internal Director Director => director;
    View view = null!;
    Lights lights = null!;
    Clearing clearing = null!;
    Beat? named;

    /// <summary>What is watched now.</summary>
    internal Beat? Now => director.Now;

    /// <summary>Whether one fighter is filmed alone, so that bars, numbers and controls make room.</summary>
    internal bool IsAlone => view.IsAlone;

    /// <summary>Whether a great demon comes now.</summary>
    internal bool IsPresenting => director.Now is { Kind: BeatKind.Arrival, Striker: Giant };

    /// <summary>Who performs a great skill, whether all still await its blow, and its colour.</summary>
    internal CharacterCom? Caster => director.Now is { Kind: BeatKind.GreatSkill or BeatKind.Wrath } beat ? beat.Striker.Body : null;
    internal bool AwaitsBlow => director.Now is { Kind: BeatKind.GreatSkill or BeatKind.Wrath, UntilBlow: > 0 };
    internal Color Glow => lights.Glow;

    /// <summary>Whether one sees a hit, and not only the life bar that tells of it.</summary>
    internal bool Shows(CharacterCom by, CharacterCom on) => director.Shows(by, on);

    /// <summary>Whether what somebody sends out now belongs to the beat.</summary>
    internal bool Leads(CharacterCom? by) => by && director.Now?.Striker.Body.c == by!.c;

    protected override void OnCreated()
    {
        base.OnCreated();
        director = new(Stage);
        view = new(Object.Get<Camera>()!, director);
        director.Landed += Land;
        director.Counted += Count;
    }

    protected override void OnStarted()
    {
        (lights, clearing) = (new(Object.Get<Camera>()!, director), new(Stage));
        var fight = GameEvent.Ins;
        fight.OnSwing += director.OnSwing;
        fight.OnMiss += director.OnMiss;
        fight.OnReach += director.OnReach;
        fight.OnMarch += director.OnMarch;
        fight.OnBegin += director.OnBegin;
        fight.OnRest += director.OnRest;
        fight.OnEnd += director.OnEnd;
        fight.onCharacterHurt += (by, on, damage, isCritical, _, _) => director.OnHit(by, on, damage, isCritical);
        fight.OnCharacterDead += (kind, fallen, by) =>
        {
            if (kind != CharacterKind.CharacterState) // He has only left.
                director.OnFall(by ? by! : fallen, fallen);
        };
        fight.OnSkillPrepare += (by, _, skill) => director.OnSkill(by, skill);
        fight.OnSkillBroken += director.OnBroken;
    }

    /// <inheritdoc cref="Director.Look"/>
    internal void Look(CharacterCom fighter) => director.Look(fighter);

    internal void Join(CharacterRenderer body) => director.Arrivals.Join(body);

    static void Count(Wound wound) => wound.Of.Body.characterHealth.hud!.Tell(wound);

    void Land(Beat beat)
    {
        var (striker, target) = (beat.Striker.Body, beat.Target.Body);
        if (beat.Kind == BeatKind.Clash)
            striker.CrossWeapons(target);
        if (!GameManager.ins.IsShow)
            return;
        tremors.Break(beat);
        if (!beat.IsBlow)
            return;
        if (beat.Kind == BeatKind.LastBlow)
        {
            Pool.EndEffects(); // In the slow time they would stay before the two.
            Particles.EndLead();
        }
        foreach (var wound in beat.Wounds)
        {
            Count(wound);
            foreach (var one in beat.Strikers)
                one.Body.ShowLanding(wound.Of.Body, beat.Kind is BeatKind.Fall or BeatKind.LastBlow ? 1 : wound.Weight);
            wound.Of.Body.ShowStruck(wound.Weight);
        }
        var weight = beat.Kind is BeatKind.Fall or BeatKind.LastBlow ? 1 : beat.Wounds.Max(static wound => wound.Weight);
        if (beat.Wounds.Count == 0) // Nobody has seen what has killed.
            striker.ShowLanding(target, 1);
        sound.Play(weight);
        CharacterRenderer.ShakeView(weight);
        if (beat.Kind == BeatKind.Fall)
            MarkFall(target);
        if (beat.Kind == BeatKind.LastBlow) // The rules have ended, so that time may nearly stop for them, too.
            TimeScaleTween.StartAnimation(GameManager.ins.timeScaleCurve, GameManager.ins.timeScaleTime);
    }

    static void MarkFall(CharacterRenderer fallen)
    {
        SceneObject? light = GameObjectManager.Ins.HeroFallEffect;
        if (!light)
            return;
        var mark = Pool.SpawnEffect(light!, fallen.Chest.Position);
        if (mark.Get<SkillFollowTargetMountPointPos>() is { } follower)
            (follower.Target, follower.MpType) = (fallen, MountPointType.Body);
        ShownEffect.BringForward(mark);
    }

    protected override void OnLateFrame()
    {
        Stage.Turn(Time.Delta);
        if (director.Stage != Stage)
            director.Stage.Turn(Time.Delta); // It stands on that one.
        director.Advance(Time.Delta);
        var seconds = Time.Delta > 0 ? Time.RealDelta : 0; // The view keeps its pace in slow time, but rests while the fight is paused.
        view.Show(director.Now, seconds);
        foreach (var actor in director.Cast)
            actor.Show(director.Watched(actor), isHidden: view.Hides(actor), Time.Delta);
        lights.Show(director.Now, director.Cast, seconds);
        HUDProgressTeam.AreWinnersShown = director.Now is { Kind: BeatKind.Victory };
        clearing.Keep(director.Now, director.Cast);
        tremors.Show(director.Now, director.Cast);
        NameSkill(director.Now);
    }

    void NameSkill(Beat? beat)
    {
        if (beat == named)
            return;
        named = beat;
        SceneObject? template = GameObjectManager.Ins.hudGreatSkillName;
        if (template && beat?.Skill?.clientInfo is { } skill)
            HUDText.SpawnGreatName(template, beat.Striker.Body, skill.Data.Name);
    }
}
