/*
 * Splits the servers into sections and shows one section at a time. Show queries the gate and
 * opens the screen only on success; SetData fills both lists. Section buttons reach the screen
 * through instance and switch sections with SetServerListData.
 */
namespace GameUI;

/// <summary>The player chooses a server, from sections of ten with the newest first.</summary>
public class ServerList : LoadUI
{
    public const int ShowCount = 10;

    public static BaseUIInfo ThisInfo = new(UIType.Load_SelectServer, [UIItemName.LOAD_HOMEPAGE, "UI/Load/SelectServer"]);
    public static ServerList instance;

    public LoopListContent lopSections;
    public LoopListContent lopServers;
    public ServerItem lastServer;
    public SceneObject listPos;
    public SceneObject noServer;

    /// <summary>The section that is shown.</summary>
    public List<ServerInfo> nowSection = [];

    /// <summary>Opens with the gate's newest list.</summary>
    public static void Show() => Client.Network.QueryServer(success =>
    {
        if (success)
            UI.Load.ShowUI<ServerList>(ThisInfo);
    });

    protected override void OnCreated() => instance = this;

    public override void SetData()
    {
        var servers = Client.Network.ServerList;
        lastServer.SetServerItemData(Client.Network.LastServer);
        listPos.Active = servers.Count > 0;
        noServer.Active = servers.Count == 0;
        if (servers.Count == 0)
            return;
        // With 23 servers the chunks hold 10, 10 and 3; reversing puts the last 3 in front, while
        // the order inside each section stays.
        List<List<ServerInfo>> sections = [.. servers.Chunk(ShowCount).Select(section => section.ToList()).Reverse()];
        SetServerListData(sections[0]);
        lopSections.setData(sections);
    }

    public void SetServerListData(List<ServerInfo> list)
    {
        // ServerSectionItem compares this reference with its own, so pass the section's list
        // itself, not a copy.
        nowSection = list;
        lopServers.setData(list);
    }

    public void ShowEnterServer() => EnterServer.Show();
}
