/*
 * Stays up for three seconds, then closes itself and opens the result screen that fits the game
 * mode.
 */
namespace GameUI;

/// <summary>Shown when a fight's time runs out, which counts as a defeat.</summary>
public sealed class TimeUpDialog : DialogUI
{
    const float Seconds = 3;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_TimeUp, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Adventure/TimeUpDialog"]);

    public static void Show() => UI.Dialog.ShowUI<TimeUpDialog>(ThisInfo);

    public override void SetData()
    {
        CallLater(ShowDefeat, Seconds);
        base.SetData();
    }

    void ShowDefeat()
    {
        UI.Dialog.CloseDialog(Info.Type);
        Greetings.GuardPresses();
        // The mode is read when the delay ends, not when the dialog opens.
        if (Client.Game.Mode == GameMode.WorldBoss)
            WorldBossEndDialog.Show();
        else
            DefeatBoard.Show();
    }
}
