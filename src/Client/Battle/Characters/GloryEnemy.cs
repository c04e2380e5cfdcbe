namespace Game;

/// <summary>A hero of an opposing team whose members fight one after the other.</summary>
public class GloryEnemy : Opponent
{
    public static readonly GloryEnemy?[] gloryEnmey = new GloryEnemy?[3];

    private protected override CharacterKind ComesAs => CharacterKind.Enemy;
    private protected override CharacterKind DiesAs => CharacterKind.GloryEnemy;

    /// <summary>His bar has room for his name and for how many he has beaten.</summary>
    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity) =>
        c.ShowLife(heroInfo, GameObjectManager.Ins.greatLifeHUDPrefab, HUDProgressBase.LightRed);

    /// <summary>Sorts the caller's array and spawns its first hero. If the team is empty, the player wins at once.</summary>
    public static List<GloryEnemy> SpawnArenEnemy(Place spawnPoint, EnemyDef[]? enemyDefs, bool checkHP)
    {
        if (enemyDefs is not { Length: > 0 })
        {
            GameManager.ins.GameWin(null);
            return [];
        }
        SortHeros(ref enemyDefs!);
        var enemy = CreateGloryEnemy(spawnPoint.Position, spawnPoint.Rotation, enemyDefs[0]);
        enemy.Enter(0);
        gloryEnmey[0] = enemy;
        return [enemy];
    }

    public static GloryEnemy CreateGloryEnemy(Vector3 pos, Quaternion rot, EnemyDef enemyDef) => Create(pos, rot, enemyDef, SetPrefabToGloryEnemy);

    public static GloryEnemy SetPrefabToGloryEnemy(SceneObject g)
    {
        var enemy = g.Add<GloryEnemy>();
        enemy.JoinFight(new GloryEnemyAI(enemy.characterAi, enemy));
        return enemy;
    }

    public static void SortHeros(ref EnemyDef?[] enemyDefs) => Sort(enemyDefs);
    public static void SwapEnemyPosition(int i, int j, EnemyDef?[] enemyDefs) => Swap(i, j, enemyDefs);
}
