using GameUI;

namespace Game;

/// <summary>
/// A number or a few words that spring up over a fighter on the HUD layer, animated by curves and then pooled. They stand still over him, however he
/// nods and strikes.
/// </summary>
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

    /// <summary>The text is left out while there is anything else to read.</summary>
    public bool givesWay;

    /// <summary>The lifetime in seconds; the curves run over it from 0 to 1.</summary>
    public float time = .8f;
    public Curve alphaCurve = Curve.Linear(0, 1, 1, 1);
    public Curve scaleCurve = Curve.Linear(0, 1, 1, 1);
    public Curve offsetYCurve = Curve.Linear(0, 0, 1, 0);
    public Curve offsetXCurve = Curve.Linear(0, 0, 1, 0);

    /// <summary>How high a word is that stands over the number.</summary>
    public float Badge;

    /// <summary>Whose number this is. Null for words, and once the text is back in its pool.</summary>
    internal HUDTally? Tally { get; private set; }

    /// <summary>What the text covers of the layer on its way up.</summary>
    internal Rect Room { get; set; }

    protected float timer;
    protected float originX;
    protected float originY;

    /// <summary>The fighter with whom the text goes.</summary>
    internal DisplayHUD? Owner { get; private set; }

    /// <summary>The way to its room from where the layer shows him, at first and since it made way for others.</summary>
    Vector2 wanted, way;

    /// <summary>How often the view had cut when it took that place.</summary>
    int cuts;

    public static bool IsLayerShown => UI.Ins && UI.HUD.Object.ActiveInTree;

    /// <inheritdoc cref="ModHUD.Controls"/>
    internal static List<Rect> Controls => UI.HUD.Controls;

    /// <summary>Returns null while the HUD layer is hidden.</summary>
    public static HUDText? SpawnHUDText(SceneObject hud)
    {
        if (!IsLayerShown)
            return null;
        var spawned = Pool.SpawnHUD(hud, UI.HUD.Place);
        spawned.Place.LocalScale = Vector3.Zero;
        return spawned.Get<HUDText>();
    }

    /// <param name="text">Null for the template's own.</param>
    /// <returns>Whether one can read it.</returns>
    public static bool Spawn(SceneObject hud, Place target, string? text = null)
    {
        var shown = SpawnHUDText(hud);
        if (shown)
            shown.OnHUDTextSpawned(target, text ?? shown.txtHUD.Value);
        return shown && shown.Object.Active;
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
        if (HUDSpace.IsSilent)
            Spawn(hud, target, name);
    }

    public static void SpawnGreatName(SceneObject hud, CharacterCom caster, string name)
    {
        if (IsLayerShown)
            Pool.SpawnHUD(hud, UI.HUD.Place).Get<GreatName>()!.Write(name, caster);
    }

    /// <summary>Shows a number that its tally may count on.</summary>
    internal static HUDText? Spawn(SceneObject hud, Place target, string number, int size, HUDTally tally)
    {
        var shown = SpawnHUDText(hud);
        if (!shown)
            return null;
        shown.Tally = tally;
        shown.SetSize(size);
        shown.OnHUDTextSpawned(target, number);
        return shown;
    }

    /// <summary>Lets a larger number pop in the place of the present one.</summary>
    internal void CountOn(string number, int size)
    {
        txtHUD.Value = number;
        SetSize(Math.Max(size, txtHUD.Size));
        timer = 0;
    }

    /// <summary>A small number has a thin line round it, or its figures would run together.</summary>
    void SetSize(int size)
    {
        const float line = .12f, brief = .5f, heavy = .7f;
        time = size > DisplayHUD.Small ? heavy : brief;
        txtHUD.Size = size;
        if (txtHUD.Object.Get<Outline>() is var outline && outline)
            outline.Width = MathF.Round(size * line);
    }

    public static void SpawnBuff(CharacterCom character, string text) => Over(character, GameObjectManager.Ins.hud_buff_prefab, text);
    public static void SpawnDeBuff(CharacterCom character, string text) => Over(character, GameObjectManager.Ins.hud_debuff_prefab, text);

    /// <summary>
    /// What strikes a whole team is said once; the marks on each fighter tell the rest. Of whom the same blow has slain it isn't said, though he may still stand.
    /// </summary>
    static void Over(CharacterCom character, SceneObject? hud, string text)
    {
        if (character.characterHealth.isAlive && character.characterHealth.hud && !HUDSpace.Says(text))
            character.characterHealth.hud.Say(hud, text);
    }

    public virtual void OnHUDTextSpawned(Place target)
    {
        if (followTargetCom)
            followTargetCom.target = target;
        UIFollowTarget.SetToUIPos(target, Place);
        originX = Place.LocalPosition.X;
        originY = Place.LocalPosition.Y;
        if (isMenu)
            Place.LocalScale = Vector3.One;
    }

    public void OnHUDTextSpawned(Place target, string text)
    {
        OnHUDTextSpawned(target);
        txtHUD.Value = text;
        if (!followTargetCom && !isMenu && !dontHide)
            StandOver(target.Object.GetAbove<CharacterCom>(hidden: true)!.characterHealth.hud!);
    }

    public void OnHUDTextSpawned(Place target, string text, Color color)
    {
        OnHUDTextSpawned(target, text);
        txtHUD.Color = color;
    }

    /// <summary>How much larger a number is when it springs up.</summary>
    const float Pop = 1.5f;

    /// <summary>How high figures are in their line.</summary>
    const float Figures = .85f;

    /// <summary>What it takes at this scale on its whole way up, and how high over the fighter the middle of that is.</summary>
    Vector2 Taken(float scale) => new(txtHUD.PreferredWidth * scale, (txtHUD.Size * (Tally is { } ? Figures : 1) + Badge) * scale + offsetYCurve.At(1) - offsetYCurve.At(0));
    float Rise => (offsetYCurve.At(0) + offsetYCurve.At(1) + Badge) / 2;

    /// <summary>Takes its place over the fighter, or leaves if there is none for a text like this.</summary>
    void StandOver(DisplayHUD owner)
    {
        var scale = Tally is { } ? Pop : 1;
        (Owner, cuts) = (owner, FightShow.Cuts);
        if (HUDSpace.Reserve(this, owner, Taken(scale), Rise) is { } room)
        {
            wanted = way = room.Center - HUDSpace.PointOnLayer(owner.Crown);
            GoWith(owner, scale);
        }
        else
            Pool.ReleaseHUD(Object);
    }

    void GoWith(DisplayHUD owner, float scale)
    {
        const float astray = 2, read = .3f, returning = 6;
        var (over, size) = (HUDSpace.PointOnLayer(owner.Crown), Taken(scale));
        if (Tally is { }) // It shrinks towards him.
            over.X -= Math.Clamp(way.X / txtHUD.Size, -1, 1) * (Pop - scale) * txtHUD.PreferredWidth / 2;
        var room = Near(Maths.Blend(way, wanted, returning * Time.RealDelta)); // It doesn't spring back once a face has passed.
        if (IsAstray()) // Others stand between him and his number.
            room = Near(wanted);
        if (Tally is { } && timer > read && IsAstray())
        {
            timer = time; // One has read it, and would take it for somebody else's there.
            return;
        }
        Room = room;
        way = Room.Center - over;
        (originX, originY) = (Room.Center.X, Room.Center.Y - Rise);

        bool IsAstray() => (room.Center - over - wanted).Length > astray * txtHUD.Size;
        Rect Near(Vector2 way) => HUDSpace.ClearOfFaces(this, owner, new(over.X + way.X - size.X / 2, over.Y + way.Y - size.Y / 2, size.X, size.Y));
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
        (Tally, Owner) = (null, null);
        if (Object.Active && !dontHide)
            CallLater(EndHidden, 0);
    }

    void EndHidden()
    {
        if (Object.Active && !isMenu)
            Pool.ReleaseHUD(Object);
    }

    protected override void OnLateFrame()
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
        timer += Time.Scale == 0 ? 0 : Time.RealDelta; // It is read as fast in a slow moment as in a hasty fight.
        var hasFallen = Tally is null && Owner && Owner.Body.HasFallen; // What is said of him holds no more.
        if (time <= timer || hasFallen)
            Pool.ReleaseHUD(Object);
        else
            Show(timer / time, sideways);
    }

    void Show(float age, float sideways)
    {
        var scale = scaleCurve.At(age);
        if (Owner && cuts != FightShow.Cuts)
            StandOver(Owner);
        if (Owner)
            GoWith(Owner, scale);
        groText.Alpha = alphaCurve.At(age);
        Place.LocalScale = Vector3.One * scale;
        Place.LocalPosition = new(originX + offsetXCurve.At(age) * sideways, originY + offsetYCurve.At(age));
    }
}
