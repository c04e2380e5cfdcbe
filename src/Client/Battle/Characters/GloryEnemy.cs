namespace Game;

/// <summary>A hero of another player's team, which fight one after the other.</summary>
public class GloryEnemy : CharacterCom
{
    public static readonly GloryEnemy?[] gloryEnmey = new GloryEnemy?[3];

    public int index;

    /// <summary>Makes the first one; the array is sorted, so that the next can be taken in order. An empty team loses at once.</summary>
    public static List<GloryEnemy> SpawnArenEnemy(Place spawnPoint, EnemyDef[]? enemyDefs, bool checkHP) => throw new NotImplementedException();
    public static GloryEnemy CreateGloryEnemy(Vector3 pos, Quaternion rot, EnemyDef enemyDef) => throw new NotImplementedException();
    public static GloryEnemy SetPrefabToGloryEnemy(SceneObject g) => throw new NotImplementedException();
    public static void SortHeros(ref EnemyDef?[] enemyDefs) => throw new NotImplementedException();
    public static void SwapEnemyPosition(int i, int j, EnemyDef?[] enemyDefs) => throw new NotImplementedException();
}
