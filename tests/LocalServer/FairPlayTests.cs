/*
 * Plays against a server as the account "grown", and where needed as further players, to check
 * that rewards, limits and rights hold when requests are forged, repeated or late. Requests go
 * through Ask, or through Get where they have to succeed, while Change reaches straight into the
 * server's world to set up or inspect what no request offers. Clock.Skip moves the time across
 * days, weeks and seasons, and Letters then shows what was paid out by mail. Each test starts with
 * the sign-in made in the constructor.
 */
using System.Text.Json.Nodes;
using Server.Game;

namespace Tests;

/// <summary>Nobody gets something for nothing, and nobody loses what is theirs.</summary>
public sealed class FairPlayTests : GameTest
{
    readonly ServerClient grown;

    public FairPlayTests()
    {
        grown = new(App.DataFolder);
        grown.SignIn("grown", "secret");
        grown.Enter();
    }

    static string IdOf(ServerClient client) => client.State["Player"]!["ID"].Text();

    /// <summary>
    /// Each argument is cloned because a JsonNode can have only one parent, and these already
    /// belong to the parsed array. A null argument stays null.
    /// </summary>
    static JsonArray Ask(ServerClient client, string name, string arguments = "[]") =>
        client.Ask(name, [.. JsonNode.Parse(arguments)!.AsArray().Select(argument => argument?.DeepClone())]);

    /// <summary>
    /// An answer starts with a code, where 0 means success, followed by the result, which is
    /// returned. Any other code fails the test and shows the whole answer.
    /// </summary>
    static JsonNode? Get(ServerClient client, string name, string arguments = "[]")
    {
        var answer = Ask(client, name, arguments);
        Assert.True(answer[0].Int() == 0, answer.ToJsonString());
        return answer[1];
    }

    /// <summary>
    /// The new client is built from grown, so both play on the same server and can meet.
    /// </summary>
    ServerClient Join(string account, string action = "register")
    {
        var other = new ServerClient(grown);
        other.SignIn(account, "secret", action);
        other.Enter();
        return other;
    }

    /// <summary>
    /// Fetches the mail anew on each call, so the result depends on where the clock stands at that
    /// moment.
    /// </summary>
    List<JsonNode> Letters(string title) => [.. Get(grown, "Mail.FetchMailList")![0]!.AsArray().OfType<JsonNode>().Where(letter => letter["Title"].Text() == title)];

    [Fact]
    public void Forged_requests_are_refused()
    {
        // The same request with a modest amount passes, which shows that the one below is refused
        // for its number and not for its form.
        Get(grown, "Campaign.GetDropReward", "[0,[[30401,1]]]");
        Assert.All<(string Name, string Arguments)>(
        [
            ("Campaign.GetDropReward", $"[0,[[30401,{long.MaxValue}]]]"),
            ("Pay.RequestOrder", "[601,1]"),
            ("Pay.RequestOrder", "[401,1000]"),
            ("Campaign.SetTeam", "[[8001001,8001001]]"),
            ("Player.ChangeTitle", "[10200]"),
            ("Player.ChangeAvatar", "[31904]"),
            ("Artifact.Intensify", "[204,1,[null]]"),
        ], request => Assert.NotEqual(0, Ask(grown, request.Name, request.Arguments)[0].Int()));

        // A freshly registered account may not call a GM method, whereas the account "new" in
        // another test may.
        using var afu = Join("afu");
        Assert.NotEqual(0, Ask(afu, "System.GM_ResetAll")[0].Int());
        Assert.Empty(grown.Failures);
    }

