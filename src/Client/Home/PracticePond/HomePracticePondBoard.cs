/*
 * Draws the pond of the player or of a friend. Show stores the pond in shownPond, from which the
 * other methods read it. Draw fills in the rows and the level, while DrawTime redoes what depends
 * on the clock.
 */
namespace GameUI;

/// <summary>The pond of a home, with a row for each place in it.</summary>
public sealed class HomePracticePondBoard : HomeScreen
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_HomePracticePond,
        [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/Home/HomePracticePondBoard", UIItemName.DIALOG_MAIN_BOTTOM, UIItemName.DIALOG_MAIN_TOP])
    {
        SortIndex = 0,
    };

    /// <summary>
    /// Static, so the board has one current pond. It holds null until Show sets it, and pondInfo
    /// must not be used earlier.
    /// </summary>
    static readonly Purpose<PracticePondInfo> shownPond = new(null!);

    static PracticePondInfo pondInfo => shownPond.Value;

    public LoopListContent scrollContent;
    public Button btnUpgrad;
    public Text txtUpGradeTime;
    public Text txtLevel;
    public PondBathers bathers;

    protected override HomeInfo ShownHome => pondInfo.Home;

    public static void Show(PracticePondInfo info) => UI.Dialog.ShowUI<HomePracticePondBoard>(ThisInfo, () => shownPond.Value = info);

    protected override void Draw()
    {
        Fill(scrollContent, pondInfo.PracticeGridInfo.Values);
        txtLevel.Value = $"等级 Lv.{pondInfo.Level}";
    }

    protected override void DrawTime()
    {
        DrawUpgrade(pondInfo, btnUpgrad, txtUpGradeTime, DateTimeExt.toDayHourMinSceStr);
        bathers.SetData(pondInfo);
        // The existing rows redraw themselves, because their remaining time, progress bar and
        // finish dot change with the clock.
        scrollContent.RefreshItemData();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Home.GetPracticeFunc());
    public void BtnUpGrade() => OfferUpgrade(pondInfo);
}
