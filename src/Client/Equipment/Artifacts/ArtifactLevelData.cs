namespace GameClient;

public class ArtifactLevelData(SqliteDataReader reader)
{
    /// <summary>The total experience at which this level is full.</summary>
    public readonly int Exp = reader.GetValue<int>("Exp");
    public readonly int MatAmount = reader.GetValue<int>("MatAmount");

    /// <summary>The chance of a breach without tickets, in percent.</summary>
    public readonly int UpRate = reader.GetValue<int>("UpRate");
}
