/*
 * Draws the open windows above the game and blocks the game's own input while they show.
 * ShowWindow finds an owner's window and handlers by reflection and puts them in the windows list,
 * which OnOverlay draws each time through DrawContent. OnFrame keeps ShowGUI, the list and
 * Pointers.Active in step, so clearing ShowGUI from outside closes all windows on the next frame.
 * OnCreated must have run first, because it sets Ins and the scale on which the windows' positions
 * depend.
 */
using System.Reflection;

namespace GameClient;

/// <summary>
/// Shows developers' windows above the game, in a resolution of their own. The owner of a window has a member Window, a method
/// WinFunc that draws the content, and may have OnWinOpen and OnWinClose.
/// </summary>
public class ClientGUI : Component
{
    const float TitleStrip = 20;

    readonly List<(object Owner, GUIWindow Window)> windows = [];
    readonly Action<int> drawContent;
    Matrix mat = Matrix.Identity;
    Vector2 screen;
    /// <summary>
    /// Only counts up, so a closed window's id is never given to another one.
    /// </summary>
    int nowWinID;
    bool touchDisabled;

    public ClientGUI() => drawContent = DrawContent;

    public static ClientGUI Ins { get; private set; }

    public bool ShowGUI = true;

    /// <summary>How dark the game behind the windows gets.</summary>
    public float BlackAlpha = .7f;

    /// <summary>
    /// A change takes effect at the next AdjustScreen, which runs on a new resolution or screen
    /// size.
    /// </summary>
    public ScreenFixMode ScreenMode = ScreenFixMode.FixedHeight;
    public Vector2 DesignResolution = new(800, 600);

    /// <summary>The screen's upper left corner, centre and size in the units of the windows.</summary>
    public Vector2 OriginPos { get; private set; }
    public Vector2 CenterPos { get; private set; }
    public Vector2 VisibleSize { get; private set; }

    protected override void OnCreated()
    {
        if (Ins)
        {
            Log.Error("ClientDebugGUI has been created mutiple times!", this);
            return;
        }
        Ins = this;
        AdjustScreen(new(App.Width, App.Height));
    }

    public void ChangeDesignResolution(Vector2 resolution)
    {
        DesignResolution = resolution;
        AdjustScreen(new(App.Width, App.Height));
    }

    internal void AdjustScreen(Vector2 size)
    {
        screen = size;
        // With 1920x1080 and a design of 800x600, FixedHeight gives scale 1.8, a visible size of
        // about 1067x600 and an origin at x = -133. The matrix shifts by +240 pixels, which puts
        // that origin at the screen's left edge.
        var scale = ScreenMode == ScreenFixMode.FixedHeight ? size.Y / DesignResolution.Y : size.X / DesignResolution.X;
        VisibleSize = size / scale;
        OriginPos = (DesignResolution - VisibleSize) / 2;
        CenterPos = DesignResolution / 2;
        mat = Matrix.Of(-OriginPos * scale, Quaternion.Identity, new(scale, scale, 1));
    }

    /// <summary>Returns false when the owner has no Window or no WinFunc.</summary>
    public bool ShowWindow(object module, bool isModel)
    {
        ShowGUI = true;
        // A window already open only gets a new id; isModel is ignored and OnWinOpen does not run
        // again.
        if (GetWindow(module) is { } open)
        {
            open.WinID = nowWinID++;
            return true;
        }
        if (Member(module, "Window") is not GUIWindow window)
        {
            Log.Error($"Object [{module}] has no Window!");
            return false;
        }
        // A method of the owner wins over a handler already set on the window.
        window.WinFunc = Handler(module, "WinFunc") ?? window.WinFunc;
        if (window.WinFunc == null)
        {
            Log.Error($"Object [{module}] has no WinFunc!");
            return false;
        }
        window.OnWinOpen = Handler(module, "OnWinOpen") ?? window.OnWinOpen;
        window.OnWinClose = Handler(module, "OnWinClose") ?? window.OnWinClose;
        window.WinID = nowWinID++;
        window.IsModel = isModel;
        // Centred before OnWinOpen runs, so that the handler can still set another place, as
        // GMMenu does.
        window.Center(CenterPos);
        window.OnWinOpen?.Invoke();
        windows.Add((module, window));
        return true;
    }

    internal static bool HasWindow(object owner) => Member(owner, "Window") is GUIWindow;

    /// <summary>
    /// Sees public members only, and tries the property when the field is missing or null.
    /// </summary>
    static object? Member(object owner, string name) =>
        owner.GetType().GetField(name)?.GetValue(owner) ?? owner.GetType().GetProperty(name)?.GetValue(owner);

    /// <summary>
    /// Takes only an overload without parameters; one that returns a value makes CreateDelegate
    /// throw.
    /// </summary>
    static Action? Handler(object owner, string name) =>
        owner.GetType().GetMethod(name, BindingFlags.Instance | BindingFlags.Public, [])?.CreateDelegate<Action>(owner);

    public bool IsWindowOpen(object module) => GetWindow(module) != null;
    /// <summary>
    /// Without a match Find returns a default tuple, whose Window is null.
    /// </summary>
    public GUIWindow? GetWindow(object module) => windows.Find(open => open.Owner.Equals(module)).Window;

    public void CloseWindow(object module)
    {
        if (GetWindow(module) is { } window)
        {
            // Removed before OnWinClose runs, so a handler that closes the same owner again finds
            // nothing and can't recurse.
            windows.RemoveAll(open => open.Window == window);
            window.WinID = -1;
            window.OnWinClose?.Invoke();
        }
        if (windows.Count == 0)
            ShowGUI = false;
    }

    public void CloseAllWindow()
    {
        // Loops over a copy, because CloseWindow changes the list.
        foreach (var (owner, _) in windows.ToArray())
            CloseWindow(owner);
    }

    protected override void OnFrame()
    {
        if (ShowGUI && windows.Count == 0)
            ShowGUI = false;
        else if (!ShowGUI && windows.Count > 0)
            CloseAllWindow();

        // The game's own screens must not be clicked through the windows.
        if (ShowGUI == touchDisabled)
            return;
        touchDisabled = ShowGUI;
        Pointers.Active = !ShowGUI;
    }

    protected override void OnOverlay()
    {
        if (!ShowGUI || windows.Count == 0)
            return;
        if (screen != new Vector2(App.Width, App.Height))
            AdjustScreen(new(App.Width, App.Height));
        Overlay.Matrix = mat;
        if (BlackAlpha > 0)
            Overlay.Fill(new(OriginPos.X, OriginPos.Y, VisibleSize.X, VisibleSize.Y), Color.Black with { A = BlackAlpha });

        var hasModal = false;
        // A copy again: a button drawn here may open or close windows. One closed during the pass
        // has the id -1 and is skipped.
        foreach (var (_, window) in windows.ToArray())
        {
            if (window.WinID < 0)
                continue;
            // Only the first modal window in the list is drawn as modal.
            var modal = window.IsModel && !hasModal;
            hasModal |= modal;
            // The returned rectangle is kept, so the window stays where it was dragged.
            window.WinRect = Overlay.Window(window.WinID, window.WinRect, drawContent, window.WinTitle, modal);
        }
    }

    void DrawContent(int id)
    {
        if (windows.Find(open => open.Window.WinID == id).Window is not { } window)
            return;
        if (window.Dragable)
            Overlay.DragStrip(new(0, 0, window.WinRect.Width, TitleStrip));
        // Not null, because ShowWindow lists no window without a WinFunc.
        window.WinFunc!();
    }
}
