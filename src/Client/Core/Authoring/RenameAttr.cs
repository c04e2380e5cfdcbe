namespace GameClient;

/// <summary>What designers call a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RenameAttr(string showName) : Attribute
{
    public string showName { get; } = showName;
    public Color color = Color.White;
}
