namespace Game;

/// <summary>One of the roads that can be defended. The heroes start at its position.</summary>
public class DefenseRoadLine : Component
{
    public float spawnRadius = 10;

    /// <summary>The index of the current wave; -1 before the first.</summary>
    public int CurrentArea = -1;
}
