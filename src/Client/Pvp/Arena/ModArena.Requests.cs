/*
 * Sends the arena's requests to the server and writes the answers into the state that the rest of
 * ModArena reads. Calls go through Request, apart from worship, which goes through the leaderboard
 * module. A reply is an array read by position, so the indexes here must match what the server
 * sends for that action. Server values are stored in the success callback, so a refused request
 * leaves them as they were. Where gems are spent, the new balance comes from the reply and is not
 * worked out here.
 */
using GameUI;

namespace GameClient;

public partial class ModArena
{
    static void Request(string action, JArray? arguments, Action<JArray>? onSuccess, Action<bool>? onDone, bool silent = false) =>
        Client.DataPack.Request("Arena", action, arguments, onSuccess, onDone, silent);

    /// <summary>Fetches the player's state, and the opponents when there are none yet.</summary>
    public void RefreshInfo(Action<bool>? onDone)
    {
        // The setter is wrapped before the request goes out, and the reply's count passes through
        // that wrapper instead of being assigned directly.
        var count = Client.System.OnlyToday<int>(times => TodayPlayedTimes = times);
        Request("GetArenaState", null, reply =>
        {
            Ranking = reply[0].AsInt();
            HistroyRanking = reply[1].AsInt();
            count(reply[2].AsInt());
            LastTime = reply[3].AsLong();
            BeLockedTime = reply[4].AsLong();
            UIInfo.IsFirstArena = reply[5].AsBool();
        }, null);
        if (DefenceTeam is not { ActualCount: > 0 }) // The first visit has set one.
        {
            // An empty team must become null first, because RefreshDefenceTeam returns at once
            // when the field holds any team.
            DefenceTeam = null;
            RefreshDefenceTeam(null);
        }
        if (EnemyPlayers == null)
            GetEnemy(null);
        // The state request gets no done callback of its own; onDone is handed over only after up
        // to three requests have been issued.
        Client.DataPack.AddCallBack(onDone);
    }

    public void GetEnemy(Action<bool>? onDone) => Request("GetEnemy", [], ReadEnemies, onDone);

    public void RefreshEnemy(Action<bool>? onDone) => Request("RefreshEnemy", null, reply =>
    {
        ReadEnemies(reply);
        Client.Me.Gem.SetAmount(reply[1].AsInt(), null);
    }, onDone);

    /// <summary>
    /// Rebuilds the display list too, since it is a separate copy that would go on showing the
    /// former opponents.
    /// </summary>
    void ReadEnemies(JArray reply)
    {
        EnemyPlayers = reply[0].AsArray().ToList(PlayerInfo.From<ArenaEnemy>);
        ConstructEnemiesDisplayList();
    }

    /// <param name="onDone">Not called when the team is loaded already.</param>
    public void RefreshDefenceTeam(Action<bool>? onDone)
    {
        if (DefenceTeam != null)
            return;
        Request("GetTeam", null, reply =>
        {
            DefenceTeam = new();
            DefenceTeam.LoadHero(reply[0].AsArray());
        }, onDone, silent: true);
    }

    public void SaveDefenceTeam(TeamInfo team, Action<bool>? onDone) =>
        Request("SetTeam", [JArray.From(team.GetIDList(), id => id), team.TotalBattlePoint], _ =>
        {
            // Runs only once the server has accepted the team. An existing DefenceTeam object is
            // kept and refilled; one is made when none was loaded.
            team.ApplyTo(DefenceTeam ??= new());
            Client.EventMgr.SendEvent(EventEnum.Task_SetArenaTeam);
        }, onDone);

    /// <summary>
    /// Sends 0 while no defence team is loaded.
    /// </summary>
    public void SyncTotalBattlePower(Action<bool>? onDone) => Request("SyncDefencePower", [GetDefenceBattlePower()], null, onDone, silent: true);

    public void GetTopOnePlayerInfo(Action<bool>? onDone) => Request("GetTopOneInfo", null, reply => TopOnePlayer = ReadLeader(reply[0]), onDone);

    static ArenaEnemy ReadLeader(JToken json)
    {
        var leader = PlayerInfo.From<ArenaEnemy>(json);
        leader.GetTopTenIsWorship(json.AsObject());
        return leader;
    }

