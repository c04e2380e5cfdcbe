using GameUI;
using ZorvPlugin.Http;

namespace GameClient;

/// <summary>Leads from a signed-in account to the running game: it lists the servers and enters the chosen one.</summary>
public class ModNetwork : ClientModule
{
    const string NoConfig = "获取配置信息出错！";

    int waitingCount;

    /// <summary>The servers in the gate's order. The list is emptied once the player is in the game.</summary>
    public List<ServerInfo> ServerList { get; } = [];

    /// <summary>Where the account played last, else the newest server.</summary>
    public ServerInfo? LastServer { get; private set; }

    /// <summary>The chosen server.</summary>
    public ServerInfo? NowServer { get; internal set; }

    /// <summary>Whether <see cref="ShowWaiting"/> has any effect.</summary>
    public bool IsShowWaiting { get; set; } = true;

    static ModConfig Config => Client.Config;
    static LoginInfo Account => Client.Login.Info;

    static KeyValuePair<string, string>[] AccountForm =>
    [
        new("userID", $"{Account.UserID}"), new("token", Account.Token), new("osID", $"{Config.Platform}"),
        new("access", Config.Channel), new("vID", $"{Config.VersionCode}"),
    ];

    /// <summary>The busy sign stays until each call has its <see cref="CloseWaiting"/>.</summary>
    public void ShowWaiting()
    {
        if (!IsShowWaiting)
            return;
        if (waitingCount++ == 0)
            WaitingTip.Show("连接中...");
    }

    /// <summary>Also ends waits that were not shown, or that <see cref="StopWaiting"/> has ended before.</summary>
    public void CloseWaiting()
    {
        waitingCount = Math.Max(waitingCount - 1, 0);
        if (waitingCount == 0)
            WaitingTip.Close();
    }

    /// <summary>Takes the busy sign away although requests are still queued: none can go on until the player has decided.</summary>
    public void StopWaiting()
    {
        waitingCount = 0;
        WaitingTip.Close();
    }

    /// <summary>
    /// Asks the gate for the server list. Without <paramref name="onDone"/> it goes on to the notices and the entry page.
    /// </summary>
    public void QueryServer(Action<bool>? onDone)
    {
        ShowWaiting();
        Client.Note($"DoQueryServer URL={Config.GateURL} osID={Config.Platform} access={Config.Channel} vID={Config.VersionCode}");
        HttpManager.SimplePost(Config.GateURL, AccountForm, (error, answer) =>
        {
            var result = error == null ? ReadServers(answer.Text) : ErrorCode.NET_CONNECT_ERROR;
            CloseWaiting();
            ShowErrorDialog(result, () =>
            {
                if (onDone == null)
                    GameNotice.Show(false);
                else
                    onDone(result);
            }, () => QueryServer(onDone));
        });
    }

    ErrorCode ReadServers(string text)
    {
        Client.Note("DoQueryServer Result=" + text);
        try
        {
            var answer = JObject.Parse(text);
            var code = answer["code"].OptInt(-1);
            if (code != 0)
                return new(code, answer["error"].OptObject());
            TakeServers(answer["result"].AsObject());
            return ErrorCode.SUCCESS;
        }
        catch (Exception e)
        {
            Log.Warning($"[Client] The list of servers can't be read: {e.Message}");
            return ErrorCode.NET_MSG_ERROR;
        }
    }

    void TakeServers(JObject result)
    {
        var last = result["last"].OptString();
        var chosen = NowServer?.ID;
        ServerList.Clear();
        LastServer = null;
        // Nothing that a script can replace has seen the answer yet.
        foreach (var entry in result["servers"].AsArray())
            Hosts.Learn($"ws://{entry["ip"].AsString()}:{entry["port"].AsString()}");
        Hosts.Learn(result["notice"].OptObject()["url"].OptString());
        foreach (var entry in result["servers"].AsArray())
        {
            var server = new ServerInfo(entry.AsObject()) { Index = ServerList.Count };
            if (server.ID == last)
                LastServer = server;
            ServerList.Add(server);
        }
        if (ServerList.Count > 0)
        {
            LastServer ??= ServerList[^1];
            SelectServer((ServerList.Find(server => server.ID == chosen) ?? LastServer).Index);
        }
        Client.Notice.Init(result["notice"].AsObject());
    }

    public void SelectServer(int index)
    {
        NowServer = ServerList.Find(server => server.Index == index);
        if (NowServer == null)
            Log.Error("[Client] Game server is NULL!");
        else
            Client.Note("Game server url = " + NowServer.URL);
    }

