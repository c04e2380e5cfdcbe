using System.Text.Json.Nodes;
using GameClient;
using GameUI;
using Server.Game;

namespace Tour;

/// <summary>
/// Where features meet: looks elsewhere from a half-made choice, other things done while a run of boss fights goes on, hours of sleep, a new
/// week on an open board, a fighter who is given up, and an answer that is lost.
/// </summary>
sealed class Seams : IFeature
{
    const int FirstHero = 8036001, OtherHero = 8033001, Woodcutter = 8016002;
    const int RunFrom = 1008, SleepyLevel = 8;

    public void Walk(Guide guide)
    {
        guide.MarchAt(RunFrom);
        LookElsewhere(guide);
        LeaveReward(guide);
        GiveUpFighter(guide);
        LoseAnswer(guide);
        TurnTheWeek(guide);
        DrawDuringRun(guide);
        ReturnToWonFight(guide);
        RiseOnOpenPage(guide);
        SleepThroughLevels(guide);
    }

    /// <summary>Each screen on the way back still is what it was opened for, so the duel that was being prepared begins.</summary>
    static void LookElsewhere(Guide guide)
    {
        guide.Tap("hero");
        guide.Tap(Cell(guide, FirstHero));
        guide.Tap("hero");
        guide.Tap(Cell(guide, OtherHero));
        guide.Back();
        guide.Back();
        guide.Expect<CharacterBoard>();
        guide.ExpectEqual(FirstHero, CharacterBoard.ShowHeroInfo.Data.ID);
        guide.BackToCity();

        Arena.Open(guide);
        guide.Tap("挑战", within: guide.Cell<ArenaEnemyItem>(1));
        Arena.PickStrongest(guide);
        Teams.LookAtHero(guide);
        guide.Tap("开始战斗");
        Arena.AwaitClash(guide);
        guide.ExpectEqual(GameMode.Arena, Client.Game.Mode);
        Arena.GiveUp(guide);
        guide.BackToCity();
    }

    static HeroListItem Cell(Guide guide, int hero) => guide.Cell<HeroListItem>(cell => cell.data.ID == hero);

    /// <summary>A reward that the player left through one of its items neither comes back nor adds to the next one.</summary>
    static void LeaveReward(Guide guide)
    {
        guide.Tap("tasks");
        guide.Tap(guide.Cell<TaskListItem>("会会大妖"));
        guide.Tap(guide.Expect<GetItemDialog>().itemList[0]);
        guide.Tap(guide.Cell<ItemGetWayListItem>(way => way.Object.ActiveInTree));
        guide.ExpectClosed<ItemInfoTipDialog>();
        while (!guide.IsOpen<MainUI>())
        {
            guide.Back();
            guide.Expect(!guide.IsOpen<GetItemDialog>() && !guide.IsOpen<ItemInfoTipDialog>(), "no dialog that was left to come back");
        }
        guide.Tap("tasks");
        var box = guide.Cell<DailyScoreRewardItem>(one => one.info?.Goal == 20);
        guide.Tap(box);
        guide.Expect<GetItemDialog>();
        guide.ExpectEqual(box.info!.Data.RewardList.Count, GetItemDialog.listReward.Count);
        guide.BackToCity();
    }

    /// <summary>A hero who has gone home no longer stands in a team that fights without being asked again.</summary>
    static void GiveUpFighter(Guide guide)
    {
        OpenGloryTeam(guide);
        guide.Tap("slot4");
        guide.Tap(guide.Cell<FightHeroItem>(cell => cell.heroIcon.info?.Data.ID == Woodcutter));
        guide.Tap("保存阵容");
        guide.Expect(() => Client.Glory.Team!.GetIDList().Contains(Woodcutter));
        guide.BackToCity();

        guide.Tap("hero");
        guide.Tap("英雄分解");
        guide.Tap(Cell(guide, Woodcutter));
        guide.Tap("goBtnDefuse");
        guide.CloseRewards();
        guide.Expect(!Client.Glory.Team!.GetIDList().Contains(Woodcutter));
        guide.BackToCity();
    }

    static void OpenGloryTeam(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("封神台");
        guide.Tap("阵容");
        guide.Expect<FightPrepareBoard>();
    }

    /// <summary>The draw that the server has made counts once, and the player gets to see it.</summary>
    static void LoseAnswer(Guide guide)
    {
        guide.Tap("历练坛");
        var tickets = Client.Me.Gem.Amount;
        guide.LoseNextAnswer("Altar.Call_10");
        guide.Tap(guide.Expect<AltarBoard>().altars[1].AltarButton10);
        guide.Expect<NoticeTip>(30);
        guide.Tap("重试");
        Altars.AwaitResults(guide);
        guide.ExpectEqual(tickets - 1080, Client.Me.Gem.Amount);
        guide.Tap("收下");
        guide.BackToCity();
    }

