namespace GameUI;

/// <summary>Names a menu. The click has no effect unless a hot patch supplies one.</summary>
public sealed class ShowMenuButton : Component, IPointerClick
{
    public UIType type;
    public bool isChangeStack;

    public void OnPointerClick(PointerEvent e) { }
}
