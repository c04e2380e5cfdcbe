namespace Engine;

/// <summary>Keys and pointers of this frame. Positions are design pixels, origin lower left.</summary>
public static class Input
{
    public static bool Pressed(Key key) => throw new NotImplementedException();
    public static bool Held(Key key) => throw new NotImplementedException();
    public static bool Released(Key key) => throw new NotImplementedException();

    /// <summary>The mouse or the first finger.</summary>
    public static Vector2 Pointer { get; internal set; }
    public static bool PointerPressed { get; internal set; }
    public static bool PointerHeld { get; internal set; }
    public static bool PointerReleased { get; internal set; }
    public static float Wheel { get; internal set; }

    /// <summary>A held mouse button counts as one touch.</summary>
    public static int Touches { get; internal set; }

    /// <summary>Characters typed in this frame, input methods included.</summary>
    public static string Typed { get; internal set; } = "";

    /// <summary>Input that does not come from the window: tests, the tour. It takes part in the next frame.</summary>
    public static void Feed(Vector2 pointer, bool held) => throw new NotImplementedException();
    public static void Feed(Key key, bool held) => throw new NotImplementedException();
    public static void Feed(string typed) => throw new NotImplementedException();

    /// <summary>Takes over keys and pointers for this frame.</summary>
    internal static void Update() { }

    internal static void Reset() { }
}
