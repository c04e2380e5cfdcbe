namespace GameUI;

/// <summary>Covers a paused fight: the player goes on or leaves.</summary>
public sealed class PauseDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Pause, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Common/PauseDialog"]);

    public static void Show() => UI.Dialog.ShowUI<PauseDialog>(ThisInfo);

    public override void ShowUI()
    {
        base.ShowUI();
        AudioController.Instance.PauseBGM();
    }
}
