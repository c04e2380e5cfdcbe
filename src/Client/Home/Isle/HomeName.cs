/*
 * Leads from the city to the player's home, or to a naming dialog while Client.Me.Home is null.
 * The name goes through Found to ModHome.CreateHome, and success ends on the new home's board.
 */
namespace GameUI;

/// <summary>The home's entry in the city. A player without a home names it first.</summary>
public sealed class HomeName : FunctionName
{
    public override SystemFunc GetSystemFunc() => Client.Home.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Home.NotifyMark;

    public void Show() => Open();

    public static void Open()
    {
        if (!FuncLock.Pass(Client.Home.GetFunc(), isSilent: true))
            return;
        if (Client.Me.Home is { } home)
            HomeBoard.Show(home);
        else
            ChangeNameDialog.Show("", Found, "输入仙府名字，新建仙府", haveRandom: false, $"{Client.Me.Nickname}的仙府", HomeActions.LongestName);
    }

    static void Found(string name) => Client.Home.CreateHome(name, success =>
    {
        // After a failure the naming dialog stays open, because only the success path closes it.
        if (!success)
            return;
        UI.Dialog.CloseDialog(ChangeNameDialog.ThisInfo.Type);
        HomeBoard.Show();
    });
}
