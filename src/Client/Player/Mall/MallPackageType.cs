namespace GameClient;

/// <summary>What a package's buy limit counts.</summary>
public enum MallPackageType
{
    Normal,
    Daily,

    /// <summary>The purchases of all players of the server.</summary>
    Server,
}
