namespace GameClient;

/// <summary>The platform features that both kinds of sign-in share: the role report, quitting and the home view.</summary>
public abstract class LoginListener : Component
{
    /// <inheritdoc cref="ILoginListener.OnQuit"/>
    public virtual void OnQuit(Action<bool>? onDone)
    {
        var offered = SDKManager.IsSupport("Quit");
        if (offered)
            SDKManager.Quit();
        onDone?.Invoke(offered);
    }

    public void OnHome()
    {
        if (SDKManager.IsSupport("Home"))
            SDKManager.Home();
    }

    /// <inheritdoc cref="ILoginListener.OnLoginServer"/>
    public void OnLoginServer(int type)
    {
        var me = Client.Me;
        if (!SDKManager.IsSupport("OnLoginServer") || Client.Network.NowServer is not { } server || me.PlayerID == "")
            return;
        SDKManager.OnLoginServer(new JObject
        {
            ["Type"] = type,
            ["Server_Id"] = server.UUID,
            ["Server_Name"] = server.Name,
            ["Open_Id"] = Client.Login.Info.OpenUID,
            ["Role_Id"] = me.PlayerID,
            ["Role_Name"] = Known(me.Nickname),
            ["Role_Level"] = $"{me.Level.Level}",
            ["Role_Balance"] = $"{me.Gem.Amount}",
            ["Role_VIP"] = $"{me.VIPLevel.Level}",
            ["Role_Guild"] = Known(me.Guild?.Name),
            ["Role_CreateTime"] = me.CreateAt,
            ["Role_Power"] = me.GetTotalBattlePower(),
        }.ToString());
    }

    static string Known(string? name) => string.IsNullOrEmpty(name) ? "无" : name;
}
