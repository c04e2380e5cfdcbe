namespace GameUI;

/// <summary>Names a menu; what a click does is left to scripts.</summary>
public sealed class ShowMenuButton : Component, IPointerClick
{
    public UIType type;
    public bool isChangeStack;

    public void OnPointerClick(PointerEvent e) { }
}
