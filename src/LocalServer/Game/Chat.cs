using System.ComponentModel;

namespace Server.Game;

enum ChatCode
{
    [Description("消息不合要求")] BadMessage = 4501,
    [Description("说得太快了，请稍后再试")] TooFast = 4502,
    [Description("消息已发出但被拒收，您已被对方加入黑名单")] Blocked = 4503,
}

/// <summary>A channel's last messages, in the form in which the client asks for them.</summary>
static class Chat
{
    public const int Normal = 0, GuildInvite = 1;

    const int Kept = 50;
    const int LongestText = 100;
    const int LongestAttachment = 2000;

    /// <exception cref="Refusal">The message is empty, too long, or claims to come from the system.</exception>
    public static JsonObject Add(JsonArray messages, JsonObject? sender, JsonObject message, long time)
    {
        var type = TypeOf(message);
        var text = message["Msg"].Text();
        if (type is not (Normal or GuildInvite) || message["AttachInfo"]?.ToJsonString().Length > LongestAttachment)
            throw new Refusal(ChatCode.BadMessage);
        if (type == Normal || text != "")
            Check(text);
        foreach (var said in messages)
            said!["Time"] = Math.Min(said["Time"].Long(), time); // The clock may have been ahead.
        var added = new JsonObject { ["Player"] = sender, ["Msg"] = text, ["Time"] = time, ["AttachInfo"] = message["AttachInfo"]?.DeepClone() };
        messages.Append(added, Kept);
        return added;
    }

    public static int TypeOf(JsonObject message) => (message["AttachInfo"] as JsonObject)?["Type"].Int() ?? Normal;

    /// <exception cref="Refusal">The text is empty or too long.</exception>
    public static void Check(string text)
    {
        if (text.Length is 0 or > LongestText)
            throw new Refusal(ChatCode.BadMessage);
    }

    /// <summary>Adds an entry and drops the oldest one when the list is full.</summary>
    public static void Append(this JsonArray list, JsonObject entry, int limit)
    {
        list.Add(entry);
        if (list.Count > limit)
            list.RemoveAt(0);
    }
}
