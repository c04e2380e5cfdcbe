/*
 * Shows the tree handed to Show, which the board reads through the static treeInfo. Draw binds the
 * widgets to their slots and must run before DrawTime, which refreshes them each second; Refresh
 * in the base class keeps that order. The upgrade button goes through OfferUpgrade, which finishes
 * an upgrade that is over or offers a new one.
 */
namespace GameUI;

/// <summary>The tree of a home, with a fruit for each wish slot.</summary>
public sealed class HomeFateTreeBoard : HomeScreen
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_HomeFateTree,
        [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Home/HomeFateTreeBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
    {
        SortIndex = 0,
    };

    static readonly Purpose<FateTreeInfo> shownTree = new(null!);

    static FateTreeInfo treeInfo => shownTree.Value;

    public HomeFateTreeItem[] Items = [];
    public Text txtUpGradeTime;
    public Text txtLevel;
    public Button btnUpgradBtn;

    protected override HomeInfo ShownHome => treeInfo.Home;

    public static void Show(FateTreeInfo info) => UI.Dialog.ShowUI<HomeFateTreeBoard>(ThisInfo, () => shownTree.Value = info);

    protected override void Draw()
    {
        // Zip stops at the shorter side, so a widget without a slot gets no data, and DrawTime has
        // to leave out the same widgets.
        foreach (var (widget, slot) in Items.Zip(treeInfo.items.Values))
            widget.SetData(slot, treeInfo);
        txtLevel.Value = $"等级 Lv.{treeInfo.Level}";
    }

    protected override void DrawTime()
    {
        DrawUpgrade(treeInfo, btnUpgradBtn, txtUpGradeTime, DateTimeExt.toDayHourMinSceStr);

        // One watering starts the cooldown of all slots.
        foreach (var widget in Items.Take(treeInfo.items.Count))
            widget.RefreshData();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Home.GetFateTreeFunc());
    public void BtnUpGrade() => OfferUpgrade(treeInfo);
}
