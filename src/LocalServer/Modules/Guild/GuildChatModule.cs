/*
 * Keeps a guild's talk in the guild's own Chat list and pushes each new message to the members.
 */
using Server.Game;

namespace Server.Modules;

sealed class GuildChatModule : Module
{
    JsonObject Guild => World.Guilds(Me.ID).Of(Me.ID) ?? throw new Refusal(GuildCode.NotInGuild);

    public object?[] GetMsg() => [Guild.List("Chat")];

    public void Send(JsonObject message)
    {
        var sent = Chat.Add(Guild.List("Chat"), People.Profile(Me.ID), message, Now);
        // The sender is told too, but with null instead of the profile.
        foreach (var (member, _) in Guild.Object("Members"))
            Push(member, "GuildChat.OnMsg", member == Me.ID ? null : sent["Player"], sent["Msg"], Now, sent["AttachInfo"]);
    }
}
