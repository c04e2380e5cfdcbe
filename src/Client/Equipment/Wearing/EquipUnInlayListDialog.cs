namespace GameUI;

/// <summary>Asks which pieces should lose their gems when a hero takes everything off.</summary>
public sealed class EquipUnInlayListDialog : DialogUI<EquipUnInlayListDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_EquipUnInlayList, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/EquipUnInlayListDialog"]);

    public List<EquipUnInlayListItem> UnInlayList = [];
    public Text txtOneKeySelect;

    readonly List<EquipInfo> unInlayList = [];
    Action<List<EquipInfo>?>? onSelectList;

    /// <summary>Whether the select-all button ticks the rows next, or clears them.</summary>
    bool isOneKeySelect = true;

    /// <summary>Without any piece to ask about, the callback gets null at once. The caller closes the dialog.</summary>
    public static void Show(List<EquipInfo>? unInlayList, Action<List<EquipInfo>?>? onSelectList)
    {
        if (unInlayList is not { Count: > 0 })
        {
            onSelectList?.Invoke(null);
            return;
        }
        var wearer = unInlayList[0].Hero;
        UI.Dialog.ShowUI<EquipUnInlayListDialog>(ThisInfo, dialog => dialog.SetData(unInlayList.FindAll(piece => piece.Hero == wearer), onSelectList));
    }

    public void SetData(List<EquipInfo> infoList, Action<List<EquipInfo>?>? onSelectList)
    {
        unInlayList.Clear();
        this.onSelectList = onSelectList;
        for (var i = 0; i < UnInlayList.Count; i++)
            UnInlayList[i].SetInfo(infoList.ElementAtOrDefault(i));
    }

    public void Select(EquipInfo info)
    {
        if (!unInlayList.Contains(info))
            unInlayList.Add(info);
    }

    public void UnSelect(EquipInfo info) => unInlayList.Remove(info);

    public void BtnSelectAll()
    {
        foreach (var row in UnInlayList)
            row.Toggle(isOneKeySelect);
        txtOneKeySelect.Value = isOneKeySelect ? "一键取消" : "一键勾选";
        isOneKeySelect = !isOneKeySelect;
    }

    public void BtnOK() => onSelectList?.Invoke(unInlayList);
}
