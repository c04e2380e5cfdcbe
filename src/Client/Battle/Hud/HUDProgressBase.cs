namespace Game;

/// <summary>The life bar of one fighter.</summary>
public class HUDProgressBase : HUDBar
{
    public static readonly Color Red = new(1, 0, 0);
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
        // The bars of those in the dark would lie over who has the stage.
        if (followTargetCom)
            Place.LocalScale = HighLightCamera.Darkens(characterHealth) ? Vector3.Zero : Vector3.One;
        var hp = characterHealth.HP;
        if (hp != lastRecordHp)
            ShowChange(hp, characterHealth.HPMax, characterHealth.HPMax > 0 ? hp / characterHealth.HPMax : 0);
        Trail(hp, .15f);
    }
}