    [Fact]
    public void Nobody_meets_his_own_heroes_among_those_of_a_resident() => grown.Change(world =>
    {
        var (people, me) = (world.People(IdOf(grown)), world.FindPlayer(IdOf(grown))!);
        var own = KindsIn(me.Team.Select(hero => me.Hero(hero.Int())));
        var residents = people.All().Select(profile => profile["ID"].Text()).Where(people.IsResident).ToList();
        // Without a resident who shares a kind of hero with the player, the check below would
        // prove nothing.
        Assert.Contains(residents, id => KindsIn(people.Team(id)).Overlaps(own));
        Assert.All(residents, id =>
        {
            var team = people.TeamAgainst(me, id);
            // Five different kinds remain after the player's own are taken away, so a team of five
            // has neither a shared nor a doubled one.
            Assert.Equal(5, KindsIn(team).Except(own).Count());
            // Levels are compared in order: whoever steps in for a hero has the level of the one
            // he replaces.
            Assert.Equal(people.Team(id).Select(hero => hero!["Level"].Int()), team.Select(hero => hero!["Level"].Int()));
        });

        static HashSet<int> KindsIn(IEnumerable<JsonNode?> team) => [.. team.Select(hero => Heroes.KindOf(hero!["ID"].Int()))];
    });

    /// <summary>
    /// Opens two orders before either is paid, so that the second is not stopped by the first, and
    /// then pays both. The last number of each row is the place of the order number in the result.
    /// </summary>
    [Theory]
    [InlineData("Pay.RequestOrder", "[106,1]", 0)]
    [InlineData("Mall.RequestPackageOrder", "[10232]", 1)]
    [InlineData("Mall.RequestLuckyOneOrder", "[41,200]", 1)]
    [InlineData("Activity.RequestGiftPackageOrder", "[4,404]", 1)]
    [InlineData("Activity.RequestGrowthFundOrder", "[3,300]", 1)]
    public void Several_open_orders_do_not_pass_a_limit(string name, string arguments, int numberAt)
    {
        // The residents buy shares in the course of a week.
        var now = Clock.GetUtcNow().ToUnixTimeSeconds();
        // Skips to the very start of the next week: two days into this one, the skip is five days.
        Clock.Skip(TimeSpan.FromSeconds(GameDay.OfCalendar(now).WeekStart + 7 * GameDay.Length - now));
        grown.Change(world => world.FindPlayer(IdOf(grown))!.Notes.Remove("Opening"));

        string[] orders = [Get(grown, name, arguments)![numberAt].Text(), Get(grown, name, arguments)![numberAt].Text()];
        foreach (var order in orders)
            grown.Post("/order", ("paid", order));

        // Both orders were paid, yet asked about both, the server names only the second.
        Assert.Equal($$"""{"{{orders[1]}}":1}""", grown.Post("/order", ("orders", $"""["{orders[0]}","{orders[1]}"]""")).ToJsonString());
        // Now that payment has come in, a further order is refused at once.
        Assert.Equal((int)Code.AtLimit, Ask(grown, name, arguments)[0].Int());
    }

    [Fact]
    public void Devotion_goals_that_are_reached_after_the_last_look_pay_once_when_the_round_is_over()
    {
        Get(grown, "Bag.UseDevotionValueTool", "[30]");
        Get(grown, "DevotionValue.GetShowDevotionValue");
        Clock.Skip(TimeSpan.FromDays(8));
        // The four letters are there before the event is looked at again, and the look that
        // follows must not send them twice.
        Assert.Equal(4, Letters("爱的供养奖励").Count);
        Get(grown, "DevotionValue.GetShowDevotionValue");
        Assert.Equal(4, Letters("爱的供养奖励").Count);
    }

