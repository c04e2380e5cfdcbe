/*
 * Shows one stack of potions as a list cell, with its icon, a frame chosen by grade, the amount
 * and the experience value.
 */
namespace GameUI;

/// <summary>A stack of experience potions in a list.</summary>
public sealed class AddExpItem : BaseLoopListItem
{
    public Image Icon;
    public Image Frame;
    public Text Count;
    public Text Exp;

    BagItemInfo? info;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // An entry that is no stack, null included, leaves the cell as it is.
        if (obj is not BagItemInfo stack || stack == info)
            return;
        info = stack;
        Icon.Sprite = AtlasManager.GetSprite(stack.Data.Icon.Content);
        Frame.Sprite = AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{stack.Data.Grade}");
        Count.Value = $"{stack.Amount}";
        // Thousands are separated, and zero still shows as 0.
        Exp.Value = $"{stack.Data.ItemParam:#,0}";
    }
}
