using System.Security.Cryptography;
using System.Text;
using Server.Game;

namespace Server.Web;

/// <summary>Signs the scripts that lie in a folder as <c>1.lua</c>, <c>2.lua</c> … and hands them to clients that have others.</summary>
sealed class HotfixService(ContentFiles content, string folder)
{
    public object Changes(Form form)
    {
        var held = form.Json("data") as JsonObject ?? [];
        var scripts = Directory.Exists(folder)
            ? Directory.GetFiles(folder, "*.lua").Where(file => int.TryParse(Path.GetFileNameWithoutExtension(file), out _)).Order()
                .ToDictionary(file => Path.GetFileNameWithoutExtension(file), File.ReadAllText)
            : [];
        var changes = new Dictionary<string, string?>();
        foreach (var (id, script) in scripts)
            if (held[id].Text() != MD5(script) && content.Sign(script) is { } signed)
                changes[id] = signed;
        foreach (var (id, _) in held)
            if (!scripts.ContainsKey(id))
                changes[id] = null;
        return changes;
    }

    static string MD5(string text) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
