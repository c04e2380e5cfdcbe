namespace GameUI;

/// <summary>
/// Listens to client events while the player is signed in. It shows toasts, plays the sounds of menus and fills the queue of what
/// greets the player.
/// </summary>
public partial class UIEventManager : Component
{
    const float AnnouncementDelay = .5f;

    /// <summary>Each announcement is tried once per login.</summary>
    [PerAccount] public static bool hasShowNotice;
    [PerAccount] public static bool hasShowSignIn;
    [PerAccount] public static bool hasShowHookReward;
    [PerAccount] public static bool hasShowLevelUpReward;

    readonly List<(EventEnum, EventListener)> listeners;
    bool IsRegistered;

    /// <summary>The open screens are to show themselves again, as soon as the modules have the answers to what they have asked meanwhile.</summary>
    bool isOutdated;

    HookRewardInfo? idleReward;
    List<EquipInfo> idleEquips = [];

    /// <summary>What opens by itself.</summary>
    public Greetings Greetings { get; } = new();

    public UIEventManager() => listeners =
    [
        (EventEnum.UI_EnterDialog, EnterDialog),
        (EventEnum.System_NewFuncUnlocked, OnNewFunction),
        (EventEnum.System_OverDay, Refresh),
        (EventEnum.System_WsClientConnected, Refresh),
        (EventEnum.System_ActivityInited, CheckReward),
        (EventEnum.Game_Campaign_Win, OnBossBeaten),
        (EventEnum.Player_LevelUp, OnPlayerLevelUp),
        (EventEnum.Player_VIPLevelUp, OnVIPLevelUp),
        (EventEnum.Friend_OnDelete, FriendMsg),
        (EventEnum.Friend_OnNewFriend, FriendMsg),
        (EventEnum.Friend_OnRequest, FriendMsg),
        (EventEnum.Friend_OnReceiveGift, FriendMsg),
        (EventEnum.Friend_OnGiftGet, FriendMsg),
        (EventEnum.Guild_OnAccept, GuildMsg),
        (EventEnum.Guild_OnDutyChange, GuildMsg),
        (EventEnum.Guild_OnKickout, GuildMsg),
        (EventEnum.Guild_OnMasterChange, GuildMsg),
        (EventEnum.Guild_OnMemberAccept, GuildMsg),
        (EventEnum.Guild_OnMemberEnter, GuildMsg),
        (EventEnum.Guild_OnMemberKickout, GuildMsg),
        (EventEnum.Guild_OnMemberLeave, GuildMsg),
        (EventEnum.Guild_OnRefuse, GuildMsg),
        (EventEnum.Guild_OnRequest, GuildMsg),
        (EventEnum.Guild_OnApplyMaster, GuildMsg),
        (EventEnum.Chat_OnGuildMsg, ChatMsg),
        (EventEnum.Chat_OnPrivateMsg, ChatMsg),
        (EventEnum.Home_ChangeByFriend, HomeMsg),
        (EventEnum.Player_TitleRobed, OnTitleRobed),
    ];

    public void RegisterListener()
    {
        IsRegistered = true;
        UI.Dialog.OnShow += OnShowMenuAudio;
        Client.System.Woke += OnWoke;
        Client.EventMgr.OnGetNewHero += UI.Interface.GetNewHero;
        UIInfo.RegisterPlayerUpgrade();
        foreach (var (type, listener) in listeners)
            Client.EventMgr.AddListener(type, listener);
        QueryActivitiesTomorrow();
    }

    /// <summary>Activities begin and end at midnight, so they are asked for shortly after each one. A board that is open shows them at once.</summary>
    void QueryActivitiesTomorrow()
    {
        var midnight = DateTimeExt.GetDayStart(Client.System.NowTimeStamp) + GameDay.Length;
        Client.Timer.AddWait(midnight + Client.System.QueryActivityDelay, () =>
        {
            Client.Activity.QueryRounds();
            isOutdated = true;
            QueryActivitiesTomorrow();
        });
    }

    /// <summary>The clock has jumped, and open pages still tell what it said before.</summary>
    void OnWoke()
    {
        isOutdated = true;
        GreetAfterAbsence();
    }

