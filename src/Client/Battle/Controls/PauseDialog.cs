using Game;

namespace GameUI;

/// <summary>Covers a paused fight: the player goes on or leaves.</summary>
public sealed class PauseDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Pause, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Common/PauseDialog"]);

    public static void Show() => UI.Dialog.ShowUI<PauseDialog>(ThisInfo);

    /// <summary>Lets the fight and its music go on, and closes the top dialog.</summary>
    public static void Resume()
    {
        if (GameManager.ins)
            GameManager.ins.ResumeGame();
        AudioController.Instance.ResumeBGM();
        UI.Dialog.CloseUI();
    }

    public override void ShowUI()
    {
        base.ShowUI();
        AudioController.Instance.PauseBGM();
    }
}
