using GameClient;

namespace GameUI;

/// <summary>Leads from a battle to the city. The one of the campaign goes on behind it; others end.</summary>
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
