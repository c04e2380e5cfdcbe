namespace GameClient;

public sealed class SignInCountChecker : TaskChecker
{
    /// <summary>The total is unknown until the first refresh after the login.</summary>
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Player_SignIn, EventEnum.System_RefreshSignIn];

    public override int TaskProgress => Client.SignIn.TotalSignInCount;
}
