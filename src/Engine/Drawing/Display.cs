using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Asks the system whether a window can be opened: opening one without a display ends the program on the spot.</summary>
static class Display
{
    /// <summary>Stays open: some displays start anew when their last client leaves, and miss the next one meanwhile.</summary>
    static nint connection;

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

    static unsafe nint Connect(nint x11) => ((delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay"))(0);
}
