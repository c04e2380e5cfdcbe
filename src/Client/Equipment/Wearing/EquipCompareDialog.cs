namespace GameUI;

/// <summary>Shows the piece that a hero wears beside one that could replace it.</summary>
public sealed class EquipCompareDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_EquipCompare, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/EquipCompareDialog"]);

    public CommonEquipIcon nowIcon;
    public EquipDetails nowDetails;
    public CommonEquipIcon newIcon;
    public EquipDetails newDetails;
    public Text txtName;
    public Text txtNewName;

    EquipInfo newEquip;

    public static void Show(EquipInfo nowEquipInfo, EquipInfo newEquipInfo, HeroInfo hero) =>
        UI.Dialog.ShowUI<EquipCompareDialog>(ThisInfo, dialog => dialog.SetData(nowEquipInfo, newEquipInfo));

    public void SetData(EquipInfo nowEquipInfo, EquipInfo newEquipInfo)
    {
        newEquip = newEquipInfo;
        nowIcon.SetItemIconData(nowEquipInfo);
        txtName.Value = $"【{nowEquipInfo.EquipName}】";
        nowDetails.SetData(nowEquipInfo);
        newIcon.SetItemIconData(newEquipInfo);
        txtNewName.Value = $"【{newEquipInfo.EquipName}】";
        newDetails.SetData(newEquipInfo);
    }

    /// <summary>Wears the new piece and closes both this dialog and the slot list below it.</summary>
    public void OnButtonClick()
    {
        CharacterBoard.instance!.Equip(newEquip!);
        UI.Dialog.CloseUI();
        UI.Dialog.CloseUI();
    }
}
