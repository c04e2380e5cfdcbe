namespace GameClient;

public sealed class SignInCountChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Player_SignIn];

    // TODO(activities): Client.SignIn.TotalSignInCount
    public override int TaskProgress => 0;
}
