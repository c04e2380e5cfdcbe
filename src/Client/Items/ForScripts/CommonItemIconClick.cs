using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>An item icon that knows whether it is pressed. On television the focus counts as a press.</summary>
public class CommonItemIconClick : CommonItemIcon, IPointerDown, IPointerUp
{
    public bool isPress { get; private set; }

    protected override void OnStarted()
    {
        if (Object.Get<FocusItem>() is { } focus)
        {
            focus.OnGetFocus += () => isPress = true;
            focus.OnLoseFocus += () => isPress = false;
        }
    }

    public void OnPointerDown(PointerEvent e) => isPress = true;
    public void OnPointerUp(PointerEvent e) => isPress = false;
}
