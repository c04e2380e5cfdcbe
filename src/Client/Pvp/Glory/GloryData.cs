namespace GameClient;

/// <summary>A grade of the glory ladder, and the map on which it is fought.</summary>
public class GloryData : MapData
{
    const int ChestSlots = 3;

    /// <summary>A slot without a chest is null.</summary>
    public readonly List<GloryChestData?> Chests = [];
    /// <summary>The lowest score of the grade.</summary>
    public readonly int Score;
    public readonly SpriteData Icon;
    public readonly string GradeName;

    public GloryData(SqliteDataReader reader)
    {
        MapID = reader.GetValue<int>("ID");
        SceneName = reader.GetValue<string>("SceneName");
        BgMusic = reader.GetValue<string>("BgMusic");
        GradeName = reader.GetValue<string>("Name");
        LevelData = PvpMapInfo.NewLevel(reader.GetValue<int>("RoadLine"), reader.GetValue<float>("Camera"));
        Score = reader.GetValue<int>("Score");
        Icon = Client.Icon[reader.GetNullable<int>("Icon")];
        for (var n = 1; n <= ChestSlots; n++)
            Chests.Add(reader.GetNullable<int>($"ChestID_{n}") is { } chest ? Client.Glory.GetChestData(chest) : null);
    }
}
