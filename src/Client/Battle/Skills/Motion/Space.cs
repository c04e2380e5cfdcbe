namespace Game;

/// <summary>The axes in which something moves.</summary>
public enum Space { World, Self }
