/*
 * Sets two level rows of a building side by side, each with its level and effect. Show hands both
 * rows to SetData, which writes them through one local method so that the two halves read alike.
 * The rows are shown as given, so the caller must pass the earlier one first.
 */
namespace GameUI;

/// <summary>Compares a building's level before and after an upgrade.</summary>
public sealed class HomeBuildFinishUpgradeDialog : DialogUI
{
    public static BaseUIInfo ThisInfo =
        new(UIType.Dialog_HomeBuildFinishUpgrade, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Home/HomeBuildFinishUpgradeDialog"]);

    public Text txtNowLvl;
    public Text txtBeforLvl;
    public Text txtNowDes;
    public Text txtBeforDes;

    public static void Show(HomeBuildingLvlData befor, HomeBuildingLvlData now) =>
        UI.Dialog.ShowUI<HomeBuildFinishUpgradeDialog>(ThisInfo, dialog => dialog.SetData(befor, now));

    public void SetData(HomeBuildingLvlData befor, HomeBuildingLvlData now)
    {
        Describe(befor, txtBeforLvl, txtBeforDes);
        Describe(now, txtNowLvl, txtNowDes);

        static void Describe(HomeBuildingLvlData row, Text level, Text effect)
        {
            level.Value = $"建筑等级：Lvl{row.Level}";
            effect.Value = $"提升效果：{row.Describe}";
        }
    }
}
