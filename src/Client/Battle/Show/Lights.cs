namespace Game;

/// <summary>
/// Lights each beat: dusk in the colour of his skill falls round whoever performs a great one, before whom its sign opens, and the land vanishes behind the blow
/// that decides the fight. All who aren't in a beat stand in a cool shade. Nobody else darkens a fight.
/// </summary>
sealed class Lights
{
    /// <summary>How much dusk there is round the caster, and when his skill comes down on others, and the seconds in which it falls and goes.</summary>
    const float Performed = .9f, Striking = .2f, Turning = .2f;

    /// <summary>How bright those are who are in a beat, and all others.</summary>
    const float Lit = 1.1f, Shaded = .86f;

    static readonly SceneObject? strike = UResources.Load<SceneObject>("effect/last-strike"), triumph = UResources.Load<SceneObject>("effect/triumph");

    /// <summary>The colour of the great skill that is shown.</summary>
    public Color Glow => scenery?.Glow ?? Color.White;

    readonly Field land = Scenes.Find<Field>()!;
    readonly TeamActs? acts = Scenes.Find<TeamActs>();
    readonly BossScenes? scenes = Scenes.Find<BossScenes>();
    readonly RageLight rage = new(Scenes.Find<Field>()!);
    StageScenery? scenery;

    /// <summary>The beat that it lights, and the one whose blow has become the last. Whoever else falls in a beat does so in the same light.</summary>
    Beat? lit, decided;
    readonly Camera camera;
    readonly Director director;
    Gloom dusk = DuskOf(Color.White);
    float share;

    /// <summary>What comes down on the target.</summary>
    SharedEnding? ending;

    public Lights(Camera camera, Director director)
    {
        (this.camera, this.director) = (camera, director);
        camera.Drawing += _ => Particles.Crowd = lit?.Kind is BeatKind.LastBlow or BeatKind.Victory ? 0 : director.Stage.Beside;
        camera.Drawn += _ => Particles.Crowd = 1;
    }

    public void Show(Beat? beat, List<Actor> cast, float seconds)
    {
        foreach (var actor in cast)
            actor.Light(beat is null or { IsForAll: true } ? 1 : beat.Has(actor) || director.Presses.Of(actor.Body) is { } ? Lit : Shaded, seconds / Turning);
        var last = beat is { Kind: BeatKind.LastBlow } ? beat : null;
        if (beat != lit || last != decided)
        {
            scenery?.End();
            (scenery, ending, lit, decided) = (null, null, beat, last);
            if (last is { })
                ShowLastBlow(last);
            else if (beat is { Kind: BeatKind.Victory })
                Honour(beat.Striker);
            else if (beat?.Skill?.skillObject is var skill && skill && (skill!.stage ? skill.stage : skill.usualStage) is var template && template)
            {
                scenery = new(template!, beat!.Striker.Body, skill.stage ? null : beat.Striker.Look.Aura);
                dusk = DuskOf(Glow);
            }
        }
        share = Maths.MoveTowards(share, beat is { Kind: BeatKind.GreatSkill } ? beat.IsComing ? Striking : Performed : 0, seconds / Turning);
        rage.Show(cast.Find(static actor => actor.Fights && actor.Rage), beat, seconds);
        var sky = rage.Sky.Low.A > 0 ? rage.Sky : acts ? acts!.Light : scenes ? scenes!.Show(beat) : null;
        land.Gloom = Gloom.Between(sky ?? dusk with { Low = dusk.Low.WithAlpha(0) }, dusk, share);
        scenery?.Advance(camera, beat!.HasLanded ? beat.Target.Body.Standing : null);
        if (ending is null && scenery?.Ending is var thing && thing && beat is { IsComing: true, HasLanded: false } and ({ Helps: true } or { Wounds.Count: > 0 }))
            ending = End(thing!, beat, cast);
        ending?.Aim(); // It is as large as the picture has room for, and the view still goes back.
    }

    /// <summary>Only the land takes on much of the colour. In the sky it would turn grey.</summary>
    static Gloom DuskOf(Color glow)
    {
        var (low, high, land) = (new Color(.2f, .2f, .46f), new Color(.08f, .09f, .27f), new Color(.58f, .56f, .68f));
        return new(Maths.Blend(low, glow, .12f).WithAlpha(1), high, Maths.Blend(land, glow, .25f));
    }

    /// <summary>
    /// Lets the great thing in which a skill ends come down on all whom it meets, so that it strikes with the blow, or rise behind all whom it helps.
    /// </summary>
    SharedEnding End(Finale template, Beat beat, List<Actor> cast)
    {
        var thing = Pool.SpawnEffect(template.Object, beat.Target.Body.Standing).Get<Finale>()!;
        (thing.From, thing.Glow, thing.Manner) = (beat.Striker.Body.Standing, Glow, beat.Helps ? FinaleManner.Rises : template.Manner);
        thing.Show(beat.Striker.Look);
        ShownEffect.BringForward(thing.Object);
        var shared = new SharedEnding(thing, Time.Now + Finale.Flight);
        foreach (var actor in cast)
            if (beat.Helps ? actor.Fights && beat.Has(actor) : beat.Wounds.ContainsKey(actor))
                shared.Add(actor.Body);
        return shared;
    }

    /// <summary>Lets all behind both vanish in the colour and the shape of the blow that has decided the fight.</summary>
    static void ShowLastBlow(Beat beat)
    {
        const float lean = 24, room = 3, leans = 1.3f; // A great demon leans farther back than others have room.
        if (!strike)
            return;
        var (striker, target) = (beat.Striker.Body, beat.Target.Body);
        var (light, color) = (Pool.SpawnEffect(strike!, striker.Standing), beat.Striker.Look.Strokes);
        var back = light.Get<Backlight>()!;
        back.Behind = (striker.Standing + target.Standing) / 2;
        back.Room = MathF.Max(room, target.Stature * leans);
        back.Tint(color);
        back.FillPicture();
        ShownEffect.Paint(light, color);
        ShownEffect.BringForward(light);
        var shape = light.GetAllBelow<Particles>().Find(static part => part.Object.Name == "shape")!;
        (shape.Sprite, shape.StartTurn) = (Sprite.Find(beat.Striker.Look.Finish), striker.IsOurs ? lean : -lean);
    }

    /// <summary>Lets light and petals fall on whoever has decided the fight, but on no demon.</summary>
    void Honour(Actor victor)
    {
        if (!triumph || victor.Body.Object.Get<Enemy>())
            return;
        var light = Pool.SpawnEffect(triumph!, victor.Body.Standing, Quaternion.Looking(-camera.Place.Forward with { Y = 0 }));
        light.Get<SkillFollowTargetMountPointPos>()!.Target = victor.Body;
        ShownEffect.BringForward(light);
        light.GetAllBelow<Particles>().Find(static part => part.Object.Name == "petals")!.StartColor = land.Petals;
    }
}
