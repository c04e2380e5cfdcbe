namespace GameUI;

/// <summary>What the mine's board and its slot dialog show in the same way.</summary>
static class MineWidgets
{
    /// <summary>Hides the tips beyond the items.</summary>
    public static void ShowAmounts(List<ItemAmountTipItem> tips, List<ItemAmount>? items, string unit = "")
    {
        foreach (var (i, tip) in tips.Index())
        {
            tip.Object.Active = i < items?.Count;
            if (tip.Object.Active)
                tip.SetData(items![i], unit);
        }
    }
}
