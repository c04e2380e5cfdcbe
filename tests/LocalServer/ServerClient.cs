/*
 * Signs in over HTTP and then exchanges JSON with a LocalServer over a WebSocket, blocking until
 * each answer is there. SignIn comes first, because Enter and Reconnect send the user and token
 * that it leaves in Account; either of them opens the socket that Ask needs. Ask numbers each
 * request, checks that the answer bears the same number and puts aside the pushes that arrive
 * before it. Clients can share a server, but the one that started it also stops it and has to
 * outlive the others.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using GameClient;
using Server;

namespace Tests;

/// <summary>Talks to its own server instance the way the game does.</summary>
sealed class ServerClient : IDisposable
{
    readonly HttpClient http = new();
    readonly LocalServer server;
    readonly ClientWebSocket socket = new();
    /// <summary>
    /// The number of the last request. Ask raises it before sending, so the first request is 1.
    /// </summary>
    int id;

    /// <summary>
    /// Starts a server and owns it. Failures fills only on this client, as the other constructors
    /// do not listen to Broke.
    /// </summary>
    public ServerClient(string folder) : this(LocalServer.Start(folder, BuiltContent.Folder, _ => { }, App.Clock, seed: 1))
    {
        OwnsServer = true;
        server.Broke += Failures.Enqueue;
    }

    /// <summary>
    /// Shares the other client's server but has its own socket, account and count of requests.
    /// </summary>
    public ServerClient(ServerClient other) : this(other.server) { }

    ServerClient(LocalServer server)
    {
        this.server = server;
        // The HTTP client and the socket keep separate headers, so each is given the server's
        // pass.
        http.DefaultRequestHeaders.Authorization = new("Bearer", server.Pass);
        socket.Options.SetRequestHeader("Authorization", $"Bearer {server.Pass}");
    }

    bool OwnsServer { get; }
    /// <summary>
    /// Holds for both directions: Send encrypts, and Receive fails on a message that is not in the
    /// form expected.
    /// </summary>
    public bool Encrypts { get; init; }
    public JsonNode Account { get; private set; } = new JsonObject();
    /// <summary>
    /// The state as of the last Enter; later requests do not change it.
    /// </summary>
    public JsonObject State { get; private set; } = [];
    /// <summary>
    /// The names, such as "Home.OnChange", of all pushes met by Ask. A message taken by calling
    /// Receive directly is not noted.
    /// </summary>
    public List<string> Pushes { get; } = [];

    /// <summary>The whole messages of the pushes that nobody has taken yet.</summary>
    public Queue<JsonNode> Unread { get; } = [];

    /// <summary>The server's log lines about unknown requests and handlers that threw.</summary>
    public ConcurrentQueue<string> Failures { get; } = [];

    /// <summary>Changes the server's state between two requests.</summary>
    public void Change(Action<Server.Game.World> change)
    {
        // The change and its saving happen under one lock, so nobody else who takes it comes
        // between them.
        lock (server.World.Lock)
        {
            change(server.World);
            server.World.Storage.Save();
        }
    }

    /// <summary>
    /// The status of the answer is not looked at, but its body has to be JSON.
    /// </summary>
    public JsonNode Post(string path, params (string Name, string Value)[] fields)
    {
        using var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        using var answer = http.PostAsync(server.Address + path, form).GetAwaiter().GetResult();
        return JsonNode.Parse(answer.Content.ReadAsStringAsync().GetAwaiter().GetResult())!;
    }

    public byte[] Get(string address) => http.GetByteArrayAsync(address).GetAwaiter().GetResult();

    /// <summary>Returns the service's code.</summary>
    public int SignIn(string account, string password, string action = "login")
    {
        var answer = Post($"/login?c=Player&a={action}", ("account", account), ("password", password));
        // A refusal without a result leaves the former account in place.
        Account = answer["result"] ?? Account;
        return (int)answer["code"]!;
    }

    /// <summary>Enters a game server and returns the player's state.</summary>
    public JsonObject Enter(int zone = 1) => State = Connect("System.Login", zone)[0]!.AsObject();

    /// <summary>Goes on with the session that an earlier connection began.</summary>
    public void Reconnect() => Connect("System.ReConnect", 1);

    JsonArray Connect(string request, int zone)
    {
        if (socket.State == WebSocketState.None)
            socket.ConnectAsync(new Uri(server.Address.Replace("http", "ws")), CancellationToken.None).GetAwaiter().GetResult();
        var answer = Ask(request, zone, Account["userID"]!.ToString(), (string)Account["token"]!, 1, "", 1);
        Assert.True((int)answer[0]! == 0, answer.ToJsonString());
        return answer[1]!.AsArray();
    }

    /// <summary>[0, data], or [code, [type, text, text for the log]].</summary>
    public JsonArray Ask(string name, params JsonNode?[] arguments)
    {
        // "Pay.GetReward" becomes M "Pay" and A "GetReward". A name without a dot throws here.
        var dot = name.IndexOf('.');
        // The new array becomes the parent of the arguments, so a node that already belongs to
        // another one throws.
        Send(new JsonObject { ["id"] = ++id, ["M"] = name[..dot], ["A"] = name[(dot + 1)..], ["P"] = new JsonArray(arguments) }.ToJsonString());
        while (true)
        {
            var message = Receive();
            if ((string)message["A"]! != "OnPackResponse")
            {
                Pushes.Add($"{message["M"]}.{message["A"]}");
                Unread.Enqueue(message);
            }
            else
            {
                // P is [number, answer]. Another number would mean that requests and answers are
                // out of step.
                Assert.Equal(id, (int)message["P"]![0]!);
                return message["P"]![1]!.AsArray();
            }
        }
    }

    /// <summary>Repeats the last request, as the game does when the answer has not come in time.</summary>
    public JsonArray AskAgain(string name, params JsonNode?[] arguments)
    {
        // Ask raises the number again, so the request goes out under the last one used. Name and
        // arguments should be those of that request; nothing checks it here.
        id--;
        return Ask(name, arguments);
    }

    public JsonNode Receive()
    {
        // The parts of a message are put one after another, so a whole message has to fit into
        // this 1 MiB.
        var buffer = new byte[1 << 20];
        var length = 0;
        // The two minutes are for the whole message; after them the wait throws instead of hanging
        // the test run.
        using var patience = new CancellationTokenSource(TimeSpan.FromMinutes(2));
        while (true)
        {
            var part = socket.ReceiveAsync(buffer.AsMemory(length), patience.Token).AsTask().GetAwaiter().GetResult();
            length += part.Count;
            if (!part.EndOfMessage)
                continue;
            // Decoded only when complete, since a UTF-8 character may be split between two parts.
            var text = Encoding.UTF8.GetString(buffer, 0, length);
            // Plain messages are JSON objects, so the first character tells whether a message is
            // encrypted.
            Assert.Equal(Encrypts, !text.StartsWith('{'));
            return JsonNode.Parse(Encrypts ? ZorvPlugin.Security.AESUtil.Decrypt(text, Key.Key, Key.IV) : text)!;
        }
    }

    void Send(string text) =>
        socket.SendAsync(Encoding.UTF8.GetBytes(Encrypts ? ZorvPlugin.Security.AESUtil.Encrypt(text, Key.Key, Key.IV) : text),
            WebSocketMessageType.Text, true, CancellationToken.None).GetAwaiter().GetResult();

    static (string Key, string IV) Key => BuiltContent.Cipher("PackKey")!.Value;

    public void Dispose()
    {
        socket.Dispose();
        http.Dispose();
        // A shared server is left running for its owner.
        if (OwnsServer)
            server.Dispose();
    }
}
