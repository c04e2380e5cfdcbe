using System.ComponentModel;
using System.Reflection;

namespace Server.Game;

/// <summary>Ends a request: nothing that it changed is kept, and the player is told why.</summary>
sealed class Refusal(Code code, string detail = "") : Exception(Describe(code) + (detail == "" ? "" : ": " + detail))
{
    public Code Code => code;

    /// <summary>For the player.</summary>
    public string Info => Describe(code);

    /// <summary>[code, [type, text for the player, text for the log]]; the type 1 shows a short tip, 4 signs out.</summary>
    public object?[] Answer => [(int)code, new object[] { code is Code.NotSignedIn ? 4 : 1, Info, Message }];

    static string Describe(Code code) =>
        typeof(Code).GetField(code.ToString())?.GetCustomAttribute<DescriptionAttribute>()?.Description ?? code.ToString();
}
