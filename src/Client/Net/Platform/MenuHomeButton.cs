using GameClient;

namespace GameUI;

/// <summary>Opens the home view of the platform that the game was got from.</summary>
public class MenuHomeButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => Client.Login.Home();
}
