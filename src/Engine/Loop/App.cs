using System.Globalization;

namespace Engine;

/// <summary>The program's folders, screen layout and lifetime.</summary>
public static class App
{
    /// <summary>The design size is 1080 × 1920, or 1920 × 1080 on television, whatever the window's size.</summary>
    public static int Width => Television ? 1920 : 1080;
    public static int Height => Television ? 1080 : 1920;

    /// <summary>Chosen once, before the first template is loaded.</summary>
    public static bool Television { get; set; }

    /// <summary>The built content that came with the program.</summary>
    public static string ContentFolder { get; set; } = "";

    /// <summary>The writable folder for preferences and caches.</summary>
    public static string DataFolder { get; set; } = "";

    /// <summary>Where the game reads date and time. Tests and the tour put a <see cref="FrameClock"/> here.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    /// <summary>Date and time where the player lives.</summary>
    public static DateTime LocalNow => Clock.GetLocalNow().DateTime;

    public static int FrameRate { get; set; } = 60;

    /// <summary>
    /// Whether the window is minimised. Active components are notified of each change, and no frame steps run while paused.
    /// </summary>
    public static bool Paused
    {
        get;
        internal set
        {
            if (field == value)
                return;
            field = value;
            LifeCycle.TellPaused();
        }
    }

    /// <summary>The system language, such as "zh-CN".</summary>
    public static string Language => CultureInfo.InstalledUICulture.Name;
    public static string Platform => "desktop";
    public static string EngineVersion { get; } = typeof(App).Assembly.GetName().Version!.ToString(3);

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => QuitAsked = true;
    public static bool QuitAsked { get; internal set; }

    /// <summary>Opens a web address (http and https only) in the system's browser.</summary>
    public static void OpenAddress(string address) => Browser.Open(address, () => AddressFailed?.Invoke());

    /// <summary>An address was refused, or no browser could show it.</summary>
    public static event Action? AddressFailed;

    internal static void Reset()
    {
        Paused = QuitAsked = Television = false;
        FrameRate = 60;
        AddressFailed = null;
    }
}
