/*
 * Holds the state of one weekly opening and exchanges it with the server. Enter loads the damage,
 * rank and revive state and starts listening for reconnects; StartGame asks the server through
 * Start and then loads the scene in EnterBattle; BattleOver stores the result and the time of
 * death; Leave ends the listening. OpenTime and CloseTime count seconds from the start of Monday,
 * while DeadTime and LeaveGameTime are compared with the server clock's NowTimeStamp. The
 * On...Change methods store a new value and pass it on as an event.
 */
using GameUI;

namespace GameClient;

/// <summary>One weekly opening of the world boss.</summary>
public class WorldBossInfo(WorldBossData data) : BossInfo(data)
{
    const int Minute = 60;
    const int Hour = 3600;
    const int Day = GameDay.Length;
    internal const int Week = 7 * Day;

    /// <summary>When the team last fell; 0 once it has started again.</summary>
    public long LeaveGameTime;
    public WorldBossInfo? PrevField;
    public WorldBossInfo? NextField;

    /// <summary>
    /// The boss with the row's BossID must already be loaded in Client.WorldBoss, because the base
    /// class gets its data from there.
    /// </summary>
    public WorldBossInfo(SqliteDataReader row) : this(Client.WorldBoss.GetBoss(row.GetValue<int>("BossID"))!)
    {
        ID = row.GetValue<int>("ID");
        var date = row.GetValue<int>("OpenDate");
        var open = HourAndMinute(row.GetValue<string>("OpenTime"));
        var close = HourAndMinute(row.GetValue<string>("CloseTime"));
        SetOpenTime(date, open[0], open[1]);
        // Both times use the same day, so an opening can't run into the next one.
        SetCloseTime(date, close[0], close[1]);
    }

    public new WorldBossData Data => (WorldBossData)base.Data;

    /// <summary>1 is Monday.</summary>
    public int OpenDate => (int)OpenTime / Day + 1;
    /// <summary>
    /// Undoes TimeOfWeek: 160200 % 86400 leaves 73800 seconds of the day, and 73800 / 3600 gives
    /// hour 20.
    /// </summary>
    public int OpenHour => (int)OpenTime % Day / Hour;
    public int OpenMin => (int)OpenTime % Hour / Minute;
    public int CloseHour => (int)CloseTime % Day / Hour;
    public int CloseMin => (int)CloseTime % Hour / Minute;
    public int Floor => CurrentDamageLevel;

    public override bool IsOpening => OpenTime <= Now && Now < CloseTime;
    /// <summary>
    /// Adding a week keeps the result from going negative once this week's opening is over. With
    /// OpenTime 160200 and Now 200000 it gives -39800 + 604800 = 565000 seconds until next week's.
    /// </summary>
    public override int TimeBeforeOpen => IsOpening ? 0 : (int)((OpenTime - Now + Week) % Week);
    /// <summary>
    /// Stays 0 before the opening and stops at its full length afterwards. OpenTime must not be
    /// later than CloseTime, or Math.Clamp throws.
    /// </summary>
    public override int TimeSinceOpen => (int)(Math.Clamp(Now, OpenTime, CloseTime) - OpenTime);
    public override int TimeBeforeClose => IsOpening ? (int)(CloseTime - Now) : 0;
    /// <summary>
    /// A DeadTime of 0 means that the team isn't waiting; a wait that has run out also gives 0.
    /// </summary>
    public override int TeamReviveCD => DeadTime == 0 ? 0 : Math.Max(0, WaitSince(DeadTime));

    /// <summary>
    /// The price grows by the second setting with each revive: with settings of 10 and 5, it is 10
    /// at first and 20 after two revives.
    /// </summary>
    public override int GemReviveCost =>
        Client.System.GetMiscValue<int>("WorldBoss.TeamReviveGemCost_a") + Client.System.GetMiscValue<int>("WorldBoss.TeamReviveGemCost_b") * GemReviveTimes;

    static long Now => Client.System.TicksSiceWeek;

