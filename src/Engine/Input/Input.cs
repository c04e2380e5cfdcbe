namespace Engine;

/// <summary>Keys and pointers of this frame. Positions are design pixels, origin lower left.</summary>
public static class Input
{
    const int Codes = 512;
    static readonly bool[] held = new bool[Codes], heldBefore = new bool[Codes], repeated = new bool[Codes], fedKeys = new bool[Codes];
    static readonly bool[] ignoredKeys = new bool[Codes];
    static double ignoresUntil, touchedAt;
    static bool ignoresPointer;
    static (Vector2 Position, bool Held) fedPointer;
    static float fedWheel;
    static string fedText = "";

    public static bool Pressed(Key key) => held[(int)key] && !heldBefore[(int)key];
    public static bool Held(Key key) => held[(int)key];
    public static bool Released(Key key) => !held[(int)key] && heldBefore[(int)key];

    /// <summary>Whether the key was pressed or is auto-repeating.</summary>
    public static bool Struck(Key key) => Pressed(key) || repeated[(int)key];

    /// <summary>Whether any key, button or finger is down.</summary>
    public static bool AnyHeld => PointerHeld || held.AsSpan().Contains(true);

    /// <summary>Seconds since the player has touched anything or moved the pointer.</summary>
    public static float Idle => (float)(Time.RealNow - touchedAt);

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

    /// <summary>Letters that an input method is still composing, where the system leaves it to the program to show them.</summary>
    internal static string Composed { get; set; } = "";

    /// <summary>Brings input from the window, the tests or the tour. It applies from the next frame until it is fed again.</summary>
    public static void Feed(Vector2 pointer, bool held) => fedPointer = (pointer, held);
    public static void Feed(Key key, bool held) => fedKeys[(int)key] = held;
    public static void Feed(string typed) => fedText += typed;
    public static void FeedWheel(float steps) => fedWheel += steps;
    internal static void Repeat(Key key) => repeated[(int)key] = true;
    internal static bool HasText => fedText != "";

    /// <summary>Whether a press that begins now does nothing.</summary>
    public static bool IgnoresPresses => Time.RealNow < ignoresUntil;

    /// <summary>Drops the presses that begin in the next seconds, and those of the keys that are down now.</summary>
    public static void IgnorePresses(float seconds)
    {
        ignoresUntil = Time.RealNow + seconds;
        held.CopyTo(ignoredKeys, 0);
        Array.Clear(held);
    }

    /// <summary>Reads keys and pointers for this frame.</summary>
    internal static void Update()
    {
        held.CopyTo(heldBefore, 0);
        Array.Clear(repeated);
        if (Window.IsOpen)
            WindowInput.Read();
        fedKeys.CopyTo(held, 0);
        var pointer = fedPointer;
        (Typed, fedText) = (fedText, "");
        (Wheel, fedWheel) = (fedWheel, 0);

        for (var key = 0; key < Codes; key++)
        {
            ignoredKeys[key] = held[key] && (ignoredKeys[key] || IgnoresPresses && !heldBefore[key]);
            held[key] &= !ignoredKeys[key];
            repeated[key] &= !ignoredKeys[key];
        }
        ignoresPointer = pointer.Held && (ignoresPointer || IgnoresPresses && !PointerHeld);
        pointer.Held &= !ignoresPointer;

        var moves = Pointer != pointer.Position;
        Pointer = pointer.Position;
        PointerPressed = pointer.Held && !PointerHeld;
        PointerReleased = !pointer.Held && PointerHeld;
        PointerHeld = pointer.Held;
        Touches = Math.Max(WindowInput.Fingers, PointerHeld ? 1 : 0);
        if (AnyHeld || moves)
            touchedAt = Time.RealNow;
    }

    internal static void Reset()
    {
        foreach (var keys in (ReadOnlySpan<bool[]>)[held, heldBefore, repeated, fedKeys, ignoredKeys])
            Array.Clear(keys);
        ignoresUntil = touchedAt = 0;
        ignoresPointer = false;
        fedPointer = default;
        fedWheel = 0;
        fedText = "";
        Pointer = default;
        PointerPressed = false;
        PointerHeld = false;
        PointerReleased = false;
        Wheel = 0;
        Touches = 0;
        Typed = Composed = "";
    }
}
