/*
 * Plays the campaign from the idle fight through stage 1054 to stage 1055. The steps of Walk build
 * on one another: Refused and GiveUp leave the boss of 1054 unbeaten, Win beats it and moves on,
 * ChooseOnMap goes back to 1010, and Pause returns to 1055. AwaitStage and AwaitWave are the
 * points where a step waits for the game to catch up, and the automatic fights use AwaitStage too.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>From the city into the idle fight, on to the next stage, and through boss fights that are won, given up and refused.</summary>
sealed class Campaign : IFeature
{
    /// <summary>
    /// Fetched at each use, so no old mode is kept when the game changes modes. It can be used only
    /// while a campaign mode exists.
    /// </summary>
    static GameModeCampaign Mode => GameModeCampaign.Ins!;

    public void Walk(Guide guide)
    {
        guide.Tap("adventure");
        guide.Expect<AdventurePlayBoard>();
        AwaitWave(guide);
        guide.Picture("Idle");
        // The search for the next foes marks the end of the wave, and so of the film.
        Blows.Film(guide, () => Mode.State == CampaignGameState.Search, "Wave");

        guide.Tap("进入下一关");
        guide.ExpectMessage("是否领取当前战利品");
        guide.Tap("领取");
        guide.CloseRewards();
        guide.ExpectMessage("下一关卡建议战斗力");
        guide.Tap("确定");
        AwaitStage(guide, 1054);
        guide.Seconds(1);
        guide.Picture("NextStage");

        Refused(guide);
        GiveUp(guide);
        Win(guide);
        ChooseOnMap(guide);
        Pause(guide);
    }

    /// <summary>The lead hero alone has less power than the next stage advises.</summary>
    static void GoOnWeaker(Guide guide)
    {
        var team = Client.Campaign.Team;
        // A copy, since the team is cut down to its leader on the next line and has to be
        // restored.
        List<HeroInfo?> heroes = [.. team.Heros];
        team.SetHeros([team.Leader]);
        guide.Tap("进入下一关");
        guide.ExpectMessage("下一关卡建议战斗力");
        // Restored once the warning has appeared and before it is confirmed, so the full team
        // marches on.
        team.SetHeros(heroes);
        guide.Tap("确定");
    }

    static void Refused(Guide guide)
    {
        guide.RefuseNext("Campaign.FightBoss");
        guide.Tap("挑战大妖");
        // A refused challenge must close the boss board and clear the fighting state, or the next
        // step could not challenge again.
        guide.Expect(() => !guide.IsOpen<FightBossBoard>() && !FightGate.IsFightingBoss);
    }

    static void GiveUp(Guide guide)
    {
        guide.Tap("挑战大妖");
        guide.Expect<FightBossBoard>();
        guide.Picture("BossComing");
        guide.Until(() => guide.Sees("认输"), 30);
        // The report of the defeat is cut off on its way, and the defeat page must appear
        // nonetheless.
        guide.CutOffNext("Campaign.GameFail");
        guide.Tap("认输");
        guide.TapAndFilm("确定", "Loss", 4);
        guide.Expect<DefeatBoard>(10);
        guide.Picture("Defeat");
        guide.Tap("继续");
        guide.Expect<AdventurePlayBoard>();
    }

    static void Win(Guide guide)
    {
        guide.Tap("挑战大妖");
        guide.Until(() => Mode.State == CampaignGameState.Fight, 30);
        guide.Film("Arrival", 2);
        // The button to give up shows that the arrival is over and the fight can be controlled.
        guide.Until(() => guide.Sees("认输"), 30);
        ReachOthers(guide);
        guide.Tap("changeHero");
        guide.ExpectEqual(1, Hero.currentControledHero!.index);
        guide.Tap(guide.Cell<SkillButton>(button => button.skillIndex == 0));
        guide.Picture("Boss");
        guide.Tap("自动");
        guide.Tap("2倍");
        // Double speed takes effect only once it is unlocked. Until then the tap must leave the
        // scale at 1.
        guide.ExpectEqual(Client.Game.GetBoostFightFunc!.Unlocked ? 2f : 1f, Time.Scale);
        guide.Until(() => guide.Sees("英雄伤害"), 20);
        guide.Tap("damages");
        guide.Picture("Damages");
        guide.Tap("damages");
        Blows.Film(guide, () => !Mode.IsFightingBoss);
        guide.Expect<AdventureWinDialog>();
        guide.Picture("Victory");
        guide.ExpectEqual(1054, Client.Campaign.ClearLevel);
        guide.Tap("领取奖励");
        guide.CloseRewards();
        Settings.TakeLevelReward(guide);
        guide.Expect<MainStoryDialog>();
        guide.Tap("跳过"); // The beaten demon has the last word.
        GoOnWeaker(guide);
        AwaitStage(guide, 1055);
    }

    /// <summary>A demon's breath leaves no time for a long way to whom one wants to lead.</summary>
    static void ReachOthers(Guide guide)
    {
        // Focus moves by keys only on a television, so elsewhere there is nothing to check.
        if (!App.Television)
            return;
        Element skill = guide.Cell<SkillButton>(static button => button.skillIndex == 1);
        guide.Press(Key.Down);
        guide.ExpectFocus(skill);
        guide.Press(Key.Right);
        guide.ExpectFocus("changeHero");
        guide.Press(Key.Left);
        guide.ExpectFocus(skill);
    }

    static void ChooseOnMap(Guide guide)
    {
        guide.Tap("地图");
        guide.Expect<AdventureWorldBoard>();
        guide.Picture("Map");
        guide.Tap("历险中");
        guide.Expect<AdventurePlayBoard>();
        guide.Tap("地图");
        guide.Tap("长夜屿");
        guide.ExpectMessage("章节未解锁");
        guide.Tap("晓渡屿");
        guide.Tap(guide.Cell<DropItemIcon>(_ => true));
        guide.Tap("历险", within: guide.Expect<ItemInfoTipDialog>());
        guide.Tap(guide.Cell<GetWayCampaignListItem>(cell => cell.itemIndex == 4));
        guide.ExpectFocus(guide.Cell<AdventureLevelItem>(cell => cell.goSelected.Active).goEnterButton);
        // Position 9 in the list is stage 1010, which AwaitStage then expects.
        guide.Tap("前往", within: guide.Cell<AdventureLevelItem>(cell => cell.itemIndex == 9));
        guide.Expect<FightPrepareBoard>();
        guide.Tap("save");
        AwaitStage(guide, 1010);
        AwaitWave(guide);
        guide.Picture("FirstIsle");
        // Going back to an earlier stage must not lower the furthest one cleared.
        guide.ExpectEqual(1054, Client.Campaign.ClearLevel);
    }

    /// <summary>A weaker stage's boss would fall too soon, so the heroes go back to the one they have not beaten.</summary>
    static void Pause(Guide guide)
    {
        var stage = Client.Campaign[1055]!;
        guide.Tap("地图");
        guide.Tap(stage.Data.Chapter!.Name);
        guide.Picture("LaterIsle");
        guide.Tap("前往", within: guide.Cell<AdventureLevelItem>(cell => cell.info == stage));
        guide.Tap("确定"); // The team is a little weak for it.
        guide.Expect<FightPrepareBoard>();
        guide.Tap("save");
        AwaitStage(guide, 1055);
        guide.Tap("挑战大妖");
        guide.Tap("pause");
        guide.Expect<PauseDialog>();
        guide.ExpectEqual(0f, Time.Scale);
        guide.Picture("Pause");
        guide.Tap("继续战斗");
        // Pausing and resuming the app must leave the player's own pause standing, so the dialog
        // has to be there still.
        App.Paused = true; // The player minimises the window.
        guide.Seconds(1);
        App.Paused = false;
        guide.Expect<PauseDialog>();
        guide.Tap("继续战斗");
        guide.Until(() => guide.Sees("认输"), 30);
        guide.Back();
        guide.ExpectMessage("是否退出挑战大妖");
        // The first step back asks whether to leave, and the second only dismisses the question.
        // The fight goes on, and a visit to the city must lead back to it.
        guide.Back();
        guide.Tap("主城");
        guide.Tap("adventure");
        guide.Expect<FightBossBoard>();
        guide.Tap("pause");
        guide.Tap("离开战斗");
        guide.Until(() => !LoadingBar.IsShowing, 20);
        guide.Expect<MainUI>();
        guide.Tap("主城");
        guide.Expect(() => Client.Game.Mode == GameMode.Campaign);
        guide.Tap("adventure");
        // The fight was left and not won, so the stage is still 1055.
        AwaitStage(guide, 1055);
    }

    internal static void AwaitStage(Guide guide, int stage)
    {
        // The stage number alone is not enough, because the loading bar may still cover the screen
        // when it changes.
        guide.Until(() => Client.Campaign.NowHook == stage && !LoadingBar.IsShowing, 20);
        guide.Expect<AdventurePlayBoard>();
    }

    /// <summary>
    /// Waits for the enemies to be active as well as for the fight to begin, so that pictures and
    /// films show them.
    /// </summary>
    internal static void AwaitWave(Guide guide) => guide.Until(() => Mode.State == CampaignGameState.Fight && Mode.WaveEnemies.TrueForAll(enemy => enemy.Object.Active), 60);
}
