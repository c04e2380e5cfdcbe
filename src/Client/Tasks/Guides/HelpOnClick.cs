namespace GameUI;

/// <summary>An invisible area that hands the pointer's events to callbacks.</summary>
public sealed class HelpOnClick : Widget, IPointerClick, IPointerDown, IPointerUp, IPointerEnter, IPointerLeave
{
    public Action? ActClick;
    public Action? ActPress;
    public Action? ActRelease;
    public Action? ActEnter;
    public Action? ActExit;

    /// <summary>Passes a tap on to the control, or to the building of the city, that a guide covers.</summary>
    public static void SendOnClick(SceneObject? target)
    {
        if (!target)
        {
            Log.Error("[HelpOnClick] Target GameObject Is Null");
            return;
        }
        Pointers.Send<IPointerClick>(target);
        // The city lies at depth 0, so the ray starts in front of it.
        if (target.Layer == Layers.Number("13_MenuBGScene")
            && Physics.Cast(new(target.Place.Position with { Z = -1 }, Vector3.Forward), out var hit, 1000)
            && hit.Collider.Object.Get<BackGroundRayCast>() is { } building)
            building.Enter();
    }

    public static void SendOnPress(SceneObject? target) => Pointers.Send<IPointerDown>(target);
    public static void SendOnRelease(SceneObject? target) => Pointers.Send<IPointerUp>(target);
    public static void SendEnter(SceneObject? target) => Pointers.Send<IPointerEnter>(target);
    public static void SendExit(SceneObject? target) => Pointers.Send<IPointerLeave>(target);

    public void Clear() => ActClick = ActPress = ActRelease = ActEnter = ActExit = null;

    public void OnPointerClick(PointerEvent e) => ActClick?.Invoke();
    public void OnPointerDown(PointerEvent e) => ActPress?.Invoke();
    public void OnPointerUp(PointerEvent e) => ActRelease?.Invoke();
    public void OnPointerEnter(PointerEvent e) => ActEnter?.Invoke();
    public void OnPointerLeave(PointerEvent e) => ActExit?.Invoke();

    protected override void Fill(WidgetMesh mesh) { }
}
