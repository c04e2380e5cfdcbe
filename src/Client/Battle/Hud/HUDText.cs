using GameUI;

namespace Game;

/// <summary>A number or a few words that float over a fighter on the HUD layer, animated by curves and then pooled.</summary>
public class HUDText : Component
{
    /// <summary>With one the text travels with its target, and the offset curves have no effect.</summary>
    public UIFollowTarget? followTargetCom;
    public Text txtHUD;
    public Group groText;
    public TweenGroupAlpha? tweText;

    /// <summary>The text stays, as it would look at the end of its life, until its owner removes it.</summary>
    public bool dontHide;

    /// <summary>The text belongs to a menu scene: it is neither animated nor removed.</summary>
    public bool isMenu;

    /// <summary>The text is left out where it would hide a face or another text, and while there are many others.</summary>
    public bool givesWay;

    /// <summary>The text names a skill.</summary>
    public bool isSkillName;

    /// <summary>The lifetime in seconds; the curves run over it from 0 to 1.</summary>
    public float time = .8f;
    public Curve alphaCurve = Curve.Linear(0, 1, 1, 1);
    public Curve scaleCurve = Curve.Linear(0, 1, 1, 1);
    public Curve offsetYCurve = Curve.Linear(0, 0, 1, 0);
    public Curve offsetXCurve = Curve.Linear(0, 0, 1, 0);

    /// <summary>Whose number this is. Null for words, and once the text is back in its pool.</summary>
    internal HUDTally? Tally { get; private set; }

    /// <summary>Whether this is the number of the leading blow, which is never left out.</summary>
    internal bool Leads { get; private set; }

    /// <summary>Whether it isn't hidden to leave something else free.</summary>
    internal bool IsSeen => groText.Alpha > 0;

    /// <summary>What the text takes on its whole way, and the height of its words over the lower edge of that.</summary>
    Vector2 size;
    float middle;

    /// <summary>The head at which the text has sprung up, the point that it keeps to, and the way from there to the middle of its room.</summary>
    Place? head;
    CharacterHealth? owner;
    Vector3 spot;
    Vector2 way;

    /// <summary>The share of its size that the text has where it stands.</summary>
    float fit;

    /// <summary>The seconds since it last popped up.</summary>
    float popped;

    protected float timer;
    protected float originX;
    protected float originY;

    /// <summary>Where the text stands at its fighter, and what it takes of the layer.</summary>
    internal HUDSpace.Spot Spot { get; set; }
    internal Rect Room { get; set; }

    /// <summary>How far the text may shrink to lie on a body. On television it is read from afar.</summary>
    internal float LeastFit
    {
        get
        {
            const float least = .56f, readable = 26;
            return App.Television ? Math.Clamp(readable / txtHUD.Size, least, 1) : least;
        }
    }

    public static bool IsLayerShown => UI.Ins && UI.HUD.Object.ActiveInTree;

    /// <inheritdoc cref="ModHUD.Controls"/>
    internal static List<Rect> Controls => UI.HUD.Controls;

    /// <inheritdoc cref="ModHUD.ControlsOnStage"/>
    internal static List<Rect> ControlsOnStage => UI.HUD.ControlsOnStage;

    /// <summary>Whether a talk covers this part of the layer.</summary>
    internal static bool IsUnderTalk(Rect room) => StoryGuideDialog.Ins is var talk && talk && talk.Covers(UI.HUD.Place, room);

    /// <summary>Returns null while the HUD layer is hidden.</summary>
    public static HUDText? SpawnHUDText(SceneObject hud)
    {
        if (!IsLayerShown)
            return null;
        var spawned = Pool.SpawnHUD(hud, UI.HUD.Place);
        spawned.Place.LocalScale = Vector3.Zero;
        return spawned.Get<HUDText>();
    }

    /// <summary>Shows the template's own words.</summary>
    public static void Spawn(SceneObject hud, Place target)
    {
        if (SpawnHUDText(hud) is var shown && shown)
            shown.OnHUDTextSpawned(target, shown.txtHUD.Value);
    }

    public static void Spawn(SceneObject hud, Place target, string text)
    {
        if (SpawnHUDText(hud) is var shown && shown)
            shown.OnHUDTextSpawned(target, text);
    }

    public static SceneObject? Spawn(SceneObject hud, Place target, string text, Color color)
    {
        var shown = SpawnHUDText(hud);
        if (!shown)
            return null;
        shown.OnHUDTextSpawned(target, text, color);
        return shown.Object;
    }

    /// <summary>Names a skill, unless something else can be read now. When whole teams cast at once, all names together tell nothing.</summary>
    public static void SpawnSkillName(SceneObject hud, Place target, string name)
    {
        if (HUDSpace.IsSilent && !HighLightCamera.IsTaken)
            Spawn(hud, target, name);
    }

    public static void SpawnGreatName(SceneObject hud, CharacterCom caster, string name)
    {
        if (IsLayerShown)
            Pool.SpawnHUD(hud, UI.HUD.Place).Get<GreatName>()!.Write(name, caster, HighLightCamera.HidesControls ? ControlsOnStage : Controls);
    }

