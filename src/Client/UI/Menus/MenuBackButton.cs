namespace GameUI;

/// <summary>Marks a menu's way back; what a click does is left to scripts.</summary>
public sealed class MenuBackButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) { }
}
