using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Lets the focus of a remote control stand for holding an icon: gaining it presses, losing it releases.</summary>
static class HoldTip
{
    public static void HookFocus(SceneObject icon, Action press, Action release)
    {
        if (FocusOf(icon) is var item && !item)
            return;
        item.OnGetFocus = press;
        item.OnLoseFocus = release;
    }

    public static void UnhookFocus(SceneObject icon) => HookFocus(icon, static () => { }, static () => { });

    static FocusItem? FocusOf(SceneObject icon) => App.Television && FocusManager.Ins.Enable ? icon.Get<FocusItem>() : null;
}
