/*
 * Goes round the main loop of the adventure board, with most presses made through TapAtLeisure and
 * followed by a check that the right board, dialog or message came. Walk first tries four ways out
 * and back, then saves the team and opens the chest. After that Gifts, GoOn, Fight and GoOn run in
 * this order, and each starts from the board as the one before has left it. The helpers keep no
 * state of their own but read the progress from Client.Campaign.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>A player who looks at the picture for ten seconds before each press of the main loop loses none of them.</summary>
sealed class Leisure : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Tap("adventure");
        guide.Expect<AdventurePlayBoard>();
        guide.Seconds(10);
        guide.Picture("Calm");

        // A television goes through the four presses once, with rests set; elsewhere they are done
        // twice, first with rests and then without.
        foreach (var rests in App.Television ? [true] : (bool[])[true, false])
        {
            guide.TapAtLeisure("team", rests);
            guide.Expect<FightPrepareBoard>();
            guide.Back();
            guide.TapAtLeisure(guide.Cell<AdventureHeroItem>(_ => true), rests);
            guide.Expect<CharacterBoard>();
            guide.Back();
            guide.TapAtLeisure("加速", rests);
            guide.Expect<UseSpeedUpDialog>();
            guide.Back();
            guide.TapAtLeisure("地图", rests);
            guide.Expect<AdventureWorldBoard>();
            guide.Back();
        }
        guide.TapAtLeisure("team");
        guide.Expect<FightPrepareBoard>();
        guide.TapAtLeisure("save");
        guide.Expect<AdventurePlayBoard>();
        guide.ExpectFocus("fight");

        guide.TapAtLeisure("chest", rests: false);
        guide.CloseRewards();
        Gifts(guide);
        GoOn(guide);
        Fight(guide);
        GoOn(guide);
    }

    /// <summary>The remote control comes to each gift that is ready by itself.</summary>
    static void Gifts(Guide guide)
    {
        guide.TapAtLeisure("onlineGifts", rests: false);
        // The count is taken once, before the first gift is opened: with three ready, left runs 3,
        // 2, 1. With none ready the loop is skipped.
        for (var left = Client.Campaign.GetRewardInfoList().Count(static box => box.CanGetReward); left > 0; left--)
        {
            guide.ExpectFocus(guide.Cell<OnlineRewardItem>(static box => box.goEffect.Active));
            guide.TapAtLeisure("待领取");
            guide.CloseRewards();
        }
        guide.Tap("onlineGifts");
    }

    static void GoOn(Guide guide)
    {
        // Read before the press, because the wait below needs the old stage to tell that the new
        // one is higher.
        var stage = Client.Campaign.NowHook;
        guide.TapAtLeisure("进入下一关", rests: false);
        guide.ExpectMessage("下一关卡建议战斗力");
        guide.TapAtLeisure("确定");
        guide.Until(() => Client.Campaign.NowHook > stage && !LoadingBar.IsShowing, 20);
    }

    static void Fight(Guide guide)
    {
        guide.TapAtLeisure("挑战大妖", rests: false);
        guide.Expect<FightBossBoard>();
        // The fight plays itself out without a press, so the wait for the win is long.
        guide.Until(() => guide.IsOpen<AdventureWinDialog>(), 120);
        guide.TapAtLeisure("领取奖励");
        guide.CloseRewards();
        Settings.TakeLevelReward(guide);
        guide.Expect<MainStoryDialog>();
        guide.Tap("跳过"); // The beaten demon has the last word.
    }
}