    /// <summary>
    /// Counts down to the end of the wait and turns negative after it, so callers have to handle
    /// values below 0.
    /// </summary>
    static int WaitSince(long death) => (int)(death + Client.WorldBoss.TeamReviveCD - Client.System.NowTimeStamp);

    static int[] HourAndMinute(string time) => Array.ConvertAll(time.Split(':'), part => int.Parse(part));

    /// <summary>
    /// Day 2 at 20:30 becomes 1 * 86400 + 20 * 3600 + 30 * 60 = 160200, with a day of 86400
    /// seconds.
    /// </summary>
    static long TimeOfWeek(int date, int h, int m) => (date - 1) * Day + h * Hour + m * Minute;

    public void SetOpenTime(int date, int h, int m) => OpenTime = TimeOfWeek(date, h, m);

    public void SetCloseTime(int date, int h, int m) => CloseTime = TimeOfWeek(date, h, m);

    static void Request(string action, JArray arguments, Action<JArray> onSuccess, Action<bool>? onDone, bool silent = false) =>
        Client.DataPack.Request("WorldBoss", action, arguments, onSuccess, onDone, silent);

    public void GetTotalDamage(Action<bool>? onDone) => Request("GetTotalDamage", [ID], reply => TotalDamage = reply[0].AsLong(), onDone);

    /// <summary>
    /// The team is fetched first; without one the server isn't asked to enter and onDone gets
    /// false.
    /// </summary>
    public override void Enter(Action<bool>? onDone) => Client.WorldBoss.GetTeam(hasTeam =>
    {
        if (hasTeam)
            Request("Enter", [ID], OnEntered, onDone);
        else
            onDone?.Invoke(false);
    });

    void OnEntered(JArray reply)
    {
        IsEnter = true;
        TotalDamage = reply[0].AsLong();
        LeaderUpdated = reply[1].AsLong();
        // Without an object here the personal values keep what they had before.
        if (reply[2] is JObject mine)
        {
            MyDamage = mine["TotalDamage"].OptLong(0);
            DeadTime = mine["DeadCD"].OptLong(0);
            PlayedTimes = mine["PlayedTimes"].OptInt(0);
            GemReviveTimes = mine["GemRevive"].OptInt(0);
            Ranking = mine["Ranking"].OptInt(0);
            if (Client.Config.IsLogEnable)
                Log.Info($"WS伤害值enter发生改变：{MyDamage}");
        }
        // Enter also runs again after a reconnect, so the old listener is removed first, or each
        // round would add another.
        StopListening();
        Client.EventMgr.AddListener(EventEnum.System_WsClientConnected, OnReconnected);
    }

    void StopListening() => Client.EventMgr.RemoveListener(EventEnum.System_WsClientConnected, OnReconnected);

