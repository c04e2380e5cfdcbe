/*
 * Opens the dialog through the shared UI and fills it in the callback that receives it: the reward
 * sound plays and the common icon draws the piece, so the caller only supplies the piece.
 */
namespace GameUI;

/// <summary>Announces one piece that the player has received. Scripts open it.</summary>
public sealed class GetEquipDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GetEquip, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/GetEquipDialog"]) { IsNews = true };

    public CommonEquipIcon Equip;

    public static void Show(EquipInfo equipInfo) => UI.Dialog.ShowUI<GetEquipDialog>(ThisInfo, dialog => dialog.UpdateInfo(equipInfo));

    public void UpdateInfo(EquipInfo equipInfo)
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Reward);
        Equip.SetItemIconData(equipInfo);
    }
}
