using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>The program's window. Everything else works without one.</summary>
public static class Window
{
    /// <summary>
    /// Seconds between two drawn frames while another window has the focus: the game may stand in full view beside it, but where the
    /// processor draws, it leaves that to the other program. The game's logic keeps its pace.
    /// </summary>
    const double UnfocusedStep = .025, UnfocusedStepWithoutCard = .25;

    /// <summary>Seconds that a new size must last before glyphs are drawn for it.</summary>
    const double ResizeRest = .25;

    static RenderTexture? picture;
    static bool hidden, skipsFrame;
    static double resizedAt, unfocusedStep;

    public static bool IsOpen { get; private set; }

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
    public static string? WhyNot() => IsOpen ? null : Display.WhyNot();

    /// <summary>Opens a window with the game's aspect ratio. The tour uses hidden windows.</summary>
    /// <param name="icon">An icon file with a picture of 64 pixels.</param>
    /// <exception cref="InvalidOperationException">No window can be opened; check <see cref="WhyNot"/> first.</exception>
    public static void Open(string title, bool hidden = false, Stream? icon = null)
    {
        if (IsOpen)
            return;
        if (WhyNot() is { } reason)
            throw new InvalidOperationException(reason);

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow | ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint);
        InputMethod.Prepare();
        Heap.Keep();
        Raylib.InitWindow(App.Width / 4, App.Height / 4, title);
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("No window can be opened: the graphics card does not offer OpenGL 3.3.");
        Raylib.SetExitKey(KeyboardKey.Null);
        Driver.StartDrawing();
        IsOpen = true;
        unfocusedStep = Driver.DrawsByProcessor ? UnfocusedStepWithoutCard : UnfocusedStep;
        Window.hidden = hidden;
        IsPlayed = !hidden;
        Number++;
        if (icon is not null && !OperatingSystem.IsMacOS())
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

    static unsafe void SetIcon(Stream icon)
    {
        using var picture = SKBitmap.Decode(icon, new(64, 64, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Raylib.SetWindowIcon(new() { Data = (void*)picture.GetPixels(), Width = 64, Height = 64, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
    }

    /// <summary>Centres the window and makes it as large as the monitor allows, with room for its title and the system's bar.</summary>
    static void Show()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var (width, height) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var scale = MathF.Min(1, MathF.Min(width * .95f / App.Width, height * .85f / App.Height));

        // Whole steps of 9 × 16 pixels leave no bars.
        var steps = (int)(120 * scale);
        var (w, h) = (App.Width / 120 * steps, App.Height / 120 * steps);
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowSize(w, h);
        Raylib.SetWindowPosition((int)corner.X + (width - w) / 2, (int)corner.Y + (height - h) / 2);
        Raylib.SetWindowMinSize(App.Width / 6, App.Height / 6);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        if (App.Television)
            Raylib.ToggleBorderlessWindowed();
        X11Events.Attach();
        WindowsClicks.Attach();
        Raylib.PollInputEvents();

        // Some drivers notice the new size only after a picture, and would cut off the first one.
        Gl.Clear(Silk.NET.OpenGL.ClearBufferMask.ColorBufferBit);
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Runs frames until the program is to end.</summary>
    public static void Run()
    {
        var clock = System.Diagnostics.Stopwatch.StartNew();
        double last = 0, next = 0, drawn = 0, keptOn = double.NegativeInfinity;
        while (!App.QuitAsked)
        {
            X11Events.Release();
            Raylib.PollInputEvents();
            if (Raylib.WindowShouldClose())
                App.Quit();
            if (Raylib.IsKeyPressed(KeyboardKey.F11))
                Raylib.ToggleBorderlessWindowed();
            App.Paused = Raylib.IsWindowMinimized() && !App.QuitAsked;
            FollowSize();

            var now = clock.Elapsed.TotalSeconds;
            if (!App.Paused && now - keptOn > 30)
            {
                keptOn = now;
                GameLoop.Run(Display.KeepOn);
            }
            var isFocused = (bool)Raylib.IsWindowFocused();
            skipsFrame = !isFocused && now - drawn < unfocusedStep;
            GameLoop.RunFrame((float)(now - last));
            if (isFocused)
                Quality.Watch((float)(now - last));
            last = now;
            if (!skipsFrame)
            {
                drawn = now;
                Raylib.SwapScreenBuffer();
            }

            // The next frame catches up after a late one, but not after a longer pause.
            var step = 1.0 / App.FrameRate;
            next = Math.Max(next + step, clock.Elapsed.TotalSeconds - step);
            Raylib.WaitTime(next - clock.Elapsed.TotalSeconds);
        }
    }

    static void FollowSize()
    {
        var (width, height) = hidden ? (App.Width, App.Height) : (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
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

    /// <summary>From a point of the window, counted from its upper left, to design pixels from the lower left.</summary>
    internal static Vector2 ToDesign(Vector2 point) => ToDesign(point, Raylib.GetRenderHeight(), Raylib.GetScreenHeight());

    /// <param name="height">The window's height in pixels.</param>
    /// <param name="points">The same height in points, in which the mouse counts. A Retina display has several pixels to a point.</param>
    internal static Vector2 ToDesign(Vector2 point, float height, float points)
    {
        point *= height / points;
        return new((point.X - Screen.X) / Scale, (height - point.Y - Screen.Y) / Scale);
    }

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
        return picture;
    }

    /// <summary>Draws all cameras if a window is open.</summary>
    internal static void Draw()
    {
        Forgotten.Free();
        Texture.FreeIdle();
        if (IsPlayed)
            Texture.LoadAhead();
        if (IsOpen && !hidden && !skipsFrame)
        {
            var all = new Target(0, 0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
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
        Raylib.CloseWindow();
        X11Events.Detach();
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
