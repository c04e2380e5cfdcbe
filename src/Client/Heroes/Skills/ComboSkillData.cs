namespace GameClient;

/// <summary>A combo: a set of heroes who get a bonus together. Other heroes do not benefit.</summary>
public class ComboSkillData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly ComboSkillType Type = (ComboSkillType)reader.GetValue<int>("ComboType");
    public readonly SkillData Skill = Client.Skill[reader.GetValue<int>("SkillID")]!;

    /// <summary>The ids of the hero kinds.</summary>
    public readonly List<int> ComboHeros = [.. reader.GetNumbered("Hero{0}_ID", 5).Select(hero => hero.Value)];

    public int MinLevel => 1;

    /// <summary>The sum of the heroes' initial stars.</summary>
    public int Level => ComboHeros.Sum(id => Client.Hero.GetBaseData(id)!.InitRank);

    public bool CheckHero(int heroId) => ComboHeros.Contains(heroId);
    public bool CheckHero(HeroInfo? hero) => hero != null && CheckHero(hero.Data.Data.ID);

    /// <summary>Returns one hero of each required kind, or null if a kind is missing.</summary>
    public List<HeroInfo>? CheckHeros(List<HeroInfo?> heros)
    {
        var found = new List<HeroInfo>();
        foreach (var id in ComboHeros.Distinct())
        {
            if (heros.Find(hero => hero?.Data.Data.ID == id) is not { } member)
                return null;
            found.Add(member);
        }
        return found;
    }

    /// <summary>All forms of each of its heroes.</summary>
    public List<List<HeroData>> GetHeroDatas() => ComboHeros.ConvertAll(Client.Hero.GetHeroDatas);

    public string GetDescription() => SkillData.FillIn(Skill.Description, Skill.GetEffectParamCount(1),
        i => Skill.GetEffectParam(i, Level, 1)?.ToString() ?? "");
}
