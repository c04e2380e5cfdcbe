using Game;

namespace GameUI;

/// <summary>Pauses the fight at a click, and when the game goes to the background.</summary>
public class PauseButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => Pause();

    /// <summary>A fight that stands still behind a question goes on when that is answered. One that is still loading has not begun.</summary>
    protected override void OnPaused(bool paused)
    {
        if (paused && Time.Scale != 0 && Object.ActiveInTree && !LoadingBar.IsShowing
            && UI.Help.CurrentHelp == UIType.None && UI.Dialog.CurrentDialog != UIType.Dialog_Pause
            && Client.Game.Mode is GameMode.Campaign or GameMode.Trial)
            Pause();
    }

    static void Pause()
    {
        if (Client.Game.Mode == GameMode.Campaign && !Client.Campaign.IsFightBoss)
            return; // Who left between the last blow and its report would lose the victory.
        if (TrialsPlayPage.instance is { IsEnding: true })
            return; // The result lies over the page.
        if (GameManager.ins)
            GameManager.ins.PauseGame();
        PauseDialog.Show();
    }
}
