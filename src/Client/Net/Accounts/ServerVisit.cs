namespace GameClient;

/// <summary>What the platform is told about a player on a server.</summary>
public static class ServerVisit
{
    public const int Entered = 0;
    public const int MadeRole = 1;
    public const int ReachedLevel = 2;
    public const int Quits = 3;
}
