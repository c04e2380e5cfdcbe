/*
 * Fills a list cell from an ItemAmount, with frame and picture from its icon and the number
 * written in full.
 */
namespace GameUI;

/// <summary>The list cell of an amount of currency.</summary>
public class CommonCoinItem : BaseLoopListItem
{
    public Image sprFrame;
    public Image sprIcon;
    public Text labAmount;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // Other objects, null included, leave the pictures and number as they were.
        if (obj is not ItemAmount coins)
            return;
        var icon = coins.GetIcon();
        sprFrame.Sprite = AtlasManager.GetSprite(icon.Frame);
        sprIcon.Sprite = AtlasManager.GetSprite(icon.Content);
        labAmount.Value = $"{coins.Amount}";
    }
}
