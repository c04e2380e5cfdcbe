namespace Game;

/// <summary>How a fighter is seen: where and how large, and what his body does in a fight.</summary>
[EvenSteps(false)]
public partial class CharacterRenderer : CharacterCom
{
    /// <summary>How much larger than life fighters are shown. Their reach stays the same.</summary>
    internal const float FightSize = 1.2f;

    static readonly Color ours = new(.1f, .62f, 1), led = new(.2f, 1, .3f), theirs = new(1, .2f, .12f), guests = new(.4f, .38f, .42f), glint = new(1, .95f, .72f);
    static readonly SceneObject? ward = UResources.Load<SceneObject>("effect/ward"), clash = UResources.Load<SceneObject>("effect/clash"),
        shine = UResources.Load<SceneObject>("effect/shine");
    static double shakenAt;

    /// <summary>The width of the line round a body, and how thin and how colourful it is on those who only watch a blow.</summary>
    const float Line = 1, Thin = .7f, Watching = .7f;
    static readonly Color ink = new(.09f, .06f, .12f);

    public float ShakeFactor = 1;

    /// <summary>The node that carries the body. Other components scale and move it.</summary>
    public Place? BodyScale;

    /// <summary>Scripts may still name it. Nothing reads it.</summary>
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

    void PlaceShown()
    {
        if (Shown)
            Shown.Position = transform.Position + Aside;
    }

    /// <summary>The ground under his body, also while he lunges or flies back.</summary>
    internal Vector3 Standing => MainRenderer is Figure figure ? figure.Standing : transform.Position + Aside;

    /// <summary>Whether one has seen him fall. The rules may have slain him before, and only then the controls say so.</summary>
    internal bool HasFallen => !characterHealth.isAlive && FightShow.instance?.Director.ActorOf(this) is not { HasFallen: false };

    /// <summary>Shows an effect where he stands.</summary>
    internal void ShowAtFeet(SceneObject? effect, bool follows = false)
    {
        if (!effect)
            return;
        var shown = Pool.SpawnEffect(effect, Standing, Quaternion.Identity);
        if (follows && shown.Get<SkillFollowTargetMountPointPos>() is { } follower)
            follower.Target = this;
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

    /// <summary>Where one sees him look, in degrees, whichever way he looks for the rules.</summary>
    internal float Turn
    {
        get;
        set
        {
            field = value;
            if (Shown)
                Shown.Angles = new(0, value, 0);
        }
    }

    /// <summary>Whether one sees him although he doesn't fight yet. Until then nothing but his looks is awake.</summary>
    internal bool IsWaiting => Shown && !Shown.Parent;

    internal void ShowWaiting()
    {
        InitTexture();
        Shown!.Parent = null;
    }

    /// <summary>Gives him back his looks as soon as he fights.</summary>
    internal void Wake()
    {
        if (IsWaiting && Object.ActiveInTree)
            Shown!.Parent = transform;
    }

    protected override void OnDestroyed()
    {
        if (IsWaiting)
            Shown!.Object.Destroy();
    }

    /// <summary>The resting position of <see cref="BodyScale"/>.</summary>
    public Vector3 OriginBodyPos { get; private set; }

    /// <summary>Some skills hide these when their user dies.</summary>
    public Renderer[] ShouldHideOnDeath = [];
    public Place[] Weapons = [];
    public SceneObject[] WeaponParties = [];
    public Renderer? WeaponRenderer, ViceWeaponRenderer, MainRenderer;

    internal void HideOnDeath()
    {
        foreach (var part in ShouldHideOnDeath)
            part.Active = false;
    }

    double blinkEnd = double.PositiveInfinity, glintEnd = double.PositiveInfinity;

    /// <summary>The line round his body when no blow lights it up.</summary>
    (Color Color, float Width) line;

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

    /// <summary>How broad he is for his height, where 1 is a normal fighter.</summary>
    internal float Breadth => MainRenderer is Figure { Look.Breadth: var breadth } ? breadth : 1;

    /// <summary>Where others look who look at him.</summary>
    internal Place Face => characterHealth.hud is var hud && hud ? hud.face : MainRenderer!.Place;

    /// <summary>How large he is shown among figures of his height.</summary>
    internal float Size => MathF.Abs(MainRenderer!.Place.WorldScale.Y) / Growth;

    /// <summary>Whether one doesn't see him fight, because he isn't in the picture or still waits.</summary>
    internal bool IsUnseen => Shown && (IsWaiting || !Shown.Object.ActiveInTree);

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
    }

    /// <summary>Enlarges the fighter and draws his outline and the ring under his feet in the colour of his side.</summary>
    public void JoinFight(bool isOurs)
    {
        ShowSide(isOurs ? ours : theirs);
        if (BodyScale)
            BodyScale.LocalScale *= FightSize;
        characterState.animator.Replace("stand", AnimationClip.Find("guard"));
        FightShow.instance?.Director.Arrivals.Join(this);
    }

    /// <summary>Lets a fighter of another player join the own team, whose heroes stay larger.</summary>
    internal void JoinAsGuest()
    {
        const float size = .86f;
        ShowSide(guests);
        if (BodyScale)
            BodyScale.LocalScale *= size;
    }

    FootMark? Mark => MainRenderer ? MainRenderer.Object.Get<FootMark>() : null;

    public void Enable() { }
}
