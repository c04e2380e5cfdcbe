namespace GameClient;

/// <summary>
/// Demons of an isle that the heroes have freed before. In the waves of the idle fight they now and then take the places of those who live here, so
/// that a stage has more than its three kinds. Each is exactly as strong as the one whose place he takes.
/// </summary>
class Wanderers
{
    /// <summary>One of so many comes from the other isle.</summary>
    const int Rarity = 3;

    readonly Dictionary<EnemyDef, EnemyDef> inPlaceOf = [];

    /// <summary>Each stage is visited from another isle, and those of the first isle from none.</summary>
    public Wanderers(CampaignInfo stage)
    {
        if (stage.Data.Chapter is not { Index: > 0 } isle
            || Client.Campaign.GetChapter(isle.CampaignType, isle.Index - 1 - stage.Data.Index % isle.Index)?.FirstCampaign is not { } home)
            return;
        // The tables list the kinds of each isle in the same order: the nimble one, the one who strikes from afar, the strong one.
        foreach (var (own, other) in stage.Data.GetEnemyList(isBoss: false).Zip(home.Data.GetEnemyList(isBoss: false)))
        {
            var guest = new EnemyDef(own) { ID = other.ID };
            guest.HeroInfo = stage.NewEnemy(guest);
            inPlaceOf[own] = guest;
        }
    }

    public IEnumerable<string> Prefabs => inPlaceOf.Values.Select(static guest => guest.HeroData.Data.Prefab);

    /// <summary>All of one kind stay or are replaced together.</summary>
    public EnemyDef[] Join(List<EnemyDef> wave)
    {
        var replaced = wave.Distinct().Where(enemy => inPlaceOf.ContainsKey(enemy) && RandomStream.Rules.Range(0, Rarity) == 0).ToHashSet();
        return [.. wave.Select(enemy => replaced.Contains(enemy) ? inPlaceOf[enemy] : enemy)];
    }
}
