namespace Game;

/// <summary>Follows the pointer over the ground.</summary>
public class RuneCircle : RuneBase;
