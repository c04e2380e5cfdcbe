namespace GameClient;

/// <summary>The next wave of a stage.</summary>
public class CampaignWaveInfo(CampaignInfo campaignInfo)
{
    /// <summary>
    /// The usual waves in the order in which they come: how many there are of each kind that the tables list for a stage, the nimble one, the one who
    /// strikes from afar and the strong one: a leader and his band, two great ones, many little ones, and so on.
    /// </summary>
    static readonly int[][] bands =
    [
        [4, 0, 1],
        [0, 0, 2],
        [3, 2, 0],
        [1, 2, 2],
        [2, 2, 1],
    ];

    public bool IsWin;
    public bool IsFightBoss;

    int turn = RandomStream.Rules.Range(0, bands.Length);

    /// <summary>The same enemy may appear several times.</summary>
    public readonly List<EnemyDef> WaveEnemyDefs = [];

    public void InitInfo(bool isFightBoss)
    {
        IsFightBoss = isFightBoss;
        SetWaveEnemy();
    }

    /// <summary>Picks the boss or the next band; at the very start of the campaign only one enemy.</summary>
    public void SetWaveEnemy()
    {
        WaveEnemyDefs.Clear();
        var candidates = new List<EnemyDef>();
        foreach (var group in campaignInfo.LevelData!.EnemyGroups)
            foreach (var enemy in group.Enemys)
                if (enemy.BossType != BossType.Normal == IsFightBoss)
                    candidates.Add(enemy);
        if (candidates.Count == 0)
            return;
        if (IsFightBoss)
        {
            WaveEnemyDefs.Add(candidates[RandomStream.Rules.Range(0, candidates.Count)]);
            return;
        }
        turn++;
        if (campaignInfo.Data is { Index: 0, Chapter.Index: 0 })
        {
            WaveEnemyDefs.Add(candidates[turn % candidates.Count]);
            return;
        }
        var band = bands[turn % bands.Length];
        for (var kind = 0; kind < band.Length; kind++)
            for (var i = 0; i < band[kind]; i++)
                WaveEnemyDefs.Add(candidates[kind % candidates.Count]);
    }
}
