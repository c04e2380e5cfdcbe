/*
 * Holds the activities by id and keeps them in step with the server and the cache on disk.
 * InitInfo loads the cache through AddActivity; QueryActivity then sends the held ids and
 * versions, and its reply goes through UpdateActivityList, which adds and removes, before
 * UpdateActivityTask hands out their states. AddActivity and RemoveActivity pair each dictionary
 * entry with an update timer. The list methods filter and sort for display, and a level-up that
 * opens certain functions starts a new round of queries.
 */
namespace GameClient;

/// <summary>The activities that the server describes. They are cached between runs, so the server sends only what has changed.</summary>
public partial class ModActivity : ClientModule
{
    public const string CacheDir = "Activity";
    public const float UpdateInterval = 1;

    static readonly DescriptionCache cache = new(CacheDir, "activity");

    /// <summary>The functions whose rounds or packages the server keeps back until the player has reached their level.</summary>
    static readonly string[] roundFunctions =
        ["Activity.DevotionValue", "Activity.MallPackage", "Activity.Shop", "Activity.Turntable", "Carnival", "LimitHero", "Mall.LuckyCat", "Mall.LuckyOne"];

    /// <summary>
    /// Keeps the order of insertion. A replaced activity moves to the end, because AddActivity
    /// removes the old one first.
    /// </summary>
    readonly OrderedDictionary<int, ActivityInfo> activityDict = [];

    public readonly NotifyMark NormalNotifyMark = new();
    public readonly NotifyMark WelfareNotifyMark = new();
    public readonly NotifyMark FestivalNotifyMark = new();
    public readonly NotifyMark NoticeNotifyMark = new();

    public bool NeedShowNotice { get; set; }

    public ActivityInfo? this[int activityID] => activityDict.GetValueOrDefault(activityID);

    NotifyMark[] Marks => [NormalNotifyMark, WelfareNotifyMark, FestivalNotifyMark, NoticeNotifyMark];

    public SystemFunc? GetFunc(ActivityShowType type) => Client.FuncMgr.GetFunc($"Activity.{type}");
    public SystemFunc? GetFunc(ActivityType type) => Client.FuncMgr.GetFunc($"Activity.{type}");

    public NotifyMark GetNotifyMark(ActivityShowType type) => type switch
    {
        ActivityShowType.Festival => FestivalNotifyMark,
        ActivityShowType.Welfare => WelfareNotifyMark,
        _ => NormalNotifyMark,
    };

    /// <summary>
    /// Returns a new list, so a caller can go through it while activities are added or removed.
    /// </summary>
    public List<ActivityInfo> GetAllActivityies() => [.. activityDict.Values];

    /// <summary>
    /// When several activities share the type, the one that comes first in activityDict is
    /// returned.
    /// </summary>
    public ActivityInfo? GetActivityByType(ActivityType type)
    {
        foreach (var (_, activity) in activityDict)
            if (activity.Type == type)
                return activity;
        return null;
    }

    /// <summary>
    /// The position in the sorted list that GetActivityList returns, or -1 when the activity is not
    /// listed there.
    /// </summary>
    public int GetSortedActivityIndex(int actID) => GetActivityList(ActivityType.Normal).FindIndex(activity => activity.ID == actID);

    /// <summary>The listed activities of a kind. Any activity with a notice or loading picture counts as that kind.</summary>
    public List<ActivityInfo> GetActivityList(ActivityType type) => Shown(activityDict.Values.Where(activity => type switch
    {
        ActivityType.Notice => activity.NoticePic.URL != "",
        ActivityType.Loading => activity.LoadingPic.URL != "",
        _ => activity.Type == type,
    }));

    /// <summary>What the activity board lists in a group.</summary>
    public List<ActivityInfoBase> GetAllShowActivity(ActivityShowType type)
    {
        ActivityInfoBase?[] candidates =
            [.. activityDict.Values.Where(activity => activity.IsShowInMenu), Client.Mall.MallLuckyOne, Client.Turntable.ActivityInfo];
        // The two activities from other modules may be null, and OfType drops those. IsShowInMenu
        // is tested only for the activities held here, IsShow for all candidates.
        return Shown(candidates.OfType<ActivityInfoBase>().Where(activity => type == ActivityShowType.All || activity.ShowType == type));
    }

    /// <summary>
    /// Sorts by lowest Index, then latest start, then highest ID, which settles ties. With (Index,
    /// StartTime) of (1, 100), (1, 200) and (2, 300) the order is 200, 100, 300.
    /// </summary>
    static List<T> Shown<T>(IEnumerable<T> activities) where T : ActivityInfoBase =>
    [
        .. activities.Where(activity => activity.IsShow)
            .OrderBy(activity => activity.Index)
            .ThenByDescending(activity => activity.StartTime)
            .ThenByDescending(activity => activity.ID),
    ];

    public void AsynDownloadImage()
    {
        foreach (var activity in activityDict.Values)
            activity.AdvPic.LoadAsync();
    }

    public void QueryActivity(Action<bool>? onDone)
    {
        // An activity whose InfoInited is false carries a third element, as in [[7, 3], [9, 1,
        // true]], where 9 is such an activity.
        var held = JArray.From(activityDict.Values, activity => activity.InfoInited
            ? new JArray { activity.ID, activity.Version }
            : new JArray { activity.ID, activity.Version, true });
        Client.DataPack.Request("Activity", "QueryActivity", [held], reply =>
        {
            // The list goes first, because UpdateActivityTask walks activityDict and would miss
            // activities that are not added yet. The event goes last, so listeners find both parts
            // applied.
            UpdateActivityList(reply[0].AsObject());
            UpdateActivityTask(reply[1].AsObject());
            Client.EventMgr.SendEvent(EventEnum.System_ActivityInited);
        }, onDone);
    }

