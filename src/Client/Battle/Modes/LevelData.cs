namespace GameClient;

/// <summary>The enemies of a map. All its fights use the same ones, one after the other.</summary>
public class LevelData
{
    /// <summary>Which road of the scene; only in fights between players.</summary>
    public int RoadLine;
    public EnemyGroup[] EnemyGroups = [];

    public LevelData() { }
    public LevelData(LevelData data) => (RoadLine, EnemyGroups) = (data.RoadLine, Array.ConvertAll(data.EnemyGroups, group => new EnemyGroup(group)));
    public LevelData(JObject json) => EnemyGroups = json["EnemyGroups"].AsArray().ToArray(group => new EnemyGroup(group.AsObject()));

    /// <summary>Without <see cref="RoadLine"/>.</summary>
    public JObject ToJson() => new() { ["EnemyGroups"] = JArray.From(EnemyGroups, group => group.ToJson()) };

    /// <summary>Forgets what a fight has added, for the next one.</summary>
    public void Release()
    {
        foreach (var group in EnemyGroups)
        {
            foreach (var enemy in group.Enemys)
                (enemy.HeroInfo, enemy.Rewards) = (null, null);
            (group.Team, group.Finished) = (null, false);
        }
    }
}