    /// <summary>Shows a number that its tally may count on.</summary>
    internal static HUDText? Spawn(SceneObject hud, Place target, string number, int size, bool leads, bool givesWay, HUDTally tally, float after)
    {
        var shown = SpawnHUDText(hud);
        if (!shown)
            return null;
        (shown.Tally, shown.Leads) = (tally, leads);
        shown.SetSize(size);
        shown.givesWay = givesWay;
        shown.timer = -after;
        shown.OnHUDTextSpawned(target, number);
        return shown;
    }

    /// <summary>Lets a larger number pop in the place of the present one.</summary>
    internal void CountOn(string number, int size)
    {
        txtHUD.Value = number;
        SetSize(Math.Max(size, txtHUD.Size));
        var before = this.size;
        Measure();
        way += Away * (this.size - before) * (fit / 2);
        popped = 0;
    }

    /// <summary>A small number has a thin line round it, or its figures would run together.</summary>
    void SetSize(int size)
    {
        const float line = .12f;
        txtHUD.Size = size;
        if (txtHUD.Object.Get<Outline>() is var outline && outline)
            outline.Width = MathF.Round(size * line);
    }

    public static void SpawnBuff(CharacterCom character, string text) => Over(character, GameObjectManager.Ins.hud_buff_prefab, text);
    public static void SpawnDeBuff(CharacterCom character, string text) => Over(character, GameObjectManager.Ins.hud_debuff_prefab, text);

    /// <summary>What strikes a whole team is said once; the marks on each fighter tell the rest.</summary>
    static void Over(CharacterCom character, SceneObject? hud, string text)
    {
        if (character.characterHealth.hud && !HUDSpace.Says(text))
            character.characterHealth.hud.Say(hud, text);
    }

    public virtual void OnHUDTextSpawned(Place target)
    {
        if (followTargetCom)
            followTargetCom.target = target;
        UIFollowTarget.SetToUIPos(target, Place);
        head = null;
        originX = Place.LocalPosition.X;
        originY = Place.LocalPosition.Y;
        if (isMenu)
            Place.LocalScale = Vector3.One;
    }

    /// <summary>Keeps its place at its fighter, wherever he dashes or is thrown.</summary>
    void Follow(Place head)
    {
        const float pace = 30, gliding = 14;
        spot = Maths.Blend(spot, head.Position, Math.Min(pace * Time.RealDelta, 1));
        var (side, taken) = (Spot, size * fit);
        if (HUDSpace.Follow(this, head, taken) is { } room)
        {
            var wanted = room.Center - Seen(head.Position);
            way = side == Spot ? Maths.Blend(way, wanted, Math.Min(gliding * Time.RealDelta, 1)) : wanted; // It would glide over his face.
        }
        var at = Seen(spot) + way;
        Room = HUDSpace.Inside(HUDSpace.BesideControls(HUDSpace.OverNames(new(at.X - taken.X / 2, at.Y - taken.Y / 2, taken.X, taken.Y)), Controls));
    }

    bool IsOverFallen => head && head.Object.Layer == LayerManager.GetLayerIndex(LayerManager.ins.dead);

    /// <summary>The sides to which the text grows, so that it doesn't grow over the head beside it.</summary>
    Vector2 Away => Spot switch
    {
        HUDSpace.Spot.Over or HUDSpace.Spot.Higher => new(0, 1),
        HUDSpace.Spot.OverRight => new(1, 1),
        HUDSpace.Spot.OverLeft => new(-1, 1),
        HUDSpace.Spot.Right => new(1, 1),
        HUDSpace.Spot.Left => new(-1, 1),
        _ => default,
    };

    static Vector2 Seen(Vector3 spot)
    {
        var camera = Camera.Main;
        if (!camera)
            return Vector2.Zero;
        var seen = camera.WorldToViewport(spot);
        return new((seen.X - .5f) * App.Width, (seen.Y - .5f) * App.Height);
    }

    public void OnHUDTextSpawned(Place target, string text)
    {
        OnHUDTextSpawned(target);
        txtHUD.Value = text;
        if (!followTargetCom && !isMenu && !dontHide)
            GoTo(target);
    }

    public void OnHUDTextSpawned(Place target, string text, Color color)
    {
        OnHUDTextSpawned(target, text);
        txtHUD.Color = color;
    }

    /// <summary>Takes a place at the fighter, or leaves if there is none for a text like this.</summary>
    void GoTo(Place target)
    {
        Measure();
        if (HUDSpace.Reserve(this, target, size, Controls) is not { } room)
        {
            Pool.ReleaseHUD(Object);
            return;
        }
        (head, spot, fit) = (target, target.Position, room.Width / size.X);
        owner = target.Object.GetAbove<CharacterCom>(hidden: true)!.c.characterHealth;
        way = room.Center - Seen(spot);
    }

