namespace GameClient;

/// <summary>A case of the judging quiz.</summary>
public class JudgeData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");

    /// <summary>1 when the evidence is conclusive, 0 when it is not.</summary>
    public readonly int Type = reader.GetValue<int>("Type");
    public readonly string Description = reader.GetValue<string>("Description");

    /// <summary>The case that tells the same story with the other ending.</summary>
    public readonly int PairID = reader.GetValue<int>("PairID");

    /// <summary>The lowest rank that is asked this case.</summary>
    public readonly int OfficerLevel = reader.GetValue<int>("OfficerLevel");
}
