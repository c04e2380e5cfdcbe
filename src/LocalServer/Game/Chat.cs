namespace Server.Game;

/// <summary>A channel's last messages, in the form in which the client asks for them.</summary>
static class Chat
{
    const int Kept = 50;

    public static JsonObject Add(JsonArray messages, JsonObject? sender, JsonObject message, long time)
    {
        var added = new JsonObject { ["Player"] = sender, ["Msg"] = message["Msg"].Text(), ["Time"] = time, ["AttachInfo"] = message["AttachInfo"]?.DeepClone() };
        messages.Add(added);
        if (messages.Count > Kept)
            messages.RemoveAt(0);
        return added;
    }
}
