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
        land.Mask = mask & ~LayerManager.ins.highLight;
        land.ShadowMask = LayerManager.ins.highLight;
        front.Active = true;
        front.Viewport = land.Viewport;
    }

    /// <summary>Lets the second camera draw something until the stage ends.</summary>
    public void Add(SceneObject shown)
    {
        if (shown.Layer == LayerManager.GetLayerIndex(LayerManager.ins.highLight))
            return;
        lit.RemoveAll(other => ReferenceEquals(other.Shown, shown));
        lit.Add((shown, shown.Layer));
        LayerManager.SetLayerRecursion(shown, LayerManager.ins.highLight);
    }

    /// <summary>The same for a fighter, but not for the signs of what has been done to him before. His colliders stay on their layers, by which skills find him.</summary>
    public void Add(CharacterCom fighter)
    {
        var body = fighter.characterRenderer.MainRenderer!.Object;
        var layer = body.Layer;
        Add(body);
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
                Add(fighter);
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
                if (shown.Layer == LayerManager.GetLayerIndex(LayerManager.ins.highLight)) // Whoever has fallen meanwhile stays on the layer of the dead.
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
