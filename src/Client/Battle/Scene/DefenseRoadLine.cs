namespace Game;

/// <summary>One of the roads that can be defended. The heroes begin at its place.</summary>
public class DefenseRoadLine : Component
{
    public float spawnRadius = 10;

    /// <summary>Counts the waves; -1 before the first.</summary>
    public int CurrentArea = -1;
}
