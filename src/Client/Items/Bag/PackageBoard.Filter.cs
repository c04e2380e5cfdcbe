/*
 * Holds the filter state of the bag screen, the picks made under it, and the two bulk actions that
 * spend those picks. Each filter change ends in ListAnew, which reads the grade bits and level
 * range, rebuilds the cells and replaces the picks. Picks are keyed by position in the listed
 * cells, so the list and both dictionaries must be renewed together, as Pick does. ShowBagInfo
 * must be set before SetFilter runs, because it decides between items and equipment.
 */
namespace GameUI;

// The filter narrows the grid by grade and level, and lets the player pick cells to sell or to smelt.
public sealed partial class PackageBoard
{
    /// <summary>
    /// Distance between two neighbouring levels in the drop-downs.
    /// </summary>
    const int levelSection = 5;

    public SceneObject goGradeSelect;
    public SceneObject goChoseLv;
    public LoopListContent gradeMutilContent;
    public DropDownList ddlChoseLvl1;
    public DropDownList ddlChoseLvl2;

    /// <summary>The picked cells by their position in the grid.</summary>
    public readonly Dictionary<int, GridBagItemInfo> mutiSelectItem = [];
    /// <summary>
    /// Filled instead of mutiSelectItem when the cells are equipment; BtnDefuse reads it, as
    /// BtnSell reads the other.
    /// </summary>
    public readonly Dictionary<int, EquipInfo> mutiSelectEquip = [];

    /// <summary>
    /// Stays empty until InitPackage computes the ladder.
    /// </summary>
    List<int> levelchose = [];

    /// <summary>Bit 0 stands for grade 1. With no bit set, every grade is listed and nothing is picked.</summary>
    int selectGrade;
    (int Lowest, int Highest) selectLvlRange;

    /// <summary>The height that the open filter panels take from the grid.</summary>
    float filterHeight;

    /// <summary>
    /// While false, the level range is ignored and ListCells pads the grid with empty cells.
    /// </summary>
    public bool isOpenFilter { get; private set; }

    /// <summary>The levels that the drop-downs offer: steps from the lowest, and the highest last.</summary>
    public static List<int> LevelLadder(int lowest, int highest)
    {
        List<int> levels = [];
        // The strict comparison keeps the highest level from appearing twice: 1 to 12 gives 1, 6,
        // 11, 12, and 1 to 11 gives 1, 6, 11. If lowest is not below highest, the result is empty.
        for (var level = lowest; level < highest; level += levelSection)
            levels.Add(level);
        if (levels.Count > 0)
            levels.Add(highest);
        return levels;
    }

    IEnumerable<object?> FilteredItems => Client.Bag.GetGridItems(ShowBagInfo.Data.ItemClass).Where(room => Passes(room.Data.Grade));

    /// <summary>
    /// The level bounds are inclusive, and both they and the grade bits count only while the filter
    /// is open.
    /// </summary>
    IEnumerable<object?> FilteredEquipment => Client.Equip.allEquipList.Where(piece =>
        !isOpenFilter || Passes(piece.Grade) && piece.HeroLevel >= selectLvlRange.Lowest && piece.HeroLevel <= selectLvlRange.Highest);

    /// <summary>
    /// Zero needs its own test, since no grade would match an empty mask.
    /// </summary>
    bool Passes(int grade) => selectGrade == 0 || IsChosen(grade);

    internal bool IsChosen(int grade) => (selectGrade & BitOf(grade)) != 0;

    /// <summary>Picks some of the listed cells instead of the present ones, but nothing that a hero wears.</summary>
    void Pick(List<object?> cells, Predicate<object?> isPicked)
    {
        mutiSelectItem.Clear();
        mutiSelectEquip.Clear();
        // The index counts empty cells too, so it equals the itemIndex that OnPick uses as its
        // key.
        foreach (var (index, cell) in cells.Index())
            if (cell is GridBagItemInfo room && isPicked(cell))
                mutiSelectItem[index] = room;
            else if (cell is EquipInfo { IsBind: false } piece && isPicked(cell))
                mutiSelectEquip[index] = piece;
    }

    /// <summary>Tells which of the cells that are listed now were picked in the last list.</summary>
    Predicate<object?> WasPicked()
    {
        // Copied into a set at once, because Pick clears both dictionaries before it asks the
        // predicate. Rooms are compared by a value key, as GetGridItems creates new objects for
        // each list; a piece of equipment stands for itself.
        HashSet<object?> picked = [.. mutiSelectItem.Values.Select(RoomOf), .. mutiSelectEquip.Values];
        return cell => picked.Contains(RoomOf(cell));

        // The parts of a stack are counted anew for each list.
        static object? RoomOf(object? cell) => cell is GridBagItemInfo room ? (room.Data.ID, room.parame) : cell;
    }

    /// <summary>
    /// Grade 1 gives 1, grade 3 gives 4.
    /// </summary>
    static int BitOf(int grade) => 1 << (grade - 1);

    void OnPick(object cell, bool isPicked)
    {
        // The order matters: the last case takes what the first two let through, so unpicking a
        // cell, or picking an empty one, removes its index from both dictionaries.
        switch (cell)
        {
            case ItemPackageGrid { info: { } room } grid when isPicked:
                mutiSelectItem[grid.itemIndex] = room;
                break;
            case EquipPackageGrid { info: { } piece } grid when isPicked:
                mutiSelectEquip[grid.itemIndex] = piece;
                break;
            case BaseLoopListItem grid:
                mutiSelectItem.Remove(grid.itemIndex);
                mutiSelectEquip.Remove(grid.itemIndex);
                break;
        }
    }

