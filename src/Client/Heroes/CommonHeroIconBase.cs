namespace GameUI;

/// <summary>A hero as a small card: the one that all screens show. A template may leave parts out.</summary>
public class CommonHeroIconBase : Component
{
    /// <summary>Shown while there is a hero.</summary>
    public SceneObject? goThis;
    public Image? sprIcon;
    public Image? sprFrame;

    /// <summary>In place of the hero's own round frame: the one of a square cell, by the stars that the hero is born with.</summary>
    public Image? sprGrade;
    public Image? sprCareer;
    public Text? labLevel;
    public Text? labName;
    public Text? labBattlePower;

    public HeroInfo? info { get; private set; }

    public void SetData(HeroInfo? hero)
    {
        info = hero;
        if (goThis)
            goThis.Active = hero != null;
        if (hero == null)
            return;
        var icon = hero.GetIcon();
        Show(sprIcon, icon.Content);
        Show(sprFrame, icon.Frame);
        if (sprGrade)
            sprGrade.Sprite = AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{Math.Clamp(hero.Data.Data.InitRank, 1, 6)}");
        Show(sprCareer, hero.Data.Data.Career.Icon);
        Show(labName, hero.Data.Data.Name + icon.RatingSuffix);
        Show(labLevel, $"{icon.Level}");
        Show(labBattlePower, $"{hero.BattlePoint}");
    }

    static void Show(Image? image, SpriteData picture)
    {
        if (image)
            image.Sprite = AtlasManager.GetSprite(picture);
    }

    static void Show(Text? label, string text)
    {
        if (label)
            label.Value = text;
    }
}
