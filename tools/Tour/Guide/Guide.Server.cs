using System.Diagnostics;
using System.Text.Json.Nodes;
using GameClient;
using GameUI;
using Server.Game;
using ZorvPlugin.Pack.Socket;

namespace Tour;

// Accounts, other players and the line to the local server.
sealed partial class Guide
{
    const string Password = "tour123";

    /// <summary>In real time. Even on a very busy machine only a server that hangs takes so long.</summary>
    public static readonly TimeSpan ServerPatience = TimeSpan.FromMinutes(5);

    readonly List<(string? Request, Trouble Trouble)> troubles = [];

    /// <summary>Both ends of the game's connection.</summary>
    (WebSocket? Client, Connection? Server) line;
    string? account;
    DateTimeOffset? frozenAt;
    bool isServerBusy;

    /// <summary>Decides about requests that no verb has named.</summary>
    public Func<Trouble>? RandomTrouble { get; set; }

    /// <summary>New players get the prologue and the pointing hand. Without this they begin at the choice of the hero.</summary>
    public bool PlaysTutorial { get; set; }

    /// <summary>Who has signed in last; null before the first sign-in.</summary>
    public string? Account => account;

    World World => services.Server.World;
    static string MyID => $"{Client.Network.NowServer!.UUID}_{Client.Login.Info.UserID}";

    /// <summary>
    /// Signs in, after signing out if needed. <c>grown</c> keeps its progress, <c>new</c> starts afresh each time, and any other
    /// name is a new player who keeps it.
    /// </summary>
    /// <param name="toCity">Closes what greets the player; without it the walk goes on as soon as the game has loaded.</param>
    public void SignIn(string name, bool toCity = true)
    {
        Enter(name);
        Until(() => !LoadingBar.IsShowing);
        if (!toCity)
            return;
        if (IsOpen<ChooseHeroBoard>())
        {
            Tap("踏上旅程");
            Until(() => Client.Me.MyHerosCount > 0 && !LoadingBar.IsShowing);
        }
        BackToCity();
    }

    /// <summary>Signs the present account out and in again.</summary>
    public void SignInAgain(bool toCity = true) => SignIn(account!, toCity);

    /// <summary>Waits until no request is open, and repeats those that were cut off.</summary>
    public void AwaitAnswers() => Until(() =>
    {
        if (!NoticeTip.TipDatas.Exists(OffersRetry) || Scenes.Find<NoticeTip>() is not { } notice)
            return !Client.DataPack.IsBusy;
        if (OffersRetry(NoticeTip.TipDatas[0]))
            notice.OkButton();
        else
            notice.NoButton();
        return false;
    }, 120, "the answers to all requests");

    static bool OffersRetry(NoticeTipData notice) => notice is { OkText: "重试", NoText: "退出" };

    void Enter(string name)
    {
        if (Client.IsInited)
            Client.Login.Logout();
        Until(() => UI.Ins && UI.Load.CurrentLoad == UIType.Load_Login);
        if (account is not null)
            foreach (var leftover in Leftovers.Find())
                errors.Enqueue(leftover);
        account = name;
        Change(_ => Register(name));
        Client.Login.Login(name, Password);
        Until(() => UI.Load.CurrentLoad != UIType.Load_Login && Client.Network.NowServer is not null);
        Client.EventMgr.AddSysListener(EventEnum.System_ClientInited, SwitchTutorial);
        EnterServer.DoEnter();
        Until(() => Client.IsInited);
        Client.EventMgr.RemoveSysListener(EventEnum.System_ClientInited, SwitchTutorial);
    }

    void SwitchTutorial(EventEnum type, object[] args) => ((GameClient.Scripting.LuaTable)LuaApp.Ins.Global!["Tutorial"]!)["isOff"] = !PlaysTutorial;

    Server.Session Register(string name)
    {
        var accounts = new Server.Accounts(World.Storage);
        var password = ZorvPlugin.Security.MD5Util.GetMD5(Password);
        var session = World.Storage.Find($"account/own/{name.ToLowerInvariant()}") is null ? accounts.Register(name, password) : accounts.SignIn(name, password);
        session.Account["Card"] = true;
        return session;
    }

