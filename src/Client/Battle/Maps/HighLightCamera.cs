namespace Game;

/// <summary>
/// Gives the stage to the caster of a great skill: the land darkens until his blow falls, and a second camera draws him and his skill in their own
/// light until his cast ends. It draws the other fighters too, who keep their colours. Its object is a child of the <see cref="QarnCamera"/>.
/// </summary>
public class HighLightCamera : Component
{
    /// <summary>Real seconds in which the scene gets its colours back.</summary>
    const float Fading = .2f;

    /// <summary>Real seconds in which the stage appears.</summary>
    const float Appearing = .12f;

    /// <summary>Real seconds in which the land brightens when the blow has fallen.</summary>
    const float Brightening = .25f;

    /// <summary>The opacity of the effects of all others.</summary>
    const float OthersLight = .2f;

    /// <summary>
    /// So many effects at once are shown whole. Each further one makes all of them thinner down to the least opacity, so that a crowd can
    /// still be seen through them.
    /// </summary>
    const int Few = 12;
    const float Thinner = .025f, Thinnest = .6f;

    /// <summary>The opacity of all others while the greatest blow of the moment shows, and for how many seconds it does.</summary>
    const float Receded = .5f, Moment = .5f;

    /// <summary>How much larger the caster is shown, as a factor, and the share of the picture's height that he may fill.</summary>
    internal const float Growth = 1.5f, Tallest = .42f;

    /// <summary>The same in a duel on television, where everybody is as tall as others on their stage.</summary>
    const float TallestInDuel = .5f;

    /// <summary>How high the middle of the sign that opens behind the caster is.</summary>
    const float SignHeight = 1.2f;

    /// <summary>How much is left of the stage's lights on the ground, on which others stand too. Those in its colour would vanish there.</summary>
    const float OnGround = .4f;

    /// <summary>How many faces tall a fighter is.</summary>
    const float FacesTall = 2;

    /// <summary>How much brighter the scene is around him, how much of that is in the colour of his skill, and how much of the dark is.</summary>
    const float Brighter = .55f, Tinged = .45f, DarkTinged = .12f;

    /// <summary>The share of that light which is left when the land is bright.</summary>
    const float InBrightLand = .3f;

    /// <summary>How bright the others are while the land is dark.</summary>
    const float OthersBrightness = .8f;

    /// <summary>The same for those whom the skill has not reached, as soon as it has reached others.</summary>
    const float Unreached = .7f;

    /// <summary>What is left of the caster's growth and of the sign behind him when his skill has reached others.</summary>
    const float GrowthLeftOver = .4f, SignLeftOver = .55f;

    /// <summary>The seconds for which the land stays dark at least, and at most if no blow falls.</summary>
    const float ShortestDark = .7f, LongestDark = 1.1f;

    /// <summary>How dark the land stays when the blow has fallen, until the caster has ended, so that his light still leads.</summary>
    const float HalfDark = .5f;

    /// <summary>A great skill that begins so few seconds after another one only half darkens the land, and leaves the controls where they are.</summary>
    const float SoonAfter = 2.5f;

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

    /// <summary>The light around the caster, in the form and colour of his skill.</summary>
    SceneObject? stage;
    List<Particles> stageLights = [];
    Vector3 stageAt;

    static readonly SceneObject? blessing = UResources.Load<SceneObject>("effect/arrive-bless");

    /// <summary>What his skill does to those whom it reaches.</summary>
    readonly Arrival arrival = new();

    /// <summary>The dragon that some stages have.</summary>
    Serpent? dragon;

    /// <summary>How far behind the caster the stage's sign stands, and its radius.</summary>
    (float Behind, float Radius) sign;
    Field? land;

    readonly List<(CharacterCom Character, int Layer)> currentHighLightCharacters = [];
    readonly List<(SceneObject Shown, int Layer)> lit = [];

    /// <summary>Those who are drawn less bright while the land is dark.</summary>
    readonly List<ModelRenderer> others = [];
    Camera _hostCamera = null!;
    int originalHostCullingMask;

