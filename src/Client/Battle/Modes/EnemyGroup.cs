namespace GameClient;

/// <summary>A group of enemies in a level.</summary>
public class EnemyGroup
{
    /// <summary>The camera's yaw for this group's fight.</summary>
    public float Camera;
    public Vector3 CameraPosition;

    public EnemyDef[] Enemys = [];

    /// <summary>The enemies of each batch; a batch may be empty.</summary>
    public readonly List<List<EnemyDef>> EnemyList = [];

    /// <summary>The opponent's team in PvP fights.</summary>
    public TeamInfo? Team;

    public bool Finished;

    public EnemyGroup() { }

    public EnemyGroup(EnemyGroup data)
    {
        Team = data.Team;
        Enemys = Array.ConvertAll(data.Enemys, static enemy =>
        {
            Log.Info($"HeroInfo:{enemy.HeroInfo}");
            return new EnemyDef(enemy);
        });
        SetBatch(Enemys);
    }

    public EnemyGroup(JObject json)
    {
        Enemys = json["Enemys"].AsArray().ToArray(enemy => new EnemyDef(enemy.AsObject()));
        SetBatch(Enemys);
    }

    public void SetBatch(EnemyDef[] enemys)
    {
        if (enemys.Length == 0)
            return;
        for (var batch = enemys.Max(enemy => enemy.AppearBatch); batch >= 0; batch--)
            EnemyList.Add([]);
        foreach (var enemy in enemys)
            EnemyList[enemy.AppearBatch].Add(enemy);
    }

    public JObject ToJson() => new() { ["Enemys"] = JArray.From(Enemys, enemy => enemy.ToJson()) };
}
