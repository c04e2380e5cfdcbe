namespace GameUI;

/// <summary>Opens the home view of the distribution platform.</summary>
public class MenuHomeButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => Client.Login.Home();
}
