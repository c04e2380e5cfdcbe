namespace Game;

/// <summary>
/// Shows a fight. Rules tell what happens over <see cref="GameEvent"/>, and nothing here answers them: the <see cref="Director"/> chooses what one watches, and in
/// each frame the actors, the view and the light show that beat, in this order. It stands beside the camera.
/// </summary>
public class FightShow : Singleton<FightShow>
{
    public Stage Stage;

    /// <summary>The one on which all stand now. Another may stand on the first for some of the fights.</summary>
    internal Stage Present => Director.Stage;

    readonly BlowSound sound = new();
    readonly Tremors tremors = new();
    internal Director Director { get; private set; } = null!;
    View view = null!;
    Lights lights = null!;
    Clearing clearing = null!;
    Beat? named;

    /// <summary>What is watched now.</summary>
    internal Beat? Now => Director.Now;

    /// <summary>Whether one fighter is filmed alone, so that bars, numbers and controls make room.</summary>
    internal bool IsAlone => view.IsAlone;

    /// <inheritdoc cref="View.Cuts"/>
    internal static int Cuts => instance is var show && show ? show.view.Cuts : 0;

    /// <summary>Whether one sees the heroes on their way to the next fight. For the rules it may have begun.</summary>
    internal bool IsOnTheWay => Now is { Kind: BeatKind.Cheer or BeatKind.March };

    /// <summary>Whether a great demon comes now, and one watches only him.</summary>
    internal bool IsPresenting => Director.Now is { Kind: BeatKind.Arrival, Striker: GreatDemon, IsShared: false };

    /// <summary>Who performs a great skill, whether all still await its blow, and its colour.</summary>
    internal CharacterCom? Caster => Now is { Kind: BeatKind.GreatSkill or BeatKind.Wrath } beat ? beat.Striker.Body : null;
    internal bool AwaitsBlow => Caster && Now!.UntilBlow > 0;
    internal Color Glow => lights.Glow;

    /// <summary>Whether what somebody sends out now belongs to the beat.</summary>
    internal bool Leads(CharacterCom? by) => by && Director.Now?.Striker.Body.c == by.c || Director.Presses.Of(by) is { };

    protected override void OnCreated()
    {
        base.OnCreated();
        Director = new(Stage);
        view = new(Object.Get<Camera>()!, Director);
        Director.Landed += Land;
        Director.Counted += Count;
    }

    protected override void OnStarted()
    {
        (lights, clearing) = (new(Object.Get<Camera>()!, Director), new(Stage));
        var fight = GameEvent.Ins;
        fight.OnSwing += Director.Exchanges.OnSwing;
        fight.OnMiss += Director.OnMiss;
        fight.OnReach += Director.OnReach;
        fight.OnMarch += Director.OnMarch;
        fight.OnBegin += Director.OnBegin;
        fight.OnRest += Director.Endings.OnRest;
        fight.OnEnd += Director.Endings.OnEnd;
        fight.onCharacterHurt += (by, on, damage, isCritical, _, marks) =>
        {
            var hit = new Hit(damage, on.characterHealth.HitWeight, HitMarks.LookOf(isCritical, marks));
            if (SkillStrike.Landing is var skill && skill && skill!.skillInfo.isByArtifact)
                on.characterHealth.hud!.Tell(hit);
            else
                Director.OnHit(by, on, hit);
        };
        fight.OnCharacterDead += (kind, fallen, by) =>
        {
            if (kind != CharacterKind.CharacterState) // He has only left.
                Director.OnFall(by ? by! : fallen, fallen);
        };
        fight.OnSkillPrepare += (by, _, skill) => Director.OnSkill(by, skill);
        fight.OnSkillBroken += Director.GreatSkills.OnBroken;
        fight.OnSkillBroken += Director.Presses.OnBroken;
    }

    /// <summary>Writes what a blow has taken from somebody. Where the player has pressed what only curses him, one reads its name there.</summary>
    static void Count(Beat beat, Actor struck)
    {
        var (hud, hit) = (struck.Body.characterHealth.hud!, beat.Wounds[struck]);
        if (hit.Damage > 0 || beat.Pressed?.clientInfo?.Data.Name is not { } name)
            hud.Tell(hit, beat.IsPressed);
        else if (!HUDSpace.Says(name))
            hud.Say(GameObjectManager.Ins.pressedHUDPrefab, name);
    }

