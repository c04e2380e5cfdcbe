/*
 * Holds a spawn radius, 4 unless it is set otherwise.
 */
namespace Game;

public class RoadLineSpawn : Component
{
    public float spawnRadius = 4;
}
