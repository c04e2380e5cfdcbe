namespace GameClient;

/// <summary>Summons a hero once the player has enough.</summary>
public class SoulStone(SqliteDataReader reader) : ItemData(reader)
{
    public BaseHeroData? Hero;

    public override string GetDescription() => Hero?.Story ?? Description;
}
