using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// The hosts that requests may go to. Forms and sessions, which carry the account, go only to the services that the settings and the
/// list of servers name; files may also be fetched from hosts that a server's answer names. Whatever a script changes, nothing is sent
/// anywhere else. As long as no service is named, every host is allowed.
/// </summary>
public static partial class Hosts
{
    static readonly ConcurrentDictionary<string, bool> services = new(StringComparer.OrdinalIgnoreCase), sources = new(StringComparer.OrdinalIgnoreCase);

    static readonly ConcurrentDictionary<string, string> passes = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Takes every web address in the settings or in the list of servers.</summary>
    public static void Learn(string text) => Learn(text, services);

    /// <summary>Takes every web address in a server's answer. It may repeat what players and scripts have written.</summary>
    public static void LearnSources(string text) => Learn(text, sources);

    static void Learn(string text, ConcurrentDictionary<string, bool> hosts)
    {
        foreach (var match in Addresses.EnumerateMatches(text))
            if (Uri.TryCreate(text.AsSpan(match.Index, match.Length).ToString().Replace(@"\/", "/"), UriKind.Absolute, out var address))
                hosts[Name(address)] = true;
    }

    /// <param name="fetches">Whether the request only fetches a file.</param>
    /// <exception cref="InvalidOperationException">The host has not been named.</exception>
    internal static void Check(string address, bool fetches = false)
    {
        if (!services.IsEmpty && Name(new(address)) is var host && !services.ContainsKey(host) && !(fetches && sources.ContainsKey(host)))
            throw new InvalidOperationException($"Neither the settings nor a server have named the host of {address.Split('?')[0]}");
    }

    /// <summary>Names what a server wants to see with each request, so that it can tell the game from other programs.</summary>
    public static void Introduce(string address, string pass) => passes[Name(new(address))] = pass;

    /// <summary>Null for a server that wants none.</summary>
    internal static string? PassFor(string address) => passes.GetValueOrDefault(Name(new(address)));

    internal static void Reset()
    {
        passes.Clear();
        services.Clear();
        sources.Clear();
    }

    static string Name(Uri address) => $"{address.Host}:{address.Port}";

    /// <summary>JSON may write each slash as "\/".</summary>
    [GeneratedRegex(@"\b(https?|wss?):(\\?/){2}[^\s""'<>\\/?#]+", RegexOptions.IgnoreCase)]
    private static partial Regex Addresses { get; }
}
