/*
 * Keeps each private talk twice, once in either player's notes, so reading or closing it on one
 * side leaves the other's copy alone. Send stores and pushes the sender's copy first, then the
 * recipient's.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>Each keeps the talks of his own: {"ReadLast", "List"} by the other's id.</summary>
sealed class PrivateChatModule : Module
{
    JsonObject Talks => Me.Notes.Object("Talks");

    public object?[] GetMsg() => [Talks.Select(talk => new { Player = People.Profile(talk.Key), ReadLast = talk.Value!["ReadLast"].Long(), List = talk.Value["List"] })];

    public void ReadSession(string player) => Talks.Object(player)["ReadLast"] = Now;
    public void CloseSession(string player) => Talks.Remove(player);

    public object?[] Send(string player, JsonObject message)
    {
        if (People.Profile(player) is null)
            Fail(Code.NoSuchPlayer);
        var other = World.FindPlayer(player);
        // Tested before Keep, so a blocked message is stored on neither side.
        if (other?.Notes.Object("Blocked").ContainsKey(Me.ID) == true)
            return [new { IsBlack = true }];
        Keep(Me, player, message);
        Push(Me.ID, "PrivateChat.OnMsg", null, player, message["Msg"], Now, message["AttachInfo"]);
        // A profile can exist without a player behind it; then only the sender's copy is kept.
        if (other is null)
            return [];
        Keep(other, Me.ID, message);
        Push(player, "PrivateChat.OnMsg", People.Profile(Me.ID), Me.ID, message["Msg"], Now, message["AttachInfo"]);
        return [];
    }

    void Keep(Player whose, string other, JsonObject message)
    {
        var said = Chat.Add(whose.Notes.Object("Talks").Object(other).List("List"), null, message, Now);
        // The author is Me in both copies, so an ID replaces the whole profile.
        said.Remove("Player");
        said["PlayerID"] = Me.ID;
    }
}
