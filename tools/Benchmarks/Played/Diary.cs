/*
 * Collects the rows of a played run: milestones, the state at the end of each day, and a summary
 * of the boss fights. Update may be called as often as one likes, since Note lets each milestone
 * through once. NoteBoss only stores a fight, and SumUpBosses turns the stored fights into rows,
 * so it belongs after the last one. All days come from the given clock, which may run faster than
 * real time.
 */
using GameClient;

namespace Benchmarks;

/// <summary>Notes when the player reaches levels, isles and functions, beside the day for which the tables are made.</summary>
sealed class Diary(TimeProvider clock)
{
    /// <summary>Levels between these are planned on a straight line.</summary>
    static readonly (int Level, int Day)[] Plan = [(0, 1), (20, 1), (30, 2), (60, 6), (100, 18)];

    /// <summary>
    /// Holds the date without the hour, so Day changes at local midnight and not 24 hours after the
    /// start.
    /// </summary>
    readonly DateTime firstDay = clock.GetLocalNow().Date;
    /// <summary>
    /// The milestone's text is its key, so two milestones with the same text would be noted as one.
    /// </summary>
    readonly HashSet<string> noted = [];
    readonly List<(int Stage, bool Won, double Seconds, int Fallen, float Weakest)> bosses = [];

    public List<Row> Rows { get; } = [];
    public int Day => (clock.GetLocalNow().Date - firstDay).Days + 1;

    /// <summary>Notes what has been reached since the last call.</summary>
    public void Update()
    {
        // Skips the starting point at level 0, which is no milestone.
        foreach (var (level, _) in Plan.Skip(1).Where(goal => Client.Me.Level >= goal.Level))
            Note($"level {level}", level);
        foreach (var func in Client.FuncMgr.All.Where(func => func is { Unlocked: true, Checker.CheckerList: [not DefaultTaskChecker, ..] }))
            Note($"  {func.FuncName} opens", func.TargetPlayerLevel);
        foreach (var isle in Client.Campaign.GetAllChapters(CampaignType.Normal).Where(isle => isle.LastCampaign!.IsKillBoss))
            Note($"isle {isle.Index + 1} falls", isle.LastCampaign!.Data.GetEnemyList(isBoss: true)[0].Level);
        if (FreePlayer.HasEndedStory)
            Note("the story ends", Plan[^1].Level);
    }

    /// <summary>
    /// Reads day, level and power at the moment of the call, so it must run before the clock passes
    /// midnight.
    /// </summary>
    public void CloseDay() => Rows.Add(new(
        $"- day {Day}: level {Client.Me.Level.Level}, step {FreePlayer.Step.ID}, stage {Client.Campaign.NowHook}, team's power",
        $"{Client.Campaign.Team.TotalBattlePoint}",
        $"from {Client.Campaign.GetNowHookCampaign()!.Data.BattlePoint}"));

    /// <param name="weakest">The smallest share of life that a living hero had during the fight.</param>
    public void NoteBoss(int stage, bool won, double seconds, int fallen, float weakest) => bosses.Add((stage, won, seconds, fallen, weakest));

    /// <summary>Tells isle by isle how the bosses fell, and which of them won the first fight.</summary>
    public void SumUpBosses()
    {
        // Ten stage numbers make an isle: 1001 to 1010 give key 0, shown as isle 1, and 1011 gives
        // key 1.
        foreach (var isle in bosses.GroupBy(boss => (boss.Stage - 1001) / 10))
        {
            var won = isle.Where(boss => boss.Won).ToList();
            Rows.Add(new($"bosses of isle {isle.Key + 1}: {won.Count(boss => boss.Seconds is >= 30 and <= 47)} of {won.Count} in time, fell {string.Join(' ', won.Select(boss => boss.Fallen))}",
                $"{UsualTeams.Spread(won.Select(boss => boss.Seconds))} s", "30 to 47 s"));
            foreach (var (stage, hasWon, seconds, fallen, weakest) in isle)
                Rows.Add(new($"    {stage}: {(hasWon ? "won" : "lost")}, {fallen} fell, the weakest at {weakest:.00}", $"{seconds:0} s", ""));
            // Fights are stored in the order in which they were fought, so DistinctBy keeps the
            // first try at each stage and drops the later ones.
            var first = isle.DistinctBy(boss => boss.Stage).ToList();
            Rows.Add(new($"  close: {first.Count(boss => boss.Fallen > 0 || boss.Weakest < .5f)}; lost at the first try: {string.Join(' ', first.Where(boss => !boss.Won).Select(boss => boss.Stage))}",
                $"{first.Count(boss => !boss.Won)} of {first.Count}", isle.Key == 0 ? "0 or 1" : "1 to 3"));
        }
    }

    void Note(string what, int level)
    {
        if (noted.Add(what))
            Rows.Add(new(what, $"day {Day}, {clock.GetLocalNow():HH:mm}", $"day {PlannedDay(level)}"));
    }

    /// <summary>
    /// Takes the first span that reaches the level and rounds the day up. Level 45 lies halfway
    /// between (30, 2) and (60, 6) and gives day 4; level 61 gives 6.3 and so day 7. First throws
    /// for a level above the last point of Plan.
    /// </summary>
    static int PlannedDay(int level)
    {
        var (from, to) = Plan.Zip(Plan.Skip(1)).First(span => level <= span.Second.Level);
        return (int)Math.Ceiling(from.Day + (double)(to.Day - from.Day) * (level - from.Level) / (to.Level - from.Level));
    }
}
