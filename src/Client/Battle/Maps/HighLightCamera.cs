namespace Game;

/// <summary>
/// Highlights the caster of an ultimate skill: time slows down and a second camera draws the caster on top until no hero is casting.
/// Its object is a child of the <see cref="QarnCamera"/>.
/// </summary>
public class HighLightCamera : Component
{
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
    Camera _hostCamera = null!;
    int originalHostCullingMask;
    float timer;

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

    /// <summary>For scripts.</summary>
    public static void StartHighLight(CharacterCom character)
    {
        if (ins.Enable && (ins.enableEnemyEffect || character.Object.Tag == LayerManager.ins.playerTag))
            ins.HighLight(character);
    }

    public void HighLight(CharacterCom character)
    {
        if (!currentHighLightCharacters.Exists(other => other.Character == character))
            currentHighLightCharacters.Add((character, character.Object.Layer));
        highLighting = true;
        _hostCamera.Mask &= ~(LayerManager.ins.highLight | LayerManager.ins.skill);
        _thisCamera.Active = true;
        _thisCamera.Viewport = _hostCamera.Viewport;
        LayerManager.SetLayerRecursion(character.Object, LayerManager.ins.highLight);
        timer = 0;
        if (QarnScreenColorMultiHolder.ins)
            QarnScreenColorMultiHolder.ins.StartAnim(duringTime, gradient, duringTime + 10);
    }

    protected override void OnFrame()
    {
        _thisCamera.FieldOfView = _hostCamera.FieldOfView;
        if (timer < duringTime)
        {
            if (Time.Scale == 0)
                return;
            timer += Time.Delta;
            Time.Scale = timeScaleCurve.At(timer / duringTime);
        }
        if (highLighting && !IsAnyoneCasting())
            StopHighLight();
    }

    static bool IsAnyoneCasting()
    {
        foreach (var hero in Hero.HeroList)
            if (hero && hero.Active && hero.Object.ActiveInTree && hero.characterState.IsCurrentState(CharacterFSM.State.Skill))
                return true;
        return false;
    }

    public void StopHighLight()
    {
        foreach (var (character, layer) in currentHighLightCharacters)
            if (character)
                character.Object.SetLayerBelow(layer);
        currentHighLightCharacters.Clear();
        Time.Scale = GameManager.ins.TimeScale;
        _thisCamera.Active = false;
        _hostCamera.Mask = originalHostCullingMask;
        highLighting = false;
        if (QarnScreenColorMultiHolder.ins)
            QarnScreenColorMultiHolder.ins.DisableEffect();
    }
}
