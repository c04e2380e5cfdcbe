/*
 * Runs the hero list screen: it sorts the player's heroes, filters them by grade and hands them to
 * a scrolling list as grid cells or wide rows. Buttons and toggles change the sort type, the
 * chosen grades or the cell type and then go through UpdateListData, which sorts and filters anew
 * and ends in SetHeroListData. SetData opens the list at its top, while Renew refills it and gives
 * the focus back to a fitting cell. The dismantle mode is set before the list is filled, because
 * cells read it from the board while they are drawn.
 */
using System.Collections;
using ZorvPlugin.Focus;
using ZorvPlugin.Security;

namespace GameUI;

/// <summary>The player's heroes as a grid or as rows, sorted and filtered by grade.</summary>
public partial class HeroListBoard : DialogUI<HeroListBoard>
{
    const string SortKey = "HeroListBoard.SortType";

    public static BaseUIInfo ThisInfo = new(UIType.Menu_HeroList,
    [
        UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER,
        UIItemName.DIALOG_MAIN_TOP,
        UIItemName.DIALOG_MAIN_BOTTOM,
        "UI/Dialog/Character/HeroListBoard",
    ])
    { SortIndex = 0, IsNotCloseClear = true };

    static readonly Purpose<ListItemName> shownCells = new(ListItemName.HeroListItem);
    static readonly Purpose<List<int>> shownGrades = new([]);

    /// <summary>
    /// Null until a list is built and again after the board is destroyed; ShowHeroDataList then
    /// falls back to GetAllHeros(0), which isn't narrowed to the player's own heroes.
    /// </summary>
    [PerAccount] static List<HeroData>? showHeroDataList;

    /// <summary>The hero whose pages were shown last.</summary>
    [PerAccount] internal static HeroData? LastSeen;

    public SceneObject goDropList;
    public SceneObject goSort;

    /// <summary>The marks of the view that is shown.</summary>
    public SceneObject goList, goGrid;
    public SceneObject goEmpty;
    public Text txtTitle;
    public Text txtSort;
    public Text txtCount;
    public LoopListContent scrollContent;
    public CommonRedPoint redPointField;

    /// <summary>Their grades are their positions, counted from 1.</summary>
    public List<HeroGradeItem> gradeItems = [];

    /// <summary>Shows the first hero of the list where the layout has room.</summary>
    public HeroFigure figure;

    HeroListSortType sortType;

    /// <summary>Empty means all grades.</summary>
    public List<int> ChooseGrades => shownGrades.Value;

    public static List<HeroData> GetOwnHeroList => Client.Me.GetMyHeros().ConvertAll(hero => hero.Data);
    public static List<HeroData> GetNotownHeroList => Client.Me.GetAllHeros(0).FindAll(hero => hero.MyInfo == null);

    /// <summary>The heroes as last sorted, before the grade filter.</summary>
    public static List<HeroData> ShowHeroDataList => showHeroDataList ??= Client.Me.GetAllHeros(0);

    public static void Show()
    {
        // Leaves the list as it is when it is the current menu already.
        if (UI.Dialog.CurrentMenu != UIType.Menu_HeroList)
            Show(0);
    }

    /// <param name="index">Tables name a page for every screen; this one has only one.</param>
    public static void Show(int index) => UI.Dialog.ShowUI<HeroListBoard>(ThisInfo);

    /// <summary>
    /// Default has no arm of its own and gets the general word for sorting.
    /// </summary>
    public static string GetSortTypeName(HeroListSortType type) => type switch
    {
        HeroListSortType.BalltePoint => "战力",
        HeroListSortType.Level => "等级",
        HeroListSortType.Career => "职业",
        HeroListSortType.Sexy => "性别",
        _ => "排序",
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        // The sort type is stored as a number; with nothing stored, 0 gives Default.
        sortType = (HeroListSortType)PlayerPrefsAES.GetInt(SortKey, 0);
        txtSort.Value = GetSortTypeName(sortType);
        for (var i = 0; i < gradeItems.Count; i++)
        {
            // SetData switches the toggle off, so it runs before the handler is attached and that
            // change doesn't reach the board.
            gradeItems[i].SetData(i + 1);
            gradeItems[i].OnValueChange = OnGradeValueChangea;
        }
    }

    protected override void OnDestroyed()
    {
        // A board that is destroyed after another has become the instance must not throw away the
        // other's list.
        if (instance == this)
            showHeroDataList = null;
        base.OnDestroyed();
    }

    public override void SetData()
    {
        txtTitle.Value = Client.Hero.GetFunc!.DisplayName;
        // The toggles follow the chosen grades, which are kept outside the board. A toggle that
        // agrees with them changes nothing in OnGradeValueChangea.
        gradeItems.ForEach(item => item.toggle.SetQuietly(ChooseGrades.Contains(item.Grade)));
        goDropList.Active = false;
        SetDefuseMode(false);
        RefreshInfo(isNew: true);
    }

    /// <summary>Who comes back to the list has left off dismantling.</summary>
    public override void ResumeUI()
    {
        goDropList.Active = false;
        SetDefuseMode(false);
        Renew();
    }

    public override void Renew()
    {
        // Looks for the focused cell before the refill, while the cells still stand for the old
        // list; -1 means that none had the focus.
        var used = Array.Find(scrollContent.GetItemList(), cell => cell.Object.Get<FocusItem>() is { } item && item.FirstFocus);
        var index = used ? used.itemIndex : -1;
        // Calls the base version on purpose: this class's own ResumeUI would end the dismantle
        // mode and call Renew again without end.
        base.ResumeUI();
        // Keeps the mode and the ticks, except for heroes that can't be dismantled any more.
        ShowDefuseMode();
        RefreshInfo(isNew: false);
        if (!used)
            return;
        used.Object.Get<FocusItem>()!.ReleaseFirst();
        StartRoutine(FocusAgain(index));
    }