    public void BtnMutiSelect() => SetFilter(!isOpenFilter);

    void SetFilter(bool isOpen)
    {
        // The flag and the empty grade mask must be in place before SetLevelRange, whose ListAnew
        // reads them. That call also resets the range to all levels and is what refills the grid.
        isOpenFilter = isOpen;
        selectGrade = 0;
        goGradeSelect.Active = isOpen;
        goChoseLv.Active = isOpen && IsEquipmentBag;
        if (isOpen)
            ShowGrades();
        MakeRoomForFilter();
        SetLevelRange(Client.Equip.MinHeroLevel, Client.Equip.MaxHeroLevel);
    }

    /// <summary>
    /// The tags are wired in the callback, where the list's items can be fetched.
    /// </summary>
    void ShowGrades() => gradeMutilContent.setData(Client.Item.Grades.Keys.ToList(), () =>
    {
        foreach (var tag in gradeMutilContent.GetItemList().Cast<GradeTagItem>())
        {
            tag.OnValueChange = GradeChose;
            tag.ItemClass = ShowBagInfo.Data.ItemClass;
        }
    });

    void MakeRoomForFilter()
    {
        var height = (goGradeSelect.Active ? goGradeSelect.Rect!.Height : 0) + (goChoseLv.Active ? goChoseLv.Rect!.Height : 0);
        // Only the difference from the last height is applied, so a repeated call changes nothing.
        // Opening panels of 60 and 40 gives -100, and closing them gives +100 back.
        var change = new Vector2(0, filterHeight - height);
        var view = (RectPlace)scrollContent.Place.Parent!;
        view.SizeOffset += change;
        view.AnchoredPosition += change;
        filterHeight = height;
    }

    public void GradeChose(int Grade, bool isOn)
    {
        // With grade 3 chosen the mask is 4; switching grade 1 on makes it 5, and switching grade
        // 3 off then leaves 1. The new list picks all passing cells again, so picks made by hand
        // are replaced.
        selectGrade = isOn ? selectGrade | BitOf(Grade) : selectGrade & ~BitOf(Grade);
        ListAnew();
    }

    public void setlvlChoseData(DropDownList list)
    {
        // An open list keeps the entries it is showing.
        if (!list.isOpen)
            list.SetItemData([.. levelchose.Cast<object?>()]);
    }

    /// <summary>
    /// Each handler replaces one bound and keeps the other. The text must be a whole number, or
    /// int.Parse throws.
    /// </summary>
    public void lvlChose1Change(string value) => SetLevelRange(int.Parse(value), selectLvlRange.Highest);
    public void lvlChose2Change(string value) => SetLevelRange(selectLvlRange.Lowest, int.Parse(value));

    void SetLevelRange(int one, int other)
    {
        // The bounds may arrive in either order: choosing 40 as the first with 20 as the second
        // gives 20 to 40, and both captions are rewritten to match.
        selectLvlRange = (Math.Min(one, other), Math.Max(one, other));
        ShowBound(ddlChoseLvl1, selectLvlRange.Lowest, lvlChose1Change);
        ShowBound(ddlChoseLvl2, selectLvlRange.Highest, lvlChose2Change);
        ListAnew();
    }

    static void ShowBound(DropDownList list, int level, Action<string> onChange)
    {
        // Detached while the caption changes, so that this cannot lead back into SetLevelRange.
        list.onValueChange = null;
        list.Changecaption($"{level}");
        list.onValueChange = onChange;
    }

    public void BtnSell()
    {
        // A copy, so that the amount in the question and the rooms sold stay the same even if the
        // picks change before the player confirms.
        List<GridBagItemInfo> rooms = [.. mutiSelectItem.Values];
        if (!HasPicks(rooms.Count))
            return;
        Confirm($"是否出售{rooms.Sum(room => room.Amount):#,0}件物品", () => Client.Bag.SellItems(rooms, (success, gold) =>
        {
            if (!success)
                return;
            // Cleared before the refresh, which would otherwise carry the picks over to remaining
            // cells that match the sold ones.
            mutiSelectItem.Clear();
            Refresh();
            GetItemDialog.Show("出售获得", [new RewardItemInfo(Client.Me.Gold.Data, gold)]);
        }));
    }

    public void BtnDefuse()
    {
        if (!FuncLock.Pass(Client.Equip.GetDefuseFunc(), isSilent: true))
            return;
        List<EquipInfo> pieces = [.. mutiSelectEquip.Values];
        if (!HasPicks(pieces.Count))
            return;
        // Having exactly the needed stamina is enough. A piece without grade data counts as 0.
        if (Client.Me.Stamina.NowValue < pieces.Sum(piece => piece.GetGradeData()?.DefuseStamin ?? 0))
        {
            TextTip.Show("活力不足，快去购买活力或等待恢复吧！");
            BuyStaminaDialog.Show();
            return;
        }
        Confirm($"是否熔炼{pieces.Count}件装备", () => Client.Equip.Defuse(pieces, (success, rewards, gained) =>
        {
            if (!success)
                return;
            // The refresh rebuilds the picks from the pieces listed now, so those no longer listed
            // drop out.
            Refresh();
            GetItemDialog.Show("熔炼获得", rewards, gained, null, true);
        }));
    }

    /// <summary>With nothing picked, tells the player so and opens the filter.</summary>
    bool HasPicks(int count)
    {
        if (count > 0)
            return true;
        TextTip.Show("请先选中物品");
        // BtnMutiSelect toggles, so calling it with the filter open would close it.
        if (!isOpenFilter)
            BtnMutiSelect();
        return false;
    }

    static void Confirm(string question, Action onConfirm) => NoticeTip.Warn(question, "确认", onConfirm);
}