    /// <summary>A badge over a number belongs to its rectangle.</summary>
    void Measure()
    {
        const float line = .42f, apart = 16;
        middle = txtHUD.Size * line;
        size = new(txtHUD.PreferredWidth + apart, middle + offsetYCurve.At(1) - offsetYCurve.At(0) + Math.Max(Object.Rect!.Height / 2, middle));
    }

    public void FadeIn()
    {
        if (!tweText)
            return;
        tweText.Reset();
        tweText.Play();
    }

    public void FadeOut()
    {
        if (tweText)
            tweText.Play(false);
    }

    protected override void OnEnabled() => timer = popped = 0;

    /// <summary>A text that was hidden with its layer is out of date when the layer shows again.</summary>
    protected override void OnDisabled()
    {
        HUDSpace.Release(this);
        (Tally, Leads) = (null, false);
        (head, owner) = (null, null);
        if (Object.Active && !dontHide)
            CallLater(EndHidden, 0);
    }

    void EndHidden()
    {
        if (Object.Active && !isMenu)
            Pool.ReleaseHUD(Object);
    }

    protected override void OnFrame()
    {
        if (isMenu)
            return;
        if (dontHide)
            Show(1, 1);
        else
            Advance(1);
    }

    /// <param name="sideways">A factor for the horizontal offset.</param>
    protected void Advance(float sideways)
    {
        const float hurry = 5, brief = 1.5f;
        if (head)
        {
            Follow(head);
            if (HighLightCamera.IsTaken && Tally is not { IsOfStage: true })
            {
                Pool.ReleaseHUD(Object);
                return;
            }
            if (HighLightCamera.IsFaceUnder(Room) || HUDSpace.HidesThing(Room))
            {
                groText.Alpha = 0;
                return;
            }
        }
        if (timer < 0)
        {
            (timer, groText.Alpha) = (timer + Time.Delta, 0);
            return;
        }
        // Beside a large number small ones only disturb.
        var isMinor = Tally is not null && !Leads && txtHUD.Size < HUDSpace.Large && HUDSpace.HasLargeNumber(Tally, HUDSpace.Large);
        // The team marches over the ground on which he fell, where the text would seem one of its own.
        var passed = Tally is null ? Time.Delta : Time.Scale == 0 ? 0 : Time.RealDelta; // A number is read as fast in a slow moment as in a hasty fight.
        popped += passed;
        timer += passed * (IsOverFallen && MarchMode.IsMarching ? hurry : isMinor ? hurry / 2 : givesWay ? brief : 1);
        if (time <= timer || isSkillName && IsOverFallen || head && owner!.HasFaded)
            Pool.ReleaseHUD(Object);
        else
            Show(timer / time, sideways);
    }

    /// <summary>What its words cover in this frame.</summary>
    internal Rect Drawn
    {
        get
        {
            if (groText.Alpha == 0)
                return default;
            var (scale, at) = (Place.LocalScale.Y, Place.LocalPosition);
            var taken = new Vector2(txtHUD.PreferredWidth, txtHUD.Size) * scale;
            return new(at.X - taken.X / 2, at.Y - taken.Y / 2, taken.X, taken.Y);
        }
    }

    /// <summary>Moves the text for this frame. It isn't drawn where that leads it out of the picture or too far from its fighter.</summary>
    internal void Evade(Vector2 way)
    {
        Place.LocalPosition += new Vector3(way.X, way.Y);
        if (way.Length > Math.Max(txtHUD.Size * 2, txtHUD.PreferredWidth) || !HUDSpace.IsFree(Drawn, Controls) || HUDSpace.CrossesOlder(this))
            groText.Alpha = 0;
    }

    /// <summary>What it takes while it pops up, away from its fighter.</summary>
    Rect Grown(float scale)
    {
        var (more, away) = (Room.Size * (scale - 1), Away);
        return new(Room.X - more.X * (1 - away.X) / 2, Room.Y - more.Y * (1 - away.Y) / 2, Room.Width + more.X, Room.Height + more.Y);
    }

    void Show(float age, float sideways)
    {
        const float settled = .3f;
        groText.Alpha = alphaCurve.At(age);
        var at = new Vector2(originX + offsetXCurve.At(age) * sideways, originY + offsetYCurve.At(age));
        var scale = scaleCurve.At(popped < settled * time ? popped / time : age);
        if (head && scale > 1 && Grown(scale) is var grown && (!HUDSpace.IsFree(grown, Controls) || HUDSpace.IsOnFace(grown, owner!.c)))
            scale = 1;
        if (head)
            at = new Vector2(Room.Center.X + offsetXCurve.At(age) * sideways, Room.Y + fit * (middle + offsetYCurve.At(age) - offsetYCurve.At(0)))
                + Away * new Vector2(size.X / 2, middle) * (fit * Math.Max(0, scale - 1));
        Place.LocalScale = Vector3.One * (scale * fit);
        Place.LocalPosition = new(at.X, at.Y);
        if (head && HUDSpace.CrossesOlder(this)) // Their fighters may have come together.
            groText.Alpha = 0;
    }
}
