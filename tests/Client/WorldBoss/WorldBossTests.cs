/*
 * Drives the weekly world boss from a signed-in client against the test server: opening hours,
 * damage, floors, revival, rewards, boards, chat, team order and places. The fight tests move the
 * shared clock, sign in, enter and start through StartFight, then report damage with BattleOver.
 * Requests are answered when Serve runs, which Accepts does for the calls it wraps. Results are
 * read from the client's field, from the boards or from letters on the server.
 */
using Game;
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class WorldBossTests : SignedInTest
{
    const int Hour = 3600;
    const int Day = 24 * Hour;
    const int Week = 7 * Day;

    static ModWorldBoss Boss => Client.WorldBoss;
    /// <summary>
    /// The indexer takes the field's ID, not a position; field 3 is open on the third day of the
    /// week from 10 to 22 o'clock.
    /// </summary>
    static WorldBossInfo Wednesday => Boss[3]!;

    /// <summary>
    /// Moves forward only: from day 3 to day 2 it skips (2 - 3 + 7) % 7 = 6 days. A target just
    /// behind the present therefore costs almost a whole week.
    /// </summary>
    void SkipTo(int secondsOfWeek) => Clock.Skip(TimeSpan.FromSeconds((secondsOfWeek - Client.System.TicksSiceWeek + Week) % Week));

    bool Accepts(Action<Action<bool>> request)
    {
        // Stays false if no answer arrives, so a false result means refused or unanswered.
        var accepted = false;
        request(success => accepted = success);
        Serve();
        return accepted;
    }

    WorldBossInfo StartFight()
    {
        // Eleven o'clock is one hour after the opening, which leaves eleven hours for the fight.
        SkipTo(2 * Day + 11 * Hour);
        SignIn();
        Assert.True(Accepts(Wednesday.Enter));
        Assert.True(Accepts(Wednesday.Start));
        return Wednesday;
    }

    /// <summary>
    /// Opening is inclusive and closing exclusive: at 22 o'clock sharp the next field is already
    /// current, 12 hours ahead. After the seventh day the search wraps round to field 1.
    /// </summary>
    [Theory]
    [InlineData(2 * Day + 10 * Hour - 1, 3, false, 1, 0)]
    [InlineData(2 * Day + 10 * Hour, 3, true, 0, 12 * Hour)]
    [InlineData(2 * Day + 22 * Hour, 4, false, 12 * Hour, 0)]
    [InlineData(6 * Day + 22 * Hour, 1, false, 12 * Hour, 0)]
    public void The_current_field_is_the_open_one_or_the_next(int now, int id, bool isOpen, int beforeOpen, int beforeClose)
    {
        SkipTo(now);
        var field = Boss.GetCurrentField()!;
        Assert.Equal((id, isOpen, beforeOpen, beforeClose), (field.ID, field.IsOpening, field.TimeBeforeOpen, field.TimeBeforeClose));
    }

    /// <summary>
    /// Each 400,000 damage adds a floor to the first: 2,000,000 / 400,000 + 1 = 6. The level starts
    /// at 40, is 41 on floor 6 and stands at just 100 on floor 2,500,001.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 40)]
    [InlineData(400_000, 2, 40)]
    [InlineData(2_000_000, 6, 41)]
    [InlineData(1_000_000_000_000, 2_500_001, 100)]
    public void Damage_raises_the_floor_and_the_level(long damage, int floor, int level)
    {
        Wednesday.TotalDamage = damage;
        Assert.Equal((floor, level), (Wednesday.Floor, Wednesday.CurrentBossLevel));
    }

    [Fact]
    public void Each_colour_of_the_life_bar_has_a_scene_in_which_the_boss_holds_a_pole_and_everybody_has_a_place()
    {
        var colors = Resources.Load<SceneObject>("UI/Dialog/WorldBoss/WorldBossPlayBoard")!.Get<GameUI.WorldBossPlayBoard>()!.bossHpColor;
        var court = Resources.Load<SceneObject>("scenes/WorldBossBell")!;
        // Inactive scenes must be included, since the number found has to equal the number of life
        // bar colours.
        var scenes = court.GetAllBelow<BossScene>(hidden: true);
        Assert.Equal(colors.Length, scenes.Count());
        Assert.All(scenes, scene => Assert.Equal("pole", Engine.Look.Find("xieshen")!.With(scene.Wears).Hold));
        var stage = court.GetBelow<Game.Stage>(hidden: true)!;
        Assert.Equal((5, 3, 5), (stage.Ours.Count, stage.Guests.Count, stage.Seats.Count));
    }

    /// <summary>
    /// A band's Ranking is its last place, inclusive: 2 falls into the band up to 3, and 10 still
    /// into the one up to 10. Rank 0 and ranks beyond the last band earn nothing.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(2, 3)]
    [InlineData(10, 10)]
    [InlineData(1001, null)]
    public void A_place_earns_the_first_band_that_reaches_it(int ranking, int? band)
    {
        Wednesday.Ranking = ranking;
        Assert.Equal(band, Wednesday.GetNowReward()?.Ranking);
    }

    [Fact]
    public void Damage_beyond_32_bits_counts_once_and_reaches_every_board()
    {
        const long damage = 5_000_000_000;
        var field = StartFight();
        Assert.True(Accepts(done => field.BattleOver(damage, done)));
        // The same fight reported again is accepted but not added: MyDamage stays at 5,000,000,000
        // instead of doubling.
        Assert.True(Accepts(done => field.BattleOver(damage, done)));
        Assert.True(Accepts(field.UpdateLeader));
        Assert.True(Accepts(field.UpdateLeaderDamage));
        List<IPlayerLeader>? rows = null;
        Client.Leaderboard.GetWorldBossLeaderBoard((_, _, _, board) => rows = board);
        Serve();

        Assert.Equal((damage, damage, 1), (field.MyDamage, field.Leader[0].TotalDamage, field.Ranking));
        Assert.Equal("总伤害：5,000,000,000", rows![0].RankingText);
    }

    [Fact]
    public void A_fallen_team_waits_or_pays_and_a_refused_start_spends_nothing()
    {
        var field = StartFight();
        var buff = Boss.GetBuffList()[0];
        // A chosen buff is what a successful Start spends, so it shows whether a refused one took
        // anything.
        Boss.ChooseBossBuffs.Add(buff.ID, buff);
        var held = buff.NowAmount;
        var gems = Client.Me.Gem.Amount;
        // Refused because the team has not fallen yet; the BattleOver that follows brings it down
        // and starts the wait.
        Assert.False(Accepts(field.GemRevive));
        Assert.True(Accepts(done => field.BattleOver(100, done)));

        Assert.False(Accepts(field.Start));
        Assert.Equal((held, false), (buff.NowAmount, buff.IsActive));

        Assert.True(Accepts(field.GemRevive));
        Assert.True(Accepts(field.Start));
        Assert.Equal((held - 1, true), (buff.NowAmount, buff.IsActive));
        // The first revival cost 10 gems, and the next one is already priced at 15.
        Assert.Equal((gems - 10, 15), (Client.Me.Gem.Amount, field.GemReviveCost));
    }

    [Fact]
    public void A_fall_by_a_clock_that_was_hours_ahead_keeps_nobody_waiting()
    {
        var field = StartFight();
        // The fall is recorded at 19 o'clock, still within opening hours. With the clock set back,
        // that time lies eight hours in the future, yet the wait must not exceed the usual
        // TeamReviveCD.
        Clock.Skip(TimeSpan.FromHours(8));
        Assert.True(Accepts(done => field.BattleOver(100, done)));
        Clock.Skip(TimeSpan.FromHours(-8));
        Client.System.SyncTime(null);
        Serve();
        Assert.InRange(field.TeamReviveCD, 1, Boss.TeamReviveCD);
        SignIn();
        Assert.True(Accepts(field.Enter));
        Assert.Equal(0, field.TeamReviveCD);
        Assert.True(Accepts(field.Start));
    }

    [Fact]
    public void The_reward_comes_once_after_the_close_and_counts_the_last_damage()
    {
        var field = StartFight();
        Assert.Empty(RewardLetters());
        SkipTo((int)field.CloseTime + 2);
        // A fight begun in time may report after the close and still counts for the ranking, while
        // a new Start is refused.
        Assert.True(Accepts(done => field.BattleOver(900_000_000, done)));
        Assert.False(Accepts(field.Start));
        // Builds the attachment in the order the letter uses, ranking rewards first and shared
        // rewards after them, each as [id,amount]. GetAmount takes the field, so this has to
        // follow the last damage.
        var expected = field.GetNowReward()!.Rewards.Select(reward => $"[{reward.Data.ID},{reward.GetAmount(field)}]")
            .Concat(field.Data.ShareReward.Rewards.Select(reward => $"[{reward.Data.ID},{reward.Amount}]"))
            .ToList();
        Assert.Equal(1, field.Ranking);

        Clock.Skip(TimeSpan.FromDays(1));
        SignIn();
        Assert.Equal($"[{string.Join(',', expected)}]", Assert.Single(RewardLetters()));
    }

    [Fact]
    public void A_fight_ends_even_after_its_week()
    {
        var field = StartFight();
        // Wednesday plus five days is Monday of the next week: the report is accepted, but adds
        // nothing to the new week's damage.
        Clock.Skip(TimeSpan.FromDays(5));
        Assert.True(Accepts(done => field.BattleOver(100, done)));
        Assert.Equal(0, field.MyDamage);
    }

    /// <summary>
    /// The times count from midnight of the boss's day: 25 hours is one o'clock the next morning,
    /// still open, and one second past five is too late.
    /// </summary>
    [Theory]
    [InlineData(22 * Hour + 1, true)]
    [InlineData(25 * Hour, true)]
    [InlineData(29 * Hour + 1, false)]
    public void Its_chests_and_boards_stay_until_the_days_end(int later, bool open)
    {
        var field = StartFight();
        Assert.True(Accepts(done => field.BattleOver(1_000_000_000, done)));
        SkipTo(2 * Day + later);
        SignIn();
        // Fetches the total before CheckState judges the chest by it.
        Assert.True(Accepts(Boss.GetTodaysField()!.GetTotalDamage));
        var chest = GameUI.WorldBossShareReward.FloorTasks()[0];
        chest.CheckState();
        Assert.Equal(open, chest.CanGetReward);
        Assert.Equal(open, Accepts(done => chest.GetReward((success, _) => done(success))));
        List<IPlayerLeader>? rows = null;
        Client.Leaderboard.GetWorldBossLeaderBoard((_, _, _, board) => rows = board);
        Serve();
        Assert.Equal(open, rows!.Exists(row => row.Player.IsMe));
    }

    [Fact]
    public void The_letter_comes_by_itself_after_the_close()
    {
        var field = StartFight();
        Assert.True(Accepts(done => field.BattleOver(900_000_000, done)));
        Client.Mailbox.CheckNewMail(null);
        Serve();
        // Taken after an explicit check, so that letters already waiting are not mistaken for the
        // reward.
        var unread = Client.Mailbox.NewMailCount;
        SkipTo((int)field.CloseTime + 90);
        // No mail check is called from here on; passing time and two rounds of serving must bring
        // the letter in.
        Seconds(5);
        Serve();
        Seconds(5);
        Serve();
        Assert.Equal(unread + 1, Client.Mailbox.NewMailCount);
    }

    List<string> RewardLetters()
    {
        List<string> gifts = [];
        // Letters are picked by their exact title. If it changed, the list would be empty, and the
        // check for no letter before the close would pass without proving anything.
        OnServer(player => gifts.AddRange(
            from letter in Server.Game.Letters.All(player)
            where (string)letter.Value!["Title"]! == "讨伐太古邪神的奖励"
            select letter.Value!["Attachment"]!.ToJsonString()));
        return gifts;
    }

    [Fact]
    public void The_chat_keeps_thirty_messages_and_drops_those_of_a_deleted_player()
    {
        var chat = Client.Chat.WorldBossChat;
        // The loop runs to the limit inclusive and so sends 31 messages, 0 to 30; the oldest, 0,
        // must give way.
        for (var i = 0; i <= WorldBossChat.MSG_LIMIT; i++)
            chat.OnMsg(JArray.Parse($"""[null, "{i}", {i}]"""));
        Assert.Equal(("1", "30"), (chat.MsgList.First!.Value.Msg, chat.GetLatestMsg(1)[0].Msg));
        chat.OnDeleteByID([Client.Me.PlayerID]);
        Assert.Empty(chat.MsgList);
    }

    [Fact]
    public void A_script_sends_no_empty_message()
    {
        new SceneObject("chat").Add<GameUI.WorldBossChat>().SendMsg(new(), null);
        // Serve returns what was sent, so an empty result shows that no request left the client.
        Assert.Empty(Serve());
    }

    [Fact]
    public void The_team_is_sorted_within_its_groups_and_only_while_it_arranges_itself()
    {
        SignIn();
        var heroes = Client.Me.GetMyHeros();
        // Sorted by rising BattlePoint, so fighters[^1] is the strongest and fighters[0] the
        // weakest.
        var fighters = heroes.Where(hero => hero.Data.Data.Career.ID == 1).OrderBy(hero => hero.BattlePoint).ToList();
        var others = heroes.FindAll(hero => hero.Data.Data.Career.ID > 1);
        List<HeroInfo?> picked = [others[0], fighters[0], fighters[^1], others[1], fighters[1]];
        var placed = new WorldBossTeamInfo { AutoArrange = false };
        placed.SetHeros(picked);
        placed.SortHeros();
        Assert.Equal(picked, placed.Heros);

        var team = new WorldBossTeamInfo();
        team.SetHeros(picked);
        team.SortHeros();
        // The first three heroes and the last two form separate groups. Within each, career 1
        // comes first, the stronger fighter ahead, and no hero changes group.
        Assert.Equal([[fighters[^1], fighters[0], others[0]], [fighters[1], others[1]]], team.HeroGroups);
    }

    [Fact]
    public void A_released_place_is_the_next_one_handed_out()
    {
        var places = new SceneObject("Players").Add<WorldBossPlayerSpawns>();
        places.MineSpawnTran = new SceneObject("Mine").Place;
        places.spawns = [.. Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}").Place)];
        // One frame runs after the fields are set, so the component starts with its places known.
        GameLoop.RunFrame(.1f);
        var first = places.GetNextPosition(false)!;
        var second = places.GetNextPosition(false)!;

        // The player's own place must not join the free ones, or it would be handed to somebody
        // else below.
        places.ReleasePosition(places.MineSpawnTran);
        places.ReleasePosition(first);

        Assert.Same(first, places.GetNextPosition(false));
        Assert.DoesNotContain(places.GetNextPosition(false), (Place?[])[first, second, null]);
        // With first and second taken, one more place is handed out and then null, so three of the
        // four spawns serve at a time.
        Assert.Null(places.GetNextPosition(false));
    }
}