    public void UnRegisterListener()
    {
        if (!IsRegistered)
            return;
        UI.Dialog.OnShow -= OnShowMenuAudio;
        Client.System.Woke -= OnWoke;
        Client.EventMgr.OnGetNewHero -= UI.Interface.GetNewHero;
        foreach (var (type, listener) in listeners)
            Client.EventMgr.RemoveListener(type, listener);
    }

    /// <summary>Called when the player signs out.</summary>
    public void Reset()
    {
        UnRegisterListener();
        IsRegistered = isOutdated = false;
        NewFuncTipDialog.ShowNewFuncList.Clear();
        Greetings.Clear();
        BackGroundMovement.instance?.TweenOnDone -= ShowAnnouncements;
        GetHeroBoard.showOnUiGetDatas.Clear();
    }

    protected override void OnFrame()
    {
        if (!IsRegistered || !Client.IsInited)
            return;
        Greetings.Update();
        if (!isOutdated || Client.DataPack.IsBusy)
            return;
        isOutdated = false;
        UI.Dialog.Refresh();
    }

    void EnterDialog(EventEnum type, params object[] args)
    {
        var screen = (UIType)args[0];
        if (UI.Dialog.GetBaseUI(screen) is { } opened)
            NewFuncTipDialog.ShowNewFuncList.RemoveAll(func => func.GotoViewName == opened.GetType().Name); // The player has found it already.
        if (screen == UIType.Dialog_MainMenu_Main)
            CallLater(ShowAnnouncement, AnnouncementDelay);
    }

    /// <summary>Most screens show something that begins anew each day, and nobody could tell of changes while the connection was down.</summary>
    void Refresh(EventEnum type, params object[] args) => isOutdated = true;

    /// <summary>The heroes fight on behind an open page, which may show what they have won.</summary>
    void OnBossBeaten(EventEnum type, params object[] args) => isOutdated |= !GameUIInterface.IsInGameSight;

    void OnNewFunction(EventEnum type, params object[] args)
    {
        if (!Client.IsInited)
            return;
        isOutdated = true;
        NewFuncTipDialog.ShowNewFuncList.Add((SystemFunc)args[0]);
        Greetings.Add(Greeting.NewFunction, () =>
        {
            if (NewFuncTipDialog.ShowNewFuncList.Count > 0)
                NewFuncTipDialog.Show();
        });
    }

    /// <summary>Collects the announcements of this login, unless something is in the way. It waits for the city's intro to end.</summary>
    public void ShowAnnouncement()
    {
        if (UI.Help.CurrentHelp != UIType.None || UI.Dialog.CurrentDialog != UIType.None ||
            UI.Dialog.CurrentMenu != UIType.Dialog_MainMenu_Main || Client.Script.IsScriptRunning || UIInfo.IsFirstStart)
            return;
        var city = BackGroundMovement.instance!;
        city.TweenOnDone -= ShowAnnouncements;
        if (city.IsTweenPlayed)
            ShowAnnouncements();
        else
            city.TweenOnDone += ShowAnnouncements;
    }

    /// <summary>Queues what the player meets once per login.</summary>
    public void ShowAnnouncements()
    {
        if (!hasShowLevelUpReward)
        {
            hasShowLevelUpReward = true;
            CollectLevelReward(wasAway: true);
        }
        if (!hasShowSignIn)
        {
            hasShowSignIn = true;
            GreetWithSignIn();
        }
        if (!hasShowNotice)
        {
            hasShowNotice = true;
            Greetings.Add(Greeting.Notice, GreetWithNotices);
        }
    }

    void GreetWithSignIn()
    {
        if (!IsDue())
            return;
        Client.SignIn.RefreshSignIn(success =>
        {
            if (success && Client.SignIn.SignInList is not null)
                Greetings.Add(Greeting.SignIn, () =>
                {
                    if (IsDue())
                        SignInDialog.Open();
                });
        });

        static bool IsDue() => Client.SignIn.CanSignIn && Client.SignIn.GetFunc() is { Unlocked: true };
    }

    /// <summary>The notices advertise, so a new player is spared them on the first day.</summary>
    static void GreetWithNotices()
    {
        if (Client.Me.CreateAt < new GameDay(Client.System.NowTimeStamp).Start && Client.Activity.GetFunc(ActivityType.Notice) is { Unlocked: true })
            NoticeDialog.Show(isShowTip: false);
    }

