namespace GameUI;

/// <summary>An invisible area that hands the pointer's events to callbacks.</summary>
public sealed class HelpOnClick : Widget, IPointerClick, IPointerDown, IPointerUp, IPointerEnter, IPointerLeave
{
    public Action? ActClick;
    public Action? ActPress;
    public Action? ActRelease;
    public Action? ActEnter;
    public Action? ActExit;

    // TODO(guides): SendOnClick, SendOnPress, SendOnRelease, SendEnter and SendExit

    public void Clear() => ActClick = ActPress = ActRelease = ActEnter = ActExit = null;

    public void OnPointerClick(PointerEvent e) => ActClick?.Invoke();
    public void OnPointerDown(PointerEvent e) => ActPress?.Invoke();
    public void OnPointerUp(PointerEvent e) => ActRelease?.Invoke();
    public void OnPointerEnter(PointerEvent e) => ActEnter?.Invoke();
    public void OnPointerLeave(PointerEvent e) => ActExit?.Invoke();

    protected override void Fill(WidgetMesh mesh) { }
}
