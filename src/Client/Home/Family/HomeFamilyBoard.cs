/*
 * Shows the main house that was given to Show, kept in the static shownFamily while the screen is
 * used. Draw writes the names, the notice, the log and the level, and hides what only the owner
 * may change or see. DrawTime handles the upgrade, the sweep's price and the sweep button. The
 * buttons leave their work to HomeActions and pass Refresh along, so that the board can be redrawn
 * afterwards.
 */
namespace GameUI;

/// <summary>The main house of a home, with its notice and its log.</summary>
public sealed class HomeFamilyBoard : HomeScreen
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_HomeFamily,
        [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Home/HomeFamilyBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
    {
        SortIndex = 0,
    };

    static readonly Purpose<FamilyInfo> shownFamily = new(null!);

    static FamilyInfo info => shownFamily.Value;

    public Text txtFamilyLog;
    public Text txtName;
    public Text txtLevel;
    public Text txtClean;
    public Text txtMessage;
    public Text txtGuestNum;
    public Text txtTime;
    public Text txtCleanCost;
    public Image imgCleanCost;
    public Button btnChgName;
    public Button btnChgMsg;
    public Button btnUpgrade;
    public Button btnClr;
    public SceneObject goEmpty;

    protected override HomeInfo ShownHome => info.Home;

    public static void Show(FamilyInfo family) => UI.Dialog.ShowUI<HomeFamilyBoard>(ThisInfo, () => shownFamily.Value = family);

    protected override void Draw()
    {
        // New entries are added at the end of the list, so it is reversed to show the latest
        // first. Enumerable.Reverse leaves the list itself in its order, which List.Reverse would
        // change.
        txtFamilyLog.Value = string.Concat(Enumerable.Reverse(info.HomeLogs).Select(log => log.GetDescription() + "\n"));
        goEmpty.Active = info.HomeLogs.Count == 0;
        txtClean.Value = $"{info.Cleaness}";
        txtName.Value = PlayerText.Line(info.Home.Name!);
        // The count comes from the signed-in player's own day and would say nothing about a
        // friend's home.
        txtGuestNum.Place.Parent!.Object.Active = info.IsMy;
        txtGuestNum.Value = $"<color=green>{info.VisitorCount}</color>";
        txtMessage.Value = PlayerText.Line(info.Message);
        txtLevel.Value = info.BoomLevel;
        btnChgName.Object.Active = info.IsMy;
        btnChgMsg.Object.Active = info.IsMy;
    }

    /// <summary>
    /// Without a price the whole row is hidden, which happens in a friend's home and when the day
    /// has no sweep left.
    /// </summary>
    void DrawSweepCost(ItemAmount? cost)
    {
        txtCleanCost.Place.Parent!.Object.Active = cost != null;
        if (cost == null)
            return;
        var color = cost.IsHeld ? UIData.StrColorDarkGreen : UIData.StrColorRed;
        imgCleanCost.Sprite = AtlasManager.GetSprite(cost.Data.Icon.Content);
        // A price of 1500 appears as 1,500, followed by a slash and the amount held; the colour
        // tells whether that is enough.
        txtCleanCost.Value = $"{color}{cost.Amount:#,0}/{CommonUtil.AmountText(cost.Data.NowAmount)}{UIData.StrColorEnd}";
    }

    protected override void DrawTime()
    {
        DrawUpgrade(info, btnUpgrade, txtTime, DateTimeExt.toDayHourMinSceStr);
        DrawSweepCost(info.IsMy ? info.ItemCost : null);
        // The grey follows the same state that the sweep methods check, so a full home, a used-up
        // day or missing items all show on the button.
        PlaxoGrey.SetGreyMaterail(btnClr.Object.GetBelow<Image>()!, info.GetSweepState != OperateState.CanDo);
    }

    public void BtnUpGrade() => HomeActions.UpgradeHouse(info, Refresh);
    public void BtnChangeName() => HomeActions.Rename(info.Home, Refresh);
    public void BtnSetNotice() => HomeActions.EditNotice(info, Refresh);
    public void BtnClear() => HomeActions.Sweep(info, Refresh);
    public void BtnShowRule() => CommonRuleDialog.Show(Client.Home.GetFunc());
}
