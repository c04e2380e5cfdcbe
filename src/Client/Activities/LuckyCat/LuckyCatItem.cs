namespace GameClient;

/// <summary>The terms of one draw at the lucky cat.</summary>
public sealed class LuckyCatItem(SqliteDataReader reader)
{
    public readonly int NeedGem = reader.GetValue<int>("NeedGem");

    /// <summary>The most that the draw can give.</summary>
    public readonly int CanGetGem = reader.GetValue<int>("MaxGetGem");
    public readonly int NeedVip = reader.GetValue<int>("NeedVip");
}