    void OnReconnected(EventEnum type, object[] args)
    {
        if (!IsEnter)
        {
            StopListening();
            return;
        }
        // Changes may have been missed while the connection was down, so the whole state is loaded
        // again and announced with the same events as single changes.
        Enter(success =>
        {
            if (!success)
                return;
            Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_OnDamageChange, this, TotalDamage);
            Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_OnRankingChange, this, Ranking);
            Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_OnLeaderChange, this);
        });
    }

    /// <summary>
    /// The state is cleared only when the server has answered; if the request fails, the opening
    /// still counts as entered and keeps listening.
    /// </summary>
    public override void Leave(Action<bool>? onDone) => Request("Leave", [ID], _ =>
    {
        IsEnter = false;
        Leader.Clear();
        LeaderUpdated = _LeaderUpdated = 0;
        StopListening();
    }, onDone);

    public override void BattleOver(long thisDamage, Action<bool>? onDone) => Request("BattleOver", [ID, thisDamage], reply =>
    {
        TotalDamage = reply[0].AsLong();
        MyDamage = reply[1].AsLong();
        // GemRevive and a new start treat the two differently: a revive clears DeadTime, while
        // LeaveGameTime lasts until EnterBattle.
        DeadTime = LeaveGameTime = reply[2].AsLong();
        PlayedTimes = reply[3].AsInt();
        EndBuffs();
        Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_Update, this);
    }, onDone);

    static void EndBuffs()
    {
        foreach (var buff in Client.WorldBoss.GetBuffList())
        {
            buff.IsActive = false;
            buff.OnNowAmountChange();
        }
    }

    public override void Start(Action<bool>? onDone)
    {
        // The buffs are switched on before the server answers, and EndBuffs takes that back if the
        // start is refused.
        ActiveBuffList = Client.WorldBoss.GetActiveBuffList();
        foreach (var buff in ActiveBuffList)
            buff.IsActive = true;
        Request("Start", [ID, JArray.From(ActiveBuffList, buff => buff.ID)], reply =>
        {
            Client.Bag.ApplyItemAmount(reply[0].AsArray(), null);
            Client.EventMgr.SendEvent(EventEnum.Task_ChallengeWorldBoss);
        }, success =>
        {
            if (!success)
                EndBuffs();
            onDone?.Invoke(success);
        });
    }

    public override void GemRevive(Action<bool>? onDone)
    {
        // Too few gems end it here without a request; after a revive, the balance and the number
        // of revives come from the reply.
        if (Client.Me.Gem.Amount < GemReviveCost)
        {
            onDone?.Invoke(false);
            return;
        }
        Request("GemRevive", [ID], reply =>
        {
            DeadTime = 0;
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            GemReviveTimes = reply[1].AsInt();
            Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_GemRevive, this);
        }, onDone);
    }

    public override void UpdateLeader(Action<bool>? onDone) => Request("GetLeader", [ID], reply =>
    {
        Leader.Clear();
        Leader.AddRange(reply[0].AsArray().ToList(PlayerInfo.From<BossLeaderPlayer>));
        // Only here do both values take the time of the fetched list. OnLeaderChange moves
        // LeaderUpdated alone, so a difference between them shows that Leader is out of date.
        LeaderUpdated = _LeaderUpdated = reply[1].AsLong();
    }, onDone, silent: true);

    public override void UpdateLeaderDamage(Action<bool>? onDone) =>
        Request("GetLeaderDamage", [ID, JArray.From(Leader, leader => leader.PlayerID)], reply =>
        {
            // Updates the listed players in place; players who aren't in Leader are skipped, and
            // the order stays as it was.
            foreach (var pair in reply[0].AsArray())
                if (Leader.Find(leader => leader.PlayerID == pair[0].AsString()) is { } known)
                    known.TotalDamage = pair[1].AsLong();
        }, onDone, silent: true);

    public override void OnDamageChange(JArray args)
    {
        TotalDamage = args[1].AsLong();
        Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_OnDamageChange, this, TotalDamage);
    }

    public override void OnRankingChange(JArray args)
    {
        Ranking = args[1].AsInt();
        Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_OnRankingChange, this, Ranking);
    }

    public override void OnLeaderChange(JArray args)
    {
        LeaderUpdated = args[1].AsLong();
        Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_OnLeaderChange, this);
    }

    public override void StartGame(Action<bool>? onDone) => Start(success =>
    {
        if (success)
            EnterBattle();
        else if (WaitSince(LeaveGameTime) is > 0 and var wait)
            TextTip.Show($"队伍阵亡复活时间 {wait}秒");
        onDone?.Invoke(success);
    });

    /// <summary>Loads the scene after the server has accepted the start.</summary>
    public void EnterBattle()
    {
        LeaveGameTime = 0;
        // The map gets the ID of this opening, not that of the boss.
        Data.MapID = ID;
        var game = Client.Game;
        game.Mode = GameMode.WorldBoss;
        game.IsOnline = true;
        game.MapInfo = this;
        game.GameInfo.Team = Client.WorldBoss.Team;
        InitEnemy();
        game.StartGame(Data.SceneName);
        Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_Enter, ID);
    }
}
