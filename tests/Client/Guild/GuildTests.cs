/*
 * Plays guild life through the client: duties, join requests, devotion, salary, chat and log
 * texts. Run sends one command and returns the state that its callback reported, and ChangeGuild
 * edits the server's guild beforehand. Some tests set the client's own fields, such as MyDuty or
 * TodayGetGuildReward, to something untrue, so that the request passes the client's checks and the
 * server has to judge for itself. Answer stands in for the server with a reply written by hand.
 */
using System.Text.Json.Nodes;
using GameClient;
using ZorvPlugin.Data.Json;
using static GameClient.GuildOperationState;

namespace Tests;

public sealed class GuildTests : SignedInTest
{
    const int Stones = 30300;

    static GuildInfo Guild => Client.Me.Guild!;

    GuildOperationState Run(Action<Action<GuildOperationState>> command)
    {
        // None stays when no callback comes, so a lost answer cannot pass for OK.
        var result = None;
        command(state => result = state);
        Serve();
        return result;
    }

    void ChangeGuild(Action<JsonObject> change) => OnWorld(world => change(world.Guilds(Client.Me.PlayerID).Of(Client.Me.PlayerID)!));

    List<GuildRequestJoin> LoadRequests()
    {
        Guild.GetRequestJoinList(null);
        Serve();
        return Guild.RequsetList;
    }

    /// <summary>
    /// The expected states stand in the order promote, demote, hand over, expel. An elder may expel
    /// a member but can do nothing to another elder, and a member cannot be demoted further.
    /// </summary>
    [Theory]
    [InlineData(GuildDuty.Master, GuildDuty.Member, OK, NoLowerDuty, OK, OK)]
    [InlineData(GuildDuty.Master, GuildDuty.Elder, RequireHigherDuty, OK, OK, OK)]
    [InlineData(GuildDuty.TempMaster, GuildDuty.Elder, RequireHigherDuty, OK, RequireHigherDuty, OK)]
    [InlineData(GuildDuty.Elder, GuildDuty.Member, RequireHigherDuty, NoLowerDuty, RequireHigherDuty, OK)]
    [InlineData(GuildDuty.Elder, GuildDuty.Elder, RequireHigherDuty, RequireHigherDuty, RequireHigherDuty, RequireHigherDuty)]
    [InlineData(GuildDuty.Elder, GuildDuty.Master, NoHigherDuty, RequireHigherDuty, RequireHigherDuty, RequireHigherDuty)]
    public void Duties_decide_who_may_promote_demote_hand_over_and_expel(GuildDuty mine, GuildDuty theirs, params GuildOperationState[] expected)
    {
        var member = Guild.GetMember("1_5")!;
        Guild.MyDuty = mine;
        member.Duty = theirs;
        Assert.Equal(expected, [member.CanSetHigherDuty(), member.CanSetLowerDuty(), member.CanSetAsMaster(), member.CanKickout()]);
        Assert.Equal(ThisIsMe, Guild.MyPlayer!.CanKickout());
    }

    [Fact]
    public void The_checker_skips_malformed_pairs_and_stops_at_the_first_failure()
    {
        // The list is read in pairs of a state and its arguments. "text" is no state, 1 is no
        // argument list, and the last state has no partner; these must be passed over and not
        // reported.
        Assert.Equal(OK, ModGuild.CheckOperationState([NetError, null, "text", null, AlreadyInGuild, 1, MasterIsActive, null, AlreadyInGuild]));
        Assert.Equal(RequireLevel, ModGuild.CheckOperationState([RequireLevel, new object[] { 99 }, AlreadyInGuild, null]));
    }

    [Fact]
    public void The_server_checks_duties_itself()
    {
        Assert.Equal(NetError, Run(done => Guild.GetMember("1_5")!.ChangeDuty(GuildDuty.Master, done)));
        Assert.Equal(OK, Run(Guild.GetMember("1_1")!.SetAsMaster));
        // The player has just given the lead away, so the server no longer knows him as master,
        // while the client is told that he still is.
        Guild.MyDuty = GuildDuty.Master;
        Assert.Equal(NetError, Run(Guild.GetMember("1_2")!.Kickout));
        Assert.Equal(NetError, Run(Guild.GetMember("1_5")!.SetHigherDuty));
        Assert.Equal(NetError, Run(done => Guild.ChangeInvition("来", done)));
        Guild.MyDuty = GuildDuty.Elder;
        Assert.Equal(NetError, Run(Guild.ApplytoMaster));
    }

