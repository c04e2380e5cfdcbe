namespace Game;

/// <summary>A hero of an opposing team whose members all fight at once.</summary>
public class ArenaEnemy : Opponent
{
    /// <summary>Indexed by slot in the sorted team. Destroyed opponents of earlier fights remain in the array.</summary>
    public static readonly ArenaEnemy?[] arenaEnemies = new ArenaEnemy?[6];

    private protected override CharacterKind ComesAs => CharacterKind.ArenaEnemy;
    private protected override CharacterKind DiesAs => CharacterKind.ArenaEnemy;

    /// <summary>Spawns the whole team. If it is empty, the player wins at once.</summary>
    /// <param name="checkHP">Leaves out those who have no life left from earlier fights.</param>
    public static List<ArenaEnemy> SpawnArenEnemy(Place spawnPoint, EnemyDef[]? enemyDefs, bool checkHP)
    {
        var spawned = new List<ArenaEnemy>();
        if (enemyDefs is not { Length: > 0 })
        {
            GameManager.ins.GameWin(null);
            return spawned;
        }
        List<EnemyDef?> team = [.. enemyDefs];
        SortHeros(ref team);
        for (var i = 0; i < team.Count; i++)
        {
            if (checkHP && team[i]!.HeroInfo!.ConquestEnemyLife <= 0)
                continue;
            var enemy = CreateArenaEnemy(Hero.GetPositionByType(spawnPoint, i), spawnPoint.Rotation, team[i]!);
            enemy.Enter(i);
            arenaEnemies[i] = enemy;
            spawned.Add(enemy);
        }
        return spawned;
    }

    public static ArenaEnemy CreateArenaEnemy(Vector3 pos, Quaternion rot, EnemyDef enemyDef) => Create(pos, rot, enemyDef, SetPrefabToArenaEnemy);

    public static ArenaEnemy SetPrefabToArenaEnemy(SceneObject g)
    {
        var enemy = g.Add<ArenaEnemy>();
        enemy.JoinFight(new ArenaEnemyAI(enemy.characterAi, enemy));
        return enemy;
    }

    public static void SortHeros(ref List<EnemyDef?> enemyDefs) => Sort(enemyDefs);
    public static void SwapEnemyPosition(int i, int j, List<EnemyDef?> enemyDefs) => Swap(i, j, enemyDefs);
}
