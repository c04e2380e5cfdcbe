namespace Game;

/// <summary>How a fighter is seen: where and how large, and what his body does in a fight.</summary>
[EvenSteps(false)]
public partial class CharacterRenderer : CharacterCom
{
    /// <summary>How much larger than life fighters are shown. Their reach stays the same.</summary>
    internal const float FightSize = 1.2f;

    /// <summary>How fast a fighter's steps become short again when he has struck, in steps a second.</summary>
    const float Landing = 20;

    static readonly Color ours = new(.1f, .62f, 1), led = new(.2f, 1, .3f), theirs = new(1, .2f, .12f), guests = new(.4f, .38f, .42f), glint = new(1, .95f, .72f);
    static readonly SceneObject? ward = UResources.Load<SceneObject>("effect/ward"), clash = UResources.Load<SceneObject>("effect/clash"),
        star = UResources.Load<SceneObject>("effect/blow-all"),
        landing = UResources.Load<SceneObject>("effect/landing"), dent = UResources.Load<SceneObject>("effect/dent"), shine = UResources.Load<SceneObject>("effect/shine");
    static readonly Color inner = new(1, .62f, .16f, .34f);
    static double shakenAt;

    /// <summary>When a blow was last shown in a fight in which none leads.</summary>
    static double shownAt = double.NegativeInfinity;

    /// <summary>The width of the line round a body, and how thin and how colourful it is on those who only watch a blow.</summary>
    const float Line = 1, Thin = .7f, Watching = .7f;
    static readonly Color ink = new(.09f, .06f, .12f);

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

    /// <summary>Lets him stand or fall on the ground where he has dashed, because nothing takes him back.</summary>
    internal void StayWhereSeen()
    {
        (Aside, Dashed) = (Aside + Dashed with { Y = 0 }, default);
        StandOnGround(true);
    }

