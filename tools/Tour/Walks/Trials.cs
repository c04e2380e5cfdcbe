/*
 * Drives the trial screens from the chapter carousel to a finished fight and checks what the
 * client shows at each step. Walk reaches the level board once and then runs its five parts in a
 * fixed order, because they share the day's play count of one chapter. Win and Sweep use plays up,
 * Leave spends the last one and meets the daily limit, and the two parts after it first set the
 * count back to zero on the server. Enter takes a stage up to its running fight, and Return
 * confirms a result and waits for the level board.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Turns the carousel, wins a trial, sweeps one and leaves another. On the tour's Wednesday the third and sixth chapter are open.</summary>
sealed class Trials : IFeature
{
    /// <summary>
    /// The key for Client.Trial. Besides rewards and remaining plays it yields the chapter ID, from
    /// which the name of the server's counter is built.
    /// </summary>
    const int Stage = 2033;

    /// <summary>
    /// Read anew at each use and taken as present, so it is only fit for use while a trial runs.
    /// </summary>
    static GameModeTrial Mode => GameModeTrial.Ins!;

    public void Walk(Guide guide)
    {
        guide.Tap("试炼");
        guide.Expect<TrialsBoard>();
        guide.Picture("Chapters");
        guide.Tap("rules");
        guide.Tap("close");
        guide.Tap("right");
        guide.Seconds(1);
        guide.Tap("enter");
        guide.ExpectMessage("活动未开启");
        // The two drags are equal and opposite, and the later left answers the earlier right. The
        // carousel should so end on the chapter it began with, which must be open today for enter
        // to lead on.
        guide.Drag(guide.Cell<TrialsCarousel>(), -App.Width * .3f, 0);
        guide.Seconds(1);
        guide.Drag(guide.Cell<TrialsCarousel>(), App.Width * .3f, 0);
        guide.Seconds(1);
        guide.Tap("left");
        guide.Seconds(1);
        guide.Tap("enter");
        guide.Expect<TrialsLevelBoard>();
        guide.Picture("Stages");

        Win(guide);
        Sweep(guide);
        Leave(guide);
        LoseUncounted(guide);
        SweepTooEarly(guide);
    }

    static void Win(Guide guide)
    {
        Enter(guide, "玛瑙潭");
        guide.Tap(guide.Cell<LotusTimeBoxItem>("第3波"));
        guide.ExpectMessage("打完第3波");
        // Wave 1 is over once CurrentWave is 2, so its box now gives rewards, while the box of
        // wave 3 above only answered with a message.
        guide.Until(() => Mode.CurrentWave == 2, 60);
        guide.Tap(guide.Cell<LotusTimeBoxItem>("第1波"));
        guide.CloseRewards();
        guide.Until(() => Mode.State == CampaignGameState.Fight, 30);
        guide.Seconds(1);
        guide.Picture("Fight");
        Places.ExpectField(guide, "trial");
        // Both conditions are needed, because the enemies of an earlier wave can all be dead, too.
        Blows.Film(guide, () => Mode.CurrentWave == Mode.TrialInfo.MaxWave && Mode.WaveEnemies.TrueForAll(enemy => !enemy.characterHealth.isAlive));
        guide.Until(() => guide.IsOpen<TrialFinishDialog>(), 15); // One sees the last one fall and the heroes cheer first.
        guide.ExpectText("胜 利");
        guide.Picture("Victory");
        // Only the box of the first wave was tapped by hand, so this shows that the victory has
        // opened the others.
        guide.Expect(Client.Trial[Stage]!.Rewards.TrueForAll(box => box.Opened));
        Return(guide);
    }

    static void Sweep(Guide guide)
    {
        // Read before the sweep, because the dialog's highest number is checked against it. With 4
        // plays left it shows 4/4, less makes it 3, and one play remains for Leave. At least two
        // must be left here.
        var left = Client.Trial[Stage]!.RemainPlayTimes;
        guide.Tap("水晶廊");
        guide.Picture("Preview");
        guide.Visit<ItemInfoTipDialog>(guide.Expect<GetItemPreviewDialog>().itemList[0]);
        guide.Tap("扫荡");
        guide.Tap("最大");
        guide.ExpectText($"{left}/{left}");
        guide.Tap("less");
        guide.Picture("Sweep");
        guide.Cover();
        guide.Tap("扫荡");
        guide.CloseRewards();
        guide.Back();
        guide.ExpectText("今日剩余：1/");
    }

    static void Leave(Guide guide)
    {
        Enter(guide, "碧玉阶");
        // The first try to quit is refused, so no result may show. The second goes through and
        // ends in defeat.
        guide.RefuseNext("Trial.End");
        guide.Tap("退出");
        guide.Tap("确定");
        guide.ExpectClosed<TrialFinishDialog>();
        guide.Tap("退出");
        guide.Tap("确定");
        guide.ExpectText("失 败");
        guide.Picture("Defeat");
        Return(guide);
        // The defeat has used the last play that Sweep left over, so the next challenge must meet
        // the daily limit.
        guide.Tap("萤石口");
        guide.Tap("挑战");
        guide.ExpectMessage("今日次数已达上限");
        guide.Tap("取消");
    }

    /// <summary>A trial that is over leads back although the server refuses its result.</summary>
    static void LoseUncounted(Guide guide)
    {
        // Without this the limit reached in Leave would keep Enter from starting a fight.
        guide.OnServer(player => player.Today[$"Trial_{Client.Trial[Stage]!.Data.Chapter.ID}_Played"] = 0);
        guide.Tap("试炼");
        guide.Tap("enter");
        Enter(guide, "玛瑙潭");
        guide.RefuseNext("Trial.End");
        Party.KillAll(Hero.HeroList);
        // Nothing is tapped here and Return is not called: with the result refused, the way back
        // has to come without a dialog to confirm.
        guide.Until(() => guide.IsOpen<TrialsLevelBoard>() && !LoadingBar.IsShowing, 20);
    }

    /// <summary>Trials open before their sweep does.</summary>
    static void SweepTooEarly(Guide guide)
    {
        const int level = 15;
        guide.OnServer(player =>
        {
            player.Today[$"Trial_{Client.Trial[Stage]!.Data.Chapter.ID}_Played"] = 0;
            // Levels is counted from zero, so index 14 holds the experience for level 15, which is
            // below the level nineteen named in the message.
            player.State["Restore"]!["Exp"]!["Value"] = Client.Player.Levels[level - 1].Exp;
        });
        guide.Tap("试炼");
        guide.Tap("enter");
        guide.Tap("萤石口");
        guide.Tap("扫荡");
        guide.ExpectMessage("侠士十九级时开启试炼扫荡");

        // The stage's dialog stays open over the change of day, so the challenge is refused for a
        // chapter that was open when it was chosen.
        guide.SkipDays(1);
        guide.Tap("挑战");
        guide.ExpectMessage("章节今日不开启");
    }

    internal static void Enter(Guide guide, string stage)
    {
        guide.Tap(stage);
        guide.Tap("挑战");
        guide.Expect<FightPrepareBoard>();
        Teams.LookAtHero(guide);
        // Only the first trial begins without a team.
        if (guide.Expect<FightPrepareBoard>().TeamInfo.ActualCount == 0)
        {
            guide.ExpectEqual(0, Client.Trial[Stage]!.TodayPlayedTimes);
            guide.Tap(guide.Cell<FightHeroItem>(0));
        }
        guide.Tap("save");
        // Answered only when the question is on the screen, so that Enter works with and without
        // it.
        if (guide.Sees("是否继续"))
            guide.Tap("继续");
        // The board can be open while the loading bar still covers it, hence both conditions.
        guide.Until(() => guide.IsOpen<TrialsPlayBoard>() && !LoadingBar.IsShowing, 20);
    }

    /// <summary>
    /// Needs an open result dialog. A trial has its own game mode, so the mode must be Campaign
    /// again once the level board is back.
    /// </summary>
    internal static void Return(Guide guide)
    {
        guide.Tap("确定");
        guide.Until(() => guide.IsOpen<TrialsLevelBoard>() && !LoadingBar.IsShowing, 20);
        guide.ExpectEqual(GameMode.Campaign, Client.Game.Mode);
    }
}
