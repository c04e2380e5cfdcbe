/*
 * Reads one trial stage from its database row and links it to its chapter and to the items it can
 * drop. The constructor fills the fields, then hands the level and reward texts to SetLevelData
 * and SetReward. ModTrial must have loaded the chapters first, because the constructor looks its
 * own up there.
 */
namespace GameClient;

/// <summary>A row of the table Trial.</summary>
public class TrialData : MapData
{
    public readonly TrialChapter Chapter;

    /// <summary>The position in the chapter, from 0.</summary>
    public readonly int Index;
    public readonly int EnterLevel;
    public readonly string MapName;
    public readonly string Description;

    /// <summary>The recommended battle power.</summary>
    public readonly int BattePoint;

    /// <summary>The time limit in seconds.</summary>
    public readonly int Time;
    public readonly SpriteData Icon;

    public TrialData(SqliteDataReader reader)
    {
        MapID = reader.GetValue<int>("ID");
        // A row without a chapter ID is looked up as 0; if no such chapter exists, loading stops
        // with an exception.
        Chapter = Client.Trial.GetChapter(reader.GetNullable<int>("ChapterID") ?? 0)
            ?? throw new InvalidDataException($"Trial {MapID} has no chapter.");
        Index = reader.GetValue<int>("IndexInChapter");
        EnterLevel = reader.GetValue<int>("EnterLevel");
        MapName = reader.GetValue<string>("MapName");
        Description = reader.GetValue<string>("Description");
        BattePoint = reader.GetValue<int>("EnterBattlePoint");
        ReadField(reader);
        Time = reader.GetValue<int>("Time");
        Icon = Client.Icon[reader.GetValue<int>("Icon")];
        SetLevelData(reader.GetValue<string>("LevelData"));
        SetReward(reader.GetValue<string>("Rewards"));
    }

    /// <summary>
    /// Null until ModTrial has added this stage to its list, which happens after construction.
    /// </summary>
    public TrialInfo? MyInfo => Client.Trial[MapID];

    /// <summary>Lists each item of the boxes once, and notes this stage among the item's sources.</summary>
    public void SetReward(string json)
    {
        foreach (var box in JArray.Parse(json))
            foreach (var entry in box.AsObject()["Rewards"].AsArray())
            {
                var reward = entry.AsObject();
                // Overwritten before DropItemData reads the entry, so a probability in the table
                // has no effect here.
                reward["Probability"] = 0;
                var drop = new DropItemData(reward);
                // An item found in two boxes keeps its first entry, and this stage is added once
                // to its sources.
                if (DropItems.Exists(known => known.Item == drop.Item))
                    continue;
                DropItems.Add(drop);
                drop.Item.GetWayInfo.DroppedTrials.Add(this);
            }
    }
}
