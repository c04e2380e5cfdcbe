using System.Net.WebSockets;
using System.Reflection;
using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Server.Game;

/// <summary>Signs players in and hands each request to the method of its module and action.</summary>
sealed class GameServer(World world, Accounts accounts, ContentFiles content)
{
    const string Suffix = "Module";

    /// <summary>Ends the reason of a refusal that is only <see cref="TroubleFor"/>'s wish.</summary>
    public const string OnPurpose = " on purpose";

    /// <summary>Other requests go out while the player is asked whether to repeat a lost one, so one answer would not do.</summary>
    const int KeptAnswers = 200;

    static readonly Dictionary<string, MethodInfo> actions = (
        from type in typeof(Module).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Module)) && !type.IsAbstract
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        select (Name: $"{type.Name[..^Suffix.Length]}.{method.Name}", method)).ToDictionary(action => action.Name, action => action.method);

    readonly Dictionary<string, Connection> online = [];
    readonly Dictionary<string, List<KeptAnswer>> lastAnswers = [];

    /// <summary>Asked before each request of a signed-in player, with the request's name.</summary>
    public Func<string, Trouble>? TroubleFor { get; set; }

    /// <summary>The newest connection; null while it is being accepted.</summary>
    public Connection? Newest { get; private set; }

    public async Task Serve(HttpContext context, CancellationToken stopping)
    {
        Newest = null;
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = Newest = new Connection(socket, content);
        var sending = connection.SendAll(stopping);
        try
        {
            while (await connection.Receive(stopping) is { } message)
            {
                lock (world.Lock)
                {
                    Answer(connection, message);
                    connection.AnsweredCount++;
                }
            }
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException)
        {
            // The client has disconnected, or the server is stopping.
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            world.Log($"[Server] A message could not be deciphered: {e.Message}");
        }
        lock (world.Lock)
            if (connection.Player is { } player && online.GetValueOrDefault(player) == connection)
                SignOut(player);
        connection.Close();
        await sending;
    }

    void Answer(Connection connection, string message)
    {
        var name = "";
        var id = -1;
        List<Push> pushes = [];
        try
        {
            var request = JsonNode.Parse(message) as JsonObject ?? throw new JsonException("no object");
            id = request["id"].Int();
            name = $"{request["M"].Text()}.{request["A"].Text()}";
            if (LostAnswer(connection.Player, message) is { } lost)
            {
                connection.Send("System.OnPackResponse", [id, lost.Answer]);
                if (lost.Line != connection)
                    lost.Pushes.ForEach(push => connection.Send(push.Name, push.Arguments));
                return;
            }
            object?[] result = [0, Handle(connection, name, request["P"] as JsonArray ?? [], pushes)];
            // The result is serialised before saving, so that a failure here undoes the request.
            var written = JsonSerializer.SerializeToElement(result, Storage.Format);
            var hasChanged = world.Storage.Save();
            if (name == "System.Login")
                lastAnswers.Remove(connection.Player!);
            else if (name != "System.ReConnect" && (hasChanged || pushes.Count > 0))
                Keep(connection, message, written, pushes);
            if (name == "Mail.CheckNewMail" || name.Contains(".Get") && name.EndsWith("Msg"))
                ForgetNews(connection.Player!, of: name[..(name.IndexOf('.') + 1)]);
            connection.Send("System.OnPackResponse", [id, written]);
        }
        catch (Exception e)
        {
            world.Storage.Undo();
            var refusal = e as Refusal ?? new Refusal(e is JsonException ? Code.BadRequest : Disk.IsFull(e) ? Code.DiskFull : Code.Broken, e.Message);
            if (e is Refusal { Code: not Code.Unknown })
                world.Log($"[Server] {name}: {refusal.Message}");
            else
                world.ReportBroken($"[Server] {name}: {(e is Refusal or JsonException ? refusal.Message : e)}");
            connection.Send("System.OnPackResponse", [id, refusal.Answer]);
            return;
        }
        foreach (var push in pushes)
            foreach (var (player, other) in online)
                if (push.Player is null ? other != connection && World.ServerOf(player) == World.ServerOf(connection.Player!) : push.Player == player)
                    other.Send(push.Name, push.Arguments);
    }

    /// <summary>
    /// The client repeats a request that got no answer in time, over the same line or a new one. If the server has carried it out already, it
    /// repeats the answer: a purchase is not made twice, and the client learns what it brought. Mere questions are answered anew.
    /// </summary>
    KeptAnswer? LostAnswer(string? player, string message) => lastAnswers.GetValueOrDefault(player ?? "")?.Find(kept => kept.Request == message);

    void Keep(Connection connection, string message, JsonElement answer, List<Push> pushes)
    {
        var player = connection.Player!;
        if (!lastAnswers.TryGetValue(player, out var kept))
            lastAnswers[player] = kept = [];
        if (kept.Count == KeptAnswers)
            kept.RemoveAt(0);
        kept.Add(new(message, answer, connection, pushes.FindAll(push => push.Player == player)));
    }

    /// <summary>A client that has just learnt all messages or letters would count a repeated one twice.</summary>
    void ForgetNews(string player, string of) => lastAnswers.GetValueOrDefault(player)?.ForEach(kept => kept.Pushes.RemoveAll(push => push.Name.StartsWith(of)));

    object?[] Handle(Connection connection, string name, JsonArray arguments, List<Push> pushes)
    {
        if (name is "System.Login" or "System.ReConnect")
        {
            var getsState = name == "System.Login";
            var state = SignIn(connection, arguments.At(0).Int(), arguments.At(1).Text(), arguments.At(2).Text(), getsState, pushes);
            if (!getsState)
                return [];

            // The state holds what these would tell, and the client listens to pushes only once it has started.
            pushes.RemoveAll(push => push.Player == connection.Player);
            return [state];
        }
        if (connection.Player is null || world.FindPlayer(connection.Player) is not { } player)
            throw new Refusal(Code.NotSignedIn);
        var trouble = TroubleFor?.Invoke(name);
        if (trouble is Trouble.CutOff or Trouble.AnswerLost)
            connection.Close();
        if (trouble is Trouble.CutOff or Trouble.Refused)
            throw new Refusal(Code.BadRequest, trouble + OnPurpose);
        if (!actions.TryGetValue(name, out var action))
            throw new Refusal(Code.Unknown, arguments.ToJsonString(Storage.Format));

        if (player.CheckDay())
            pushes.AddRange(Hooks.NewDay(world, player));
        player.CheckLevel();
        var call = new Call(world, player, player.Now);
        var module = ((Module)Activator.CreateInstance(action.DeclaringType!)!).For(call);
        var reply = action.Invoke(module, BindingFlags.DoNotWrapExceptions, null, Arguments(action, arguments), null);
        pushes.AddRange(call.Pushes);
        return reply as object?[] ?? [];
    }

    /// <param name="getsState">False for a client that reconnects. The hooks would change what it already holds.</param>
    JsonObject SignIn(Connection connection, int number, string user, string token, bool getsState, List<Push> pushes)
    {
        if (accounts.Find(user, token) is not { } account || Array.Find(Zone.All, zone => zone.Number == number) is not { } zone)
            throw new Refusal(Code.NotSignedIn);
        if (zone.Status == 4)
            throw new Refusal(Code.Repairing);

        var player = world.Enter(zone, account["ID"].Long(), Accounts.BuiltIn(account));
        if (player.CheckDay())
            pushes.AddRange(Hooks.NewDay(world, player));
        player.CheckLevel();
        if (getsState)
            pushes.AddRange(Hooks.SignIn(world, player));
        player.RestartTimers();
        player.CheckRooms();
        player.CheckBuffs();
        player.Profile["Guild"] = world.People(player.ID).Profile(player.ID)!["Guild"]?.DeepClone();
        if (online.TryGetValue(player.ID, out var other) && other != connection)
        {
            other.Player = null;
            other.Send("System.OnLogout", ["你的账号在别处登录了"]);
            other.Close();
        }
        if (connection.Player is { } before)
            online.Remove(before);
        connection.Player = player.ID;
        online[player.ID] = connection;
        return player.State;
    }

    void SignOut(string player)
    {
        online.Remove(player);
        if (world.FindPlayer(player) is { } gone)
            Hooks.SignOut(world, gone);
        world.Storage.Save();
    }

    /// <summary>The request's arguments for the method's parameters; optional and nullable ones may be missing.</summary>
    static object?[] Arguments(MethodInfo action, JsonArray given)
    {
        var parameters = action.GetParameters();
        var values = new object?[parameters.Length];
        for (var i = 0; i < values.Length; i++)
        {
            values[i] = given.At(i) is { } argument ? argument.Deserialize(parameters[i].ParameterType, Storage.Format)
                : parameters[i].HasDefaultValue ? parameters[i].DefaultValue
                : new NullabilityInfoContext().Create(parameters[i]).WriteState == NullabilityState.Nullable ? null
                : throw new JsonException($"{parameters[i].Name} is missing");
        }
        return values;
    }
}
