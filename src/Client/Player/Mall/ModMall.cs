namespace GameClient;

/// <summary>The mall: its packages, its two lotteries and their news.</summary>
public partial class ModMall : ClientModule
{
    const int BROADCASTNUM = 30;
    const string GemPush = "MallLuckyCat.OnGetGem";

    public readonly NotifyMark MallPackageNotifyMark = new();

    /// <summary>Oldest first.</summary>
    public readonly List<MallBroadcast> LuckOneBroadcastList = [];
    public readonly List<MallBroadcast> LuckCatBroadcastList = [];

    /// <summary>The lucky cat's draws in their order.</summary>
    public readonly List<LuckyCatItem> LuckyCatList = [];

    LuckyCatActivity? mallLuckyCat;

    // The time of the newest broadcast of each lottery.
    long _timeStampCat;
    long _timeStampOne;

    /// <summary>Null while nobody is signed in.</summary>
    public MallPackageActivity? MallPackage { get; private set; }

    public LuckyOneActivity? MallLuckyOne { get; private set; }

    /// <summary>Null until the server has described such an activity. It follows the activity into its next round.</summary>
    public LuckyCatActivity? MallLuckyCat
    {
        get
        {
            if (Client.Activity.GetActivityByType(ActivityType.LuckyCat) is { } activity && activity != mallLuckyCat?.ActivityInfo)
                mallLuckyCat = new(activity);
            return mallLuckyCat;
        }
    }

    public bool MallPackageCanShow => MallPackage is { IsAllSoldOut: false } && GetMallPackageFunc() is { Unlocked: true };

    public SystemFunc? GetLuckyCatFunc() => Client.FuncMgr.GetFunc("Mall.LuckyCat");
    public SystemFunc? GetLuckyOneFunc() => Client.FuncMgr.GetFunc("Mall.LuckyOne");
    public SystemFunc? GetMallPackageFunc() => Client.FuncMgr.GetFunc("Activity.MallPackage");

    public void QueryLuckyOne(Action<bool>? onDone) => Client.DataPack.Request("Mall", "InitLuckyOne", null, reply =>
    {
        if (reply.Count == 0 || reply[0].GetObject() is not { } json)
            return;
        if (MallLuckyOne?.Version == json["Version"].AsInt())
        {
            MallLuckyOne.RefreshInfo(json);
            return;
        }
        MallLuckyOne?.Release();
        MallLuckyOne = new(json);
    }, onDone);

    /// <summary>Fetches the packages that are new or changed, and how often each was bought.</summary>
    public void QueryPackage(bool isShowWaiting, Action<bool>? onDone) =>
        Client.DataPack.Request("Mall", "QueryPackage", [MallPackage?.GetIDArray() ?? []], reply =>
        {
            MallPackage?.UpdatePackageList(reply[0].OptObject());
            MallPackage?.UpdateBuyTimes(reply[1].OptObject());
            Client.EventMgr.SendEvent(EventEnum.System_MallPackageInited);
        }, onDone, silent: !isShowWaiting);

    /// <summary>Fetches the broadcasts of a lottery that are newer than those held.</summary>
    /// <param name="onDone">Whether it succeeded, whether there were new ones, and all that are held.</param>
    public void GetMallBroadcast(MallType type, int actID, Action<bool, bool, List<MallBroadcast>?>? onDone)
    {
        var isCat = type == MallType.LuckyCat;
        Client.DataPack.Request("Mall", "GetMallBroadcast", [(int)type, actID, isCat ? _timeStampCat : _timeStampOne], reply =>
        {
            if (type is not (MallType.LuckyCat or MallType.One))
                return;
            var held = isCat ? LuckCatBroadcastList : LuckOneBroadcastList;
            ref var newest = ref isCat ? ref _timeStampCat : ref _timeStampOne;
            var news = reply[0].AsArray();
            foreach (var line in news)
            {
                if (held.Count >= BROADCASTNUM)
                    held.RemoveAt(0);
                held.Add(new(line.AsObject(), type));
                newest = Math.Max(newest, held[^1].timeStamp);
            }
            onDone?.Invoke(true, news.Count > 0, held);
        }, success =>
        {
            if (!success)
                onDone?.Invoke(false, false, null);
        }, silent: true);
    }

    public void OnGetGem(JArray args) =>
        Client.EventMgr.SendEvent(EventEnum.LuckyCat_GetGem, args[0]["Name"].AsString(), args[0]["Count"].AsInt());

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("MallCat"))
            LuckyCatList.Add(new(row));
        Client.DataPack.RegisterRPC(GemPush, OnGetGem);
    }

    public override void InitInfo(JObject json)
    {
        MallPackageNotifyMark.SetParentNotify(Client.System.NotifyMarkMain);
        MallPackage = new();
        MallPackage.InitInfo();
    }

    /// <summary>Some packages are sold anew each day or week.</summary>
    public override void OnNewDay() => QueryPackage(isShowWaiting: false, null);

    public override void ResetInfo()
    {
        mallLuckyCat = null;
        MallLuckyOne?.Release();
        MallLuckyOne = null;
        MallPackage?.ResetInfo();
        MallPackage = null;
        MallPackageNotifyMark.Reset();
    }

    public override void ResetData()
    {
        base.ResetData();
        _timeStampCat = _timeStampOne = 0;
    }
}
