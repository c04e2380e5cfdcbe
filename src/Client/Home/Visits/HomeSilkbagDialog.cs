namespace GameUI;

/// <summary>Shows the thanks for helping in a friend's home.</summary>
public sealed class HomeSilkbagDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HomeSilkbagDialog, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Home/HomeSilkbagDialog"]);

    public CommonItemIcon commonItem;

    public static void Show(ItemAmount item) =>
        UI.Dialog.ShowUI<HomeSilkbagDialog>(ThisInfo, dialog => dialog.commonItem.SetItemIconData(item.Data, item.Amount, ""));

    /// <summary>Opens nothing when there are no rewards.</summary>
    public static void ShowFirst(List<ItemAmount>? rewards)
    {
        if (rewards is [var first, ..])
            Show(first);
    }
}