    [Fact]
    public void A_failed_acceptance_leaves_the_request_open()
    {
        var request = LoadRequests()[0];
        request.Accept(state => Assert.Equal(NetError, state));
        Answer("[4801,[1,'','']]");
        // A failed acceptance must keep the request in the list, so that the next attempt can
        // still succeed. Once it is dealt with, refusing it gives RequestIsDealt.
        Assert.False(request.IsDealt);
        Assert.Contains(request, Guild.RequsetList);

        Assert.Equal(OK, Run(request.Accept));
        Assert.Equal(13, Guild.CurrentMembers);
        Assert.Equal(RequestIsDealt, Run(request.Refuce));
    }

    [Fact]
    public void Accepting_all_stops_at_the_member_limit()
    {
        ChangeGuild(guild =>
        {
            guild["Level"] = 1;
            guild["Members"]!.AsObject().Remove("1_11");
        });
        LoadRequests();
        // The answer is OK even though not all fit: one request stays in the list, and accepting
        // it by itself is refused.
        Assert.Equal(OK, Run(Guild.AcceptAllJoin));
        Assert.Equal(Guild.MembersLimit, Guild.CurrentMembers);
        Assert.Equal(NetError, Run(Assert.Single(Guild.RequsetList).Accept));
    }

    [Fact]
    public void An_invitation_brings_one_request_a_day()
    {
        ChangeGuild(guild =>
        {
            foreach (var resident in (int[])[9, 10, 11])
                guild["Members"]!.AsObject().Remove($"1_{resident}");
        });
        // The skips add up to 0, 1 and 25 hours. The second invitation brings nothing new, and the
        // third brings a fourth request.
        Assert.Equal([3, 3, 4], new[] { TimeSpan.Zero, TimeSpan.FromHours(1), TimeSpan.FromDays(1) }.Select(later =>
        {
            Clock.Skip(later);
            Client.Guild.SendGuildInvite(null);
            return LoadRequests().Count;
        }));
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(1, false)]
    public void Only_a_whole_group_is_devoted_and_it_can_raise_the_level(int amount, bool counts)
    {
        // Ten stones make a group: 50 coins, one devotion and enough Exp to lift the guild from
        // level 5 to 6. One stone makes none, and the three values stay as they were.
        ChangeGuild(guild => guild["Exp"] = 19_950);
        var coins = Client.Me.GuildCoin.Amount;
        Guild.Devote([new(Stones, amount)], success => Assert.Equal(counts, success));
        Serve();
        Assert.Equal(counts ? (6, 1, coins + 50) : (5, 0, coins), (Guild.Level.Level, Guild.TodayDevoteTimes, Client.Me.GuildCoin.Amount));
    }

    [Fact]
    public void The_salary_is_paid_once_a_day()
    {
        Assert.True(Client.Guild.DailyRewardMark);
        Assert.Equal(OK, Run(done => Guild.GetDailyReward((state, _) => done(state))));
        SignIn();
        Assert.False(Client.Guild.DailyRewardMark);
        // The client's memory of the salary is wiped so that it asks again; the refusal then comes
        // from the server.
        Guild.TodayGetGuildReward = false;
        Assert.Equal(NetError, Run(done => Guild.GetDailyReward((state, _) => done(state))));
    }

    [Fact]
    public void The_board_opens_also_where_guilds_have_no_campaign()
    {
        Client.Guild.Campaign.Tasks.Clear();
        Client.Login.InitLogin();
        GameUI.MainUI.Show();
        GameUI.GuildBoard.Show();
        Serve();
        var board = GameUI.UI.Dialog.GetBaseUI<GameUI.GuildBoard>(GameUI.UIType.Menu_Guild)!;
        Assert.Null(board.Object.GetBelow<GameUI.GuildCampaignPanel>());
    }

    [Fact]
    public void Late_answers_about_yesterday_leave_the_new_day_its_salary_and_devotions()
    {
        Guild.GetDailyReward(null);
        Guild.Devote([new(Stones, 10)], null);
        // Both requests leave before the day changes and are answered after CheckDaytime, in the
        // order they were sent. The answers must not mark the new day as paid or devoted.
        Clock.Skip(TimeSpan.FromDays(1));
        Client.System.CheckDaytime();
        Assert.StartsWith("Guild.GetDailyReward", Answer("[0,[[]]]"));
        Assert.StartsWith("Guild.Devote", Answer("[0,[5,15700,3050,[]]]"));
        Assert.Equal((false, 0), (Guild.TodayGetGuildReward, Guild.TodayDevoteTimes));
    }

