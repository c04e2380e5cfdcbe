namespace GameClient;

/// <summary>An enumeration of which several values may be set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagAttribute(string enumName = "") : Attribute
{
    public string enumName { get; } = enumName;
}
