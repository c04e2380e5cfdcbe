namespace GameUI;

/// <summary>Takes clicks, so that they go no further.</summary>
public sealed class EmptyButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) { }
}
