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

    /// <summary>A grey button still takes taps, so that its handler can tell the reason.</summary>
    public static void SetGrey(Button button, bool grey)
    {
        foreach (var widget in button.Object.GetAllBelow<Widget>())
            PlaxoGrey.SetGreyMaterail(widget, grey);
    }
}
