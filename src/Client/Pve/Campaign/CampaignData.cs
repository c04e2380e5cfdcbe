namespace GameClient;

/// <summary>The table data of a campaign stage.</summary>
public class CampaignData : MapData
{
    /// <summary>Null for a stage that stands alone.</summary>
    public readonly ChapterData? Chapter;

    /// <summary>The index within the chapter.</summary>
    public readonly int Index;

    /// <summary>The two parts of its title.</summary>
    public readonly string PreMapName, MapName;
    public readonly string Description;

    /// <summary>The idle income of this stage.</summary>
    public readonly int PlayerExpPerMinute, GoldPerMinute, StaminaPerMinute;
    public readonly int FirstPlayerExp, FirstGold;

    /// <summary>The power that a team needs.</summary>
    public readonly int BattlePoint;

    /// <summary>Seconds between two fights against the boss.</summary>
    public readonly int FightBossCdTime;

    public CampaignData(SqliteDataReader reader)
    {
        MapID = reader.GetValue<int>("ID");
        if (reader.GetNullable<int>("ChapterID") is { } chapter)
        {
            Chapter = Client.Campaign.GetChapter(chapter);
            Index = reader.GetValue<int>("IndexInChapter");
        }
        PreMapName = reader.GetValue<string>("PreMapName");
        MapName = reader.GetValue<string>("MapName");
        Description = reader.GetValue<string>("Description");
        PlayerExpPerMinute = reader.GetValue<int>("PlayerExpPerMinute");
        GoldPerMinute = reader.GetValue<int>("GoldPerMinute");
        StaminaPerMinute = reader.GetValue<int>("StaminaPerMinute");
        ReadField(reader);
        SetLevelData(reader.GetValue<string>("LevelData"));
        SetDropItems(reader.GetValue<string>("DropItems"));
        FirstPlayerExp = reader.GetValue<int>("FirstPlayerExp");
        FirstGold = reader.GetValue<int>("FirstGold");
        BattlePoint = reader.GetValue<int>("BattlePoint");
        FightBossCdTime = reader.GetValue<int>("CDTime");
    }

    public CampaignInfo? MyInfo => Client.Campaign[MapID];
    public CampaignType? CampaignType => Chapter?.CampaignType;

    /// <summary>The portrait of the stage's boss.</summary>
    public SpriteData? Icon => GetBossInfo()?.Data.Icon.Content;

    /// <summary>Also registers the stage as a source of each item.</summary>
    public override void SetDropItems(string dropitemJson)
    {
        base.SetDropItems(dropitemJson);
        foreach (var drop in DropItems.Where(drop => drop.IsShow))
        {
            if (drop.Item.GetWayInfo.DroppedCampaigns is var stages && !stages.Contains(this))
                stages.Add(this);
            if (drop.Item is RewardEquip reward && Client.Equip[reward.EquipID]?.DroppedCampaigns is { } maps && !maps.Contains(this))
                maps.Add(this);
        }
    }
}
