using GameClient;
using GameUI;

namespace Tour;

/// <summary>The computer sleeps in the midst of a purchase, of a boss fight and of an idle evening.</summary>
sealed class Sleep : IFeature
{
    /// <summary>Below the top bar the game notes each minute that the player is there.</summary>
    internal const int NoteInterval = 61;

    const int Hours = 10, EasyStage = 1008;

    public void Walk(Guide guide)
    {
        guide.MarchAt(EasyStage);
        Buy(guide);
        Fight(guide);

        guide.Seconds(NoteInterval);
        guide.SkipHours(Hours);
        guide.ExpectGreeting<HookRewardDialog>();
        guide.Tap("收下");
    }

    /// <summary>The answer gets lost with the connection.</summary>
    static void Buy(Guide guide)
    {
        guide.Tap("珍宝阁");
        guide.Expect<SellGoldItemDialog>();
        guide.Back();
        var ware = guide.Cell<StoreItem>(cell => cell.info.CanBuy).info.Data;
        var held = ware.Item.NowAmount;
        guide.Tap(guide.Cell<StoreItem>(cell => cell.info.Data == ware));
        guide.LoseNextAnswer("Shop.Buy");
        guide.Tap("confirm");
        guide.SkipHours(Hours);
        guide.Expect<NoticeTip>(30);
        guide.Tap("重试");
        guide.Expect(() => ware.Item.NowAmount == held + ware.ItemAmount);
        guide.BackToCity();
    }

    /// <summary>A new day has begun when the fight goes on.</summary>
    static void Fight(Guide guide)
    {
        guide.Tap("adventure");
        AutoFights.Start(guide);
        guide.Until(() => guide.Sees("认输"));
        guide.SkipHours(Hours);
        Client.Campaign.VipAutoFightBosssLeftTimes = 1;
        guide.Expect(FightGate.IsFightingBoss);
        guide.Until(() => !FightGate.IsFightingBoss, 120);
        guide.Expect<AdventureWinDialog>();
        guide.BackToCity();
    }
}
