/*
 * Runs the chat that players share, whose messages lie in the world's shared store and not in a
 * player's notes. The first access to an empty list fills it with lines of the residents. Send
 * makes its checks before it notes the time, so a refused message does not start a new wait, and
 * it hands a guild invitation on to GuildModule at the end.
 */
using Server.Game;

namespace Server.Modules;

sealed class PublicChatModule : Module
{
    /// <summary>A little below the client's ten seconds, because a request may be delayed on its way.</summary>
    const int Interval = 8;
    const int EmojiLink = 1;

    static readonly (int Who, string Text, int Emoji)[] talk =
    [
        (7, "芦花滩的小妖又闹起来了，谁来搭把手？", 0), (16, @"刚煮好一壶春茶，路过的都来喝\22", 0), (22, "求问不夜台怎么过，班主变脸太快了", 0),
        (27, "换脸的时候别急着放大招，等他转完", 0), (22, "20", 20), (11, "今天的天好像亮了一点", 0),
    ];

    JsonArray Messages
    {
        get
        {
            var messages = World.Shared(Me.ID, "PublicChat").List("Messages");
            // Dates the lines five minutes apart, oldest first: with six lines, the first is 1800
            // seconds old and the last 300.
            if (messages.Count == 0)
                foreach (var (i, (who, text, emoji)) in talk.Index())
                    Chat.Add(messages, People.Profile(Resident(who)), Message(text, emoji), Now - 300 * (talk.Length - i));
            return messages;
        }
    }

    static JsonObject Message(string text, int emoji) => new()
    {
        ["Msg"] = text,
        ["AttachInfo"] = emoji == 0 ? null : new JsonObject { ["HrefInfo"] = new JsonArray(new JsonArray(EmojiLink, new JsonArray(emoji))) },
    };

    public object?[] GetMsg() => [Messages];

    /// <summary>Broadcasts the message. The sender's own copy has no name.</summary>
    public void Send(JsonObject message)
    {
        // The absolute difference keeps a clock that was set back from silencing the player: a
        // last message at 1000 refuses 1007, but neither 1008 nor 900.
        if (Math.Abs(Now - Me.Notes["LastWorldMessage"].Long()) < Interval)
            Fail(ChatCode.TooFast);
        var isInvitation = Chat.TypeOf(message) == Chat.GuildInvite;
        // Without a guild or an entry in it the duty is null, and the negated comparison then
        // refuses too.
        if (isInvitation && !(World.Guilds(Me.ID).Of(Me.ID)?["Members"]?[Me.ID]?["Duty"].Int() >= Guilds.Elder))
            Fail(Code.NotYet);
        Me.Notes["LastWorldMessage"] = Now;
        var sent = Chat.Add(Messages, People.Profile(Me.ID), message, Now);
        Push(Me.ID, "PublicChat.OnMsg", null, sent["Msg"], Now, sent["AttachInfo"]);
        PushOthers("PublicChat.OnMsg", sent["Player"], sent["Msg"], Now, sent["AttachInfo"]);
        if (isInvitation)
            Other<GuildModule>().AnswerInvitation();
    }
}
