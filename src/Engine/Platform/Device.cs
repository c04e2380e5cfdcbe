using System.Net.NetworkInformation;
using System.Reflection;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the program may know of the machine it runs on.</summary>
public static class Device
{
    const string IdFile = "device-id";
    static string? copied;

    /// <summary>Stays the same for this player's data folder.</summary>
    public static string Id
    {
        get
        {
            if (Files.ReadText(IdFile) is { Length: 32 } known && known.All(char.IsAsciiHexDigit))
                return known;
            var id = Guid.NewGuid().ToString("N");
            Files.WriteText(IdFile, id);
            return id;
        }
    }

    public static bool Online => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>"Wifi" for any unmetered connection, "Mobile", or empty when offline.</summary>
    public static string Network =>
        !Online ? "" : NetworkInterface.GetAllNetworkInterfaces().Any(IsMobile) ? "Mobile" : "Wifi";

    /// <summary>0 to 4 bars; a cable counts as the best.</summary>
    public static int Signal
    {
        get
        {
            const string wireless = "/proc/net/wireless"; // Two lines of heading, then "wlan0: 0000   56.  -54. …", out of 70.
            if (!Online)
                return 0;
            if (!File.Exists(wireless) || File.ReadAllLines(wireless) is not [_, _, var line, ..])
                return 4;
            var columns = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            return columns.Length > 2 && float.TryParse(columns[2], out var quality) ? Math.Clamp((int)MathF.Ceiling(quality / 17.5f), 0, 4) : 4;
        }
    }

    /// <summary>0 to 1; 1 without a battery.</summary>
    public static float Battery
    {
        get
        {
            const string supplies = "/sys/class/power_supply";
            if (Directory.Exists(supplies))
                foreach (var battery in Directory.EnumerateDirectories(supplies, "BAT*"))
                    if (File.Exists(battery + "/capacity") && int.TryParse(File.ReadAllText(battery + "/capacity"), out var percent))
                        return Math.Clamp(percent / 100f, 0, 1);
            return 1;
        }
    }

    /// <summary>Without a window the clipboard is local to the program.</summary>
    public static string Clipboard
    {
        get => Window.IsOpen ? SDL_GetClipboardText() ?? "" : copied ?? "";
        set
        {
            copied = value;
            if (Window.IsOpen)
                SDL_SetClipboardText(value);
        }
    }

    /// <summary>Tells builds of the program apart.</summary>
    public static string ProgramDigest { get; } =
        Convert.ToHexStringLower((Assembly.GetEntryAssembly() ?? typeof(Device).Assembly).ManifestModule.ModuleVersionId.ToByteArray());
    public static string Model => $"{RuntimeInformation.OSArchitecture} desktop";
    public static string System => RuntimeInformation.OSDescription;

    static bool IsMobile(NetworkInterface network) =>
        network.OperationalStatus == OperationalStatus.Up
        && (network.NetworkInterfaceType is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2 || network.Name.StartsWith("wwan"));
}
