namespace GameUI;

/// <summary>Marks the back button of a menu. The click has no effect unless a hot patch supplies one.</summary>
public sealed class MenuBackButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) { }
}
