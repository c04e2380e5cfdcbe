using Game;
using GameClient;
using GameUI;
using Server.Game;

namespace Tour;

/// <summary>Runs of automatic boss fights that end with the last victory, by hand and with a defeat; and the other ends of fights.</summary>
sealed class AutoFights : IFeature
{
    const int First = 1008, Great = 1010;

    public void Walk(Guide guide)
    {
        guide.MarchAt(First);
        guide.Tap("adventure");
        guide.Tap("连战");
        guide.Expect<EnableAutoFightDialog>();
        guide.Picture("Ask");
        guide.Tap("开始");
        guide.Expect<FightBossBoard>();
        Client.Campaign.VipAutoFightBosssLeftTimes = 3;
        Campaign.AwaitStage(guide, First + 1);
        guide.Picture("Running");
        guide.Tap("地图");
        guide.ExpectMessage("挑战大妖中不能选择关卡");
        guide.Tap("buyValue");
        guide.Until(() => Client.Campaign.IsFightBoss, 20);
        guide.Back();
        guide.Expect<FightBossBoard>();
        guide.Picture("FoughtBehindADialog");
        guide.Tap("主城");
        guide.Until(() => Scenes.Current == "IsleFerryEnd", 60);
        guide.Expect(!LoadingBar.IsShowing);
        guide.Tap("adventure");
        guide.Picture("NextField");
        guide.Until(() => guide.IsOpen<AdventureWinDialog>(), 90);
        guide.Seconds(1.5f);
        guide.Picture("Totals");
        guide.Tap("返回");
        guide.ExpectEqual(First + 2, Client.Campaign.NowHook);
        guide.ExpectEqual(1053, Client.Campaign.ClearLevel);

        Start(guide);
        Campaign.AwaitStage(guide, First + 3);
        guide.ExpectEqual("IsleLanterns", Scenes.Current);
        guide.Picture("NextIsle");
        Lose(guide);
        guide.Seconds(3);
        Start(guide);
        Campaign.AwaitStage(guide, First + 4);
        Lose(guide);

        guide.Seconds(3);
        Start(guide);
        Campaign.AwaitStage(guide, First + 5);
        guide.Tap("fight");
        guide.Until(() => Client.Campaign.IsFightBoss, 20);
        guide.Tap("确定");
        guide.Expect(!Client.Campaign.IsVipAutoFightBoss);
        guide.Expect<FightBossBoard>();
        guide.Picture("Stopped");
        guide.Until(() => guide.IsOpen<AdventureWinDialog>(), 60);
        guide.Tap("返回");

        guide.Screen("Damage", () => DamageDialog.Show(UIInterface.MineDamageStatis, UIInterface.EnemyDamageStatis), UI.Dialog.CloseUI, 2);
        guide.Screen("TimeUp", UI.Interface.ShowTimeUp, seconds: 1);
        guide.Expect<DefeatBoard>();
        guide.Tap("继续");
        guide.BackToCity();
        TurnAway(guide);
        guide.BackToCity();
        StoryFirst(guide);
    }

    static void StandBeforeTalk(Guide guide)
    {
        guide.OnServer(player =>
        {
            player.State.Object("MainTask")["TaskId"] = "1-11";
            player.State.Object("MainTask")["Stat"] = null;
            player.State.Object("Campaign")["ClearLevel"] = Great - 3;
            player.State.Object("Campaign")["NowHook"] = Great - 2;
            player.State.Object("Campaign")["BoxCount"] = 0;
            player.AdventureValue.Add(20);
        });
        guide.Tap("adventure");
    }

    /// <summary>The bosses speak before they fight, also when an errand still holds the story up. The run goes on afterwards.</summary>
    static void StoryFirst(Guide guide)
    {
        StandBeforeTalk(guide);
        Start(guide);
        guide.Expect<MainStoryDialog>();
        guide.Until(() => !guide.IsOpen<MainStoryDialog>(), 60); // The player has turned away.
        guide.Expect<FightBossBoard>();
        ClaimBetweenFights(guide, Great - 1);

        // What the claimed step has to say comes before the boss's own talk, also when both have waited.
        Campaign.AwaitStage(guide, Great);
        guide.Tap("story");
        guide.Seconds(10);
        guide.CloseRewards();
        guide.ExpectText("有的大妖");
        guide.Tap("跳过");
        guide.Until(() => guide.IsOpen<MainStoryDialog>(), 20);
        guide.ExpectText("是谁");
        guide.Picture("GreatBossSpeaks");
        guide.TapAtLeisure("跳过"); // The next lines come by themselves meanwhile.
        guide.Until(() => Client.Campaign.IsFightBoss, 20);
        guide.Expect<FightBossBoard>();
    }

    /// <summary>In the city no talk interrupts the player. The run goes on, and the story tells it later.</summary>
    static void TurnAway(Guide guide)
    {
        StandBeforeTalk(guide);
        Start(guide);
        guide.Tap("跳过");
        guide.Until(() => Client.Campaign.IsFightBoss, 20);
        guide.Tap("主城");
        guide.Until(() => Client.Campaign.NowHook == Great - 1 && Client.Campaign.IsFightBoss, 120);
        guide.Expect(Client.MainTask.TalksBefore(Client.Campaign[Great - 1]!).Count > 0);
        guide.Expect(!guide.IsOpen<MainStoryDialog>());
        Client.Campaign.VipAutoFightBosssLeftTimes = 1;
        guide.Until(guide.IsOpen<AdventureWinDialog>, 90);
        guide.Tap("返回");
    }

    /// <summary>The run waits for the end of the talk.</summary>
    static void ClaimBetweenFights(Guide guide, int stage)
    {
        // The errand is claimed during the fight: by remote control, two claims take longer than the run rests.
        Client.EventMgr.SendEvent(EventEnum.Game_SpeedUp, stage, 1);
        Client.MainTask.CurTaskInfo!.GetReward(null);
        Campaign.AwaitStage(guide, stage);
        guide.Tap("story");
        guide.CloseRewards();
        guide.Expect<MainStoryDialog>();
        guide.Seconds(10);
        guide.Expect(!Client.Campaign.IsFightBoss);
        guide.Tap("跳过");
        guide.Until(() => Client.Campaign.IsFightBoss, 20);
    }

    /// <summary>What the run has won stays until the player goes on.</summary>
    static void Lose(Guide guide)
    {
        guide.Until(() => Client.Campaign.IsFightBoss, 20);
        GameModeCampaign.Ins!.Fail();
        guide.Expect<DefeatBoard>();
        guide.Seconds(10);
        guide.Picture($"Lost{Client.Campaign.NowHook - First}");
        guide.ExpectText("这一路的收获");
        guide.Tap("txtTip"); // It says that a tap anywhere goes on.
        guide.ExpectText("变强的办法");
        guide.Tap("继续");
    }

    internal static void Start(Guide guide)
    {
        guide.Tap("连战");
        guide.Tap("开始");
    }
}
