using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>System calls about the display.</summary>
static class Display
{
    const uint DisplayRequired = 2;

    /// <summary>
    /// The connection stays open because some display servers reset when their last client leaves and refuse clients meanwhile.
    /// </summary>
    static nint connection;

    /// <summary>Returns why there is no display, or null. Opening a window without one would abort the program.</summary>
    public static string? WhyNot()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        if (!NativeLibrary.TryLoad("libX11.so.6", out var x11))
            return "No window can be opened: the library libX11 is missing.";
        if (!NativeLibrary.TryLoad("libGL.so.1", out _))
            return "No window can be opened: the library libGL is missing.";
        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name))
            return "No window can be opened: there is no display (DISPLAY is not set).";
        if (connection == 0)
            connection = Connect(x11);
        return connection != 0 ? null : $"No window can be opened: the display \"{name}\" does not answer.";
    }

    /// <summary>Keeps the display awake for the next minute, because the player may only be watching.</summary>
    public static unsafe void KeepOn()
    {
        if (OperatingSystem.IsMacOS())
            Process.Start("caffeinate", ["-u", "-t", "60"]).Dispose();
        else if (OperatingSystem.IsWindows())
            ((delegate* unmanaged<uint, uint>)Find("kernel32.dll", "SetThreadExecutionState"))(DisplayRequired);
        else if (connection != 0)
        {
            ((delegate* unmanaged<nint, int>)Find("libX11.so.6", "XResetScreenSaver"))(connection);
            ((delegate* unmanaged<nint, int>)Find("libX11.so.6", "XFlush"))(connection);
        }
    }

    static nint Find(string library, string call) => NativeLibrary.GetExport(NativeLibrary.Load(library), call);

    static unsafe nint Connect(nint x11) => ((delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay"))(0);
}
