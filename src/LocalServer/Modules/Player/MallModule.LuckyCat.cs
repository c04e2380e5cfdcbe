using Server.Game;

namespace Server.Modules;

sealed partial class MallModule
{
    /// <summary>[gems won, the player's gems, draws made]. A draw always gives more than it costs.</summary>
    public object?[] GetLuckyGem(int activity)
    {
        var round = LuckyCat(activity);
        if (!round.IsRunning)
            Fail(ActivityCode.NotRunning);
        var tier = Tables["MallCat"].ElementAtOrDefault(round.Progress["Draws"].Int());
        if (tier is null)
            Fail(PaidActivityCode.NoDrawsLeft);
        if (Me.VipLevel < tier.Int("NeedVip"))
            Fail(ShopCode.NeedsVip);
        Pay(ItemKind.Gem, tier.Int("NeedGem"));
        var won = Chance.Next(tier.Int("NeedGem"), tier.Int("MaxGetGem")) + 1;
        Give(ItemKind.Gem, won);

        // Clients may write the counters under "Stat", so the one that they read is only a copy.
        var draws = round.Progress.Count("Draws");
        round.Progress.Object("Stat")["LuckyIndex"] = draws;
        Winnings(round).Add(won);
        Report(News.LuckyCat, round, won);
        var winner = new { Name = Me.Profile["Nickname"].Text(), Count = won };
        Push(Me.ID, "MallLuckyCat.OnGetGem", winner);
        PushOthers("MallLuckyCat.OnGetGem", winner);
        return [won, Amount(ItemKind.Gem), draws];
    }

    public object?[] GetLuckyGemRank(int activity) => [Winnings(LuckyCat(activity)).Board("TotalCount")];

    Round LuckyCat(int activity) =>
        World.Schedule.Of("Activity", Me).FirstOrDefault(round => round.ID == activity && round.File["Type"].Int() == (int)ActivityKind.LuckyCat)
        ?? throw new Refusal(ActivityCode.NotRunning);

    Contest Winnings(Round round) => new(World, Me, "LuckyCat", round.Start, round.End, finalScore: level => level * level / 4);
}
