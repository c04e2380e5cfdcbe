/*
 * Collects the city's gifts one after the other and checks counts, texts and marks after each.
 * State carries over from part to part, and the two that skip whole days, Carnival and NextMonth,
 * come last. LimitedTime changes to a second account and ends by signing in as "grown", with which
 * the remaining parts go on. Open and Day find the sign-in dialog and the cell of one day.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Takes what the city gives away: money tree, level gifts, first recharge, limited-time tasks, carnival and sign-in.</summary>
sealed class Welfare : IFeature
{
    public void Walk(Guide guide)
    {
        MoneyTree(guide);
        LevelGifts(guide);
        FirstRecharge(guide);
        LimitedTime(guide);
        SignIn(guide);
        Carnival(guide);
        NextMonth(guide);
    }

    static void MoneyTree(Guide guide)
    {
        guide.Tap(guide.Cell<TopGoldButton>(_ => true));
        var dialog = guide.Expect<MoneyTreeDialog>();
        guide.Tap("免费");
        guide.Expect(() => Client.MoneyTree.Info.AccumulatedGold > 0);
        guide.Tap("连续使用");
        // The highest number less one leaves a single use, which is spent by itself below. Only
        // then can the next try be told that the day's uses are gone.
        guide.Tap("最大");
        guide.Tap("−");
        guide.Picture("ManyShakes");
        guide.Tap("摇一摇");
        guide.Picture("MoneyTree");
        guide.Seconds(20);
        // Compares the text on the screen with the client's data, after a wait for the shakes to
        // play out. The format groups thousands, so 1234567 reads 1,234,567.
        guide.ExpectEqual($"{Client.MoneyTree.Info.AccumulatedGold:#,0}", dialog.txtAccumulatedGold.Value);
        guide.Tap("使用一次");
        guide.Tap("连续使用");
        guide.ExpectMessage("今日次数已用完");
        guide.Tap("rules");
        guide.Expect<CommonRuleDialog>();
        guide.BackToCity();
    }

    static void LevelGifts(Guide guide)
    {
        foreach (var level in (int[])[10, 20, 30, 70])
        {
            guide.Tap("更多");
            guide.Tap($"{level}级礼包");
            // One flag decides both the text and the mark expected below. At level 30 the gifts
            // for 10, 20 and 30 count as reached and the one for 70 does not.
            var isReached = level <= Client.Me.Level.Level;
            guide.ExpectText(isReached ? "获得等级超值大礼包" : "即可获得以下超值大礼包");
            guide.BackToCity();
            guide.Seconds(2);
            // The mark must be on after a visit to a reached gift and off after a visit to one
            // still out of reach.
            guide.ExpectEqual(isReached, Client.Activity.GetActivityByType(ActivityType.LevelPackage)!.ReadNotifyMark.IsNotify);
        }
    }

    static void FirstRecharge(Guide guide)
    {
        // Handed out ahead of the purchase below, whose price of 30 it exceeds.
        guide.Give((Client.Item.FindItemByType(ItemType.CashTicket)!.ID, 100));
        guide.Tap("更多");
        guide.Tap("首充");
        guide.ExpectText("6元及以上");
        guide.Picture("FirstRecharge");
        // The tiers form a ring: one step back from the first shows the last, the next step
        // returns to the first, and another leads to the second.
        guide.Tap("previous");
        guide.ExpectText("98元及以上");
        guide.Tap("next");
        guide.Tap("next");
        guide.Tap("去充值");
        guide.Tap(guide.Cell<DiamondItem>(cell => cell.info.Data.Price == 30 && cell.info.Data.OrderType == OrderType.Gem));
        guide.ExpectMessage("充值成功");
        guide.Back();
        guide.Picture("SecondTier");
        guide.Tap("领取奖励");
        guide.CloseRewards();
        guide.ExpectText("已领取");
        guide.BackToCity();
    }

    static void LimitedTime(Guide guide)
    {
        guide.Tap("追上钟声");
        guide.Tap("领取奖励");
        guide.ExpectText("获得奖励");
        guide.BackToCity();
        // With the reward taken there is nothing left to go to, so the button must be gone.
        guide.Expect(!LimitTimeTaskName.instacne!.goThis.Active);

        // The first account has finished its task, so a second one is needed to see a task still
        // running.
        guide.SignIn("阿福");
        guide.OnServer(player => player.Exp.Add(20_000));
        guide.Tap(LimitTimeTaskName.instacne!.goThis);
        guide.ExpectText("内限时通关");
        guide.Picture("LimitedTime");
        guide.SkipHours(13);
        guide.ExpectText("0/10");
        guide.Tap("去历险");
        guide.Expect<AdventureWorldBoard>();
        // The parts that follow need this account again.
        guide.SignIn("grown");
    }

    static void SignIn(Guide guide)
    {
        var dialog = Open(guide);
        guide.Picture("SignIn");
        guide.Tap(Day(guide, Client.SignIn.Today));
        guide.Picture("Signed");
        guide.Tap("确定");
        guide.ExpectText("获得签到奖励");
        guide.Back();
        guide.Tap("sign");
        guide.ExpectMessage("已经签到过啦");

        // The account must have missed a day before today, otherwise there is nothing to make up
        // for.
        var missed = Client.SignIn.FindFirstRemedy();
        guide.Picture("Remedy");
        guide.Tap(Day(guide, missed));
        guide.Tap("确定");
        guide.ExpectText("获得签到奖励");
        guide.Back();
        // Day looks the cell up again, so this reads the state as it is after the day was made up.
        guide.ExpectEqual(SignInState.AlreadySignIn, Day(guide, missed).data.GetState());

        guide.Tap(guide.Cell<SignInRewardItem>("5天"));
        guide.ExpectText("奖励物品");
        guide.Back();
        guide.Visit<TaskRewardListDialog>(guide.Cell<SignInRewardItem>("满勤奖"));
        guide.Visit<ItemInfoTipDialog>(dialog.todayIcon.Place.Parent);
        guide.Tap("规则");
        guide.Expect<CommonRuleDialog>();
        guide.BackToCity();
    }

    static void Carnival(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("开服狂欢");
        guide.Picture("Carnival");
        Activities.Claim(guide, 1);
        guide.Tap("第七天");
        guide.ExpectMessage("活动未开启");
        guide.Tap("第一天");
        guide.Tap("历险闯关");
        Activities.Claim(guide, 2);
        guide.Tap("领取大奖");
        guide.ExpectMessage("活动结束时可以领取奖励");
        guide.BackToCity();

        guide.SkipDays(5);
        // Signs in anew after the five days, and the grand prize refused above can now be taken.
        guide.SignInAgain();
        guide.Tap("更多");
        guide.Tap("开服狂欢");
        var carnival = Client.Carnival.Activity!;
        var stones = carnival.ItemReward.Data;
        // Read only after the new sign-in, so that what came by letter is already in it and the
        // difference below is the grand prize alone.
        var held = stones.NowAmount;
        guide.Expect(carnival.TaskProgress > 2); // The rewards that nobody has claimed have come by letter.
        guide.Tap("领取大奖");
        guide.ExpectText("开服狂欢奖励");
        // The prize gives one piece for each point of progress: 50 held and a progress of 8 make
        // 58.
        guide.ExpectEqual(held + carnival.TaskProgress, stones.NowAmount);
        guide.BackToCity();
    }

    static void NextMonth(Guide guide)
    {
        Open(guide);
        // Together 31 days, as long as the longest month, so the clock reaches a later month from
        // whichever day it starts. The dialog stays open meanwhile and must start again at 0.
        guide.SkipDays(16);
        guide.SkipDays(15);
        guide.Expect<SignInDialog>();
        guide.ExpectEqual(0, Client.SignIn.SignInCount);
        guide.ExpectText("本月已累计签到 0 次");
        guide.Tap("sign");
        guide.ExpectText("获得签到奖励");
        guide.BackToCity();
        guide.Expect(!Client.SignIn.NotifyMark);
    }

    static SignInDialog Open(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("签到");
        return guide.Expect<SignInDialog>();
    }

    /// <summary>
    /// Searches at each call, so callers get the cell as it is now and not one from before a
    /// change.
    /// </summary>
    static SignInItem Day(Guide guide, int day) => guide.Cell<SignInItem>(cell => cell.data.Day == day);
}
