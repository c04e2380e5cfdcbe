namespace GameUI;

/// <summary>The isles of the world map, and the stages of the chosen one.</summary>
public sealed class AdventureWorldPage : Singleton<AdventureWorldPage>
{
    static readonly Purpose<ChapterData?> listedChapter = new(null);

    /// <summary>The chapter that the player has chosen, or null for that of the stage.</summary>
    internal static ChapterData? ListedChapter { get => listedChapter.Value; set => listedChapter.Value = value; }

    public Text txtChapterName;
    public Text txtStars;
    public LoopListContent loopLevelList;
    public List<ChapterIconItem> IconItemList = [];

    /// <summary>The chapter whose stages are listed.</summary>
    ChapterData? _prveData;

    /// <summary>The stage to which the list scrolls.</summary>
    CampaignInfo? info;

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.EventMgr.Listen(this, OnProgress, EventEnum.Game_Campaign_Start, EventEnum.Game_Campaign_Win);
    }

    /// <summary>The player goes on looking at the same isle when a run reaches the next one.</summary>
    void OnProgress(EventEnum type, object[] args)
    {
        ListedChapter = _prveData;
        Refresh();
    }

    /// <summary>Shows the stage that the open map is asked for.</summary>
    internal void ShowWantedStage()
    {
        Refresh();
        loopLevelList.Index = info?.Data.Index ?? 0;
    }

    public void Refresh()
    {
        var campaign = Client.Campaign;
        info = AdventureWorldBoard.battleLevel as CampaignInfo ?? (campaign.IsInHook ? campaign.GetNowHookCampaign() : null);
        ShowChapter(ListedChapter ?? info?.Data.Chapter ?? campaign.GetChapter(CampaignType.Normal, 0));
    }

    public void ShowChapter(ChapterData? chapter)
    {
        if (chapter == null)
            return;
        if (chapter == _prveData)
        {
            ShowChapterWithoutLevel(chapter);
            loopLevelList.RefreshItemData();
        }
        else
            List(chapter, () => loopLevelList.Index = info?.Data.Chapter == chapter ? info.Data.Index : 0);
    }

    public void ShowChapterWithoutLevel(ChapterData? chapter)
    {
        if (chapter == null)
            return;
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
            List(ListedChapter = chapter, null);
    }

    void List(ChapterData chapter, Action? onDone)
    {
        _prveData = chapter;
        ShowChapterWithoutLevel(chapter);
        loopLevelList.setData(chapter.Campaigns.Values.ToList(), onDone);
    }
}