    /// <summary>How far he is seen beside his way, so that he hides nobody and is seen himself.</summary>
    internal Vector3 Sidestep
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
            Shown.Position = transform.Position + Aside + Dashed + Sidestep;
    }

    /// <summary>The ground under his body, also while he lunges or flies back.</summary>
    internal Vector3 Standing => MainRenderer is Figure figure ? figure.Standing : transform.Position + Aside;

    /// <summary>Whether others leave room for him where he is seen. A newcomer has none yet.</summary>
    internal bool HasRoom { get; set; }

    /// <summary>Whether he has been felled, but isn't seen falling yet.</summary>
    internal bool StandsOn { get; set; }

    /// <summary>With whom he exchanges the blow that all watch. Both look at each other, whomever else they strike.</summary>
    internal CharacterRenderer? Rival => LeadingBlow.Of(this) is { } blow ? blow.Striker == this ? blow.Struck : blow.Striker : null;

    /// <summary>Whom he is seen fighting.</summary>
    internal CharacterRenderer? Opponent
    {
        get
        {
            var target = Rival is var rival && rival ? rival : characterAttack.attackTarget is var other && other ? other!.characterRenderer : null;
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
                Shown.LocalScale = Vector3.One * value;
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

    Recoil? recoil;

    /// <summary>The pace at which a blow or a hop of his own drives him from his place, and the share of it that ends in a second.</summary>
    Vector3 shove;
    const float ShoveEnds = 11;

    /// <summary>Who has struck him hard, and until when he looks there.</summary>
    CharacterRenderer? hurtBy;
    double hurtUntil;

    double struckAt = double.NegativeInfinity, answeredAt = double.NegativeInfinity, wincedAt = double.NegativeInfinity;
    float struckWith;
    double blinkEnd = double.PositiveInfinity, glintEnd = double.PositiveInfinity;

    /// <summary>The line round his body when no blow lights it up.</summary>
    (Color Color, float Width) line;

    /// <summary>How far the colour of his side stands out on him, from 0 to 1.</summary>
    float emphasis;

    /// <summary>Whether he falls in the fight's last blow.</summary>
    internal bool FallsLast { get; private set; }

    /// <summary>What the body wore before it flashed.</summary>
    Material[] worn = [];

    /// <summary>Whether he fights for the player, also in another player's team.</summary>
    internal bool IsOurs => characterState.union == CharacterUnion.Union_2;

    /// <summary>The colour of the fighter's side, once he has joined a fight.</summary>
    public Color? Side { get; private set; }

    /// <summary>How tall he is seen, where 1 is a fighter of normal height.</summary>
    internal float Stature => Size * (MainRenderer is Figure { Look.Height: var height } ? height : 1);

    /// <summary>How high he reaches with all that he wears on his head, for a stature of 1.</summary>
    internal float Crown => MainRenderer is Figure figure ? figure.Crown : Figure.BareCrown;

    /// <summary>Half his width with all that he wears, for a stature of 1.</summary>
    internal float HalfWidth => MainRenderer is Figure figure ? figure.HalfWidth : .3f;

    /// <summary>How broad he is for his height, where 1 is a normal fighter.</summary>
    internal float Breadth => MainRenderer is Figure { Look.Breadth: var breadth } ? breadth : 1;

    /// <summary>How large he is shown among figures of his height.</summary>
    internal float Size => MathF.Abs(MainRenderer!.Place.WorldScale.Y) / Growth;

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

    protected override void OnFrame()
    {
        EndPassingLooks();
        if (Time.Now >= blinkEnd)
            EndBlink();
        if (!double.IsInfinity(glintEnd))
            FollowGlint();
        if (FightShow.instance is { })
            return;
        if (FallsLast)
            ShowLastFall();
        recoil?.Advance();
        if (!characterHealth.isAlive)
            Leap(Vector3.Zero, Time.Delta);
        entrance?.Advance(Time.Delta);
        if (Side is { } side && characterHealth.isAlive)
            Emphasise(side);
        if (Side.HasValue && MainRenderer is Figure figure && figure)
            LiveIn(figure);
    }

    /// <summary>Face and body follow the fight: eyes on the target, and whose life runs low is worried and stoops, breathing heavily.</summary>
    void LiveIn(Figure figure)
    {
        const float stooping = 2;
        var isWeak = characterHealth.isAlive && characterHealth.HP < LifeAlarm.Low * characterHealth.HPMax;
        var stoops = isWeak && !IsGiant && !GameManager.ins.IsEnding && !characterState.IsCurrentState(CharacterFSM.State.Skill);
        figure.Weariness = Maths.MoveTowards(figure.Weariness, stoops ? 1 : 0, stooping * Time.RealDelta);
        var target = Opponent;
        var fights = characterHealth.isAlive && Time.Now >= RejoicesUntil;
        if (!target && fights && CharacterManager.Ins.FindNearstEneny(this) is var nearest && nearest)
            target = nearest!.characterRenderer;
        figure.Watched = fights && Watched(target) is var watched && watched ? watched!.Face : null;
        // Whom a blow throws back, points his weapon at nobody. It would stick in the striker.
        var reels = figure.Blow != Vector3.Zero && !LeadingBlow.IsLedBy(this);
        figure.Victim = target && !IsGiant && !reels ? target!.MainRenderer as Figure : null;
        KeepWeaponFrom(figure, reels ? null : target);
        if (characterState.IsCurrentState(CharacterFSM.State.Skill) && Time.RealNow >= castsUntil)
            LetGo();
        // Only swings are lunges. Great skills have their own steps and leaps.
        if (!characterState.IsCurrentState(CharacterFSM.State.Attack))
            figure.Stride = Maths.MoveTowards(figure.Stride, Math.Min(figure.Stride, 1), Landing * Time.Delta);
        if (!IsGiant)
            figure.Calm = Maths.MoveTowards(figure.Calm, StandsBack || IsReady && characterAttack.RestsAfterCombo ? 1 : 0, Time.Delta / Composing);
        var fight = Facing.FightBeside(this);
        (figure.Waits, figure.Fight) = (IsReady, Strikes ? null : fight);
        figure.Openness = fight.HasValue ? 1 : LeadingBlow.Shows(this) ? InBlow : null;
        if (figure.Strikes && !LeadingBlow.IsStruckBy(this))
            figure.EndAct(); // He has lost his turn.
        Wince(figure);
        SeekTurn();
        FollowLight(figure);
        FollowThrown();
        figure.IsStiff = !characterHealth.isAlive && !StandsOn;
        figure.IsComposed = characterHealth.isAlive && LeadingBlow.Applies && !IsGiant && !HighLightCamera.Shows(this)
            && (characterState.IsCurrentState(CharacterFSM.State.Attack) || characterState.IsCurrentState(CharacterFSM.State.Skill));
        figure.Expression = StandsOn ? "ready" : !characterHealth.isAlive ? "fallen" : Struggle ?? (isWeak ? "worried" : "ready");
    }

    /// <summary>How far the body of who strikes or is struck among many turns back to the viewer. Who waits turns all the way.</summary>
    const float InBlow = .85f;

    /// <summary>In how many seconds he takes up his stance again after a blow.</summary>
    const float Composing = .2f;

    /// <summary>Whether he leaves the picture to a great skill, whatever he does meanwhile.</summary>
    bool StandsBack => HighLightCamera.IsTaken && characterHealth.isAlive && !GameManager.ins.IsEnding && !HighLightCamera.Shows(this)
        && !LeadingBlow.Shows(this) && Time.RealNow >= castsUntil;

    /// <summary>Whether a blow or a skill that all watch has taken him from his place.</summary>
    internal bool IsSeenApart => LeadingBlow.Shows(this) || HighLightCamera.Shows(this) || HighLightCamera.IsTaken || GameManager.ins.IsEnding;

    /// <summary>Whether a blow or a skill of his own is under way, be it one that all watch or not.</summary>
    bool Strikes => characterState.IsCurrentState(CharacterFSM.State.Skill) || characterState.IsCurrentState(CharacterFSM.State.Attack) && !characterAttack.RestsAfterCombo;

    /// <summary>Whether he is ready for a blow, but in none, or for those who march to him. All stand still before a great skill.</summary>
    bool IsReady => characterHealth.isAlive && !IsGiant && !(GameManager.ins.NotInBattle && IsOurs) && !GameManager.ins.IsEnding && !HighLightCamera.IsTaken && !LeadingBlow.Shows(this)
        && Time.RealNow >= castsUntil && (characterAttack.RestsAfterCombo || characterState.IsCurrentState(CharacterFSM.State.Idle));

    /// <summary>Whether he only watches how others fight, also before a great skill.</summary>
    internal bool WatchesFight => characterHealth.isAlive && !IsGiant && !GameManager.ins.IsEnding && LeapsTo is null && !LeadingBlow.Shows(this)
        && !HighLightCamera.Shows(this) && Time.RealNow >= castsUntil && Side.HasValue;

    /// <summary>Enlarges the fighter and draws his outline and the ring under his feet in the colour of his side.</summary>
    public void JoinFight(bool isOurs)
    {
        ShowSide(isOurs ? ours : theirs);
        if (BodyScale)
            BodyScale.LocalScale *= FightSize;
        characterState.animator.Replace("stand", AnimationClip.Find("guard"));
        if (MainRenderer is Figure figure)
            (figure.Stance, figure.Swing) = (characterState.animator.ClipIn("stand"), Swing);
        characterHealth.doDeath += murderer =>
        {
            if (Mark is var mark && mark)
                mark.Active = false;
            DropSide();
            if (FightShow.instance is { })
                return;
            StopForGood(murderer.characterRenderer);
        };
        characterHealth.doCure += (_, curer) => curer.characterRenderer.OnHealing();
        FightShow.instance?.Join(this);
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
        PlaceShown(); // He is seen beside the spot round which he turns.
        Turn = FightFraming.IsFraming ? Maths.AngleBetween(transform.Angles.Y, before) : 0;
    }

    /// <summary>The <see cref="Turn"/> that shows him from the front, or up to so many degrees past it towards where he strikes.</summary>
    /// <param name="towards">The one that shows him looking there.</param>
    internal float TurnToViewer(float past, float towards = 0)
    {
        var away = Camera.Main is var camera && camera ? Maths.AngleBetween(camera.Place.Angles.Y + 180, transform.Angles.Y + towards) : 0;
        return towards + Math.Clamp(away, -past, past) - away;
    }

    /// <summary>Lets him stand bent and out of breath for a moment.</summary>
    /// <param name="strength">1 for a moment, more for longer.</param>
    internal void Tire(float strength = 1)
    {
        if (MainRenderer is Figure figure)
            figure.Weariness = strength;
    }

    FootMark? Mark => MainRenderer ? MainRenderer.Object.Get<FootMark>() : null;

    public void Enable() { }
}