    [Fact]
    public void Leaving_takes_the_red_dots_and_the_chat_of_the_guild_along()
    {
        Client.Chat.GuildChat.GetMsg(null);
        Run(Guild.GetMember("1_1")!.SetAsMaster);
        // The mark and the messages must exist first, or their absence after leaving would prove
        // nothing.
        Assert.True(Client.Guild.NewRequestMark);
        Assert.NotEmpty(Client.Chat.GuildChat.MsgList);

        Assert.Equal(OK, Run(Guild.Leave));
        Assert.False(Client.Guild.NotifyMark);
        Assert.Empty(Client.Chat.GuildChat.MsgList);
    }

    [Fact]
    public void Whoever_is_accepted_knows_the_guild_at_once()
    {
        Assert.Equal(OK, Run(Guild.GetMember("1_1")!.SetAsMaster));
        Assert.Equal(OK, Run(Guild.Leave));
        var strict = Search().First(guild => guild.JoinPolicy == GuildJoinPolicy.NeedAccept);
        Assert.Equal(OK, Run(strict.RequestJoin));
        // The minute gives the request time to be accepted, and the second search is what brings
        // the new guild to the client.
        Clock.Skip(TimeSpan.FromMinutes(1));
        Search();
        Assert.Equal((strict.ID, strict.Level.Level, GuildDuty.Member), (Guild.ID, Guild.Level.Level, Guild.MyDuty));

        List<GuildInfo> Search()
        {
            List<GuildInfo>? found = null;
            Client.Guild.FindGuildList((_, guilds) => found = guilds);
            Serve();
            return found!;
        }
    }

    [Fact]
    public void The_chat_keeps_thirty_messages_and_own_ones_light_no_dot()
    {
        var chat = Client.Chat.GuildChat;
        // Runs up to and including MSG_LIMIT, one message more than is kept, so "0" falls out and
        // "1" comes first.
        for (var i = 0; i <= GuildChat.MSG_LIMIT; i++)
            chat.OnMsg(JArray.Parse($"[null, \"{i}\"]"));
        Assert.Equal("1", chat.MsgList.First!.Value.Msg);
        Assert.False(chat.NotifyMark);
    }

    [Fact]
    public void Scripts_let_the_player_choose_an_icon_from_that_of_his_guild()
    {
        LuaApp.Ins.Init().DoString("GameUI.GuildIconDialog.Show(function(icon) chosen = icon end)", "test");
        GameUI.GuildIconDialog.instance!.BtnOK();
        Assert.Equal(Client.Icon[Guild.IconID].SpriteName, Client.Icon[Convert.ToInt32(LuaApp.Ins.Global!["chosen"])].SpriteName);
    }

    /// <summary>
    /// The colour tags are rewritten as brackets to keep the expected texts readable. Type 17
    /// yields an empty text.
    /// </summary>
    [Theory]
    [InlineData("""{"Type":6,"Player":"甲","Executor":"乙","Duty":5}""", "[甲] 的职位被 [乙] 调整为：[长老]。")]
    [InlineData("""{"Type":12,"Build":7,"Level":3}""", "太好了！等级已经提升到 [3] 级!")]
    [InlineData("""{"Type":17}""", "")]
    public void A_log_entry_colours_its_names(string json, string text) =>
        Assert.Equal(text, new GuildLog(JObject.Parse(json)).GetDescription("FF0000").Replace("<color=#FF0000>", "[").Replace("</color>", "]"));

    [Fact]
    public void Having_joined_counts_also_after_leaving_but_a_duty_does_not()
    {
        var joined = TaskChecker.CreateChecker("JoinGuild", "", 1, new DailyTaskStat());
        var position = TaskChecker.CreateChecker("GuildPosition", "", 5, null);
        Assert.Equal((1, 10), (joined.TaskProgress, position.TaskProgress));
        // Without a guild the joining still counts 1, whereas the duty's 10 falls to 0 because it
        // depends on the present guild.
        Client.Me.Guild = null;
        Assert.Equal((1, 0), (joined.TaskProgress, position.TaskProgress));
    }
}