    /// <summary>Where the first camera stood when it drew. It shakes only then, and the caster must not slide over the ground.</summary>
    (Vector3 Position, Quaternion Rotation) view;

    /// <summary>The opacity that effects had before those of the others were dimmed.</summary>
    float opacity;

    /// <summary>The opacity that the number of effects and the greatest blow of the moment leave to the others.</summary>
    float crowd = 1;

    /// <summary>The greatest blow of the moment.</summary>
    (float Weight, double At) greatest = (0, double.NegativeInfinity);
    float timer;
    double startedAt, endedAt = double.NegativeInfinity;

    /// <summary>When the last great skill that darkened the whole land ended.</summary>
    double brightSince = double.NegativeInfinity;

    /// <summary>When his first blow fell.</summary>
    double struckAt;

    /// <summary>How dark the land is, from 0 to 1, and how dark it becomes for this skill.</summary>
    float dark, darkest;

    /// <summary>How far the stage has appeared, from 0 to 1, and the light that it throws on the scene.</summary>
    float risen;
    Color glow;

    /// <summary>How large the caster grows, and how large he may be now, below the controls. He comes to the front while he grows.</summary>
    float growth, fitting;

    /// <summary>Whether the great skill has ended. Its caster may go on to another skill at once.</summary>
    bool isLeaving;

    /// <summary>The skill that has brought its caster onto the stage.</summary>
    CharacterSkillSlot? skill;

    /// <summary>Who had the stage last and lets others have it now.</summary>
    readonly List<CharacterCom> lately = [];

    /// <summary>Whether an opponent has the stage or had it last.</summary>
    bool isOpponents;

    /// <summary>Whether the game mode allows highlighting.</summary>
    public bool Enable { get; set; }
    public bool highLighting { get; private set; }

    protected override void OnCreated() => ins = this;

    protected override void OnStarted()
    {
        _hostCamera = Place.Parent!.Object.Get<Camera>()!;
        originalHostCullingMask = _hostCamera.Mask;
        land = Scenes.Find<Field>();
        timer = duringTime;
        _thisCamera.Active = false;
        _hostCamera.Drawing += DimEffects;
        _hostCamera.Drawn += LightEffects;
        _thisCamera.Drawing += Follow;
    }

    void DimEffects(Camera camera)
    {
        opacity = Particles.Opacity;
        if (highLighting)
            Particles.Opacity *= OthersLight;
        Particles.Crowd = highLighting ? 1 : crowd;
    }

    /// <summary>Whether a blow is the one to look at now. All other effects recede for a moment.</summary>
    internal static bool Leads(float weight)
    {
        const float least = .45f, heavier = .1f;
        if (!ins || weight < least || ins.IsStruck && weight < ins.greatest.Weight + heavier)
            return false;
        ins.greatest = (weight, Time.Now);
        return true;
    }

    /// <summary>Whether a great blow can still be seen.</summary>
    bool IsStruck => Time.Now >= greatest.At && Time.Now - greatest.At < Moment;

    void LightEffects(Camera camera)
    {
        (Particles.Opacity, Particles.Crowd) = (opacity, 1);
        view = (camera.Place.Position, camera.Place.Rotation);
    }

    void Follow(Camera camera)
    {
        (camera.Place.Position, camera.Place.Rotation) = view;
        if (!stage)
            return;
        (stage.Place.Position, stage.Place.Rotation) = (stageAt, Quaternion.Identity);
        var left = Maths.Blend(1, SignLeftOver, arrival.Share);
        stage.Place.LocalScale = Vector3.One * left;
        if (dragon)
            Lead(dragon!, camera);
        if (land)
            land.Sign = (stageAt + Vector3.Up * SignHeight + camera.Place.Forward * sign.Behind, sign.Radius * left);
    }

