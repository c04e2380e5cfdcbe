namespace GameClient;

/// <summary>Names the members that are worth watching while the game runs.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WatchAttr(params string[] ws) : Attribute
{
    public string[] ws { get; } = ws;
}
