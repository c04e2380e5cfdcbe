namespace GameClient;

public class ModSystem : ClientModule
{
    /// <summary>The server's clock, in seconds since 1970.</summary>
    public long NowTimeStamp => DateTimeOffset.UtcNow.ToUnixTimeSeconds();
}
