/*
 * Takes a player through one round of the ladder and into the next season. The helpers run on a
 * single account and build on each other: the fight uses up one of the day's entries and settles
 * the score, the boards are read afterwards, and the ticket is bought once the server has been
 * told that the entries are used up. Skipping twenty days and signing in again then has to bring a
 * new season with a score of zero.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The glory ladder: chests, team, matching, a chain of duels, the boards, a ticket and the end of a season.</summary>
sealed class Glory : IFeature
{
    public void Walk(Guide guide)
    {
        Open(guide);
        guide.Picture("Board");
        OpenChests(guide);
        guide.Tap("阵容");
        guide.Tap("保存阵容");
        guide.Expect<GloryBoard>();
        Fight(guide);
        ReadBoards(guide);
        BuyTicket(guide);
        guide.BackToCity();
        guide.SkipDays(20);
        guide.SignInAgain();
        Open(guide);
        guide.ExpectText("第二赛季");
        guide.ExpectEqual(0, Client.Glory.Score);
    }

    static void Open(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("封神台");
        guide.Expect<GloryBoard>();
    }

    static void OpenChests(Guide guide)
    {
        guide.Tap("chest2");
        guide.ExpectMessage("当前宝箱未解锁");
        guide.Tap("noChest3");
        guide.ExpectMessage("达到指定段位后解锁");
        guide.Tap("chest1");
        guide.CloseRewards();
        // The same chest is tapped again to see that its reward can be taken only once.
        guide.Tap("chest1");
        guide.ExpectMessage("当前奖励已领取");
    }

    static void Fight(Guide guide)
    {
        var board = guide.Expect<GloryBoard>();
        // Matching is tried twice: a refused start must close the preparation dialog, and a
        // connection cut during the search must recover and still find an opponent.
        guide.RefuseNext("Glory.Start");
        guide.Tap("匹配");
        guide.Until(() => !board.prepareDialog.Active, 10);
        guide.CutOffNext("Glory.RefreshEnemy");
        guide.Tap("匹配");
        guide.Until(() => Client.DataPack.IsBusy, 10);
        guide.AwaitAnswers();
        guide.Until(() => !guide.Sees("正在寻找对手"), 10);
        guide.Picture("Matched");
        Arena.AwaitClash(guide);
        // Goes on at the first fallen hero, when the bar has more than the starting state to show,
        // or at the end of the game if nobody falls.
        guide.Until(() => GameModeGlory.Ins!.HeroDiedNum > 0 || GameManager.ins.gameIsOver, 130);
        guide.Picture("Duel");
        var duellist = Hero.CurrentAliveLeader!.characterHealth;
        duellist.HP *= .7f; // He may beat the last opponent unhurt.
        // Empty places in the team are null and must not count towards the bar.
        var team = Client.Glory.Team!.Heros.Count(hero => hero is not null);
        // The bar stands for the whole team: heroes still waiting count as one each, the fighting
        // one by his share of health. With 5 heroes, 1 fallen and the fighter at 70 percent it is
        // (5 - 1 - 1 + 0.7) / 5 = 0.74, give or take 0.02.
        guide.Expect(() => MathF.Abs(ArenaPlayPage.instance!.myHPBar.Value - (team - GameModeGlory.Ins!.HeroDiedNum - 1 + duellist.HP / duellist.HPMax) / team) < .02f);
        Places.ExpectField(guide, "glory");
        Blows.Film(guide, () => GameManager.ins.gameIsOver);
        guide.Until(() => guide.IsOpen<ArenaVictoryBoard>() || guide.IsOpen<DefeatBoard>(), 10);
        // Either outcome is accepted, but each has its exact score, which the board shows with a
        // thousands separator, as in 1,230.
        var score = guide.IsOpen<ArenaVictoryBoard>() ? 1230 : 1160;
        Arena.Leave(guide);
        guide.Expect<GloryBoard>();
        guide.ExpectText($"积分：{score:#,0}");
        guide.ExpectText("4/5");
    }

    static void ReadBoards(Guide guide)
    {
        guide.Tap("排行");
        guide.Picture("Ranking");
        guide.Tap("记录");
        guide.Picture("Log");
        guide.Tap("战报");
        guide.Expect<GloryLogDialog>();
        guide.Picture("LogDialog");
        guide.Back();
        guide.Tap("rules");
        guide.ExpectText("你的封神台排名是");
        guide.Picture("Rules");
        guide.Back();
        Arena.VisitStore(guide);
    }

    static void BuyTicket(Guide guide)
    {
        // Sets the day's count on the server instead of playing the remaining fights, then opens
        // the board again before matching.
        guide.OnServer(player => player.Today["Glory_Played"] = 5);
        Open(guide);
        guide.Tap("匹配");
        guide.Tap("确定");
        guide.Tap("确定");
        guide.ExpectMessage("封神台门票购买成功");
        guide.ExpectText("5/5");
    }
}
