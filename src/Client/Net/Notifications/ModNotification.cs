/*
 * Keeps an on/off switch for each reminder kind, stored through Client.Setting, and brings the
 * device's schedule in line with it through NotificationManager. Init reads the switches and
 * subscribes to events; on System_ClientInited they are read again, everything is cancelled and
 * what is on gets scheduled. Later switch changes, chest events and pauses go through
 * DealNotificationStatu, which decides whether a reminder is cancelled, kept or renewed.
 */
namespace GameClient;

/// <summary>Reminders on the device: five at fixed hours, and one when the chest of idle rewards is full.</summary>
public class ModNotification : ClientModule
{
    static readonly Dictionary<NotificationType, (int Hour, string Text)> daily = new()
    {
        [NotificationType.Nine_Clock] = (9, "珍宝阁又购置了一批新的货物，快来看看吧~"),
        [NotificationType.Twelve_Clock] = (12, "特别的礼物给特别的你！仙丹等你来拿~"),
        [NotificationType.Eighteen_Clock] = (18, "一份丰厚大奖即将溜走！点击领取仙丹~"),
        [NotificationType.Twenty_Clock] = (20, "秘境猎魔开启，快来拯救世界吧！"),
        [NotificationType.Twenty_One_Clock] = (21, "你今天还有一份奖励没有领哟！仙丹等你来拿~"),
    };

    /// <summary>
    /// Holds just the kinds that can be switched. For a kind without an entry, GetStatus gives
    /// false and ChangeStatus does nothing.
    /// </summary>
    readonly Dictionary<NotificationType, bool> switchs = [];
    bool isStartMonitor;

    /// <summary>Called once, when the game starts.</summary>
    public void Init()
    {
        NotificationManager.Init();
        GetNotificationSetting();
        RegisterEventListener();
    }

    /// <summary>Reads what the player has switched off.</summary>
    public void GetNotificationSetting()
    {
        switchs.Clear();
        // The enum member's name is the settings key, so renaming a member loses the player's
        // stored choice and brings back the default, on. ResFull, Attacked and Chat get no entry.
        foreach (var type in (NotificationType[])[.. daily.Keys, NotificationType.HookBoxRewardFull])
            switchs.Add(type, Client.Setting.GetBool($"{type}", true));
    }

    public void RegisterEventListener()
    {
        Client.EventMgr.AddSysListener(EventEnum.System_ClientInited, FirstRegisterAllNotification);
        // Claiming the chest and counting online time both change the time left until it is full,
        // so each moves the reminder.
        Client.EventMgr.AddSysListener(EventEnum.Game_Campaign_GetHookBoxReward, MonitorHookBoxRewardChange);
        Client.EventMgr.AddSysListener(EventEnum.System_OnlineTime, MonitorHookBoxRewardChange);
    }

    public bool GetStatus(NotificationType id) => switchs.GetValueOrDefault(id);

    /// <summary>Switches a kind on or off.</summary>
    public void ChangeStatus(NotificationType id)
    {
        if (!switchs.TryGetValue(id, out var on))
            return;
        Client.Note($"监听到通知变化 {id} statu = {on}");
        // The new state must be stored before SaveNotificationSetting runs, because that reads it
        // back through GetStatus; "on" still holds the old state.
        switchs[id] = !on;
        DealNotificationStatu(id, !on);
        SaveNotificationSetting(id);
    }

    public void SaveNotificationSetting(NotificationType id) => Client.Setting.SetBool($"{id}", GetStatus(id));

    /// <summary>From now on all reminders are scheduled anew whenever the game is minimised.</summary>
    public void StartMonitor() => isStartMonitor = true;

    protected override void OnPaused(bool paused)
    {
        if (paused && isStartMonitor)
            RegisterAllNotification();
    }

    /// <summary>The reminders go on after a sign-out.</summary>
    public override void ResetData() { }

    public void RegisterAllNotification()
    {
        foreach (var (type, on) in switchs)
        {
            Client.Note($"notification type = {type}");
            // Daily reminders that the device still has are kept here; the chest's is set again
            // with the time left now.
            DealNotificationStatu(type, on);
        }
    }

    /// <summary>Reads the switches again, because the account's own settings are loaded by now.</summary>
    public void FirstRegisterAllNotification(EventEnum eventType, object[] args)
    {
        GetNotificationSetting();
        // With the schedule empty, CheckNotification finds nothing, so each kind that is on is
        // registered afresh under the settings just read.
        CleanNotification();
        Client.Note($"初始化完成 注册所有通知 count = {switchs.Count}");
        foreach (var (type, on) in switchs)
            DealNotificationStatu(type, on);
    }

    public void CleanNotification()
    {
        Client.Note("清除所有通知");
        NotificationManager.CleanAllNotification();
    }

    public void MonitorHookBoxRewardChange(EventEnum eventType, object[] args)
    {
        Client.Note("NotificationManager:MonitorSkillChange");
        DealNotificationStatu(NotificationType.HookBoxRewardFull, GetStatus(NotificationType.HookBoxRewardFull));
    }

    void DealNotificationStatu(NotificationType id, bool on)
    {
        if (!switchs.ContainsKey(id))
            return;
        // A daily reminder repeats at a fixed hour, so one that is already scheduled stays valid.
        // The chest's due time shifts with online time, so its old entry is cancelled and
        // replaced.
        if (!on)
            ClearLocalNotification(id);
        else if (!CheckNotification(id))
            RegisterLocalNotification(id);
        else if (daily.ContainsKey(id))
            Client.Note($"重复定时通知已存在不再重复设置 {id}");
        else
        {
            Client.Note($"非重复定时通知已存在删除并重新注册 {id}");
            ClearLocalNotification(id);
            RegisterLocalNotification(id);
        }
    }

    public void RegisterLocalNotification(NotificationType id)
    {
        // The enum's number serves as the device's notification id. For Nine_Clock that is id 90
        // at hour 9: registered at 20:00 it first fires 13 hours later, registered at exactly 9:00
        // it waits a full day. The chest's reminder is skipped until the client is inited.
        if (daily.TryGetValue(id, out var reminder))
            NotificationManager.NotificationMessage_Hour(reminder.Text, (int)id, reminder.Hour, true);
        else if (id == NotificationType.HookBoxRewardFull && Client.IsInited)
            RegisterHookBoxReminder();
    }

    void RegisterHookBoxReminder()
    {
        const NotificationType id = NotificationType.HookBoxRewardFull;
        var secondsLeft = Client.Campaign.MaxOnlineRewardTime - Client.Campaign.AlreadyOnlineTime;
        // With a maximum of 600 and 450 already online, the reminder is due in 150 seconds and
        // doesn't repeat. At zero or below the chest is already full, so a pending reminder is
        // dropped instead.
        if (secondsLeft > 0)
            NotificationManager.NotificationMessage_Second("咚！你被挂机奖励宝箱砸中，快来领取吧~", (int)id, (int)secondsLeft, false);
        else
            ClearLocalNotification(id);
    }

    public void ClearLocalNotification(NotificationType id) => NotificationManager.CleanNotification((int)id);
    public bool CheckNotification(NotificationType id) => NotificationManager.CheckNotification((int)id);
}
