using System.Collections;
using GameUI;

namespace GameClient;

/// <summary>
/// The root of the game. It finds the modules, starts them after each sign-in, one per frame behind the loading bar, and resets them
/// at sign-out.
/// </summary>
public partial class Client : Component
{
    internal readonly List<ClientModule> modulesList = [];
    JObject? infoJson;
    DBUtil? db;
    Exception? exception;
    bool hasFailed;

    public static Client Ins { get; private set; }

    /// <summary>Whether the server has signed the player in. The modules may still be starting.</summary>
    internal bool IsSignedIn { get; private set; }

    /// <summary>Whether the player is in the game and all modules are ready.</summary>
    public static bool IsInited => Ins && Ins.Inited;

    public string DbFileName = "";
    public string ConfigFileName = "";
    public bool IgnoreUpdate;
    public bool IgnoreScript;

    /// <summary>All modules have been started and none was reset since.</summary>
    public bool Inited { get; set; }

    /// <summary>Tests switch this off to keep the update step from starting on the first frame.</summary>
    internal static bool StartsByItself { get; set; } = true;

    /// <summary>Keeps preloaded resources in memory.</summary>
    public List<object?> Preloads { get; } = [];

    public static string LoadTipInfo => Config.IsTVMode ? "正在加载客户端数据..." : "正在加载客户端数据（不消耗流量）...";

    protected override void OnCreated()
    {
        Object.SurvivesScenes = true;
        if (Ins)
        {
            Log.Error("Client has been created mutiple times!", this);
            return;
        }
        Ins = this;
        FindModules();
        App.AddressFailed += () => TextTip.Show("无法打开链接，请检查浏览器");
        TryInit();
    }

    /// <param name="remedy">What the player tries after a failure.</param>
    void TryInit(Action? remedy = null)
    {
        try
        {
            remedy?.Invoke();
            InitClient();
            hasFailed = false;
        }
        catch (Exception e)
        {
            hasFailed = true;
            Log.Exception(e, this);
            if (e is StartException { Remedy: var (name, next) })
                StartFailure.Show(e.Message, (name, () => StartAfter(next)));
            else
                StartFailure.Show(e is StartException ? e.Message : $"游戏设置无法读取，请重新安装游戏。\n{e.Message}");
        }
    }

    void StartAfter(Action remedy)
    {
        TryInit(remedy);
        OnStarted();
    }

    /// <summary>What it reads may have been downloaded, and only a later step can replace that.</summary>
    void InitClient()
    {
        try
        {
            ReadSettings();
        }
        catch (Exception e) when (e is not StartException && ResManager.Ins.ForgetDownloads())
        {
            Log.Exception(e, this);
            ReadSettings();
        }
    }

    void ReadSettings()
    {
        Config.InitConfig(ConfigFileName);
        Notification.Init();
        Words.InitDFA();
    }

    protected override void OnStarted()
    {
        if (Ins != this || hasFailed || !StartsByItself)
            return;
        System.DeviceActive();
        Update.DoUpdate(null);
    }

    protected override void OnDisabled()
    {
        modulesList.Clear();
        db?.Close();
        db = null;
    }

    /// <summary>Takes the player's state from the server. While in the game, all modules get it at once.</summary>
    public void SetInfoJson(JObject infoJson)
    {
        this.infoJson = infoJson;
        IsSignedIn = true;
        if (!Inited)
            return;
        ResetInfo();
        InitInfoSync();
    }

    public void InitInfoSync()
    {
        try
        {
            foreach (var module in modulesList)
                module.InitInfo(infoJson!);
            Note("Info Sync inited !");
        }
        catch (Exception e)
        {
            exception = e;
            Log.Exception(e, this);
        }
        infoJson = null;
    }

    /// <summary>Starts all modules unless they are running. The callback gets the exception that stopped the start, or null.</summary>
    public void StartInit(Action<Exception?> onDone)
    {
        if (!Inited)
            StartRoutine(Init(onDone));
    }

    IEnumerator Init(Action<Exception?> onDone)
    {
        Note("Init Start !");
        PerAccountAttribute.Remember();
        exception = null;
        foreach (var pass in (Func<IEnumerator>[])[InitData, InitInfo, InitEnd, Preload])
        {
            yield return pass();
            if (exception == null)
                continue;
            onDone(exception);
            yield break;
        }
        Inited = true;
        CheckNotify();
        EventMgr.SendEvent(EventEnum.System_ClientInited);
        Note("Init End !");
        onDone(null);
    }

