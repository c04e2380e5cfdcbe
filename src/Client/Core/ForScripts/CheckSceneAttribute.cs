namespace Tz4;

/// <summary>A text that names a scene.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CheckSceneAttribute : Attribute;
