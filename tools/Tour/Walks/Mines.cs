/*
 * Follows a player's hold on the mine from a protected slot to the letter that reports its loss.
 * Walk strengthens the player, looks round the board and tends the slot, then goes through raids
 * in both directions, a free slot, a conquest and the final loss. The order is fixed, because each
 * method takes over the slot, the page and the open board that the last one left. The current slot
 * is read from Client.Mine, and fights are shared with Arena and Blows.
 */
using Game;
using GameClient;
using GameUI;
using Slot = GameUI.MineInfo;

namespace Tour;

/// <summary>The mine: the player's slot with its yield and protection, robs won and lost, a free slot, a slot won and one that is lost.</summary>
sealed class Mines : IFeature
{
    static ModMine Mine => Client.Mine;

    public void Walk(Guide guide)
    {
        guide.OnServer(Arena.Strengthen);
        Open(guide);
        guide.Picture("Board");
        LookAround(guide);
        TendOwnSlot(guide);
        MeetRaid(guide);
        Rob(guide);
        FailToRob(guide);
        TakeFreeSlot(guide);
        Conquer(guide);
        Lose(guide);
    }

    internal static void Open(Guide guide)
    {
        guide.Tap("幻境");
        guide.Expect<MineBoard>();
    }

    /// <summary>
    /// A slot that can be attacked now: held by another player, unprotected and not under attack.
    /// Slots without info do not match.
    /// </summary>
    internal static Slot Rival(Guide guide) => guide.Cell<Slot>(slot => slot.info is { IsOccupied: true, IsMyMine: false, InSafeTime: false, IsLocked: false });

    static Slot Free(Guide guide) => guide.Cell<Slot>(slot => slot.info is { IsOccupied: false });

    static void LookAround(Guide guide)
    {
        guide.Tap("rules");
        guide.Back();
        guide.Tap("黑市");
        guide.Expect<SellGoldItemDialog>();
        guide.Back();
        guide.Back();
        guide.RefuseNext("Mine.InitInfo");
        guide.Tap("第二幻境");
        // The first press was refused, so the board must still be on page 4; the second one goes
        // through.
        guide.ExpectEqual(4, MineBoard.NowPage0);
        guide.Tap("第二幻境");
        guide.Tap("goNextButton");
        guide.ExpectText("第二区域");
        guide.Tap(Free(guide));
        guide.Picture("Free");
        guide.Tap("占领");
        // A free slot in this realm is refused in favour of the fourth one, to which the walk then
        // returns.
        guide.ExpectMessage("请选择第四幻境");
        guide.Back();
        guide.Tap("goPreButton");
        guide.Tap("第四幻境");
    }

    /// <summary>Collects the yield, and expects as much as the board has promised.</summary>
    static void Collect(Guide guide)
    {
        // Coins in hand plus the yield minus the loss that the board expects: 100 + 50 - 20 makes
        // 130. It is worked out before the press, which empties the slot, and it needs a slot of
        // the player's own.
        var coins = Client.Me.MineCoin.Amount + Mine.MyMine!.NowResourceCount[1].Amount - Mine.MyMine.ExpectNowLoss[1].Amount;
        guide.Tap("收取");
        guide.Expect<GetItemDialog>();
        guide.ExpectEqual(coins, Client.Me.MineCoin.Amount);
        guide.Back();
    }

    static void TendOwnSlot(Guide guide)
    {
        Collect(guide);
        // A second press right after the first finds nothing to collect and must say so.
        guide.Tap("收取");
        guide.ExpectMessage("当前无资源可收取");

        guide.Tap("保护");
        guide.Tap("最大");
        // One step down and one up end at the maximum again, so the use must overflow and ask
        // before it goes on.
        guide.Tap("−");
        guide.Tap("+");
        guide.Picture("Protect");
        guide.Tap("使用");
        guide.ExpectMessage("保护时间将溢出");
        guide.Tap("确定");
        guide.Expect(() => Mine.MyMine is { InSafeTime: true, ProtectCount: 3 });

        guide.Tap("goNextButton");
        guide.Tap("own"); // Leads back to the slot's area.
        guide.Tap("own");
        guide.Tap("更换阵容");
        // Takes one hero out of the slot's team, which must then count four.
        guide.Tap("slot4");
        guide.Tap("保存阵容");
        guide.Expect<MineInfoDialog>();
        guide.ExpectEqual(4, Mine.Team!.ActualCount);
        guide.Picture("Own");
        guide.Back();
    }

    /// <summary>Another player robs the slot while its holder looks at the board.</summary>
    static void MeetRaid(Guide guide)
    {
        var slot = Mine.MyMine!.ID;
        var other = guide.Another("阿福", grown: true);
        // The slot has just been protected, so that time is set to zero in the state which the
        // other player's requests use.
        guide.Change(world => world.Shared(other.ID, "Mine")[Client.Me.PlayerID]!["ProtectTime"] = 0);
        guide.SkipHours(1);
        // False starts a robbery; Lose passes true to occupy the slot.
        other.Ask("Mine.Start", slot, false);
        other.Ask("Mine.Win", slot, (int)MineOperationType.Attack);
        // The board stays open and untouched for a good minute. Collect then compares what it
        // promises after the raid with what is paid.
        guide.Seconds(61);
        Collect(guide);
    }

