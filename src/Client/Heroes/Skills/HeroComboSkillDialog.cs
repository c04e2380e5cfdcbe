/*
 * Shows a hero's combos of both types, or a notice if there are none. Show opens it only when the
 * combo feature is unlocked, and hands over the hero through the callback of ShowUI; SetData then
 * looks up the combos and passes them to the list.
 */
namespace GameUI;

/// <summary>Lists the combos in which a hero takes part.</summary>
public sealed class HeroComboSkillDialog : DialogUI
{
    public static BaseUIInfo ThisInfo =
        new(UIType.Dialog_ComboSkills, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/ComboSkill/HeroComboSkillDialog"]);

    public LoopListContent content;
    public SceneObject goEmpty;

    HeroData? hero;

    public static void Show(HeroData? hero)
    {
        if (!FuncLock.Pass(Client.Hero.GetComboSkillFunc, isSilent: true))
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Show_Lock_Tip);
        UI.Dialog.ShowUI<HeroComboSkillDialog>(ThisInfo, dialog => dialog.hero = hero);
    }

    public override void SetData()
    {
        // Without a hero, the list and the notice stay as they are.
        if (hero == null)
            return;
        var skillDatas = Client.Skill.GetComboSkillDatas(hero, ComboSkillType.All);
        goEmpty.Active = skillDatas.Count == 0;
        content.setData(skillDatas);
    }

    public void BtnShowRule() => CommonRuleDialog.Show(Client.Hero.GetComboSkillFunc!);
}
