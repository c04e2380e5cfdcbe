/*
 * Shows the slots, the level and the upgrade of the tower that was given to Show. That tower is
 * kept in the static shownChests, which is set while the screen opens, and all drawing reads it
 * through ASInfo. Draw fills in the slots and the level, DrawTime the upgrade. A chest opened
 * early sends Chest_OpenNow, and the board answers with a refresh.
 */
namespace GameUI;

/// <summary>The chest slots of a home.</summary>
public sealed class HomeAdmireStarBoard : HomeScreen
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_HomeAdmireStar,
        [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Home/HomeAdmireStarBoard", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM])
    {
        SortIndex = 0,
    };

    static readonly Purpose<AdmireStarInfo> shownChests = new(null!);

    public static AdmireStarInfo ASInfo => shownChests.Value;

    public LoopListContent listChestField;
    public Button btnUpGrade;
    public Text txtUpGradeTime;
    public Text txtLevel;

    protected override HomeInfo ShownHome => ASInfo.Home;

    public static void Show(AdmireStarInfo info)
    {
        // While the function is locked, the board stays closed and the caller is not told.
        if (!FuncLock.Pass(Client.Home.GetAdmirStarFunc(), isSilent: true))
            return;
        UI.Dialog.ShowUI<HomeAdmireStarBoard>(ThisInfo, () => shownChests.Value = info);
    }

    protected override void OnCreated() => Client.EventMgr.Listen(this, OnOpenNow, EventEnum.Chest_OpenNow);

    void OnOpenNow(EventEnum type, object[] args) => Refresh();

    protected override void Draw()
    {
        Fill(listChestField, ASInfo.HomeChestList.Values);
        txtLevel.Value = $"等级 Lv.{ASInfo.Level}";
    }

    protected override void DrawTime() => DrawUpgrade(ASInfo, btnUpGrade, txtUpGradeTime, seconds => CommonUtil.GetFullFormatTime(seconds));

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Home.GetAdmirStarFunc());
    public void BtnUpGrade() => OfferUpgrade(ASInfo);
}
