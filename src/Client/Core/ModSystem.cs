namespace GameClient;

/// <summary>
/// The server's clock, the game's day with its counters, and the values that tune the game. The day ends at
/// <see cref="DaytimeLineHour"/>; all times are read on the clock of UTC+8.
/// </summary>
public partial class ModSystem : ClientModule
{
    /// <summary>A longer time between two checks means that the computer has slept or that its clock was set.</summary>
    internal const int LongestPause = 30;

    const int SecondsBetweenQuestions = 2;

    internal readonly Dictionary<string, string> miscDict = [];

    /// <summary>The values that were asked for as numbers, some of them in each frame.</summary>
    readonly Dictionary<string, object> parsedMisc = [];
    long loginTime;
    long lastCheck;

    /// <summary>When the server may be asked for the time once more. One that fails at once is not asked in every frame.</summary>
    double asksAgainAt;
    int? effectLevel;

    /// <summary>Raised when the computer has slept and the server has told the time.</summary>
    internal event Action? Woke;

    /// <summary>The clock has jumped, and the server has yet to tell the time.</summary>
    internal bool IsWaking => lastCheck != 0 && NowTimeStamp is var now && (now < lastCheck || now - lastCheck > LongestPause);

    /// <summary>How far the server's clock is ahead of this machine's.</summary>
    internal long timeOffset;

    /// <summary>The root of all red dots, on the main menu.</summary>
    public NotifyMark NotifyMarkMain { get; } = new();

    /// <summary>
    /// Today's counters, under keys that the features choose; a missing key counts as 0. A new day begins
    /// with a new object.
    /// </summary>
    public JObject DailyValue { get; private set; } = null!;

    /// <summary>The server's clock, in seconds since 1970.</summary>
    public long NowTimeStamp => LocalTimeStamp + timeOffset;
    static long LocalTimeStamp => App.Clock.GetUtcNow().ToUnixTimeSeconds();
    public DateTime NowTime => NowTimeStamp.ToDateTime();
    public int CurrentYear => NowTime.Year;
    public int CurrentMonth => NowTime.Month;
    public int CurrentDay => NowTime.Day;

    /// <summary>Monday at midnight.</summary>
    public long WeekStart => WeekStartBefore(NowTime);

    /// <summary>Seconds since the week began.</summary>
    public int TicksSiceWeek
    {
        get
        {
            var now = NowTime;
            return (int)(now.ToTimeStamp() - WeekStartBefore(now));
        }
    }

    public int DaytimeLineHour => GetMiscValue<int>("DaytimeLine");
    public int QueryActivityDelay => GetMiscValue<int>("QueryActivityDelay");
    public int OnlineTimeInterval => GetMiscValue<int>("OnlineTimeInterval");
    public int ReportPlayerCD => GetMiscValue<int>("ReportPlayerCD");

    /// <summary>The day that <see cref="DailyValue"/> counts.</summary>
    public GameDay Day { get; private set; }

    /// <summary>Today's sign-in time. Setting it also sets <see cref="Day"/>.</summary>
    public long LoginTime
    {
        get => loginTime;
        set
        {
            loginTime = value;
            Day = new(value);
        }
    }

    /// <summary>One of <see cref="GameClient.EffectLevel"/>, as the player has set it.</summary>
    public int EffectLevel
    {
        get => effectLevel ??= Preferences.GetInt("EffectLevel", Client.Config.EffectLevel);
        set
        {
            Quality.Level = value;
            effectLevel = value;
            Preferences.Set("EffectLevel", value);
            Preferences.Save();
        }
    }

    /// <summary>The cache folder of the signed-in account on the chosen server.</summary>
    internal string AccountFolder => $"{CommonInfo.CachePath}{Client.Network.NowServer!.UUID}_{Client.Login.Info.UserID}/";

    /// <summary>Empty when there is no such value.</summary>
    public string GetMiscValue(string key) => miscDict.GetValueOrDefault(key, "");

    /// <summary>0 when the value is missing or of another type.</summary>
    public T GetMiscValue<T>(string key) where T : IParsable<T>
    {
        if (parsedMisc.TryGetValue(key, out var known) && known is T parsed)
            return parsed;
        if (T.TryParse(GetMiscValue(key), null, out var value))
        {
            parsedMisc[key] = value;
            return value;
        }
        Log.Error($"MiscValue: {key} not found!");
        return default!;
    }

    static long WeekStartBefore(DateTime time) => time.Date.AddDays(1 - time.GetDayOfWeek()).ToTimeStamp();

