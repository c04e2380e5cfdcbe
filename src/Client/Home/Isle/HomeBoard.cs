/*
 * Shows the isle of a home and leads into its buildings. Show stores the home in shownHome, which
 * can be read for each level of the dialog stack, so a friend's isle can lie over the own one.
 * Draw sets what depends on whose home it is, and DrawTime renews sweep cost, buildings, leaves
 * and marks each second. Taps on a building end in Enter, for all but the family building after a
 * check of the cleanliness. ReturnHome unwinds the stack to the own isle.
 */
namespace GameUI;

/// <summary>The isle of a home, the player's own or a friend's, with its four buildings.</summary>
public sealed class HomeBoard : HomeScreen
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Home,
        [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Home/HomeBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
    {
        SortIndex = 0,
        IsNotCloseClear = true,
    };

    static readonly Purpose<HomeInfo> shownHome = new(null!);

    public static HomeInfo homeInfo => shownHome.Value;

    public HomeInfoPanel homeInfoPanel;
    public HomeFriendInfoPanel friendInfoPanel;
    public Button btnAdmireStar;
    public Button btnFateTree;
    public Button btnPracticePond;
    public Button btnFriend;
    public Button btnMine;
    public Button btnShop;
    public Button btnClr;
    public Button btnLog;
    public Button btnUpgrade;
    public Image imgFamilyRedp;
    public Image imgAdmireRedPoint;
    public Image imgFateRedpoint;
    public Image imgPracticRedPoint;
    public Image imgMineRedPoint;
    public Image imgShopRedPoint;
    public Image imgSweepRedPoint;
    public Image imgCleanCost;
    public Text txtTitle;
    public Text txtCleanCost;
    public Text txtFriendButton;
    public List<HomeBuildingView> buildings = [];
    public PondBathers bathers;
    public TreeFruits treeFruits;

    /// <summary>Heaps of fallen leaves. The dirtier the home, the more of them show.</summary>
    public List<SceneObject> leaves = [];

    protected override HomeInfo ShownHome => homeInfo;

    public static void Show()
    {
        if (HomeActions.RequireHome(Client.Home.GetFunc()) is { } home)
            Show(home);
    }

    public static void Show(HomeInfo home)
    {
        if (!FuncLock.Pass(Client.Home.GetFunc()))
            return;
        UI.Dialog.ShowUI<HomeBoard>(ThisInfo, () => shownHome.Value = home);
        // An upgrade of the own family building that has run its time is finished on opening, once
        // the board is up, so that the result appears over it.
        if (home is { IsMy: true, Family.IsUpgradeOver: true })
            HomeActions.FinishUpgrade(home.Family, null);
    }

    /// <summary>Opens the own home and enters a building, as a tap on it would.</summary>
    public static void ShowBuilding(SystemFunc func, Action<HomeBoard> enter)
    {
        if (HomeActions.RequireHome(func) is not { } home)
            return;
        Show(home);
        // Show has to come first, since enter works on the board that it opened.
        enter(UI.Dialog.GetBaseUI<HomeBoard>(ThisInfo.Type)!);
    }

    protected override void Draw()
    {
        var isMy = homeInfo.IsMy;
        txtTitle.Value = Client.Home.GetFunc().DisplayName;
        homeInfoPanel.Object.Active = isMy;
        friendInfoPanel.SetData(homeInfo);
        friendInfoPanel.Object.Active = !isMy;
        foreach (var button in (Button[])[btnMine, btnShop, btnPracticePond, btnLog, btnUpgrade, btnClr])
            button.Object.Active = isMy;
        // The button stays on either way, and its text follows the two paths of BtnFriend.
        txtFriendButton.Value = isMy ? "拜\n访" : "回\n府";
        bathers.SetData(homeInfo.PracticePond);
        treeFruits.SetData(homeInfo.FateTreeInfo);
    }

    void DrawSweepCost(ItemAmount? cost)
    {
        // No cost hides the text together with its parent. An amount of 0 is a different case: it
        // still shows, as free and without the icon.
        txtCleanCost.Place.Parent!.Object.Active = cost != null;
        if (cost == null)
            return;
        imgCleanCost.Object.Active = cost.Amount > 0;
        imgCleanCost.Sprite = AtlasManager.GetSprite(cost.Data.Icon.Content);
        var color = cost.IsHeld ? UIData.StrColorDarkGreen : UIData.StrColorRed;
        txtCleanCost.Value = cost.Amount > 0 ? $"{color}x{CommonUtil.AmountText(cost.Amount)}{UIData.StrColorEnd}" : "（免费）";
    }

    protected override void DrawTime()
    {
        if (homeInfo.IsMy)
            homeInfoPanel.ResumItem();
        DrawSweepCost(homeInfo.Family.ItemCost);
        foreach (var building in buildings)
            building.SetData(homeInfo);
        var dirt = HomeInfo.FullCleanValue - homeInfo.CleanValue;
        // Heap i shows once the dirt exceeds its share of the full value. With 5 heaps the steps
        // are 0, 20, 40, 60 and 80, so a cleanliness of 70 means 30 dirt and 2 heaps, and a full
        // one shows none. Multiplying before dividing matters, since i / Count alone would be 0 in
        // integers.
        for (var i = 0; i < leaves.Count; i++)
            leaves[i].Active = dirt > i * HomeInfo.FullCleanValue / leaves.Count;

        ShowMark(imgFamilyRedp, Client.Home.FamilyNotifyMark);
        ShowMark(imgAdmireRedPoint, Client.Home.AdmireNotifyMark);
        ShowMark(imgFateRedpoint, Client.Home.FateTreeNotify);
        ShowMark(imgPracticRedPoint, Client.Home.PracticePondNotify);
        ShowMark(imgMineRedPoint, Client.Mine.NotifyMark);
        ShowMark(imgShopRedPoint, Client.Shop.GetShop(ShopType.Mine)?.NotifyMark);
        ShowMark(imgSweepRedPoint, homeInfo.Family.SweepNotify);

        // The marks concern the player's own affairs, so a visit to a friend shows none.
        static void ShowMark(Image dot, NotifyMark? mark) => dot.Object.Active = homeInfo.IsMy && mark;
    }

    public void BtnFamily() => Enter(homeInfo.Family, () => HomeFamilyBoard.Show(homeInfo.Family));
    public void BtnAdmireStar() => EnterWhenClean(homeInfo.AdmireStar, () => HomeAdmireStarBoard.Show(homeInfo.AdmireStar));
    public void BtnPracticePond() => EnterWhenClean(homeInfo.PracticePond, () => HomePracticePondBoard.Show(homeInfo.PracticePond));
    public void BtnFateTree() => EnterWhenClean(homeInfo.FateTreeInfo, () => HomeFateTreeBoard.Show(homeInfo.FateTreeInfo));

    static void EnterWhenClean(BaseBuildingInfo building, Action showBoard)
    {
        var needed = Client.Home.SwitchBuildingData(building)!.NeedClean;
        // Only the owner is held back by dirt; a visitor gets in at any value.
        if (building.IsMy && !Client.Home.CheckCleanValue(building))
            TextTip.Show($"清洁度达到 {Colored.Red(needed)} 才可进入，请先打扫");
        else
            Enter(building, showBoard);
    }

    /// <summary>
    /// The order of the cases matters. An own building whose upgrade is over is finished first, and
    /// showBoard then runs as the callback, whether that succeeded or not. A built one opens even
    /// while its next upgrade runs. What remains is an own building at level 0: with work under way
    /// the time left is shown, otherwise its upgrade is offered.
    /// </summary>
    static void Enter(BaseBuildingInfo building, Action showBoard)
    {
        if (building is { IsMy: true, IsUpgradeOver: true })
            HomeActions.FinishUpgrade(building, showBoard);
        else if (!building.IsMy || building.Level > 0)
            showBoard();
        else if (building.IsInUpgrade)
            TextTip.Show($"{DateTimeExt.toDayHourMinSceStr(building.LeftTime)}后升级完毕");
        else
            HomeBuildUpgradeDialog.Show(building, null);
    }

    public void BtnFriend()
    {
        if (homeInfo.IsMy)
            HomeFriendBoard.Show();
        else
            ReturnHome();
    }

    /// <summary>The visit ends on the own home from which it began, so that the way back doesn't lead through the friends' homes.</summary>
    static void ReturnHome()
    {
        // The search comes before any closing. It makes sure that an own isle is on the stack, so
        // that the loop below has an end; without one, the own home is opened instead.
        if (!UI.Dialog.DialogStack.Any(static level => level.Menu == ThisInfo.Type && shownHome.Of(level) is { IsMy: true }))
        {
            Show();
            return;
        }
        // The visit itself is on top, so at least one close is due. The menu type is tested before
        // the home, because only an isle on top makes homeInfo meaningful here.
        do
            UI.Dialog.CloseUI();
        while (UI.Dialog.CurrentMenu != ThisInfo.Type || !homeInfo.IsMy);
    }

    public void BtnMine() => MineBoard.Show();

    public void BtnShop()
    {
        if (FuncLock.Pass(Client.Shop.GetFunc(ShopType.Mine), isSilent: true))
            StoreBoard.Show(ShopType.Mine, isAudio: true);
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Home.GetFunc());
    public void BtnShowLog() => HomeLogDialog.Show(homeInfo.Family.HomeLogs);
    public void BtnUpGrade() => HomeActions.UpgradeHouse(homeInfo.Family, Refresh);
    public void BtnSetNotice() => HomeActions.EditNotice(homeInfo.Family, Refresh);
    public void BtnChangeName() => HomeActions.Rename(homeInfo, Refresh);
    public void BtnClear() => HomeActions.Sweep(homeInfo.Family, Refresh, questionEnd: "？");
}
