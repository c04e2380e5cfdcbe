/*
 * Takes the player through the arena: its dialogs, a defence team, one fight won, one given up,
 * the log, and paying for further fights. Walk strengthens heroes on the server before it opens
 * the arena, since Win relies on them. The steps follow on from one another, as each needs the
 * arena's board open and the state that the last one left. The internal helpers for picking
 * heroes, awaiting a fight and giving it up also serve ArtifactFights.
 */
using Game;
using GameClient;
using GameUI;
using ZorvPlugin.UI;

namespace Tour;

/// <summary>The arena: its dialogs, a defence team, fights that are won and given up, the cool-down and tickets.</summary>
sealed class Arena : IFeature
{
    /// <summary>
    /// Strengthen raises these heroes and PickStrongest sends the same ones into the fight, so both
    /// have to use this one list.
    /// </summary>
    static readonly int[] strongest = [8001001, 8036001, 8021001, 8026001, 8030001];

    public void Walk(Guide guide)
    {
        guide.OnServer(Strengthen);
        Open(guide);
        guide.Picture("Board");
        LookAround(guide);
        SetDefence(guide);
        Win(guide);
        Surrender(guide);
        ReadLog(guide);
        PayForMore(guide);
    }

    /// <summary>The opponents are as strong as the player, so chance would decide the fights that a walk has to win.</summary>
    internal static void Strengthen(Server.Game.Player player)
    {
        // Works on the server's own record of the player. Each hero must have an array of
        // equipment there, or the walk stops here.
        foreach (var hero in strongest.Select(hero => player.Hero(hero)))
        {
            (hero["Rating"], hero["Level"]) = (6, 62);
            foreach (var piece in hero["Equip"]!.AsArray())
                piece!["IntensifyLevel"] = 15;
        }
    }

    internal static void Open(Guide guide)
    {
        guide.Tap("练武台");
        guide.Expect<ArenaBoard>();
    }

    static void LookAround(Guide guide)
    {
        guide.Tap("opponent");
        guide.Expect<TeamInfoDialog>();
        guide.Picture("Opponent");
        guide.Back();
        guide.Tap("换一批");
        guide.Tap("rules");
        guide.ExpectText("第11至第50名");
        guide.Picture("Rules");
        guide.Back();
        VisitStore(guide);
        guide.Tap("myRanking");
        guide.Tap("魁首");
        guide.Picture("Champion");
        guide.Tap("膜拜");
        guide.ExpectMessage("获得2000金币");
        guide.Back();
        // The first in the ranking is the champion who was honoured in the dialog just before, so
        // this second try must be turned down. The next row then works.
        guide.Tap("膜拜", within: guide.Cell<ArenaRankingItem>(0));
        guide.ExpectMessage("您已经膜拜过该侠士");
        guide.Tap("膜拜", within: guide.Cell<ArenaRankingItem>(1));
        guide.Tap("确定");
        guide.Picture("Ranking");
        guide.Tap("对手");
    }

    /// <summary>The store first offers to sell what is only worth gold.</summary>
    internal static void VisitStore(Guide guide)
    {
        guide.Tap("商店");
        guide.Expect<SellGoldItemDialog>();
        guide.Back();
        guide.Expect<StoreBoard>();
        guide.Back();
    }

    static void SetDefence(Guide guide)
    {
        guide.Tap("防守");
        guide.Tap("slot4");
        guide.Tap("保存阵容");
        guide.Expect<ArenaBoard>();
        // The tap on slot4 has to take one hero out, and the client must hold the four that remain
        // once the team is saved.
        guide.ExpectEqual(4, Client.Arena.DefenceTeam!.ActualCount);
    }

    internal static void PickStrongest(Guide guide)
    {
        if (guide.Expect<FightPrepareBoard>().TeamInfo.ActualCount > 0) // The first visit begins with the campaign's team.
            return;
        foreach (var hero in strongest)
            guide.Tap(guide.Cell<FightHeroItem>(cell => cell.heroIcon.info?.Data.ID == hero));
    }

    /// <summary>
    /// A fight counts as begun only when the loading bar is gone and the manager's mode is the one
    /// the client has asked for. Without that comparison, a battle that was running before could
    /// pass for the new one.
    /// </summary>
    internal static void AwaitClash(Guide guide) =>
        guide.Until(() => Client.Game.Pvp && !LoadingBar.IsShowing && GameManager.ins is var fight && fight && fight.GameMode == Client.Game.Mode && !fight.NotInBattle, 30);

    /// <summary>
    /// Needs a running fight: the first tap asks, the second confirms, and the defeat has to show
    /// before it is left.
    /// </summary>
    internal static void GiveUp(Guide guide)
    {
        guide.Tap("surrender");
        guide.Tap("认输");
        guide.Expect<DefeatBoard>();
        Leave(guide);
    }

    internal static void Leave(Guide guide)
    {
        guide.Tap("继续");
        guide.Until(() => !LoadingBar.IsShowing, 20);
    }

    /// <summary>A head turns grey by the place of the opponent who fell.</summary>
    static bool HeadsFollowOpponents() => ArenaPlayPage.instance!.enemyHeads.Zip(Game.ArenaEnemy.arenaEnemies).All(pair =>
        !pair.First.Object.Active || pair.First.Sprite == AtlasManager.GetSprite(pair.Second!.characterState.heroInfo!.GetIcon().Content));

