using Game;

namespace GameUI;

/// <summary>Pauses the fight at a click, and when the game goes to the background.</summary>
public class PauseButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => Pause();

    /// <summary>A fight that stands still behind a question goes on when that is answered.</summary>
    protected override void OnPaused(bool paused)
    {
        if (paused && Time.Scale != 0 && Object.ActiveInTree && UI.Help.CurrentHelp == UIType.None && UI.Dialog.CurrentDialog != UIType.Dialog_Pause
            && Client.Game.Mode is GameMode.Campaign or GameMode.Trial)
            Pause();
    }

    static void Pause()
    {
        if (Client.Game.Mode == GameMode.Campaign && !Client.Campaign.IsFightBoss)
            return; // Who left between the last blow and its report would lose the victory.
        if (GameManager.ins)
            GameManager.ins.PauseGame();
        PauseDialog.Show();
    }
}
