using System.Text.Json;
using System.Text.Json.Nodes;
using GameClient;
using Server.Game;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Data.SQLite;
using ZorvPlugin.Pack;
using ZorvPlugin.Pack.Socket;

namespace Tests;

/// <summary>
/// The base for feature tests. An advanced player is signed in, and <see cref="Serve"/> lets the local server answer.
/// </summary>
public abstract class SignedInTest : ClientTest
{
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly ServerClient server;
    readonly List<ServerClient> others = [];

    /// <summary>What the player had at the first sign-in.</summary>
    private protected static Server.Game.GrownAccount Account { get; } = Server.Game.GrownAccount.Read(new(BuiltContent.Folder));

    protected SignedInTest()
    {
        server = new(folder);
        server.SignIn("grown", "any");
        Client.Network.NowServer = new() { UUID = "1", URL = "ws://127.0.0.1:9", Tag = "晓钟" };
        Client.Login.Info.UserID = (int)server.Account["userID"]!;
        Client.DataPack.InitPack();
        WebSocketPack.Ins.ReconnectTry = int.MaxValue; // Nobody listens there, and a notice about that would cover the game.

        var database = new DBUtil(Client.DbFileName, BuiltContent.DatabasePassword, false);
        Assert.True(database.Open());
        foreach (var module in Client.modulesList)
            module.InitData(database.dbAccess);
        database.Close();
        SignIn();
    }

    /// <summary>Reloads the player's whole state from the server.</summary>
    protected void SignIn()
    {
        Client.Inited = false;
        var state = JObject.Parse(server.Enter().ToJsonString());
        Client.ResetInfo();
        while (TakeRequest() is not null) { }
        foreach (var module in Client.modulesList)
            module.InitInfo(state);
        foreach (var module in Client.modulesList)
            module.InitEnd();
        Client.Inited = true;
        Serve();
    }

    /// <summary>
    /// Lets the server answer all pending and follow-up requests and delivers its pushes, after which red dots are asked. Fails on an unknown
    /// request or a handler's exception.
    /// </summary>
    /// <returns>The requests in their order: "Player.ChangeName [\"晓\"]".</returns>
    protected List<string> Serve()
    {
        var asked = new List<string>();
        do
        {
            while (TakeRequest() is { } pack)
            {
                asked.Add($"{pack.M}.{pack.A} {pack.P}");
                Answer(pack, Ask(pack));
            }

            // Pushes follow the answer that caused them, so one more request collects the last ones.
            Ask("System.TimeStamp");
        }
        while (Client.DataPack.FindPack(_ => true) is not null);
        Client.CheckNotify();
        return asked;
    }

    /// <summary>The server answers the oldest request before five o'clock, and the answer arrives a day later.</summary>
    protected void ServeTomorrow()
    {
        var pack = TakeRequest()!;
        var answer = Ask(pack);
        Clock.Skip(TimeSpan.FromDays(1));
        Client.System.CheckDaytime();
        Answer(pack, answer);
        Serve();
    }

    /// <summary>Signs another account in on the same server. Its requests reach this player as pushes at the next <see cref="Serve"/>.</summary>
    private protected ServerClient Another(string account = "new")
    {
        var other = new ServerClient(server);
        others.Add(other);
        other.SignIn(account, "any");
        other.Enter();
        return other;
    }

    /// <summary>Changes the player on the server, then signs in again.</summary>
    private protected void OnServer(Action<Server.Game.Player> change) =>
        OnWorld(world => change(world.FindPlayer((string)server.State["Player"]!["ID"]!)!));

    /// <summary>Lets things wait for a room, in a bag of consumables that pills of long life fill.</summary>
    protected void LetWait(params int[][] things)
    {
        const int pill = 30801;
        OnServer(player =>
        {
            var bag = player.State.Object("Bag");
            foreach (var thing in things)
                bag.Remove($"{thing[0]}");
            bag.Object($"{pill}")["Amount"] = Client.Item[pill]!.MaxAmount * (1 + player.FreeRooms((int)ItemClass.Consumable)!.Value);
            player.State.Object("CacheData").Object("BagCache")["Items"] = JsonSerializer.SerializeToNode(things);
        });
    }

    /// <summary>Changes what players share, then signs in again.</summary>
    private protected void OnWorld(Action<Server.Game.World> change)
    {
        server.Change(change);
        SignIn();
    }

    /// <summary>The line was cut, and the client goes on with what it holds.</summary>
    protected void Reconnect() => server.Reconnect();

    string Ask(PackItem pack)
    {
        var arguments = JsonNode.Parse(pack.P?.ToString() ?? "[]")!.AsArray();
        return Ask($"{pack.M}.{pack.A}", [.. arguments.Select(argument => argument?.DeepClone())]).ToJsonString();
    }

    JsonArray Ask(string name, params JsonNode?[] arguments)
    {
        var answer = server.Ask(name, arguments);
        if (server.Failures.TryDequeue(out var line))
            Assert.Fail(line);
        while (server.Unread.TryDequeue(out var push))
            WebSocketPack.Ins.Dispatch(new(JObject.Parse(push.ToJsonString())));
        return answer;
    }

    /// <summary>Answers the oldest request in place of the server: "[0,[…]]".</summary>
    protected static string Answer(string answer)
    {
        var pack = TakeRequest()!;
        Answer(pack, answer);
        return $"{pack.M}.{pack.A} {pack.P}";
    }

    /// <summary>Returns the oldest request as if it had been sent; null when there is none.</summary>
    static PackItem? TakeRequest()
    {
        if (Client.DataPack.FindPack(_ => true) is not { } pack)
            return null;
        WebSocketPack.Ins.Take(pack);
        return pack;
    }

    static void Answer(PackItem pack, string answer)
    {
        pack.SetNetMsg(answer);
        Assert.True(pack.InvokeCallback());
    }

    public override void Dispose()
    {
        others.ForEach(other => other.Dispose());
        server.Dispose();
        base.Dispose();
        Directory.Delete(folder, true);
    }
}
