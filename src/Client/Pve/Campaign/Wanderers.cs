namespace GameClient;

/// <summary>
/// Demons of isles that the heroes have freed before. In the waves of the idle fight they take turns with those who live here, so that a stage has
/// more than its three kinds. Each is exactly as strong as the one whose place he takes.
/// </summary>
class Wanderers
{
    /// <summary>From how many other isles they come.</summary>
    const int Isles = 2;

    /// <summary>Each kind of the stage with its equals. Who has been away longest is the first.</summary>
    readonly Dictionary<EnemyDef, Queue<EnemyDef>> equals = [];

    /// <summary>Each stage is visited from other isles, and those of the first isle from none.</summary>
    public Wanderers(CampaignInfo stage)
    {
        if (stage.Data.Chapter is not { Index: > 0 } isle)
            return;
        // The tables list the kinds of each isle in the same order: the nimble one, the one who strikes from afar, the strong one.
        var own = stage.Data.GetEnemyList(isBoss: false);
        foreach (var enemy in own)
            equals[enemy] = new([enemy]);
        for (var i = 0; i < Math.Min(Isles, isle.Index); i++)
            if (Client.Campaign.GetChapter(isle.CampaignType, isle.Index - 1 - (stage.Data.Index + i) % isle.Index)?.FirstCampaign is { } home)
                foreach (var (enemy, other) in own.Zip(home.Data.GetEnemyList(isBoss: false)))
                {
                    var guest = new EnemyDef(enemy) { ID = other.ID };
                    guest.HeroInfo = stage.NewEnemy(guest);
                    equals[enemy].Enqueue(guest);
                }
        // Each kind begins with another isle, so that those who live here are seldom all away.
        for (var i = 0; i < own.Count; i++)
            for (var turn = 0; turn < i; turn++)
                TakeTurn(own[i]);
    }

    public IEnumerable<string> Prefabs => equals.Values.SelectMany(static kinds => kinds).Select(static enemy => enemy.HeroData.Data.Prefab);

    /// <summary>All of one kind stay or are replaced together.</summary>
    public EnemyDef[] Join(List<EnemyDef> wave)
    {
        var players = wave.Distinct().ToDictionary(static enemy => enemy, TakeTurn);
        return [.. wave.Select(enemy => players[enemy])];
    }

    EnemyDef TakeTurn(EnemyDef enemy)
    {
        if (!equals.TryGetValue(enemy, out var kinds))
            return enemy;
        var next = kinds.Dequeue();
        kinds.Enqueue(next);
        return next;
    }
}
