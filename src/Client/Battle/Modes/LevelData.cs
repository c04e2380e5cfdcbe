namespace GameClient;

/// <summary>The enemies of a map, reused by each fight on it.</summary>
public class LevelData
{
    /// <summary>The road of the scene to use; only for PvP fights.</summary>
    public int RoadLine;
    public EnemyGroup[] EnemyGroups = [];

    public LevelData() { }
    public LevelData(LevelData data) => (RoadLine, EnemyGroups) = (data.RoadLine, Array.ConvertAll(data.EnemyGroups, group => new EnemyGroup(group)));
    public LevelData(JObject json) => EnemyGroups = json["EnemyGroups"].AsArray().ToArray(group => new EnemyGroup(group.AsObject()));

    /// <summary>Leaves out <see cref="RoadLine"/>.</summary>
    public JObject ToJson() => new() { ["EnemyGroups"] = JArray.From(EnemyGroups, group => group.ToJson()) };

    /// <summary>Clears the per-fight state.</summary>
    public void Release()
    {
        foreach (var group in EnemyGroups)
        {
            foreach (var enemy in group.Enemys)
                (enemy.HeroInfo, enemy.Rewards) = (null, null);
            group.Team = null;
            group.Finished = false;
        }
    }
}
