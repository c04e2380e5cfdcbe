/*
 * Binds a list cell to a hero: OnSetItemData stores the hero and draws it through RefreshData and
 * SetIconData, and a tap hands it to CharacterBoard. Enabling the cell switches its toggle on if
 * the board shows the same hero. Disabling it switches the toggle off again.
 */
namespace GameUI;

/// <summary>A plain cell for a hero strip beside the hero board: portrait, level and stars.</summary>
public class HeroIconItem : BaseLoopListItem, IPointerClick
{
    public Image heroIcon;
    public Text? heroLevel;
    public List<Image> stars = [];

    /// <summary>On while the board shows this hero.</summary>
    public Toggle? togHero;

    HeroInfo? data;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The cell may be enabled before it has a hero; without the null check it would match a
        // board whose hero is null too.
        if (togHero && data != null && data == CharacterBoard.ShowHeroInfo)
            togHero.On = true;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (togHero)
            togHero.On = false;
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (HeroInfo)obj!;
        RefreshData();
    }

    public override void RefreshData() => SetIconData(data!);

    public void SetIconData(HeroInfo hero)
    {
        heroIcon.Sprite = AtlasManager.GetSprite(hero.Data.Data.Icon.Content);
        if (heroLevel)
            heroLevel.Value = $"{hero.Level}";
    }

    /// <summary>Shows the stars 0 to <paramref name="count"/>, centred.</summary>
    public void StarLayout(int count)
    {
        // With too few images the previous layout stays.
        if (stars.Count < count)
            return;
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].Object.Active = i <= count;
            // For a count of 2, stars 0, 1 and 2 land at -1, 0 and 1 star widths.
            if (i <= count)
                stars[i].Place.LocalPosition = stars[i].Place.LocalPosition with { X = (i - count * .5f) * stars[i].Rect.Width };
        }
    }

    public virtual void OnPointerClick(PointerEvent e) => CharacterBoard.instance!.SetInfo(data);
}
