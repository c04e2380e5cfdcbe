/*
 * Fills one grid for each seed level with the items that can grow there and sends the chosen
 * planting. ShowLevel makes cells only as needed and keeps them in items, so that a later SetData
 * reuses them. A tap on an unlocked cell leads through a priced question to AddFateTreeItem, while
 * a locked one gives only a tip.
 */
namespace GameUI;

/// <summary>Lets the player choose what to plant, in one row for each seed level.</summary>
public sealed class HomeFateTreeItemsDialog : DialogUI
{
    const string CellTemplate = "UI/Item/HomePackageItem";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HomeFateTreeItems, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Home/HomeFateTreeItemsDialog"]);

    public List<Grid> content = [];

    readonly Dictionary<int, List<HomePackageItem>> items = [];
    FateTreeItemInfo info;

    public static void Show(FateTreeItemInfo slot) => UI.Dialog.ShowUI<HomeFateTreeItemsDialog>(ThisInfo, dialog => dialog.info = slot);

    public override void SetData()
    {
        for (var level = 1; level <= FateTreeItemData.SeedLevels; level++)
            ShowLevel(level);
    }

    void ShowLevel(int level)
    {
        items.TryAdd(level, []);
        var cells = items[level];
        var isUnlock = info.treeInfo.Level >= level;
        var wishes = Client.Home.FateTreeItemData.Values.Select(row => row.GetItemAmountByLevel(level)).Where(wish => wish.Amount > 0);
        foreach (var (i, wish) in wishes.Index())
        {
            // The index grows by one, so only the next cell can be missing, and adding one makes
            // cells[i] valid.
            if (i == cells.Count)
                cells.Add(UI.Copy(UResources.Load<SceneObject>(CellTemplate)!, content[level - 1].Place).Get<HomePackageItem>()!);
            cells[i].SetData(wish, isUnlock ? OnClickCan : OnClickCant, isUnlock);
        }
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        foreach (var cell in items.Values.SelectMany(cells => cells))
            cell.ResumItem();
    }

    static void OnClickCant(ItemAmount item) => TextTip.Show("需要结缘树更高等级");

    void OnClickCan(ItemAmount item)
    {
        // The cell hands back only item and amount, so the level is found from the amount: with 0,
        // 2, 4, 6 and 8 for the five levels, 4 is at index 2 and gives level 3.
        var level = Client.Home.FateTreeItemData[item.Data.ID].GetLevelByAmount(item.Amount);
        var seed = Client.Home.FateTreeData[level].SeedItem;
        NoticeTip.Warn($"是否愿意花费{seed.Amount}{seed.Data.Name}种植", "确认", () =>
        {
            // Checked when the player confirms, not when the question opens, so it goes by what is
            // held at that moment.
            if (seed.IsHeld)
            {
                info.treeInfo.AddFateTreeItem(info.ID, item.Data.ID, level, _ => UI.Dialog.CloseDialog(ThisInfo.Type));
                return;
            }
            TextTip.Show("物品不足");
            ItemInfoTipDialog.Show(seed.Data);
        });
    }
}
