/*
 * Drives a signed-in client through a series of running fights and modes, and checks what the
 * player is refused or where the screen ends up. Walk first marches to the campaign level it
 * needs, then runs its helpers in sequence. They share one session and keep no state of their own,
 * so each has to hand back a client that is out of its fight before the next one starts. A failed
 * expectation or a wait that runs out marks the place where the client behaved differently.
 */
using Game;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>
/// Tries to change the team, to fight elsewhere and to walk away while a fight runs, and finds the way out when the server refuses a
/// result.
/// </summary>
sealed class FightGates : IFeature
{
    const int RunFrom = 1008;

    public void Walk(Guide guide)
    {
        guide.MarchAt(RunFrom);
        DisturbRun(guide);
        LeaveTrial(guide);
        LoseVictory(guide);
        LookAwayFromMaze(guide);
        ReturnToLobby(guide);
    }

    /// <summary>
    /// The boss run started here has to outlast the visits to the team page and the mine, because
    /// both refusals depend on it still going on.
    /// </summary>
    static void DisturbRun(Guide guide)
    {
        guide.Tap("adventure");
        AutoFights.Start(guide);
        guide.Tap("主城");
        guide.Tap("布阵");
        guide.ExpectMessage("挑战大妖中不能更换阵容");
        Mines.Open(guide);
        guide.Tap(Mines.Rival(guide));
        guide.Tap("抢夺");
        guide.ExpectMessage("等挑战大妖结束再来挑战吧");
        guide.Back();
        guide.BackToCity();
        guide.Tap("adventure");
        guide.Until(guide.IsOpen<AdventurePlayBoard>, 90);
        guide.Tap("fight");
        guide.Tap("确定");
        // Waits for the boss flag to clear before leaving, otherwise the trial and the mine that
        // come next could be met by the same refusals.
        guide.Until(() => !FightGate.IsFightingBoss, 90);
        guide.BackToCity();
    }

    static void LeaveTrial(Guide guide)
    {
        const int stage = 2033;
        guide.Tap("试炼");
        guide.Tap("enter");
        Trials.Enter(guide, "玛瑙潭");
        // The trial is left only in its second wave, so that the first wave is behind the player
        // and Rewards[0] of the stage can be expected to be open.
        guide.Until(() => GameModeTrial.Ins!.CurrentWave == 2, 60);
        guide.Tap("pause");
        guide.Tap("离开战斗");
        guide.Expect<TrialFinishDialog>();
        guide.Picture("LeftTrial");
        guide.Expect(Client.Trial[stage]!.Rewards[0].Opened);
        Trials.Return(guide);
        guide.BackToCity();
    }

    static void LoseVictory(Guide guide)
    {
        Mines.Open(guide);
        guide.Tap(Mines.Rival(guide));
        guide.Tap("抢夺");
        Arena.PickStrongest(guide);
        guide.Tap("保存阵容");
        Arena.AwaitClash(guide);
        // The refusal has to be armed before GameWin, since forcing the win is what leads to the
        // Mine.Win request.
        guide.RefuseNext("Mine.Win");
        GameManager.ins.GameWin(null);
        guide.Until(() => guide.IsOpen<MineBoard>() && !LoadingBar.IsShowing, 20);
        guide.ExpectEqual(GameMode.Campaign, Client.Game.Mode);
        guide.BackToCity();
    }

    static void LookAwayFromMaze(Guide guide)
    {
        guide.Tap("秘境");
        Maze.Enter(guide, 14);
        // Shows the tip of the first maze reward by code, so that a way to get the item can be
        // tapped from inside the maze and be refused.
        ItemInfoTipDialog.Show(Client.Maze.CurMazeInfo.MazeData!.AllRewardList[0].Data);
        guide.Tap(guide.Cell<ItemGetWayListItem>(way => way.Object.ActiveInTree));
        guide.ExpectMessage("请先离开战场");
        guide.Back();
        guide.Tap("quit");
        guide.Tap("退出");
        Maze.AwaitTower(guide);
        guide.BackToCity();
    }

    /// <summary>An arena fight replaces the lobby's scene and the fight behind it.</summary>
    static void ReturnToLobby(Guide guide)
    {
        guide.SkipHours(1);
        guide.BackToCity();
        WorldBoss.Open(guide);
        guide.Tap("chest4");
        guide.Tap(guide.Expect<GetItemPreviewDialog>().itemList[0]);
        guide.Tap("日常");
        guide.Tap("前往", within: guide.Cell<TaskListItem>("台上切磋"));
        guide.Tap("挑战", within: guide.Cell<ArenaEnemyItem>(1));
        Arena.PickStrongest(guide);
        guide.Tap("开始战斗");
        Arena.AwaitClash(guide);
        Arena.GiveUp(guide);
        // Steps back until the world boss menu is current and has no dialog over it. Both halves
        // are needed, as the chest preview and the pages opened after it may still cover the menu.
        while (UI.Dialog.CurrentMenu != UIType.Menu_WorldBoss || UI.Dialog.CurrentDialog != UIType.None)
            guide.Back();
        WorldBoss.AwaitLobby(guide);
        guide.Picture("Lobby");
        WorldBoss.Quit(guide);
        guide.ExpectEqual(GameMode.Campaign, Client.Game.Mode);
    }
}