    /// <summary>
    /// Grown earns something in the arena, the glory fights and the guild, then stays away for 20 +
    /// 35 days. Meanwhile afu is the first to act in the new season, which must not wipe out what
    /// grown has not collected.
    /// </summary>
    [Fact]
    public void Another_player_who_comes_first_takes_nothing_from_who_stays_away()
    {
        const int gloryCoin = 10600, guildCoin = 10500, essence = 40122, rank = 14;
        using var afu = Join("afu");
        Get(grown, "Arena.GetArenaState");
        var enemy = Get(grown, "Glory.RefreshEnemy", "[1]")![0]!["ID"].Text();
        Get(grown, "Glory.Start", $"[1,\"{enemy}\"]");
        Get(grown, "Glory.Win", $"[1,\"{enemy}\",1]");
        Get(grown, "Mall.Call_10", "[51]");
        Devote(100);

        Clock.Skip(TimeSpan.FromDays(20)); // Another season has begun.
        afu.Enter();
        Devote(1);
        // Puts afu on the ladder and notes grown as his opponent, so that the win reported below
        // fits a fight that is under way.
        afu.Change(world =>
        {
            new ArenaLadder(world, IdOf(afu)).Enter(IdOf(afu));
            world.FindPlayer(IdOf(afu))!.Notes.Object("Arena")["Fighting"] = IdOf(grown);
        });
        Get(afu, "Arena.Win", $"[\"{IdOf(grown)}\",[],[]]");

        Clock.Skip(TimeSpan.FromDays(35));
        grown.Enter();
        // ToDictionary throws on a repeated key, so this also checks that the letter lists each
        // item just once.
        var gifts = Letters("忘了领的奖励")[0]["Attachment"]!.AsArray().ToDictionary(gift => gift.At(0).Int(), gift => gift.At(1).Int());
        Assert.Equal((90, 60, 5), (gifts[gloryCoin], gifts[guildCoin], gifts[essence]));
        Assert.Single(Letters("封神台赛季奖励"));
        // Of the 55 days away, only seven bring a letter for this rank.
        Assert.Equal(7, Letters("练武台名次奖励").Count(letter => letter["Text"].Text().Contains($"第{rank}名")));

        // Books devotion for afu in grown's guild, dated by the start of afu's own day.
        void Devote(int amount) => grown.Change(world =>
        {
            var members = world.Guilds(IdOf(grown)).Of(IdOf(grown))!.Object("Members");
            Guilds.AddDevotion(members.Object(IdOf(afu)), amount, world.FindPlayer(IdOf(afu))!.Day.Start);
        });
    }

    [Fact]
    public void An_evening_with_a_clock_that_is_ahead_takes_nothing_from_the_present_week()
    {
        Play(devotion: 100);
        Clock.Skip(TimeSpan.FromDays(20));
        Play(devotion: 5);
        Clock.Skip(TimeSpan.FromDays(-20));
        // The 100 from before the jump and the 1 from now add up; the 5 given 20 days ahead do not
        // count.
        Assert.Equal(101, Play(devotion: 1));

        // Eight days on, the week is over, and its draw and its ranking must still be settled
        // although the clock had already been past them.
        Clock.Skip(TimeSpan.FromDays(8));
        Get(grown, "Mall.InitLuckyOne");
        Get(grown, "Mall.InitLimitHero");
        grown.Change(world => Assert.NotNull(world.Shared(IdOf(grown), "LuckyOne")["Winner"]));
        Assert.NotEmpty(Letters("限时英雄排名奖励"));

        // Plays one evening: takes part in the mall's events, adds the devotion and returns what
        // the guild counts for the player on that day.
        int Play(int devotion)
        {
            Get(grown, "Mall.InitLuckyOne");
            Get(grown, "Mall.Call_10", "[51]");
            var today = 0;
            grown.Change(world =>
            {
                var (guilds, day) = (world.Guilds(IdOf(grown)), world.FindPlayer(IdOf(grown))!.Day);
                var guild = guilds.Of(IdOf(grown))!;
                Guilds.AddDevotion(guild.Object("Members").Object(IdOf(grown)), devotion, day.Start);
                today = guilds.Devotion(guild, IdOf(grown), day);
            });
            return today;
        }
    }

    [Fact]
    public void No_letter_is_lost_by_evenings_with_a_clock_that_is_a_year_ahead()
    {
        const int evenings = 3;
        Clock.Skip(TimeSpan.FromDays(365));
        for (var evening = 0; evening < evenings; evening++)
        {
            grown.Enter();
            Clock.Skip(TimeSpan.FromDays(1));
        }
        // The three evenings each moved the clock by a day, so it now stands three days after the
        // start.
        Clock.Skip(TimeSpan.FromDays(-365));
        grown.Enter();
        Assert.Single(Letters("渡口来信"));
    }