    /// <summary>Lets a dragon look out where most room is beside the caster's head, and rush through his foes with the skill.</summary>
    void Lead(Serpent dragon, Camera camera)
    {
        const float tall = 1.45f; // With his crown.
        var body = Caster ? Caster!.characterRenderer : null;
        if (!body || dragon.Flies)
            return;
        (dragon.Size, dragon.Behind, dragon.Roars) = (tall * body!.Stature * body.Growth, sign.Behind, !IsDark);
        if (dragon.Object.Active)
        {
            if (arrival.Share > 0)
                Loose(dragon, camera, body);
            return;
        }
        dragon.Object.Active = true;
        var crowd = _hostCamera.Object.Get<Crowd>();
        if (crowd && crowd!.DragonsSide is var side && side != 0)
        {
            dragon.Side = side;
            return;
        }
        var head = Seen(body, high: .9f);
        var (left, right) = (head.X, 1 - head.X);
        foreach (var other in CharacterManager.Fighters)
            if (!ReferenceEquals(other.characterRenderer, body))
            {
                var (low, high) = (Seen(other.characterRenderer, 0), Seen(other.characterRenderer, 1));
                if (low.Y > head.Y + .04f || high.Y < head.Y - .04f)
                    continue;
                if (low.X < head.X)
                    left = Math.Min(left, head.X - low.X);
                else
                    right = Math.Min(right, low.X - head.X);
            }
        dragon.Side = left > right ? -1 : 1;

        Vector3 Seen(CharacterRenderer one, float high) =>
            camera.WorldToViewport((crowd ? crowd!.PlaceOf(one) : one.Standing) + Vector3.Up * (high * tall * one.Stature));
    }

    /// <summary>Who only helps his friends, with the dragon drives back all foes, who ward it off.</summary>
    void Loose(Serpent dragon, Camera camera, CharacterRenderer caster)
    {
        const float high = 1.65f, first = .3f, next = .1f;
        List<CharacterRenderer> foes = [.. CharacterManager.Fighters.Select(static one => one.characterRenderer).Where(one => one.IsOurs != caster.IsOurs)];
        if (foes.Exists(arrival.Reaches))
            foes.RemoveAll(one => !arrival.Reaches(one));
        else
            for (var i = 0; i < foes.Count; i++)
            {
                var foe = foes[i];
                CallLater(() => foe.WardOff(caster), first + i * next);
            }
        if (foes.Count == 0)
            return;
        // It sweeps over their heads from one end of their rank to the other.
        var right = camera.Place.Right;
        foes.Sort((one, other) => Vector3.Dot(one.Standing - other.Standing, right).CompareTo(0));
        dragon.Fly(camera, [Over(foes[0]), Over(foes[^1])]);

        static Vector3 Over(CharacterRenderer body) => body.Standing + Vector3.Up * (high * body.Stature);
    }

    CharacterCom? Caster => currentHighLightCharacters.Count > 0 && currentHighLightCharacters[^1].Character is var caster && caster ? caster : null;

    /// <summary>Who has the stage, until it begins to go.</summary>
    public static CharacterCom? Leader => ins && ins.highLighting && !ins.isLeaving ? ins.Caster : null;

    /// <summary>The same until his light has gone.</summary>
    internal static CharacterCom? OnStage => ins && ins.highLighting ? ins.Caster : null;

    /// <summary>Whether a dragon looks out beside him.</summary>
    internal static bool HasDragon => ins && ins.dragon;

    /// <summary>Whether the controls have gone with the light of the land.</summary>
    public static bool HidesControls => Leader && ins.darkest > HalfDark && ins.IsDark;

    /// <summary>Whether the blow of the one who has the stage is still to fall.</summary>
    internal static bool AwaitsBlow => Leader && ins.IsDark;

