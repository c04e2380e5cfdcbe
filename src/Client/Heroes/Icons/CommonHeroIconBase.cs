namespace GameUI;

/// <summary>The small hero card that all screens show. A template may leave parts out.</summary>
public class CommonHeroIconBase : Component
{
    /// <summary>Shown while there is a hero.</summary>
    public SceneObject? goThis;
    public Image? sprIcon;

    /// <summary>The hero's own round frame.</summary>
    public Image? sprFrame;

    /// <summary>The frame of a square cell, chosen by the hero's initial rank.</summary>
    public Image? sprGrade;
    public Image? sprCareer;
    public Text? labLevel;
    public Text? labName;
    public Text? labBattlePower;
    public Slider? barHP;

    /// <summary>Shows the life that the hero has left in the conquest.</summary>
    public bool showHP;

    /// <summary>A busy marker that the owning screen shows and hides.</summary>
    public SceneObject? goWorking;
    public SceneObject? goStarPos;
    public HeroIconGradeEffect? effect;

    readonly RankStars stars = new();

    public HeroInfo? info { get; private set; }

    /// <summary>Returns the mark of a busy hero. It tells the campaign team from a dispatch task.</summary>
    public static Sprite? BusyMark(HeroInfo hero) => Sprite.Find(hero.IsInHook ? "hero-fights" : "hero-works");

    /// <summary>Shows or hides the busy marker of a template that has one.</summary>
    public void MarkBusy(bool isBusy)
    {
        if (!goWorking)
            return;
        goWorking.Active = isBusy;
        if (isBusy)
            goWorking.Get<Image>()!.Sprite = BusyMark(info!);
    }

    /// <param name="hero">Null hides the icon.</param>
    public void SetData(HeroInfo? hero)
    {
        info = hero;
        if (hero != null)
            Fill(hero);
        if (goThis)
            goThis.Active = hero != null;
        SetgGradeEffect();
    }

    void Fill(HeroInfo hero)
    {
        var kind = hero.Data.Data;
        var icon = hero.GetIcon();
        Show(sprIcon, icon.Content);
        Show(sprFrame, icon.Frame);
        if (sprGrade)
            sprGrade.Sprite = GradeFrame(kind);
        SetStars(hero.Rank);
        Show(sprCareer, kind.Career.Icon);
        Show(labName, kind.Name + icon.RatingSuffix);
        Show(labLevel, $"{icon.Level}");
        Show(labBattlePower, $"{hero.BattlePoint:#,0}");
        if (showHP)
            SetHP(hero.ConquestLife);
        else
            ShowLife(false);
    }

    public static Sprite? GradeFrame(BaseHeroData kind) =>
        AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{Math.Clamp(kind.InitRank, 1, 6)}");

    public void SetStars(int rank) => stars.Show(goStarPos, rank);

    public void SetgGradeEffect()
    {
        if (!effect && sprFrame)
            effect = (HeroIconGradeEffect)Object.GetOrAdd<ItemHeroEffectAutoLoad>().LoadEff(false, sprFrame.Place);
        if (effect && info != null)
            effect.SetHeroData(info.Data.Data.InitRank, this);
    }

    /// <param name="originMaterial">The portrait's material when it is not grey.</param>
    public void SetGrey(bool isGrey, Material? originMaterial = null)
    {
        if (sprIcon)
            PlaxoGrey.SetGreyMaterailAll(sprIcon, isGrey, originMaterial);
        foreach (var part in (ReadOnlySpan<Widget?>)[sprFrame, sprGrade, labName, Object.GetBelow<GradeGround>()])
            if (part)
                PlaxoGrey.SetGreyMaterailAll(part, isGrey);
    }

    /// <summary>Shows the portrait alone. In a fight, a card tells whose life and skills these are.</summary>
    public void HideGrowth()
    {
        if (goStarPos)
            goStarPos.Active = false;
        if (sprCareer)
            sprCareer.Object.Active = false;
        if (labLevel)
            labLevel.Place.Parent!.Object.Active = false;
    }

    /// <param name="hp">0 to 1.</param>
    public void SetHP(float hp)
    {
        if (!barHP)
            return;
        ShowLife(true);
        barHP.Value = hp;
    }

    /// <summary>The life bar takes the place of the stars.</summary>
    void ShowLife(bool shown)
    {
        if (!barHP)
            return;
        barHP.Object.Active = shown;
        if (goStarPos)
            goStarPos.Active = !shown;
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