    /// <summary>Asks for everything that begins and ends at its time, whichever module holds it.</summary>
    public void QueryRounds()
    {
        QueryActivity(null);
        Client.Carnival.GetCarnival(null);
        Client.LimitHero.QueryLimitHero(null);
        Client.ActivityShop.QueryShop(null);
        Client.Mall.QueryLuckyOne(null);
        Client.Mall.QueryPackage(isShowWaiting: false, null);
        Client.Turntable.GetTurntable(null);
    }

    /// <summary>The way to the city is lit only by what the player can open.</summary>
    void LightCity()
    {
        // Functions that are missing or locked are skipped. OnLevelUp runs this again, so a mark
        // can be joined to the main one later.
        foreach (var (mark, func) in ((NotifyMark, SystemFunc?)[])
        [
            (NormalNotifyMark, GetFunc(ActivityShowType.Normal)),
            (WelfareNotifyMark, GetFunc(ActivityShowType.Welfare)),
            (FestivalNotifyMark, GetFunc(ActivityShowType.Festival)),
            (NoticeNotifyMark, GetFunc(ActivityType.Notice)),
        ])
            if (func is { Unlocked: true })
                mark.SetParentNotify(Client.System.NotifyMarkMain);
    }

    void OnLevelUp(EventEnum type, object[] args)
    {
        LightCity();
        // The pattern needs exactly two integers; with other arguments no query is sent.
        if (args is [int old, int now] && Array.Exists(roundFunctions, OpensBetween))
            QueryRounds();

        // The old level is excluded and the new one included: going from 9 to 12 counts functions
        // of level 10 and 12, but not of 9. A function that is not found gives false.
        bool OpensBetween(string name) => Client.FuncMgr.GetFunc(name)?.TargetPlayerLevel is { } level && old < level && level <= now;
    }

    /// <param name="noticeList">New descriptions by id; null for an activity that is gone.</param>
    public void UpdateActivityList(JObject noticeList)
    {
        // The answer to an earlier question may have removed an activity already.
        if (DescriptionCache.Update(noticeList, AddActivity, id => activityDict.ContainsKey(id) && RemoveActivity(id)))
            SaveIndex();
    }

    /// <summary>
    /// Goes by the held activities rather than the reply, so UpdateState is also called for those
    /// that the reply doesn't mention.
    /// </summary>
    public void UpdateActivityTask(JObject json)
    {
        foreach (var (id, activity) in activityDict)
            activity.UpdateState(json[$"{id}"].GetObject());
    }

    public bool AddActivity(int id, JObject json, bool save)
    {
        // Removing the old one before the limit is tested lets a replacement take its own place.
        // At the limit a known id can still be updated, while a new one gets false.
        if (activityDict.ContainsKey(id))
            RemoveActivity(id);
        if (activityDict.Count >= DescriptionCache.Most)
            return false;
        var activity = new ActivityInfo(json);
        activityDict[activity.ID] = activity;
        activity.CheckNotify();
        Client.Timer.AddUpdateTimer(UpdateInterval, activity.Update);
        if (save)
            cache.Save(id, activity.ToJson());
        return true;
    }

    /// <summary>
    /// Undoes AddActivity and deletes the cached description. The index is not written here;
    /// UpdateActivityList saves it once after the whole batch.
    /// </summary>
    public bool RemoveActivity(int id)
    {
        if (this[id] is not { } activity)
        {
            Log.Error($"RemoveActivity id={id} not exists!");
            return false;
        }
        activity.Release();
        activityDict.Remove(id);
        // This is a new delegate, but it equals the one given to AddUpdateTimer, because both name
        // the same method of the same object.
        Client.Timer.RemoveUpdateTimer(UpdateInterval, activity.Update);
        cache.Delete(id);
        return true;
    }

    public void SaveIndex() =>
        cache.SaveIndex(JArray.From(activityDict.Values, activity => new JObject { ["ID"] = activity.ID, ["IsRead"] = activity.IsRead }));

    public override void InitInfo(JObject json)
    {
        // Comes before the load, so the marks have their parent when AddActivity calls
        // CheckNotify.
        LightCity();
        cache.Load(AddActivity);
        Client.EventMgr.AddListener(EventEnum.Player_LevelUp, OnLevelUp);
    }

    /// <summary>A completed condition no longer listens, though some count the heroes whom the player has now.</summary>
    public override void OnHeroGone(HeroInfo hero)
    {
        foreach (var activity in activityDict.Values)
            activity.CheckAllTask();
    }

    public override void OnNewDay()
    {
        foreach (var activity in activityDict.Values)
            activity.BeginDay();
    }

    public override void ResetInfo()
    {
        // Calls Release directly, because RemoveActivity would also delete the cached descriptions
        // that the next InitInfo loads.
        foreach (var activity in activityDict.Values)
            activity.Release();
        activityDict.Clear();
        foreach (var mark in Marks)
            mark.Reset();
        NeedShowNotice = false;
        // Pairs with InitInfo; otherwise the next InitInfo would register the handler a second
        // time.
        Client.EventMgr.RemoveListener(EventEnum.Player_LevelUp, OnLevelUp);
    }
}
