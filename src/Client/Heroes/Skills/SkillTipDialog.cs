/*
 * Opens a dialog and fills it with a skill's icon, frame, name, kind, cooldown and description.
 * Show passes the skill to SetData through the callback given to ShowUI; the values are copied
 * into the controls there, so a later change to the skill needs another SetData.
 */
namespace GameUI;

/// <summary>The full text of one skill.</summary>
public sealed class SkillTipDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_SkillTip, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/SkillTipDialog"]);

    public Image imgSkillIcon;
    public Image imgSkillFrame;
    public Text txtName;
    public Text txtSkillType;
    public Text txtCDTime;
    public Text txtDescribe;

    public static void Show(SkillInfo? skillInfo) => UI.Dialog.ShowUI<SkillTipDialog>(ThisInfo, dialog => dialog.SetData(skillInfo));

    public void SetData(SkillInfo? info)
    {
        // Without a skill the controls keep what they held before.
        if (info == null)
            return;
        imgSkillIcon.Sprite = AtlasManager.GetSprite(info.Data.Icon!);
        imgSkillFrame.Sprite = CommonSkillIcon.FrameOf(info.Rating);
        txtName.Value = info.Data.Name;
        txtSkillType.Value = SkillTexts.Kind(info);
        txtCDTime.Value = SkillTexts.CoolDown(info);
        txtDescribe.Value = info.GetDescription();
    }
}
