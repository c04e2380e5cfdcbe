using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Opens web addresses only, because the system's opener would also run programs and files.</summary>
static class Browser
{
    /// <summary>The tour follows links without opening them.</summary>
    public static bool IsOff { get; set; }

    /// <param name="onFailed">Called on the game's thread when no browser shows the page.</param>
    public static void Open(string address, Action onFailed)
    {
        if (!Allows(address, out var uri))
        {
            Fail("it is no web address");
            return;
        }
        if (IsOff)
            return;
        try
        {
            if (Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true }) is { } opener)
                opener.WaitForExitAsync().ContinueWith(_ =>
                {
                    using (opener) // On Windows this can be the browser itself.
                        if (!OperatingSystem.IsWindows() && opener.ExitCode != 0)
                            GameLoop.Post(() => Fail("no browser was found"));
                });
        }
        catch (Win32Exception)
        {
            Fail("no browser was found");
        }

        // The query may hold the account's token, so it stays out of the log. So does the exception, which repeats it.
        void Fail(string reason)
        {
            Log.Warning($"{address.Split('?', '#')[0]} was not opened: {reason}");
            onFailed();
        }
    }

    internal static bool Allows(string address, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Uri? uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) && uri.Host != "";
}
