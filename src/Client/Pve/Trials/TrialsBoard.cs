/*
 * Opens the trials' chapter menu if the function's lock lets the player pass. On start it deals
 * the chapters to the places in list order, hides surplus places and turns the carousel to an open
 * chapter.
 */
namespace GameUI;

/// <summary>The chapters of the trials, on a carousel that arrows and drags turn.</summary>
public sealed class TrialsBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Menu_Trial,
        [UIItemName.MENU_BACKGROUND_NOCLICK, UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Trial/TrialsBoard"])
        { SortIndex = 0 };

    public TrialsMapItem[] items = [];

    public static void Show()
    {
        if (FuncLock.Pass(Client.Trial.GetFunc()))
            UI.Dialog.ShowUI<TrialsBoard>(ThisInfo);
    }

    protected override void OnStarted()
    {
        var chapters = Client.Trial.GetAllChapters();
        for (var i = 0; i < items.Length; i++)
        {
            items[i].Object.Active = i < chapters.Count;
            if (i < chapters.Count)
                items[i].SetItemData(chapters[i]);
        }
        // FindIndex gives -1 when no chapter is open today; Max then picks the first.
        var firstOpen = Math.Max(0, chapters.FindIndex(chapter => chapter.TodayCanEnter));
        // MoveItem adds 1 for a right turn, hence the extra -1: for chapter 2, -3 + 1 turns by -2.
        foreach (var item in TrialsMoveItem.gMoveItems)
            item.MoveItemImmediately(true, -firstOpen - 1);
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Trial.GetFunc()!);
}
