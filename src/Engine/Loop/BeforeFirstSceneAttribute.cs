namespace Engine;

/// <summary>A static method without parameters that runs once, before the first scene object exists.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeforeFirstSceneAttribute : Attribute;
