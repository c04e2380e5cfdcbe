using GameClient;

namespace GameUI;

/// <summary>The player chooses a server, from sections of ten with the newest first.</summary>
public class ServerList : LoadUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_SelectServer, [UIItemName.LOAD_HOMEPAGE, "UI/Load/SelectServer"]);

    /// <summary>Opens with the gate's newest list.</summary>
    public static void Show() => Client.Network.QueryServer(success =>
    {
        if (success)
            UI.Load.ShowUI<ServerList>(ThisInfo);
    });

    public void ShowEnterServer() => EnterServer.Show();
}
