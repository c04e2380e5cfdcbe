namespace Game;

/// <summary>
/// Gives the stage to the caster of a great skill: the scene is dimmed, and a second camera draws him and his skill on top until his
/// cast ends. Its object is a child of the <see cref="QarnCamera"/>.
/// </summary>
public class HighLightCamera : Component
{
    /// <summary>Game seconds without a highlight after one. All heroes have their great skills ready at the same moment.</summary>
    const float Rest = 4;

    /// <summary>Real seconds in which the scene gets its colours back.</summary>
    const float Fading = .2f;

    public static HighLightCamera ins { get; private set; } = null!;

    /// <summary>The duration of the slow motion in real seconds.</summary>
    public float duringTime = .5f;
    public Curve timeScaleCurve = Curve.Linear(0, 1, 1, 1);

    /// <summary>The gradient's middle colour tints the rest of the scene.</summary>
    public Gradient gradient = new();

    /// <summary>Whether enemies are highlighted too.</summary>
    public bool enableEnemyEffect;

    /// <summary>Draws only the layer of the highlighted fighters.</summary>
    public Camera _thisCamera;

    readonly List<(CharacterCom Character, int Layer)> currentHighLightCharacters = [];
    readonly List<(SceneObject Shown, int Layer)> lit = [];
    Camera _hostCamera = null!;
    int originalHostCullingMask;
    float timer;
    double restsUntil;

    /// <summary>Whether the game mode allows highlighting.</summary>
    public bool Enable { get; set; }
    public bool highLighting { get; private set; }

    protected override void OnCreated() => ins = this;

    protected override void OnStarted()
    {
        _hostCamera = Place.Parent!.Object.Get<Camera>()!;
        originalHostCullingMask = _hostCamera.Mask;
        timer = duringTime;
        _thisCamera.Active = false;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(ins, this))
            ins = null!;
    }

    public static void StartHighLight(CharacterCom character)
    {
        if (!ins || ins.highLighting || Time.Now < ins.restsUntil)
            return;
        if (ins.Enable && (ins.enableEnemyEffect || character.Object.Tag == LayerManager.ins.playerTag))
            ins.HighLight(character);
    }

    /// <summary>Whether this fighter has the stage.</summary>
    public static bool Shows(CharacterCom? character)
    {
        if (ins && character)
            foreach (var (shown, _) in ins.currentHighLightCharacters)
                if (shown && shown.c == character.c)
                    return true;
        return false;
    }

    /// <summary>Whether somebody else has the stage.</summary>
    public static bool Darkens(CharacterCom character) => ins && ins.highLighting && !Shows(character);

    /// <summary>Lights a skill or an effect that has just appeared if its user has the stage.</summary>
    public static void Light(SceneObject shown, CharacterCom? user)
    {
        if (!ins || !ins.highLighting)
            return;
        ins.PutOut(shown); // It may be a pooled one that was lit a moment ago.
        if (!Shows(user))
            return;
        ins.lit.Add((shown, shown.Layer));
        LayerManager.SetLayerRecursion(shown, LayerManager.ins.highLight);
    }

    void PutOut(SceneObject shown)
    {
        for (var i = lit.Count - 1; i >= 0; i--)
            if (ReferenceEquals(lit[i].Shown, shown))
            {
                shown.SetLayerBelow(lit[i].Layer);
                lit.RemoveAt(i);
            }
    }

    public void HighLight(CharacterCom character)
    {
        var body = character.characterRenderer.MainRenderer!.Object;
        if (!currentHighLightCharacters.Exists(other => other.Character == character))
            currentHighLightCharacters.Add((character, body.Layer));
        highLighting = true;
        _hostCamera.Mask &= ~LayerManager.ins.highLight;
        _thisCamera.Active = true;
        _thisCamera.Viewport = _hostCamera.Viewport;
        // His colliders stay on their layers, by which skills and areas find him.
        LayerManager.SetLayerRecursion(body, LayerManager.ins.highLight);
        timer = 0;
        if (QarnScreenColorMultiHolder.ins)
        {
            QarnScreenColorMultiHolder.ins.StartAnim(duringTime, gradient, duringTime + 10);
            QarnScreenColorMultiHolder.ins.StartBackGroundColor(gradient.At(.5f));
        }
    }

    protected override void OnFrame()
    {
        _thisCamera.FieldOfView = _hostCamera.FieldOfView;
        if (Time.Scale == 0) // The fight is paused, and the end of a highlight would resume it.
            return;
        if (timer < duringTime)
        {
            timer += Time.Delta;
            // The slow motion of a fall comes later in the frame and wins.
            Time.Scale = timeScaleCurve.At(timer / duringTime) * GameManager.ins.TimeScale;
        }
        if (!highLighting || IsAnyoneCasting() && GameManager.ins.IsShow)
            return;
        if (GameManager.ins.IsShow && QarnScreenColorMultiHolder.ins is var tint && tint && tint.FadeOut(Fading))
            return;
        StopHighLight();
    }

    bool IsAnyoneCasting()
    {
        foreach (var (caster, _) in currentHighLightCharacters)
            if (caster && caster.Object.ActiveInTree && caster.characterState.IsCurrentState(CharacterFSM.State.Skill))
                return true;
        return false;
    }

    public void StopHighLight()
    {
        foreach (var (character, layer) in currentHighLightCharacters)
            if (character)
                character.characterRenderer.MainRenderer!.Object.SetLayerBelow(layer);
        currentHighLightCharacters.Clear();
        foreach (var (shown, layer) in lit)
            if (shown)
                shown.SetLayerBelow(layer);
        lit.Clear();
        timer = duringTime;
        restsUntil = Time.Now + Rest;
        GameManager.ins.RestoreSpeed();
        _thisCamera.Active = false;
        _hostCamera.Mask = originalHostCullingMask;
        highLighting = false;
        if (QarnScreenColorMultiHolder.ins)
            QarnScreenColorMultiHolder.ins.DisableEffect();
    }
}