    static void Win(Guide guide)
    {
        // Only opponents placed ahead of the player's best ranking qualify, because the win has to
        // bring up ArenaBestRankingDialog. With a best of 50, place 48 will do and 55 won't. Among
        // them the team with the fewest battle points is taken. There must be at least one.
        var weakest = Client.Arena.EnemiesToDisplayList.Where(enemy => enemy.Ranking < Client.Arena.HistroyRanking).MinBy(enemy => enemy.Team!.TotalBattlePoint)!;
        // Noted before the fight, since the winner takes over this place and the last check
        // compares with it.
        var place = weakest.Ranking;
        guide.Tap("挑战", within: guide.Cell<ArenaEnemyItem>(cell => cell.info == weakest));
        PickStrongest(guide);
        // The first start is refused and must not use up one of the day's fights, so the count is
        // still 0; the second start goes through.
        guide.RefuseNext("Arena.Start");
        guide.Tap("开始战斗");
        guide.ExpectEqual(0, Client.Arena.TodayPlayedTimes);
        guide.Tap("开始战斗");
        AwaitClash(guide);
        // The opponents' buffs must not include that of the player's own stamp. Hidden icons are
        // searched as well.
        guide.Expect(() => ArenaPlayPage.instance!.enemybuffs.Object.GetAllBelow<BuffIcon>(hidden: true).All(icon => icon.Info != Client.Officer.NowStamp!.Buff));
        guide.Seconds(6);
        guide.Picture("Fight");
        guide.Expect(HeadsFollowOpponents());
        Places.ExpectField(guide, "arena");
        guide.Tap(ArenaPlayPage.instance!.heroInfos[4]);
        guide.Picture("Near", seconds: .5f);
        guide.Tap("2倍");
        // Nobody steers the fight, so it gets up to 130 seconds to decide itself, at double speed.
        guide.Until(() => GameManager.ins.gameIsOver, 130);
        guide.Expect<ArenaBestRankingDialog>();
        guide.Picture("Best");
        guide.Tap("确定");
        guide.Picture("Victory");
        guide.Visit<DamageDialog>("伤害统计");
        Leave(guide);
        guide.Expect<ArenaBoard>();
        guide.ExpectEqual(place, Client.Arena.Ranking);

        // The city is back, and not the idle battle that has started behind it.
        guide.Back();
        Open(guide);
    }

    static void Surrender(Guide guide)
    {
        guide.Tap("挑战", within: guide.Cell<ArenaEnemyItem>(1));
        guide.Tap("开始战斗");
        AwaitClash(guide);
        guide.Tap("surrender");
        // The fight stands still while the question is open. Cancelling leads back into it, so
        // giving up has to be asked for a second time.
        guide.ExpectEqual(0f, Time.Scale);
        guide.Tap("取消");
        guide.Tap("surrender");
        guide.Tap("认输");
        var defeat = guide.Expect<DefeatBoard>();
        // The condition itself rolls the advice again at each poll, until one of the buttons leads
        // to the heroes.
        guide.Until(() =>
        {
            defeat.SetItemsData(); // Which advice it gives is left to chance.
            return defeat.gotoButtons.Any(LeadsToHeroes);
        });
        guide.Tap(guide.Cell<DefeatGuide>(LeadsToHeroes));
        guide.Until(() => !LoadingBar.IsShowing, 20);
        guide.Expect<CharacterBoard>();
        guide.Back();
        Open(guide);

        // Inactive buttons are left out, because they can't be tapped even if their view name
        // fits.
        static bool LeadsToHeroes(DefeatGuide advice) => advice.Object.Active && advice.strGotoViewName.StartsWith("Hero");
    }

    static void ReadLog(Guide guide)
    {
        guide.Tap("记录");
        guide.Visit<DamageDialog>("查看", within: guide.Cell<ArenaLogItem>(1));
        guide.Picture("Log");
        guide.Tap("战报");
        guide.Expect<ArenaLogDialog>();
        guide.Picture("LogDialog");
        guide.Back();
    }

    static void PayForMore(Guide guide)
    {
        // Sets the last fight to the present moment, so the next challenge has to meet the
        // cool-down. The board is opened afterwards to show the new state.
        guide.OnServer(player =>
        {
            player.Profile["VipLevel"] = 1;
            player.Profile["VipPaidGem"] = 60;
            player.Notes["Arena"]!["LastTime"] = player.Now;
        });
        Open(guide);
        guide.Tap("挑战", within: guide.Cell<ArenaEnemyItem>(0));
        guide.ExpectMessage("战斗CD未结束");
        guide.Picture("Cooldown");
        guide.Tap("重置冷却");
        guide.Tap("确定");
        guide.ExpectMessage("重置成功");

        // With ten fights noted for today the next challenge has to offer a ticket. After both
        // confirmations ten fights must remain.
        guide.OnServer(player => player.Today["Arena_Played"] = 10);
        Open(guide);
        guide.Tap("挑战", within: guide.Cell<ArenaEnemyItem>(0));
        guide.Tap("确定");
        guide.Tap("确定");
        guide.ExpectMessage("门票购买成功");
        guide.ExpectEqual(10, Client.Arena.RemainPlayTimes);
    }
}
