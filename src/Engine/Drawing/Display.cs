using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the system must be asked about its display.</summary>
static class Display
{
    const uint DisplayRequired = 2;

    /// <summary>Stays open: some displays start anew when their last client leaves, and miss the next one meanwhile.</summary>
    static nint connection;

    /// <summary>Opening a window without a display would end the program on the spot.</summary>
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

    /// <summary>Counts as a touch of the player, who may only watch: for the next minute the display does not go dark.</summary>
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
