using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The program's window. Everything else works without one.</summary>
public static unsafe class Window
{
    /// <summary>
    /// Seconds between two drawn frames while another window has the focus: the game may stand in full view beside it, but where the
    /// processor draws, it leaves that to the other program. The game's logic keeps its pace.
    /// </summary>
    const double UnfocusedStep = .025, UnfocusedStepWithoutCard = .25;

    /// <summary>Seconds that a new size must last before glyphs are drawn for it.</summary>
    const double ResizeRest = .25;

    static SDL_GLContextState* context;
    static (int Width, int Height) size;
    static RenderTexture? picture;
    static bool hidden, skipsFrame, hasNewMonitor;
    static double resizedAt, unfocusedStep;

    public static bool IsOpen { get; private set; }
    internal static bool IsShown => IsOpen && !hidden;
    internal static SDL_Window* Handle { get; private set; }

    /// <summary>
    /// Whether it serves a player, or a benchmark in a player's place. Textures and fields are then prepared before they show,
    /// which does not pay in a window that only takes screenshots.
    /// </summary>
    internal static bool IsPlayed { get; set; }

    /// <summary>Increases with each window opened. GPU resources are valid only for the window that created them.</summary>
    internal static int Number { get; private set; }

    /// <summary>Window pixels per design pixel.</summary>
    public static float Scale { get; private set; } = 1;

    /// <summary>Whether sprites are scaled down enough to need mipmaps. Screenshots always use them.</summary>
    internal static bool Shrinks => !IsPlayed || Scale < .75f;

    /// <summary>The sprite that fills a window of another shape beside the game.</summary>
    public static string Backdrop { get; set; } = "";

    /// <summary>Where cameras without a target draw: the middle of the window, or a picture to be saved.</summary>
    internal static Target Screen { get; private set; }

