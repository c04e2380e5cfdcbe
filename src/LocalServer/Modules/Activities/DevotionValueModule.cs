/*
 * Mails a goal's reward to contributors once the contest total reaches it. A look at the total
 * pays from the live round, then NoteRound leaves a copy in the player's notes. SettleEndedRound
 * pays from that copy after the end time, on a new day or before the next note. Both ways go
 * through MailRewards, which skips tasks already marked.
 */
using Server.Game;

namespace Server.Modules;

/// <summary>The devotion activity. When the total passes a task's goal, everybody who has contributed gets its reward by letter.</summary>
sealed class DevotionValueModule : Module
{
    const int Lanterns = 30;
    const string RoundNote = "DevotionRound";

    Round Current => Find(World, Me);

    protected internal override void OnNewDay() => SettleEndedRound();

    public object?[] GetShowDevotionValue()
    {
        var round = Current;
        // Paying comes before NoteRound, so the copied "Rewarded" marks include these letters and
        // settling does not send them again.
        if (round.IsRunning)
            MailRewards(round.Describe(), round.Progress.Object("Reward"));
        NoteRound(round);
        return [ContestOf(World, Me, round).Total];
    }

    /// <summary>Keeps the running round, so that goals which are reached after the player's last look still pay when it is over.</summary>
    internal void NoteRound(Round round)
    {
        // An ended round's note must be paid before the new one overwrites it.
        SettleEndedRound();
        if (!round.IsRunning)
            return;
        var kept = round.Describe();
        kept["Rewarded"] = round.Progress.Object("Reward").DeepClone();
        Me.Notes[RoundNote] = kept;
    }

    void SettleEndedRound()
    {
        if (Me.Notes[RoundNote] is not JsonObject round || round["EndTime"].Long() is var end && (end == 0 || Now < end))
            return;
        // Removed first, so a later call finds no note to pay from.
        Me.Notes.Remove(RoundNote);
        MailRewards(round, round.Object("Rewarded"));
    }

    void MailRewards(JsonObject round, JsonObject rewarded)
    {
        var contest = ContestOf(World, Me, round["StartTime"].Long(), round["EndTime"].Long());
        var total = contest.Total;
        // With a total of 500, goals of 300 and 500 qualify and 800 does not; without a
        // contribution none do.
        foreach (var task in round.List("Task").Where(task => contest.Mine > 0 && total >= task!["TaskGoal"].Long()))
        {
            var key = task!["ID"].Int().Key();
            if (rewarded[key].Is())
                continue;
            rewarded[key] = true;
            SendLetter(Me, "爱的供养奖励", "小钟", $"满城的热爱值到了{task["TaskGoal"].Long()}，其中也有侠士点的灯。这是给你的谢礼。", Pair.List(task["Reward"]));
        }
    }

    public object?[] GetPlayerDevotionValue() => [ContestOf(World, Me, Current).Mine];

    public object?[] GetDevotionValueBoard() =>
        [ContestOf(World, Me, Current).Standings().Take(50).Select((entry, i) => new { Player = entry.Profile, Rank = i + 1, DevotionValue = entry.Score })];

    protected internal override void OnGrown() => Give(ItemKind.Devotion, Lanterns);

    internal static Round Find(World world, Player player) =>
        world.Schedule.Of("Activity", player).FirstOrDefault(round => round.File["Type"].Int() == (int)ActivityKind.Devotion)
        ?? throw new Refusal(ActivityCode.NotRunning);

    internal static Contest ContestOf(World world, Player player, Round round) => ContestOf(world, player, round.Start, round.End);

    /// <summary>
    /// Takes bare times because a kept note is a JSON object, not a Round.
    /// </summary>
    static Contest ContestOf(World world, Player player, long start, long end) =>
        new(world, player, "Devotion", start, end, finalScore: level => level * 6, step: 10);
}
