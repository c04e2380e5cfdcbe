using System.Net;
using System.Net.WebSockets;
using GameClient;
using Server;

namespace Trials;

/// <summary>What may happen to a guest, whose name and password only the game knows, and who else may talk to the server.</summary>
static class ClientTrials
{
    public static readonly Trial[] All =
    [
        .. from damage in Damage.All
           select new Trial($"Small-{damage.Name.Split(' ')[0]}", $"A guest's preferences, ids and caches, all at once: {damage.Name}", (folder, _) => SpoilSmallFiles(folder, damage.Do)),
        new("NewBuild", "A guest gets the game anew and keeps his data folder", BuildAnew),
        new("WebPage", "A web page or another program talks to the server", Intrude),
    ];

    static string[] Play(string folder, string? content = null)
    {
        using var game = new OtherProcess(OtherProcess.Guest, folder, content ?? BuiltContent.Folder);
        return game.End();
    }

    static string? Compare(string[] before, string[] after) => before[^1] == after[^1] ? null : "the guest, who has become another account";

    static string? SpoilSmallFiles(string folder, Action<string> damage)
    {
        var guest = Play(folder);
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            if (!Path.GetFileName(file).StartsWith("Server.") && new FileInfo(file).Length > 0)
                damage(file);
        return Compare(guest, Play(folder));
    }

    static string? BuildAnew(string folder, int time)
    {
        var data = Path.Combine(folder, "data");
        var guest = Play(data);
        var content = Directory.CreateDirectory(Path.Combine(folder, "content")).FullName;
        foreach (var entry in new DirectoryInfo(BuiltContent.Folder).GetFileSystemInfos())
            if (entry.Name != "AESKey.txt")
                File.CreateSymbolicLink(Path.Combine(content, entry.Name), entry.FullName);
        File.WriteAllText(Path.Combine(content, "AESKey.txt"), $"{new string('n', 32)}\n{new string('w', 16)}");
        var again = Play(data, content);
        return Compare(guest, again) ?? (again.Contains(Guest.Tapped) ? "the remembered account" : null);
    }

    static string? Intrude(string folder, int time)
    {
        using var server = LocalServer.Start(folder, BuiltContent.Folder, _ => { });
        using var browser = new HttpClient();
        const string register = "/login?c=Player&a=register";
        if (browser.GetAsync($"{server.Address}{register}&account=one&password=secret").Result.StatusCode != HttpStatusCode.Forbidden
            || browser.PostAsync(server.Address + register, new FormUrlEncodedContent([new("account", "two"), new("password", "secret")])).Result.StatusCode != HttpStatusCode.Forbidden
            || server.World.Storage.Names("account/").Count > 0)
            return "an account that somebody else has registered";
        using var socket = new ClientWebSocket();
        try
        {
            socket.ConnectAsync(new(server.Address.Replace("http", "ws")), default).Wait();
            return "the line to the game server";
        }
        catch (AggregateException e) when (e.InnerException is WebSocketException)
        {
            return null;
        }
    }
}
