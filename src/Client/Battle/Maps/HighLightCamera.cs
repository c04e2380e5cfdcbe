namespace Game;

/// <summary>
/// Gives the stage to the caster of a great skill: the land darkens, and a second camera draws the fighters and his skill in their own light, until his cast
/// ends or all whom it has struck have landed. Its object is a child of the <see cref="QarnCamera"/>.
/// </summary>
public class HighLightCamera : Component
{
    /// <summary>The seconds for which all await the blow at least, and at most if none falls.</summary>
    const float ShortestWait = .7f, LongestWait = 1.1f;

    /// <summary>A great skill that begins so few seconds after another one only half darkens the land, and leaves the controls where they are.</summary>
    const float SoonAfter = 2.5f, HalfDark = .5f;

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

    readonly StageTurns turns = new();

    /// <summary>What his skill does to those whom it reaches.</summary>
    Arrival arrival = null!;
    StageLight light = null!;
    StageGrowth growth = null!;
    OtherEffects effects = null!;
    GreatView near = null!;
    StageScenery? scenery;
    Camera _hostCamera = null!;

    /// <summary>Where the first camera stood when it drew. It shakes only then, and the caster must not slide over the ground.</summary>
    (Vector3 Position, Quaternion Rotation) view;

    CharacterCom? _currentCharacter;

    /// <summary>The skill that has brought him onto the stage.</summary>
    CharacterSkillSlot? skill;
    float timer;
    double startedAt;

    /// <summary>When the last great skill that darkened the whole land ended, and whether this one does.</summary>
    double brightSince = double.NegativeInfinity;
    bool isWhollyDark;

    /// <summary>Whether the great skill has ended. Its caster may go on to another skill at once.</summary>
    bool isLeaving;

    /// <summary>Whether the game mode allows highlighting.</summary>
    public bool Enable { get; set; }
    public bool highLighting { get; private set; }

    /// <summary>Whether somebody has the stage.</summary>
    public static bool IsTaken => ins && ins.highLighting;

    /// <summary>Who has the stage, until it begins to go.</summary>
    public static CharacterCom? Leader => FightShow.instance is { } show ? show.Caster : IsTaken && !ins.isLeaving ? OnStage : null;

    /// <summary>The same until his light has gone.</summary>
    internal static CharacterCom? OnStage => IsTaken && ins._currentCharacter is var caster && caster ? caster : null;

    /// <summary>Whether the blow of the one who has the stage is still to fall.</summary>
    internal static bool AwaitsBlow => FightShow.instance is { } show ? show.AwaitsBlow : Leader && (Time.Now < ins.startedAt + ShortestWait || ins.HasReachedNobody);

    /// <summary>Whether his skill has reached nobody yet, but still may.</summary>
    bool HasReachedNobody => Time.Now < Math.Min(arrival.StartedAt, startedAt + LongestWait);

    /// <summary>Whether the controls have gone with the light of the land.</summary>
    public static bool HidesControls => FightShow.instance is { } show ? show.IsAlone : AwaitsBlow && ins.isWhollyDark;

    /// <summary>Whether its caster is filmed alone, from near.</summary>
    internal static bool IsNear => FightShow.instance is { } show ? show.IsAlone : ins && ins.near is { IsAlone: true };

    /// <summary>The colour of the skill that has the stage.</summary>
    public static Color Glow => FightShow.instance is { } show ? show.Glow : ins && ins.scenery is { } scenery ? scenery.Glow : Color.White;

    protected override void OnCreated() => ins = this;

