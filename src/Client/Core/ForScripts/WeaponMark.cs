namespace GameClient;

/// <summary>Marks the part of a figure that is its weapon.</summary>
public sealed class WeaponMark : Component;
