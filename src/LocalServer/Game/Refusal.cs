using System.ComponentModel;
using System.Reflection;

namespace Server.Game;

/// <summary>Ends a request: nothing that it changed is kept, and the player is told why.</summary>
sealed class Refusal(Enum code, string detail = "") : Exception(Describe(code) + (detail == "" ? "" : ": " + detail))
{
    public Enum Code => code;

    /// <summary>The text shown to the player.</summary>
    public string Info => Describe(code);

    /// <summary>[code, [type, text for the player, text for the log]]; the type 1 shows a short tip, 2 a dialog, 4 signs out.</summary>
    public object?[] Answer => Reply is null
        ? [Convert.ToInt32(code), new object[] { code switch { Game.Code.NotSignedIn => 4, Game.Code.DiskFull => 2, _ => 1 }, Info, Message }]
        : [Convert.ToInt32(code), 1, Info, Message, Reply];

    /// <summary>Data that the client reads although the request has failed.</summary>
    public object?[]? Reply { get; init; }

    static string Describe(Enum code) =>
        code.GetType().GetField(code.ToString())?.GetCustomAttribute<DescriptionAttribute>()?.Description ?? code.ToString();
}
