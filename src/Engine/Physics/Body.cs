namespace Engine;

/// <summary>Marks the object to which the colliders below it belong.</summary>
public sealed class Body : Component;
