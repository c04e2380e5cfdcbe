namespace GameClient;

/// <summary>A box for time spent online, as its table tells.</summary>
public class OnlineRewardData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");

    /// <summary>The seconds after the start of a cycle at which it opens.</summary>
    public readonly int Time = reader.GetValue<int>("Time");
}
