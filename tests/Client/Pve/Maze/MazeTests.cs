/*
 * Checks the maze tower's floor data and the rules for sweeping and winning floors. Leads searches
 * each floor's grid for a way to the boss; the other tests queue requests on Maze and let Serve
 * answer them. A new sign-in at the end of a test shows that the server kept the result.
 */
using GameClient;
using GameUI;

namespace Tests.Pve.Maze;

public sealed class MazeTests : SignedInTest
{
    static ModMaze Maze => Client.Maze;

    [Fact]
    public void On_every_floor_a_way_leads_past_all_three_boxes_to_the_boss()
    {
        foreach (var floor in Maze.MazeDatas.Values)
        {
            // The board numbers boxes as it meets them, so one that lay face down would shift the numbers of the others.
            var cards = floor.Path.Cast<int>().Select(MazeCardFactory.TypeOf);
            Assert.Equal(3, cards.Count(kind => kind == MazeType.RewardBox));
            Assert.DoesNotContain(-4, floor.Path.Cast<int>());
            Assert.True(Leads(floor.Path, 0, floor.Path.GetLength(1) / 2, 3), $"Floor {floor.ID}");
        }
    }

    /// <summary>
    /// Tries the three cards ahead, straight and to either side, and calls itself from each that
    /// can be entered. From column 0 this means columns 0 and 1, as -1 is skipped. The boss ends
    /// the way and counts only when no box is left to pass; running out of rows is a failure.
    /// Math.Abs reads face-down cards, which are negative, like open ones.
    /// </summary>
    static bool Leads(int[,] grid, int row, int from, int boxes) => row < grid.GetLength(0) && Enumerable.Range(from - 1, 3).Any(column =>
        column >= 0 && column < grid.GetLength(1) && MazeCardFactory.TypeOf(Math.Abs(grid[row, column])) switch
        {
            MazeType.Boss => boxes == 0,
            MazeType.RewardBox => Leads(grid, row + 1, column, boxes - 1),
            MazeType.Way or MazeType.Monster => Leads(grid, row + 1, column, boxes),
            _ => false,
        });

    [Fact]
    public void The_towers_tasks_count_nothing_because_nothing_keeps_their_counts() =>
        Assert.DoesNotContain(Client.Task.GetTask(TaskMode.MazeTower), task => task.TaskChecker is CountingChecker);

    [Fact]
    public void Sweeps_are_free_then_take_tickets_then_cost_ever_more_gems()
    {
        var gems = Client.Me.Gem.Amount;
        // The current floor isn't passed yet, so only PassMazeID can be swept.
        Maze.Sweep(Maze.CurMazeID, (success, _) => Assert.False(success));
        for (var left = Maze.LeftSweepTimes; left > 0; left--)
            Maze.Sweep(Maze.PassMazeID, (success, _) => Assert.True(success));
        // One sweep more than the day allows, then refused; the free ones and the tickets are used
        // up by the loop above.
        Maze.Sweep(Maze.PassMazeID, (success, _) => Assert.False(success));
        Serve();
        Assert.Equal(0, Maze.LeftSweepTimes);

        for (var left = Maze.LeftBuySweepTimes; left > 0; left--)
            Maze.BuyAndSweep(Maze.PassMazeID, (success, _) => Assert.True(success));
        Maze.BuySweep(Assert.False);
        Serve();
        // Three sweeps were bought at 20, 40 and 60 gems, 120 in all. The refused fourth must cost
        // nothing.
        Assert.Equal(gems - 20 - 40 - 60, Client.Me.Gem.Amount);
        SignIn();
        Assert.False(Maze.CanSweep);
    }

    [Fact]
    public void An_open_floor_names_no_price_once_sweeps_are_free_again()
    {
        // Uses up the day's sweeps first, because the dialog names a price only then.
        for (var left = Maze.LeftSweepTimes; left > 0; left--)
            Maze.Sweep(Maze.PassMazeID, (success, _) => Assert.True(success));
        MazeTowerBoard.Show();
        Serve();
        Seconds(1);
        MazeTowerStartDialog.Show(UI.Dialog.GetBaseUI<MazeTowerBoard>(UIType.Menu_MazeTower)!.levelCotent.GetItemList()
            .OfType<MazeTowerItem>().First(item => item.Data == Maze.GetMazeData(Maze.PassMazeID)));
        var price = UI.Dialog.GetBaseUI<MazeTowerStartDialog>(UIType.Dialog_MazeTowerStart)!.txtCost.Place.Parent!.Object;
        Assert.True(price.Active);
        // Changes the count under the open dialog, so the price can vanish only through the
        // Refresh that follows.
        Maze.TodaySweepTimes = 0;
        UI.Dialog.Refresh();
        Assert.False(price.Active);
    }

    [Fact]
    public void Boxes_and_the_floor_pay_once_and_the_last_floor_ends_the_tower()
    {
        Maze.GM_UnlockMaze(Maze.MaxMazeID, null);
        Serve();
        // Kept for the last check, as CurMazeInfo is asked for again after the sign-in.
        var floor = Maze.CurMazeInfo;
        // No start has been sent for this floor, so the win is refused. After Start each box and
        // the floor itself pay once.
        floor.GameWin(Assert.False);
        Client.DataPack.Request("Maze", "Start", [floor.ID], null, Assert.True);
        Maze.GetMazeReward(0, (success, _) => Assert.True(success));
        Maze.GetMazeReward(0, (success, _) => Assert.False(success));
        floor.GameWin(Assert.True);
        floor.GameWin(Assert.False);
        Serve();
        SignIn();
        Assert.True(Maze.CurMazeInfo.IsAllPass);
        Assert.Same(floor.MazeData, Maze.CurMazeInfo.LastData);
    }
}