    static void TurnTheWeek(Guide guide)
    {
        guide.OnServer(player => player.Today["MazeUseSweepTimes"] = player.Vip.Int("MazeUseSweepTimes"));
        guide.Tap("秘境");
        guide.Expect<MazeTowerBoard>();
        var left = Client.Maze.LeftSweepTimes;
        guide.ExpectText($"次数：{left}/");
        guide.Skip(TimeSpan.FromSeconds(Interruptions.NextMonday() - Client.System.NowTimeStamp));
        guide.Expect(() => Client.Maze.LeftSweepTimes > left);
        guide.ExpectText($"次数：{Client.Maze.LeftSweepTimes}/");
        guide.BackToCity();

        // A shop that is left open gets the new round's goods and sells them.
        guide.Tap("activityShop");
        guide.Tap("装备升阶");
        var shop = guide.Expect<ActivityShopBoard>();
        var lastRound = shop.CurrentShop;
        guide.Skip(TimeSpan.FromDays(7) + TimeSpan.FromSeconds(Client.System.WeekStart + Client.System.QueryActivityDelay - Client.System.NowTimeStamp));
        guide.Expect(() => shop.CurrentShop is { OnSaleItems: not null } now && now.ID == lastRound!.ID && now != lastRound);
        guide.ExpectText("今日5");
        guide.Tap(guide.Cell<ActivityShopItem>(cell => cell.info?.Slot == 0));
        guide.Tap("确定");
        guide.CloseRewards();
        guide.BackToCity();
    }

    /// <summary>The run's end does not disturb the player, who is told of it in the city: first the victory, then the rest.</summary>
    static void DrawDuringRun(Guide guide)
    {
        guide.Tap("adventure");
        AutoFights.Start(guide);
        guide.Expect<FightBossBoard>();
        Client.Campaign.VipAutoFightBosssLeftTimes = 2;
        guide.Tap("主城");
        Arena.Open(guide);
        guide.Tap("挑战", within: guide.Cell<ArenaEnemyItem>(1));
        guide.ExpectMessage("等大妖挑战结束再来练武台挑战吧");
        guide.BackToCity();

        guide.Tap("历练坛");
        guide.Tap(guide.Expect<AltarBoard>().altars[2].AltarButton10);
        Altars.AwaitResults(guide);
        guide.Until(() => !FightGate.IsFightingBoss, 120);
        guide.Seconds(3);
        guide.Expect<CallItemDialog>();
        guide.Tap("收下");
        guide.Back();
        guide.Expect<AdventureWinDialog>();
        guide.Picture("RunIsOver");
        guide.Tap("返回");
        guide.BackToCity();
    }

    /// <summary>The way back leads to the board of a fight that has ended meanwhile, and its result is still shown. An open dialog is left in peace.</summary>
    static void ReturnToWonFight(Guide guide)
    {
        guide.Tap("adventure");
        AutoFights.Start(guide);
        guide.Expect<FightBossBoard>();
        Client.Campaign.VipAutoFightBosssLeftTimes = 1;
        HeroListBoard.Show();
        guide.Until(() => !FightGate.IsFightingBoss, 120);
        guide.Back();
        guide.Expect<AdventureWinDialog>();
        guide.Tap("返回");

        AutoFights.Start(guide);
        guide.Expect<FightBossBoard>();
        Client.Campaign.VipAutoFightBosssLeftTimes = 1;
        OptionDialog.Show();
        guide.Until(() => !FightGate.IsFightingBoss, 120);
        guide.Seconds(3);
        guide.Expect<OptionDialog>();
        guide.Back();
        guide.Expect<AdventureWinDialog>();
        guide.Tap("返回");
        guide.BackToCity();
    }

    /// <summary>What a level opens shows at once on the page that is open when it comes.</summary>
    static void RiseOnOpenPage(Guide guide)
    {
        guide.OnServer(player =>
        {
            player.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = Client.Player.Levels[SleepyLevel].Exp - 1, ["Start"] = player.Now };
            player.Notes["RewardedLevel"] = SleepyLevel;
        });
        guide.Tap("hero");
        guide.Tap(Cell(guide, FirstHero));
        guide.ExpectNoText("升星");
        guide.Until(() => Client.Me.Level.Level > SleepyLevel, seconds: 90);
        guide.ExpectText("升星");
        guide.BackToCity();
    }

    /// <summary>The night's rewards come first. Then all its levels are told at once, and what they open is open.</summary>
    static void SleepThroughLevels(Guide guide)
    {
        guide.OnServer(player =>
        {
            player.State.Object("Restore")["Exp"]!["Value"] = Client.Player.Levels[SleepyLevel - 1].Exp;
            player.Notes["RewardedLevel"] = SleepyLevel;
        });
        guide.ExpectEqual(SleepyLevel, Client.Me.Level.Level);
        guide.Expect(!Client.FuncMgr.GetFunc("Hero.Rating")!.Unlocked);
        guide.SkipHours(10);
        guide.Expect<HookRewardDialog>();
        guide.Tap("收下");
        guide.Expect<LevelUpDialog>();
        guide.ExpectEqual(SleepyLevel, LevelUpDialog.OldLevel);
        guide.Expect(Client.Me.Level.Level > SleepyLevel + 1 && Client.FuncMgr.GetFunc("Hero.Rating")!.Unlocked);
        guide.ExpectText("已解锁！");
        guide.Picture("AfterSleep");
        guide.Tap("收下");
        guide.Seconds(2);
        guide.ExpectEqual(UIType.None, UI.Dialog.CurrentDialog);
    }
}
