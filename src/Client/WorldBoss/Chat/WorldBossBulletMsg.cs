namespace GameUI;

/// <summary>Marks where the comments of the boss fight fly.</summary>
public sealed class WorldBossBulletMsg : Component;
