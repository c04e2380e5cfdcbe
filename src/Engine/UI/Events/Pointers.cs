namespace Engine;

/// <summary>Dispatches pointer events to widgets.</summary>
public static class Pointers
{
    /// <summary>Design pixels that a pressed pointer moves before it drags.</summary>
    internal const float DragDistance = 10;

    /// <summary>Seconds after a click in which a press at the same place belongs to a double click.</summary>
    const double DoubleClickTime = .3;

    /// <summary>How one kind of event is delivered.</summary>
    static class Kind<T>
    {
        public static Action<T, PointerEvent> Call;
    }

    static PointerEvent pointer = new();
    static SceneObject? selected, entered, leaving, pressed, toRelease, toClick, lastClicked, dragged;
    static bool active = true, isDown;
    static double lastClickAt = double.NegativeInfinity;
    static Vector2 lastClickPosition;

    static Pointers()
    {
        Kind<IPointerEnter>.Call = static (to, e) => to.OnPointerEnter(e);
        Kind<IPointerLeave>.Call = static (to, e) => to.OnPointerLeave(e);
        Kind<IPointerDown>.Call = static (to, e) => to.OnPointerDown(e);
        Kind<IPointerUp>.Call = static (to, e) => to.OnPointerUp(e);
        Kind<IPointerClick>.Call = static (to, e) => to.OnPointerClick(e);
        Kind<IDragStart>.Call = static (to, e) => to.OnDragStart(e);
        Kind<IDrag>.Call = static (to, e) => to.OnDrag(e);
        Kind<IDragEnd>.Call = static (to, e) => to.OnDragEnd(e);
        Kind<IDrop>.Call = static (to, e) => to.OnDrop(e);
        Kind<IWheel>.Call = static (to, e) => to.OnWheel(e);
    }

    /// <summary>Enables all UI input. If it is disabled during a press, the pressed object gets an up event but no click.</summary>
    public static bool Active
    {
        get => active;
        set
        {
            active = value;
            if (!value)
                BreakOff();
        }
    }

    /// <summary>
    /// Whether the latest press counts for nothing: it was broken off, or it is the second one of a double click and meets what the first one
    /// has brought or uncovered there, which the player has not seen yet.
    /// </summary>
    public static bool IsStray { get; private set; }

    /// <summary>The present press has acted while it is held, so letting go of it is no click.</summary>
    public static bool HasActed { get; set; }

    /// <summary>The pointer goes down. What has left its place can come back before the press looks for its target.</summary>
    public static event Action? Pressing;

    /// <summary>What the pointer is on.</summary>
    public static SceneObject? Over => pointer.Over ? pointer.Over : null;

    /// <summary>The control that has the keyboard.</summary>
    public static SceneObject? Selected
    {
        get => selected ? selected : null;
        set
        {
            if (selected == value)
                return;
            var before = selected;
            selected = value;
            if (before && before.Get<Control>() is { } left)
                left.OnSelected(false);
            if (selected == value && value && value.Get<Control>() is { } control)
                control.OnSelected(true);
        }
    }

    /// <summary>Widgets under a screen point, topmost first.</summary>
    public static void Under(Vector2 screenPoint, List<Widget> into)
    {
        into.Clear();
        Search(screenPoint, into);
    }

    /// <summary>Whether a press on the middle of a control meets it, and not what covers it.</summary>
    internal static bool Reaches(Control control)
    {
        var rect = control.Object.Rect!;
        return Search(ToScreen(rect.ToWorld((Vector3)rect.Area.Center)), null) is { } widget && widget.Object.GetAbove<Control>() == control;
    }

    /// <summary>Sends a simulated pointer event to an object, which need not have a handler.</summary>
    public static bool Send<T>(SceneObject? to, PointerEvent? e = null) where T : class, IPointerHandler
    {
        if (!to)
            return false;
        e ??= new PointerEvent { Position = pointer.Position, PressPosition = pointer.Position, Over = to, Pressed = to };
        var components = to.Components;
        var heard = false;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].IsEnabled || components[i] is not T handler)
                continue;
            heard = true;
            try
            {
                Kind<T>.Call(handler, e);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, to);
            }
        }
        return heard;
    }

    /// <summary>Converts a screen point to a rectangle's local space.</summary>
    public static bool TryFind(RectPlace rect, Vector2 screenPoint, Camera? camera, out Vector2 point) =>
        TryFind(rect, ScreenRay(screenPoint, camera), out point);

    /// <summary>Where the default UI camera shows a point, in design pixels.</summary>
    internal static Vector2 ToScreen(Vector3 point) => (Vector2)point / Canvas.Unit + new Vector2(App.Width, App.Height) / 2;

    internal static void Update()
    {
        if (!active)
            return;
        if (Input.PointerPressed && Pressing is { } returning)
        {
            returning();
            Layout.UpdateAll();
        }
        pointer.Moved = Input.Pointer - pointer.Position;
        pointer.Position = Input.Pointer;
        pointer.Wheel = Input.Wheel;
        pointer.Over = Search(pointer.Position, null) is { } widget ? widget.Object : null;

        Hover();
        if (isDown && Input.PointerPressed)
            Release();
        if (Input.PointerPressed)
            Press();
        if (isDown)
            Move();
        if (isDown && !Input.PointerHeld)
            Release();
        if (pointer.Wheel != 0)
            Send<IWheel>(Nearest<IWheel>(pointer.Over), pointer);

        if (selected && selected.Get<Control>() is { } control)
        {
            if (control.IsEnabled)
                control.OnKeys();
            else
                Selected = null;
        }
    }

    /// <summary>Ends a press where it is: the pressed object gets an up event but no click.</summary>
    public static void BreakOff()
    {
        isDown = false;
        IsStray = true;
        toClick = null;
        SendUp();
        EndDrag();
    }

    internal static void Reset()
    {
        pointer = new PointerEvent();
        selected = entered = leaving = pressed = toRelease = toClick = lastClicked = dragged = null;
        lastClickAt = double.NegativeInfinity;
        active = true;
        isDown = IsStray = HasActed = false;
    }

    static void Hover()
    {
        var enter = Nearest<IPointerEnter>(pointer.Over);
        var leave = Nearest<IPointerLeave>(pointer.Over);
        var (left, isNew) = (leaving, entered != enter);
        (entered, leaving) = (enter, leave);
        if (left != leave)
            Send<IPointerLeave>(left, pointer);
        if (isNew)
            Send<IPointerEnter>(enter, pointer);
    }

    static void Press()
    {
        var over = pointer.Over;
        isDown = true;
        HasActed = false;
        pressed = over;
        Selected = over && over.GetAbove<Control>() is { } control ? control.Object : null;
        toRelease = Nearest<IPointerUp>(over);
        toClick = Nearest<IPointerClick>(over);
        IsStray = HasJustAppeared(toClick);
        if (IsStray)
            toClick = null;
        pointer.PressPosition = pointer.Position;
        pointer.PressedAt = Time.RealNow;
        pointer.PressCamera = over && over.GetAbove<Canvas>() is { } canvas ? canvas.Root.Camera : null;
        pointer.Pressed = toClick ? toClick : toRelease ? toRelease : over;
        if (over)
            StopScrolling(over);
        Send<IPointerDown>(Nearest<IPointerDown>(over), pointer);
    }

    /// <summary>References are compared, because what the first click has closed may be destroyed.</summary>
    static bool HasJustAppeared(SceneObject? target) =>
        !ReferenceEquals(target, lastClicked) && Time.RealNow - lastClickAt < DoubleClickTime
        && (pointer.Position - lastClickPosition).LengthSquared < DragDistance * DragDistance;

    static void Move()
    {
        if (!dragged && (pointer.Position - pointer.PressPosition).LengthSquared >= DragDistance * DragDistance)
            StartDrag();
        if (dragged && !pointer.Moved.Equals(Vector2.Zero))
            Send<IDrag>(dragged, pointer);
    }

    /// <summary>
    /// If the drag handler is the pressed object or inside it, the press continues; if it is an ancestor, it takes over.
    /// </summary>
    static void StartDrag()
    {
        var taker = NearestToDrag(pressed);
        if (!taker)
            return;
        if (toClick && toClick.Place.IsBelow(taker.Place))
            toClick = null;
        if (toRelease && toRelease.Place.IsBelow(taker.Place))
            SendUp();
        if (!isDown)
            return;
        dragged = pointer.Dragged = taker;
        Send<IDragStart>(taker, pointer);
    }

    /// <summary>In this order: click, up, drop, drag end.</summary>
    static void Release()
    {
        isDown = false;
        var clicked = toClick;
        toClick = null;
        if (clicked && !HasActed && Nearest<IPointerClick>(pointer.Over) == clicked)
        {
            NoteClick(clicked);
            Send<IPointerClick>(clicked, pointer);
        }
        else if (!pressed && !IsStray)
            NoteClick(null); // It went to the scene behind the interface, which may open something too.
        SendUp();
        if (dragged)
            Send<IDrop>(Nearest<IDrop>(pointer.Over), pointer);
        EndDrag();
    }

    static void NoteClick(SceneObject? clicked)
    {
        lastClicked = clicked;
        lastClickAt = Time.RealNow;
        lastClickPosition = pointer.Position;
    }

    static void SendUp()
    {
        var to = toRelease;
        toRelease = null;
        Send<IPointerUp>(to, pointer);
    }

    static void EndDrag()
    {
        var to = dragged;
        dragged = null;
        Send<IDragEnd>(to, pointer);
        pointer.Dragged = null;
    }

    static void StopScrolling(SceneObject over)
    {
        for (Place? place = over.Place; place; place = place.Parent)
            if (place.Object.Get<ScrollView>() is { } view)
                view.Stop();
    }

    /// <summary>The object, or the nearest one above, that has a handler which takes the event.</summary>
    static SceneObject? Nearest<T>(SceneObject? from) where T : class, IPointerHandler
    {
        for (var place = from ? from.Place : null; place; place = place.Parent)
            if (Handles<T>(place.Object))
                return place.Object;
        return null;
    }

    static SceneObject? NearestToDrag(SceneObject? from)
    {
        for (var place = from ? from.Place : null; place; place = place.Parent)
            if (Handles<IDrag>(place.Object) || Handles<IDragStart>(place.Object) || Handles<IDragEnd>(place.Object))
                return place.Object;
        return null;
    }

    static bool Handles<T>(SceneObject o) where T : class, IPointerHandler
    {
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].IsEnabled && components[i] is T handler && handler.Takes(pointer))
                return true;
        return false;
    }

    /// <summary>Hit-tests widgets from front to back. Without a list it stops at the first hit.</summary>
    static Widget? Search(Vector2 screenPoint, List<Widget>? into)
    {
        var canvases = Canvas.All;
        Canvas? root = null;
        Ray ray = default;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            var canvas = canvases[i];
            if (!canvas.TakesHits || canvas.Drawn.Count == 0)
                continue;
            if (root is null || !ReferenceEquals(root, canvas.Root))
            {
                root = canvas.Root;
                ray = ScreenRay(screenPoint, root.Camera);
            }
            for (var k = canvas.Drawn.Count - 1; k >= 0; k--)
            {
                var widget = canvas.Drawn[k];
                if (!IsHit(widget, ray, screenPoint, root.Camera))
                    continue;
                if (into is null)
                    return widget;
                into.Add(widget);
            }
        }
        return null;
    }

    static bool IsHit(Widget widget, in Ray ray, Vector2 screenPoint, Camera? camera) =>
        widget.TakesHits && widget.IsEnabled && (widget.Group is not { } group || group.TotalTakesHits) &&
        widget.Bounds.Contains(ray.Origin) && (widget.Clip is not { } clip || clip.Contains(ray.Origin)) &&
        TryFind(widget.Rect, ray, out var point) && widget.Rect.Area.Contains(point) && Accepts(widget, screenPoint, camera);

    /// <summary>Whether neither the widget nor a filter beside it refuses the point.</summary>
    static bool Accepts(Widget widget, Vector2 screenPoint, Camera? camera)
    {
        try
        {
            if (!widget.IsHit(screenPoint, camera))
                return false;
            foreach (var component in widget.Object.All)
                if (component.IsEnabled && component is IHitFilter filter && !filter.IsHit(screenPoint, camera))
                    return false;
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, widget);
            return false;
        }
    }

    /// <summary>Without a camera, the default UI camera at the origin is assumed.</summary>
    static Ray ScreenRay(Vector2 screenPoint, Camera? camera) => camera
        ? camera.ScreenRay(screenPoint)
        : new Ray((screenPoint - new Vector2(App.Width, App.Height) / 2) * Canvas.Unit, Vector3.Forward);

    static bool TryFind(RectPlace rect, in Ray ray, out Vector2 point)
    {
        Vector3 from = rect.ToLocal(ray.Origin), to = rect.ToLocal(ray.At(1));
        var depth = to.Z - from.Z;
        if (MathF.Abs(depth) < 1e-9f)
        {
            point = default;
            return false;
        }
        point = from + (to - from) * (-from.Z / depth);
        return true;
    }
}
