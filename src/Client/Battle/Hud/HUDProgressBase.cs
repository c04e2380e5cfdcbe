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

    /// <summary>Starts afresh with a fighter; bars are pooled.</summary>
    public virtual void Watch(CharacterHealth? health)
    {
        characterHealth = health;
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
        if (followTargetCom) // Nothing lies over who has the stage, neither his bar nor those of others.
            Place.LocalScale = characterHealth.characterRenderer.IsUnseen || HUDProgressTeam.ShowsAlone(characterHealth) ? Vector3.Zero : Vector3.One;
        var hp = characterHealth.HP;
        if (hp != lastRecordHp)
            ShowChange(hp, characterHealth.HPMax, characterHealth.HPMax > 0 ? hp / characterHealth.HPMax : 0);
        Trail(hp, .15f);
    }

    /// <summary>What the bar covers of the HUD layer. Null while it is hidden.</summary>
    internal Rect? Room
    {
        get
        {
            if (!followTargetCom || !hud || !hud.ActiveInTree || Place.LocalScale == Vector3.Zero)
                return null;
            var size = Object.Rect!.Size;
            var at = Place.LocalPosition + hud.Place.LocalPosition;
            return WithName(new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y));
        }
    }

    /// <summary>How far it reaches above the point over which it stands.</summary>
    internal float Top => Room is { } room ? room.Top - Place.LocalPosition.Y : 0;

    protected virtual Rect WithName(Rect bar) => bar;
}
