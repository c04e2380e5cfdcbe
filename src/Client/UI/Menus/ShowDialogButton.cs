namespace GameUI;

/// <summary>Names a dialog; what a click does is left to scripts.</summary>
public sealed class ShowDialogButton : Component, IPointerClick
{
    public UIType type;

    public void OnPointerClick(PointerEvent e) { }
}
