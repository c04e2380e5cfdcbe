namespace Engine;

/// <summary>The member gives null instead of a destroyed object, so <c>?.</c>, <c>??</c> and <c>is { }</c> are right for its value.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method)]
public sealed class NeverDestroyedAttribute : Attribute;
