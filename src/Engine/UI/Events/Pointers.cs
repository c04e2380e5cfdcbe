namespace Engine;

/// <summary>Brings the pointer's events to the widgets.</summary>
public static class Pointers
{
    /// <summary>All UI input. Switched off during a press, the pressed object gets its up event and no click.</summary>
    public static bool Active { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The control that has the keyboard.</summary>
    public static SceneObject? Selected { get; set; }

    /// <summary>Widgets under a screen point, topmost first.</summary>
    public static void Under(Vector2 screenPoint, List<Widget> into) => throw new NotImplementedException();

    /// <summary>Sends one kind of event to an object, as if the pointer had done it; nobody needs to listen.</summary>
    public static bool Send<T>(SceneObject? to, PointerEvent? e = null) where T : class, IPointerHandler => throw new NotImplementedException();

    /// <summary>Sends the events of this frame.</summary>
    internal static void Update() { }

    internal static void Reset() { }
}
