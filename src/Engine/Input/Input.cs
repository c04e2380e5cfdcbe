using Raylib_cs;

namespace Engine;

/// <summary>Keys and pointers of this frame. Positions are design pixels, origin lower left.</summary>
public static class Input
{
    const int Codes = 512;
    static readonly bool[] held = new bool[Codes], heldBefore = new bool[Codes], repeated = new bool[Codes], fedKeys = new bool[Codes];
    static (Vector2 Position, bool Held)? fedPointer;
    static float fedWheel;
    static string fedText = "";

    public static bool Pressed(Key key) => held[(int)key] && !heldBefore[(int)key];
    public static bool Held(Key key) => held[(int)key];
    public static bool Released(Key key) => !held[(int)key] && heldBefore[(int)key];

    /// <summary>Whether the key was pressed or is auto-repeating.</summary>
    public static bool Struck(Key key) => Pressed(key) || repeated[(int)key];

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

    /// <summary>
    /// Injects input for tests and the tour. It applies from the next frame until it is fed again; the real pointer is ignored from
    /// then on.
    /// </summary>
    public static void Feed(Vector2 pointer, bool held) => fedPointer = (pointer, held);
    public static void Feed(Key key, bool held) => fedKeys[(int)key] = held;
    public static void Feed(string typed) => fedText += typed;
    public static void FeedWheel(float steps) => fedWheel += steps;

    /// <summary>Reads keys and pointers for this frame.</summary>
    internal static void Update()
    {
        held.CopyTo(heldBefore, 0);
        fedKeys.CopyTo(held, 0);
        Array.Clear(repeated);
        var pointer = fedPointer ?? (Pointer, false);
        var touches = 0;
        (Typed, fedText) = (fedText, "");
        (Wheel, fedWheel) = (fedWheel, 0);

        if (Window.IsOpen)
        {
            Typed += WindowInput.Read(held, repeated);
            Wheel += Raylib.GetMouseWheelMove();
            touches = Raylib.GetTouchPointCount();
            if (fedPointer is null)
                pointer = (WindowInput.Pointer, Raylib.IsMouseButtonDown(MouseButton.Left));
        }

        Pointer = pointer.Position;
        PointerPressed = pointer.Held && !PointerHeld;
        PointerReleased = !pointer.Held && PointerHeld;
        PointerHeld = pointer.Held;
        Touches = Math.Max(touches, PointerHeld ? 1 : 0);
    }

    internal static void Reset()
    {
        foreach (var keys in (ReadOnlySpan<bool[]>)[held, heldBefore, repeated, fedKeys])
            Array.Clear(keys);
        (fedPointer, fedWheel, fedText) = (null, 0, "");
        (Pointer, PointerPressed, PointerHeld, PointerReleased) = (default, false, false, false);
        (Wheel, Touches, Typed) = (0, 0, "");
    }
}
