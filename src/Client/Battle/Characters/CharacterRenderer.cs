namespace Game;

/// <summary>How a fighter looks: the materials of body and weapons, and how the body moves when it is hurt.</summary>
public class CharacterRenderer : CharacterCom
{
    /// <summary>How much larger than life fighters are shown. Their reach stays the same. Upright, two teams share a narrow picture.</summary>
    internal static float FightSize => ArenaSpawn.Ins && !App.Television ? 1.1f : 1.2f;

    /// <summary>How fast a fighter's steps become short again when he has struck, in steps a second.</summary>
    const float Landing = 20;

    static readonly Color ours = new(.1f, .62f, 1), led = new(.2f, 1, .3f), theirs = new(1, .2f, .12f), guests = new(.4f, .38f, .42f), dusk = new(.36f, .37f, .46f),
        glint = new(1, .95f, .72f), dawn = new(1, .94f, .74f);
    static readonly SceneObject? ward = UResources.Load<SceneObject>("effect/ward"), clash = UResources.Load<SceneObject>("effect/clash"),
        landing = UResources.Load<SceneObject>("effect/landing");
    static readonly Color night = new(.1f, .02f, .12f, .95f);
    static double shakenAt, clashedAt;

    /// <summary>When the last blow began that shines in full.</summary>
    static double shoneAt = double.NegativeInfinity;

    /// <summary>The width of the line round a body.</summary>
    const float Line = 1.3f;

    /// <summary>The grade whose textures the model wears.</summary>
    public int TextureIndex;
    public float ShakeFactor = 1;

    /// <summary>The node that carries the body. Other components scale and move it.</summary>
    public Place? BodyScale;

    /// <summary>The body's offset against its forward axis while it lunges at a target.</summary>
    public Curve HurtAnimCurve = new();

    /// <summary>Carries all that is shown of the fighter, so that he can be seen beside the spot on which he stands.</summary>
    public Place? Shown;

    /// <summary>The way from that spot to where he is seen.</summary>
    internal Vector3 Aside
    {
        get;
        set
        {
            field = value;
            PlaceShown();
        }
    }

    /// <summary>How far he has dashed from there to whom he strikes. Nobody else takes that for his place.</summary>
    internal Vector3 Dashed
    {
        get;
        set
        {
            field = value;
            PlaceShown();
        }
    }

    /// <summary>The way from a giant to where he hangs in the air beside him, from his leap until he is back.</summary>
    internal Vector3? LeapsTo { get; set; }

    /// <summary>The spot on which he stood when the <see cref="Crowd"/> last gave him a place.</summary>
    internal Vector3 LastSpot { get; set; }

    void PlaceShown()
    {
        if (Shown)
            Shown.Position = transform.Position + Aside + Dashed;
    }

    /// <summary>The ground under his body, also while he lunges or flies back.</summary>
    internal Vector3 Standing => MainRenderer is Figure figure ? figure.Standing : transform.Position + Aside;

    /// <summary>Whether others leave room for him where he is seen. A newcomer has none yet.</summary>
    internal bool HasRoom { get; set; }

    /// <summary>Whether he has marched and isn't yet seen on the court of the fight.</summary>
    internal bool Arrives { get; set; }

    /// <summary>The way to his place among the others, from which the picture's edges keep him or a great demon has driven him.</summary>
    internal Vector3 Missed { get; set; }

    /// <summary>Until when he looks at the viewer and rejoices.</summary>
    internal double RejoicesUntil { get; private set; } = double.NegativeInfinity;

    /// <summary>Who stands before him to exchange blows. Both look at each other, whomever else they strike.</summary>
    internal CharacterRenderer? Rival { get; set; }

    /// <summary>Whom he is seen fighting.</summary>
    internal CharacterRenderer? Opponent
    {
        get
        {
            var rival = LeadingBlow.IsStruckBy(this) ? null : Rival;
            var target = rival ? rival : characterAttack.attackTarget is var other && other ? other!.characterRenderer : null;
            return target && target!.characterHealth.isAlive ? target : null;
        }
    }

    /// <summary>How much larger he is shown while he has the stage, as a factor. Nobody makes room for that.</summary>
    internal float Growth
    {
        get;
        set
        {
            field = value;
            if (Shown)
                Shown.LocalScale = Vector3.One * (value * Prominence);
        }
    } = 1;

    /// <summary>How much larger he is shown while he stands in the <see cref="LeadingBlow"/>, as a factor. Others stay where they are.</summary>
    internal float Prominence
    {
        get;
        set
        {
            field = value;
            if (Shown)
                Shown.LocalScale = Vector3.One * (value * Growth);
        }
    } = 1;

    /// <summary>Degrees by which he is shown turned, so that he looks at his target from where he is seen.</summary>
    internal float Turn
    {
        get;
        set
        {
            field = value;
            if (Shown)
                Shown.LocalAngles = new(0, value, 0);
        }
    }

    /// <summary>The resting position of <see cref="BodyScale"/>.</summary>
    public Vector3 OriginBodyPos { get; private set; }

    /// <summary>Some skills hide these when their user dies.</summary>
    public Renderer[] ShouldHideOnDeath = [];
    public Place[] Weapons = [];
    public SceneObject[] WeaponParties = [];
    public Renderer? WeaponRenderer, ViceWeaponRenderer, MainRenderer;
    public List<GradeTexture> characGradeTexture = [], weaponGradeTexture = [];

    /// <summary>The normal and the special look.</summary>
    public Material[] _weaponMaterials = [], _viceWeaponMaterials = [];

    /// <summary>A material for each slot of <see cref="MainRenderer"/>.</summary>
    public Material[] _normalMat = [], _playerMat = [], _selectedMat = [], _hurtMat = [], _goldMat = [];
    public readonly List<Material[]> _skins = [];

    /// <summary>The special looks with a time limit, and when each ends.</summary>
    readonly List<(double Until, LookPart Part)> passing = [];

    Recoil? recoil;
    Entrance? entrance;

    /// <summary>The pace at which a blow or a hop of his own drives him from his place, and the share of it that ends in a second.</summary>
    Vector3 shove;
    const float ShoveEnds = 11;

    /// <summary>Who has struck him hard, and until when he looks there.</summary>
    CharacterRenderer? hurtBy;
    double hurtUntil;

    double struckAt = double.NegativeInfinity, wincedAt = double.NegativeInfinity;
    float struckWith;
    double blinkEnd = double.PositiveInfinity, glintEnd = double.PositiveInfinity;

    /// <summary>The line round his body when no blow lights it up.</summary>
    (Color Color, float Width) line;

    /// <summary>How far the fallen has lost his colours.</summary>
    float dimmed;

    /// <summary>Whether he has fallen and sits now, tired but in his colours.</summary>
    bool rests;

    /// <summary>Whether he falls before a light so strong that he is a black shape until he lies, and how black he is now.</summary>
    internal bool IsBacklit { get; private set; }
    float dark = 1;

    /// <summary>What the body wore before it flashed.</summary>
    Material[] worn = [];

    /// <summary>The body's last material from a skill.</summary>
    Material[] special = [];

    enum LookPart { Weapon, ViceWeapon, Body }

    /// <summary>Whether he fights for the player, also in another player's team.</summary>
    internal bool IsOurs => characterState.union == CharacterUnion.Union_2;

    /// <summary>The colour of the fighter's side, once he has joined a fight.</summary>
    public Color? Side { get; private set; }

    WeaponTrail? Stroke => MainRenderer is var body && body ? body.Object.Get<WeaponTrail>() : null;