    /// <summary>Collects what the heroes have found since the last login, and lets the next time away begin. Whoever leads them on before leaves it behind.</summary>
    internal void CollectIdleReward()
    {
        hasShowHookReward = true;
        ShowHookReward();
    }

    /// <summary>Collects what the heroes have earned while the player was away, when that was long enough.</summary>
    public void ShowHookReward()
    {
        var away = Client.System.GetHookTime();
        if (away < Client.Campaign.MinHookTime || Client.Me.MyHerosCount == 0)
            return;
        Client.Campaign.GetHookReward(away, (success, info, equips) =>
        {
            if (!success || info == null)
                return;
            Client.System.RecordHookTime();
            isOutdated = true;
            if (Greetings.Has(Greeting.IdleReward))
                (info, equips) = (info.Joined(idleReward!), [.. idleEquips, .. equips]);
            (idleReward, idleEquips) = (info, equips);
            Greetings.Add(Greeting.IdleReward, () => HookRewardDialog.Show(info, equips));
        });
    }

    protected override void OnPaused(bool paused)
    {
        if (!IsRegistered)
            return;
        if (paused)
            RecordIdleTime();
        else
            GreetAfterAbsence();
    }

    void GreetAfterAbsence()
    {
        if (Client.IsInited)
            ShowHookReward();
    }

    /// <summary>Remembers now as the start of the time away, unless an earlier time away has yet to be rewarded.</summary>
    internal static void RecordIdleTime()
    {
        if (hasShowHookReward && !Client.System.IsWaking)
            Client.System.RecordHookTime();
    }

    public void ShowLevelUpReward() => CollectLevelReward(wasAway: false);

    /// <param name="wasAway">Whether the levels may have come while the player was away, when no function announced itself.</param>
    static void CollectLevelReward(bool wasAway)
    {
        if (!Client.IsInited)
            return;
        Client.Me.GetLevelUpReward((success, hasReward, oldLevel, rewards) =>
        {
            if (!success || !hasReward)
                return;
            if (wasAway)
                NewFuncTipDialog.ShowNewFuncList.AddRange(Client.FuncMgr.GetAllUnlockFuncs()
                    .Where(func => func.TargetPlayerLevel > oldLevel && func.TargetPlayerLevel <= Client.Me.Level.Level)
                    .Except(NewFuncTipDialog.ShowNewFuncList));
            LevelUpDialog.Greet(oldLevel, rewards!);
        });
    }

    /// <summary>Levels come by fights and by time, so any screen can be open.</summary>
    void OnPlayerLevelUp(EventEnum type, params object[] args)
    {
        isOutdated = true;
        if (args is [int old, int now] && now < old)
            return; // A clock that was ahead has been put right, which nobody celebrates.
        ShowLevelUpReward();
        Client.Login.LoginServer(ServerVisit.ReachedLevel);
        if (args is [99, 100])
            Client.Me.FullLevel(null);
    }

    /// <summary>The dialog in which the player has paid closes first. It could not do so below another one.</summary>
    void OnVIPLevelUp(EventEnum type, params object[] args)
    {
        if (Client.IsInited)
            CallLater(() => VIPUpDialog.Show(Client.Me.VIPLevel), 0);
    }

    /// <summary>Collects what was paid for but not delivered before the game last ended.</summary>
    void CheckReward(EventEnum type, params object[] args) => Client.IAP.GetReward((_, getReward) =>
    {
        if (getReward)
            Greetings.Add(Greeting.Delivery, () =>
            {
                AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
                DiamondDialog.Show();
            });
    });

    static void OnShowMenuAudio(UIStack last, UIStack now)
    {
        var sound = now switch
        {
            { Dialog: UIType.Menu_Mail or UIType.Dialog_Task } => AudioName.Audio_Open_Normal,
            { Dialog: not UIType.None } => AudioName.None,
            { Menu: UIType.Menu_Package } => AudioName.Audio_Open_Bag,
            { Menu: UIType.Menu_Store } => AudioName.Audio_Open_Store,
            { Menu: UIType.Menu_Trial } => AudioName.Audio_Open_Trial,
            _ => AudioName.None,
        };
        if (sound != AudioName.None)
            AudioController.Instance.PlayUISfx(sound);
    }
}