    IEnumerator InitData()
    {
        ShowProgress(LoadTipInfo, .05f);
        Note("Use DB File: " + DbFileName);
        db = new DBUtil(DbFileName, BuiltContent.DatabasePassword, Config.IsLogEnable);
        try
        {
            if (!db.Open())
                exception = db.dbAccess.Failure ?? new IOException(DbFileName + " can't be opened");
        }
        catch (Exception e)
        {
            exception = e;
        }
        if (exception != null)
        {
            db.Close();
            yield break;
        }
        ShowProgress(LoadTipInfo, .1f);
        yield return Wait.Frame;
        yield return Walk(module => module.InitData(db.dbAccess), .1f, .4f);
        db.Close();
        if (exception == null)
            Note("Data inited !");
    }

    IEnumerator InitInfo()
    {
        ShowProgress(LoadTipInfo, .5f);
        yield return Walk(module => module.InitInfo(infoJson!), .5f, .3f);
        infoJson = null;
        if (exception == null)
            Note("Info inited !");
    }

    IEnumerator InitEnd()
    {
        ShowProgress(LoadTipInfo, .6f);
        yield return Walk(module => module.InitEnd(), .6f, .3f);
        if (exception == null)
            Note("Init End !");
    }

    /// <summary>Runs a step for one module in each frame and stops at the first exception.</summary>
    IEnumerator Walk(Action<ClientModule> step, float start, float share)
    {
        for (var i = 0; i < modulesList.Count; i++)
        {
            try
            {
                step(modulesList[i]);
            }
            catch (Exception e)
            {
                exception = e;
                yield break;
            }
            ShowProgress(LoadTipInfo, start + share * (i + 1) / modulesList.Count);
            yield return Wait.Frame;
        }
    }

    IEnumerator Preload()
    {
        const string tip = "正在加载游戏资源...";
        ShowProgress(tip, 1);
        var list = UResources.Load<PreloadResources>("Preloads");
        if (list)
        {
            foreach (var path in list.Paths)
            {
                Preloads.Add(UResources.Load(path));
                ShowProgress(tip, .9f + .1f * Preloads.Count / list.Paths.Count);
                yield return Wait.Frame;
            }
        }
        yield return Wait.Frame;
        Note("Preload End !");
    }

    static void ShowProgress(string tip, float value) =>
        LoadingBar.Show(tip + value.ToString("00%"), value, false, null);

    /// <summary>Writes a line to the log when logging is on.</summary>
    internal static void Note(string text)
    {
        if (Config.IsLogEnable)
            Log.Info("[Client] " + text);
    }

    /// <summary>Tells all modules that a new day of the game has begun.</summary>
    internal void TellNewDay(bool isNewWeek) => TellAll(module =>
    {
        module.OnNewDay();
        if (isNewWeek)
            module.OnNewWeek();
    });

    internal void TellClockSet() => TellAll(module => module.OnClockSet());
    internal void TellHeroGone(HeroInfo hero) => TellAll(module => module.OnHeroGone(hero));

    internal void CheckNotify()
    {
        if (Inited)
            TellAll(module => module.CheckNotify());
    }

    /// <summary>What fails in one module does not keep the news from the others.</summary>
    void TellAll(Action<ClientModule> tell)
    {
        foreach (var module in modulesList)
        {
            try
            {
                tell(module);
            }
            catch (Exception e)
            {
                Log.Exception(e, module);
            }
        }
    }

    /// <summary>Resets all modules for a new sign-in.</summary>
    public void Reset()
    {
        // The server may sign the player out while the modules are still starting.
        StopRoutine();
        foreach (var module in modulesList)
            module.StopRoutine();
        ResetInfo();
        ResetData();
        PerAccountAttribute.Restore();
        DataPack.ClearPack();
        Network.Reset();
        db?.Close();
        Preloads.Clear();
        Inited = IsSignedIn = false;
    }

    public void ResetInfo()
    {
        for (var i = modulesList.Count - 1; i >= 0; i--)
            modulesList[i].ResetInfo();
        Log.Info("[Client] Reset Info !");
    }

    public void ResetData()
    {
        for (var i = modulesList.Count - 1; i >= 0; i--)
            modulesList[i].ResetData();
        Log.Info("[Client] Reset Data!");
    }
}
