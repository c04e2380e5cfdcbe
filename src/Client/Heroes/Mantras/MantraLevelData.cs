namespace GameClient;

/// <summary>One level of a mantra, and the same level of a mantra's buff.</summary>
public class MantraLevelData(SqliteDataReader reader)
{
    public readonly int Level = reader.GetValue<int>("Level");

    /// <summary>The total experience at which a mantra leaves this level.</summary>
    public readonly int MantraExp = reader.GetValue<int>("MantraExp");

    /// <summary>The soul stones that raise a buff from this level to the next.</summary>
    public readonly int BuffLevel = reader.GetValue<int>("BuffLevel");

    /// <summary>The gems that a mantra costs when it leaves this level.</summary>
    public readonly int GemCost = reader.GetValue<int>("GemCost");

    /// <summary>The soul stones that a buff of this level returns when its hero is dismantled.</summary>
    public readonly int SoulStoneConvert = reader.GetValue<int>("SoulStoneConvert");
}
