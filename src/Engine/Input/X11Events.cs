using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Keeps key and pointer events of an X11 window in their order and hands them to Raylib a few at a time. Raylib remembers only
/// the latest state and 16 characters between two polls, so a click or a burst of typing within one slow frame would be lost.
/// </summary>
static unsafe partial class X11Events
{
    const string Library = "libX11.so.6";
    const int KeyPress = 2, KeyRelease = 3, ButtonPress = 4, ButtonRelease = 5, Motion = 6, FocusIn = 9, FocusOut = 10;
    const int MostCharacters = 8, FirstWheelButton = 4;

    /// <summary>Key symbols from here on are no characters: Tab, Enter, arrows, Shift.</summary>
    const int FirstFunctionKey = 0xFF00;

    static readonly nint[] converters = new nint[FocusOut + 1];
    static readonly List<HeldEvent> held = [];
    static nint display;

    /// <summary>Starts holding events back. Does nothing on other systems.</summary>
    public static void Attach()
    {
        if (!OperatingSystem.IsLinux() || (display = glXGetCurrentDisplay()) == 0)
            return;
        foreach (var type in (ReadOnlySpan<int>)[KeyPress, KeyRelease, ButtonPress, ButtonRelease, Motion, FocusIn, FocusOut])
            converters[type] = XESetWireToEvent(display, type, &Hold);
    }

    public static void Detach()
    {
        display = 0;
        lock (held)
            held.Clear();
    }

    /// <summary>Before each poll: lets through as many events as one frame can tell apart.</summary>
    public static void Release()
    {
        if (display == 0)
            return;
        XPending(display);
        lock (held)
        {
            var count = CountForThisFrame();
            // Each event goes to the front of the display's queue, so the last one is put back first.
            for (var i = count - 1; i >= 0; i--)
            {
                var data = held[i].Data;
                XPutBackEvent(display, &data);
            }
            held.RemoveRange(0, count);
        }
    }

    /// <summary>A button or a function key has a frame of its own; characters share one.</summary>
    static int CountForThisFrame()
    {
        var characters = 0;
        for (var i = 0; i < held.Count; i++)
        {
            var (type, _, data) = held[i];
            var isKey = type is KeyPress or KeyRelease;
            if (type is ButtonPress or ButtonRelease || isKey && XLookupKeysym(&data, 0) >= FirstFunctionKey)
                return characters > 0 ? i : i + 1;
            if (type == KeyPress && ++characters == MostCharacters)
                return i + 1;
        }
        return held.Count;
    }

    /// <summary>Xlib calls this for each event that it reads; 0 keeps the event out of its queue.</summary>
    [UnmanagedCallersOnly]
    static int Hold(nint connection, EventData* converted, byte* wire)
    {
        var type = wire[0] & 0x7F;
        var detail = wire[1];
        var result = ((delegate* unmanaged<nint, EventData*, byte*, int>)converters[type])(connection, converted, wire);
        if (result == 0 || type is ButtonPress or ButtonRelease && detail >= FirstWheelButton)
            return result;
        lock (held)
        {
            // Repeats of a held key must not pile up, or they would go on after the key is let go.
            if (type is KeyPress or Motion && held.Count > 0 && held[^1].Type == type && held[^1].Detail == detail)
                held.RemoveAt(held.Count - 1);
            held.Add(new(type, detail, *converted));
        }
        return 0;
    }

    readonly record struct HeldEvent(int Type, int Detail, EventData Data);

    /// <summary>Room for an event of any type.</summary>
    [InlineArray(24)]
    struct EventData
    {
        nint word;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport(Library)]
    private static partial nint XESetWireToEvent(nint display, int type, delegate* unmanaged<nint, EventData*, byte*, int> convert);

    [LibraryImport(Library)]
    private static partial int XPending(nint display);

    [LibraryImport(Library)]
    private static partial int XPutBackEvent(nint display, EventData* data);

    [LibraryImport(Library)]
    private static partial nuint XLookupKeysym(EventData* data, int index);
}
