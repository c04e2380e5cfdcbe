namespace GameClient;

/// <summary>A pair of related hero kinds, used by scripts.</summary>
public class HeroFuseItemData(SqliteDataReader reader)
{
    public readonly int HeroID = reader.GetValue<int>("HeroID");
    public readonly int TargetHeroID = reader.GetValue<int>("TargetHeroID");
}
