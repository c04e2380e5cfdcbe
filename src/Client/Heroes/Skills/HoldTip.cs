using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Lets the focus of a remote control stand for holding an icon: gaining it presses, losing it releases.</summary>
static class HoldTip
{
    /// <summary>Shorter presses end before anybody can read a tip.</summary>
    const float ShortestHold = .3f;

    /// <summary>An icon that has the focus only because a screen opened stays silent until the player steers.</summary>
    public static void HookFocus(SceneObject icon, Action press, Action release)
    {
        if (FocusOf(icon) is var item && !item)
            return;
        item.OnGetFocus = () =>
        {
            if (FocusManager.Ins.IsSteered)
                press();
        };
        item.OnSteered = press;
        item.OnLoseFocus = release;
    }

    /// <summary>Explains to a player who has only tapped an icon that it wants to be held.</summary>
    public static void ExplainTap(PointerEvent released)
    {
        if (!Pointers.IsStray && Time.RealNow - released.PressedAt < ShortestHold)
            TextTip.Show("按住可以看说明");
    }

    public static void UnhookFocus(SceneObject icon) => HookFocus(icon, static () => { }, static () => { });

    static FocusItem? FocusOf(SceneObject icon) => App.Television && FocusManager.Ins.Enable ? icon.Get<FocusItem>() : null;
}
