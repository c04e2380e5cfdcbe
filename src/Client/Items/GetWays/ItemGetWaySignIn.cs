using GameUI;

namespace GameClient;

public sealed class ItemGetWaySignIn() : FuncGetWay("SignIn")
{
    // TODO(activities): SignInDialog.Show(); when that dialog is open already, UI.Dialog.CloseUI() instead
    protected override void Open() => ScreenButton.Open("SignInDialog", "SignIn");
}
