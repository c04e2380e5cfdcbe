/*
 * Sends the glory ladder's requests and writes the replies into the module's state, which the
 * board and the fight read. RefreshInfo has to come first, as it brings the season number that
 * later requests send along. Methods that return lists keep them in a local variable, which the
 * success handler fills and the final callback passes on.
 */
namespace GameClient;

public partial class ModGlory
{
    static void Request(string action, JArray? arguments, Action<JArray> onSuccess, Action<bool>? onDone, bool silent = false, Component? owner = null) =>
        Client.DataPack.Request("Glory", action, arguments, onSuccess, onDone, silent, owner: owner);

    public void RefreshInfo(Action<bool>? onDone, Component? owner = null) => Request("GetState", null, reply =>
    {
        season = reply[0].AsInt();
        EndTime = reply[1].AsLong();
        Score = reply[2].AsInt();
        // The grade is worked out from the new score before CurrentGloryData is read below for the
        // name and the chests.
        GetGrade(Score);
        GradeName = CurrentGloryData.GradeName;
        HistoryScore = reply[3].AsInt();
        WinCount = reply[4].AsInt();
        ReadChests(reply[5].AsArray());
        // This second request has no callback of its own, so the caller's onDone does not wait for
        // it and may still find Team null.
        if (Team == null)
            Request("GetTeam", null, ReadTeam, null);
    }, onDone, owner: owner);

    void ReadChests(JArray states)
    {
        GloryChests.Clear();
        foreach (var (i, chest) in CurrentGloryData.Chests.Index())
        {
            // A slot for which the server sent no state counts as locked: with two states for
            // three slots, the third is Locked. Empty slots stay in the list as null, so that
            // position i remains slot i + 1.
            var state = i < states.Count ? states[i].AsEnum<GloryChestState>() : GloryChestState.Locked;
            GloryChests.Add(chest == null ? null : new(chest, i + 1, state));
        }
    }

    /// <param name="onDone">Not called when the team is loaded already.</param>
    public void RefreshDefenceTeam(Action<bool>? onDone)
    {
        if (Team == null)
            Request("GetTeam", null, ReadTeam, onDone, silent: true);
    }

    void ReadTeam(JArray reply)
    {
        Team = new();
        Team.LoadHero(reply[0].AsArray());
    }

    public void SaveDefenceTeam(TeamInfo team, Action<bool>? onDone)
    {
        // An unchanged team counts as saved without a request.
        if (Team?.IsSame(team) == true)
        {
            onDone?.Invoke(true);
            return;
        }
        Request("SetTeam", [JArray.From(team.GetIDList(), id => id)], _ =>
        {
            // The local team changes only once the server has accepted the new one, and is created
            // here if none was loaded.
            team.ApplyTo(Team ??= new());
        }, onDone);
    }

    /// <summary>
    /// A reply without an opponent clears EnemyPlayers, so the previous opponent is not fought
    /// again by mistake.
    /// </summary>
    public void RefreshEnemy(Action<bool>? onDone) =>
        Request("RefreshEnemy", [season], reply => EnemyPlayers = reply[0] is JObject enemy ? PlayerInfo.From<GloryEnemy>(enemy) : null, onDone);

    public void BuyTicket(Action<bool>? onDone)
    {
        // Any state but CanReset is refused here without a request, whichever caller asks.
        if (GetBuyTicketState() != BuyGloryTicketState.CanReset)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday<int>(tickets => TodayBuyTicket = tickets);
        Request("BuyTicket", [season], reply =>
        {
            Client.Me.Gem.SetAmount(reply[0].AsInt(), null);
            // A ticket gives back the full daily attempts by clearing the count of those played.
            TodayPlayedTimes = 0;
            count(reply[1].AsInt());
            Client.EventMgr.SendEvent(EventEnum.Glory_BuyTicket);
        }, onDone);
    }

    /// <param name="onDone">Also gets the place of the player's own row, or 0.</param>
    public void GetLeaderBoard(Action<bool, List<GloryEnemy>?, int>? onDone)
    {
        List<GloryEnemy>? rows = null;
        Request("GetLeaderBoard", [season], reply =>
        {
            Ranking = reply[0].AsInt();
            // The callback searches these rows for the player's own place; a failed request leaves
            // them null, which yields 0.
            rows = reply[1].AsArray().ToList(PlayerInfo.From<GloryEnemy>);
        }, success => onDone?.Invoke(success, rows, rows?.FindLast(row => row.IsMe)?.Ranking ?? 0));
    }

    public void GetBattleLog(Action<bool, List<GloryBattleLog>?>? onDone)
    {
        // Stays null on failure, which tells callers a failed request from an empty history.
        List<GloryBattleLog>? logs = null;
        Request("GetBattleLog", [season],
            reply => logs = reply[0].AsArray().ToList(log => new GloryBattleLog(log.AsObject())),
            success => onDone?.Invoke(success, logs));
    }
}
