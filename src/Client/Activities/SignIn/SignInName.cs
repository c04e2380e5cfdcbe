/*
 * Links the sign-in module's function and notify mark to an entry that opens SignInDialog.
 */
namespace GameUI;

public sealed class SignInName : FunctionName
{
    public override SystemFunc? GetSystemFunc() => Client.SignIn.GetFunc();
    public override NotifyMark? GetNotifyMark() => Client.SignIn.NotifyMark;

    public void Show() => SignInDialog.Show();
}
