namespace GameClient;

public static class HeroInfoListExt
{
    /// <summary>One list for each career name, keyed by the first career of that name.</summary>
    public static Dictionary<CareerData, List<HeroInfo>> SplitByCareer(this List<HeroInfo> heroList) => Client.Hero.GetAllCareers()
        .DistinctBy(career => career.Name)
        .ToDictionary(career => career, career => heroList.FindAll(hero => hero.Data.Data.Career.Name == career.Name));
}
