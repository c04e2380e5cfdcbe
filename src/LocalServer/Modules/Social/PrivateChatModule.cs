/*
 * Keeps a player's one-to-one talks in their own notes, where GetMsg lists them and Send writes
 * them through Deliver. Between two players a message is stored twice, once in the notes of each,
 * so closing a talk on one side leaves the other's copy alone. A partner whom World.FindPlayer
 * does not find has no copy; a random line is delivered in their name instead.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>Each player keeps their own conversations: {"ReadLast", "List"} by the other's id. The residents answer at once.</summary>
sealed class PrivateChatModule : Module
{
    static readonly string[] answers =
    [
        "在呢，刚从秘境出来", @"好说好说\1", "等我把这壶茶喝完", "正打着呢，回头细说", @"有空来我家坐坐\22", "你说得对，我也是这么想的",
    ];

    JsonObject Talks => Me.Notes.Object("Talks");

    protected internal override void OnGrown()
    {
        var (with, asked, answer) = World.Grown.Talk;
        // An existing talk is kept. ReadLast lies between the two messages: the question is 7300
        // seconds old and was read 7200 seconds ago, while the answer, 1800 seconds old, is newer
        // than the last reading.
        Talks[Resident(with)] ??= new JsonObject
        {
            ["ReadLast"] = Now - 7200,
            ["List"] = new JsonArray(
                new JsonObject { ["PlayerID"] = Me.ID, ["Msg"] = asked, ["Time"] = Now - 7300 },
                new JsonObject { ["PlayerID"] = Resident(with), ["Msg"] = answer, ["Time"] = Now - 1800 }),
        };
    }

    protected internal override void OnPlayerGone(string player) => Talks.Remove(player);

    public object?[] GetMsg() =>
        [Talks.Select(talk => new { Player = People.Profile(talk.Key), ReadLast = talk.Value!["ReadLast"].Long(), List = talk.Value["List"] })];

    public void ReadSession(string player)
    {
        // Stamps only a talk that exists, so that reading never adds an empty one to the list.
        if (Talks[player] is JsonObject talk)
            talk["ReadLast"] = Now;
    }

    public void CloseSession(string player) => Talks.Remove(player);

    public void Send(string player, JsonObject message)
    {
        if (player == Me.ID || People.Profile(player) is null)
            Fail(Code.NoSuchPlayer);
        var other = World.FindPlayer(player);
        // Asked before the first Deliver, so a blocked message is stored on neither side.
        if (other?.Blocked.ContainsKey(Me.ID) == true)
            throw new Refusal(ChatCode.Blocked) { Reply = [new { IsBlack = true }] };

        Deliver(Me, player, Me.ID, message);
        // Must follow the first Deliver, which creates a new talk; before it, ReadSession would
        // find nothing to stamp.
        ReadSession(player);
        if (other is null)
            Deliver(Me, player, player, new() { ["Msg"] = answers[Chance.Next(answers.Length)] });
        else
            Deliver(other, Me.ID, Me.ID, message);
    }

    /// <summary>Adds a message to the reader's conversation with the partner.</summary>
    void Deliver(Player reader, string partner, string sender, JsonObject message)
    {
        var said = Chat.Add(reader.Notes.Object("Talks").Object(partner).List("List"), null, message, Now);
        said.Remove("Player");
        said["PlayerID"] = sender;
        // The reader's own message goes out with a null profile, and the partner tells the talk it
        // belongs to.
        Push(reader.ID, "PrivateChat.OnMsg", sender == reader.ID ? null : People.Profile(sender), partner, said["Msg"], Now, said["AttachInfo"]);
    }
}
