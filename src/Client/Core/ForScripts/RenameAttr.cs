namespace GameClient;

/// <summary>Gives a field the name that designers see.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RenameAttr(string showName) : Attribute
{
    public string showName { get; } = showName;
    public Color color = Color.White;
}
