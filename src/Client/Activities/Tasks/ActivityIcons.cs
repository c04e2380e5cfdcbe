namespace GameUI;

static class ActivityIcons
{
    /// <summary>Shows the items in a row, making the icons that are missing and hiding those left over.</summary>
    public static void Show(IReadOnlyList<ItemAmount> items, SceneObject row, List<CommonItemIcon> icons)
    {
        while (icons.Count < items.Count)
            icons.Add(UI.LoadInstance(row.Place, $"UI/Item/{ListItemName.ActivityIconItem}").Get<CommonItemIcon>()!);
        CommonItemIcon.Fill(icons, items);
    }
}
