/*
 * Carries one arena fight from request to result. The caller sets BattleTeam and EnemyPlayer;
 * StartGame then asks the server, records the places held before the fight, draws a map and enters
 * battle. GameWin or GameFail later sends the outcome with both sides' damage through Report, and
 * a win stores the new place and gems in Client.Arena and here. The old best place stays until the
 * next start, so that it can be compared with the new one.
 */
using Game;

namespace GameClient;

/// <summary>The arena's battle map. It starts the fight against <see cref="EnemyPlayer"/> and reports the result.</summary>
public class ArenaInfo() : PvpMapInfo(new())
{
    public TeamInfo BattleTeam = new();
    public ArenaEnemy? EnemyPlayer;
    /// <summary>The player's place and best place when the fight was accepted.</summary>
    public int OldRanking;
    public int OldHistroyRanking;
    /// <summary>The gems that the last fight has granted.</summary>
    public int GemGet;

    static ModArena Arena => Client.Arena;

    /// <summary>Null until the first fight has drawn a row.</summary>
    public new ArenaData? Data => base.Data as ArenaData;

    public override PvpEnemy? Enemy => EnemyPlayer;

    /// <summary>
    /// A smaller number is better: 95 after 120 is a new best, 120 after 120 is not. Below 1 means
    /// there was no earlier place, so any result counts.
    /// </summary>
    public bool IsNewBestRanking => OldHistroyRanking < 1 || Arena.HistroyRanking < OldHistroyRanking;

    public override void StartGame(Action<bool>? onDone)
    {
        // Without a leader or an opponent nothing is sent, and the caller still hears of the
        // failure.
        if (BattleTeam.Leader == null || EnemyPlayer == null)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.EventMgr.SendEvent(EventEnum.Game_Arena_Start);
        // Prepared before the request but run only in its success handler, so a refused start uses
        // up no fight.
        var count = Client.System.OnlyToday(() => Arena.TodayPlayedTimes++);
        Client.DataPack.Request("Arena", "Start", [EnemyPlayer.PlayerID], _ =>
        {
            count();
            Arena.LastTime = Arena.ResetCDGemCost != 0 ? Client.System.NowTimeStamp : 0;
            // Both places are saved before the battle, because GameWin overwrites the ones in
            // Client.Arena.
            OldRanking = Arena.Ranking;
            OldHistroyRanking = Arena.HistroyRanking;
            GemGet = 0;
            // Written through base, as the Data property above hides the inherited one and has no
            // setter.
            base.Data = Arena.GetRandomArena()!;
            EnterBattle(GameMode.Arena, BattleTeam);
            Client.EventMgr.SendEvent(EventEnum.Task_ChallengeArena);
        }, onDone);
    }

    public override void GameWin(Action<bool>? onDone) => Report("Win", reply =>
    {
        Arena.Ranking = reply[0].AsInt();
        // The best place only ever improves here; a value below 1 counts as none yet and is
        // replaced.
        if (Arena.HistroyRanking < 1 || Arena.Ranking < Arena.HistroyRanking)
            Arena.HistroyRanking = Arena.Ranking;
        GemGet = reply[2].AsInt();
        Client.Me.Gem.SetAmount(reply[3].AsInt(), null);
        Arena.GetEnemy(null);
        Arena.GetLeaderBoard(null); // The new place may earn a title.
        Client.EventMgr.SendEvent(EventEnum.Game_Arena_End, true);
    }, onDone);

    public override void GameFail(Action<bool>? onDone) => Report("Fail", _ =>
    {
        GemGet = 0;
        Client.EventMgr.SendEvent(EventEnum.Game_Arena_End, false);
    }, onDone);

    /// <summary>
    /// Sends the opponent, then the player's damage and the enemy's, in that order.
    /// </summary>
    void Report(string result, Action<JArray> onSuccess, Action<bool>? onDone)
    {
        var mine = JArray.From(UIInterface.MineDamageStatis, line => line.toJosn());
        var theirs = JArray.From(UIInterface.EnemyDamageStatis, line => line.toJosn());
        Client.DataPack.Request("Arena", result, [EnemyPlayer!.PlayerID, mine, theirs], onSuccess, onDone);
    }
}
