/*
 * Covers what the campaign pays without a fight at hand: progress boxes, idle gold and rewards,
 * speed-up scrolls, online boxes and dropped items. Most tests read a balance, queue requests on
 * Campaign or Stage, let Serve deliver the answers and compare. Clock.Skip moves time on, and
 * Answer feeds a reply of the test's own instead of the server's. Stage is looked up at each use,
 * so after a change of stage it gives the new one.
 */
using GameClient;
using GameUI;

namespace Tests.Pve;

public class IdleRewardTests : SignedInTest
{
    const string Refused = "[2001]";

    static ModCampaign Campaign => Client.Campaign;
    static CampaignInfo Stage => Campaign.GetNowHookCampaign()!;

    [Fact]
    public void A_full_box_carries_its_overflow_and_survives_a_failed_opening()
    {
        // The two boxes use up 3100 of the 3400 and all 500 kills; the remaining 300 must stay for
        // the next box.
        Campaign.CumulativeOnlineTimeProgress = 3400;
        Campaign.KillEnemyProgress = 500;
        Campaign.CheckOnlineProgress();
        Assert.Equal((2, 300f, 0f), (Campaign.BoxCount, Campaign.CumulativeOnlineTimeProgress, Campaign.KillEnemyProgress));
        Serve();

        Campaign.UseOnlineProgressBox((success, _, _) => Assert.False(success));
        // A box is added while the opening is still unanswered. After the refusal the two old
        // boxes must be back beside it, which makes 3.
        Campaign.GmAddProgress(1);
        Answer(Refused);
        Assert.Equal(3, Campaign.BoxCount);
    }

    [Fact]
    public void A_box_holds_an_hours_gold_and_what_a_boss_drops()
    {
        var gold = Client.Me.Gold.NowValue;
        Campaign.GmAddProgress(1);
        // Counted after the box is added, since the gold is paid for every box that is opened: two
        // boxes bring 120 minutes of gold.
        var boxes = Campaign.BoxCount;
        List<RewardItemInfo> found = [];
        Campaign.UseOnlineProgressBox((_, items, _) => found = items);
        Serve();
        Assert.Equal(gold + boxes * 60 * Stage.Data.GoldPerMinute, Client.Me.Gold.NowValue);
        Assert.Contains(found, line => line.Data is SoulStone);
    }

    [Fact]
    public void A_boss_who_is_beaten_again_leaves_what_the_map_shows_but_no_pills()
    {
        HashSet<ItemType> found = [];
        for (var fight = 0; fight < 100; fight++)
        {
            const int first = 1001;
            Clock.Skip(TimeSpan.FromMinutes(5)); // A point for the next fight has come back.
            // The requests go straight to the server, past the stage's own methods. Each win needs
            // the fight request before it.
            Client.DataPack.Request("Campaign", "FightBoss", [first, false], static _ => { }, null);
            Client.DataPack.Request("Campaign", "GameWin", [first, 3, false], reply =>
                found.UnionWith(RewardItemInfo.ReadRewards(reply[0].OptArray()).Select(line => line.Data.ItemType)), null);
            Serve();
        }
        // A hundred wins have to bring each type the map shows, apart from ExpPotion, and none
        // that it doesn't show.
        var shown = Campaign[1001]!.Data.GetDisplayDropItems(DisplayDropType.All).Select(item => item.ItemType);
        Assert.Equal(shown.Where(type => type != ItemType.ExpPotion).ToHashSet(), found);
    }

    [Fact]
    public void Time_away_is_paid_once()
    {
        // Only whole minutes pay gold: 25259 seconds give 420 minutes, and the odd 59 seconds give
        // nothing. The second call asks for seven hours again and must find no rewards.
        var first = Collect(7 * 3600 + 59);
        Assert.Equal(7 * 60 * Stage.Data.GoldPerMinute, first.GetGold);
        Assert.NotEmpty(first.RewardList!);
        Assert.Empty(Collect(7 * 3600).RewardList!);
    }

    /// <summary>
    /// The balances run from empty to very large, because the amount told has to match what was
    /// really added, even where the balance doesn't take all of it.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(99_999_000)]
    [InlineData(150_000_000)]
    public void The_gold_that_is_told_has_come(long gold)
    {
        const int away = 3 * 3600;
        Client.Me.Gold.SetValue(gold, Client.System.NowTimeStamp);
        Clock.Skip(TimeSpan.FromSeconds(away));
        // The left side is worked out first, so NowValue is read after the skip but before
        // Collect. The gold has thus come with the clock, and Collect only tells how much it was.
        Assert.Equal(Client.Me.Gold.NowValue - gold, Collect(away).GetGold);
    }