    static void Rob(Guide guide)
    {
        var own = Mine.MyMine!.ID;
        var coins = Client.Me.MineCoin.Amount;
        guide.Tap(Rival(guide));
        guide.Tap("抢夺");
        Arena.PickStrongest(guide);
        guide.RefuseNext("Mine.Start");
        guide.Tap("保存阵容");
        // The first press had its request refused, and the dialog must still be there for a second
        // try.
        guide.Tap("保存阵容");
        Arena.AwaitClash(guide);
        guide.Picture("Fight", seconds: 2);
        Places.ExpectField(guide, "mine");
        Blows.ReadyGreatSkills();
        Blows.Film(guide, () => GameManager.ins.gameIsOver);
        AwaitVictory(guide);
        guide.ExpectText("抢得");
        guide.Picture("Victory", seconds: 2);
        // Robbing brings coins but must not change the slot that the player holds.
        guide.ExpectEqual(own, Mine.MyMine!.ID);
        guide.Expect(Client.Me.MineCoin.Amount > coins);
        Arena.Leave(guide);
        // Finds the slot that has just been robbed by its count of one, to see that the board has
        // learned of it.
        guide.Tap(guide.Cell<Slot>(slot => slot.info is { RobCount: 1, IsMyMine: false }));
        guide.ExpectText("已被抢夺1次");
        guide.Picture("Held");
        guide.Back();
    }

    /// <summary>One fight is given up and one runs out of time.</summary>
    static void FailToRob(Guide guide)
    {
        var coins = Client.Me.MineCoin.Amount;
        StartRob(guide);
        Arena.GiveUp(guide);
        // The abandoned fight leaves its slot locked, and a new attack on it must be refused.
        guide.Tap(guide.Cell<Slot>(slot => slot.info is { IsLocked: true }));
        guide.Tap("抢夺");
        guide.ExpectMessage("资源位正在被攻打");
        guide.Back();

        StartRob(guide);
        // Sets the clock to zero, so that the fight ends by time without waiting for it.
        GameManager.ins.AreaTime = 0;
        guide.Expect<TimeUpDialog>();
        guide.Expect<DefeatBoard>();
        guide.Picture("Defeat", seconds: 2);
        Arena.Leave(guide);
        guide.ExpectEqual(coins, Client.Me.MineCoin.Amount);
        guide.Tap("日志");
        guide.ExpectText("级资源位失败");
        guide.Back();
    }

    /// <summary>
    /// Goes from the board into a fight with the saved team. Rival skips locked slots, so the
    /// second call does not pick the one that was given up before.
    /// </summary>
    static void StartRob(Guide guide)
    {
        guide.Tap(Rival(guide));
        guide.Tap("抢夺");
        guide.Tap("保存阵容");
        Arena.AwaitClash(guide);
    }

    /// <summary>Some defenders are nearly as strong as the team, so they fight wounded.</summary>
    static void AwaitVictory(Guide guide)
    {
        // Cuts the health of each defender that is there to six tenths, 1000 to 600, and passes
        // over empty entries.
        foreach (var defender in Game.ArenaEnemy.arenaEnemies)
            if (defender)
                defender.characterHealth.HP *= .6f;
        guide.Until(() => GameManager.ins.gameIsOver, 130);
        guide.Expect<ArenaVictoryBoard>();
    }

    static void TakeFreeSlot(Guide guide)
    {
        guide.Tap("三");
        guide.Tap(Free(guide));
        guide.Tap("占领");
        guide.Tap("确定");
        guide.Tap("保存阵容");
        guide.ExpectMessage("成功占领该矿");
        guide.Tap("丢弃");
        guide.Tap("确定");
        // The slot is taken and given up again, so the walk goes on without one and Conquer starts
        // from there.
        guide.Expect(() => Mine.MyMine == null);
        guide.ExpectText("第三区域");
        guide.Picture("None");
        guide.Tap("一");
        guide.Visit<MineInfoDialog>("找一处空矿");
        guide.Tap("一");
    }

    static void Conquer(Guide guide)
    {
        guide.Tap(Rival(guide));
        guide.Tap("占领");
        guide.Tap("保存阵容");
        Arena.AwaitClash(guide);
        AwaitVictory(guide);
        Arena.Leave(guide);
        guide.Cell<Slot>(slot => slot.info is { IsMyMine: true });

        // Lets the new slot gather a yield, which has to be collected before the player may go on
        // to other things with it.
        guide.SkipHours(9);
        guide.Tap("own");
        guide.ExpectMessage("请先收取资源");
        guide.Tap("日志");
        guide.ExpectText("成功占领");
        guide.Picture("Log");
        guide.Back();
        guide.Tap("三");
        guide.Tap(Free(guide));
        guide.Tap("占领");
        // Moving to another slot pays out the old one first, so these rewards stand before the
        // choice of the team.
        guide.CloseRewards();
        guide.Tap("保存阵容");
        guide.ExpectMessage("成功占领该矿");
        guide.Back();
    }

    static void Lose(Guide guide)
    {
        // Read while the slot is still held, as the other player's requests need its ID.
        var slot = Mine.MyMine!.ID;
        var other = guide.Another("阿福", grown: true);
        guide.SkipHours(1);
        // Removes the other player's own entry from the mine, so that this player comes as one
        // without a slot.
        guide.Change(world => world.Shared(other.ID, "Mine").Remove(other.ID));
        other.Ask("Mine.Start", slot, true);
        other.Ask("Mine.Win", slot, (int)MineOperationType.Occupy);
        // Nothing has told the board directly, so the walk leaves it and comes in again by another
        // way, where the slot must be gone.
        guide.BackToCity();
        guide.Tap("仙府");
        guide.Expect<HomeBuildFinishUpgradeDialog>();
        guide.Back();
        guide.Tap("btnMine");
        guide.Expect<MineBoard>();
        guide.ExpectText("未占领");
        guide.BackToCity();
        guide.Tap("更多");
        guide.Tap("信匣");
        // The loss must also be reported by a letter, for a player who was not looking at the
        // mine.
        guide.ExpectText("资源位失守");
    }
}
