using Server.Game;

namespace Server.Modules;

sealed class SignInModule : Module
{
    /// <summary>The month's list, when the client holds another one.</summary>
    public object?[] GetData(int version, int year, int month) => [];
}
