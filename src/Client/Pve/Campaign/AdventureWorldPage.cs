namespace GameUI;

/// <summary>The isles of the world map, and the stages of the chosen one.</summary>
public sealed class AdventureWorldPage : Component
{
    public static AdventureWorldPage? instance { get; private set; }

    public Text txtChapterName;
    public Text txtStars;
    public LoopListContent loopLevelList;
    public List<ChapterIconItem> IconItemList = [];

    /// <summary>The chapter that the map marks.</summary>
    ChapterData? data;

    /// <summary>The chapter whose stages are listed.</summary>
    ChapterData? _prveData;

    /// <summary>The stage to which the list scrolls.</summary>
    CampaignInfo? info;

    protected override void OnCreated()
    {
        instance = this;
        Client.EventMgr.AddListener(EventEnum.Game_Campaign_Start, OnStageStart);
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
        Client.EventMgr.RemoveListener(EventEnum.Game_Campaign_Start, OnStageStart);
    }

    protected override void OnDisabled() => AdventureWorldBoard.battleLevel = null;

    void OnStageStart(EventEnum type, object[] args) => Refresh();

    public void Refresh()
    {
        var campaign = Client.Campaign;
        info = AdventureWorldBoard.battleLevel as CampaignInfo ?? (campaign.IsInHook ? campaign.GetNowHookCampaign() : null);
        ShowChapter(info?.Data.Chapter ?? campaign.GetChapter(CampaignType.Normal, 0));
    }

    public void ShowChapter(ChapterData? chapter)
    {
        if (chapter == null)
            return;
        if (chapter == _prveData)
            loopLevelList.RefreshItemData();
        else
            List(chapter, () => loopLevelList.Index = info?.Data.Chapter == chapter ? info.Data.Index : 0);
    }

    public void ShowChapterWithoutLevel(ChapterData? chapter)
    {
        if (chapter == null || chapter == data)
            return;
        data = chapter;
        txtChapterName.Value = chapter.Name;
        txtStars.Value = $"{chapter.Campaigns.Values.Sum(stage => stage.ClearRank)}/{chapter.CampaignsCount * 3}";
        foreach (var icon in IconItemList)
            icon.ShowChapter(chapter);
    }

    public void ShowLevels(ChapterData? chapter)
    {
        if (chapter == null)
            Log.Info("ChapterData Null");
        else if (chapter != _prveData)
            List(chapter, null);
    }

    void List(ChapterData chapter, Action? onDone)
    {
        _prveData = chapter;
        ShowChapterWithoutLevel(chapter);
        loopLevelList.setData(chapter.Campaigns.Values.ToList(), onDone);
    }
}
