namespace GameUI;

/// <summary>Tells those who are still fighting that the field has closed.</summary>
public sealed class WorldBossEndDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_WorldBossEnd, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/WorldBoss/WorldBossEndDialog"]);

    public static void Show() => UI.Dialog.ShowUI<WorldBossEndDialog>(ThisInfo);
}
