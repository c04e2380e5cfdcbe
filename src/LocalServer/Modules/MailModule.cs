using Server.Game;

namespace Server.Modules;

sealed class MailModule : Module
{
    /// <summary>[is there a new letter, how many].</summary>
    public object?[] CheckNewMail() => [false, 0];
}
