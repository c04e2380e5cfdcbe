namespace Game;

/// <summary>
/// An area of a road. Heroes gather at its position facing its forward axis, its trigger detects who has arrived, and enemies appear
/// around its spawn points.
/// </summary>
public class RoadLineEnemys : Component
{
    /// <summary>Half a side of the square around a spawn point in which enemies are placed.</summary>
    public float spawnRadius = 4;

    /// <summary>Whether enemies spawn at <see cref="Height"/> above the area.</summary>
    public bool WithHeight;
    public float Height;
    public int ID = -1;

    public Place[] SpawnPoints = [];
    public SphereCollider AreanCollider;

    /// <summary>The most recently spawned wave.</summary>
    public List<Enemy> _enemySpawned { get; private set; } = [];
    public readonly List<Hero> ContainHeroes = [];

    public Action<Hero, RoadLineEnemys>? HeroEnter, HeroOut;

    protected override void OnCreated()
    {
        if (WithHeight)
            Height += Place.Position.Y;
    }

    /// <summary>Places a wave, hidden until the fight begins. The first boss changes places with the first enemy, and appears in the middle.</summary>
    public List<Enemy> SpawnEnemy(EnemyDef[] enemyDefs)
    {
        var boss = Array.FindIndex(enemyDefs, enemy => enemy.BossType != BossType.Normal);
        if (boss > 0)
            (enemyDefs[0], enemyDefs[boss]) = (enemyDefs[boss], enemyDefs[0]);
        _enemySpawned = [];
        foreach (var enemyDef in enemyDefs)
        {
            var point = RandomStream.Rules.Range(0, SpawnPoints.Length);
            var position = SpawnPoints[boss < 0 || _enemySpawned.Count > 0 ? point : SpawnPoints.Length / 2].Position;
            position.X += RandomStream.Rules.Range(-spawnRadius, spawnRadius);
            position.Z += RandomStream.Rules.Range(-spawnRadius, spawnRadius);
            var enemy = Enemy.CreateEnemy(position, Place.Rotation, enemyDef);
            if (!enemy)
                continue;
            if (enemyDef.IsSanta)
                enemy.characterControl.agent.Areas = BattleGround.Courts;
            if (WithHeight)
                enemy.transform.Position = position with { Y = Height };
            _enemySpawned.Add(enemy);
        }
        HeroReachPos();
        return _enemySpawned;
    }

    public void HeroReachPos()
    {
        foreach (var hero in Hero.HeroList)
            if (hero)
                hero.characterState.ProcessEvent(CharacterFSM.Event.Reach_position);
    }

    public void ClearContainHeroes() => ContainHeroes.Clear();
    public void CleanHeroList() { }

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Get<Hero>() is { } hero)
            HeroEnter?.Invoke(hero, this);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.Object.Get<Hero>() is { } hero)
            HeroOut?.Invoke(hero, this);
    }
}
