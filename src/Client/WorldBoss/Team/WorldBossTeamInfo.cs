namespace GameClient;

/// <summary>A team of five slots, seen as groups of three.</summary>
public class WorldBossTeamInfo : TeamInfo
{
    const int Slots = 5;
    const int FirstCareer = 1;

    public static readonly int heroLimitPerGroup = 3;

    public WorldBossTeamInfo() => HerosLimit = Slots;

    public WorldBossTeamInfo(JObject json) : base(json) => HerosLimit = Slots;

    public WorldBossTeamInfo(TeamInfo other) : base(other) => HerosLimit = Slots;

    /// <summary>Empty slots are included.</summary>
    public List<List<HeroInfo?>> HeroGroups => [.. Heros.Chunk(heroLimitPerGroup).Select(group => group.ToList())];

    /// <summary>Sorts within each group: by career, then the strongest of the first career, and the shortest range of the others.</summary>
    public override void SortHeros()
    {
        if (!AutoArrange)
            return;
        for (var i = 0; i < Heros.Count; i++)
            for (var j = i + 1; j < Heros.Count && j / heroLimitPerGroup == i / heroLimitPerGroup; j++)
                if (Heros[i] is { } first && Heros[j] is { } second && GoesBefore(second, first))
                    SwapHeroPos(i, j);
    }

    static bool GoesBefore(HeroInfo one, HeroInfo other)
    {
        var data = one.Data.Data;
        var others = other.Data.Data;
        if (data.Career.ID != others.Career.ID)
            return data.Career.ID < others.Career.ID;
        return data.Career.ID == FirstCareer ? one.BattlePoint > other.BattlePoint : data.AttackRange < others.AttackRange;
    }
}