    public SystemFunc? GetRewardCodeFunc() => Client.FuncMgr.GetFunc("RewardCode");
    public SystemFunc? GetUserCenterFunc() => Client.FuncMgr.GetFunc("UserCenter");
    public SystemFunc? GetReportPlayerFunc() => Client.FuncMgr.GetFunc("ReportPlayer");

    /// <summary>Announces that another <see cref="OnlineTimeInterval"/> has been played.</summary>
    public void CumulativeOnline() => Client.EventMgr.SendEvent(EventEnum.System_OnlineTime);

    /// <summary>
    /// Returns false after the clock has jumped, until the server has told the time. What waits for a moment is then neither run by a
    /// wrong clock nor sent over a line that has died in the meantime.
    /// </summary>
    internal bool CheckClock()
    {
        if (!IsWaking)
        {
            lastCheck = NowTimeStamp;
            return true;
        }
        if (Time.RealNow >= asksAgainAt)
        {
            asksAgainAt = double.PositiveInfinity;
            SyncTime(success =>
            {
                asksAgainAt = success ? 0 : Time.RealNow + SecondsBetweenQuestions;
                if (!success)
                    return;
                Client.Mailbox.CheckNewMail(null); // Nobody could tell of new mail while the computer slept.
                Woke?.Invoke();
            });
        }
        return false;
    }

    /// <summary>
    /// Begins a new day when the old one is over, or when it lies ahead because the clock was wrong. A late answer puts the clock back by
    /// some seconds, which must not bring the day before again.
    /// </summary>
    public void CheckDaytime()
    {
        if (NowTimeStamp >= Day.Start - LongestPause && NowTimeStamp < Day.End)
            return;
        if (Client.Config.IsLogEnable)
            Log.Info("OverDay, refresh daily value!");
        Client.DataPack.RemovePack(pack => pack is { M: "Task" or "Activity", A: "SetDailyTaskStat" });
        var lastWeek = Day.Week;
        BeginDay(new JObject());
        Client.Ins.TellNewDay(isNewWeek: Day.Week != lastWeek);
        Client.EventMgr.SendEvent(EventEnum.System_OverDay);
    }

    void BeginDay(JObject today)
    {
        DailyValue = today;
        LoginTime = today["LoginTime"].OptLong(0) is not 0 and var time ? time : NowTimeStamp;
        var tasks = Member(today, "DailyTask");
        Member(tasks, "Stat");
        Member(tasks, "Reward");
    }

    /// <summary>The object at this path in <see cref="DailyValue"/>; missing levels are created.</summary>
    public JObject DailyObject(params ReadOnlySpan<string> path)
    {
        var found = DailyValue;
        foreach (var name in path)
            found = Member(found, name);
        return found;
    }

    /// <summary>
    /// Returns the action as one that counts only on this day. The answer to a request of today may be lost with the line and repeated
    /// after five o'clock, when it must not use up what the new day gives.
    /// </summary>
    internal Action OnlyToday(Action count)
    {
        var run = OnlyToday<Action>(action => action());
        return () => run(count);
    }

    /// <summary>The same for an action that gets its count from the answer.</summary>
    internal Action<T> OnlyToday<T>(Action<T> count)
    {
        var day = Day;
        return value =>
        {
            if (Day == day)
                count(value);
        };
    }

    static JObject Member(JObject owner, string name)
    {
        if (owner[name] is JObject known)
            return known;
        var made = new JObject();
        owner[name] = made;
        return made;
    }

    public override void InitData(DbAccess db)
    {
        CacheFile.RootDir = AccountFolder;
        Quality.Level = EffectLevel;
        Client.EventMgr.AddListener(EventEnum.System_WsClientConnected, OnConnected);
        db.Read("Misc", miscDict, row => row.GetValue<string>("Value"), "Key");
        if (Client.Config.IsLogEnable)
            Log.Info("[Client] Use Data Version = " + GetMiscValue<int>("Version"));
    }

    public override void InitInfo(JObject json) => BeginDay(json["Today"].OptObject());

    /// <summary>In each frame, because what the player does in the first second of a day counts for that day on the server.</summary>
    protected override void OnFrame()
    {
        if (Client.IsInited && loginTime != 0 && CheckClock())
            CheckDaytime();
    }

    public override void ResetInfo()
    {
        DailyValue = null!;
        timeOffset = loginTime = lastCheck = 0;
        asksAgainAt = 0;
        Day = default;
    }
}
