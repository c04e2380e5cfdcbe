using ZorvPlugin.Security;

namespace GameClient;

/// <summary>The monthly sign-in: one reward a game day, a second one for VIPs, and one missed day made up a day.</summary>
public class ModSignIn : ClientModule
{
    const string CacheName = "SignIn";

    readonly Dictionary<int, bool> Days = [];
    readonly Dictionary<int, bool> Packages = [];
    int lastSignInDay = 1;

    /// <summary>Lit while today can be signed.</summary>
    public readonly NotifyMark NotifyMark = new();

    /// <summary>The table last received, which may be that of an earlier month.</summary>
    public SignInList? List { get; private set; }

    /// <summary>The month that the server reported; 0 before the first refresh.</summary>
    public int Month { get; private set; }
    public int SignInCount { get; internal set; }
    public int TotalSignInCount { get; internal set; }
    public int CurrentRemedyCount { get; internal set; }

    public bool NormalSign { get => Flag("SignIn_Normal"); set => SetFlag("SignIn_Normal", value); }
    public bool VIPSign { get => Flag("SignIn_VIP"); set => SetFlag("SignIn_VIP", value); }
    public bool RemedySign { get => Flag("SignIn_Remedy"); set => SetFlag("SignIn_Remedy", value); }

    public SortedList<int, SignInData>? SignInList => CurrentList?.List;
    public SortedList<int, SignInRewardData>? ContinuedRewardList => CurrentList?.RewardList;
    public Dictionary<int, bool> SignedDays => Days;
    public Dictionary<int, bool> RewardedPackages => Packages;

    /// <summary>The game day's day of the month; it changes at the day line, together with the flags.</summary>
    public int Today => Client.System.Day.Date.Day;
    public SignInData? TodaySignInData => SignInList?.GetValueOrDefault(Today);
    public bool CanSignIn => TodaySignInData is { RedPointCanSignIn: true };
    public int LeftRemedyCount => Client.Me.VIPLevel.Data.RemedyCount - CurrentRemedyCount;
    public int NotRemedySignCount => SignInCount - CurrentRemedyCount;
    public int LeftNotSignCount => lastSignInDay - SignInCount;

    /// <summary>The previous month lasts through the day line's hour on the first day.</summary>
    public int CurrentMonth => new GameDay(Client.System.NowTimeStamp - 60 * 60).Date.Month;

    SignInList? CurrentList => List?.Month == Month ? List : null;

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("SignIn");

    /// <summary>The dot waits until the calendar can be opened.</summary>
    public override void CheckNotify() => NotifyMark.ChangeNotify(CanSignIn && GetFunc() is not { Unlocked: false });
    public void CalcLastSignDay() => lastSignInDay = Days.Keys.DefaultIfEmpty(1).Max();

    /// <summary>The earliest day that is not signed.</summary>
    public int FindFirstRemedy()
    {
        var day = 1;
        while (day <= lastSignInDay && Days.GetValueOrDefault(day))
            day++;
        return day;
    }

    public bool CanRemedySign(int day) => !RemedySign && NormalSign && LeftRemedyCount > 0 && day == FindFirstRemedy();

    static bool Flag(string key) => Client.System.DailyValue[key].OptBool(false);

    static void SetFlag(string key, bool value) => Client.System.DailyValue[key] = value;

    /// <summary>Fetches the month's table when it has changed, then the player's state.</summary>
    public void RefreshSignIn(Action<bool>? onDone) =>
        Client.DataPack.Request("SignIn", "GetData", [List?.Version ?? 0, List?.Year ?? 0, List?.Month ?? 0], reply =>
        {
            if (reply.First is JObject table)
            {
                List = new SignInList(table);
                CacheFile.Save(CacheName, DESUtil.DefaultEncrypt(List.ToJson().ToString()));
            }
            TryRefreshSignIn(onDone);
        }, success =>
        {
            if (!success)
                onDone?.Invoke(false);
        });

    public void TryRefreshSignIn(Action<bool>? onDone) => Client.DataPack.Request("SignIn", "RefreshSignIn", null, reply =>
    {
        Month = reply[0].AsInt();
        SignInCount = reply[1].AsInt();
        TotalSignInCount = reply[2].AsInt();
        CurrentRemedyCount = reply[3].AsInt();
        NormalSign = reply[4].AsBool();
        VIPSign = reply[5].AsBool();
        RemedySign = reply[6].AsBool();
        Read(reply[7], Days);
        Read(reply[8], Packages);
        CalcLastSignDay();
        Client.EventMgr.SendEvent(EventEnum.System_RefreshSignIn);
    }, onDone);

    static void Read(JToken json, Dictionary<int, bool> flags)
    {
        flags.Clear();
        foreach (var flag in json.OptObject())
            flags[int.Parse(flag.Name!)] = flag.AsBool();
    }

    /// <param name="onDone">Gets the normal reward and the VIP reward, each null when this request did not give it.</param>
    public void SignIn(Action<bool, RewardItemInfo?, RewardItemInfo?>? onDone)
    {
        if (TodaySignInData is not { RedPointCanSignIn: true } today)
        {
            onDone?.Invoke(false, null, null);
            return;
        }
        (RewardItemInfo? Normal, RewardItemInfo? Vip) rewards = default;
        Client.DataPack.Request("SignIn", "SignIn", null, reply =>
        {
            var hadNormal = NormalSign;
            var hadVip = VIPSign;
            SignInCount = reply[0].AsInt();
            TotalSignInCount = reply[1].AsInt();
            NormalSign = reply[2].AsBool();
            VIPSign = reply[3].AsBool();
            rewards = today.Receive(reply[4].GetArray(), NormalSign && !hadNormal, VIPSign && !hadVip);
        }, success => onDone?.Invoke(success, rewards.Normal, rewards.Vip));
    }

    public override void InitInfo(JObject json) => LoadCache();

    void LoadCache()
    {
        if (!CacheFile.IsFileExist(CacheName) || !CacheFile.Read(CacheName, out var cached))
            return;
        try
        {
            List = new SignInList(JObject.Parse(DESUtil.DefaultDecrypt(cached)));
        }
        catch (Exception e)
        {
            Log.Error("Load SignIn cache failed! Delete the cache.");
            Log.Exception(e);
            CacheFile.DeleteFile(CacheName);
        }
    }

    /// <summary>The day that was signed last is among the signed days only after a refresh, and a new month has a table of its own.</summary>
    public override void OnNewDay() => RefreshSignIn(null);

    public override void ResetInfo()
    {
        NotifyMark.Reset();

        // The next account's tasks read the total before its first refresh.
        List = null;
        Days.Clear();
        CalcLastSignDay();
        Month = SignInCount = TotalSignInCount = CurrentRemedyCount = 0;
    }
}
