namespace GameClient;

/// <summary>What the heroes of a combo need for one of its levels.</summary>
public class ComboSkillLevelData(SqliteDataReader reader)
{
    public readonly int Level = reader.GetValue<int>("Level");
    public readonly int Exp = reader.GetValue<int>("Exp");
    public readonly int Rating = reader.GetValue<int>("Rating");
    public readonly int Rank = reader.GetValue<int>("Rank");

    public bool CanUpgrade(List<HeroData> heros) =>
        heros.TrueForAll(hero => hero.MyInfo is { } mine && mine.Rating >= Rating && mine.Rank >= Rank);
}