    [Fact]
    public void Hours_online_are_not_paid_like_time_away()
    {
        // Clears what the account had waiting, so that the checks below see only the time skipped
        // here.
        Collect(0);
        // Ninety reports two minutes apart make three hours online. The same three hours without
        // reports do bring rewards at the end, which shows that the reports make the difference.
        for (var report = 0; report < 90; report++)
        {
            Clock.Skip(TimeSpan.FromMinutes(2));
            Campaign.SaveOnlineProgress();
            Serve();
        }
        Assert.Empty(Collect(0).RewardList!);
        Clock.Skip(TimeSpan.FromHours(3));
        Assert.NotEmpty(Collect(0).RewardList!);
    }

    /// <summary>
    /// Returns what the server's answer holds; the callback fills the local while Serve runs, so a
    /// request without an answer yields null.
    /// </summary>
    HookRewardInfo Collect(long seconds)
    {
        HookRewardInfo? collected = null;
        Campaign.GetHookReward(seconds, (_, info, _) => collected = info);
        Serve();
        return collected!;
    }

    [Fact]
    public void Scrolls_bring_their_hours_up_to_the_daily_limit()
    {
        var (gold, points) = (Client.Me.Gold.NowValue, Client.Me.AdventureValue.NowValue);
        var scrolls = Client.Item.FindItemByType(ItemType.SweepTicket)!;
        var held = scrolls.NowAmount;
        var answers = new List<bool>();
        Stage.SpeedUp(2, (success, _, _) => answers.Add(success));
        // One more than the day allows: 2 scrolls are used, and 2 + (limit - 1) is limit + 1. The
        // refused request must take no scrolls and bring no gold.
        Stage.SpeedUp(Campaign.UseSpeedUpLimit - 1, (success, _, _) => answers.Add(success));
        Serve();
        Assert.Equal([true, false], answers);
        // Two scrolls of an hour each are worth 120 minutes of the stage's gold.
        Assert.Equal(gold + 120 * Stage.Data.GoldPerMinute, Client.Me.Gold.NowValue);
        Assert.Equal(held - 2, scrolls.NowAmount);
        Assert.Equal(points, Client.Me.AdventureValue.NowValue);
    }

    [Fact]
    public void Another_stage_changes_the_pace_only_from_now_on()
    {
        Clock.Skip(TimeSpan.FromHours(2));
        // Read after two hours at the old pace. Starting another stage must not recount those
        // hours at the new pace.
        var gold = Client.Me.Gold.NowValue;
        Campaign[1001]!.StartGame(null);
        Serve();
        Assert.Equal(gold, Client.Me.Gold.NowValue);
        Clock.Skip(TimeSpan.FromMinutes(10));
        Assert.Equal(gold + 10 * Stage.Data.GoldPerMinute, Client.Me.Gold.NowValue);
    }

    [Fact]
    public void The_online_boxes_wait_while_the_player_is_away()
    {
        // The two hours pass before the new sign-in, so they must not be added to the online time.
        var online = Campaign.AlreadyOnlineTime;
        Clock.Skip(TimeSpan.FromHours(2));
        SignIn();
        Assert.Equal(online, Campaign.AlreadyOnlineTime);
    }

    [Fact]
    public void A_new_line_leaves_the_online_boxes_as_they_were()
    {
        Campaign.RefreshOnlineReward(null);
        Serve();
        foreach (var box in Campaign.GetRewardInfoList().Take(2))
        {
            box.GetReward(null);
            Serve();
            Clock.Skip(TimeSpan.FromSeconds(100));
            // Each box is collected, then the connection is renewed 100 seconds later; an answer
            // that restarted the list would put the first boxes back to an earlier state.
            Reconnect();
        }
        Assert.Equal([RewardState.Rewarded, RewardState.Rewarded], Campaign.GetRewardInfoList().Take(2).Select(box => box.State));
    }

    [Fact]
    public void The_dot_stays_lit_while_a_box_of_either_kind_waits()
    {
        Campaign.RefreshOnlineReward(null);
        Serve();
        var seen = new List<bool>();
        // The first turn has only the online boxes, the second has both kinds. The online boxes
        // are then discarded, so the third turn has neither and the dot goes out.
        foreach (var fullBoxes in (int[])[0, 1, 0])
        {
            Campaign.BoxCount = fullBoxes;
            Campaign.CheckOnlineRewardAmount();
            seen.Add(Campaign.OnlineRewardNotify);
            if (fullBoxes == 1)
                Campaign.GetRewardInfoList().ForEach(box => box.Discard());
        }
        Assert.Equal([true, true, false], seen);
    }

