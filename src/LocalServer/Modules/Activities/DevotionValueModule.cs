using Server.Game;

namespace Server.Modules;

/// <summary>The devotion activity. When the total passes a task's goal, everybody who has contributed gets its reward by letter.</summary>
sealed class DevotionValueModule : Module
{
    const int Lanterns = 30;

    Round Current => Find(World, Me);

    public object?[] GetShowDevotionValue()
    {
        var round = Current;
        var contest = ContestOf(World, Me, round);
        var total = contest.Total;
        var rewarded = round.Progress.Object("Reward");
        foreach (var task in round.File.List("Task").Where(task => contest.Mine > 0 && total >= task!["TaskGoal"].Long()))
        {
            var key = task!["ID"].Int().Key();
            if (rewarded[key].Is())
                continue;
            rewarded[key] = true;
            SendLetter(Me, "爱的供养奖励", "小钟", $"满城的热爱值到了{task["TaskGoal"].Long()}，其中也有侠士点的灯。这是给你的谢礼。", Pair.List(task["Reward"]));
        }
        return [total];
    }

    public object?[] GetPlayerDevotionValue() => [ContestOf(World, Me, Current).Mine];

    public object?[] GetDevotionValueBoard() =>
        [ContestOf(World, Me, Current).Standings().Take(50).Select((entry, i) => new { Player = entry.Profile, Rank = i + 1, DevotionValue = entry.Score })];

    protected internal override void OnGrown() => Give(ItemKind.Devotion, Lanterns);

    internal static Round Find(World world, Player player) =>
        world.Schedule.Of("Activity", player).FirstOrDefault(round => round.File["Type"].Int() == (int)ActivityKind.Devotion)
        ?? throw new Refusal(ActivityCode.NotRunning);

    internal static Contest ContestOf(World world, Player player, Round round) =>
        new(world, player, "Devotion", round.Start, round.End, finalScore: level => level * 6);
}
