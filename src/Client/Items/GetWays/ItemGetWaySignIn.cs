/*
 * Calls CloseUI when SignInDialog.instance is set, and shows the dialog otherwise.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWaySignIn() : FuncGetWay("SignIn")
{
    protected override void Open()
    {
        if (SignInDialog.instance)
            UI.Dialog.CloseUI();
        else
            SignInDialog.Show();
    }
}