    public void BuyTicket(Action<bool>? onDone)
    {
        // CanReset means that no plays remain, today's purchase limit is not reached and the gems
        // suffice.
        if (GetBuyTicketState() != BuyArenaTicketState.CanReset)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday<int>(tickets => TodayBuyTicket = tickets);
        Request("BuyTicket", null, reply =>
        {
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            // A ticket restores the whole allowance: with a PlayLimit of 5 and 5 played,
            // RemainPlayTimes goes from 0 back to 5. Clearing LastTime also ends the cool-down, so
            // the player can enter at once.
            TodayPlayedTimes = 0;
            LastTime = 0;
            count(reply[1].AsInt());
            Client.EventMgr.SendEvent(EventEnum.Game_Arena_BuyTicket);
        }, onDone);
    }

    /// <param name="onDone">Not called when the server refuses.</param>
    public void ResetCD(Action<bool>? onDone)
    {
        // Only the price is checked here; GetResetCDState tells whether a cool-down is running.
        // From NoCDAtVIPLevel upwards the price is 0.
        if (Client.Me.Gem.Amount < ResetCDGemCost)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday<int>(times => TodayResetCD = times);
        Request("ResetCD", null, reply =>
        {
            LastTime = 0;
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            count(reply[1].AsInt());
            Client.EventMgr.SendEvent(EventEnum.Game_Arena_ResetCD);
            onDone?.Invoke(true);
        }, null);
    }

    /// <param name="onDone">Gets the gold gained; only called on success.</param>
    public void WorshipPlayer(ArenaEnemy enemy, Action<int>? onDone) => Client.Leaderboard.WorshipPlayer(enemy, "Arena", gold =>
    {
        enemy.CanBeWorship = false;
        onDone?.Invoke(gold);
    });

    public void BeWorshipGetMoney(Action<bool, int>? onDone) => Client.Leaderboard.BeWorshipGetMoney("Arena", onDone);

    public void GetBattleLog(Action<bool, List<ArenaBattleLog>?>? onDone)
    {
        // Filled by the success callback and read by the done callback, so it is still null when
        // the request fails.
        List<ArenaBattleLog>? logs = null;
        Request("GetBattleLog", null,
            reply => logs = reply[0].AsArray().ToList(log => new ArenaBattleLog(log.AsObject())),
            success => onDone?.Invoke(success, logs));
    }

    public void GetFullBattleLog(ArenaBattleLog log, Action<bool, ArenaFullBattleLog?> onDone)
    {
        // A cached log is delivered before this method returns, without a request. On a miss, full
        // starts as null and the success callback fills it.
        if (fullLogCache.TryGetValue(log.Time, out var full))
            onDone(true, full);
        else
            Request("GetFullBattleLog", [log.Time], reply => full = KeepFullLog(reply[0], log), success => onDone(success, full));
    }

    /// <summary>
    /// Does not look in the cache, so each call sends a paid request. The log is cached afterwards,
    /// and GetFullBattleLog then finds it there.
    /// </summary>
    public void PayFullBattleLog(ArenaBattleLog log, Action<bool, ArenaFullBattleLog?> onDone)
    {
        ArenaFullBattleLog? full = null;
        Request("PayFullBattleLog", [log.Time], reply =>
        {
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            full = KeepFullLog(reply[1], log);
        }, success => onDone(success, full));
    }

    ArenaFullBattleLog KeepFullLog(JToken json, ArenaBattleLog log)
    {
        log.IsWatched = true;
        return fullLogCache[log.Time] = new(json.OptObject(), log);
    }

    /// <param name="onDone">Also gets the gold that worshippers have left for the player.</param>
    public void GetLeaderBoard(Action<bool, List<ArenaEnemy>?, int>? onDone)
    {
        List<ArenaEnemy>? rows = null;
        var offerings = 0;
        Request("GetLeaderBoard", [GetDefenceBattlePower()], reply =>
        {
            Ranking = reply[0].AsInt();
            // Must run before the new rows are read and enabled, so that it touches only what
            // earlier calls left under this mark.
            RankingNotify.CleanSub();
            rows = reply[1].AsArray().ToList(ReadLeader);
            foreach (var row in rows)
                row.NotifyEnabled = true;
            offerings = reply[2].AsInt();
        }, success => onDone?.Invoke(success, rows, offerings));
    }

    public void GetPlayerDetail(PlayerInfo player, Action<bool, TeamInfo?> onDone)
    {
        TeamInfo? team = null;
        Request("GetPlayerDetail", [player.PlayerID], reply =>
        {
            team = new();
            team.LoadHero(reply[0].AsArray());
        }, success => onDone(success, team));
    }
}
