namespace GameClient;

public partial class ModHero
{
    /// <summary>Far more than any star asks for.</summary>
    const int MostBundles = 1000;

    readonly Dictionary<HeroInfo, List<ItemAmount>> heroRankSoulList = [];

    /// <summary>The heroes that can be given up for this hero's next star.</summary>
    public List<HeroInfo> GetCanFuseList(HeroInfo heroInfo)
    {
        var materials = Client.Me.GetMyHerosBy(heroInfo.Data.Data.ID);
        materials.RemoveAll(hero => hero == heroInfo || hero.Rank.Rank != heroInfo.Rank.Rank || hero.Rank.IsMaxRank || hero.IsDefaultHero);
        materials.Sort(CampareHeroInfo);
        return materials;
    }

    /// <summary>
    /// The bundles of common stones that can each stand in for a material hero. Selections compare bundles by identity, so a
    /// hero gets the same ones as long as the stones suffice for them.
    /// </summary>
    public List<ItemAmount> GetFuseSoulStoneList(HeroInfo heroInfo)
    {
        var stone = Client.Item.FindItemByType(ItemType.CommonStone)!;
        var size = heroInfo.RankSoulStoneAmount;
        var count = size > 0 ? Math.Min(stone.NowAmount / size, MostBundles) : 0;
        if (!heroRankSoulList.TryGetValue(heroInfo, out var bundles))
            heroRankSoulList[heroInfo] = bundles = [];
        bundles.RemoveAll(bundle => bundle.Amount != size);
        while (bundles.Count < count)
            bundles.Add(new(stone, size));
        bundles.RemoveRange(count, bundles.Count - count);
        return bundles;
    }

    /// <summary>The heroes that can gain a star; of those alike in kind, rank and progress only one.</summary>
    public List<HeroInfo> GetFuseList() => [.. Client.Me.UnSortMyHeros
        .Where(hero => hero.CanFuse)
        .Select(hero => (Hero: hero, Progress: hero.GetFuseProgress))
        .DistinctBy(entry => (entry.Hero.Data.Data.ID, entry.Hero.Rank.Rank, entry.Progress))
        .OrderBy(entry => FuseKey(entry.Hero, entry.Progress))
        .Select(entry => entry.Hero)];

    public bool HasSameFuseHero(List<HeroInfo> heros, HeroInfo info) => heros.Exists(hero =>
        hero.Rank.Rank == info.Rank.Rank && hero.Data.Data.ID == info.Data.Data.ID && hero.GetFuseProgress == info.GetFuseProgress);
}
