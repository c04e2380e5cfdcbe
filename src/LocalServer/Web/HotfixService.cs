using System.Text;
using Server.Game;

namespace Server.Web;

/// <summary>
/// Hands the scripts that lie in a folder as <c>1.lua</c>, <c>2.lua</c> … to clients that have others. Each begins with a
/// line "--" and Base64: the signature of all that follows this line.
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

    /// <summary>No signature is like another, so each script keeps its own.</summary>
    string? Signed(string script)
    {
        if (!signed.TryGetValue(script, out var known) && content.Sign(Encoding.UTF8.GetBytes(script)) is { } signature)
            signed[script] = known = $"--{signature}\n{script}";
        return known;
    }

    static string MD5(string text) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
