namespace Game;

/// <summary>An enemy of a map's level.</summary>
public class Enemy : CharacterCom
{
    /// <summary>Those that live.</summary>
    public static readonly List<Enemy> enemies = [];

    public EnemyDef? enemyDef;
    public Vector3 spawnPosition;

    /// <summary>It stays hidden until the caller shows it.</summary>
    public static Enemy? CreateEnemy(Vector3 pos, Quaternion rot, EnemyDef enemyDef) => throw new NotImplementedException();
    public static Enemy SetPrefabToEnemy(SceneObject g) => throw new NotImplementedException();

    public void ActiveSelf() => Object.Active = true;
    public void OnBattlePreparationEnter() => throw new NotImplementedException();
}
