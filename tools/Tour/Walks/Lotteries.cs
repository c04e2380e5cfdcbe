/*
 * Plays the four lotteries of the activity board one after another and then looks at them again
 * after a week. Walk gives the player plenty of gold first, and Spin, FeedTheCat, BuyShares and
 * Devote each open their own page through Open. Requests that are refused or lose their answer are
 * mixed in, to see that the counters stay right. The checks compare amounts read before an action
 * with those after it, so the reads must stay ahead of the presses.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Plays the four pages of the activity board: the turntable, the lucky cat, the lucky one and the devotion.</summary>
sealed class Lotteries : IFeature
{
    const int Gold = 10100;

    public void Walk(Guide guide)
    {
        guide.Give((Gold, 100_000_000)); // The pages have room for a rich player's number.
        guide.Tap("活动");
        Spin(guide);
        FeedTheCat(guide);
        BuyShares(guide);
        Devote(guide);
        guide.BackToCity();

        // The same four pages are also opened by their own Show, and there each must have a back
        // button that works.
        guide.Screen("TurntableMenu", TurnTableBoard.Show, () => guide.Tap("back"));
        guide.Screen("LuckyCatMenu", LuckyCatBoard.Show, () => guide.Tap("back"));
        guide.Screen("LuckyOneMenu", LuckyOneBoard.Show, () => guide.Tap("back"));
        guide.Screen("DevotionMenu", DevotionValueBoard.Show, () => guide.Tap("back"));

        // A week later the cat has all its tries again and no share is bought, although Walk has
        // used both before.
        guide.SkipDays(7);
        guide.SignInAgain();
        guide.Tap("活动");
        Open(guide, "招财猫");
        guide.ExpectText("5/5");
        Open(guide, "一元夺宝");
        guide.ExpectText("已购买0份");
    }

    static void Open(Guide guide, string title) => guide.Tap(guide.Cell<ActivityItem>(cell => cell.info?.Title == title));

    static void Spin(Guide guide)
    {
        Open(guide, "大转盘");
        guide.ExpectText("剩余次数：7/7");
        Read<CommonRuleDialog>(guide, "rules");
        // A refused spin must not cost a turn, so the count is still 7/7 after it.
        guide.RefuseNext("Turn.Turn");
        guide.Tap("spin");
        guide.ExpectText("剩余次数：7/7");
        // Uses up the day's turns, and the text must follow: after the third spin it reads 4/7.
        for (var spin = 1; spin <= 7; spin++)
        {
            guide.Tap("spin");
            // Back is pressed while the wheel turns and must not stop it, which isLotterying
            // shows.
            if (spin == 2)
            {
                guide.Picture("Turntable");
                guide.Back();
                guide.Expect(TurnTableBoard.instance!.isLotterying);
            }
            // The seventh spin asks for a payment before it turns.
            if (spin == 7)
                guide.Tap("付款");
            guide.Until(guide.IsOpen<GetItemDialog>, seconds: 20);
            guide.Back();
            guide.ExpectText($"剩余次数：{7 - spin}/7");
        }
        // With no turn left, the press leads to the offer of a higher VIP level instead of a spin.
        guide.Tap("spin");
        guide.ExpectText("提升VIP等级");
        guide.Tap("取消");
        guide.SkipDays(1);
        guide.ExpectText("剩余次数：7/7");
    }

    static void FeedTheCat(Guide guide)
    {
        Open(guide, "招财猫");
        Read<CommonRuleDialog>(guide, "rules");
        var gems = Client.Me.Gem.Amount;
        // Two different failures follow. A refused request leaves the count at 5/5; one whose
        // answer is lost has still been carried out, so it must end with 4/5 and more gems.
        guide.RefuseNext("Mall.GetLuckyGem");
        guide.Tap("招财");
        guide.ExpectText("5/5");
        guide.LoseNextAnswer("Mall.GetLuckyGem");
        guide.Tap("招财");
        guide.Seconds(1.2f);
        // The last cat must still be running at this moment, although the answer was lost.
        guide.Expect(LuckyCatBoard.time < LuckyCatBoard.instance!.cats[^1].stoptime);
        guide.Seconds(8);
        guide.ExpectText("4/5");
        guide.Expect(Client.Me.Gem.Amount > gems);
        guide.Picture("LuckyCat");

        // Each of two winners in quick succession is announced.
        string[] winners = ["阿福", "阿禄"];
        // Both events are sent before the first wait, so the second name arrives while the first
        // is still due and must not be dropped. The waits then take the names in the same order.
        foreach (var winner in winners)
            Client.EventMgr.SendEvent(EventEnum.LuckyCat_GetGem, winner, 18);
        foreach (var winner in winners)
            guide.Until(() => LuckyCatBoard.instance!.broadcastTip.content.Value.Contains(winner), seconds: 20);
        Read<CommonRankingDialog>(guide, "排行榜");
    }

    static void BuyShares(Guide guide)
    {
        Open(guide, "一元夺宝");
        Read<CommonRuleDialog>(guide, "rules");
        guide.Tap("夺宝");
        // The steps must end at ten, as they do from a count of one: 1 + 10 - 1 = 10.
        guide.Tap("+10");
        guide.Tap("−");
        guide.Picture("Shares");
        guide.Tap("购买");
        guide.Tap("付款");
        guide.ExpectText("已购买10份");
        guide.Picture("LuckyOne");
        Read<CommonRankingDialog>(guide, "排行榜");
    }

    static void Devote(Guide guide)
    {
        Open(guide, "爱的供养");
        guide.Expect(Client.DevotionValue.DevotionActivity!.NotifyMark.IsNotify);
        guide.Picture("Devotion");
        guide.Expect(!LowestBox(guide).OpenIcons[0].Active); // The others have lit enough lanterns, but the player none.
        Read<CommonRuleDialog>(guide, "rules");
        Read<DevotionRewardDialog>(guide, "9000");
        guide.Tap("6500");
        guide.Picture("DevotionBox");
        guide.Tap("确定");

        // Both numbers are read before the lanterns are used, since using them changes both.
        var lanterns = Client.DevotionValue.DevotionItem.Amount;
        var total = Client.DevotionValue.ShowDevotionValue;
        guide.Tap("供养");
        guide.Tap("最大");
        guide.Picture("UseLanterns");
        guide.Tap("使用");
        guide.ExpectClosed<UseDevotionDialog>();
        // Each lantern is worth ten, so 5 lanterns make 50. The equality also holds the player to
        // a start from zero.
        guide.ExpectEqual(lanterns * 10, Client.DevotionValue.PlayerDevotionValue);
        // The common value may grow through other players as well, so it has to reach the sum but
        // need not equal it.
        guide.Expect(() => Client.DevotionValue.ShowDevotionValue >= total + lanterns * 10);
        guide.Picture("Devoted");
        guide.Expect(() => LowestBox(guide).OpenIcons[0].Active);
        guide.Expect(!Client.DevotionValue.NotifyMark);
        Read<CommonRankingDialog>(guide, "排行榜");
        guide.Tap("供养");
        guide.ExpectMessage("心意灯数量不足");
        guide.Back();
    }

    /// <summary>
    /// Accepts the box whether its first icon is shown open or closed, so the same search finds it
    /// before and after the lanterns are lit.
    /// </summary>
    static DevotionValueItem LowestBox(Guide guide) => guide.Cell<DevotionValueItem>(box => box.OpenIcons[0].Active || box.Icons[0].Active);

    /// <summary>
    /// Opens a dialog by its button, leaves it and makes sure that it is gone, so that the next
    /// press meets the page and not the dialog.
    /// </summary>
    static void Read<T>(Guide guide, string button) where T : DialogUI
    {
        guide.Visit<T>(button);
        guide.ExpectClosed<T>();
    }
}
