namespace GameClient;

/// <summary>A kind of mine.</summary>
public class MineData : MapData
{
    const int Outputs = 3;

    public readonly int MineID;
    public readonly string Name;
    public readonly SpriteData Icon;
    /// <summary>The share of the holder's yield that one rob takes.</summary>
    public readonly float Attack;
    /// <summary>The yield of one minute.</summary>
    public readonly List<ItemAmount> OutPutItems = [];
    /// <summary>The seconds that a holding lasts.</summary>
    public readonly int OwnTime;
    /// <summary>The seconds for which a new holder is protected.</summary>
    public readonly int SafeTime;

    public MineData(SqliteDataReader reader)
    {
        MapID = reader.GetValue<int>("ID");
        MineID = reader.GetValue<int>("MineID");
        Name = reader.GetValue<string>("Name");
        Icon = Client.Icon[reader.GetNullable<int>("Icon")];
        Attack = float.Parse(reader.GetValue<string>("Attack"));
        for (var n = 1; n <= Outputs; n++)
        {
            var amount = reader.GetValue<int>($"Item{n}_Amount");
            if (amount < 1)
                continue;
            var item = new ItemAmount(reader.GetValue<int>($"Item{n}_ID"), amount);
            item.Data.GetWayInfo.DroppedInMine = true;
            OutPutItems.Add(item);
        }
        OwnTime = reader.GetValue<int>("OwnTime");
        SafeTime = reader.GetValue<int>("SafeTime");
        SceneName = reader.GetValue<string>("SceneName");
        BgMusic = reader.GetValue<string>("BgMusic");
        LevelData = PvpMapInfo.NewLevel(reader.GetValue<int>("RoadLine"), reader.GetValue<float>("Camera"));
    }
}
