namespace GameClient;

/// <summary>The next wave of a stage.</summary>
public class CampaignWaveInfo(CampaignInfo campaignInfo)
{
    /// <summary>The least number of enemies in a usual wave, and how many numbers there are.</summary>
    const int Fewest = 3, Counts = 3;

    public bool IsWin;
    public bool IsFightBoss;

    int count = RandomStream.Rules.Range(Fewest, Fewest + Counts);

    /// <summary>Who led the last wave.</summary>
    EnemyDef? leader;

    /// <summary>The same enemy may appear twice.</summary>
    public readonly List<EnemyDef> WaveEnemyDefs = [];

    public void InitInfo(bool isFightBoss)
    {
        IsFightBoss = isFightBoss;
        SetWaveEnemy();
    }

    /// <summary>
    /// Picks the boss or three to five other enemies, never as many as before; at the very start of the campaign it picks only one. They come in
    /// pairs behind another leader each time, and the last leader's kind only if there is room. So the few kinds of a stage make waves that differ.
    /// </summary>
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
        count = Fewest + (count - Fewest + RandomStream.Rules.Range(1, Counts)) % Counts;
        var size = IsFightBoss || campaignInfo.Data is { Index: 0, Chapter.Index: 0 } ? 1 : count;
        candidates.Shuffle();
        if (!IsFightBoss && candidates.Remove(leader!))
            candidates.Add(leader!);
        for (var i = 0; i < Math.Min(size, 2 * candidates.Count); i++)
            WaveEnemyDefs.Add(candidates[i / 2]);
        if (!IsFightBoss)
            leader = candidates[0];
    }
}
