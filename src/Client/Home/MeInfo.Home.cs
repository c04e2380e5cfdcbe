namespace GameClient;

public partial class MeInfo
{
    /// <summary>Null until the player has founded one.</summary>
    public HomeInfo? Home { get; internal set; }
}
