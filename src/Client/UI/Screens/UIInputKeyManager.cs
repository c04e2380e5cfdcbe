using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Watches the back key and converts screen points to interface positions.</summary>
public class UIInputKeyManager : Component
{
    static readonly Key[] backKeys = [Key.Escape, Key.Pause, Key.Pad11, Key.Pad1];

    /// <summary>The back key was released and nothing is open that it closes. Screens listen while they are open.</summary>
    public event Action? OnBack;

    /// <summary>False on television, where the focus manager handles the back key.</summary>
    public bool IsBack => !FocusManager.Ins.Enable && Array.Exists(backKeys, Input.Released);

    protected override void OnFrame()
    {
        if (FocusManager.Ins.IsListening && IsBack)
            FocusManager.Ins.GoBack();
    }

    internal bool HasListeners => OnBack is not null;

    internal void Back() => OnBack?.Invoke();

    public bool TransScenePosToUIPos(RectPlace parent, Vector2 screenPoint, out Vector2 localPoint)
    {
        localPoint = Vector2.Zero;
        return Object.Get<Canvas>() is { } canvas && Pointers.TryFind(parent, screenPoint, canvas.Root.Camera, out localPoint);
    }
}
