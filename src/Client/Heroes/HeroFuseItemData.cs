namespace GameClient;

/// <summary>Two kinds of heroes that belong together, for scripts.</summary>
public class HeroFuseItemData(SqliteDataReader reader)
{
    public readonly int HeroID = reader.GetValue<int>("HeroID");
    public readonly int TargetHeroID = reader.GetValue<int>("TargetHeroID");
}
