namespace Tz4;

/// <summary>A property that designers set like a field.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ExposePropertyAttribute : Attribute;
