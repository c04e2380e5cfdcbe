using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tour;

/// <summary>A second player on the local server, who sends requests without a client.</summary>
sealed class OtherPlayer
{
    readonly Guide guide;
    readonly WebSocket socket;
    readonly BlockingCollection<JsonArray> answers = [];
    int asked;

    public OtherPlayer(Guide guide, string server, string id)
    {
        this.guide = guide;
        ID = id;
        socket = new(server.Replace("http", "ws"));
        socket.Received += Receive;
        socket.Open();
    }

    /// <summary>The player's id, as in "12_10002".</summary>
    public string ID { get; }

    /// <summary>Sends a request such as "Friend.Request", lets the game receive its pushes, and returns the answer's data. A refusal fails the walk.</summary>
    public JsonArray Ask(string request, params object?[] arguments) => Send(request, arguments) switch
    {
        [var code, JsonArray data] when (int)code! == 0 => data,
        var refusal => throw new WalkFailure($"{request} of the other player was refused: {refusal[1]![2]}"),
    };

    /// <summary>Like <see cref="Ask"/>, for what the state of the game may forbid, such as to enter a full guild.</summary>
    public void Try(string request, params object?[] arguments) => Send(request, arguments);

    JsonArray Send(string request, object?[] arguments)
    {
        var name = request.Split('.');
        socket.Send(JsonSerializer.Serialize(new { id = ++asked, M = name[0], A = name[1], P = arguments }));
        if (!answers.TryTake(out var answer, Guide.ServerPatience))
            throw new WalkFailure($"{request} of the other player got no answer.");
        guide.Frames(5);
        return answer;
    }

    void Receive(string text)
    {
        var message = JsonNode.Parse(text)!;
        if ((string)message["A"]! == "OnPackResponse")
            answers.Add(message["P"]![1]!.AsArray());
    }
}