    /// <summary>Enters the chosen server, which must be open. <paramref name="onDone"/> receives whether it succeeded.</summary>
    public void DoEnterGame(Action<bool> onDone)
    {
        if (NowServer == null)
            TextTip.Show("当前无服务器，无法进入！");
        else if (NowServer.State == ServerState.Repairing)
            TextTip.Show("当前服务器正在维护中，请稍后再试...");
        else
            QueryFuncConfig((success, message) =>
            {
                if (success)
                {
                    LoadingBar.Show("准备进入游戏，请稍后...", 0, false, null);
                    DoLoginGameServer(onDone);
                }
                else
                    NoticeTip.Tell(message, "重试", () => DoEnterGame(onDone));
            });
    }

    /// <summary>Asks which features the chosen server has switched on.</summary>
    /// <param name="onDone">Gets whether the query succeeded, and the message for the player when it did not.</param>
    public void QueryFuncConfig(Action<bool, string> onDone)
    {
        ShowWaiting();
        KeyValuePair<string, string>[] form = [new("sID", NowServer!.UUID), new("vID", $"{Config.VersionCode}"), new("cID", Config.Channel)];
        HttpManager.SimplePost(Config.ConfigURL, form, (error, answer) =>
        {
            var (success, message) = (false, NoConfig);
            if (error == null)
            {
                Client.Note("GetConfig: " + answer.Text);
                var config = JObject.OptParse(answer.Text);
                success = config["Code"].OptInt(-1) == 0;
                if (success)
                    Client.FuncMgr.FuncConfig = config["Data"].OptObject();
                else if (config["Msg"].OptString() is { Length: > 0 } reason)
                    message = reason;
            }
            CloseWaiting();
            onDone(success, success ? "" : message);
        });
    }

    /// <summary>Gets the player's state from the chosen server and starts all modules with it.</summary>
    public void DoLoginGameServer(Action<bool> onDone)
    {
        MarkServer();
        Client.DataPack.InitPack();
        Client.DataPack.AddPack(new()
        {
            M = "System", A = "Login",
            P = [long.Parse(NowServer!.UUID), $"{Account.UserID}", Account.Token, Config.VersionCode, Account.Channel, Account.PType],
            CallBack = pack =>
            {
                if (pack.Success && pack.Msg!.First is JObject state)
                {
                    Client.Ins.SetInfoJson(state);
                    // The modules compute from the server's time as soon as they start.
                    Client.System.SyncTime(_ => Client.Ins.StartInit(exception => EndInit(exception, onDone)));
                }
                else if (pack.Success)
                    ShowErrorDialog(ErrorCode.NET_MSG_ERROR, () => onDone(false), () => DoLoginGameServer(onDone));
                else if (pack.RetCode.Type != ErrorCodeType.Logout) // A sign-out has already restarted the update step.
                    onDone(false);
            },
        });
    }

    void EndInit(Exception? exception, Action<bool> onDone)
    {
        if (exception != null)
        {
            Log.Exception(exception, this);
            var isFull = Disk.IsFull(exception);
            NoticeTip.Tell(isFull ? Disk.Full : "客户端初始化异常！", "重试", () =>
            {
                // Downloaded tables can be the cause. Signing in begins with the update step, which fetches them again.
                if (!isFull && ResManager.Ins.ForgetDownloads())
                {
                    Client.Login.Logout();
                    return;
                }
                var server = NowServer;
                Client.Ins.Reset();
                NowServer = server;
                DoLoginGameServer(onDone);
            });
            return;
        }
        ServerList.Clear();
        onDone(true);
        Client.Login.LoginServer(ServerVisit.Entered);
        Client.System.SyncAll(null);
    }

    /// <summary>Records the chosen server with the account service, which proposes it the next time.</summary>
    public void MarkServer() => HttpManager.SimplePost(Config.MarkURL, [.. AccountForm, new("sID", NowServer!.ID)], null);

    /// <summary>Tells the player how a request ended, in the way that its error asks for.</summary>
    public void ShowErrorDialog(ErrorCode code, Action next, Action retry)
    {
        if (Config.IsLogEnable && code.Type != ErrorCodeType.Success)
            Log.Error($"[Client] ErrorCode:{code.Code} Message:{code.Desc}");
        switch (code.Type)
        {
            case ErrorCodeType.Success:
                next();
                break;
            case ErrorCodeType.Tip:
                TextTip.Show(code.Info);
                next();
                break;
            case ErrorCodeType.Notify:
                NoticeTip.Tell(code.Info, "确定", next);
                break;
            case ErrorCodeType.Retry:
                NoticeTip.Show(new(code.Info, 2, "重试", "退出", retry, Client.Login.Logout) { IsBackOk = true });
                break;
            case ErrorCodeType.Logout:
                NoticeTip.Tell(code.Info, "退出", Client.Login.Logout);
                break;
        }
    }

    public void Reset()
    {
        ServerList.Clear();
        LastServer = NowServer = null;
        waitingCount = 0;
        IsShowWaiting = true;
    }
}