    bool IsDark => Time.Now < startedAt + ShortestDark || Time.Now < Math.Min(struckAt, startedAt + LongestDark);

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(ins, this))
            ins = null!;
    }

    /// <summary>Gives the stage to who begins a great skill, if it is free.</summary>
    internal static void OnSkill(CharacterCom caster, CharacterSkillSlot slot)
    {
        if (GameManager.ins.IsShow && GameManager.ins.gameModeBase is { HasStage: true } mode && mode.IsGreatMoment(slot))
            StartHighLight(caster, slot);
    }

    public static void StartHighLight(CharacterCom character) => StartHighLight(character, character.characterSkill.skillSlots.Find(static slot => slot.IsStrongest));

    static void StartHighLight(CharacterCom character, CharacterSkillSlot? skill)
    {
        if (!ins || !ins.Enable)
            return;
        var isOwn = character.Object.Tag == LayerManager.ins.playerTag;
        if (!isOwn && !ins.enableEnemyEffect || !ins.IsFreeFor(isOwn, skill) || !ins.IsTurnOf(character))
            return;
        ins.lately.Remove(character);
        ins.lately.Insert(0, character);
        while (ins.lately.Count > GameManager.ins.gameModeBase.StageTurns)
            ins.lately.RemoveAt(ins.lately.Count - 1);
        if (ins.highLighting)
            ins.StopHighLight();
        (ins.skill, ins.isOpponents) = (skill, !isOwn);
        skill?.StagedAt = Time.Now;
        ins.HighLight(character);
    }

    /// <summary>
    /// With a great skill the player's heroes don't wait for an opponent: they take the stage from him as soon as he and his blow have been seen. Lesser
    /// skills are ready again so soon that they have to rest longer.
    /// </summary>
    bool IsFreeFor(bool isOwn, CharacterSkillSlot? next)
    {
        const float seen = 1, lesser = 5;
        var isGreat = next is not { IsGreat: false };
        return isOwn && isOpponents && (isGreat || next!.IsStrongest)
            ? Time.Now >= startedAt + seen && !arrival.Shows
            : !highLighting && Time.Now >= endedAt + GameManager.ins.gameModeBase.StageRest * (isGreat ? 1 : lesser);
    }

    bool IsTurnOf(CharacterCom caster)
    {
        const float patience = 2;
        var mode = GameManager.ins.gameModeBase;
        return mode.StageTurns == 0 || !lately.Contains(caster) || Time.Now >= endedAt + mode.StageRest * patience;
    }

    /// <summary>Whether this skill has brought its caster onto the stage.</summary>
    internal static bool IsFor(CharacterSkillSlot slot) => IsTaken && ins.skill == slot;

    /// <summary>Whether this fighter has the stage.</summary>
    public static bool Shows(CharacterCom? character)
    {
        if (ins && character)
            foreach (var (shown, _) in ins.currentHighLightCharacters)
                if (shown && shown.c == character.c)
                    return true;
        return false;
    }

    /// <summary>
    /// Whether somebody strikes or heals now with the skill that has brought him onto the stage. What he has thrown before it, and older skills of his that still
    /// work, have no part in it.
    /// </summary>
    public static bool Lands(CharacterCom? by) => Shows(by) && IsOfStage(SkillStrike.Landing);

    static bool IsOfStage(SkillBase? skill) => !skill || ins.skill is not { clientInfo: { } staged } || ReferenceEquals(skill!.skillInfo.ClientInfo, staged);

    /// <summary>Whether a room on the HUD layer lies over the face of the one who has the stage. Numbers wait until he has left it.</summary>
    public static bool IsFaceUnder(Rect room)
    {
        var caster = ins && ins.highLighting ? ins.Caster : null;
        return caster && caster.characterHealth.hud is var hud && hud && HUDSpace.OnLayer(hud.FaceIn(ins._hostCamera)).Overlaps(room);
    }

    /// <summary>How much larger the one who has the stage will become than he is.</summary>
    internal static float GrowthLeft(CharacterRenderer caster) => ins && ins.risen < 1 ? ins.growth / caster.Growth : 1;

    /// <summary>How large somebody is shown as soon as he has grown for his great skill.</summary>
    internal static float GrowthSoon(CharacterRenderer body) =>
        Leader is var leader && leader && ReferenceEquals(leader.characterRenderer, body) ? body.Growth * GrowthLeft(body) : body.Growth;

    /// <summary>The colour of the skill that has the stage.</summary>
    public static Color Glow => ins ? ins.glow : Color.White;

    /// <summary>Whether somebody has the stage.</summary>
    public static bool IsTaken => ins && ins.highLighting;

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

    /// <summary>Lights a fighter whom the one on the stage has struck, and hurls him up.</summary>
    /// <returns>Whether he has been struck so.</returns>
    public static bool LightStruck(CharacterCom struck, CharacterCom murderer)
    {
        if (!Reach(struck, murderer, SkillStrike.Landing))
            return false;
        ins.arrival.Hurl(struck.characterRenderer);
        return true;
    }

    /// <summary>Lets a skill come over somebody whom it reaches if its user has the stage. Its usual effect isn't needed then.</summary>
    internal static bool Reach(CharacterCom reached, CharacterCom? user, SkillBase? with)
    {
        if (!ins || !ins.highLighting || ins.isLeaving || !Shows(user) || Shows(reached) || !IsOfStage(with))
            return false;
        var template = CharacterUtility.IsAlly(user!, reached) ? blessing : ins.skill?.skillObject is var cast && cast ? cast!.arrival : null;
        var things = ins.stage ? ins.stage!.GetAllBelow<Particles>(hidden: true).Find(static one => one.Object.Name == "fan") : null;
        ins.arrival.Reach(reached.characterRenderer, template, user!.characterSkill.mountPointsDic[MountPointType.Body].Position, things, ins.glow);
        ins.struckAt = Math.Min(ins.struckAt, Time.Now);
        ins.Brighten(reached.characterRenderer.MainRenderer);
        var body = reached.characterRenderer.MainRenderer!.Object;
        if (!ins.IsLit(body))
        {
            ins.lit.Add((body, body.Layer));
            LayerManager.SetLayerRecursion(body, LayerManager.ins.highLight);
        }
        return true;
    }

    bool IsLit(SceneObject body) => lit.Exists(other => ReferenceEquals(other.Shown, body));

    /// <summary>Lights somebody who falls while another has the stage, and the mark of his fall.</summary>
    internal static void LightFallen(CharacterCom fallen, SceneObject mark)
    {
        if (!ins || !ins.highLighting || Shows(fallen))
            return;
        foreach (var shown in (ReadOnlySpan<SceneObject>)[fallen.characterRenderer.MainRenderer!.Object, mark])
        {
            ins.lit.RemoveAll(other => ReferenceEquals(other.Shown, shown)); // He goes back to the layer of the dead.
            ins.lit.Add((shown, shown.Layer));
            LayerManager.SetLayerRecursion(shown, LayerManager.ins.highLight);
        }
    }

    /// <summary>
    /// Takes the others out of the dark in which the land lies. Under it, faces would look dirty. In a duel the opponent isn't darkened at all.
    /// </summary>
    void LightOthers()
    {
        var isDuel = CharacterManager.Fighters.Take(3).Count() < 3;
        var front = LayerManager.GetLayerIndex(LayerManager.ins.highLight);
        foreach (var fighter in CharacterManager.Fighters)
            if (fighter.characterRenderer.MainRenderer is ModelRenderer body && body && body.Object.Layer != front)
            {
                lit.Add((body.Object, body.Object.Layer));
                BringForward(fighter, body.Object.Layer);
                if (!isDuel)
                    others.Add(body);
            }
        for (var i = others.Count - 1; i >= 0; i--)
            if (others[i] && others[i].Object.Layer == front)
                others[i].Brightness = Maths.Blend(1, Maths.Blend(OthersBrightness, Unreached, arrival.Share), dark);
            else
                Brighten(others[i]);
    }

    void Brighten(Renderer? body)
    {
        if (body is ModelRenderer other && others.Remove(other))
            other.Brightness = 1;
    }

    /// <summary>Lets the second camera draw a fighter, but not the signs of what has been done to him before.</summary>
    static void BringForward(CharacterCom character, int layer)
    {
        // His colliders stay on their layers, by which skills and areas find him.
        var body = character.characterRenderer.MainRenderer!.Object;
        LayerManager.SetLayerRecursion(body, LayerManager.ins.highLight);
        foreach (var sign in body.GetAllBelow<BuffEffect>())
            sign.Object.SetLayerBelow(layer);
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
        _hostCamera.ShadowMask = LayerManager.ins.highLight;
        _thisCamera.Active = true;
        _thisCamera.Viewport = _hostCamera.Viewport;
        BringForward(character, currentHighLightCharacters[^1].Layer);
        if (character.characterRenderer.MainRenderer is ModelRenderer caster)
            caster.Brightness = 1; // Others may just have had the leading blow.
        timer = 0;
        (startedAt, struckAt) = (Time.Now, double.PositiveInfinity);
        (dark, darkest) = (0, Time.Now < brightSince + SoonAfter ? HalfDark : 1);
        isLeaving = false;
        growth = GrowthOf(character, ceiling: float.PositiveInfinity);
        fitting = GrowthOf(character, HUDSpace.Ceiling);
        FightFraming.LeanTo(character);
        character.characterRenderer.Forget();
        LeadingBlow.GiveWay();
        Particles.EndLead();
        Defy(character, true);
        SetStage();
        if (QarnScreenColorMultiHolder.ins)
        {
            var night = gradient.At(.5f) * Maths.Blend(Color.White, glow, DarkTinged);
            QarnScreenColorMultiHolder.ins.StartAnim(duringTime, new() { Colors = { (0, night) } }, duringTime + 10);
            QarnScreenColorMultiHolder.ins.StartBackGroundColor(night);
        }
        Rise(0); // The veil would be whole in this frame, before the others have made room.
    }

    /// <param name="ceiling">The share of the picture's height that his head stays below.</param>
    float GrowthOf(CharacterCom caster, float ceiling)
    {
        if (!caster.characterHealth.hud)
            return 1;
        if (caster.Object.Get<BossGestures>() is { } giant) // His horns stay below the controls.
            return Math.Clamp(_hostCamera.HeightBelow(HUDSpace.Ceiling, caster.characterRenderer.Standing) / (caster.characterRenderer.Stature * giant.Crown), 1, Growth);
        var face = caster.characterHealth.hud.FaceIn(_hostCamera);
        var height = face.Height * FacesTall;
        var room = Math.Min(App.Television && GameModeGlory.Ins is not null ? TallestInDuel : Tallest, ceiling - _hostCamera.WorldToViewport(caster.characterRenderer.Standing).Y);
        return height > 0 ? Math.Clamp(room / height * caster.characterRenderer.Growth, 1, Growth) : 1; // Beside the camera he has no height.
    }

    /// <summary>Lights the stage of the skill, whose first particles have its colour.</summary>
    void SetStage()
    {
        glow = Color.White;
        var cast = skill?.skillObject;
        if (!cast)
            return;
        var template = cast.stage ? cast.stage : cast.usualStage;
        if (!template)
            return;
        stage = template.Clone(Place);
        stageAt = Caster!.characterRenderer.Standing;
        dragon = stage.GetBelow<Serpent>(hidden: true);
        var lights = stageLights = stage.GetAllBelow<Particles>();
        if (!cast.stage && Caster is var caster && caster && caster.characterRenderer.MainRenderer is Figure { Look: var look } && look)
            foreach (var light in lights)
                Paint(light, look.Aura);
        if (lights is [var first, ..])
            glow = first.StartColor.WithAlpha(1);
        foreach (var light in lights)
            if (light.Stance == Stance.Lying)
                light.StartColor = light.StartColor.WithAlpha(light.StartColor.A * OnGround);
        PutBehind(lights, Caster!.characterRenderer.Standing);
        LayerManager.SetLayerRecursion(stage, LayerManager.ins.highLight);
    }

    /// <summary>What opens behind the caster also stands behind the fighters near him, and looks as large there. Farther back, walls and drums would cut it.</summary>
    void PutBehind(List<Particles> lights, Vector3 caster)
    {
        const float near = 5, most = 3.5f, already = .3f, usual = 1.3f, radius = 2.7f;
        var (eye, forward) = (_hostCamera.Place.Position, _hostCamera.Place.Forward);
        var back = 0f;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.Object.Active && other.characterRenderer.Standing - caster is var way && way.Length < near)
                    back = Math.Max(back, Vector3.Dot(way, forward) - already);
        back = Math.Min(back, most);
        var larger = 1 + back / Vector3.Distance(eye, caster);
        sign = (usual + back, radius * larger);
        foreach (var light in lights)
            if (light.Nearer < 0)
            {
                light.Nearer -= back;
                light.StartSize *= larger;
                light.SizeSpread *= larger;
            }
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

    /// <summary>With the blow the caster's light has gone over to those whom it strikes. He would seem to pose in it.</summary>
    void FadeStage()
    {
        const float lag = .1f;
        var left = MathF.Exp(-Time.Delta / lag);
        foreach (var light in stageLights)
        {
            light.Stop(withChildren: false);
            foreach (ref var particle in light.Live)
                particle.Color = particle.Color with { A = (byte)(particle.Color.A * left) };
        }
    }

    /// <summary>The blow falls: the view goes back and trembles.</summary>
    void LeaveStage()
    {
        FightFraming.LeanTo(null);
        if (!stage)
            return;
        stage.Destroy();
        stage = null;
        if (land)
            land.Sign = null;
        if (GameManager.ins.IsShow && !GameManager.ins.gameModeBase.IsQuiet)
            CameraShake.ShakeAll(4, new(1, 1), Vector3.Zero, .06f, 45, .35f, gameTime: false);
    }

    protected override void OnFrame()
    {
        const float settling = .5f, receding = .12f;
        _thisCamera.FieldOfView = _hostCamera.FieldOfView;
        var isDuel = GameModeGlory.Ins is not null || _hostCamera.Object.Get<BossActs>() is { IsDuel: true };
        var wanted = isDuel ? 1
            : LeadingBlow.AmongTeams || LeadingBlow.IsSeen && _hostCamera.Object.Get<Crowd>() is { MeetsWave: true } ? 0 // Pale ones would look like litter.
            : IsStruck || LeadingBlow.Lasts ? Receded : Math.Clamp(1 - (EffectAutoDespawn.Shown - Few) * Thinner, Thinnest, 1);
        crowd = Maths.MoveTowards(crowd, wanted, Time.Delta / (wanted < crowd ? receding : settling));
        if (Time.Scale == 0) // The fight is paused, and the end of a highlight would resume it.
            return;
        if (timer < duringTime)
        {
            timer += Time.Delta;
            // The slow motion of a fall comes later in the frame and wins.
            Time.Scale = timeScaleCurve.At(timer / duringTime) * GameManager.ins.TimeScale;
        }
        if (!highLighting)
            return;
        isLeaving |= (!IsAnyoneCasting() && !Lingers || LeadingBlow.AmongTeams && arrival.IsOver) && !(dragon && dragon!.Rushes)
            || !GameManager.ins.IsShow || !GameManager.ins.gameModeBase.HasStage;
        if (!isLeaving)
            dark = Maths.MoveTowards(dark, IsDark || arrival.Shows ? darkest : HalfDark, Time.RealDelta / (IsDark ? Appearing : Brightening));
        arrival.Advance(Time.Delta);
        if (stage && arrival.Share > 0)
            FadeStage();
        Rise(isLeaving ? -Time.RealDelta / Fading : Time.RealDelta / Appearing);
        LightOthers();
        const float catchingUp = 9; // The share of the way to him in a second, so that his light doesn't jerk with his leaps.
        if (Caster is var caster && caster)
            stageAt = Maths.Blend(stageAt, caster.characterRenderer.Standing, Math.Min(1, Time.RealDelta * catchingUp));
        if (dragon)
            Follow(_thisCamera); // It sets off with the skill, even if frames are left out.
        if (!isLeaving)
            return;
        LeaveStage();
        if (GameManager.ins.IsShow && QarnScreenColorMultiHolder.ins is var tint && tint && tint.FadeOut(Fading))
            return;
        StopHighLight();
    }

    /// <summary>Lets the caster grow and throw light on the scene, or lets go of both.</summary>
    void Rise(float step)
    {
        const float growing = 3;
        risen = Maths.Clamp01(risen + step);
        foreach (var (character, _) in currentHighLightCharacters)
            if (character)
            {
                growth = Math.Min(growth, GrowthOf(character, ceiling: float.PositiveInfinity)); // The view may come nearer.
                fitting = Math.Min(GrowthOf(character, HUDSpace.Ceiling), fitting + growing * Time.RealDelta);
                character.characterRenderer.Growth = Maths.Blend(1, Math.Min(growth, fitting), risen * Maths.Blend(1, GrowthLeftOver, arrival.Share));
            }
        var (veil, caster) = (QarnScreenColorMulti.instance, Caster);
        if (!veil || !caster)
            return;
        veil.Strength = dark * GameManager.ins.gameModeBase.StageDark;
        var brighter = Brighter * Maths.Blend(InBrightLand, 1, dark);
        veil.Light = step >= 0 ? Maths.Blend(Color.White, Maths.Blend(Color.White, glow, Tinged) * (1 + brighter), risen) : Color.White;
        veil.Center = _hostCamera.WorldToViewport(Maths.Blend(caster.characterSkill.mountPointsDic[MountPointType.Body].Position, arrival.Middle, arrival.Share));
    }

    bool Lingers => Time.Now < startedAt + GameManager.ins.gameModeBase.StageTime && Caster is var caster && caster && caster.characterHealth.isAlive;

    bool IsAnyoneCasting()
    {
        foreach (var (caster, _) in currentHighLightCharacters)
            if (caster && caster.Object.ActiveInTree && caster.characterState.IsCurrentState(CharacterFSM.State.Skill))
                return true;
        return false;
    }

    /// <summary>Whoever has the stage shows no pain, even if a blow ends his cast. Bosses never show it.</summary>
    static void Defy(CharacterCom character, bool isDefiant)
    {
        if (character.characterRenderer.MainRenderer is Figure figure)
            figure.Defiant = isDefiant;
    }

    public void StopHighLight()
    {
        LeaveStage();
        Rise(-1);
        foreach (var (character, layer) in currentHighLightCharacters)
            if (character)
            {
                Return(character.characterRenderer.MainRenderer!.Object, layer);
                Defy(character, character.characterHealth.isAlive && character.Object.Get<BossGestures>());
            }
        currentHighLightCharacters.Clear();
        foreach (var (shown, layer) in lit)
            if (shown)
                Return(shown, layer);
        lit.Clear();
        foreach (var other in others)
            other.Brightness = 1;
        others.Clear();
        arrival.End();
        timer = duringTime;
        endedAt = Time.Now;
        if (darkest > HalfDark)
            brightSince = Time.Now;
        GameManager.ins.RestoreSpeed();
        _thisCamera.Active = false;
        _hostCamera.Mask = originalHostCullingMask;
        _hostCamera.ShadowMask = 0;
        highLighting = false;
        if (QarnScreenColorMultiHolder.ins)
            QarnScreenColorMultiHolder.ins.DisableEffect();
    }

    /// <summary>Whoever has fallen meanwhile stays on the layer of the dead.</summary>
    static void Return(SceneObject shown, int layer)
    {
        if (shown.Layer == LayerManager.GetLayerIndex(LayerManager.ins.highLight))
            shown.SetLayerBelow(layer);
    }
}
