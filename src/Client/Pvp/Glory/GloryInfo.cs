/*
 * Runs one ladder fight from the request to the reported result. StartGame needs a matched
 * EnemyPlayer and a team with a leader; the server's consent then fixes the old scores, the map
 * and the battle. GameWin and GameFail send the outcome through Report and take the new score from
 * the reply before they raise the end event.
 */
namespace GameClient;

/// <summary>The glory ladder's battle map. It starts the fight against <see cref="EnemyPlayer"/> and reports the result.</summary>
public class GloryInfo : PvpMapInfo
{
    /// <summary>Kept for scripts. Fights use <see cref="ModGlory.Team"/>.</summary>
    public TeamInfo BattleTeam = new();
    public GloryEnemy? EnemyPlayer;
    /// <summary>The player's score and best score when the fight began.</summary>
    public int OldScore;
    public int OldHistroyScore;
    public readonly SortedList<int, GloryChestInfo> Chests = [];

    public GloryInfo() : base(new()) { }

    public GloryInfo(GloryData data) : base(data)
    {
        // Keys are slot numbers from 1, and empty slots leave gaps: with no second chest the keys
        // are 1 and 3.
        foreach (var (i, chest) in data.Chests.Index())
            if (chest != null)
                Chests.Add(i + 1, new(chest, i + 1, GloryChestState.Locked));
    }

    static ModGlory Glory => Client.Glory;

    /// <summary>
    /// Null after the parameterless constructor, until StartGame puts in the data of the current
    /// grade.
    /// </summary>
    public new GloryData? Data => base.Data as GloryData;

    public override PvpEnemy? Enemy => EnemyPlayer;

    public override void StartGame(Action<bool>? onDone)
    {
        // Without an opponent's team or an own leader the fight is refused locally, and no request
        // is sent.
        if (EnemyPlayer?.Team == null || Glory.Team?.Leader == null)
        {
            onDone?.Invoke(false);
            return;
        }
        var count = Client.System.OnlyToday<int>(times => Glory.TodayPlayedTimes = times);
        Client.DataPack.Request("Glory", "Start", [Glory.season, EnemyPlayer.PlayerID], reply =>
        {
            count(reply[0].AsInt());
            // Both scores are kept before the battle, because the result overwrites those in
            // ModGlory.
            OldScore = Glory.Score;
            OldHistroyScore = Glory.HistoryScore;
            base.Data = Glory.GetCurrentGlory()!;
            EnterBattle(GameMode.Glory, Glory.Team);
            Client.EventMgr.SendEvent(EventEnum.Game_Glory_Enter, base.Data.MapID);
            Client.EventMgr.SendEvent(EventEnum.Task_ChallengeGlory);
        }, onDone);
    }

    public override void GameWin(Action<bool>? onDone) => Report("Win", reply =>
    {
        Glory.Score = reply[0].AsInt();
        EnemyPlayer!.Score = reply[1].AsInt();
        Glory.GetGrade(Glory.Score);
        // The best score only rises: with a best of 1200, a new score of 1190 leaves it and 1215
        // replaces it.
        Glory.HistoryScore = Math.Max(Glory.HistoryScore, Glory.Score);
        Client.EventMgr.SendEvent(EventEnum.Game_Glory_End, true);
    }, onDone);

    public override void GameFail(Action<bool>? onDone) => Report("Fail", reply =>
    {
        Glory.Score = reply[0].AsInt();
        Client.EventMgr.SendEvent(EventEnum.Game_Glory_End, false);
    }, onDone);

    /// <summary>
    /// The grade is read when the report is sent, so after a win it is the one held before GameWin
    /// works it out anew.
    /// </summary>
    void Report(string result, Action<JArray> onSuccess, Action<bool>? onDone) =>
        Client.DataPack.Request("Glory", result, [Glory.season, EnemyPlayer!.PlayerID, Glory.Grade], onSuccess, onDone);
}
