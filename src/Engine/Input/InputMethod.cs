using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Lets the desktop's input method compose Chinese in an X11 window. SDL alone would lose long phrases, compose in passwords, and crash
/// when the input method restarts. So it finds none and only writes what the keyboard says; the input method's phrases join its events here.
/// On other systems SDL does everything itself.
/// </summary>
static unsafe partial class InputMethod
{
    const string Library = "libX11.so.6", Modifiers = "XMODIFIERS", None = "@im=none";

    /// <summary>The locale category LC_CTYPE.</summary>
    const int Characters = 0;

    /// <summary>The input method shows what is being composed in a window of its own (XIMPreeditNothing and XIMStatusNothing).</summary>
    const nint Style = 0x408;

    /// <summary>Types of X11 events.</summary>
    const int KeyPress = 2, KeyRelease = 3, FocusIn = 9, FocusOut = 10;

    /// <summary>The most bytes of a phrase.</summary>
    const int Longest = 1 << 12;

    /// <summary>Milliseconds.</summary>
    const int MostWait = 300;

    const int MostAnswers = 10;

    static readonly Queue<string> phrases = [];
    static nint method, context;
    static string? modifiers;
    static bool writes, hasFocus;
    static (short X, short Y) told;

    /// <summary>The last key that the input method was given, or nothing after it has come back.</summary>
    static (int Type, int Code, nint Time) given;
    static long givenAt;

    /// <summary>How many keys have come since the last look.</summary>
    static int keys;

    /// <summary>Call before SDL starts. X11 drops characters that the locale lacks, so a non-Unicode locale is replaced.</summary>
    public static void Prepare()
    {
        if (!OperatingSystem.IsLinux() || SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0)
            return;
        if (Marshal.PtrToStringUTF8(setlocale(Characters, ""))?.Contains("utf", StringComparison.OrdinalIgnoreCase) != true)
            setlocale(Characters, "C.UTF-8");
        modifiers = Environment.GetEnvironmentVariable(Modifiers);
        SDL_setenv_unsafe(Modifiers, None, 1);
    }

    /// <summary>Call when the window shows.</summary>
    public static void Attach()
    {
        if (modifiers is null or None || Display == 0)
            return;
        XSetLocaleModifiers(modifiers);
        XSetErrorHandler(&GoOn);
        SDL_SetX11EventHook(&Read, 0);
        XRegisterIMInstantiateCallback(Display, 0, 0, 0, &Open, 0);
    }

    /// <summary>Call when writing starts or ends. A password is typed without the input method, because nobody would see what it makes.</summary>
    public static void Write(bool starts)
    {
        writes = starts;
        Focus(starts);
    }

    /// <summary>
    /// Whether keys may still come back, so that clicks and other fields have to wait. It keeps those that compose, but not their release.
    /// </summary>
    public static bool IsBusy => given != default && Environment.TickCount64 - givenAt < MostWait;

    /// <summary>Call when a frame's events have come. The input method answers one key after the other, each when the last answer is read.</summary>
    public static void Update()
    {
        for (var i = 0; i < MostAnswers && keys > 0; i++)
        {
            keys = 0;
            SDL_Delay(1);
            SDL_PumpEvents();
        }
        Focus(writes);
        if (hasFocus && given == default)
            TellCaret();
    }

    static nint Display => SDL_GetPointerProperty(SDL_GetWindowProperties(Window.Handle), SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);

    static void Focus(bool on)
    {
        on &= context != 0 && SDL_GetKeyboardFocus() == Window.Handle;
        if (on && !hasFocus)
        {
            // Xlib asks the context that came last, and a new one has come already: maybe before SDL's own got the focus.
            XUnsetICFocus(context);
            XSetICFocus(context);
        }
        else if (hasFocus && !on && context != 0)
            XUnsetICFocus(context);
        hasFocus = on;
    }

