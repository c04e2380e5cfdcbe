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

    /// <summary>The width that is kept free of other texts, and the height.</summary>
    float room, roomHeight;

    /// <summary>The head over which the text floats, the point that follows it, and where that was seen at the beginning.</summary>
    Place? head;
    Vector3 spot;
    Vector2 seenAt;

    /// <summary>How far the text goes aside from faces, and how far it has come.</summary>
    Vector2 aside, beside;

    protected float timer;
    protected float originX;
    protected float originY;

    /// <summary>How far the text has moved in the picture since it began, apart from rising.</summary>
    internal Vector2 Drift { get; private set; }

    /// <summary>Whether the text is on its way over a face, or its words over a name, as when its fighter leaps past others. It is hidden for that moment.</summary>
    internal bool IsInTheWay { get; set; }

    public static bool IsLayerShown => UI.Ins && UI.HUD.Object.ActiveInTree;

    /// <inheritdoc cref="ModHUD.Controls"/>
    internal static List<Rect> Controls => UI.HUD.Controls;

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

    /// <summary>Names a skill, unless the name of another can be read now. When whole teams cast at once, all names together tell nothing.</summary>
    public static void SpawnSkillName(SceneObject hud, Place target, string name)
    {
        if (!HUDSpace.HasSkillName && !HighLightCamera.IsTaken)
            Spawn(hud, target, name);
    }

    public static void SpawnGreatName(SceneObject hud, CharacterCom caster, string name)
    {
        if (IsLayerShown)
            Pool.SpawnHUD(hud, UI.HUD.Place).Get<GreatName>()!.Write(name, caster, Controls);
    }

    /// <summary>Shows a number that its tally may count on.</summary>
    internal static HUDText? Spawn(SceneObject hud, Place target, string number, int size, bool givesWay, HUDTally tally)
    {
        var shown = SpawnHUDText(hud);
        if (!shown)
            return null;
        shown.Tally = tally;
        shown.SetSize(size);
        shown.givesWay = givesWay;
        shown.OnHUDTextSpawned(target, number);
        return shown;
    }

    /// <summary>Lets a larger number pop in the place of the present one.</summary>
    internal void CountOn(string number, int size)
    {
        txtHUD.Value = number;
        SetSize(Math.Max(Math.Min(size, (int)roomHeight), txtHUD.Size));
        if (txtHUD.PreferredWidth > room)
            SetSize((int)(txtHUD.Size * room / txtHUD.PreferredWidth));
        timer = 0;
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
        head = target;
        spot = target.Position;
        seenAt = Seen(spot);
        Drift = aside = beside = Vector2.Zero;
        IsInTheWay = false;
        originX = Place.LocalPosition.X;
        originY = Place.LocalPosition.Y;
        if (isMenu)
            Place.LocalScale = Vector3.One;
    }

    /// <summary>
    /// Goes along with the head, though not with each of its jerks, also when a blow throws the fighter away: where he stood, it would seem
    /// another's. It leaves faces that come under it, and leaps past another text if need be. What was held up by another text or a control comes after him as soon as it can.
    /// </summary>
    void Move()
    {
        const float pace = 12, leaving = 16, fresh = .05f;
        const int rest = 3;
        if (head)
            spot = Maths.Blend(spot, head.Position, pace * Time.Delta);
        var way = Seen(spot) - seenAt;
        if (Time.Frame % rest == 0 || timer < fresh) // Its fighter may be leaping as it comes.
            aside = HUDSpace.OffHeads(this, head, way, aside, Controls);
        beside = Maths.Blend(beside, aside, leaving * Time.RealDelta);
        if (!HUDSpace.CanDrift(this, way + beside, Controls))
            beside = aside != beside && HUDSpace.CanDrift(this, way + aside, Controls) ? aside : Drift - way;
        Drift = way + beside;
    }

    bool IsOverFallen => head && head.Object.Layer == LayerManager.GetLayerIndex(LayerManager.ins.dead);

    static Vector2 Seen(Vector3 spot)
    {
        var camera = Camera.Main;
        if (!camera)
            return Vector2.Zero;
        var seen = camera.WorldToViewport(spot);
        return new(seen.X * App.Width, seen.Y * App.Height);
    }

    public void OnHUDTextSpawned(Place target, string text)
    {
        OnHUDTextSpawned(target);
        txtHUD.Value = text;
        if (!followTargetCom && !isMenu && !dontHide)
            StepAside(target);
    }

    public void OnHUDTextSpawned(Place target, string text, Color color)
    {
        OnHUDTextSpawned(target, text);
        txtHUD.Color = color;
    }

    /// <summary>Moves the text's start to where its whole way covers neither another text nor a face.</summary>
    void StepAside(Place target)
    {
        var start = offsetYCurve.At(0);
        var height = Object.Rect!.Height;
        var width = Math.Max(txtHUD.PreferredWidth, Object.Rect.Width);
        if (Tally is not null)
        {
            // A number grows as it counts on.
            width *= 1.25f;
            height = Math.Max(height, txtHUD.Size + 22);
        }
        (room, roomHeight) = (width, height);
        var way = new Rect(originX - width / 2, originY + start - height / 2, width, height + offsetYCurve.At(1) - start);
        if (HUDSpace.Reserve(this, target, way, Controls) is not { } free)
        {
            Pool.ReleaseHUD(Object);
            return;
        }
        originX += free.X - way.X;
        originY += free.Y - way.Y;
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

    protected override void OnEnabled() => timer = 0;

    /// <summary>A text that was hidden with its layer is out of date when the layer shows again.</summary>
    protected override void OnDisabled()
    {
        HUDSpace.Release(this);
        Tally = null;
        head = null;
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
        const float hurry = 5;
        if (HighLightCamera.IsFaceUnder(new(Place.LocalPosition.X - room / 2, Place.LocalPosition.Y - txtHUD.Size / 2f, room, txtHUD.Size)))
        {
            groText.Alpha = 0;
            return;
        }
        // The team marches over the ground on which he fell, where the text would seem one of its own.
        timer += IsOverFallen && MarchMode.IsMarching ? Time.Delta * hurry : Time.Delta;
        if (time <= timer || isSkillName && IsOverFallen)
            Pool.ReleaseHUD(Object);
        else
            Show(timer / time, sideways);
    }

    void Show(float age, float sideways)
    {
        Place.LocalScale = Vector3.One * scaleCurve.At(age);
        Move();
        groText.Alpha = IsInTheWay ? 0 : alphaCurve.At(age);
        Place.LocalPosition = new(originX + Drift.X + offsetXCurve.At(age) * sideways, originY + Drift.Y + offsetYCurve.At(age));
    }
}