    protected override void OnStarted()
    {
        _hostCamera = Place.Parent!.Object.Get<Camera>()!;
        (light, growth, effects, near) = (new(_hostCamera, _thisCamera), new(_hostCamera), new(_hostCamera), new(_hostCamera));
        arrival = new(light);
        timer = duringTime;
        _thisCamera.Active = false;
        _hostCamera.Drawing += camera => scenery?.Spare(camera);
        _hostCamera.Drawn += camera => view = (camera.Place.Position, camera.Place.Rotation);
        _thisCamera.Drawing += camera => (camera.Place.Position, camera.Place.Rotation) = view;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(ins, this))
            ins = null!;
    }

    /// <inheritdoc cref="OtherEffects.Leads"/>
    internal static bool Leads(float weight) => ins && ins.effects.Leads(weight);

    /// <summary>Gives the stage to who begins a great skill, if it is free.</summary>
    internal static void OnSkill(CharacterCom caster, CharacterSkillSlot slot)
    {
        if (GameManager.ins.IsShow && GameManager.ins.gameModeBase is { HasStage: true } mode && mode.IsGreatMoment(slot))
            StartHighLight(caster, slot);
    }

    public static void StartHighLight(CharacterCom character) => StartHighLight(character, character.characterSkill.skillSlots.Find(static slot => slot.IsStrongest));

    static void StartHighLight(CharacterCom character, CharacterSkillSlot? skill)
    {
        if (!ins || !ins.Enable || !ins.enableEnemyEffect && !StageTurns.IsOwn(character) || !ins.turns.IsFree(character, skill, ins.highLighting, ins.arrival.Shows))
            return;
        ins.turns.Take(character);
        skill?.StagedAt = Time.Now;
        ins.HighLight(character);
        ins.skill = skill;
        ins.OpenScenery(character);
    }

    /// <summary>Whether this skill has brought its caster onto the stage.</summary>
    internal static bool IsFor(CharacterSkillSlot slot) => IsTaken && ins.skill == slot;

    /// <summary>Whether this fighter has the stage.</summary>
    public static bool Shows(CharacterCom? character) => character && OnStage is var caster && caster && caster!.c == character!.c;

    /// <summary>
    /// Whether somebody strikes or heals now with the skill that has brought him onto the stage. What he has thrown before it, and older skills of his that still
    /// work, have no part in it.
    /// </summary>
    public static bool Lands(CharacterCom? by) => Shows(by) && IsOfStage(SkillStrike.Landing);

    static bool IsOfStage(SkillBase? skill) => !skill || ins.skill is not { clientInfo: { } staged } || ReferenceEquals(skill!.skillInfo.ClientInfo, staged);

    /// <summary>How much larger the one who has the stage will become than he is.</summary>
    internal static float GrowthLeft(CharacterRenderer caster) => AwaitsBlow ? ins.growth.Largest(caster) / caster.Growth : 1;

    /// <summary>How large somebody is shown as soon as he has grown for his great skill.</summary>
    internal static float GrowthSoon(CharacterRenderer body) => Shows(body) ? body.Growth * GrowthLeft(body) : body.Growth;

    /// <summary>Lights a skill or an effect that has just appeared if its user has the stage.</summary>
    public static void Light(SceneObject shown, CharacterCom? user)
    {
        if (!IsTaken)
            return;
        ins.light.Remove(shown); // It may be a pooled one that was lit a moment ago.
        if (Shows(user))
            ins.light.Add(shown);
    }

    /// <summary>Lights a fighter whom the one on the stage has struck, and hurls him up.</summary>
    /// <returns>Whether he has been struck so.</returns>
    public static bool LightStruck(CharacterCom struck, CharacterCom murderer)
    {
        if (!Reach(struck, murderer, SkillStrike.Landing))
            return false;
        ins.arrival.Hurl(struck.characterRenderer);
        return true;
    }

    /// <summary>Whether the skill that has the stage strikes somebody, and the seconds until one sees it land on him.</summary>
    internal static bool Hurls(CharacterRenderer body) => IsTaken && ins.arrival.Hurls(body);

    /// <inheritdoc cref="Hurls"/>
    internal static float UntilLanding(CharacterRenderer body) => IsTaken ? ins.arrival.Until(body) : 0;

    /// <summary>Lets a skill come over somebody whom it reaches if its user has the stage. Its usual effect isn't needed then.</summary>
    internal static bool Reach(CharacterCom reached, CharacterCom? user, SkillBase? with)
    {
        if (!Leader || !Shows(user) || Shows(reached) || !IsOfStage(with))
            return false;
        ins.arrival.Reach(reached.characterRenderer, user!.characterRenderer, ins.scenery?.Ending, Glow);
        ins.light.Add(reached);
        return true;
    }

    public void HighLight(CharacterCom character)
    {
        if (highLighting)
            StopHighLight();
        _currentCharacter = character;
        (highLighting, isLeaving) = (true, false);
        (timer, startedAt) = (0, Time.Now);
        isWhollyDark = Time.Now >= brightSince + SoonAfter;
        light.Begin();
        light.Add(character);
        if (character.characterRenderer.MainRenderer is Figure figure)
            figure.Defiant = true; // He shows no pain, even if a blow ends his cast.
        character.characterRenderer.Forget();
        LeadingBlow.GiveWay();
        Particles.EndLead();
        if (QarnScreenColorMultiHolder.ins)
            QarnScreenColorMultiHolder.ins!.StartAnim(duringTime, gradient, duringTime + 10);
    }

    void OpenScenery(CharacterCom caster)
    {
        if (!(skill?.skillObject is var cast && cast && (cast!.stage ? cast.stage : cast.usualStage) is var template && template))
            return;
        var look = !cast.stage && caster.characterRenderer.MainRenderer is Figure figure ? figure.Look : null;
        scenery = new(template!, caster.characterRenderer, look ? look!.Aura : null);
    }

    protected override void OnFrame()
    {
        _thisCamera.FieldOfView = _hostCamera.FieldOfView;
        effects.Advance(_hostCamera);
        if (Time.Scale == 0) // The fight is paused, and the end of a highlight would resume it.
            return;
        if (timer < duringTime)
        {
            timer += Time.Delta;
            // The slow motion of a fall comes later in the frame and wins.
            Time.Scale = timeScaleCurve.At(timer / duringTime) * GameManager.ins.TimeScale;
        }
        growth.Advance(AwaitsBlow ? OnStage!.characterRenderer : null);
        FilmCaster();
        if (!highLighting)
            return;
        isLeaving = isLeaving || HasEnded();
        arrival.Advance(Time.Delta);
        scenery?.Advance(_hostCamera, arrival.Share > 0 ? arrival.Middle : null);
        if (OnStage is var caster && caster)
            light.Advance(isLeaving ? 0 : isWhollyDark ? 1 : HalfDark,
                Maths.Blend(caster!.characterRenderer.Standing, arrival.Middle, arrival.Share), Glow, arrival.Flash, static one => Shows(one) || ins.arrival.Reaches(one.characterRenderer));
        if (!caster || !GameManager.ins.IsShow || isLeaving && light.Dark == 0)
            StopHighLight();
    }

    void FilmCaster()
    {
        near.Advance(HidesControls && HasReachedNobody ? OnStage!.characterRenderer : null);
        if (highLighting)
            light.ShowOthers(!near.IsAlone);
    }

    bool HasEnded()
    {
        if (!OnStage || !OnStage!.characterHealth.isAlive || !GameManager.ins.IsShow || !GameManager.ins.gameModeBase.HasStage)
            return true;
        var casts = OnStage.Object.ActiveInTree && OnStage.characterState.IsCurrentState(CharacterFSM.State.Skill);
        return scenery is not { Rushes: true } && (arrival.HasBegun ? arrival.IsOver : !casts && Time.Now >= startedAt + GameManager.ins.gameModeBase.StageTime);
    }

    public void StopHighLight()
    {
        if (_currentCharacter is var caster && caster && caster!.characterRenderer.MainRenderer is Figure figure)
            figure.Defiant = caster.characterHealth.isAlive && caster.Object.Get<BossGestures>(); // Great demons never show pain.
        scenery?.End();
        light.End();
        arrival.End();
        turns.End();
        (_currentCharacter, scenery, skill, highLighting) = (null, null, null, false);
        timer = duringTime;
        if (isWhollyDark)
            brightSince = Time.Now;
        GameManager.ins.RestoreSpeed();
        if (QarnScreenColorMultiHolder.ins)
            QarnScreenColorMultiHolder.ins!.DisableEffect();
    }
}
