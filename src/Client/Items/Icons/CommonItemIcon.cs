namespace GameUI;

/// <summary>
/// An item in its frame, with its amount and name. Every screen shows items with it, and a template may leave parts out.
/// The icon ignores taps; add a <see cref="ShowItemInfoTipButton"/> to open the item's tip.
/// </summary>
public class CommonItemIcon : BaseLoopListItem
{
    public Image? sprIcon;
    public Image? sprFrame;
    public Image? sprMark;
    public Image? sprGreenPoint;

    /// <summary>The grade badge of an artifact.</summary>
    public Image? sprRating;
    public Text? labAmount;
    public Text? labName;
    public ClipImageEffect? clipEffect;

    /// <summary>The layout group that holds a hero's stars.</summary>
    public SceneObject? goStarPos;
    public SceneObject? goStarBG;
    public SceneObject? goTag;

    /// <summary>Tells a soul stone from its hero, who has the same picture.</summary>
    public SceneObject? goSoulMark;

    readonly Dictionary<string, List<SceneObject>> starItemList = [];
    Component? effect;

    public ItemData? data { get; private set; }

    /// <summary>Shows the items in a fixed row of icons, each with "x" and its amount, and hides the icons that are left over.</summary>
    public static void Fill(IReadOnlyList<CommonItemIcon> icons, IReadOnlyList<ItemAmount> items)
    {
        for (var i = 0; i < icons.Count; i++)
        {
            icons[i].Object.Active = i < items.Count;
            if (i < items.Count)
                icons[i].SetItemIconData(items[i].Data, items[i].Amount, "x");
        }
    }

    /// <param name="_Amount">Shown when it is at least 1.</param>
    /// <param name="_topName">The prefix of the amount: "x" or "".</param>
    public void SetItemIconData(ItemData? _data, int? _Amount, string _topName)
    {
        if (_data == null)
            return;
        SetItemData(_data);
        if (labAmount)
        {
            labAmount.Object.Active = _Amount >= 1;
            labAmount.Value = _topName + CommonUtil.GetAbbreviatedNumber(_Amount ?? 0);
        }
        Show(sprGreenPoint, null);

        // An effect of the right kind serves the next item too, which keeps scrolling lists from making objects.
        if (effect is HeroIconGradeEffect != _data is RewardHero)
            RemoveEffect();
        SetEffect();
    }

    /// <summary>Shows the item and leaves the amount, the green dot and the effect as they are.</summary>
    public void SetItemData(ItemData _data)
    {
        ShowItem(_data);
        SwapIconFramePos(_data.ItemType is not (ItemType.RewardHero or ItemType.SoulStone));
        ChangeFrameType(_data.ItemType == ItemType.SoulStone ? ImageMode.Sliced : ImageMode.Plain);
        var artifact = sprRating && _data is RewardArtifact reward ? reward.Artifact : null;
        Show(sprRating, artifact is { IsMat: false } ? artifact.Grade.Icon : null);
        if (artifact != null)
            Show(sprFrame, artifact.Grade.Frame);
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is not ItemData next || next == data)
            return;
        ShowItem(next);
        Show(sprGreenPoint, null);
    }

    void ShowItem(ItemData next)
    {
        data = next;
        Show(sprIcon, next.Icon.Content);
        if (sprIcon)
        {
            sprIcon.Color = Color.White;
            sprIcon.Mode = ImageMode.Plain;
            sprIcon.KeepAspect = next.ItemType is ItemType.PlayerHeadTitle or ItemType.PlayerHeadTitleRob; // Long plaques.
        }
        Show(sprFrame, next.Icon.Frame);
        Show(sprMark, next.Icon.Mark);
        if (clipEffect)
            clipEffect.Active = next.Icon.IsClip;
        if (goSoulMark)
            goSoulMark.Active = next.Icon.IsClip;
        if (labName)
            labName.Value = next.Name;
        SetStars();
    }

    static void Show(Image? image, SpriteData? picture)
    {
        if (!image)
            return;
        image.Object.Active = picture != null;
        if (picture != null)
            image.Sprite = AtlasManager.GetSprite(picture);
    }

    /// <summary>Shows an empty cell in the given frame.</summary>
    public void ShowEmpty(Sprite frame)
    {
        data = null;
        Show(sprIcon, null);
        if (sprFrame)
            sprFrame.Sprite = frame;
        if (labAmount)
            labAmount.Value = "";
        if (goSoulMark)
            goSoulMark.Active = false;
        HideEff();
    }

    public void ShowTag(bool isShow)
    {
        if (goTag)
            goTag.Active = isShow;
    }

    /// <summary>Shows the stars that a hero starts with. Other items have none.</summary>
    public void SetStars()
    {
        foreach (var stars in starItemList.Values)
            foreach (var star in stars)
                star.Active = false;
        if (goStarBG)
            goStarBG.Active = data?.ItemType == ItemType.RewardHero;
        if (goStarPos && data is RewardHero { Hero: { } hero })
            ShowStars(goStarPos, hero.InitRank);
    }

    void ShowStars(SceneObject row, int rank)
    {
        var kind = Client.Hero.GetRankStarItemName(rank);
        if (!starItemList.TryGetValue(kind, out var stars))
            starItemList.Add(kind, stars = []);
        for (var i = 0; i < Client.Hero.GetRankStarCount(rank); i++)
        {
            if (i == stars.Count)
                stars.Add(UI.LoadMenuAsInstance(row.Place, kind));
            stars[i].Active = true;
        }
    }

    /// <param name="isIconOn">True draws the picture over the frame, false the frame over the picture.</param>
    public void SwapIconFramePos(bool isIconOn)
    {
        if (!sprIcon || !sprFrame || sprIcon.Place.Parent != sprFrame.Place.Parent)
            return;
        var icon = sprIcon.Place.Index;
        var frame = sprFrame.Place.Index;
        if (icon > frame == isIconOn)
            return;
        sprIcon.Place.Index = frame;
        sprFrame.Place.Index = icon;
    }

    public void ChangeFrameType(ImageMode type)
    {
        if (sprFrame)
            sprFrame.Mode = type;
    }

    public void SetEffect()
    {
        if (!sprFrame || !sprIcon || data == null)
            return;
        if (!effect)
            effect = Object.GetOrAdd<ItemHeroEffectAutoLoad>().LoadEff(data is not RewardHero, sprFrame.Place);
        if (effect is HeroIconGradeEffect hero)
            hero.SetHeroData(data.Grade, sprIcon);
        else if (effect is ItemEffect item)
            item.SetItemData(data, sprIcon);
    }

    public void RemoveEffect()
    {
        if (effect)
            effect.Object.Destroy();
        if (sprIcon)
            sprIcon.Material = null;
        effect = null;
    }

    public void HideEff()
    {
        if (effect is ItemEffect item)
            item.RunEff.Active = false;
    }
}
