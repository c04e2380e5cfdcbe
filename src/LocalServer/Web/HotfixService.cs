using System.Text;
using Server.Game;

namespace Server.Web;

/// <summary>
/// Serves the scripts <c>1.lua</c>, <c>2.lua</c> … from a folder to clients whose copies differ. Each starts with a line of "--" and
/// the Base64 signature of the rest.
/// </summary>
sealed class HotfixService(ContentFiles content, string folder)
{
    readonly Dictionary<string, string> signed = [];

    public object Changes(Form form)
    {
        var held = form.Json("data") as JsonObject ?? [];
        var scripts = Directory.Exists(folder)
            ? Directory.GetFiles(folder, "*.lua").Where(file => int.TryParse(Path.GetFileNameWithoutExtension(file), out _)).Order()
                .ToDictionary(file => Path.GetFileNameWithoutExtension(file), file => Signed(File.ReadAllText(file)))
            : [];
        var changes = new Dictionary<string, string?>();
        foreach (var (id, script) in scripts)
            if (script is not null && held[id].Text() != MD5(script) && held[id].Text() != MD5(script[(script.IndexOf('\n') + 1)..]))
                changes[id] = script;
        foreach (var (id, _) in held)
            if (!scripts.ContainsKey(id))
                changes[id] = null;
        return changes;
    }

    /// <summary>Signing is randomised, so each script's signature is cached to keep it stable.</summary>
    string? Signed(string script)
    {
        if (!signed.TryGetValue(script, out var known) && content.Sign(Encoding.UTF8.GetBytes(script)) is { } signature)
            signed[script] = known = $"--{signature}\n{script}";
        return known;
    }

    static string MD5(string text) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
