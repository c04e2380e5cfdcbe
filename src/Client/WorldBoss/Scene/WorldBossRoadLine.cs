namespace Game;

/// <summary>Where the boss and the players stand, and where the camera looks.</summary>
public class WorldBossRoadLine : Singleton<WorldBossRoadLine>
{
    public Place BossSpawnPoint;
    public WorldBossPlayerSpawns PlayerSpawnPoint;
    public Place CameraTarget;

    /// <summary>The boss is as large as its spawn point.</summary>
    public void CreateBoss(EnemyDef enemyDef)
    {
        FakeWorldBoss.Create(BossSpawnPoint.Position, BossSpawnPoint.Rotation, enemyDef);
        GameModeFakeWorldBoss.Ins!.Boss!.transform.LocalScale = BossSpawnPoint.LocalScale;
    }
}
