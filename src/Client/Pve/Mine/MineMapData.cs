namespace GameClient;

/// <summary>The position of a slot.</summary>
public class MineMapData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly MineData MineData = Client.Mine.MineDatas[reader.GetValue<int>("MineID")];
    /// <summary>The tier, which admits a range of player levels.</summary>
    public readonly int Page0 = reader.GetValue<int>("Page0");
    /// <summary>The area within the tier.</summary>
    public readonly int Page1 = reader.GetValue<int>("Page1");

    public int MineID => MineData.MineID;
}