    /// <summary>Returns a message for the player if no window can be opened, or else null.</summary>
    public static string? WhyNot()
    {
        InputMethod.Prepare();
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0"); // Otherwise a click that the window manager has seen first arrives twice.
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"); // Otherwise KDE's desktop loses its shadows and effects during play.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint(SDL_HINT_KEYCODE_OPTIONS, "hide_numpad,latin_letters");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland"); // The Wayland library complains without that folder, so X11 comes first.
        return IsOpen || SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) && SDL_GL_LoadLibrary((byte*)null) ? null
            : $"No window can be opened: there is no display or no OpenGL ({SDL_GetError()}).";
    }

    /// <summary>Opens a window with the game's aspect ratio. The tour uses hidden windows.</summary>
    /// <param name="name">What some desktops call the program in place of the window's title, in Latin letters.</param>
    /// <param name="icon">An icon file with a picture of 64 pixels.</param>
    /// <exception cref="InvalidOperationException">No window can be opened; check <see cref="WhyNot"/> first.</exception>
    public static void Open(string title, bool hidden = false, string? name = null, Stream? icon = null)
    {
        if (IsOpen)
            return;
        if (WhyNot() is { } reason)
            throw new InvalidOperationException(reason);

        Heap.Keep();
        SDL_SetAppMetadata(title, null, name); // For the system's volume mixer and lists of programs.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        var (width, height) = FindSize(SDL_GetPrimaryDisplay());
        Handle = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        context = Handle == null ? null : SDL_GL_CreateContext(Handle);
        if (context == null)
        {
            SDL_DestroyWindow(Handle);
            throw new InvalidOperationException($"No window can be opened: the graphics card does not offer OpenGL 3.3 ({SDL_GetError()}).");
        }
        Driver.StartDrawing();
        IsOpen = true;
        unfocusedStep = Driver.DrawsByProcessor ? UnfocusedStepWithoutCard : UnfocusedStep;
        Window.hidden = hidden;
        IsPlayed = !hidden;
        Number++;
        if (icon is not null)
            SetIcon(icon);
        if (!hidden)
        {
            Show();
            Quality.SuitDriver();
        }
        FollowSize();
        Font.PixelsPerUnit = Scale;
        if (!hidden)
            Font.RequestCommon();
    }

    /// <summary>Shows a small window of the system's, for when the game's own can't open, and waits until it is closed.</summary>
    public static void Say(string text, string title) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    /// <summary>As large as the monitor allows, with room for the window's title and the system's bar.</summary>
    static (int Width, int Height) FindSize(SDL_DisplayID display)
    {
        SDL_Rect monitor;
        SDL_GetDisplayBounds(display, &monitor);
        var scale = MathF.Min(1, MathF.Min(monitor.w * .95f / App.Width, monitor.h * .85f / App.Height));

        // Whole steps of 9 × 16 pixels leave no bars.
        var steps = (int)(120 * scale);
        return (App.Width / 120 * steps, App.Height / 120 * steps);
    }

    static void SetIcon(Stream icon)
    {
        using var picture = SKBitmap.Decode(icon, new(64, 64, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var surface = SDL_CreateSurfaceFrom(64, 64, SDL_PIXELFORMAT_RGBA32, picture.GetPixels(), picture.RowBytes);
        SDL_SetWindowIcon(Handle, surface);
        SDL_DestroySurface(surface);
    }

    static void Show()
    {
        SDL_SetWindowMinimumSize(Handle, App.Width / 6, App.Height / 6);
        SDL_SetWindowFullscreen(Handle, App.Television);
        SDL_GL_SetSwapInterval(1);
        SDL_ShowWindow(Handle);
        InputMethod.Attach();
        SDL_SyncWindow(Handle);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    internal static void ToggleFullScreen()
    {
        SDL_SetWindowFullscreen(Handle, !Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
        if (!hasNewMonitor)
            return;
        hasNewMonitor = false;
        SDL_SyncWindow(Handle); // A full screen can't be given another size.
        var (width, height) = FindSize(SDL_GetDisplayForWindow(Handle));
        SDL_SetWindowSize(Handle, width, height);
        SDL_SetWindowPosition(Handle, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
    }

    /// <summary>Call when a monitor has changed: the place to which a full screen would shrink may be gone or too small.</summary>
    internal static void FollowMonitors()
    {
        hasNewMonitor = Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        if (hasNewMonitor)
            SDL_SetWindowPosition(Handle, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
    }

    static bool Is(SDL_WindowFlags state) => (SDL_GetWindowFlags(Handle) & state) != 0;

    /// <summary>Runs frames until the program is to end.</summary>
    public static void Run()
    {
        var clock = System.Diagnostics.Stopwatch.StartNew();
        double last = 0, next = 0, drawn = 0;
        while (!App.QuitAsked)
        {
            SDL_PumpEvents();
            InputMethod.Update();
            if (SDL_HasEvent((uint)SDL_EventType.SDL_EVENT_QUIT))
                App.Quit();
            App.Paused = Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED) && !App.QuitAsked;
            FollowSize();

            // The player may only be watching.
            if (App.Paused)
                SDL_EnableScreenSaver();
            else
                SDL_DisableScreenSaver();

            var now = clock.Elapsed.TotalSeconds;
            var isFocused = Is(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
            skipsFrame = !isFocused && now - drawn < unfocusedStep;
            GameLoop.RunFrame((float)(now - last));
            if (isFocused)
                Quality.Watch((float)(now - last));
            last = now;
            if (!skipsFrame)
            {
                drawn = now;
                SDL_GL_SwapWindow(Handle);
            }

            // The next frame catches up after a late one, but not after a longer pause.
            var step = 1.0 / App.FrameRate;
            next = Math.Max(next + step, clock.Elapsed.TotalSeconds - step);
            SDL_DelayNS((ulong)(Math.Max(0, next - clock.Elapsed.TotalSeconds) * 1e9));
        }
    }

    static void FollowSize()
    {
        int width = App.Width, height = App.Height;
        if (!hidden)
            SDL_GetWindowSizeInPixels(Handle, &width, &height);
        size = (width, height);
        var scale = MathF.Min((float)width / App.Width, (float)height / App.Height);
        var (w, h) = ((int)MathF.Round(App.Width * scale), (int)MathF.Round(App.Height * scale));
        Screen = new Target(0, (width - w) / 2, (height - h) / 2, w, h);

        // Glyphs are redrawn for each scale, so that waits until the player stops resizing.
        if (scale != Scale)
            resizedAt = Time.RealNow;
        else if (Font.PixelsPerUnit != scale && (hidden || Time.RealNow - resizedAt > ResizeRest))
        {
            Font.PixelsPerUnit = scale;
            SmoothFrame.Release();
            Forgotten.Free();
            Heap.Trim();
        }
        Scale = scale;
    }

    /// <summary>Pixels per point, in which the mouse counts. A Retina display has two.</summary>
    static float Density => SDL_GetWindowPixelDensity(Handle);

    /// <summary>From a point of the window, counted from its upper left, to design pixels from the lower left.</summary>
    internal static Vector2 ToDesign(Vector2 point) => ToDesign(point, Density);

    internal static Vector2 ToDesign(Vector2 point, float density) =>
        new((point.X * density - Screen.X) / Scale, (size.Height - point.Y * density - Screen.Y) / Scale);

    /// <summary>The other way round.</summary>
    internal static Vector2 FromDesign(Vector2 point) =>
        new((point.X * Scale + Screen.X) / Density, (size.Height - Screen.Y - point.Y * Scale) / Density);

    /// <summary>Writes the last drawn frame to a PNG file, in design pixels.</summary>
    public static void SavePicture(string file) => DrawPicture().Save(file);

    /// <summary>Draws the present frame into the picture that can be saved, also while the window is hidden.</summary>
    internal static RenderTexture DrawPicture()
    {
        if (!IsOpen)
            throw new InvalidOperationException("There is no window to take a picture of");
        picture ??= new RenderTexture(App.Width, App.Height);
        var window = Screen;
        Screen = Target.Of(picture);
        DrawCameras();
        DrawOverlay();
        Screen = window;
        if (Gl.GetError() is var error and not Silk.NET.OpenGL.GLEnum.NoError)
            Log.Error($"The graphics driver has refused a call: {error}.");
        return picture;
    }

    /// <summary>Draws all cameras if a window is open.</summary>
    internal static void Draw()
    {
        Forgotten.Free();
        Texture.FreeIdle();
        if (IsPlayed)
            Texture.LoadAhead();
        if (IsShown && !skipsFrame)
        {
            var all = new Target(0, 0, 0, size.Width, size.Height);
            if (Screen != all)
                Surround.Draw(all, Screen, Sprite.Find(Backdrop));
            DrawCameras();
        }
        else
            Painter.Look();
        for (var i = Renderer.All.Count - 1; i >= 0; i--)
            Renderer.All[i].UpdateVisible();
    }

    /// <summary>Cameras that draw into textures go first, because the others may show those textures.</summary>
    static void DrawCameras()
    {
        GroundShadow.Draw();
        var cameras = Camera.Sorted();
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Target)
                cameras[i].Draw();
        for (var i = 0; i < cameras.Count; i++)
            if (!cameras[i].Target)
                cameras[i].Draw();
    }

    /// <summary>Draws <see cref="Painter.Overlay"/> and keeps its contents for screenshots.</summary>
    internal static void DrawOverlay()
    {
        if (!IsOpen || skipsFrame)
            return;
        Screen.Use();
        Painter.Overlay.Draw(Matrix.Orthographic(0, App.Width, App.Height, 0, -1000, 1000), Screen);
    }

    public static void Close()
    {
        if (!IsOpen)
            return;
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(Handle);
        IsOpen = false;
        picture = null;
        IsPlayed = false;
        SmoothFrame.Release();
        Number++;
        Font.Rebuild();
        Batch.Renew();
    }

    internal static void Reset()
    {
        Camera.Reset();
        Renderer.All.Clear();
        EffectChain.Reset();
        Painter.Reset();
        SpriteIndex.Reset();
        Lighting.Reset();
        GroundShadow.Reset();
        Quality.Reset();
    }
}
