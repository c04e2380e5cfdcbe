/*
 * Resolves one chapter, relative to the open one or fixed for an isle, and draws it as a map icon.
 * ShowChapter picks the chapter by Type and stores it together with isCurrent. UpdateInfo then
 * redraws from those two fields, so it can also run alone when only the lock state has changed.
 * BtnShowChapter acts on the same stored chapter.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A chapter on the world map. A press lists its stages.</summary>
public sealed class ChapterIconItem : Component
{
    const float CurrentScale = 1.4f;

    public ChapterIconType Type;

    /// <summary>The chapter of an <see cref="ChapterIconType.Isle"/>.</summary>
    public int chapterIndex;
    public SceneObject goThis;

    /// <summary>Shown while the chapter is locked.</summary>
    public SceneObject goMask;
    public Image imgIcon;
    public Text txtName;
    public FocusItem? focusItem;

    /// <summary>Marks the isle whose stages are listed.</summary>
    public SceneObject? goCurrent;

    ChapterData? data;
    bool isCurrent;

    public bool canSlide { get; private set; } = true;

    public void ShowChapter(ChapterData? current)
    {
        if (current == null)
            return;
        // A chain that ends early gives null through the conditional steps, and UpdateInfo then
        // hides the icon.
        data = Type switch
        {
            ChapterIconType.Last2 => current.PrevChapter?.PrevChapter,
            ChapterIconType.Last1 => current.PrevChapter,
            ChapterIconType.Current => current,
            ChapterIconType.Next1 => current.NextChapter,
            ChapterIconType.Next2 => current.NextChapter?.NextChapter,
            ChapterIconType.LastCache => current.PrevChapter?.PrevChapter?.PrevChapter,
            ChapterIconType.NextCache => current.NextChapter?.NextChapter?.NextChapter,
            _ => Client.Campaign.GetChapter(current.CampaignType, chapterIndex),
        };
        isCurrent = data == current;
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        // The two cache types hold a chapter three steps away but stay hidden and cannot slide,
        // even when that chapter exists.
        canSlide = data != null && Type is not (ChapterIconType.LastCache or ChapterIconType.NextCache);
        if (!canSlide)
        {
            HideItem();
            return;
        }
        ActiveItem();
        var locked = !data!.Unlocked;
        imgIcon.Sprite = AtlasManager.GetSprite(data.Icon);
        imgIcon.Place.LocalScale = isCurrent ? new(CurrentScale, CurrentScale, 1) : Vector3.One;
        PlaxoGrey.SetGreyMaterail(imgIcon, locked);
        goMask.Active = locked;
        txtName.Value = data.Name;
        // The && binds first: a shown isle has its name whether locked or not, any other icon only
        // while it is locked and not current.
        txtName.Object.Active = Type == ChapterIconType.Isle || locked && !isCurrent;
        if (goCurrent)
            goCurrent.Active = isCurrent;
    }

    public void HideItem() => SetShown(false);
    public void ActiveItem() => SetShown(true);

    void SetShown(bool shown)
    {
        goThis.Active = shown;
        if (focusItem)
            focusItem.Active = shown;
    }

    public void BtnShowChapter()
    {
        // A null chapter matches neither branch, so the press does nothing.
        if (data is { Unlocked: true })
            AdventureWorldPage.instance!.ShowLevels(data);
        else if (data != null)
            TextTip.Show("章节未解锁");
    }
}
