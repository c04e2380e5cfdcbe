using Server.Game;

namespace Server.Modules;

sealed class PublicChatModule : Module
{
    const int Kept = 50;

    JsonArray Messages => World.Shared(Me.ID, "PublicChat").List("Messages");

    public object?[] GetMsg() => [Messages];

    /// <summary>The message comes to everybody; to its sender without a name.</summary>
    public void Send(JsonObject message)
    {
        var messages = Messages;
        messages.Add(new JsonObject { ["Player"] = People.Profile(Me.ID), ["Msg"] = message["Msg"].Text(), ["Time"] = Now, ["AttachInfo"] = message["AttachInfo"]?.DeepClone() });
        if (messages.Count > Kept)
            messages.RemoveAt(0);
        var sent = messages[^1]!;
        Push(Me.ID, "PublicChat.OnMsg", null, sent["Msg"], Now, sent["AttachInfo"]);
        PushOthers("PublicChat.OnMsg", sent["Player"], sent["Msg"], Now, sent["AttachInfo"]);
    }
}
