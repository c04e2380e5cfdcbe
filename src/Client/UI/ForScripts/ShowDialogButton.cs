namespace GameUI;

/// <summary>Names a dialog. The click has no effect unless a hot patch supplies one.</summary>
public sealed class ShowDialogButton : Component, IPointerClick
{
    public UIType type;

    public void OnPointerClick(PointerEvent e) { }
}
