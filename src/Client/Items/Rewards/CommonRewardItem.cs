/*
 * Lays out a reward as one picture followed by its amount. SetItemData hides the four pictures,
 * lets PreparePicture choose and fill one by item type, then puts the text at that picture's right
 * edge and sizes the row. A click opens the tip for the item last set.
 */
namespace GameUI;

/// <summary>One reward in a line of text, as task rows show it: a small picture and the amount.</summary>
public sealed class CommonRewardItem : Component, IPointerClick
{
    const float Gap = 50;

    public CommonItemIcon item;
    public Image sprIcon;
    public Image sprExp;
    public Image sprTitle;
    public Text labName;

    /// <summary>Holds the text, and follows the right edge of whichever picture is shown.</summary>
    public RectPlace pos;

    /// <summary>
    /// Scaled width of the picture on show. It stays 0 until SetItemData runs, so itemWidth is only
    /// meaningful after that.
    /// </summary>
    float pictureWidth;

    public ItemAmount? info { get; private set; }

    /// <summary>The room that the line takes in a row of rewards.</summary>
    public float itemWidth => Gap + pictureWidth + labName.PreferredWidth;

    public void SetItemData(ItemAmount info, bool isShowName)
    {
        this.info = info;
        // Without this, setting a second item could leave the first one's picture visible beside
        // the new one.
        foreach (var part in (ReadOnlySpan<Component>)[item, sprIcon, sprExp, sprTitle])
            part.Object.Active = false;

        var picture = PreparePicture(info.Data);
        picture.Object.Active = true;
        var rect = picture.Object.Rect!;
        pictureWidth = rect.Width * rect.LocalScale.X;
        // The pivot gives the share of the width left of the anchor: at X 10, width 40 and pivot
        // 0.25, the text starts at 10 + 40 * 0.75 = 40.
        pos.AnchoredPosition = new(rect.AnchoredPosition.X + pictureWidth * (1 - rect.Pivot.X), pos.AnchoredPosition.Y);
        // The name appears only beside the general item icon, never beside the special pictures.
        labName.Value = (isShowName && picture == item ? info.Data.Name + " " : "") + $"x{info.Amount:#,0}";
        // Must follow the text and pictureWidth, because itemWidth measures both.
        Object.Rect!.Size = new(itemWidth, Object.Rect.Height);
    }

    Component PreparePicture(ItemData data)
    {
        switch (data.ItemType)
        {
            case ItemType.RewardGold or ItemType.Gem:
                sprIcon.Sprite = AtlasManager.GetSprite(UIData.GetIconName(data.ItemType));
                return sprIcon;
            case ItemType.RewardStamina:
                sprIcon.Sprite = AtlasManager.GetSprite("Icon_UI_Strength");
                return sprIcon;
            case ItemType.ArenaCoin:
                sprIcon.Sprite = AtlasManager.GetSprite(data.Icon.Content);
                return sprIcon;
            case ItemType.RewardPlayerExp:
                return sprExp;
            case ItemType.PlayerHeadTitle:
                sprTitle.Sprite = AtlasManager.GetSprite(data.Icon.Content);
                return sprTitle;
            default:
                item.SetItemIconData(data, null, "");
                return item;
        }
    }

    public void OnPointerClick(PointerEvent e) => ItemInfoTipDialog.Show(info?.Data);
}
