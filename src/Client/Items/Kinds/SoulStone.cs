namespace GameClient;

/// <summary>Calls a hero, once there are enough.</summary>
public class SoulStone(SqliteDataReader reader) : ItemData(reader)
{
    public BaseHeroData? Hero;

    public override string GetDescription() => Hero?.Story ?? Description;
}
