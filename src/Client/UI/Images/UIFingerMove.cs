namespace ZorvPlugin.UI;

/// <summary>A button that the player can drag to another place of the screen, where it stays for the whole run.</summary>
public sealed class UIFingerMove : Component, IDragStart, IDrag, IDragEnd
{
    static Vector3 localPosition;

    public RectPlace draggingIcon;
    RectPlace rectChatBtn;

    /// <summary>Still true during the click that ends the drag.</summary>
    public bool IsMoving { get; set; }

    protected override void OnEnabled()
    {
        IsMoving = false; // A screen that opens during a drag hides the icon, which then hears nothing of the release.
        if (localPosition != Vector3.Zero)
            draggingIcon.LocalPosition = localPosition;
    }

    public void OnDragStart(PointerEvent e)
    {
        rectChatBtn = Object.Rect!;
        Follow(e);
    }

    public void OnDrag(PointerEvent e)
    {
        IsMoving = true;
        Follow(e);
    }

    public void OnDragEnd(PointerEvent e) => IsMoving = false;

    void Follow(PointerEvent e)
    {
        if (e.Over && e.Over.Rect is var over && over)
            rectChatBtn = over;
        var (x, y) = (e.Position.X, e.Position.Y);
        if (x <= 0 || x >= App.Width || y <= 0 || y >= App.Height || !Pointers.TryFind(rectChatBtn, e.Position, e.PressCamera, out var point))
            return;
        draggingIcon.Position = rectChatBtn.ToWorld(point);
        localPosition = draggingIcon.LocalPosition;
    }
}
