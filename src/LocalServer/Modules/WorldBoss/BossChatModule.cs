/*
 * Serves the chat of the current world-boss field from a shared list. Send stores and pushes what
 * players write, while the residents' greetings are never stored: GetMsg builds them anew and puts
 * them in front.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>The chat of the world-boss fight. Each field begins with a few words of the residents.</summary>
sealed class BossChatModule : Module
{
    static readonly (int Who, string Text)[] greetings = [(14, "封印薄了，大家一起上！"), (22, "看到金蛋就点，里面有招式"), (28, "它升级时会晕一会儿，趁机猛打")];

    BossField Field => BossField.Current(World, Me.ID);

    /// <summary>
    /// The opening time is part of the key, so a field with another opening starts with an empty
    /// list.
    /// </summary>
    JsonArray Messages => World.Shared(Me.ID, $"BossChat/{Field.Opens}").List("List");

    public object?[] GetMsg()
    {
        // Before the field opens, Now is the smaller, which keeps the greetings from being dated
        // in the future.
        var time = Math.Min(Field.Opens, Now);
        var residents = greetings.Select(line => new JsonObject { ["Player"] = People.Profile(Resident(line.Who)), ["Msg"] = line.Text, ["Time"] = time });
        return [residents.Concat(Messages)];
    }

    public void Send(JsonObject message)
    {
        RequireFunction("WorldBoss");
        var sent = Chat.Add(Messages, People.Profile(Me.ID), message, Now);
        Push(Me.ID, "BossChat.OnMsg", null, sent["Msg"], Now);
        PushOthers("BossChat.OnMsg", sent["Player"], sent["Msg"], Now);
    }
}
