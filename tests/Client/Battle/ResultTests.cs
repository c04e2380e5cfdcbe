/*
 * Follows the end of a fight from the game's verdict to the page that the player sees, for
 * victories, defeats and time that runs out. Some tests fight for real, while others report the
 * verdict straight to the client to save time. Serve delivers the answers to requests, and a
 * result appears only once it is answered and the player looks at the fight. Results that come
 * while he is elsewhere wait among the greetings, which Update brings up.
 */
using Game;
using GameClient;
using GameUI;

namespace Tests.Battle;

public class ResultTests
{
    const int Great = 1010;

    static string Word(EngineObject text) => ((Text)text).Value;

    /// <summary>Presses, moves and lets go at these places, a frame each.</summary>
    static void Swipe(float from, float to, int frames)
    {
        // Both ends are included, so the finger is down for one frame more than asked before it
        // lets go at the last place.
        for (var i = 0; i <= frames; i++)
        {
            Input.Feed(new Vector2(from + (to - from) * i / frames, 1500), true);
            CampaignFight.Pass(.02f);
        }
        Input.Feed(new Vector2(to, 1500), false);
        CampaignFight.Pass(.02f);
    }

    /// <summary>Results wait until the player looks after the heroes.</summary>
    static void LookAtTheFight() => UI.Dialog.ShowStack(UI.Dialog.CurrentStack, AdventurePlayBoard.ThisInfo);

    [Fact]
    public void A_victory_tells_who_has_beaten_the_great_one_and_what_it_brings()
    {
        using var fight = new CampaignFight();
        var seen = new List<string>();
        // Has to listen before the fight is won, since the event is checked further down for being
        // sent exactly once.
        Client.EventMgr.AddListener(EventEnum.UI_GameOver_Win, (_, args) => seen.Add(string.Join(' ', args)));
        var map = fight.Enter(Great, heroes: 5, level: 30);
        map.ClearRank = 0; // The player has beaten this boss before.
        LookAtTheFight();
        CampaignFight.Pass(20); // Earlier waves do not count.
        map.FightBoss(null);
        fight.Serve();
        fight.Until("GameScene_EndWave Campaign 1010 True", 60);
        // The space at the end matters: without it the event GameScene_EndWave, which comes first,
        // would already end the loop.
        while (!fight.Told[^1].StartsWith("GameScene_End ", StringComparison.Ordinal))
        {
            fight.Serve();
            CampaignFight.Pass(.02f);
        }

        var shown = AdventureWinDialog.instance!;
        var lines = CampaignFight.Mode.DamageStatis!.MineDamages;
        Assert.Equal(5, lines.Count);
        Assert.All(shown.mineDamages, (line, i) => Assert.Equal(lines[i].Hero, line.icon.info));
        // The board has five lines for enemies, but just the boss was counted, so the other four
        // stay hidden.
        Assert.Equal([true, false, false, false, false], shown.enemyDamages.Select(line => line.Object.Active));
        Assert.Equal(9001, shown.enemyDamages[0].icon.info!.Data.ID);
        Assert.Equal(("晓渡屿 · 潮心台", $"+{map.Data.FirstGold:#,0}"), (Word(shown.txtPlace), Word(shown.txtGold)));

        CampaignFight.Pass(2);
        Assert.Equal([$"Campaign {Great} 3"], seen);
        Assert.NotEmpty(map.GameWinRewards);
        Assert.Equal(map.GameWinRewards.Select(line => line.Data), shown.Object.GetAllBelow<RewardListItem>().Select(item => item.info!.Data));

        var pages = shown.Object.GetAllBelow<MoveLRControl>(hidden: true);
        // A slow pull of 200 over 40 frames is too weak to turn the page: the first stays in the
        // middle and the second to its right.
        Swipe(600, 400, 40);
        Assert.Equal([0, 1], pages.Select(page => page.curDirect));
        // A quick flick of 500 over 6 frames turns it: the first page goes to the left and the
        // second takes the middle.
        Swipe(800, 300, 6);
        Assert.Equal([-1, 0], pages.Select(page => page.curDirect));
        CampaignFight.Pass(2);
        // The direction changes at once but the page slides, so its place is checked only after 2
        // seconds.
        Assert.Equal(0, pages[1].Place.LocalPosition.X, .01f);

        // The heroes fight on meanwhile.
        var counted = CampaignFight.Mode.DamageStatis;
        var (seconds, damage) = (counted.Seconds, counted.MineTotalDamage);
        CampaignFight.Pass(20);
        // The figures on the page must stay those of the boss fight, although another 20 seconds
        // have been fought since.
        Assert.Equal((seconds, damage), (counted.Seconds, counted.MineTotalDamage));
        Assert.Single(counted.EnemyDamages);

        // A waiting box would keep the next stage from being entered.
        Client.Campaign.BoxCount = 0;
        fight.Serve();
        shown.EnterNextLevel();
        CampaignFight.Pass(.02f);
        // A closed page counts as false, though the variable still refers to it.
        Assert.False(shown);
        // Going on must really ask for the stage after this one, not just close the page.
        Assert.Contains(CampaignFight.StartRequest(Great + 1), fight.Serve());
    }

