using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Notes each press of the left button in a Windows window. Raylib remembers only the latest state, so a click within one frame would
/// be lost.
/// </summary>
static unsafe partial class WindowsClicks
{
    const int WindowProcedure = -4;
    const uint LeftButtonDown = 0x201;

    static nint next;
    static bool hasCome;

    /// <summary>Starts listening to the window's messages. Does nothing on other systems.</summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows())
            next = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), WindowProcedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);
    }

    /// <summary>Whether the button has gone down since the last call.</summary>
    public static bool Take()
    {
        var taken = hasCome;
        hasCome = false;
        return taken;
    }

    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint first, nint second)
    {
        hasCome |= message == LeftButtonDown;
        return CallWindowProcW(next, window, message, first, second);
    }

    [LibraryImport("user32")]
    private static partial nint SetWindowLongPtrW(nint window, int what, nint value);

    [LibraryImport("user32")]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);
}
