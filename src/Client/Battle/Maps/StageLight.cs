namespace Game;

/// <summary>
/// The light while somebody has the stage: the land lies in the dark, and a second camera draws the fighters and the caster's skill over it in their own colours.
/// </summary>
/// <param name="land">The camera that draws all else.</param>
sealed class StageLight(Camera land, Camera front)
{
    /// <summary>Real seconds in which the land darkens, and becomes bright again.</summary>
    const float Darkening = .12f, Brightening = .2f;

    /// <summary>How bright those are in the dark who have no part in the skill.</summary>
    const float OfOthers = .8f;

    /// <summary>How much brighter the land is round the caster, and how much of that is in the colour of his skill, and how much is added when that lands.</summary>
    const float Brighter = 1.55f, Tinged = .45f, Flashing = 2.5f;

    readonly List<(SceneObject Shown, int Layer)> lit = [];
    readonly int mask = land.Mask;

    /// <summary>How dark the land is, from 0 to 1.</summary>
    public float Dark { get; private set; }

    public void Begin()
    {
        Dark = 0;
        if (QarnScreenColorMulti.instance is var veil && veil)
            veil!.Strength = 0;
        ShowOthers(true);
        front.Active = true;
        front.Viewport = land.Viewport;
    }

    /// <summary>Shows all, or only the caster with his skill, alone on the land.</summary>
    public void ShowOthers(bool all)
    {
        var layers = LayerManager.ins;
        front.Mask = land.ShadowMask = all ? layers.highLight | layers.bystander : layers.highLight;
        land.Mask = mask & ~(layers.highLight | layers.bystander);
        if (!all)
            land.Mask &= ~(layers.player | layers.enemy | layers.skill | layers.dead);
    }

    /// <summary>Lets the second camera draw something until the stage ends.</summary>
    /// <param name="isOthers">Whether it has no part in the skill.</param>
    public void Add(SceneObject shown, bool isOthers = false)
    {
        if (IsLit(shown))
            return;
        lit.RemoveAll(other => ReferenceEquals(other.Shown, shown));
        lit.Add((shown, shown.Layer));
        LayerManager.SetLayerRecursion(shown, isOthers ? LayerManager.ins.bystander : LayerManager.ins.highLight);
    }

    static bool IsLit(SceneObject shown) => (1 << shown.Layer & (LayerManager.ins.highLight | LayerManager.ins.bystander)) != 0;

    /// <summary>The same for a fighter, but not for the signs of what has been done to him before. His colliders stay on their layers, by which skills find him.</summary>
    public void Add(CharacterCom fighter, bool isOthers = false)
    {
        var body = fighter.characterRenderer.MainRenderer!.Object;
        var layer = body.Layer;
        Add(body, isOthers);
        if (body.Layer != layer)
            foreach (var sign in body.GetAllBelow<BuffEffect>())
                sign.Object.SetLayerBelow(layer);
    }

    public void Remove(SceneObject shown)
    {
        foreach (var (_, layer) in lit.FindAll(other => ReferenceEquals(other.Shown, shown)))
            shown.SetLayerBelow(layer);
        lit.RemoveAll(other => ReferenceEquals(other.Shown, shown));
    }

    /// <param name="dark">How dark the land becomes.</param>
    /// <param name="middle">Where it is brighter, in the colour of the skill.</param>
    /// <param name="flash">How much it flashes there, from 0 to 1.</param>
    /// <param name="isIn">Whether somebody has a part in it.</param>
    public void Advance(float dark, Vector3 middle, Color glow, float flash, Predicate<CharacterCom> isIn)
    {
        Dark = Maths.MoveTowards(Dark, dark, Time.RealDelta / (dark > Dark ? Darkening : Brightening));
        foreach (var fighter in CharacterManager.Fighters)
            if (fighter.characterRenderer.MainRenderer is ModelRenderer body && body)
            {
                Add(fighter, isOthers: true);
                body.Brightness = isIn(fighter) ? 1 : Maths.Blend(1, OfOthers, Dark);
            }
        if (!(QarnScreenColorMulti.instance is var veil && veil))
            return;
        veil.Strength = Dark * GameManager.ins.gameModeBase.StageDark;
        veil.Light = Maths.Blend(Color.White, Maths.Blend(Color.White, glow, Tinged) * (Brighter + Flashing * flash), Dark);
        veil.Center = land.WorldToViewport(middle);
    }

    public void End()
    {
        foreach (var (shown, layer) in lit)
            if (shown)
            {
                if (IsLit(shown)) // Whoever has fallen meanwhile stays on the layer of the dead.
                    shown.SetLayerBelow(layer);
                if (shown.Get<ModelRenderer>() is { } body)
                    body.Brightness = 1;
            }
        lit.Clear();
        front.Active = false;
        land.Mask = mask;
        land.ShadowMask = 0;
    }
}