    void Land(Beat beat)
    {
        var (striker, target) = (beat.Striker.Body, beat.Target.Body);
        if (beat.Kind == BeatKind.Clash)
            striker.CrossWeapons(target);
        if (!GameManager.ins.IsShow)
            return;
        tremors.Break(beat);
        if (!beat.IsBlow || beat is { Wounds.Count: 0, Kills: false })
            return;
        if (beat.Kind == BeatKind.LastBlow)
        {
            Pool.EndEffects(); // In the slow time they would stay before the two.
            Particles.EndLead();
        }
        foreach (var (struck, hit) in beat.Wounds)
        {
            Count(beat, struck);
            foreach (var one in beat.Strikers)
                one.Body.ShowLanding(struck.Body, beat.Kills ? 1 : hit.Weight);
            struck.Body.ShowStruck(hit.Weight);
        }
        var weight = beat.Kills ? 1 : beat.Wounds.Values.Max(static hit => hit.Weight);
        if (beat.Wounds.Count == 0) // Nobody has seen what has killed.
            striker.ShowLanding(target, 1);
        sound.Play(weight);
        CharacterRenderer.ShakeView(weight);
        if (beat is { Kind: BeatKind.Fall, Target.IsAlive: false }) // A blow at all may fell another.
            MarkFall(target);
        if (beat.Kind == BeatKind.LastBlow) // The rules have ended, so that time may nearly stop for them, too.
            TimeScaleTween.StartAnimation(GameManager.ins.timeScaleCurve, GameManager.ins.timeScaleTime);
    }

    static void MarkFall(CharacterRenderer fallen)
    {
        SceneObject? light = GameObjectManager.Ins.HeroFallEffect;
        if (!light)
            return;
        var mark = Pool.SpawnEffect(light, fallen.Chest.Position);
        if (mark.Get<SkillFollowTargetMountPointPos>() is { } follower)
            (follower.Target, follower.MpType) = (fallen, MountPointType.Body);
        ShownEffect.BringForward(mark);
    }

    protected override void OnLateFrame()
    {
        Stage.Turn(Time.Delta);
        if (Director.Stage != Stage)
            Director.Stage.Turn(Time.Delta); // It stands on that one.
        Director.Advance(Time.Delta);
        var seconds = Time.Delta > 0 ? Time.RealDelta : 0; // The view keeps its pace in slow time, but rests while the fight is paused.
        view.Show(Director.Now, seconds);
        foreach (var actor in Director.Cast)
            actor.Show(Director.Watched(actor), isHidden: view.Hides(actor), Time.Delta);
        lights.Show(Director.Now, Director.Cast, seconds);
        if (Hero.Leader != Hero.currentControledHero && (!Hero.Leader || Hero.Leader.characterRenderer.HasFallen))
            Hero.PassLead();
        HUDProgressTeam.AreWinnersShown = Director.Now is { Kind: BeatKind.Victory };
        clearing.Keep(Director.Now, Director.Cast);
        tremors.Show(Director.Now, Director.Cast);
        NameSkill(Director.Now);
    }

    /// <summary>The sky names what all watch. What the player has pressed beside that is named at its caster, who may have been hidden until now.</summary>
    void NameSkill(Beat? beat)
    {
        if (Director.Presses.Unnamed is { Pressed.clientInfo.Data.Name: var great } press)
            press.Striker.Body.characterHealth.hud!.SayNow(GameObjectManager.Ins.pressedHUDPrefab, great);
        Director.Presses.Unnamed = null;
        if (beat == named)
            return;
        named = beat;
        SceneObject? template = GameObjectManager.Ins.hudGreatSkillName;
        if (template && beat is { IsPressed: false, Skill.clientInfo: { } skill })
            HUDText.SpawnGreatName(template, beat.Striker.Body, skill.Data.Name);
    }
}