    [Fact]
    public void The_server_refuses_what_was_not_earned()
    {
        Campaign.RefreshOnlineReward(null);
        Serve();
        var (ready, waiting) = (Campaign.GetRewardInfoList()[0], Campaign.GetRewardInfoList()[^1]);
        var drop = Stage.Data.DropItems[0];
        var answers = new List<bool>();
        ready.GetReward((success, _) => answers.Add(success));
        ready.GetReward((success, _) => answers.Add(success));
        // All requests are queued before the server sees any, so the answers come back in this
        // order and only the first is a success.
        waiting.GetReward((success, _) => answers.Add(success));
        Campaign.GetDropReward([new(Client.Me.Gem.Data, 1)], (success, _) => answers.Add(success));
        // Asks for more than the drop allows: with a Max of 3 this would be 13. The next test
        // takes twice the Max and is accepted.
        Campaign.GetDropReward([new(drop.Item, drop.Max * 4 + 1)], (success, _) => answers.Add(success));
        Stage.GameWin(answers.Add);
        Campaign[1060]!.StartGame(answers.Add);
        Serve();
        Assert.Equal([true, false, false, false, false, false, false], answers);
    }

    [Fact]
    public void What_has_dropped_in_the_last_stage_can_still_be_picked_up()
    {
        // Keeps only drops that stage 1003 doesn't have, so that an accepted pickup can only be
        // owed to stage 1002.
        var drops = Campaign[1002]!.Data.DropItems.Where(drop => drop.IsShow && !Campaign[1003]!.Data.DropItems.Exists(next => next.Item == drop.Item)).ToList();
        Campaign[1002]!.StartGame(null);
        Campaign[1003]!.StartGame(null);
        var answers = new List<bool>();
        foreach (var drop in drops)
            Campaign.GetDropReward([new(drop.Item, drop.Max * 2)], (success, _) => answers.Add(success));
        Serve();
        // Without this check an empty list of drops would let the next line pass with nothing
        // tested.
        Assert.NotEmpty(answers);
        Assert.DoesNotContain(false, answers);

        Clock.Skip(TimeSpan.FromMinutes(5));
        // Five minutes and one more stage later, even a single piece from 1002 is refused.
        Campaign[1004]!.StartGame(null);
        Campaign.GetDropReward([new(drops[0].Item, 1)], (success, _) => answers.Add(success));
        Serve();
        Assert.False(answers[^1]);
    }

    [Fact]
    public void A_stage_that_does_not_start_is_no_success()
    {
        Campaign.NowHook = 0;
        // Starts as null, which Assert.False rejects too, so the callback has to be called and has
        // to say false.
        bool? started = null;
        Campaign.EnterDefaultHook(success => started = success);
        Answer(Refused);
        Assert.False(started);
    }

    [Fact]
    public void A_purchase_of_adventure_value_counts_once()
    {
        var counted = 0;
        // Listens before the purchase, so an event sent by the dialog and another sent on the
        // answer would both be counted.
        Client.EventMgr.AddListener(EventEnum.Player_BuyAdventureValue, (_, _) => counted++);
        BuyAdvValueDialog.Show();
        UI.Dialog.GetBaseUI<BuyAdvValueDialog>(UIType.Dialog_BuyAdvValue)!.Buy();
        Serve();
        Assert.Equal(1, counted);
    }

    [Fact]
    public void The_leaderboard_finds_the_player()
    {
        List<IPlayerLeader>? leaders = null;
        Campaign.GetLeaderBoard((_, rows) => leaders = rows);
        Serve();
        // Ranking starts at 1, the list at 0.
        Assert.Equal("最高通关：雪鹭屿-雪鸮林", leaders![Campaign.Ranking - 1].RankingText);
    }

    /// <summary>
    /// Boxes are filled with perBox each and the last takes what is left: 17 gives 5, 5 and 7. For
    /// 100 perBox rises to 34, a third rounded up, which leaves 32 for the last. The ref argument
    /// hands the new size back to the caller.
    /// </summary>
    [Theory]
    [InlineData(5, new[] { 5 }, 5)]
    [InlineData(12, new[] { 5, 5, 2 }, 5)]
    [InlineData(17, new[] { 5, 5, 7 }, 5)]
    [InlineData(100, new[] { 34, 34, 32 }, 34)]
    public void A_drop_is_shared_among_three_boxes(int amount, int[] boxes, int perBoxAfter)
    {
        var perBox = 5;
        Assert.Equal(boxes, DropReward.Split(amount, 3, ref perBox));
        Assert.Equal(perBoxAfter, perBox);
    }
}
