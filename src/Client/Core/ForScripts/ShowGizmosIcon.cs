namespace GameClient;

/// <summary>Marks an object that can't be seen but should be found by designers.</summary>
public sealed class ShowGizmosIcon : Component;
