/*
 * Shows a hero's level and experience before and after training, with Describe writing both pairs
 * in one format. The caller supplies both states and must have copied the first before the hero's
 * level changed.
 */
namespace GameUI;

/// <summary>Shows what a hero has gained in the pond.</summary>
public sealed class HomeFinishPracticDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HomeFinishPractic, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Home/HomeFinishPracticDialog"]);

    public Text txtBfLvl;
    public Text txtNwLvl;
    public Text txtBfExp;
    public Text txtNwExp;
    public CommonHeroIconBase heroIcon;

    public static void Show(HeroInfo hero, HeroLevel befor, HeroLevel now) => UI.Dialog.ShowUI<HomeFinishPracticDialog>(ThisInfo, dialog =>
    {
        dialog.heroIcon.SetData(hero);
        Describe(befor, dialog.txtBfLvl, dialog.txtBfExp);
        Describe(now, dialog.txtNwLvl, dialog.txtNwExp);
    });

    static void Describe(HeroLevel state, Text level, Text exp)
    {
        level.Value = $"等级：{state.Level}";
        // Groups the digits and drops decimals: 12345 reads 12,345 where the culture uses commas,
        // and 0 still prints as 0.
        exp.Value = $"经验：{state.NowLevelExp:#,0}";
    }
}
