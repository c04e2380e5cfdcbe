namespace GameClient;

public class ModNetwork : ClientModule
{
    /// <summary>The chosen server.</summary>
    public ServerInfo? NowServer { get; internal set; }
}