    /// <summary>
    /// The remote control goes on from the hero whose pages it leaves, or from the cell that it opened, once the list has been built anew.
    /// </summary>
    IEnumerator FocusAgain(int index)
    {
        // Cells can't be searched until the list is built; one more frame passes before the
        // search.
        while (!scrollContent.IsBuilt)
            yield return null;
        yield return null;
        var cells = scrollContent.GetItemList();
        // The hero seen last wins over the old position. If neither has a cell, the focus isn't
        // moved.
        var seen = Array.Find(cells, static cell => cell is HeroListCell { data: var hero } && hero == LastSeen);
        if ((seen ? seen : Array.Find(cells, cell => cell.itemIndex == index)) is var again && again)
            FocusManager.Ins.FocusDelayed(again.Object.Get<FocusItem>());
    }

    /// <param name="isNew">The list begins at its top.</param>
    void RefreshInfo(bool isNew)
    {
        UpdateListData(isNew);
        redPointField.SetData(Client.Hero.HeroFieldNotifyMark);
    }

    void UpdateListData(bool isNew = true)
    {
        // Sorting is stable, so heroes that tie keep their order from GetMyHeros.
        showHeroDataList = [.. Sorted(Client.Me.GetMyHeros()).Select(hero => hero.Data)];
        var shown = showHeroDataList.FindAll(hero => ChooseGrades.Count == 0 || ChooseGrades.Contains(hero.Data.InitRank));
        // Counts the player's heroes before the grade filter: with 30 heroes of which 4 pass, it
        // shows 30.
        txtCount.Value = $"{showHeroDataList.Count}";
        // Takes the first hero that passes the filter, else the first hero of the player, else an
        // empty name.
        figure.Hero = (shown.FirstOrDefault() ?? showHeroDataList.FirstOrDefault())?.Data.Prefab ?? "";
        SetHeroListData(shown, isNew);
    }

    /// <summary>
    /// The highest value comes first. For a bool that means true, so girls lead when sorted by sex;
    /// Default keeps the order it is given.
    /// </summary>
    IEnumerable<HeroInfo> Sorted(List<HeroInfo> heroes) => sortType switch
    {
        HeroListSortType.BalltePoint => heroes.OrderByDescending(hero => hero.BattlePoint),
        HeroListSortType.Level => heroes.OrderByDescending(hero => hero.Level.Level),
        HeroListSortType.Career => heroes.OrderByDescending(hero => hero.Data.Data.Career.ID),
        HeroListSortType.Sexy => heroes.OrderByDescending(hero => hero.Data.IsGirl),
        _ => heroes,
    };

    /// <summary>
    /// Sets the template and the cell measures before the heroes are handed over, so that the fill
    /// works with the chosen view. A new list goes through setData, a renewed one through Refill.
    /// </summary>
    void SetHeroListData(List<HeroData> heroes, bool isNew)
    {
        var isGrid = shownCells.Value == ListItemName.HeroListItem;
        goGrid.Active = isGrid;
        goList.Active = !isGrid;
        goEmpty.Active = heroes.Count == 0;
        scrollContent.ClearData();
        scrollContent.item = shownCells.Value;
        scrollContent.rowCount = isGrid ? 5 : 1;
        scrollContent.cellWidth = isGrid ? 185 : 1000;
        scrollContent.cellHeight = isGrid ? 200 : 290;
        if (isNew)
            scrollContent.setData(heroes);
        else
            scrollContent.Refill(heroes);
    }

    public void BtnShowDrop() => goDropList.Active = !goDropList.Active;

    public void BtnSortByType(HeroSortType entry)
    {
        goDropList.Active = false;
        goSort.Get<FocusItem>()?.HoldFirst(); // The pressed entry is gone.
        // Choosing the current order again just closes the drop-down, and the list keeps its
        // place.
        if (entry.sortType == sortType)
            return;
        sortType = entry.sortType;
        PlayerPrefsAES.SetInt(SortKey, (int)sortType);
        txtSort.Value = entry.txtName.Value;
        // Ticks survive a new order, since the same heroes stay in the list.
        UpdateListData();
    }

    public void OnGradeValueChangea(bool isOn, int grade)
    {
        // Stops a report that changes nothing, so a grade can't enter the filter twice and the
        // ticks aren't lost for it.
        if (isOn == ChooseGrades.Contains(grade))
            return;
        // Builds a new list: from [2, 4], switching 5 on gives [2, 4, 5], and switching 2 off
        // gives [4]. Switching off the last grade leaves it empty, which lets all heroes through.
        shownGrades.Value = isOn ? [.. ChooseGrades, grade] : ChooseGrades.FindAll(other => other != grade);
        // Forgets the heroes unticked by hand too, so in dismantle mode the cells tick afresh by
        // the new grades when the list is refilled.
        ClearTicks();
        UpdateListData();
    }

    /// <summary>Switches between the grid and the rows.</summary>
    public void ChangeList()
    {
        shownCells.Value = shownCells.Value == ListItemName.HeroListItem ? ListItemName.HeroInfoItem : ListItemName.HeroListItem;
        // Must come before the refill, because the new cells ask the board for the mode and the
        // ticks.
        SetDefuseMode(false);
        UpdateListData();
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Hero.GetFunc!);
    public void BtnShowField() => HeroFieldGuideBoard.Show();
}
