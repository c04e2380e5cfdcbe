/*
 * Asks for the buffs anew each time the dialog is given its data and hands them to a scrolling
 * list of rows, with a notice when there are none.
 */
namespace GameUI;

/// <summary>Sells the boss buffs.</summary>
public sealed class WorldBossBuffDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_WorldBossBuff, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/WorldBoss/WorldBossBuffDialog"]);

    public LoopListContent scrollContent;
    public SceneObject goNoBuff;

    public static void Show() => UI.Dialog.ShowUI<WorldBossBuffDialog>(ThisInfo);

    public override void SetData()
    {
        var buffs = Client.WorldBoss.GetBuffList();
        goNoBuff.Active = buffs.Count == 0;
        scrollContent.ClearData();
        scrollContent.setData(buffs);
    }
}