    [Fact]
    public void What_was_counted_against_a_boss_outlasts_a_fight_elsewhere()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(Great, heroes: 5, level: 30);
        map.FightBoss(null);
        fight.Serve();
        CampaignFight.Pass(20);
        var mode = CampaignFight.Mode;
        mode.RoundFinsh(true);
        var (seconds, damage) = (mode.DamageStatis!.Seconds, mode.DamageStatis.MineTotalDamage);
        // Without damage the comparison at the end would hold even if nothing had been kept.
        Assert.True(damage > 0);

        fight.Serve();
        map.StartGame(null);
        CampaignFight.Pass(20);
        // A new mode shows that the figures were handed on and are not simply read from the same
        // object again.
        Assert.NotSame(mode, CampaignFight.Mode);
        Assert.Equal((seconds, damage), (CampaignFight.Mode.DamageStatis!.Seconds, CampaignFight.Mode.DamageStatis.MineTotalDamage));
    }

    [Fact]
    public void A_victory_keeps_its_stars_for_a_player_who_first_fights_elsewhere()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(Great, heroes: 1, level: 1);
        map.FightBoss(null);
        fight.Serve();
        // Reports three stars without fighting, which a single hero of level 1 could hardly earn.
        Client.Game.GameWin(3, true, null);
        fight.Serve();
        // The player starts another fight before he has seen the result, which therefore has to
        // keep its stars until he looks.
        map.StartGame(null);
        CampaignFight.Pass(20);
        LookAtTheFight();
        // Brings up what has been waiting. The stars are counted after 2 more seconds, when the
        // page has had time to show them.
        UI.EventMgr.Greetings.Update();
        CampaignFight.Pass(2);
        Assert.Equal(3, AdventureWinDialog.instance!.Object.GetAllBelow<StarTween>().Count());
    }

    [Fact]
    public void A_boss_who_is_beaten_again_brings_no_first_rewards()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(Great, heroes: 1, level: 1);
        LookAtTheFight();
        map.FightBoss(null);
        fight.Serve();
        Client.Game.GameWin(3, true, null);
        fight.Serve();

        var shown = AdventureWinDialog.instance!;
        Assert.False(shown.goEarnings.Active);
        var drops = map.Data.DropItems.Where(drop => drop.IsBossDrop).Select(drop => drop.Item);
        // A subset is all that can be asked, since chance decides which of the boss's drops fall.
        // Anything outside them would be a first reward.
        Assert.Subset(drops.ToHashSet(), shown.Object.GetAllBelow<RewardListItem>().Select(item => item.info!.Data).ToHashSet());
    }

    [Fact]
    public void Who_has_left_sees_no_result()
    {
        using var fight = new CampaignFight();
        fight.Enter(Great, heroes: 1, level: 1);
        Client.Game.GameWin(3, true, null);
        // He leaves before the answer to the victory has arrived, so Serve delivers a result that
        // nobody is waiting for.
        Client.Game.CloseGame(null);
        fight.Serve();
        Assert.False(AdventureWinDialog.instance);
    }

    [Theory]
    [InlineData(1016, true)]
    [InlineData(1008, false)]
    public void A_defeat_behind_other_pages_is_told_only_where_the_demon_stands(int next, bool isTold)
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(1016, heroes: 5, level: 25);
        LookAtTheFight();
        map.FightBoss(null);
        fight.Serve();
        // Covers the fight, so the defeat cannot be shown at once and has to wait.
        HeroListBoard.Show();
        CampaignFight.Mode.Fail();
        CampaignFight.Pass(6);
        fight.Serve();
        // In one case he starts the stage of the lost fight again, in the other he goes to a
        // different one, where the news would be out of place.
        Client.Campaign[next]!.StartGame(null);
        fight.Serve();
        CampaignFight.Pass(6);
        LookAtTheFight();
        UI.EventMgr.Greetings.Update();
        Assert.Equal(isTold ? UIType.Menu_Defeat : UIType.None, UI.Dialog.CurrentDialog);
        // Holds in both cases: an unwanted defeat is dropped and does not turn up later.
        Assert.False(UI.EventMgr.Greetings.Has(Greeting.FightResult));
    }

    [Theory]
    [InlineData(GameMode.Campaign, true)]
    [InlineData(GameMode.Arena, false)]
    public void What_a_lost_run_has_won_is_shown_with_its_own_defeat(GameMode lost, bool isShown)
    {
        using var fight = new CampaignFight();
        fight.Enter(Great, heroes: 1, level: 1);
        Client.Campaign.GetAutoFightBossRewards([new(Client.Item.FindItemByType(ItemType.SweepTicket)!, 1)]);
        // The rewards were won in the campaign, so only a defeat there may show them.
        Client.Game.Mode = lost;
        DefeatBoard.Show();
        Assert.Equal(isShown, UI.Dialog.GetBaseUI<DefeatBoard>(UIType.Menu_Defeat)!.goItems.Active);
        // Showing them also empties the list, so they do not appear twice. After a defeat in the
        // arena they stay for the next fitting page.
        Assert.Equal(isShown, Client.Campaign.AutoFightBossRewards.Count == 0);
    }

    [Fact]
    public void A_lost_run_is_told_before_the_level_that_it_has_brought()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(Great, heroes: 1, level: 1);
        LookAtTheFight();
        FightBossBoard.Show(map);
        fight.Serve();
        // Greeted before the defeat, so in plain order of arrival the new level would come first.
        // The defeat has to overtake it.
        LevelUpDialog.Greet(59, []);
        CampaignFight.Mode.Fail();
        CampaignFight.Pass(6);
        fight.Serve();
        CampaignFight.Pass(.1f);
        Assert.Equal(UIType.Menu_Defeat, UI.Dialog.CurrentDialog);
    }

    /// <summary>
    /// Each case gives a stage, the heroes' level and how the advice must begin. On stage 1008
    /// level 1 gets a remark about strength, while level 30 gets the one about this demon's trick.
    /// </summary>
    [Theory]
    [InlineData(1008, 1, "对手战力")]
    [InlineData(1008, 30, "断线纸鸢")]
    [InlineData(1002, 30, "别灰心")] // The lesser one of that name rides no wind.
    [InlineData(1016, 20, "馋青狮子")] // With three quarters of the advised power most who know the answer win.
    [InlineData(1021, 40, "仙克妖")]
    [InlineData(1021, 100, "别灰心")] // Nobody who could come along is as strong.
    public void A_defeat_tells_what_helps_against_the_demon_unless_he_is_far_stronger(int stage, int level, string reason)
    {
        using var fight = new CampaignFight();
        fight.Enter(stage, heroes: 5, level);
        // The board is opened without a lost fight, since the stage and the team are enough to
        // choose the advice.
        DefeatBoard.Show();
        Assert.StartsWith(reason, UI.Dialog.GetBaseUI<DefeatBoard>(UIType.Menu_Defeat)!.txtReason.Value);
    }

    /// <summary>The ox of stage 1055 has other skills, but doesn't charge yet.</summary>
    [Fact]
    public void Only_who_knows_a_trick_has_a_tip_against_it()
    {
        using var fight = new CampaignFight();
        // The two stages differ in what their bosses can do, so a tip must depend on the boss's
        // skills.
        Assert.Null(Tip(1055));
        Assert.StartsWith("霜角蛮牛", Tip(1058));

        static string? Tip(int stage) => Client.Guide.GetTipAbout(Client.Campaign[stage]!.Data.GetBossInfo()!.Data);
    }

    [Fact]
    public void When_the_time_is_up_defeat_follows_and_shows_ways_to_grow()
    {
        using var fight = new CampaignFight();
        fight.Enter(Great, heroes: 1, level: 1);
        LookAtTheFight();
        UI.Interface.ShowTimeUp();
        // The notice stands for about 3 seconds: it is still there after 2.9 and has given way to
        // the defeat after 3.1.
        CampaignFight.Pass(2.9f);
        Assert.Equal(UIType.Dialog_TimeUp, UI.Dialog.CurrentDialog);
        CampaignFight.Pass(.2f);
        Assert.Equal(UIType.Menu_Defeat, UI.Dialog.CurrentDialog);
        var board = UI.Dialog.GetBaseUI<DefeatBoard>(UIType.Menu_Defeat)!;
        // Three buttons with three different names, so no way to grow is offered twice.
        Assert.Equal(3, board.gotoButtons.Select(way => way.labName.Value).Distinct().Count());
        Assert.False(board.goDamageInfo.Active);
        board.Continue();
        // Going on from the defeat must lead back to the fight, with no other page left open.
        Assert.Equal(UIType.None, UI.Dialog.CurrentDialog);
    }
}
