using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// The hosts that requests may go to: those that the settings and the servers' answers name. Whatever a script changes, nothing
/// is sent anywhere else. As long as no host is named, every one is allowed.
/// </summary>
public static partial class Hosts
{
    static readonly ConcurrentDictionary<string, bool> named = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Takes every web address in a text that comes from the settings or from a server.</summary>
    public static void Learn(string text)
    {
        foreach (var match in Addresses.EnumerateMatches(text))
            if (Uri.TryCreate(text.AsSpan(match.Index, match.Length).ToString().Replace(@"\/", "/"), UriKind.Absolute, out var address))
                named[Name(address)] = true;
    }

    /// <exception cref="InvalidOperationException">The host has not been named.</exception>
    internal static void Check(string address)
    {
        if (!named.IsEmpty && !named.ContainsKey(Name(new(address))))
            throw new InvalidOperationException($"Neither the settings nor a server have named the host of {address.Split('?')[0]}");
    }

    internal static void Reset() => named.Clear();

    static string Name(Uri address) => $"{address.Host}:{address.Port}";

    /// <summary>JSON may write each slash as "\/".</summary>
    [GeneratedRegex(@"\b(https?|wss?):(\\?/){2}[^\s""'<>\\/?#]+", RegexOptions.IgnoreCase)]
    private static partial Regex Addresses { get; }
}
