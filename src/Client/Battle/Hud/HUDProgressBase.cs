namespace Game;

/// <summary>The life bar of one fighter.</summary>
public class HUDProgressBase : HUDBar
{
    public static readonly Color Red = new(1, 0, 0);

    /// <summary>Pure red would be hard to read in a name.</summary>
    public static readonly Color LightRed = new(1, .44f, .36f);
    public static readonly Color Green = new(0, 1, 0);
    public static readonly Color Blue = new(.27f, .729412f, 1);

    /// <summary>Null for a bar that has a fixed place on a screen.</summary>
    public UIFollowTarget? followTargetCom;
    public CharacterHealth? characterHealth;

    /// <summary>How far beside its place over the head the bar is to stand.</summary>
    Vector2 aside;

    /// <summary>How far below that place it is now, because there are controls or the picture ends.</summary>
    float lowered;

    /// <summary>When the bar was last in the way of another's face.</summary>
    double crossedAt = double.NegativeInfinity;

    /// <summary>Starts afresh with a fighter; bars are pooled.</summary>
    public virtual void Watch(CharacterHealth? health)
    {
        characterHealth = health;
        (aside, lowered, crossedAt) = (default, 0, double.NegativeInfinity);
        if (followTargetCom)
        {
            followTargetCom.Aside = default;
            followTargetCom.Placed = StayBelowControls;
        }
        lastRecordHp = Unread;
        Refill();
    }

    public void InitHeroInfo(HeroInfo heroInfo)
    {
        if (iconCareer)
            iconCareer.Sprite = AtlasManager.GetSprite(heroInfo.Data.Data.Career.Icon);
    }

    public virtual void ChangeProgressColor(Color color) => ForeSlider.Object.GetBelow<Image>(hidden: true)!.Color = color;

    protected override void OnFrame()
    {
        if (!characterHealth)
            return;
        if (followTargetCom)
        {
            // Nothing lies over who has the stage, neither his bar nor those of others.
            var fighter = characterHealth.characterRenderer;
            Place.LocalScale = HighLightCamera.IsTaken || fighter.IsUnseen || HUDProgressTeam.ShowsAlone(characterHealth) ? Vector3.Zero : Vector3.One;
            StepAside(followTargetCom);
        }
        var hp = characterHealth.HP;
        if (hp != lastRecordHp)
            ShowChange(hp, characterHealth.HPMax, characterHealth.HPMax > 0 ? hp / characterHealth.HPMax : 0);
        Trail(hp, .15f);
    }

    void StepAside(UIFollowTarget follower)
    {
        const float pace = 8, patience = .3f;
        const int rest = 6;
        if ((Time.Frame + Place.Index) % rest == 0)
            aside = HUDSpace.PlaceBar(this, aside, HUDText.Controls);
        follower.Aside = Maths.Blend(follower.Aside, aside, pace * Time.RealDelta);
        if (RoomNow is not { } room)
            return;
        if (HUDSpace.IsOnFace(room, characterHealth!.c))
            crossedAt = Time.RealNow;
        // While a leap takes him up behind a control, half a bar would seem to be a part of it.
        if (Time.RealNow - crossedAt < patience || !HasName && HUDSpace.IsUnder(HUDText.Controls, room))
            Place.LocalScale = Vector3.Zero;
    }

    /// <summary>
    /// A bar with a name stays inside the picture, and below a control to which its fighter has come. Who only leaps past there would have it on his forehead.
    /// </summary>
    void StayBelowControls()
    {
        const float deep = 30;
        lowered = 0;
        if (characterHealth && characterHealth.hud && characterHealth.isAlive)
            HUDSpace.KeepOffFace(characterHealth.hud);
        if (!HasName || Room(followTargetCom!.Aside) is not { } room)
            return;
        var down = HUDSpace.WayBelow(HUDText.Controls, room);
        if (down is not { } way || way > 0 && characterHealth!.characterRenderer.Enters || way > deep && (GameModeGlory.Ins is { } || characterHealth!.Object.Get<BossGestures>() is { IsAway: true }))
            Place.LocalScale = Vector3.Zero;
        else if (way > 0)
        {
            lowered = way;
            Place.LocalPosition -= new Vector3(0, way);
        }
        if (RoomNow is { } name)
            HUDSpace.KeepOffName(name);
    }

    /// <summary>What the bar covers of the HUD layer, or will cover once it has arrived. Null while it is hidden.</summary>
    internal Rect? Room(Vector2 aside)
    {
        if (!followTargetCom || !hud || !hud.ActiveInTree || Place.LocalScale == Vector3.Zero)
            return null;
        var size = Object.Rect!.Size;
        var (at, shown) = (Place.LocalPosition, hud.Place.LocalPosition);
        return WithName(new(at.X + shown.X - followTargetCom.Aside.X + aside.X - size.X / 2, at.Y + lowered + shown.Y - followTargetCom.Aside.Y + aside.Y - size.Y / 2, size.X, size.Y));
    }

    internal Rect? Room() => Room(aside);

    /// <summary>The same for where the bar is on its way there.</summary>
    internal Rect? RoomNow => followTargetCom ? Room(followTargetCom.Aside) : null;

    protected internal virtual bool HasName => false;

    protected virtual Rect WithName(Rect bar) => bar;
}
