namespace GameUI;

/// <summary>Lets the player pick a piece from the bag, by type and grade.</summary>
public sealed class SelectEquipDialog : DialogUI<SelectEquipDialog>
{
    const int AllGrades = -1;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SelectEquip, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/SelectEquipDialog"]);

    public SceneObject noTip;
    public LoopListContent looplistEquip;

    /// <summary>The tabs in the order of the slots, and the grade filter from grade 1.</summary>
    public Toggle[] typeTabs = [];
    public Toggle[] toggles = [];
    public ToggleGroup toggleGroup;

    int equipID = 1;
    List<EquipInfo>? selectedList;
    Action<EquipInfo>? onSelected;

    int gradeID => Array.FindIndex(toggles, toggle => toggle.On) is >= 0 and var position ? position + 1 : AllGrades;

    /// <param name="selectedList">Pieces that can't be picked again.</param>
    public static void Show(Action<EquipInfo>? onSelect, List<EquipInfo>? selectedList) =>
        UI.Dialog.ShowUI<SelectEquipDialog>(ThisInfo, dialog => dialog.SetData(onSelect, selectedList));

    public void SetData(Action<EquipInfo>? onSelect, List<EquipInfo>? selectedList)
    {
        onSelected = onSelect;
        this.selectedList = selectedList;
        UpdataInfo(equipID, gradeID);
    }

    /// <summary>A piece may have changed in its tip, which lies over this dialog.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        looplistEquip.Refill(FindPieces(equipID, gradeID));
    }

    /// <param name="equipID">The id of an <see cref="EquipType"/>.</param>
    public void UpdataInfo(int equipID, int gradeID) => looplistEquip.setData(FindPieces(equipID, gradeID));

    List<EquipInfo> FindPieces(int equipID, int gradeID)
    {
        var pieces = Client.Equip.GetUnSortEquipByID(equipID).FindAll(piece => gradeID == AllGrades || piece.Grade == gradeID);
        noTip.Active = pieces.Count == 0;
        return pieces;
    }

    /// <summary>Follows the type tabs; another type starts with all grades.</summary>
    public void BtnShowEquip(int id)
    {
        if (id == equipID || !typeTabs[Client.Equip.GetTypeByID(id)!.EqIndex].On)
            return;
        equipID = id;
        toggleGroup.AllOff();
        UpdataInfo(id, AllGrades);
    }

    public void ToggleShowGrade() => UpdataInfo(equipID, gradeID);

    public bool IsSelected(EquipInfo equip) => selectedList?.Contains(equip) == true;

    public void SelectEquip(EquipInfo info)
    {
        if (IsSelected(info))
        {
            TextTip.Show("不可重复选择");
            return;
        }
        onSelected?.Invoke(info);
        UI.Dialog.CloseUI();
    }
}
