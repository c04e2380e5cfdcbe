namespace GameUI;

/// <summary>Signs in with an account of the platform or of the publisher, or as a guest where the platform allows it.</summary>
public class SDKLoginUI : LoadUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_SDKLogin, [UIItemName.LOAD_HOMEPAGE, "UI/Load/SDKLogin"]);

    public SceneObject goAccountLogin;
    public SceneObject goVistorLogin;
    public Text txtAccountLogin;

    /// <summary>The parent object is the frame; hide the parent to hide both.</summary>
    public Text txtTip;

    public static void Show() => UI.Load.ShowUI<SDKLoginUI>(ThisInfo);

    public override void SetData()
    {
        var (config, account) = (Client.Config, Client.Login.Info.Account);
        var takesGuests = SDKManager.IsSupport("VistorLogin");
        var tip = config.GetValue("AccountLoginTip", "");
        goVistorLogin.Active = takesGuests;
        txtAccountLogin.Value = config.GetValue("AccountLoginLabel", "账号登陆");
        txtTip.Value = tip;
        txtTip.Place.Parent!.Object.Active = tip != "";
        if (!takesGuests)
            goAccountLogin.Place.LocalPosition = goAccountLogin.Place.LocalPosition with { X = 0 };

        if (Client.Login.IsLogout || takesGuests && account == "")
            return;
        if (takesGuests && account.Contains("游客"))
            VistorLogin();
        else
            AccountLogin();
    }

    public void VistorLogin() => Client.Login.QuickLogin();

    public void AccountLogin()
    {
        if (Client.Config.IsQeldPassEnable)
        {
            QeldPassUI.Show();
            return;
        }
        Client.Network.ShowWaiting();
        SDKManager.Login();
    }
}