    /// <summary>SDL calls this for every event. A phrase comes as a key without a number.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Read(nint unused, nint data)
    {
        var read = (XEvent*)data;
        if (context == 0)
            return true;
        // SDL turns to its own input method then, and the last one to get the focus is asked.
        if (read->Type is FocusIn or FocusOut)
            Focus(false);
        if (read->Type is not (KeyPress or KeyRelease))
            return true;
        if (read->Code != 0)
        {
            if (writes)
                Follow((read->Type, read->Code, read->Time));
            return true;
        }
        // Otherwise Xlib would take the next key for this one and not offer it to the input method.
        if (XFilterEvent(read, 0) != 0)
            return false;
        var text = stackalloc byte[Longest];
        var length = Xutf8LookupString(context, read, text, Longest, 0, out _);
        if (length is <= 0 or > Longest)
            return true;
        phrases.Enqueue(Encoding.UTF8.GetString(text, length));
        var written = new SDL_Event { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT } };
        SDL_PushEvent(&written);
        return false;
    }

    /// <summary>The text that belongs to an event without any.</summary>
    public static string TakePhrase() => phrases.Dequeue();

    static void Follow((int Type, int Code, nint Time) key)
    {
        keys++;
        if (key == given)
            given = default;
        else if (key.Time >= given.Time)
            (given, givenAt) = (key, Environment.TickCount64);
    }

    /// <summary>Says where the input method's window belongs. It waits for an answer, and keys that come back meanwhile would change their order.</summary>
    static void TellCaret()
    {
        SDL_Rect area;
        int caret;
        SDL_GetTextInputArea(Window.Handle, &area, &caret);
        var place = ((short)(area.x + caret), (short)(area.y + area.h));
        if (place == told)
            return;
        told = place;
        // The list keeps the address of its names, so they must not be copies.
        var list = XVaCreateNestedList(0, (byte*)Unsafe.AsPointer(in MemoryMarshal.GetReference("spotLocation"u8)), &place, 0);
        XSetICValues(context, "preeditAttributes", list, 0);
        XFree(list);
    }

    /// <summary>Xlib calls this at once or when an input method starts.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Open(nint display, nint unused, nint unusedToo)
    {
        if (method != 0 || (method = XOpenIM(display, 0, 0, 0)) == 0)
            return;
        var callback = stackalloc nint[] { 0, (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, void>)&Forget };
        XSetIMValues(method, "destroyCallback", callback, 0);
        var id = (nint)SDL_GetNumberProperty(SDL_GetWindowProperties(Window.Handle), SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        context = XCreateIC(method, "inputStyle", Style, "clientWindow", id, "focusWindow", id, 0);
        (told, hasFocus) = (default, false);
    }

    /// <summary>Xlib calls this when the input method has ended.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Forget(nint unused, nint unusedToo, nint unusedAsWell) => method = context = 0;

    /// <summary>What is told to an input method that has just crashed fails, and Xlib would end the program.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int GoOn(nint display, nint error) => 0;

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint setlocale(int part, string locale);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XSetLocaleModifiers(string modifiers);

    [LibraryImport(Library)]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> call);

    [LibraryImport(Library)]
    private static partial int XRegisterIMInstantiateCallback(nint display, nint database, nint name, nint kind, delegate* unmanaged[Cdecl]<nint, nint, nint, void> call, nint data);

    [LibraryImport(Library)]
    private static partial nint XOpenIM(nint display, nint database, nint name, nint kind);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XSetIMValues(nint method, string name, nint* value, nint end);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XCreateIC(nint method, string name, nint value, string name2, nint value2, string name3, nint value3, nint end);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XSetICValues(nint context, string name, nint value, nint end);

    [LibraryImport(Library)]
    private static partial nint XVaCreateNestedList(int unused, byte* name, void* value, nint end);

    [LibraryImport(Library)]
    private static partial void XSetICFocus(nint context);

    [LibraryImport(Library)]
    private static partial void XUnsetICFocus(nint context);

    [LibraryImport(Library)]
    private static partial int XFilterEvent(XEvent* data, nint window);

    [LibraryImport(Library)]
    private static partial int Xutf8LookupString(nint context, XEvent* key, byte* text, int length, nint symbol, out int status);

    [LibraryImport(Library)]
    private static partial int XFree(nint data);

    /// <summary>An event of an X11 window, as Xlib lays it out for keys.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct XEvent
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Root, Below, Time;
        public int X, Y, RootX, RootY, State, Code;
    }
}
