/*
 * Opens a dialog for a list that the caller already holds, so nothing is fetched here. The caller
 * also picks the row template, which has to suit the type of the list's entries.
 */
using System.Collections;

namespace GameUI;

/// <summary>Shows a board that another feature has fetched.</summary>
public sealed class CommonRankingDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CommonRanking, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/CommonRankingDialog"]);

    public LoopListContent looplist;
    public SceneObject goEmpty;
    public Text txtTitle;

    /// <param name="list">Null shows an empty board.</param>
    public static void Show(string title, IList? list, ListItemName item = ListItemName.CommonRankingItem) =>
        UI.Dialog.ShowUI<CommonRankingDialog>(ThisInfo, dialog => dialog.SetRankingData(title, item, list));

    public void SetRankingData(string title, ListItemName item, IList? list)
    {
        // Emptied first, because a null list is not set below and would leave earlier rows beside
        // the empty notice.
        looplist.ClearData();
        looplist.item = item;
        txtTitle.Value = title;
        goEmpty.Active = list is not { Count: > 0 };
        if (list != null)
            looplist.setData(list);
    }
}
