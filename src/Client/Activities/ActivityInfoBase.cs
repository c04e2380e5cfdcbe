using GameClient.Scripting;

namespace GameClient;

/// <summary>
/// An event that the server describes: when it is listed, when it runs, its texts, pictures and script. A subclass calls
/// <see cref="InitInfo"/>, reads its own keys and calls <see cref="ExecLua"/> last.
/// </summary>
public partial class ActivityInfoBase
{
    const string DefaultColor = "#204654";
    const string LuaGlobal = "CurrentActivityInfo";

    public readonly NotifyMark NotifyMark = new();

    /// <summary>Lit while the activity is listed and has not been opened.</summary>
    public readonly NotifyMark ReadNotifyMark = new();

    public ActivityType Type;
    public int ID;
    public int Version;

    /// <summary>Lists put smaller numbers first.</summary>
    public int Index;
    public long ShowTimeBegin;

    /// <summary>0 when the activity is listed without end.</summary>
    public long ShowTimeEnd;
    public string Title = "";
    public long StartTime;

    /// <summary>0 when the activity never ends.</summary>
    public long EndTime;
    public string ShortDesc = "";
    public string? Lua;
    public ActivityShowType ShowType;
    public DownloadTexture IconPic;

    /// <summary>The banner.</summary>
    public DownloadTexture AdvPic;

    /// <summary>The table that the script returned.</summary>
    public LuaTable? LuaScript;

    /// <summary>The counters of the activity's tasks.</summary>
    public readonly Dictionary<string, long> StatValue = [];

    /// <summary>The player's progress has arrived from the server.</summary>
    public bool InfoInited;

    /// <summary>Cleared when the server withdraws the activity.</summary>
    public bool _IsShow = true;

    protected static long Now => Client.System.NowTimeStamp;

    public virtual bool IsRead { get; set; }
    public virtual bool IsShow => IsInShowTime && _IsShow;

    public virtual bool IsShowInMenu => Type is ActivityType.Normal or ActivityType.LuckyCat or ActivityType.Devotion
        or ActivityType.TVScan or ActivityType.LuckyOne or ActivityType.Turntable;

    public bool IsBegin => GetState() == ActivityState.Started;
    public bool IsForever => ShowTimeEnd == 0;

    protected bool IsInShowTime => Now >= ShowTimeBegin && (IsForever || Now < ShowTimeEnd);

    public void InitInfo(JObject json)
    {
        ID = json["ID"].AsInt();
        Version = json["Version"].AsInt();
        Index = json["Index"].OptInt(0);
        ShowTimeBegin = json["ShowTimeBegin"].AsLong();
        ShowTimeEnd = json["ShowTimeEnd"].AsLong();
        Title = json["Title"].OptString();
        StartTime = json["StartTime"].AsLong();
        EndTime = json["EndTime"].AsLong();
        ShortDesc = json["ShortDesc"].OptString();
        Lua = json["Lua"].GetString();
        ShowType = json["ShowType"].OptEnum(ActivityShowType.Normal);
        IconPic = Picture(json["IconURL"]);
        AdvPic = Picture(json["AdvURL"]);
        ReadNotifyMark.SetParentNotify(NotifyMark);
    }

    /// <summary>A URL without a host names a picture on the gate's host.</summary>
    protected static DownloadTexture Picture(JToken url) => new(CacheFile.RootDir + ModActivity.CacheDir + "/", url.OptString(), Client.Config.GateURL);

    public ActivityState GetState() =>
        Now < StartTime ? ActivityState.Before
        : EndTime == 0 || Now < EndTime ? ActivityState.Started
        : ActivityState.Ended;

    public void CheckNotify() => ReadNotifyMark.ChangeNotify(IsShow && !IsRead);

    /// <summary>Applies the player's progress. Only the first call counts; afterwards the client's counters are the newer ones.</summary>
    public virtual void UpdateState(JObject? json)
    {
        if (InfoInited)
            return;
        TaskStats.Read(json?["Stat"], StatValue);
        InfoInited = true;
    }

    public virtual string GetTimeDesc(ActivityTimeType type)
    {
        var format = type == ActivityTimeType.Short ? "M月d日HH时" : "yyyy-M-d HH:mm";
        if (EndTime != 0)
            return $"{Date(StartTime)} 至 {Date(EndTime)}";
        return StartTime < Now ? "长期" : $"{Date(StartTime)} 开始";

        string Date(long time) => time.ToDateTime().ToString(format);
    }

    /// <summary>A count-down to the start or the end.</summary>
    public string GetStateDesc() => GetState() switch
    {
        ActivityState.Before => CountDown(StartTime, "开始"),
        ActivityState.Started => EndTime == 0 ? "长期有效" : CountDown(EndTime, "结束"),
        _ => "已结束",
    };

    static string CountDown(long time, string word) => TimeSpan.FromSeconds(time - Now) switch
    {
        { Days: >= 1 and var days } => $"{days}天后{word}",
        { Hours: >= 1 and var hours } => $"{hours}小时后{word}",
        { Minutes: >= 1 and var minutes } => $"{minutes}分钟后{word}",
        _ => $"即将{word}",
    };

    /// <summary>Wraps the text in the first colour that the short description uses.</summary>
    public string GetColorText(string text)
    {
        var start = ShortDesc.IndexOf('#');
        var color = start >= 0 && start + DefaultColor.Length <= ShortDesc.Length ? ShortDesc.Substring(start, DefaultColor.Length) : DefaultColor;
        return $"<color={color}>{text}</color>";
    }

    /// <summary>Runs the activity's script, if its signature is genuine.</summary>
    public void ExecLua()
    {
        if (string.IsNullOrEmpty(Lua))
            return;
        if (!SignedScript.IsGenuine(Lua))
        {
            Log.Error($"The script of activity {ID} is not signed and does not run");
            return;
        }
        var globals = LuaApp.Ins.Init().Global!;
        globals[LuaGlobal] = this;
        LuaScript = LuaApp.Ins.DoString(Lua, $"Activity:{ID}") as LuaTable;
        globals[LuaGlobal] = null;
    }

    public LuaComponent? GetLuaComponent() => LuaScript?.Find("Com") as LuaComponent;

    public virtual JObject ToJson() => new()
    {
        ["Type"] = (int)Type,
        ["ID"] = ID,
        ["Version"] = Version,
        ["Index"] = Index,
        ["ShowTimeBegin"] = ShowTimeBegin,
        ["ShowTimeEnd"] = ShowTimeEnd,
        ["Title"] = Title,
        ["StartTime"] = StartTime,
        ["EndTime"] = EndTime,
        ["ShortDesc"] = ShortDesc,
        ["Lua"] = Lua,
        ["ShowType"] = (int)ShowType,
        ["IconURL"] = IconPic.URL,
        ["AdvURL"] = AdvPic.URL,
    };
}
