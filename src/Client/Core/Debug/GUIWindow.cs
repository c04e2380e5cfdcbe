namespace GameClient;

/// <summary>A window that <see cref="ClientGUI"/> shows for its owner.</summary>
public class GUIWindow(string title, float width, float height, bool dragable)
{
    /// <summary>-1 while it is closed.</summary>
    public int WinID = -1;

    public string WinTitle = title;
    public Rect WinRect = new(0, 0, width, height);
    public bool Dragable = dragable;
    public bool IsModel;
    public Action? WinFunc;
    public Action? OnWinOpen;
    public Action? OnWinClose;

    /// <summary>Grows or shrinks around its centre.</summary>
    public void SetSize(float width, float height) => Center(WinRect.Center, width, height);

    internal void Center(Vector2 point) => Center(point, WinRect.Width, WinRect.Height);
    void Center(Vector2 point, float width, float height) => WinRect = new(point.X - width / 2, point.Y - height / 2, width, height);
}
