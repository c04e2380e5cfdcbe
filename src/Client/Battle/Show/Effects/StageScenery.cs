namespace Game;

/// <summary>What opens round the caster of a great skill: light on the ground, the sign of his skill behind him, and a dragon if he has one.</summary>
sealed class StageScenery
{
    /// <summary>How high the middle of the sign is, how far behind the caster it stands, and its radius.</summary>
    const float SignHeight = 1.2f, Behind = 1.3f, Radius = 2.7f;

    /// <summary>How tall a standard figure is with its hat.</summary>
    internal const float Tall = 1.45f;

    readonly SceneObject shown;
    readonly List<Particles> lights;
    readonly Serpent? dragon;
    readonly List<Retinue> retinues;
    readonly CharacterRenderer caster;
    readonly Field? land = Scenes.Find<Field>();

    /// <summary>The colour of the skill, that of its first light.</summary>
    public Color Glow { get; }

    /// <summary>What the skill brings over those whom it reaches.</summary>
    public Finale? Ending { get; }

    public StageScenery(SceneObject template, CharacterRenderer caster, Color? aura)
    {
        const float onGround = .4f; // Others stand there too, and those in its colour would vanish.
        this.caster = caster;
        shown = template.Clone(caster.Standing, Quaternion.Identity);
        dragon = shown.GetBelow<Serpent>(hidden: true);
        ShownEffect.BringForward(shown);
        retinues = shown.GetAllBelow<Retinue>();
        lights = shown.GetAllBelow<Particles>();
        Ending = template.GetBelow<Finale>(hidden: true);
        foreach (var light in lights)
        {
            if (aura is { } color)
                Paint(light, color);
            if (light.Stance == Stance.Lying)
                light.StartColor = light.StartColor.WithAlpha(light.StartColor.A * onGround);
        }
        Glow = lights is [var first, ..] ? first.StartColor.WithAlpha(1) : Color.White;
        if (caster.MainRenderer is Figure { Look: var look } && look)
        {
            if (Ending)
                Ending.Prepare(look);
            foreach (var retinue in retinues)
                retinue.Show(look);
        }
        foreach (var retinue in retinues)
            retinue.Glow = Glow;
        LayerManager.SetLayerRecursion(shown, LayerManager.ins.highLight);
    }

    /// <summary>Dark particles stay dark, and those of two colours get a light one beside.</summary>
    static void Paint(Particles light, Color color)
    {
        const float lighter = .45f;
        var old = light.StartColor;
        light.StartColor = (color * MathF.Max(old.R, MathF.Max(old.G, old.B))).WithAlpha(old.A);
        if (light.OtherColor is not null)
            light.OtherColor = Maths.Blend(color, Color.White, lighter).WithAlpha(old.A);
    }

    /// <param name="struck">Where those are whom the blow strikes, once it has fallen. The light has gone over to them, and he would seem to pose in it.</param>
    public void Advance(Camera camera, Vector3? struck)
    {
        const float catchingUp = 9; // The share of the way to him in a second, so that his light doesn't jerk with his leaps.
        const float overHeads = 1.1f, betweenRanks = .1f; // Where one team stands behind the other, what streams high behind him would hide the faces of the rear one.
        shown.Place.Position = Maths.Blend(shown.Place.Position, caster.Standing, Math.Min(1, Time.RealDelta * catchingUp));
        shown.Place.Rotation = Quaternion.Looking(camera.Place.Forward with { Y = 0 });
        if (land)
            land.Sign = (shown.Place.Position + Vector3.Up * SignHeight + camera.Place.Forward * Behind, Radius);
        foreach (var retinue in retinues)
        {
            (retinue.Size, retinue.Side) = (Tall * caster.Stature * caster.Growth, caster.IsOurs ? 1 : -1);
            if (retinue.Streams)
                retinue.Top = Maths.Blend(overHeads, betweenRanks, Maths.Step(.5f, .8f, Depth(camera)));
            if (struck is { } foes)
                retinue.Dart(foes + Vector3.Up * SignHeight);
        }
        if (struck is not null)
            Fade();
        if (dragon && !dragon.Flies)
            Lead(dragon, camera, struck is not null);
    }

    IEnumerable<CharacterRenderer> Foes => from fighter in CharacterManager.Fighters
                                           let foe = fighter.characterRenderer
                                           where foe.IsOurs != caster.IsOurs
                                           select foe;

    /// <summary>Whether the viewer sees the caster's foes beside him (0), or behind or before him (1).</summary>
    float Depth(Camera camera)
    {
        var way = Foes.Aggregate(Vector3.Zero, (sum, foe) => sum + foe.Standing - caster.Standing) with { Y = 0 };
        return MathF.Abs(Vector3.Dot(way.Normalized, (camera.Place.Forward with { Y = 0 }).Normalized));
    }

    void Fade()
    {
        const float lag = .1f;
        var left = MathF.Exp(-Time.Delta / lag);
        foreach (var light in lights)
        {
            light.Stop(withChildren: false);
            foreach (ref var particle in light.Live)
                particle.Color = particle.Color with { A = (byte)(particle.Color.A * left) };
        }
    }

    /// <summary>Lets the dragon look out towards the caster's foes, and drive them all back with the skill.</summary>
    void Lead(Serpent dragon, Camera camera, bool isStruck)
    {
        const float high = 1.65f, first = .3f, next = .1f;
        dragon.Object.Active = true;
        (dragon.Size, dragon.Behind, dragon.Side, dragon.Roars) = (Tall * caster.Stature * caster.Growth, Behind, caster.IsOurs ? 1 : -1, isStruck);
        if (!isStruck)
            return;
        // It sweeps over their heads from one end of their rank to the other.
        List<CharacterRenderer> foes = [.. Foes.OrderBy(foe => Vector3.Dot(foe.Standing, camera.Place.Right))];
        if (foes.Count == 0)
            return;
        for (var i = 0; i < foes.Count; i++)
        {
            var foe = foes[i];
            caster.CallLater(() => foe.WardOff(caster), first + i * next);
        }
        dragon.Fly(camera, [Over(foes[0]), Over(foes[^1])]);

        static Vector3 Over(CharacterRenderer body) => body.Standing + Vector3.Up * (high * body.Stature);
    }

    public void End()
    {
        shown.Destroy();
        if (land)
            land.Sign = null;
    }
}
