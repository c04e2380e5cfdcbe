namespace GameClient;

/// <summary>The developers' console: F1 or three fingers, where logging is on or the account is a game master's.</summary>
public class GMMenu : Component
{
    const float Height = 100, ButtonHeight = 20;
    const int TextSize = 12;

    readonly List<(string Name, object Owner)> list = [];
    int selected = -1;
    int lastTouchCount;

    public readonly GUIWindow Window = new("GM控制台", 0, 0, false);

    static LoginInfo Account => Client.Login.Info;

    protected override void OnStarted()
    {
        AddWindow("玩家", new GMPlayer());
        AddWindow("背包", new GMBag());
        AddWindow("装备", new GMEquip());
        AddWindow("英雄", new GMHero());
        AddWindow("主线", new GMMaintask());
        AddWindow("战役", new GMCampagin());
        AddWindow("充值", new GMPay());
        AddWindow("重置", new GMReset());
        AddWindow("rez", new GMMaze());
    }

    /// <summary>Lists an entry. It gets a button when it has a window, as <see cref="ClientGUI"/> asks for.</summary>
    public void AddWindow(string name, object obj) => list.Add((name, obj));

    protected override void OnFrame()
    {
        if (!Client.Config.IsLogEnable && !Account.IsGM)
            return;
        if (Input.Pressed(Key.F1))
            Toggle();
        else if (Input.Released(Key.Escape))
            ClientGUI.Ins.CloseWindow(this);

        if (Input.Touches != lastTouchCount)
        {
            lastTouchCount = Input.Touches;
            if (lastTouchCount > 2)
                Toggle();
        }
        if (selected >= 0 && !ClientGUI.Ins.IsWindowOpen(list[selected].Owner))
            selected = -1;
    }

    protected override void OnDisabled()
    {
        if (ClientGUI.Ins)
            ClientGUI.Ins.CloseWindow(this);
    }

    void Toggle()
    {
        if (ClientGUI.Ins.IsWindowOpen(this))
            ClientGUI.Ins.CloseWindow(this);
        else
            ClientGUI.Ins.ShowWindow(this, false);
    }

    public void OnWinOpen()
    {
        var host = ClientGUI.Ins;
        Window.WinRect = new(host.OriginPos.X, host.VisibleSize.Y - Height, host.VisibleSize.X, Height);
    }

    public void OnWinClose() => ClientGUI.Ins.ShowGUI = false;

    public void WinFunc()
    {
        if (Client.IsInited)
            ShowEntries();
        else if (Account.UserID != 0)
            ShowAccount();
        Overlay.Space();
        if (Overlay.Button("关闭", ButtonHeight))
            ClientGUI.Ins.CloseWindow(this);
    }

    void ShowEntries()
    {
        if (!list.Exists(entry => ClientGUI.HasWindow(entry.Owner)))
        {
            Overlay.Label("未打开GM功能\n请定义CLIENT_GM！", TextSize);
            return;
        }
        Overlay.BeginRow();
        for (var i = 0; i < list.Count; i++)
            if (ClientGUI.HasWindow(list[i].Owner) && Overlay.Button(list[i].Name, ButtonHeight))
                Select(i);
        Overlay.EndRow();
    }

    /// <summary>Opens an entry's window and closes the previous one.</summary>
    void Select(int entry)
    {
        if (selected >= 0)
            ClientGUI.Ins.CloseWindow(list[selected].Owner);
        selected = ClientGUI.Ins.ShowWindow(list[entry].Owner, false) ? entry : -1;
    }

    void ShowAccount()
    {
        Overlay.BeginRow();
        Overlay.Label($"UID:{Account.UserID}", TextSize);
        if (Account.IsGM && Client.Network.NowServer != null && Overlay.Button("重置账号", ButtonHeight))
            ResetAccount();
        Overlay.EndRow();
    }

    /// <summary>Resets the account on the chosen server and deletes its cache files.</summary>
    internal static void ResetAccount()
    {
        Client.DataPack.Connect(); // An open connection may lead to the server that was chosen before.
        Client.DataPack.Request("System", "GM_ResetAll", [], _ =>
        {
            var root = CacheFile.RootDir; // Before the data pass it is the folder of all accounts.
            CacheFile.RootDir = Client.System.AccountFolder;
            CacheFile.Clear();
            CacheFile.RootDir = root;
        });
    }
}
