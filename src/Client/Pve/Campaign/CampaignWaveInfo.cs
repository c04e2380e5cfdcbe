namespace GameClient;

/// <summary>The next wave of a stage.</summary>
public class CampaignWaveInfo(CampaignInfo campaignInfo)
{
    public bool IsWin;
    public bool IsFightBoss;

    /// <summary>The same enemy may appear several times.</summary>
    public readonly List<EnemyDef> WaveEnemyDefs = [];

    public void InitInfo(bool isFightBoss)
    {
        IsFightBoss = isFightBoss;
        SetWaveEnemy();
    }

    /// <summary>Picks the boss or three to five other enemies; at the very start of the campaign it picks only one.</summary>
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
        var count = IsFightBoss ? 1 : RandomStream.Rules.Range(3, 6);
        if (campaignInfo.Data is { Index: 0, Chapter.Index: 0 })
            count = 1;
        for (; count > 0; count--)
            WaveEnemyDefs.Add(candidates[RandomStream.Rules.Range(0, candidates.Count)]);
    }
}
