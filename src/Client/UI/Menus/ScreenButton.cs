using System.Reflection;

namespace GameUI;

/// <summary>
/// Opens a screen by the name of its class. While its function is locked, or the game does not have it yet, the player is told.
/// </summary>
public sealed class ScreenButton : Component, IPointerClick
{
    public string screen = "";
    public string func = "";

    public void OnPointerClick(PointerEvent e) => Open(screen, func);

    internal static void Open(string screen, string func) =>
        Open(Find(screen)?.GetMethod("Show", BindingFlags.Public | BindingFlags.Static, [])?.CreateDelegate<Action>(), Client.FuncMgr.GetFunc(func));

    internal static Type? Find(string name) => typeof(ScreenButton).Assembly.GetType($"{nameof(GameUI)}.{name}");

    internal static void Open(Action? show, SystemFunc? func)
    {
        if (show != null && func is null or { Unlocked: true })
            show();
        else
            TextTip.Show(func is { Unlocked: false } ? func.Description : FuncNotOpenTip.Text);
    }
}
