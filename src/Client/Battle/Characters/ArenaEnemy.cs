namespace Game;

/// <summary>A hero of another player's team, all of which fight at once.</summary>
public class ArenaEnemy : CharacterCom
{
    /// <summary>By slot in the sorted team. Those of earlier fights stay in it, destroyed.</summary>
    public static readonly ArenaEnemy?[] arenaEnemies = new ArenaEnemy?[6];

    public int index;

    /// <summary>An empty team loses at once.</summary>
    public static List<ArenaEnemy> SpawnArenEnemy(Place spawnPoint, EnemyDef[]? enemyDefs, bool checkHP) => throw new NotImplementedException();
    public static ArenaEnemy CreateArenaEnemy(Vector3 pos, Quaternion rot, EnemyDef enemyDef) => throw new NotImplementedException();
    public static ArenaEnemy SetPrefabToArenaEnemy(SceneObject g) => throw new NotImplementedException();
    public static void SortHeros(ref List<EnemyDef?> enemyDefs) => throw new NotImplementedException();
    public static void SwapEnemyPosition(int i, int j, List<EnemyDef?> enemyDefs) => throw new NotImplementedException();
}