    /// <summary>Leaves any fight and closes all screens, and the announcements that follow, until only the city shows.</summary>
    public void BackToCity()
    {
        const int mostScreens = 30;
        for (var i = 0; i < mostScreens; i++)
        {
            if (!CloseTop() && !Within(1, CloseTop, framesPerTry: 10))
                return;
            Frames(10);
        }
        throw new WalkFailure("The way back to the city does not end.");
    }

    /// <summary>Returns false when there is nothing left to close.</summary>
    bool CloseTop()
    {
        Until(() => !LoadingBar.IsShowing);
        NewFuncTipDialog.ShowNewFuncList.Clear();
        if (Scenes.Find<NoticeTip>() is { } notice)
        {
            if (OffersRetry(NoticeTip.TipDatas[0]))
                notice.OkButton();
            else
                NoticeTip.Close();
        }
        else if (UI.Dialog.CurrentDialog != UIType.None)
            UI.Dialog.CloseUI();
        else if (GameUIInterface.IsInGameSight && Client.Game.Mode != GameMode.Campaign)
            UI.Interface.ExitGame(UIBackType.Main);
        else if (UI.Dialog.DialogStack.Count > 1)
            UI.Dialog.CloseUI();
        else if (UI.Dialog.CurrentMenu != UIType.Dialog_MainMenu_Main)
            MainUI.Show();
        else if (Scenes.Find<ShrinkWindow>() is { showButton.On: true } drawer)
            drawer.CloseWindow();
        else
            return Within(Patience, () => BackGroundMovement.instance!.IsTweenPlayed && !UI.EventMgr.Greetings.IsDue) && UI.Dialog.CurrentDialog != UIType.None;
        return true;
    }

    /// <summary>Changes the player on the server, then signs in again: for states that taps would take too long to reach.</summary>
    public void OnServer(Action<Server.Game.Player> change)
    {
        Change(world => change(world.FindPlayer(MyID)!));
        SignInAgain();
    }

    /// <summary>Lets the team march at this stage from now on, with an empty box.</summary>
    public void MarchAt(int stage) => OnServer(player =>
    {
        player.State["Campaign"]!["NowHook"] = stage;
        player.State["Campaign"]!["BoxCount"] = 0;
    });

    /// <summary>Gives the player items of any kind on the server, then signs in again.</summary>
    public void Give(params (int Item, long Amount)[] items) => OnServer(player =>
    {
        var bag = new Call(World, player, player.Now).Bag;
        foreach (var (item, amount) in items)
            bag.Give(item, amount);
    });

    /// <summary>The player has paid for an order of the table IAP, and the client has yet to collect the goods.</summary>
    public void Pay(int order, int count) => Change(world =>
    {
        var number = $"{MyID}_paid{Guid.NewGuid()}";
        world.Storage.Put($"order/{number}", new() { ["ID"] = order, ["Count"] = count, ["Paid"] = true });
        world.FindPlayer(MyID)!.Notes.List("Orders").Add(number);
    });

    /// <summary>Lets the client hold the gold that the server knows of.</summary>
    public void ReadGold() => Change(world =>
    {
        var gold = world.FindPlayer(MyID)!.State["Restore"]!["Gold"]!;
        Client.Me.Gold.SetValue(gold["Value"].Long(), gold["Start"].Long());
    });

    /// <summary>Changes anything on the server. The client is not told.</summary>
    public void Change(Action<World> change)
    {
        AwaitServer();
        lock (World.Lock)
        {
            change(World);
            World.Storage.Save();
        }
    }

    /// <summary>Signs a second player in on the same game server.</summary>
    /// <param name="grown">Gives it the progress of <c>grown</c> instead of a new player's.</param>
    public OtherPlayer Another(string nickname, bool grown = false)
    {
        var zone = Array.Find(Zone.All, zone => $"{zone.Number}" == Client.Network.NowServer!.UUID)!;
        var user = 0L;
        var token = "";
        Change(world =>
        {
            var other = Register(nickname);
            user = other.Account["ID"].Long();
            token = other.Token;
            world.Enter(zone, user, grown ? Server.Accounts.Grown : null).Profile["Nickname"] = nickname;
        });
        var player = new OtherPlayer(this, services.Server.Address, zone.Player(user));
        player.Ask("System.Login", zone.Number, $"{user}", token);
        return player;
    }

