/*
 * Announces a won fight and then hands control back to the caller. Show stores the callback in the
 * dialog, and ButtonOK closes the dialog before running it, so that the callback can open or close
 * other screens without meeting this one.
 */
namespace GameUI;

/// <summary>A monster of the maze is beaten.</summary>
public sealed class MazeWinDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MazeWin, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Adventure/MazeWinDialog"]);

    public Text txtTip;

    Action? OnDone;

    /// <param name="onDone">Runs when the dialog has closed.</param>
    public static void Show(Action onDone)
    {
        Greetings.GuardPresses();
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Reward);
        UI.Dialog.ShowUI<MazeWinDialog>(ThisInfo, dialog => dialog.OnDone = onDone);
    }

    public override void SetData() => txtTip.Value = Client.Config.IsTVMode ? "点击确认键继续" : "点击任意位置继续";

    public void ButtonOK()
    {
        UI.Dialog.CloseUI();
        OnDone?.Invoke();
    }
}
