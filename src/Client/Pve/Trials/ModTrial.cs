namespace GameClient;

/// <summary>The trials: their chapters and stages, and the one team that fights in all of them.</summary>
public class ModTrial : ClientModule
{
    public readonly NotifyMark NotifyMark = new();

    readonly OrderedDictionary<int, TrialChapter> chapterList = [];
    readonly Dictionary<int, TrialInfo> trialList = [];
    TeamInfo teamInfo = new();

    public TrialInfo? this[int campaignId] => trialList.GetValueOrDefault(campaignId);
    public TrialChapter? GetChapter(int chapterID) => chapterList.GetValueOrDefault(chapterID);
    public List<TrialChapter> GetAllChapters() => [.. chapterList.Values];
    public TeamInfo GetTeam() => teamInfo;

    /// <summary>The next trial begins with an empty team. The fight that has ended keeps its own, by which the player is advised.</summary>
    internal void DismissTeam() => teamInfo = new();

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Trial");
    public SystemFunc? GetSweepFunc() => Client.FuncMgr.GetFunc("Trial.Sweep");

    public int UseSpeedUpLimit => Client.Me.VIPLevel.Data.TrialsSpeedUpTimes;
    public int RemainSpeedUpTimes => Math.Max(0, UseSpeedUpLimit - TodayUseSpeedTimes);

    public int TodayUseSpeedTimes
    {
        get => Client.System.DailyValue["TrialsSpeedUp_Used"].OptInt(0);
        set => Client.System.DailyValue["TrialsSpeedUp_Used"] = value;
    }

    public override void InitData(DbAccess db)
    {
        NotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        db.Read("TrialChapter", chapterList, row => new(row));
        foreach (var row in db.Rows("Trial"))
        {
            var trial = new TrialInfo(new(row));
            trialList.Add(trial.Data.MapID, trial);
            trial.Data.Chapter.Trials.Add(trial.Data.Index, trial);
        }
    }

    public override void InitInfo(JObject json)
    {
        var state = json["Trial"].OptObject();
        if (state["Team"].GetArray() is { } team)
            teamInfo.LoadHero(team);
        var stages = state["Info"].OptObject();
        foreach (var id in stages.Keys)
            this[int.Parse(id)]?.Init(stages[id].AsObject());
    }

    public override void OnHeroGone(HeroInfo hero) => teamInfo.RemoveHero(hero);

    public override void ResetInfo()
    {
        GM_Reset();
        DismissTeam();
    }

    /// <summary>Forgets the state of every stage, in the client only.</summary>
    public void GM_Reset()
    {
        foreach (var trial in trialList.Values)
            trial.Reset();
    }
}