    /// <summary>The server refuses the next request of this name ("Player.ChangeName"), or with null the next one at all.</summary>
    public void RefuseNext(string? request = null) => Plan(request, Trouble.Refused);

    /// <summary>The connection breaks in place of the answer, and the client offers to try again.</summary>
    public void CutOffNext(string? request = null) => Plan(request, Trouble.CutOff);

    /// <summary>Like <see cref="CutOffNext"/>, but the server carries the request out.</summary>
    public void LoseNextAnswer(string? request = null) => Plan(request, Trouble.AnswerLost);

    void Plan(string? request, Trouble trouble) => Change(_ => troubles.Add((request, trouble)));

    /// <summary>Runs on the server's thread, under its lock.</summary>
    Trouble TroubleFor(string request)
    {
        var index = troubles.FindIndex(planned => planned.Request is null || planned.Request == request);
        if (index < 0)
            return RandomTrouble?.Invoke() ?? Trouble.None;
        var trouble = troubles[index].Trouble;
        troubles.RemoveAt(index);
        return trouble;
    }

    /// <summary>Plays while the server answers nothing. The answers come together at the next frame.</summary>
    public void WhileServerIsBusy(Action play)
    {
        AwaitServer();
        lock (World.Lock)
        {
            isServerBusy = true;
            play();
            isServerBusy = false;
        }
    }

    /// <summary>Holds the next frame back until all that is under way has arrived, so that a busy machine changes nothing.</summary>
    void AwaitServer()
    {
        if (isServerBusy)
            return;
        var start = Stopwatch.GetTimestamp();
        for (var spin = new SpinWait(); WebRequest.IsAnyUnderWay || IsMessageUnderWay(); spin.SpinOnce())
            if (Stopwatch.GetElapsedTime(start) > ServerPatience)
                throw new WalkFailure($"The local server has not answered for {ServerPatience.TotalSeconds} s.");
    }

    bool IsMessageUnderWay()
    {
        if (!Client.Ins || WebSocketPack.Ins.Socket is not { HasEnded: false } socket)
            return false;
        if (!socket.HasOpened)
            return true;
        if (line.Client != socket || line.Server is null)
            line = (socket, services.Server.Game.Newest);
        lock (World.Lock)
            return line.Server is not { IsClosed: false } server || server.AnsweredCount < socket.SentCount || socket.ReceivedCount < server.SentCount;
    }

    /// <summary>Signs in again while the date stands still, and reports where the server's state differs from the client's.</summary>
    public void CompareWithServer()
    {
        if (!Client.IsInited || account is null or Server.Accounts.New)
            return;
        RandomTrouble = null;
        Change(_ => troubles.Clear());
        Client.DataPack.AddAllWait();
        frozenAt = DateTimeOffset.FromUnixTimeSeconds(clock.GetUtcNow().ToUnixTimeSeconds() + 1).AddSeconds(.5);
        Frames(1);

        // The client knows the server's time only to the second, and gold grows with it. A guild may admit the player as soon as he looks.
        Client.System.SyncTime(null);
        Client.Guild.GetMyGuildInfo(null);
        Client.DataPack.Request("Mine", "GetMyMine", null); // So may raiders take the mine, and a letter tells of it.
        Client.Me.Gold.OnRestoreValueChange(); // Otherwise it tells only once a minute that it has grown.
        Client.Task.GetTask(TaskMode.DailyTask); // This checks them. Those that end at an hour look at the clock once a minute, too.
        Seconds(3);
        AwaitAnswers();
        foreach (var shop in OpenScreens().OfType<MallPackageShopBoard>().ToList())
            shop.Object.Active = false; // The sign-out closes it, and then its packages count as seen.
        var held = Possessions.Read();
        var known = Knowledge.Read();
        Enter(account);
        var differences = Possessions.Differences(held, Possessions.Read()).ToList();
        Client.System.RecordHookTime(); // Rewards for the time away would come between.
        AwaitAnswers();
        Seconds(2);
        AwaitAnswers();
        if (!hasChanged && options.TroublePercent == 0) // What was refused can't be known.
            differences.AddRange(Knowledge.Differences(known, Knowledge.Read()));
        differences.ForEach(Report);
        frozenAt = null;
    }
}
