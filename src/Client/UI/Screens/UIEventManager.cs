namespace GameUI;

/// <summary>
/// Listens to client events while the player is signed in. It shows toasts, plays the sounds of menus and opens the announcements
/// in the city.
/// </summary>
public partial class UIEventManager : Component
{
    const float AnnouncementDelay = .5f;

    /// <summary>Each announcement is tried once per login.</summary>
    public static bool hasShowNotice;
    public static bool hasShowSignIn;
    public static bool hasShowHookReward;
    public static bool hasShowLevelUpReward;

    readonly List<(EventEnum, EventListener)> listeners;
    bool IsRegistered;

    public UIEventManager() => listeners =
    [
        (EventEnum.UI_EnterDialog, EnterDialog),
        (EventEnum.System_NewFuncUnlocked, OnNewFunction),
        (EventEnum.System_ActivityInited, CheckReward),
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
        Client.Me.OnUpgrade += PlayerFullLevelChecker;
        Client.EventMgr.OnGetNewHero += UI.Interface.GetNewHero;
        UIInfo.RegisterPlayerUpgrade();
        foreach (var (type, listener) in listeners)
            Client.EventMgr.AddListener(type, listener);
        QueryActivitiesTomorrow();
    }

    /// <summary>Activities begin and end at midnight, so they are asked for shortly after each one.</summary>
    static void QueryActivitiesTomorrow()
    {
        const int day = 86400;
        Client.Timer.AddTimer(DateTimeExt.GetDayStart(Client.System.NowTimeStamp) + day + Client.System.QueryActivityDelay, () =>
        {
            Client.Activity.QueryActivity(null);
            Client.Carnival.GetCarnival(null);
            QueryActivitiesTomorrow();
        });
    }

    public void UnRegisterListener()
    {
        if (!IsRegistered)
            return;
        UI.Dialog.OnShow -= OnShowMenuAudio;
        Client.Me.OnUpgrade -= PlayerFullLevelChecker;
        Client.EventMgr.OnGetNewHero -= UI.Interface.GetNewHero;
        foreach (var (type, listener) in listeners)
            Client.EventMgr.RemoveListener(type, listener);
    }

    /// <summary>Called when the player signs out.</summary>
    public void Reset()
    {
        UnRegisterListener();
        IsRegistered = hasShowNotice = hasShowSignIn = hasShowHookReward = hasShowLevelUpReward = false;
        NewFuncTipDialog.ShowNewFuncList.Clear();
        if (BackGroundMovement.instance)
            BackGroundMovement.instance.TweenOnDone -= ShowAnnouncements;
        GetHeroBoard.showOnUiGetDatas.Clear();
        CharacterBoard.ShowHeroInfo = null;
    }

    void EnterDialog(EventEnum type, params object[] args)
    {
        if (args[0] is UIType.Dialog_MainMenu_Main)
            CallLater(ShowAnnouncement, AnnouncementDelay);
    }

    void OnNewFunction(EventEnum type, params object[] args)
    {
        if (!Client.IsInited)
            return;
        NewFuncTipDialog.ShowNewFuncList.Add((SystemFunc)args[0]);
        CallLater(ShowAnnouncement, AnnouncementDelay);
    }

    /// <summary>Starts the announcements if no dialog, guide or script is in the way. It waits for the city's intro to end.</summary>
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

    /// <summary>Opens at most one dialog. The next one follows when the player returns to the city.</summary>
    public void ShowAnnouncements()
    {
        if (NewFuncTipDialog.ShowNewFuncList.Count > 0)
        {
            NewFuncTipDialog.Show();
            return;
        }
        if (!hasShowNotice)
        {
            hasShowNotice = true;
            if (Client.Activity.GetFunc(ActivityType.Notice) is { Unlocked: true } && Client.Activity.GetActivityList(ActivityType.Notice).Count > 0)
            {
                NoticeDialog.Show(isShowTip: false);
                return;
            }
        }
        if (!hasShowSignIn)
        {
            hasShowSignIn = true;
            if (Client.SignIn.CanSignIn && Client.SignIn.NotifyMark && Client.SignIn.GetFunc() is { Unlocked: true } && !Client.Script.IsScriptRunning)
            {
                SignInDialog.Show();
                return;
            }
        }
        if (!hasShowHookReward)
        {
            hasShowHookReward = true;
            ShowHookReward();
        }
        if (!hasShowLevelUpReward)
        {
            hasShowLevelUpReward = true;
            ShowLevelUpReward();
        }
    }

    /// <summary>Collects what the heroes have earned while the player was away, when that was long enough.</summary>
    public void ShowHookReward()
    {
        var away = Client.System.GetHookTime();
        if (away < Client.Campaign.MinHookTime)
            return;
        Client.Campaign.GetHookReward(away, (success, info, equips) =>
        {
            if (!success || info == null)
                return;
            Client.System.RecordHookTime();
            HookRewardDialog.Show(info, equips);
        });
    }

    protected override void OnPaused(bool paused)
    {
        if (!paused && IsRegistered && Client.IsInited && !Client.Script.IsScriptRunning)
            ShowHookReward();
    }

    public void ShowLevelUpReward()
    {
        if (!Client.IsInited)
            return;
        Client.Me.GetLevelUpReward((success, hasReward, oldLevel, rewards) =>
        {
            if (success && hasReward)
                LevelUpDialog.Show(oldLevel, rewards);
        });
    }

    void OnPlayerLevelUp(EventEnum type, params object[] args) => ShowLevelUpReward();

    static void OnVIPLevelUp(EventEnum type, params object[] args)
    {
        if (Client.IsInited)
            VIPUpDialog.Show(Client.Me.VIPLevel);
    }

    /// <summary>Collects what was paid for but not delivered before the game last ended.</summary>
    static void CheckReward(EventEnum type, params object[] args) => Client.IAP.GetReward((_, getReward) =>
    {
        if (!getReward)
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
        DiamondDialog.Show();
    });

    static void PlayerFullLevelChecker(PlayerLevelState last, PlayerLevelState now)
    {
        if (last.Level == 99 && now.Level == 100)
            Client.Me.FullLevel(null);
    }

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
