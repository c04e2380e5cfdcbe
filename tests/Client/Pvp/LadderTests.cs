/*
 * Checks the arena, glory and conquest ladders: how places and scores map to rewards, who is
 * offered as an opponent, and what the server accepts. Ask sends a raw request and reports the
 * verdict, which lets a test try what the client's own screens would not send. Refresh calls only
 * take effect after Serve. Clock.Skip followed by SignIn plays the passing of days, and SignIn
 * alone shows what the server has kept.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class LadderTests : SignedInTest
{
    static ModArena Arena => Client.Arena;
    static ModGlory Glory => Client.Glory;
    static ModConquest Conquest => Client.Conquest;

    /// <summary>Returns whether the server has accepted the request.</summary>
    bool Ask(string module, string action, JArray arguments)
    {
        var accepted = false;
        Client.DataPack.Request(module, action, arguments, null, success => accepted = success, silent: true);
        Serve();
        return accepted;
    }

    /// <summary>
    /// A band is named by its last place, which still belongs to it: 7 and 10 both fall into band
    /// 10, with band 3 as the next goal. First place has nothing higher, and 20000 lies beyond the
    /// last band, so only the goal 10000 remains.
    /// </summary>
    [Theory]
    [InlineData(1, 1, null)]
    [InlineData(7, 10, 3)]
    [InlineData(10, 10, 3)]
    [InlineData(20000, null, 10000)]
    public void A_place_falls_into_the_first_band_that_reaches_it(int ranking, int? now, int? higher)
    {
        Arena.Ranking = ranking;
        Assert.Equal((now, higher), (Arena.GetNowArenaReward()?.Ranking, Arena.GetHigherArenaReward()?.Ranking));
    }

    /// <summary>
    /// The third number is what is missing to the next grade. At 199 one point is missing to 200;
    /// at 200 grade 2 begins and 300 are missing, so the next starts at 500. The top grade misses
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 200)]
    [InlineData(199, 1, 1)]
    [InlineData(200, 2, 300)]
    [InlineData(9000, 8, 0)]
    public void A_score_belongs_to_the_last_grade_that_it_has_reached(int score, int grade, int missing)
    {
        // The argument stores the score before GetGrade runs, and the outcome is read from the
        // properties.
        Glory.GetGrade(Glory.Score = score);
        Assert.Equal((grade, missing), (Glory.Grade, Glory.ScoreTip));
    }

    [Fact]
    public void An_answer_that_the_board_has_awaited_calls_off_no_search_for_an_opponent()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        GloryBoard.Show();
        Serve();
        GloryRuleDialog.Show();
        UI.Dialog.CloseUI();
        GloryBoard.instance!.BtnEnterGlory();
        Assert.True(GloryBoard.instance.prepareDialog.Active);
        // The request for the state is still under way when the search begins, and its answer
        // arrives only here. The dialog must outlive that late answer.
        Assert.Contains("Glory.GetState ", Serve());
        Assert.True(GloryBoard.instance.prepareDialog.Active);
    }

    [Fact]
    public void The_campaigns_team_defends_a_newcomer_to_the_arena()
    {
        // Storing an empty team makes the player a newcomer, which the power of 0 confirms after
        // the login. Only RefreshInfo then brings in the campaign's team.
        Assert.True(Ask("Arena", "SetTeam", [new JArray(), 0]));
        SignIn();
        Arena.RefreshDefenceTeam(null);
        Serve();
        Assert.Equal(0, Arena.GetDefenceBattlePower());
        Arena.RefreshInfo(null);
        Serve();
        Assert.Equal(Client.Campaign.Team.GetIDList(), Arena.DefenceTeam!.GetIDList());
    }

    /// <summary>
    /// Every night brings one letter, but a long absence pays for seven at most: 20 nights give 7.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 4)]
    [InlineData(20, 7)]
    public void Each_night_away_pays_for_the_place_in_the_arena(int nights, int letters)
    {
        Arena.RefreshInfo(null);
        Serve();
        // One day passes before the letters are first counted, so whatever the first night brings
        // is already in the count and only the nights under test make the difference.
        Clock.Skip(TimeSpan.FromDays(1));
        SignIn();
        var before = Rewards();
        Clock.Skip(TimeSpan.FromDays(nights));
        SignIn();
        Assert.Equal(letters, Rewards() - before);

        int Rewards()
        {
            Client.Mailbox.FetchMailList(null);
            Serve();
            return Client.Mailbox.GetMailList().Count(mail => mail.Title == "练武台名次奖励");
        }
    }

    [Fact]
    public void The_arena_offers_the_next_above_one_from_further_up_and_one_from_below()
    {
        Arena.RefreshInfo(null);
        // Opponents are drawn by chance, so the rule is checked over ten draws.
        for (var draw = 0; draw < 10; draw++)
        {
            Arena.RefreshEnemy(null);
            Serve();
            // A smaller number is a better place. For a player at 50 the comparison is with 49: an
            // enemy at 30 gives -1, the one at 49 gives 0, and one at 60 gives 1.
            Assert.Equal([-1, 0, 1], Arena.EnemyPlayers!.Select(enemy => enemy.Ranking.CompareTo(Arena.Ranking - 1)));
        }
    }

    [Fact]
    public void No_place_of_the_arena_is_much_harder_to_take_than_the_one_below()
    {
        List<ArenaEnemy> rows = [];
        Arena.GetLeaderBoard((_, found, _) => rows = found!);
        Serve();
        // The player's own row is left out, because his strength does not follow the curve of the
        // others.
        var powers = rows.Where(row => row.PlayerID != Client.Me.PlayerID).Select(row => (double)row.DefencePower).ToList();
        // Each power is divided by the next one down: 1300 above 1000 gives 1.3 and passes, 1400
        // would not. A ratio below 1 would mean that a lower place is stronger.
        Assert.All(powers.Zip(powers.Skip(1)), step => Assert.InRange(step.First / step.Second, 1, 1.35));
    }

    [Fact]
    public void An_arena_win_counts_only_for_a_started_fight_and_only_once()
    {
        Arena.RefreshInfo(null);
        Serve();
        // The enemy is kept from before the win, as his old place is the one the player must hold
        // afterwards.
        var enemy = Arena.EnemyPlayers![0];
        Assert.False(Win());
        Assert.False(Ask("Arena", "Start", [Client.Me.PlayerID]));
        Assert.True(Ask("Arena", "Start", [enemy.PlayerID]));
        Assert.True(Win());
        Assert.False(Win());

        Arena.RefreshInfo(null);
        Serve();
        Assert.Equal((enemy.Ranking, 1), (Arena.Ranking, Arena.TodayPlayedTimes));

        bool Win() => Ask("Arena", "Win", [enemy.PlayerID, new JArray(), new JArray()]);
    }

    [Fact]
    public void After_fights_by_a_clock_that_was_hours_ahead_the_cooldown_is_short_and_each_fight_keeps_its_log()
    {
        OnServer(player => player.Profile["VipLevel"] = 1);
        Arena.RefreshInfo(null);
        Serve();
        // The fights are logged 8 hours and 10 or 20 minutes from the start. Turning the clock
        // back leaves it at 20 minutes, so both lie in the future, and a plain difference would
        // give a cooldown of hours and negative ages.
        Clock.Skip(TimeSpan.FromHours(8));
        for (var fight = 0; fight < 2; fight++)
        {
            Clock.Skip(TimeSpan.FromMinutes(10));
            var enemy = Arena.EnemyPlayers![0].PlayerID;
            Assert.True(Ask("Arena", "Start", [enemy]));
            Assert.True(Ask("Arena", "Fail", [enemy, new JArray(), new JArray()]));
        }
        Clock.Skip(TimeSpan.FromHours(-8));
        SignIn();
        Arena.RefreshInfo(null);
        Serve();
        Assert.InRange(Arena.PlayCDTime, 1, Arena.PlayInterval);

        List<ArenaBattleLog> logs = [];
        Arena.GetBattleLog((_, found) => logs = found!);
        Serve();
        // Logs are told apart by their time, so two fights must not share one.
        Assert.Equal(logs.Count, logs.DistinctBy(log => log.Time).Count());
        Assert.All(logs, log => Assert.InRange(log.TimeBefore, 0, int.MaxValue));
    }

    [Fact]
    public void The_server_refuses_what_is_not_earned()
    {
        Assert.False(Ask("Arena", "BuyTicket", []));
        Assert.False(Ask("Arena", "Worship", [Client.Me.PlayerID]));
        Assert.False(Ask("Player", "TitleRob", [(int)TitleRobType.Arena, 1]));
        Assert.False(Ask("Glory", "GetReward", [1, 1]));
        // The same reward is granted once and then refused, which shows that the server remembers
        // it. The other requests ask for things not yet reached.
        Assert.True(Ask("Glory", "GetReward", [1, 0]));
        Assert.False(Ask("Glory", "GetReward", [1, 0]));
        Assert.False(Ask("Conquest", "GetReward", [4]));
        Assert.False(Ask("Conquest", "GetReward", [5]));
        Assert.False(Ask("Conquest", "GetNextConquest", [5]));
    }

    [Fact]
    public void Fallen_heroes_leave_the_conquest_team_and_stay_out_after_a_new_login()
    {
        const int fallen = 8001001, alive = 8036001;
        Assert.True(Ask("Conquest", "Start", [5, new JArray { fallen, alive }]));
        // Each pair gives a hero and the share of life lost: 1 is a fallen hero, while .999 is
        // still alive. The last array holds the same for the enemies.
        Assert.True(Ask("Conquest", "Fail", [5, new JArray { new JArray { fallen, 1 }, new JArray { alive, .999 } }, new JArray { 1, .25 }]));
        SignIn();
        Conquest.RefreshInfo(null);
        Serve();

        // Both heroes are asked for, yet the fallen one must be dropped and the rest of the five
        // places stay null.
        Conquest.Team.LoadHero(new List<int?> { fallen, alive });
        Assert.Equal([alive, null, null, null, null], Conquest.GetBattleTeam().GetIDList());
        Assert.Equal([1, .25f, 0, 0, 0], Conquest.GetConquest()!.EnemyPlayer!.Damage);
        Assert.False(Ask("Conquest", "Start", [5, new JArray { fallen }]));
    }

    [Fact]
    public void The_glory_ranking_does_not_outlast_the_login()
    {
        Glory.GetLeaderBoard(null);
        Serve();
        // Without a ranking other than 0 first, the check after the login would prove nothing.
        Assert.NotEqual(0, Glory.Ranking);
        SignIn();
        Assert.Equal(0, Glory.Ranking);
    }
}