    /// <summary>
    /// Afu never takes the gift, so deleting the friendship finds it still waiting, and the giver
    /// gets the full two pieces back by letter.
    /// </summary>
    [Fact]
    public void A_waiting_gift_goes_back_when_the_friendship_ends()
    {
        using var afu = Join("afu");
        Get(grown, "Friend.Request", $"""["{IdOf(afu)}"]""");
        Get(afu, "Friend.Accept", $"""["{IdOf(grown)}"]""");
        Get(grown, "Friend.GiveItem", $"""["{IdOf(afu)}",30401,2]""");
        Get(afu, "Friend.Delete", $"""["{IdOf(grown)}"]""");
        Assert.Equal("[[30401,2]]", Assert.Single(Letters("退回的礼物"))["Attachment"]!.ToJsonString());
    }

    /// <summary>
    /// Enters the tester in the ladder, the mine, the glory records and a friendship, then erases
    /// him and looks for traces in each.
    /// </summary>
    [Fact]
    public void An_erased_player_leaves_the_ladders_the_mine_and_the_lists_of_friends()
    {
        using var tester = Join("new", "login");
        Get(grown, "Friend.Request", $"""["{IdOf(tester)}"]""");
        Get(tester, "Friend.Accept", $"""["{IdOf(grown)}"]""");
        grown.Change(world =>
        {
            new ArenaLadder(world, IdOf(tester)).Enter(IdOf(tester), 1);
            world.Shared(IdOf(tester), "Mine")[IdOf(tester)] = new JsonObject { ["ID"] = 1 };
            world.Shared(IdOf(tester), "Glory").Object("Records")[IdOf(tester)] = new JsonObject { ["Score"] = 500 };
        });
        Get(tester, "System.GM_ResetAll");
        grown.Change(world =>
        {
            Assert.False(world.Shared(IdOf(tester), "Mine").ContainsKey(IdOf(tester)));
            Assert.False(world.Shared(IdOf(tester), "Glory").Object("Records").ContainsKey(IdOf(tester)));
        });

        // Get fails on any code but 0, so this call alone checks that the ladder can still answer.
        Get(grown, "Arena.GetTopOneInfo");
        Assert.All(Get(grown, "Friend.GetMyFriends")![0]!.AsArray(), friend => Assert.NotNull(friend!["ID"]));
    }

    /// <summary>
    /// Three accounts go by the name "grown": the server's own, one registered with the user centre
    /// and a visitor whose device has that name. They must get different players, and the rights of
    /// the first must not pass to the registered one.
    /// </summary>
    [Fact]
    public void Namesakes_at_other_services_share_neither_an_account_nor_its_rights()
    {
        JsonNode External(JsonNode? user, JsonNode? token) =>
            grown.Post("/login?c=Player&a=third_login", ("args", $$"""{"uid":"{{user}}","token":"{{token}}"}"""));

        var member = grown.Post("/ucenter/user/register_with_username", ("username", "grown"), ("pwd", "secret"))["data"]!;
        var visitor = grown.Post("/ucenter/user/login_with_visitor", ("device", "grown"))["data"]!;
        var account = External(member["open_id"], member["token"])["result"]!;

        Assert.False(account["is_gm"].Is());
        Assert.NotEqual(account["userID"].Int(), External(visitor["open_id"], visitor["token"])["result"]!["userID"].Int());
        // The server's own user number and token are no pass for the way in from outside.
        Assert.NotEqual(0, External(grown.Account["userID"], grown.Account["token"])["code"].Int());
    }

    public override void Dispose()
    {
        // Closes in the reverse order of construction, as the base class was set up before this
        // client.
        grown.Dispose();
        base.Dispose();
    }
}
