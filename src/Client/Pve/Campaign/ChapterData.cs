namespace GameClient;

/// <summary>An isle of the campaign with its stages.</summary>
public class ChapterData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");

    /// <summary>The index among the chapters of the same type.</summary>
    public readonly int Index = reader.GetValue<int>("ChapterIndex");
    public readonly SpriteData Icon = Client.Icon[reader.GetNullable<int>("Icon")];
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly CampaignType CampaignType = (CampaignType)reader.GetValue<int>("ChapterType");

    /// <summary>Keyed by index, from 0 without gaps.</summary>
    public readonly SortedList<int, CampaignInfo> Campaigns = [];

    public ChapterData? PrevChapter => Client.Campaign.GetChapter(CampaignType, Index - 1);
    public ChapterData? NextChapter => Client.Campaign.GetChapter(CampaignType, Index + 1);
    public int CampaignsCount => Campaigns.Count;
    public CampaignInfo? FirstCampaign => Campaigns.GetValueOrDefault(0);
    public CampaignInfo? LastCampaign => Campaigns.GetValueOrDefault(CampaignsCount - 1);

    public ChapterClearState ChapterClearState =>
        Campaigns.Values.Any(stage => stage.ClearRank == 0) ? ChapterClearState.NotClear
        : Campaigns.Values.All(stage => stage.ClearRank >= 3) ? ChapterClearState.Perfect
        : ChapterClearState.Cleared;

    public bool Unlocked => CampaignsCount > 0
        && (PrevChapter is not { } before || before.LastCampaign is { } last && Client.Campaign.ClearLevel >= last.Data.MapID);

    /// <summary>Returns the index of the first open stage that has not been won, or -1.</summary>
    public int GetNewLevelIndex() => Campaigns.Values.FirstOrDefault(stage => stage.IsNewLevel)?.Data.Index ?? -1;
}
