/*
 * Keeps a shared list of public messages, which starts with scripted lines, and pushes each new
 * one to its sender and to the others.
 */
using Server.Game;

namespace Server.Modules;

sealed class PublicChatModule : Module
{
    static readonly (int Who, string Text)[] talk =
    [
        (7, "芦花滩的小妖又涨潮了，谁来搭把手？"), (16, "刚煮好一壶春茶，路过的都来喝"), (22, "求问不夜台怎么过，班主变脸太快了"),
        (27, "换脸的时候别急着放大招，等他转完"), (3, "原来如此，多谢前辈！"), (11, "今天的钟声好像近了一点"),
    ];

    JsonArray Messages
    {
        get
        {
            var messages = World.Shared(Me.ID, "PublicChat").List("Messages");
            // Whichever access finds the list empty fills it, Send's included. The six lines are
            // dated 300 seconds apart, from 1800 to 300 seconds ago, so they stand oldest first
            // and before any real message.
            if (messages.Count == 0)
                for (var i = 0; i < talk.Length; i++)
                    Chat.Add(messages, People.Profile($"{Me.ID.Split('_')[0]}_{talk[i].Who}"), new() { ["Msg"] = talk[i].Text }, Now - 300 * (talk.Length - i));
            return messages;
        }
    }

    public object?[] GetMsg() => [Messages];

    /// <summary>The message comes to everybody; to its sender without a name.</summary>
    public void Send(JsonObject message)
    {
        var sent = Chat.Add(Messages, People.Profile(Me.ID), message, Now);
        Push(Me.ID, "PublicChat.OnMsg", null, sent["Msg"], Now, sent["AttachInfo"]);
        PushOthers("PublicChat.OnMsg", sent["Player"], sent["Msg"], Now, sent["AttachInfo"]);
    }
}
