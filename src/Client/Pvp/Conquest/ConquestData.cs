namespace GameClient;

/// <summary>A stage of the conquest tower. Its map id is its number, from 1.</summary>
public class ConquestData : MapData
{
    public readonly string ChestName;
    /// <summary>The template of the chest. Its last digit tells how long the climb to the stage is shown.</summary>
    public readonly string ChestPrefab;
    public readonly int RewardGold;
    public readonly int ConquestCoin;

    public ConquestData(SqliteDataReader reader)
    {
        MapID = reader.GetValue<int>("ID");
        SceneName = reader.GetValue<string>("SceneName");
        BgMusic = reader.GetValue<string>("BgMusic");
        LevelData = PvpMapInfo.NewLevel(reader.GetValue<int>("RoadLine"), reader.GetValue<float>("Camera"));
        ChestName = reader.GetValue<string>("ChestName");
        ChestPrefab = reader.GetValue<string>("ChestPrefab");
        RewardGold = reader.GetValue<int>("Gold");
        ConquestCoin = reader.GetValue<int>("ConquestCoin");
    }
}
