/*
 * Lists the rows of the PracticeItem table and gives each the caller's callback. The row itself
 * checks level and cost, calls back and closes the dialog.
 */
namespace GameUI;

/// <summary>Lets the player choose how long a hero trains.</summary>
public sealed class HomePracticeItemDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HomePracticeItems, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Home/HomePracticeItemDialog"]);

    public LoopListContent lplItems;

    Action<PracticeItem>? OnClick;

    public static void Show(Action<PracticeItem>? ClickItem) => UI.Dialog.ShowUI<HomePracticeItemDialog>(ThisInfo, dialog => dialog.OnClick = ClickItem);

    /// <summary>
    /// Ways that are still locked are listed too; their rows turn grey and refuse the choice.
    /// </summary>
    public override void SetData() => lplItems.setData(Client.Home.PracticeItem.Values.ToList(), () =>
    {
        foreach (var row in lplItems.GetItemList().OfType<HomePracticePropItem>())
            row.OnClick = OnClick;
    });
}
