namespace GameUI;

/// <summary>Returns from a battle to the city. The campaign battle continues in the background; any other battle ends.</summary>
public sealed class BackToMainButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (Client.Game.Mode == GameMode.Campaign)
        {
            UI.HUD.ShowUI();
            UI.Dialog.CloseUI();
            return;
        }
        UI.Interface.ExitGame(UIBackType.Main);
        AudioController.Instance.CloseGameSfx();
        AudioController.Instance.PlayBGM(AudioName.Music_Menu, true);
    }
}
