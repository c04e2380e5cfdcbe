namespace Game;

/// <summary>Where the two sides enter a scene in which players' teams fight.</summary>
public class ArenaSpawn : Singleton<ArenaSpawn>
{
    public Place playerSpawn;
    public Place enemySpawn;
    /// <summary>The middle of the ground.</summary>
    public Place battleArea;
}