    /// <summary>How tall he is seen, where 1 is a fighter of normal height.</summary>
    internal float Stature => Size * (MainRenderer is Figure { Look.Height: var height } ? height : 1);

    /// <summary>How high he reaches with all that he wears on his head, for a stature of 1.</summary>
    internal float Crown => MainRenderer is Figure figure ? figure.Crown : Figure.BareCrown;

    /// <summary>Half his width with all that he wears, for a stature of 1.</summary>
    internal float HalfWidth => MainRenderer is Figure figure ? figure.HalfWidth : .3f;

    /// <summary>How broad he is for his height, where 1 is a normal fighter.</summary>
    internal float Breadth => MainRenderer is Figure { Look.Breadth: var breadth } ? breadth : 1;

    /// <summary>How large he is shown among figures of his height.</summary>
    internal float Size => MathF.Abs(MainRenderer!.Place.WorldScale.Y) / (Growth * Prominence);

    public bool ShowWeaponPartical
    {
        set
        {
            foreach (var part in WeaponParties)
                part.Active = value;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (BodyScale)
            OriginBodyPos = BodyScale.LocalPosition;
        foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _hurtMat, _goldMat, _selectedMat, _weaponMaterials, _viceWeaponMaterials])
            for (var i = 0; i < look.Length; i++)
                look[i] = new(look[i]);
    }

    protected override void OnStarted() => InitTexture();

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity)
    {
        base.OnApplyHeroInfo(heroInfo, applyIntensity);
        TextureIndex = heroInfo.Data.Data.InitRank;
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < passing.Count; i++)
            if (Time.Now >= passing[i].Until)
            {
                SetNormal(passing[i].Part);
                passing.RemoveAt(i--);
            }
        if (Time.Now >= blinkEnd)
            EndBlink();
        if (Time.Now >= glintEnd)
        {
            glintEnd = double.PositiveInfinity;
            PaintLine(line.Color, line.Width);
        }
        if (Side.HasValue && !characterHealth.isAlive)
            Dim();
        recoil?.Advance();
        if (!characterHealth.isAlive)
            Leap(Vector3.Zero, Time.Delta);
        entrance?.Advance(Time.Delta);
        if (Side.HasValue && MainRenderer is Figure figure && figure)
            LiveIn(figure);
    }

    /// <summary>Face and body follow the fight: eyes on the target, and whose life runs low is worried and stoops, breathing heavily.</summary>
    void LiveIn(Figure figure)
    {
        const float stooping = 2;
        var isWeak = rests || characterHealth.isAlive && characterHealth.HP < LifeAlarm.Low * characterHealth.HPMax;
        var stoops = isWeak && !IsGiant && !GameManager.ins.IsEnding && !characterState.IsCurrentState(CharacterFSM.State.Skill);
        figure.Weariness = Maths.MoveTowards(figure.Weariness, stoops ? 1 : 0, stooping * Time.RealDelta);
        var target = Opponent;
        var marches = IsOurs && MarchMode.IsMarching;
        var fights = characterHealth.isAlive && !marches && Time.Now >= RejoicesUntil;
        if (!target && fights && CharacterManager.Ins.FindNearstEneny(this) is var nearest && nearest)
            target = nearest!.characterRenderer;
        figure.Watched = marches ? MarchMode.NextCourt : fights && Watched(target) is var watched && watched ? watched!.Face : null;
        figure.Victim = target && !IsGiant ? target!.MainRenderer as Figure : null;
        KeepWeaponFrom(figure, target);
        figure.Side = marches ? Facing.SideOfMarch : null;
        // Between two teams only a great skill is worth more than the blow in which he stands.
        if (characterState.IsCurrentState(CharacterFSM.State.Skill) && Time.RealNow >= castsUntil && (!LeadingBlow.AmongTeams || HighLightCamera.Shows(this)))
            LetGo();
        // Only swings are lunges. Great skills have their own steps and leaps.
        if (!characterState.IsCurrentState(CharacterFSM.State.Attack))
            figure.Stride = Maths.MoveTowards(figure.Stride, Math.Min(figure.Stride, 1), Landing * Time.Delta);
        RaiseEarly();
        if (IsHurt)
            Feel("hurt", 3 * Time.Delta + .002f); // Any longer, his pain would last through the slow time of his own great skill.
        figure.IsStiff = IsGiant || !characterHealth.isAlive;
        if (!characterHealth.isAlive)
            figure.Bending = 1;
        figure.Expression = !characterHealth.isAlive && !rests ? "fallen" : isWeak ? "worried" : marches ? "bright" : "plain";
    }

    /// <summary>
    /// Whether his face shows pain: as long as a number tells of his wound, so that one sees whose it is, also while he falls. Who strikes the
    /// leading blow or has the stage minds only that, and giants are struck all the time.
    /// </summary>
    bool IsHurt => characterHealth.hud is var hud && hud && hud.ShowsLoss && !IsGiant && !GameManager.ins.IsEnding
        && Time.Now >= evadesUntil && Time.Now >= RejoicesUntil && !LeadingBlow.IsLedBy(this) && !HighLightCamera.Shows(this);

    /// <summary>
    /// Everybody looks at the caster of a great skill and then at his victim, at whoever has just struck him hard, or else at whom he fights.
    /// </summary>
    CharacterRenderer? Watched(CharacterRenderer? target)
    {
        if (HighLightCamera.Leader is var leader && leader && leader!.characterRenderer is var caster && caster != this)
            return !HighLightCamera.AwaitsBlow && caster.Opponent is var victim && victim && victim != this ? victim : caster;
        if (Time.Now < hurtUntil && hurtBy && hurtBy!.characterHealth.isAlive)
            return hurtBy;
        return target;
    }

    void KeepWeaponFrom(Figure figure, CharacterRenderer? target)
    {
        const float near = 3;
        figure.Beside.Clear();
        if (!characterHealth.isAlive || IsGiant || GameManager.ins.IsEnding)
            return;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.characterHealth.isAlive && other.characterRenderer is var looks && looks != this && looks != target
                    && looks.WayFrom(this).Length < near && looks.MainRenderer is Figure { Active: true } body)
                    figure.Beside.Add(body);
    }

    /// <summary>Where others look who look at him.</summary>
    internal Place Face => characterHealth.hud is var hud && hud ? hud.face : MainRenderer!.Place;

    public void Feel(string expression, float seconds)
    {
        if (MainRenderer is Figure figure && figure)
            figure.Feel(expression, seconds);
    }

    /// <summary>Who heals with a skill does it with a kind smile.</summary>
    void OnHealing()
    {
        if (characterState.IsCurrentState(CharacterFSM.State.Skill))
            Feel("kind", .8f);
    }

    /// <summary>Enlarges the fighter and draws his outline and the ring under his feet in the colour of his side.</summary>
    public void JoinFight(bool isOurs)
    {
        ShowSide(isOurs ? ours : theirs);
        if (BodyScale)
            BodyScale.LocalScale *= FightSize;
        characterState.animator.Replace("stand", AnimationClip.Find("guard"));
        characterHealth.doDeath += murderer =>
        {
            if (Mark is var mark && mark)
                mark.Active = false;
            DropSide();
            LetGo();
            Feel("hurt", 0); // He would roar on while he falls.
            if (murderer)
                murderer.characterRenderer.TakePride();
        };
        characterHealth.doCure += (_, curer) => curer.characterRenderer.OnHealing();
    }

    /// <summary>He cheers for a moment, unless he runs on.</summary>
    internal void Rejoice(float seconds)
    {
        RejoicesUntil = Time.Now + seconds;
        characterState.ProcessEvent(CharacterFSM.Event.Skill_end);
        characterState.animator.Set("attack", false);
        characterState.animator.Fade("triumph", .1f);
        Feel("joy", seconds);
    }

    /// <summary>He has felled somebody, and no longer minds what he has suffered himself.</summary>
    void TakePride()
    {
        const float seconds = 1.3f;
        if (characterHealth.isAlive)
            Feel("proud", seconds);
    }

    /// <summary>Lets him stand in the fight's last blow, or cheer whoever strikes it, until he rejoices.</summary>
    internal void ShowLastBlow(bool strikes)
    {
        const float step = .4f, end = .6f, untilFaceShows = .3f;
        GameModeBase.ComeToRest(characterState);
        LetGo();
        if (MainRenderer is Figure figure)
        {
            (figure.Stride, figure.Shift, figure.Lean) = (step, default, default);
            (figure.Held, figure.Blow, figure.Risen, figure.Catching) = (0, default, 0, 0); // He would stay as a blow has just stopped him.
        }
        var animator = characterState.animator;
        animator.Active = false; // He may still want to run or strike.
        animator.Set("run", false);
        animator.Set("attack", false);
        animator.Play(strikes ? "finish" : "triumph", strikes ? end : RandomStream.Looks.Value);
        animator.Speed = strikes ? 0 : 1;
        animator.Advance(untilFaceShows);
    }

    internal void EndStrike()
    {
        var animator = characterState.animator;
        animator.Set("attack", false);
        (animator.Speed, animator.Active) = (1, true);
    }

    /// <summary>Until when he stands with his whole body stretched into the skill that he has just cast.</summary>
    double castsUntil;

    /// <summary>His great skill breaks out of him now.</summary>
    internal void ThrowInto()
    {
        const float seconds = .65f, lean = 8;
        if (IsGiant || !HighLightCamera.Shows(this) || MainRenderer is not Figure figure)
            return;
        castsUntil = Time.RealNow + seconds;
        figure.Hold(seconds, lean);
    }

    /// <summary>Lets a fighter of another player join the own team, whose heroes stay larger.</summary>
    internal void JoinAsGuest()
    {
        const float size = .86f;
        ShowSide(guests);
        if (BodyScale)
            BodyScale.LocalScale *= size;
    }

    /// <summary>Turns him to a direction. If he is framed with others, he is seen turning there.</summary>
    internal void TurnTo(Vector3 way)
    {
        if ((way with { Y = 0 }).Length < .01f)
            return;
        var before = transform.Angles.Y + Turn;
        transform.Rotation = Quaternion.Looking(way with { Y = 0 });
        Turn = FightFraming.IsFraming ? Maths.AngleBetween(transform.Angles.Y, before) : 0;
    }

    /// <summary>Shows the fighter with his face to the viewer. From there he turns to his target, past the shoulder over which he looks back.</summary>
    internal void Greet() => Turn = TurnToViewer(past: 35);

    /// <summary>The <see cref="Turn"/> that shows him from the front, or up to so many degrees past it towards where he strikes.</summary>
    /// <param name="towards">The one that shows him looking there.</param>
    internal float TurnToViewer(float past, float towards = 0)
    {
        var away = Camera.Main is var camera && camera ? Maths.AngleBetween(camera.Place.Angles.Y + 180, transform.Angles.Y + towards) : 0;
        return towards + Math.Clamp(away, -past, past) - away;
    }

    /// <summary>
    /// Shows him leaping onto the court from his side of a wide picture, or from above in a high one. He fights already, and lands when who has just fallen
    /// there is gone.
    /// </summary>
    /// <param name="unseen">For how many seconds he isn't seen yet.</param>
    internal void LeapIn(float unseen)
    {
        const float seconds = .45f;
        Enter(unseen + seconds, height: .8f, unseen: unseen);
    }

    /// <summary>Lets him stand bent and out of breath for a moment.</summary>
    /// <param name="strength">1 for a moment, more for longer.</param>
    internal void Tire(float strength = 1)
    {
        if (MainRenderer is Figure figure)
            figure.Weariness = strength;
    }

    /// <summary>Whether he fights already, but can't be seen.</summary>
    internal bool IsUnseen => entrance is { IsSeen: false };

    /// <summary>Whether he comes from beyond the picture or from above, and hasn't landed yet.</summary>
    internal bool LeapsFromSide => entrance is { IsOver: false, IsFromSide: true };

    /// <summary>Whether he is still on his way to where he fights.</summary>
    internal bool Enters => entrance is { IsOver: false };

    /// <inheritdoc cref="Entrance.Left"/>
    internal float EntersFor => entrance?.Left ?? 0;

    /// <inheritdoc cref="Entrance.LandBeforeJoy"/>
    internal void LandBeforeJoy() => entrance?.LandBeforeJoy();

    /// <summary>Whether the picture's edges don't hold him.</summary>
    internal bool RunsIn => StaysOutside || LeapsFromSide || entrance is { IsOver: false, IsLeap: false };

    /// <summary>Whether he fights beside the picture, or comes from there (<see cref="BossCourt"/>).</summary>
    internal bool StaysOutside { get; set; }

    internal void RunIn(float seconds) => Enter(seconds, height: 0);

    /// <summary>Shows him leaping up from where he stands.</summary>
    internal void LeapUp(float seconds, float height) => Enter(seconds, height, isOnSpot: true);

    void Enter(float duration, float height, bool isOnSpot = false, float unseen = 0)
    {
        if (!BodyScale || Enters)
            return;
        entrance = new(characterHealth, BodyScale, Mark, duration, height, isOnSpot, unseen);
        entrance.Advance(0);
    }

    FootMark? Mark => MainRenderer ? MainRenderer.Object.Get<FootMark>() : null;

    /// <summary>Hides the ring under his feet while he is in the air, and lets his legs leap.</summary>
    internal void StandOnGround(bool stands)
    {
        if (MainRenderer is Figure figure)
            figure.IsInAir = !stands;
        if (characterHealth.isAlive && Mark is var mark && mark && mark.Active != stands)
            mark.Active = stands;
    }

    /// <summary>Draws outline and ring of his side also for his likeness, so that those who wait are seen to be opponents.</summary>
    internal void MarkLikeness(Figure likeness, float strength)
    {
        if (Side is not { } side || Object.Get<Boss>())
            return;
        var mark = likeness.Object.Get<FootMark>();
        if (!mark)
        {
            mark = likeness.Object.Add<FootMark>();
            likeness.SharedMaterials = Array.ConvertAll(likeness.SharedMaterials, static worn => new Material(worn));
        }
        else if (mark!.Side?.A == side.A * strength)
            return;
        mark.Side = side.WithAlpha(side.A * strength);
        foreach (var material in likeness.SharedMaterials)
        {
            material.Set("_Side", side);
            material.Set("_SideWidth", Line * strength);
        }
    }

    /// <summary>Lifts a boss from the ground: a broad dark rim round the body, and a crown of flames and smoke at his feet.</summary>
    internal void StandOut()
    {
        const float beyond = 1.9f;
        var rim = new Color(.42f, .02f, .08f);
        DrawLine(rim, beyond);
        if (Stroke is var stroke && stroke)
            stroke.IsGreat = stroke.Active = true; // Among many fighters, strokes round their weapons would seem nobody's.
        SceneObject? effect = GameObjectManager.Ins.BossEffect;
        if (!effect || !MainRenderer)
            return;
        var ground = effect.Clone(MainRenderer.Place).Get<Particles>()!;
        characterHealth.doDeath += _ => ground.Object.Destroy();
    }

    /// <summary>Marks the hero whose skills the player casts.</summary>
    internal void MarkAsLed(bool isLed) => ShowSide(isLed ? led : ours);

    /// <summary>Whether the player's own hand leads him.</summary>
    internal bool IsLed => Side == led;

    void ShowSide(Color side)
    {
        Side = side;
        DrawLine(side, Line);
        if (Mark is var mark && mark)
            mark.Side = side;
        if (MainRenderer is Figure figure)
            figure.Strokes = side == guests ? side : null; // They stay quiet beside the own team.
    }

    void DrawLine(Color color, float width)
    {
        line = (color, width);
        PaintLine(color, width);
    }

    void PaintLine(Color color, float width)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _hurtMat, _goldMat, _selectedMat, special, _weaponMaterials, _viceWeaponMaterials])
            foreach (var material in look)
            {
                material.Set("_Side", color);
                material.Set("_SideWidth", width);
            }
    }

    /// <summary>The outline would outlast the fading body, and a fallen wave would end as a heap of coloured wire.</summary>
    void DropSide() => DrawLine(default, 0);

    /// <summary>
    /// The fallen lose their colours while they fall, so that nobody takes them for one of those who fight on among them. Who is shown beside his
    /// victor gets them back, and whoever falls before a strong light is black for a moment.
    /// </summary>
    void Dim()
    {
        const float seconds = .6f, strength = .55f, shape = .15f, colouring = .1f, bright = 2;
        const int beforeEffects = 3;
        const float scenery = 2.5f;
        if (IsBacklit)
        {
            var black = Object.Get<DeathAnimation>() is var fall && fall && !fall.IsBlack ? 0 : 1;
            dark = Maths.MoveTowards(dark, black, Time.RealDelta / colouring);
            Flash(night.WithAlpha(night.A * dark));
            // What has struck him still flies round him, and would break the shape up and hide his face.
            MainRenderer!.SortingOrder = FightFraming.ShowsWinners ? 0 : beforeEffects;
            StandBefore(dark > shape ? scenery : 0);
            return;
        }
        var upright = 0f;
        if (MainRenderer is Figure figure)
        {
            var (root, turn) = figure.NodeAt(0);
            upright = Math.Min(Maths.Clamp01((turn * Vector3.Up).Y), Maths.Clamp01(1 + root.Y / (DeathAnimation.Sunk * figure.Look!.Height)));
        }
        var wanted = rests || FightFraming.BeatenInDuel is var loser && loser && loser.Character!.characterRenderer == this ? 0 : 1 - upright;
        if (dimmed == wanted)
            return;
        dimmed = Maths.MoveTowards(dimmed, wanted, Time.Delta / seconds);
        if (Object.Get<DeathAnimation>() is { Bursts: true })
            Flash(dawn.WithAlpha(Math.Min(1, dimmed * bright)));
        else
            Flash(dusk.WithAlpha(dimmed * strength));
    }

    /// <summary>Lets the fallen sit, while nobody sees how he gets there.</summary>
    internal void SitDown()
    {
        const float quickly = 5;
        IsBacklit = false;
        MainRenderer!.SortingOrder = 0;
        StandBefore(0);
        (rests, dimmed) = (true, 0); // He keeps the colours that he had when he stood.
        Flash(dusk.WithAlpha(0));
        var animator = characterState.animator;
        animator.Speed = quickly;
        animator.Replace("death", AnimationClip.For(((Figure)MainRenderer!).Look, "slump"));
    }

    /// <summary>Darkens the ground on which he sits. Without it, he would seem to float above the court.</summary>
    internal void ShadeGround()
    {
        const float sitting = 1.9f;
        if (Mark is var mark && mark)
            (mark.Side, mark.Breadth, mark.Active) = (null, sitting, true);
    }

    /// <summary>Shows him as a black shape until the blow has been seen.</summary>
    internal void Backlight()
    {
        IsBacklit = true;
        Fade(1); // He may have fallen while he still appeared.
        EndBlink();
        LetGo();
        if (MainRenderer is Figure figure)
            figure.Held = 0; // Bent over by the blow, his shape would tell nobody who he is.
        Dim(); // The light is there at once, too.
    }

    /// <summary>Draws him so far before his place. A tree into which the last blow drives him would cut into his shape.</summary>
    void StandBefore(float way)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _weaponMaterials])
            foreach (var material in look)
                material.Set("_Before", way);
    }

    void Flash(Color color)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _weaponMaterials])
            foreach (var material in look)
                material.Set("_Flash", color);
    }

    /// <summary>Makes him see-through with all that he wears and holds. Before he is gone, his shadow is.</summary>
    /// <param name="alpha">It may lie beyond 0 and 1.</param>
    public void Fade(float alpha)
    {
        const float leastShadow = .2f;
        foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _hurtMat, _goldMat, _selectedMat, special, _weaponMaterials, _viceWeaponMaterials])
            foreach (var material in look)
                material.Set("_AlphaValue", Maths.Clamp01(alpha));
        if (MainRenderer is Figure figure && figure)
            figure.ThrowsShadow = alpha > leastShadow;
    }

    public void SetNormalWeapon() => Wear(WeaponRenderer, _weaponMaterials, 0);
    public void SetSpecialWeapon() => Wear(WeaponRenderer, _weaponMaterials, 1);
    public void SetSpecialWeapon(Material material) => Wear(WeaponRenderer, material);
    public void SetNormalViceWeapon() => Wear(ViceWeaponRenderer, _viceWeaponMaterials, 0);
    public void SetSpecialViceWeapon() => Wear(ViceWeaponRenderer, _viceWeaponMaterials, 1);
    public void SetSpecialViceWeapon(Material material) => Wear(ViceWeaponRenderer, material);
    public void SetNormalBody() => Wear(MainRenderer, _normalMat, 0);

    /// <summary>The line of his side stays round him.</summary>
    public void SetSpecialBody(Material material)
    {
        special = [new(material)];
        if (_normalMat.Length > 0)
        {
            special[0].Set("_Side", _normalMat[0].GetColor("_Side"));
            special[0].Set("_SideWidth", _normalMat[0].GetFloat("_SideWidth"));
        }
        Wear(MainRenderer, special[0]);
    }

    static void Wear(Renderer? part, Material[] looks, int index)
    {
        if (index < looks.Length)
            Wear(part, looks[index]);
    }

    static void Wear(Renderer? part, Material material)
    {
        if (part)
            part.Material = material;
    }

    void SetNormal(LookPart part)
    {
        if (part == LookPart.Weapon)
            SetNormalWeapon();
        else if (part == LookPart.ViceWeapon)
            SetNormalViceWeapon();
        else
            SetNormalBody();
    }

    /// <summary>If several timed looks overlap, the first to end restores the normal look.</summary>
    public void SetSpecialWeaponWithTimeLimit(float time, Material material)
    {
        SetSpecialWeapon(material);
        passing.Add((Time.Now + time, LookPart.Weapon));
    }

    /// <inheritdoc cref="SetSpecialWeaponWithTimeLimit(float, Material)"/>
    public void SetSpecialWeaponWithTimeLimit(float time)
    {
        SetSpecialWeapon();
        passing.Add((Time.Now + time, LookPart.Weapon));
    }

    /// <inheritdoc cref="SetSpecialWeaponWithTimeLimit(float, Material)"/>
    public void SetSpecialViceWeaponWithTimeLimit(float time, Material material)
    {
        SetSpecialViceWeapon(material);
        passing.Add((Time.Now + time, LookPart.ViceWeapon));
    }

    /// <inheritdoc cref="SetSpecialWeaponWithTimeLimit(float, Material)"/>
    public void SetSpecialViceWeaponWithTimeLimit(float time)
    {
        SetSpecialViceWeapon();
        passing.Add((Time.Now + time, LookPart.ViceWeapon));
    }

    /// <inheritdoc cref="SetSpecialWeaponWithTimeLimit(float, Material)"/>
    public void SetSpecialBodyWithTimeLimit(float time, Material material)
    {
        SetSpecialBody(material);
        passing.Add((Time.Now + time, LookPart.Body));
    }

    /// <summary>Dresses body and weapon for the grade in <see cref="TextureIndex"/>.</summary>
    public void InitTexture()
    {
        if (TextureFor(characGradeTexture) is var body && body)
            foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _hurtMat, _goldMat, _selectedMat])
                foreach (var material in look)
                    material.MainTexture = body;
        if (TextureFor(weaponGradeTexture) is var weapon && weapon)
            for (var i = 0; i < _weaponMaterials.Length; i++)
                _weaponMaterials[i] = new(_weaponMaterials[i]) { MainTexture = weapon };
        SetNormalBody();
        SetNormalWeapon();
    }

    /// <summary>Returns null when the model has only one look.</summary>
    Texture? TextureFor(List<GradeTexture> grades)
    {
        if (grades.Count >= 2)
            foreach (var grade in grades)
                if (grade.Grade >= TextureIndex)
                    return grade.Texture;
        return null;
    }

    void Show(Material[] look)
    {
        if (MainRenderer && look.Length > 0)
            MainRenderer.SharedMaterials = look;
    }

    public void Select(bool selected) => Show(selected ? _selectedMat : _normalMat);
    public void SetAsPlayer() => Show(_playerMat);
    public void SetAsNormal(int index) => Show(_normalMat);
    public void SetAsGold() => Show(_goldMat);

    /// <summary>Switches to the next skin.</summary>
    public void SetAsNext()
    {
        var now = _skins.IndexOf(_normalMat);
        if (now < 0 || _skins.Count < 2)
            return;
        _normalMat = _skins[(now + 1) % _skins.Count];
        Show(_normalMat);
    }

    public void SetAsBlink()
    {
        if (_hurtMat.Length == 0)
            Log.Error("hurt blink materail is null or length =0", Object);
        Show(_hurtMat);
    }

    /// <summary>Makes the body flash and recoil. A heavy blow also stops both fighters for a moment, and the heaviest shake the view.</summary>
    public void HurtBlink(float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args)
    {
        const float repetition = .3f, clearlyHeavier = .25f, staggers = .35f, stops = .6f, shakes = .8f, arm = 3, faced = .3f, wounded = .6f, reels = .5f, looksBack = .8f;
        // Duellists are struck so often that they would never be seen close together if each light blow threw them back.
        var lightest = GameModeGlory.Ins is null ? .4f : .1f;
        if (!Active || !Object.ActiveInTree || damage < 0 || !MainRenderer)
            return;
        // Nobody stands unmoved under the number that tells of his wound.
        var isRead = characterHealth.hud && characterHealth.hud.TellsOfLoss;
        if (Client.Game.Mode == GameMode.Tutorial)
        {
            // Its script has given all their places, so they only lean.
            if (!IsGiant)
                ThrowBack(WayFrom(murderer.characterRenderer), clearlyHeavier + staggers, isRead ? reels : 0);
            return;
        }
        HighLightCamera.LightStruck(this, murderer);
        var weight = characterHealth.HitWeight;
        if (Rival && Rival == murderer.characterRenderer)
            weight = Math.Max(weight, faced);
        if (LeadingBlow.Holds(this))
        {
            Blink(weight);
            return;
        }
        if (Time.Now < evadesUntil && weight < stops)
        {
            Blink(weight);
            return;
        }
        if (Time.Now - struckAt < repetition && weight < struckWith + clearlyHeavier && (!isRead || IsThrown || IsGiant))
            return;
        struckAt = Time.Now;
        struckWith = weight;
        if (weight >= staggers)
            (hurtBy, hurtUntil) = (murderer.characterRenderer, Time.Now + looksBack);
        var away = WayFrom(murderer.characterRenderer);
        var flight = FreeFlight(away, 1 + weight);
        var force = lightest + (1 - lightest) * weight;
        if (IsGiant)
            ThrowBack(flight, force / Stature);
        else if (murderer.characterRenderer.IsThrown)
            ThrowBack(flight, lightest); // Of two who fly, one wouldn't see who has struck.
        else if (isRead && !LeadingBlow.IsStruckBy(this))
        {
            ThrowBack(flight, Math.Max(force, wounded), reels);
            Tire(2); // He straightens up when he has reeled.
        }
        else
            ThrowBack(flight, force);
        if (weight >= staggers)
            Shove(flight * weight);
        Blink(weight);
        Stop(weight);
        Clash(murderer.characterRenderer);
        if (weight < stops)
            return;
        Wince(weight);
        FightFraming.Strike(weight);
        if (away.Length < arm)
            murderer.characterRenderer.Stop(weight);
        if (weight >= shakes)
            ShakeView(weight);
    }

    /// <summary>
    /// Shows his blow, which falls now, as the one that stands out: him at its end, and the other thrown back by it. Nothing moves a giant, and guests leave
    /// it to the team.
    /// </summary>
    internal void Lead(CharacterRenderer target)
    {
        const float force = 1.15f, lean = 22, inAir = 32, leading = 2; // No other blow bursts on the giant meanwhile.
        var stays = LeadingBlow.StaysAt(target);
        if (!LeadingBlow.TakeTurn(this, target) || MainRenderer is not Figure figure || target.MainRenderer is not Figure other || IsGiant || Side == guests
            || !target.IsGiant && (target.Enters || !LeadingBlow.AmongTeams && target.characterState.IsCurrentState(CharacterFSM.State.Skill)) || !Reaches(target, figure, other))
            return;
        LeadingBlow.Begin(this, target);
        figure.Hold(stays, LeapsTo is { } ? inAir : lean);
        figure.Feel("fierce", stays);
        var (strike, answer) = GameModeGlory.Ins is { } && !target.IsGiant ? exchanges[exchange++ % exchanges.Length] : default;
        if (strike is { })
            figure.Act(strike, stays);
        if (answer != "parry" && figure.Object.Get<BlowWave>() is { } wave)
            wave.Stay(target.characterSkill.mountPointsDic.GetValueOrDefault(MountPointType.Body), stays, target.IsGiant ? target.FlankTowards(this) : Vector3.Zero);
        if (target.IsGiant)
        {
            target.TakeBurst(leading, stays);
            target.Glint();
            if (target.Object.Get<BossGestures>() is var boss && boss)
                boss.Totter(this);
            return;
        }
        strikesHard = true;
        if (answer is { })
        {
            target.Meet(this, answer, stays);
            return;
        }
        target.ThrowBack(target.FreeFlight(target.WayFrom(this), force), force, stays);
        other.Hold(stays);
        other.Feel("hurt", stays);
        target.Tire(2);
        target.RaiseDust();
    }

    /// <summary>
    /// Lets a heavy hit of a skill on somebody in a wave stand out like a blow if no other one does, so that one sees who has dealt it.
    /// </summary>
    internal void LeadWithSkill(CharacterRenderer target)
    {
        const float heavy = .6f, halfHead = .5f;
        var camera = Camera.Main;
        if (target.characterHealth.HitWeight < heavy || Dashed != Vector3.Zero || !characterState.IsCurrentState(CharacterFSM.State.Skill)
            || !camera || camera!.Object.Get<Crowd>() is not { MeetsWave: true }
            || target.MainRenderer is not Figure || target.IsGiant || camera.Excess(target.Standing, halfHead * target.Stature) != 0)
            return;
        Lead(target);
        if (LeadingBlow.Holds(this))
            castsUntil = Time.RealNow + LeadingBlow.Stays;
    }

    /// <summary>What duellists do in one blow after another: how the one strikes, and how the other meets it. Without an answer it throws him back.</summary>
    static readonly (string? Strike, string? Answer)[] exchanges =
        [(null, null), ("plunge", "parry"), ("sweep", "leap"), ("plunge", null), (null, "duck"), ("sweep", null), (null, "parry"), ("plunge", "duck"), (null, "leap")];
    static int exchange;

    /// <summary>He sees the blow coming, and it only grazes him.</summary>
    void Meet(CharacterRenderer striker, string answer, float stays)
    {
        const float chest = .8f, arm = .6f, force = .5f;
        var figure = (Figure)MainRenderer!;
        var flight = FreeFlight(WayFrom(striker), force);
        ThrowBack(flight, force, stays);
        figure.Hold(stays);
        figure.Act(answer, stays);
        figure.Feel("stern", stays);
        if (answer == "parry" && clash)
            Pool.SpawnEffect(clash, Standing - WayFrom(striker).Normalized * (arm * Stature) + Vector3.Up * (chest * Stature));
    }

    /// <summary>Whether one sees that his weapon strikes the other: right beside him, or from afar if he throws or conjures.</summary>
    bool Reaches(CharacterRenderer target, Figure figure, Figure other)
    {
        const float arm = 1.3f;
        if (characterState.IsCurrentState(CharacterFSM.State.Skill))
            return IsInSight(target); // The skill has its own steps.
        if (!characterAttack.AttackSlots[0].Shift)
            return IsInSight(target) || LeadingBlow.AmongTeams && DashTo(target) || LeadingBlow.IsOverdue;
        return DashTo(target) || LeadingBlow.IsOverdue
            || Vector3.Distance(figure.Standing, other.Standing) < arm * (Stature + target.Stature) && IsInSight(target);
    }

    /// <inheritdoc cref="Dashes.Start"/>
    bool DashTo(CharacterRenderer target) => Camera.Main is var camera && camera && camera.Object.Get<Crowd>() is var crowd && crowd && crowd.Dash(this, target);

    /// <summary>Whether nobody stands between him and another, as the viewer sees them.</summary>
    bool IsInSight(CharacterRenderer target)
    {
        var narrow = LeadingBlow.AmongTeams ? .3f : .12f;
        var camera = Camera.Main;
        if (!camera)
            return false;
        var way = Seen(target.WayFrom(this), camera);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.characterHealth.isAlive && other.characterRenderer != this && other.characterRenderer != target)
                {
                    var at = Seen(other.characterRenderer.WayFrom(this), camera);
                    if ((at - way * Maths.Clamp01(Vector2.Dot(at, way) / way.LengthSquared)).Length < narrow * Stature)
                        return false;
                }
        return true;
    }

    /// <summary>Duellists who strike at the same moment spring apart, and sparks fly between their weapons.</summary>
    void Clash(CharacterRenderer other)
    {
        const float rest = 1.2f, force = 1.1f, chest = .7f;
        if (!clash || GameModeGlory.Ins is null || Time.Now >= clashedAt && Time.Now - clashedAt < rest || !Swings(this) || !Swings(other))
            return;
        clashedAt = Time.Now;
        var away = WayFrom(other).Normalized * force;
        Shove(away);
        other.Shove(-away);
        Pool.SpawnEffect(clash, (Standing + other.Standing) / 2 + Vector3.Up * (chest * Stature));

        static bool Swings(CharacterRenderer body) =>
            body.characterState.IsCurrentState(CharacterFSM.State.Attack) && body.characterAttack.AttackSlots[0].Shift;
    }

    /// <summary>A blow that can't hurt him is seen all the same: a shield flashes where it meets him, and he gives way.</summary>
    internal void WardOff(CharacterCom attacker)
    {
        const float rest = 1.1f, force = .55f, way = .4f, firmly = .6f, arm = .45f, chest = .75f;
        // Nothing can hurt winners, whose last picture belongs to their own blow.
        if (!Object.ActiveInTree || !MainRenderer || !GameManager.ins.IsShow || GameManager.ins.IsEnding || HighLightCamera.Shows(this) || Time.Now - struckAt < rest)
            return;
        struckAt = Time.Now;
        var away = WayFrom(attacker.characterRenderer).Normalized;
        var flight = FreeFlight(away, force + way);
        ThrowBack(flight, force * flight.Length);
        Shove(flight * way);
        Feel("stern", firmly);
        if (MainRenderer is Figure figure && !IsGiant && !LeadingBlow.Shows(this))
            figure.Act("parry", firmly);
        if (ward)
            Pool.SpawnEffect(ward, Standing - away * arm + Vector3.Up * (chest * Stature));
    }

    /// <summary>Throws him back as far as the picture reaches, unless he has the stage.</summary>
    /// <param name="force">1 for a hard blow.</param>
    /// <param name="stays">For how many real seconds he stays there at least.</param>
    internal void ThrowBack(Vector3 away, float force, float stays = 0)
    {
        const float amongOthers = .5f; // He soon comes back from there.
        if (MainRenderer is Figure figure && !HighLightCamera.Shows(this))
            (recoil ??= new(figure) { Landed = RaiseDust }).Start(away.Normalized, force, Math.Min(RoomToFly(away.Normalized * force), Math.Max(RoomAmongOthers(away.Normalized * force), amongOthers)), stays);
    }

    /// <summary>Whether a blow throws him back now.</summary>
    bool IsThrown => MainRenderer is Figure { Blow.Length: > .4f };

    void RaiseDust()
    {
        if (landing && GameManager.ins.IsShow)
            Pool.SpawnEffect(landing, Standing).Place.LocalScale = Vector3.One * Stature;
    }

    /// <summary>
    /// The direction nearest to this one in which he can fly so far without landing on others, as the viewer sees them. It is shorter than 1 where
    /// there is less room.
    /// </summary>
    /// <param name="widest">How many degrees it may differ.</param>
    internal Vector3 FreeFlight(Vector3 away, float far, float widest = 60)
    {
        away = away.Normalized;
        return MainRenderer && !IsGiant && GameManager.ins.IsShow && Camera.Main is var camera && camera && camera.Object.Get<Crowd>() is var crowd && crowd
            ? crowd.FreeFlight(this, away, far, widest) : away;
    }

    /// <summary>Drives him from his place, to which he steps up again.</summary>
    /// <param name="way">How far he would come if nothing held him.</param>
    internal void Shove(Vector3 way)
    {
        if (MainRenderer && !IsGiant && !HighLightCamera.Shows(this) && shove.Length < ShoveEnds * way.Length / 2)
            shove = way * ShoveEnds;
    }

    /// <summary>Until when he is seen evading a blow. Light ones that strike him meanwhile don't spoil that.</summary>
    double evadesUntil = double.NegativeInfinity;

    /// <summary>He evades a blow with a light step, and smiles about it.</summary>
    internal void HopAside(CharacterRenderer attacker)
    {
        const float far = 1.3f, seconds = .55f, smiles = .9f;
        if (MainRenderer is Figure figure && !LeadingBlow.Shows(this) && !HighLightCamera.Shows(this) && !GameManager.ins.IsEnding)
        {
            evadesUntil = Time.Now + seconds;
            Feel("sly", smiles);
            if (!IsGiant)
                figure.Act("evade", seconds);
        }
        var way = Vector3.Cross(WayFrom(attacker).Normalized, Vector3.Up);
        Shove(FreeFlight(RandomStream.Looks.Value < .5f ? way : -way, far, widest: 180) * far);
    }

    /// <summary>How far he will still be driven.</summary>
    internal Vector3 ShoveLeft => shove / ShoveEnds;

    /// <summary>The pace at which he is driven from his place now.</summary>
    internal Vector3 TakeShove(float seconds)
    {
        var pace = shove;
        shove *= MathF.Exp(-ShoveEnds * seconds);
        return pace;
    }

    /// <summary>Lifts his feet from the ground while he is carried to another place, and lets him lean there.</summary>
    internal void Leap(Vector3 pace, float seconds)
    {
        // The pace at which he begins to leap and that of the highest leap, its height, and its lean in degrees.
        const float slow = 1.5f, fast = 8, high = .38f, higher = 1.7f, lean = 16, lag = .05f;
        if (MainRenderer is not Figure figure || IsGiant)
            return;
        var strength = Maths.Clamp01((pace.Length - slow) / (fast - slow));
        var ahead = strength > 0 ? Vector3.Dot(pace.Normalized, figure.Place.Forward) * strength : 0;
        var share = 1 - MathF.Exp(-seconds / lag);
        figure.Shift = Maths.Blend(figure.Shift, new(0, strength * (strikesHard ? higher * high : high), 0), share);
        figure.Lean = Maths.Blend(figure.Lean, new(ahead * lean, 0, 0), share);
    }

    /// <summary>Until when a hit bursts on him, and how strong it is.</summary>
    (double Until, float Force) burst = (double.NegativeInfinity, 0);

    /// <summary>
    /// Whether a hit may burst on him now. Only one does at a time, so that he stays visible under the blows of many, unless the next is clearly stronger.
    /// </summary>
    internal bool TakeBurst(float force, float seconds = .35f)
    {
        const float stronger = .25f;
        if (Time.Now < burst.Until && force < burst.Force + stronger)
            return false;
        burst = (Time.Now + seconds, force);
        return true;
    }

    /// <summary>
    /// The way from the middle of his body to his outline at the side from which another strikes him, as the viewer sees it. There a blow hides neither his
    /// body nor his face.
    /// </summary>
    internal Vector3 FlankTowards(CharacterRenderer striker)
    {
        const float half = .3f;
        var camera = Camera.Main;
        if (!MainRenderer || !camera)
            return Vector3.Zero;
        var right = camera.Place.Right;
        return right * (half * Stature * Breadth * (Vector3.Dot(striker.LeapsTo ?? striker.WayFrom(this), right) < 0 ? -1 : 1));
    }

    /// <summary>A giant, whom nothing drives from his place, answers a hard blow with a cry and with light round his whole body.</summary>
    void Glint()
    {
        const float seconds = .16f, pain = .45f, broader = 1.7f;
        Feel("hurt", pain);
        PaintLine(glint, line.Width * broader);
        glintEnd = Time.Now + seconds;
    }

    /// <summary>How far a hard blow carries the head of a fighter of height 1.</summary>
    const float Thrown = 1.1f;

    /// <summary>The share of a throw after which his head doesn't touch another's, as the viewer sees them.</summary>
    float RoomAmongOthers(Vector3 way)
    {
        // Half the way between two heads that just touch, and the least share.
        const float halfHead = .46f, least = .25f;
        var camera = Camera.Main;
        if (!camera || IsGiant)
            return 1;
        var thrown = Seen(way * (Thrown * Stature), camera);
        var (far, share) = (thrown.Length, 1f);
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.characterHealth.isAlive && other.characterRenderer is var looks && looks != this && looks.MainRenderer && !looks.IsGiant)
                {
                    var at = Seen(looks.WayFrom(this), camera);
                    var along = Vector2.Dot(at, thrown.Normalized);
                    var room = halfHead * (Stature + looks.Stature);
                    var overlap = room * room + along * along - at.LengthSquared;
                    if (along > 0 && overlap > 0)
                        share = Math.Min(share, (along - MathF.Sqrt(overlap)) / far);
                }
        return Math.Max(share, least);
    }

    /// <summary>The share of a throw after which his hair is still in the picture.</summary>
    float RoomToFly(Vector3 way)
    {
        // Half the width of a head with its hair, and the least share.
        const float least = .2f;
        var halfHead = .75f * Prominence;
        var camera = Camera.Main;
        if (!camera || !characterHealth.hud)
            return 1;
        var aside = MathF.Abs(Vector3.Dot(way, camera.Place.Right)) * Thrown * Stature;
        var over = MathF.Abs(camera.Excess(characterHealth.hud.head.Position + way * (Thrown * Stature), halfHead * Stature));
        return over > 0 ? Math.Clamp(1 - over / aside, least, 1) : 1;
    }

    /// <summary>The way on the ground from where another fighter is seen to where this one is.</summary>
    internal Vector3 WayFrom(CharacterRenderer other) => (transform.Position + Aside + Dashed - other.transform.Position - other.Aside - other.Dashed) with { Y = 0 };

    /// <summary>Lets the swings carry the body on until the weapon meets the target where that is seen.</summary>
    internal void LungeAt(CharacterRenderer target)
    {
        // The step forwards in the clips of weapons, half the way between two normal fighters when their weapons touch, and the most steps. Towards a giant
        // they are fewer, or those who stand round him would run into one another.
        const float step = .3f, farthest = 10;
        // How much nearer he may come to whom he already stands so close, and how finely places are tried.
        const float nearer = .9f, finely = .1f;
        // Two who fight alone lean so far towards each other that their heads would touch.
        var arm = GameModeGlory.Ins is null ? .74f : 1.2f;
        var camera = Camera.Main;
        Lunged = Vector3.Zero;
        if (MainRenderer is not Figure figure || !camera)
            return;
        var leads = !IsGiant && LeadingBlow.Raise(this, target);
        if (leads)
            WindUp(0);
        else if (Rival is var facing && facing)
            target = facing;
        var way = Seen(target.WayFrom(this), camera);
        var reach = way.Length - Room(target, arm);
        if (leads && DashTo(target))
        {
            figure.Stride = 1;
            BeginStroke(figure, target);
            return;
        }
        if (leads)
        {
            LeadingBlow.Pass();
            figure.EndAct();
        }
        // Half the way at which one just hides nothing of another. Who strikes the blow that stands out may cover a little of him for that moment.
        var beside = leads ? .5f : .65f;
        // Two who strike each other meet halfway.
        if (!leads && target.characterAttack.attackTarget is var rival && rival && rival.characterRenderer == this && target.characterAttack.AttackSlots[0].Shift)
            reach /= 2;
        // He doesn't land where he would hide anybody else, at his place or where he strikes now, but may leap past him.
        taken.Clear();
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var other in side)
                if (other && other.characterHealth.isAlive && other.characterRenderer != this && other.characterRenderer != target)
                {
                    var looks = other.characterRenderer;
                    Leave(looks, looks.WayFrom(this));
                    if (looks.Lunged != Vector3.Zero && other.characterState.IsCurrentState(CharacterFSM.State.Attack))
                        Leave(looks, looks.WayFrom(this) + looks.Lunged);
                }
        // Those round a boss strike from their places, or they would hide him. The ground between two teams stays free for the leading blow.
        var most = target.Object.Get<BossGestures>() is { IsDuel: false } || !leads && ArenaSpawn.Ins && LeadingBlow.Applies ? 1 : farthest * Math.Min(1, Stature / target.Stature);
        reach = Math.Min(reach, most * step * Stature * way.Length / target.WayFrom(this).Length);
        while (reach > 0 && IsTaken(reach))
            reach -= finely;
        figure.Stride = reach > 0 ? target.WayFrom(this).Length * reach / way.Length / (step * Stature) : 0;
        Lunged = target.WayFrom(this).Normalized * (figure.Stride * step * Stature);
        BeginStroke(figure, target);

        void Leave(CharacterRenderer other, Vector3 where)
        {
            var at = Seen(where, camera);
            var room = Math.Min(Room(other, beside), nearer * at.Length);
            var along = Vector2.Dot(at, way.Normalized);
            var overlap = room * room + along * along - at.LengthSquared;
            if (along > 0 && overlap > 0)
                taken.Add((along - MathF.Sqrt(overlap), along + MathF.Sqrt(overlap)));
        }

        float Room(CharacterRenderer other, float half) => half * (Stature + other.Stature * other.Breadth);
    }

    /// <summary>
    /// A way on the ground as the viewer sees it. In depth fighters need more room, the more the lower the view is, or the front one would hide the other.
    /// </summary>
    static Vector2 Seen(Vector3 way, Camera camera)
    {
        const float lowest = .3f;
        var right = camera.Place.Right;
        return new(Vector3.Dot(way, right), Vector3.Dot(way, Vector3.Cross(right, Vector3.Up)) * Math.Max(-camera.Place.Forward.Y, lowest));
    }

    /// <summary>The parts of the way to a target on which he would hide others.</summary>
    static readonly List<(float From, float To)> taken = [];

    static bool IsTaken(float reach)
    {
        foreach (var (from, to) in taken)
            if (from < reach && reach < to)
                return true;
        return false;
    }

    /// <summary>Lets whoever strikes from afar raise his weapon for the leading blow.</summary>
    internal void AimAt(CharacterRenderer target)
    {
        if (LeadingBlow.AmongTeams && !IsGiant && LeadingBlow.Raise(this, target))
            WindUp(0);
    }

    /// <summary>How far his swing carries him from his place.</summary>
    Vector3 Lunged { get; set; }

    /// <summary>Whether his present blow is one of the great ones.</summary>
    bool strikesHard;

    /// <summary>Lets him stand with his weapon far back until just before his next blow falls.</summary>
    /// <param name="untilSwing">The seconds until he begins to swing.</param>
    void WindUp(float untilSwing)
    {
        const float stroke = .1f;
        var swing = characterState.animator.ClipIn(CharacterState.Attacks[characterAttack.nowAttackCounter]);
        if (MainRenderer is Figure figure && swing && swing!.Events is [var hit, ..])
            figure.WindUp(swing, (untilSwing + hit.Time / characterAttack.Pace) / Math.Max(Time.Scale, .1f) - stroke);
    }

    /// <summary>Whoever will strike next raises his weapon while the blow before his is still seen.</summary>
    void RaiseEarly()
    {
        const float early = .4f;
        if (!IsGiant && characterAttack.UntilNextCombo is > 0 and < early and var left
            && LeadingBlow.Raise(this, characterAttack.attackTarget!.characterRenderer, left))
            WindUp(left);
    }

    void BeginStroke(Figure figure, CharacterRenderer target)
    {
        // The blows of somebody who fights a giant alone have to be seen beside him.
        const float againstGiant = 1.4f;
        strikesHard = false;
        if (!LeadingBlow.Holds(this))
            Feel("fierce", 0); // His own blow makes him forget the last one that he has taken.
        if (figure.Object.Get<BlowWave>() is { } wave)
            wave.Begin(target.characterSkill.mountPointsDic.GetValueOrDefault(MountPointType.Body), LeadingBlow.Applies && !target.IsGiant ? 0
                : ShareOfLight() * (target.Object.Get<BossGestures>() is { IsDuel: true } ? againstGiant : 1));
    }

    /// <summary>How heavy his blow looks at least. Only the first hit of a great one is heavy.</summary>
    internal float TakeLeastWeight()
    {
        var heavy = LeadingBlow.Applies ? .75f : .85f; // Among many, the deep sound of the heaviest would never end.
        if (!strikesHard || !characterState.IsCurrentState(CharacterFSM.State.Attack))
            return 0;
        strikesHard = false;
        return heavy;
    }

    /// <summary>Lets only a few blows at a time shine, so that a fight of many stays readable.</summary>
    static float ShareOfLight()
    {
        const float rest = .4f, small = .5f, large = .8f;
        if (Time.Now >= shoneAt && Time.Now - shoneAt < rest)
            return small;
        shoneAt = Time.Now;
        return large;
    }

    /// <summary>Everybody strikes a giant, who would be white and in pain all the time.</summary>
    internal bool IsGiant => MainRenderer!.Place.WorldScale.Y / Prominence > FightSize * 1.1f;

    /// <summary>Lets a giant show now and then that he is hurt.</summary>
    void Wince(float weight)
    {
        const float rest = 5;
        if (!IsGiant || Time.Now - wincedAt < rest || HighLightCamera.Shows(this))
            return;
        wincedAt = Time.Now;
        Feel("hurt", .2f + .3f * weight);
    }

    void Blink(float weight)
    {
        const float giant = .4f;
        var strength = IsGiant ? giant : 1;
        foreach (var material in _hurtMat)
            material.Set("_Blow", (.2f + .25f * weight) * strength);
        if (double.IsInfinity(blinkEnd))
            worn = MainRenderer!.SharedMaterials;
        SetAsBlink();
        blinkEnd = Time.Now + .03f + .03f * weight;
    }

    void EndBlink()
    {
        blinkEnd = double.PositiveInfinity;
        // A skill may have changed the look meanwhile.
        if (MainRenderer && ReferenceEquals(MainRenderer.SharedMaterials, _hurtMat))
            MainRenderer.SharedMaterials = worn;
    }

    /// <summary>Only the shown pose stands still, so that the fight goes on as if nothing had happened.</summary>
    void Stop(float weight)
    {
        if (MainRenderer is Figure figure && figure && figure.Held <= LongestStop)
            figure.Held = .03f + .07f * weight;
    }

    /// <summary>Ends the long stop in a blow that stands out, so that he is seen in what he does now.</summary>
    internal void LetGo()
    {
        LeadingBlow.End(this);
        if (MainRenderer is Figure figure && figure)
        {
            figure.Held = Math.Min(figure.Held, LongestStop);
            figure.EndAct();
            if (figure.Object.Get<BlowWave>() is { } wave)
                wave.EndStay();
        }
        recoil?.EndStay();
    }

    const float LongestStop = .1f;

    internal static void ShakeView(float weight)
    {
        const float rest = .4f;
        if (Time.RealNow - shakenAt < rest || GameManager.ins.gameModeBase.IsQuiet)
            return;
        shakenAt = Time.RealNow;
        CameraShake.ShakeAll(4, new(1, 1), Vector3.Zero, .07f * weight, 45, .35f, gameTime: false);
    }

    public void Enable() { }
}
