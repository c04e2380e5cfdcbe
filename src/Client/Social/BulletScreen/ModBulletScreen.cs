using ZorvPlugin.Security;

namespace GameClient;

/// <summary>Sends and fetches the comments that drift across boss fights, and keeps the player's switch for them.</summary>
public class ModBulletScreen : ClientModule
{
    readonly List<BulletScreenData> bulletScreenDatas = [];
    bool isActive;

    /// <summary>When the player's latest stage-boss fight began; the campaign sets it.</summary>
    public long FightBossTimeStamp;

    public long FightSeconds => Client.System.NowTimeStamp - FightBossTimeStamp;

    static string SwitchKey => Client.Me.PlayerID + ".BulletScreen";

    public bool IsActive
    {
        get => isActive;
        set
        {
            isActive = value;
            PlayerPrefsAES.SetBool(SwitchKey, value);
        }
    }

    /// <summary>A canned comment; empty when the table has none.</summary>
    public string GetRandomMsg =>
        bulletScreenDatas.Count == 0 ? "" : bulletScreenDatas[RandomStream.Looks.Range(0, bulletScreenDatas.Count)].Content;

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("BulletScreen")!;

    public override void InitData(DbAccess db)
    {
        foreach (var row in db.Rows("Barrage"))
            bulletScreenDatas.Add(new(row));
    }

    public override void InitInfo(JObject json) => isActive = PlayerPrefsAES.GetBool(SwitchKey, true);

    public void SendBulletScreen(BulletScreenMsg msg, Action<bool>? onDone) => Send("Insert", msg, onDone);
    public void SendWorldBossBulletScreen(BulletScreenMsg msg, Action<bool>? onDone) => Send("SendWorldBossMsg", msg, onDone);

    static void Send(string action, BulletScreenMsg msg, Action<bool>? onDone) =>
        Client.DataPack.Request("BulletScreen", action, [msg.Level, msg.Content, msg.StartTime], onDone: onDone);

    /// <summary>Fetches the comments on a stage, the earliest first.</summary>
    public void GetMsg(int level, Action<bool, List<BulletScreenMsg>> onDone)
    {
        List<BulletScreenMsg> comments = [];
        Client.DataPack.Request("BulletScreen", "GetMsg", [level],
            reply => comments.AddRange(reply[0].AsArray().Select(entry => new BulletScreenMsg(entry.AsObject())).OrderBy(msg => msg.StartTime)),
            success => onDone(success, comments));
    }
}
