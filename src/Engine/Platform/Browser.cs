using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Hands web addresses to the system, whose openers would also start programs and files: so nothing else gets through.</summary>
static class Browser
{
    /// <summary>The tour follows links without opening them.</summary>
    public static bool IsOff { get; set; }

    public static void Open(string address)
    {
        if (!Allows(address, out var uri))
        {
            Log.Warning($"Not opened, as it is no web address: {address}");
            return;
        }
        if (IsOff)
            return;
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception e)
        {
            Log.Warning($"No browser opens {uri}: {e.Message}");
        }
    }

    internal static bool Allows(string address, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) && uri.Host != "";
}
