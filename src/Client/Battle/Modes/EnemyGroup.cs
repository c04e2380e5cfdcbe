namespace GameClient;

/// <summary>Enemies of a level who belong together.</summary>
public class EnemyGroup
{
    /// <summary>From where the camera looks at their fight: its turn about the upright axis, and its place.</summary>
    public float Camera;
    public Vector3 CameraPosition;

    public EnemyDef[] Enemys = [];

    /// <summary>Those of each batch; some may be empty.</summary>
    public readonly List<List<EnemyDef>> EnemyList = [];

    /// <summary>The other player's, in fights between players.</summary>
    public TeamInfo? Team;

    /// <summary>For the mode of the fight.</summary>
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
