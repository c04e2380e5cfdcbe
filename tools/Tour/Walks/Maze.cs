/*
 * Takes the tower from its overview through three entries: floor 14 is won, floor 15 is left once
 * and lost once. Tower tries the buttons around the floors, Enter starts a floor, Climb goes
 * through its cards row by row with Pass and Fight, and Lose gives up the boss. AwaitTower closes
 * each of the three runs and has to come before the next floor is tapped. Progress is read from
 * Client.Maze and from the current MazeChallenge.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Sweeps the tower, climbs a floor past every kind of card, leaves the next and flees from its boss.</summary>
sealed class Maze : IFeature
{
    /// <summary>
    /// Usable while a floor is open; Enter tests the instance itself before it asks the board.
    /// </summary>
    static MazeChallenge Board => MazeChallenge.instance!;

    public void Walk(Guide guide)
    {
        guide.Tap("秘境");
        guide.Expect<MazeTowerBoard>();
        guide.Picture("Tower");
        if (App.Television)
            Descend(guide);
        Tower(guide);

        Enter(guide, 14);
        guide.Picture("Cards");
        Climb(guide);
        Blows.Film(guide, () => !GameModeMaze.Ins!.isFighting);
        guide.Expect<AdventureWinDialog>();
        guide.Seconds(1.5f);
        guide.Picture("Victory");
        guide.Tap("返回");
        AwaitTower(guide);
        // Winning floor 14 must open the next, which the two later entries need.
        guide.ExpectEqual(15, Client.Maze.CurMazeID);

        Enter(guide, 15, leavesOneBehind: true);
        // Enter has taken one hero out, and the four that are left must be the team on the board.
        guide.ExpectEqual(4, Client.Maze.Team.ActualCount);
        guide.Tap("quit");
        guide.Tap("退出");
        AwaitTower(guide);

        Enter(guide, 15);
        Lose(guide);
    }

    static MazeTowerItem Floor(Guide guide, int floor) => guide.Cell<MazeTowerItem>(item => item.Data?.ID == floor);

    /// <summary>The keys scroll by whole floors, so that no name lies under the top bar.</summary>
    static void Descend(Guide guide)
    {
        for (var floor = 0; floor < 3; floor++)
            guide.Press(Key.Down);
        guide.Picture("Lower", seconds: 2);
        guide.Tap("当前");
    }

    static void Tower(Guide guide)
    {
        guide.Tap(Floor(guide, 15));
        guide.ExpectMessage("先去挑战完");
        // One sweep is bought and one used, so the count goes up by one and back again, for
        // example 2, 3, 2.
        var sweeps = Client.Maze.LeftSweepTimes;
        guide.Tap("购买");
        guide.Tap("确定");
        guide.Expect(() => Client.Maze.LeftSweepTimes == sweeps + 1);
        guide.Tap(Floor(guide, 13));
        guide.Tap("扫  荡");
        guide.CloseRewards();
        guide.ExpectEqual(sweeps, Client.Maze.LeftSweepTimes);
        guide.Tap("任务");
        guide.Picture("Tasks");
        guide.Tap(guide.Cell<TaskListItem>(0));
        guide.CloseRewards();
        guide.Back();
        guide.Tap("排行");
        guide.ExpectText("到达13层");
        guide.Back();
        guide.Tap("规则");
        guide.Back();
        guide.Tap("当前");
    }

    internal static void Enter(Guide guide, int floor, bool leavesOneBehind = false)
    {
        guide.Tap(Floor(guide, floor));
        guide.Picture("Start");
        guide.Tap("挑  战");
        if (leavesOneBehind)
            guide.Tap("slot0");
        guide.Tap("save");
        // The instance is tested first, because Board has nothing to give until the scene has made
        // it.
        guide.Until(() => MazeChallenge.instance && Board.IsPlaying, 20);
    }

    /// <summary>The first run flees once and ends in a trap; the second meets a failed request and reaches the boss.</summary>
    static void Climb(Guide guide)
    {
        // Two presses that must be turned down at the start: the fifth card is too far away and
        // the third is no way.
        guide.Tap(Card(5).goPick);
        guide.ExpectMessage("离得太远");
        guide.Tap(Card(3).goPick);
        guide.ExpectMessage("此路不通");
        Fight(guide, Card(4), "Fight");
        guide.Tap("逃跑");
        guide.Tap("是");
        // Fleeing must leave the card unbeaten, so the same card is fought again and won this
        // time.
        Pass(guide, 4);
        guide.Tap(Card(5).goPick);
        guide.ExpectMessage("进入陷阱");
        // The trap throws the team back to the first row. It is tapped without Pass, which would
        // wait for the next row.
        guide.ExpectEqual(0, Board.CurrentLine);

        guide.Expect(() => Card(4).IsFightOrRewarded);
        guide.Picture("Again");
        Pass(guide, 4);
        // The refused request must leave the team where it is and the card unused, for the loop
        // starts with the same third card.
        guide.RefuseNext("Maze.GetMazeReward");
        guide.Tap(Card(3).goPick);
        guide.Expect(() => Board.IsPlaying);
        // One column for each row. Neighbours differ by one at most, since a card further away is
        // refused.
        foreach (var column in (int[])[3, 2, 2, 3, 4, 4])
            Pass(guide, column);
        guide.Picture("LastRow");
        Fight(guide, Card(3), "Boss");
    }

    static void Lose(Guide guide)
    {
        // Starts the boss fight directly, without climbing the floor again.
        Client.Maze.CurMazeInfo.FightMazeBoss(null);
        guide.Until(() => GameModeMaze.Ins!.isFighting, 20);
        guide.Back();
        guide.Tap("是");
        guide.Expect(!Board.IsPlaying);
        guide.Expect<DefeatBoard>();
        guide.Tap("继续");
        AwaitTower(guide);
        // A lost boss fight must not move the player on, so the floor is still 15.
        guide.ExpectEqual(15, Client.Maze.CurMazeID);
    }

    /// <summary>
    /// Columns count from one and ElementAt from zero: column 4 is the element 3.
    /// </summary>
    static MazeCard Card(int column) => Board.FrontRow.ElementAt(column - 1);

    /// <summary>
    /// Takes one card of the front row and returns when the team stands one row further and the
    /// board accepts presses again.
    /// </summary>
    static void Pass(Guide guide, int column)
    {
        var line = Board.CurrentLine;
        var card = Card(column);
        // Worked out before the tap, as the card changes with it. A card that is done counts as a
        // plain way, whatever it held; for the others the sign of the number is dropped before its
        // type is looked up.
        var kind = card.IsFightOrRewarded ? MazeType.Way : MazeCardFactory.TypeOf(Math.Abs(card.GetMazeTypeInt));
        guide.Tap(card.goPick);
        if (kind == MazeType.RewardBox)
        {
            guide.CloseRewards();
        }
        else if (kind == MazeType.Monster)
        {
            guide.Until(() => guide.IsOpen<MazeWinDialog>(), 90);
            guide.Picture("Won");
            guide.Tap("继续前进");
        }
        guide.Until(() => Board.CurrentLine == line + 1 && Board.IsPlaying, 10);
    }

    /// <summary>
    /// Returns while the fight is still going on, so the caller decides whether to flee from it or
    /// to watch it.
    /// </summary>
    static void Fight(Guide guide, MazeCard card, string picture)
    {
        guide.Tap(card.goPick);
        guide.Until(() => GameModeMaze.Ins!.isFighting && !GameManager.ins.NotInBattle, 20);
        Places.ExpectField(guide, "maze");
        guide.Picture(picture);
    }

    /// <summary>
    /// Besides the open board, the game must be back in the campaign mode with the menu's music.
    /// The sound's name is compared without its folder.
    /// </summary>
    internal static void AwaitTower(Guide guide)
    {
        guide.Until(() => guide.IsOpen<MazeTowerBoard>() && !LoadingBar.IsShowing, 20);
        guide.ExpectEqual(GameMode.Campaign, Client.Game.Mode);
        guide.ExpectEqual(nameof(AudioName.Music_Menu), Path.GetFileName(AudioController.Instance.asBGM.Sound!.Name));
    }
}
