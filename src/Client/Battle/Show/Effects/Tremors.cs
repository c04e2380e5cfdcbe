namespace Game;

/// <summary>
/// What a great demon does to the ground. It glows where he is about to strike, what he brings down, such as an arm or a stone, hangs over his victims and falls
/// with his blow, and the ground breaks there.
/// </summary>
sealed class Tremors
{
    /// <summary>Seconds in which a limb rises, for which it hangs over somebody, in which it falls, for which it lies where it has struck, and in which it draws back.</summary>
    const float Rising = .35f, Hangs = .12f, Falling = .16f, Lying = .25f, Leaving = .25f;

    /// <summary>How long before his blow one sees whom it will meet.</summary>
    public const float Announced = Rising + Hangs + Falling;

    static readonly SceneObject? template = UResources.Load<SceneObject>("effect/limb"), cracks = UResources.Load<SceneObject>("effect/demon-cracks"),
        bursts = UResources.Load<SceneObject>("effect/demon-bursts");

    /// <param name="Side">The side of the demon on which it grows out of his back.</param>
    readonly record struct Blow(Actor Victim, SceneObject Shown, Limb Limb, float Side);

    readonly List<Blow> blows = [];
    Beat? shown;
    SceneObject? glow, wake;
    bool hasBurst;

    public void Show(Beat? beat, List<Actor> cast)
    {
        if (beat != shown)
        {
            End();
            if (beat is { Kind: BeatKind.GreatSkill } && wake && wake.Active) // It would stand before the caster, who is seen from near.
                Pool.DespawnEffect(wake);
            shown = beat;
            if (beat is { Striker: GreatDemon demon, HasLanded: false } && (beat.IsBlow || beat.HurlsAll))
                Begin(beat, demon, cast);
        }
        if (beat is null)
            return;
        foreach (var blow in blows)
            Move(blow, beat);
        if (glow && !beat.HurlsAll) // He still comes to where he is struck.
            glow.Place.Position = beat.Target.Body.Standing with { Y = 0 };
        if (beat is { Kills: true, Target: GreatDemon fallen } && !hasBurst && beat.SinceBlow >= Collapse.Bursts)
        {
            hasBurst = true;
            ShowOn(fallen, bursts);
        }
    }

    void Begin(Beat beat, GreatDemon demon, List<Actor> cast)
    {
        const float underVictim = .3f;
        if (!GameManager.ins.IsShow)
            return;
        foreach (var actor in cast)
            if (actor == beat.Target || beat.HurlsAll && actor is { Fights: true, IsGuest: false } && actor.IsOurs != demon.IsOurs)
                Raise(actor, demon);
        var warning = demon.Body.Own("warning");
        if (!warning)
            return;
        glow = warning.Clone((beat.HurlsAll ? demon : beat.Target).Body.Standing, Quaternion.Identity);
        glow.Place.LocalScale = Vector3.One * (beat.HurlsAll ? 1 : underVictim);
        ShownEffect.BringForward(glow);
    }

    void Raise(Actor victim, GreatDemon demon)
    {
        if (!template)
            return;
        var thing = Pool.SpawnEffect(template!, victim.Body.Standing);
        ShownEffect.BringForward(thing);
        var limb = thing.GetBelow<Limb>()!;
        (limb.Raised, limb.Fallen) = (0, 0);
        blows.Add(new(victim, thing, limb, victim.Home.X < demon.Home.X ? -1 : 1));
    }

    /// <summary>It grows out of his back and reaches round him, so that it doesn't hide his face.</summary>
    static void Move(in Blow blow, Beat beat)
    {
        const float high = .15f, aside = .25f, behind = .2f, outwards = 1.1f;
        var (limb, demon) = (blow.Limb, beat.Striker);
        limb.Show(demon.Look); // He may change his colour meanwhile.
        var (right, size) = (demon.InWorld(Vector3.Right * blow.Side), demon.Body.Stature * demon.Body.Growth);
        limb.From = demon.Body.Chest.Position + (Vector3.Up * high + right * aside + demon.InWorld(Vector3.Forward) * behind) * size;
        limb.Out = (Vector3.Up + right * outwards).Normalized;
        if (!beat.HasLanded)
            blow.Shown.Place.Position = limb.To = blow.Victim.Body.Standing;
        limb.Fallen = beat.HasLanded ? 1 : Maths.Clamp01(1 - beat.UntilBlow / Falling);
        limb.Raised = beat.HasLanded ? Maths.Step(Lying + Leaving, Lying, beat.SinceBlow) : Maths.Step(Announced, Hangs + Falling, beat.UntilBlow);
        limb.Fallen = Math.Min(limb.Fallen, limb.Raised);
    }

    /// <summary>The ground breaks where he has come down, or under whom he has struck.</summary>
    public void Break(Beat beat)
    {
        const float light = .45f;
        if (glow && beat == shown)
            glow.Active = false;
        if (beat is { Kills: true, Target: GreatDemon fallen })
            ShowOn(fallen, cracks);
        if (beat.Striker is not GreatDemon demon || beat.Kind is BeatKind.Victory or BeatKind.Boast)
            return;
        var isGreat = beat.HurlsAll || beat.Kind == BeatKind.Arrival;
        if (demon.Body.Own(isGreat ? "wrath" : "thump") is var effect && effect)
        {
            wake = Pool.SpawnEffect(effect, (isGreat ? demon : beat.Target).Body.Standing with { Y = 0 }, Quaternion.Looking(demon.InWorld(Vector3.Forward)));
            ShownEffect.BringForward(wake);
        }
        CharacterRenderer.ShakeView(isGreat ? 1 : light);
    }

    static void ShowOn(GreatDemon demon, SceneObject? effect)
    {
        if (!effect || !GameManager.ins.IsShow)
            return;
        var shown = Pool.SpawnEffect(effect, demon.Body.characterSkill.mountPointsDic[MountPointType.Body].Position);
        shown.Place.LocalScale = Vector3.One * demon.Body.Stature;
        ShownEffect.BringForward(shown);
    }

    void End()
    {
        foreach (var blow in blows)
            Pool.DespawnEffect(blow.Shown);
        blows.Clear();
        if (glow)
            glow.Destroy();
        (glow, hasBurst) = (null, false);
    }
}
