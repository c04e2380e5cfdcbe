using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;
using GameClient;
using Server;
using Server.Game;

namespace Trials;

/// <summary>
/// Draws, sells and counts as the account "grown". Clock and chance are the same each time, so a save tells how far the player has come.
/// </summary>
sealed class Script : IDisposable
{
    const string Refused = "refused";
    const int Altar = 1, Stone = 30300;

    readonly LocalServer server;
    readonly WebSocket socket;
    readonly BlockingCollection<JsonNode> answers = [];
    readonly bool ownsServer;
    int asked;

    public Script(string folder, TimeProvider clock) : this(LocalServer.Start(folder, BuiltContent.Folder, _ => { }, clock, seed: 1), "grown") => ownsServer = true;

    /// <summary>Plays as one of several on a server.</summary>
    public Script(LocalServer server, string account, int zone = 1)
    {
        this.server = server;
        Hosts.Introduce(server.Address, server.Pass);
        using var login = WebRequest.Post(server.Address + "/login?c=Player&a=login", [new("account", account), new("password", "any")]);
        login.Block();
        var session = JsonNode.Parse(login.Text)!["result"]!;
        socket = new(server.Address.Replace("http", "ws"));
        socket.Received += text =>
        {
            if (JsonNode.Parse(text) is { } message && (string)message["A"]! == "OnPackResponse")
                answers.Add(message["P"]![1]!);
        };
        socket.Open();
        State = Ask("System.Login", zone, $"{session["userID"]}", (string)session["token"]!)![0]!.AsObject();
    }

    /// <summary>The player as he was at the sign-in.</summary>
    public JsonObject State { get; }

    public T Look<T>(Func<Storage, T> look)
    {
        lock (server.World.Lock)
            return look(server.World.Storage);
    }

    public void Change(Action<World> change)
    {
        lock (server.World.Lock)
        {
            change(server.World);
            server.World.Storage.Save();
        }
    }

    /// <summary>Returns the answer's data, or null after a refusal.</summary>
    public JsonNode? Ask(string request, params object[] arguments)
    {
        var name = request.Split('.');
        socket.Send(JsonSerializer.Serialize(new { id = ++asked, M = name[0], A = name[1], P = arguments }));
        var answer = answers.Take();
        return (int)answer[0]! == 0 ? answer[1] ?? new JsonArray() : null;
    }

    public bool Do(int number) => (number % 3) switch
    {
        0 => Ask("Altar.Call_1", Altar),
        1 => Ask("Bag.SellItem", Stone, 1),
        _ => Ask("LimitTimeTask.SetLimitTimeTaskStat", "1", "Trial", number),
    } is not null;

    /// <summary>Writes the number of answered requests after each answer.</summary>
    public static int Play(string folder, int requests)
    {
        SaveFile.MostOutdated = 0; // The save is renewed every few requests, not once in an evening.
        using var script = new Script(folder, new FrameClock());
        for (var done = 0; done < requests;)
        {
            if (script.Do(done))
                done++;
            else
                Console.WriteLine(Refused);
            Console.WriteLine(done);
        }
        return 0;
    }

    public static bool IsRefusal(string line) => line == Refused;

    public void Dispose()
    {
        socket.Dispose();
        if (ownsServer)
            server.Dispose();
    }
}
