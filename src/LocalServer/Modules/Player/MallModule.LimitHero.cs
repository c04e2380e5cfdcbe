/*
 * Runs the limited hero activity, where draws cost gems and add points to a contest. Both kinds of
 * draw end in Summon, which pays, gives the prizes and scores. Points open chests, whose claims
 * are marked in the round's progress, and decide a rank that is paid by letter. For that, Summon
 * leaves a note of the round in Me.Notes, which MailRankReward settles on a later call after the
 * end.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class MallModule
{
    const string LimitHeroFolder = "LimitHero";

    enum ChestState { Doing, Completed, Rewarded }

    /// <summary>A round's chests can't be opened any more when it has ended.</summary>
    protected internal override void OnNewDay()
    {
        // A chest entry holds its number at 0, the points it needs at 1 and its gifts at 3. The
        // score is tested before TryAdd, so an unearned chest gets no mark, and TryAdd fails for a
        // chest that was claimed already.
        foreach (var round in World.Schedule.OfEndedDay(LimitHeroFolder, Me).Where(round => round.HasEnded))
            Me.Forgotten.AddRange(round.File.List("Rewards")
                .Where(chest => Scores(round).Mine >= chest.At(1).Long() && round.Progress.Object("Chests").TryAdd(chest.At(0).Int().Key(), true))
                .SelectMany(chest => Pair.List(chest.At(3))));
    }

    /// <summary>[description, score, states of the chests], or [null] when there is no activity or the client's is current.</summary>
    public object?[] InitLimitHero(int id = 0, int version = 0)
    {
        // Runs before the early return, so that a finished round pays even when no activity is
        // listed now.
        MailRankReward();
        if (World.Schedule.Of(LimitHeroFolder, Me).FirstOrDefault() is not { } round || (round.ID == id && round.Version == version))
            return [null];
        var json = round.Describe();
        json.Remove("Pool");
        json.Remove("Guarantee");
        json["OneCostCount"] = round.Progress["SingleCalls"].Long();
        return [json, Scores(round).Mine, ChestStates(round)];
    }

    public object?[] GetPackageRewardState(int id) => [ChestStates(Listed(id))];

    /// <summary>[ranking, the player's score]</summary>
    public object?[] GetLimitHeroRank(int id)
    {
        var scores = Scores(Listed(id));
        return [scores.Board("Score"), scores.Mine];
    }

    public object?[] Call_1(int id)
    {
        var round = World.Schedule.Running(LimitHeroFolder, Me, id);
        // Elements are evaluated in order, so SingleCalls rises only after Summon got through
        // without a refusal.
        return [.. Summon(round, "OnceCost", [Chance.Prize(round.File["Pool"])]), round.Progress.Count("SingleCalls")];
    }

    public object?[] Call_10(int id)
    {
        var round = World.Schedule.Running(LimitHeroFolder, Me, id);
        // One guaranteed prize and nine draws make ten; the shuffle then hides which one was
        // guaranteed.
        Pair[] prizes = [new(round.File["Guarantee"]), .. Enumerable.Range(0, 9).Select(_ => Chance.Prize(round.File["Pool"]))];
        Chance.Shuffle(prizes);
        return Summon(round, "TenCost", prizes);
    }

    public object?[] GetLimitHeroReward(int id, int chest)
    {
        var round = Listed(id);
        var entry = round.File.List("Rewards").FirstOrDefault(entry => entry.At(0).Int() == chest) ?? throw new Refusal(Code.BadRequest);
        if (Scores(round).Mine < entry.At(1).Long())
            Fail(Code.NotYet);
        TakeOnce(round.Progress.Object("Chests"), chest.Key());
        Give(Pair.List(entry.At(3)));
        return [Changes()];
    }

    /// <summary>[gems, prizes, changes, nothing, score]</summary>
    object?[] Summon(Round round, string cost, Pair[] prizes)
    {
        RequireFunction("LimitHero");
        // Must come before the note is overwritten, or the rank reward of an earlier round would
        // be lost.
        MailRankReward();
        Me.Notes["LimitHeroRound"] = round.Describe();
        Pay(ItemKind.Gem, round.File[cost].Long());
        // Read before the prizes are given, so this balance leaves out gems among them.
        var gems = Amount(ItemKind.Gem);
        return [gems, Give(prizes), Changes(), null, Scores(round).Add(prizes.Length * round.File["ScorePerCall"].Long())];
    }

    /// <summary>Pays for the rank in the round that the player took part in, once it is over.</summary>
    void MailRankReward()
    {
        if (Me.Notes["LimitHeroRound"] is not JsonObject round || round["EndTime"].Long() is var end && (end == 0 || Now < end))
            return;
        // Removed before the payout, so that the next call finds no note and can't pay again.
        Me.Notes.Remove("LimitHeroRound");
        var rank = 1 + Scores(round["StartTime"].Long(), end).Standings().FindIndex(entry => entry.Profile["ID"].Text() == Me.ID);
        // The first row whose limit reaches the rank wins, so rows must go from the best rank
        // down: with limits 1, 3 and 10, rank 2 gets the second row.
        if (round.List("RankRewards").FirstOrDefault(row => rank <= row.At(2).Int()) is { } reward)
            SendLetter(Me, "限时英雄排名奖励", "小钟", $"高人已经启程。侠士这一回排在第{rank}名，这是留给你的。", Pair.List(reward.At(1)));
    }

    /// <summary>Chests and ranking stay open for as long as the activity is listed.</summary>
    Round Listed(int id) => World.Schedule.Of(LimitHeroFolder, Me).FirstOrDefault(round => round.ID == id) ?? throw new Refusal(ActivityCode.NotRunning);

    List<int[]> ChestStates(Round round)
    {
        var score = Scores(round).Mine;
        return [.. round.File.List("Rewards").Select(chest => new[] { chest.At(0).Int(), (int)StateOf(chest) })];

        // The mark is tested first, because a claimed chest still has enough points. At 500
        // points, an unclaimed chest for 300 is Completed and one for 800 is Doing.
        ChestState StateOf(JsonNode? chest) =>
            round.Progress.Object("Chests")[chest.At(0).Int().Key()].Is() ? ChestState.Rewarded
            : score >= chest.At(1).Long() ? ChestState.Completed
            : ChestState.Doing;
    }

    Contest Scores(Round round) => Scores(round.Start, round.End);
    /// <summary>
    /// Takes plain times so that a contest can also be reached from the note, without its Round.
    /// </summary>
    Contest Scores(long start, long end) => new(World, Me, LimitHeroFolder, start, end, finalScore: level => level * level / 9, step: 10);
}
