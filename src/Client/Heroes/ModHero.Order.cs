namespace GameClient;

public partial class ModHero
{
    /// <summary>The strongest first.</summary>
    public static int CampareHeroInfo(HeroInfo lhs, HeroInfo rhs) => PowerKey(lhs).CompareTo(PowerKey(rhs));

    /// <summary>The campaign team first, then the strongest.</summary>
    public static int CampareHeroHooking(HeroInfo lhs, HeroInfo rhs) =>
        lhs.IsInHook == rhs.IsInHook ? CampareHeroInfo(lhs, rhs) : lhs.IsInHook ? -1 : 1;

    /// <summary>The hero closest to its next star first.</summary>
    public static int FuseMatCampareHeroInfo(HeroInfo lhs, HeroInfo rhs) =>
        FuseKey(lhs, lhs.GetFuseProgress).CompareTo(FuseKey(rhs, rhs.GetFuseProgress));

    static (int, int, int, int, int, int) PowerKey(HeroInfo hero) =>
        (-hero.BattlePoint, -hero.Rank.Rank, -hero.Rating.Rating, -hero.Level.Level, -hero.Level.Exp, hero.Data.ID);

    static (float, int, int, int, int, int) FuseKey(HeroInfo hero, float progress) =>
        (-progress, -hero.Data.Data.InitRank, -hero.Rank.Rank, -hero.Rating.Rating, hero.Level.Level, hero.Level.Exp);

    /// <summary>Sorts the list in place, the campaign team first, and returns it.</summary>
    public static List<HeroInfo> SortHeroInfo(List<HeroInfo> list)
    {
        list.Sort(CampareHeroHooking);
        return list;
    }

    /// <summary>Moves the owned heroes to the front in their usual order; the others keep theirs.</summary>
    public static List<HeroData> SortHeroData(List<HeroData> list, bool canUnlockFirst)
    {
        var owned = SortHeroInfo([.. list.Select(hero => hero.MyInfo).OfType<HeroInfo>()]);
        list.RemoveAll(hero => hero.MyInfo != null);
        list.InsertRange(0, owned.Select(hero => hero.Data));
        return list;
    }
}
