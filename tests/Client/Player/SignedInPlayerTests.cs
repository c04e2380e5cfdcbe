/*
 * Checks what the client knows and does about its own player: the state after login, name, title,
 * levels, paid gems, stamina, rewards and the leaderboard. OnServer changes the account on the
 * server, after which the client shows the changed state. Calls such as Rename or BuyStamina
 * either fail at once without a request or finish when Serve or Answer brings the reply. Their
 * callbacks fill results, and the listener set up in the constructor fills events, so tests can
 * check both the outcome and what was announced.
 */
using GameClient;
using Server.Game;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class SignedInPlayerTests : SignedInTest
{
    readonly List<string> events = [];
    readonly List<bool> results = [];

    /// <summary>
    /// Writes each event as its type followed by its arguments, such as "Player_LevelUp 62 63";
    /// tests compare these texts.
    /// </summary>
    public SignedInPlayerTests() =>
        Client.EventMgr.AddListener(EventEnum.AllEvent, (type, args) => events.Add($"{type} {string.Join(' ', args)}"));

    /// <summary>
    /// Looked up at each use, because signing in replaces the object; a copy kept from before shows
    /// the old state.
    /// </summary>
    static MeInfo Me => Client.Me;

    [Fact]
    public void The_state_of_the_server_is_there_after_the_login()
    {
        // Expected values are mostly read from the server's account, so other account data needs
        // no change here. The office levels, the stamp, the title and the guild below are fixed
        // and must match that data.
        Assert.Equal(
            ((string)Account.Profile["Nickname"]!, (int)Account.Profile["AvatarID"]!, (int)Account.Profile["FrameID"]!, (int)Account.Profile["Honour"]!, (int)Account.Profile["BattlePower"]!),
            (Me.Nickname, Me.AvatarID, Me.FrameID, Me.Honour, Me.TotalBattlePower));
        Assert.Equal((Account.Level, Account.Level, (int)Account.Profile["VipLevel"]!), (Me.Level.Level, Me.Level.NowLevel, Me.VIPLevel.Level));
        Assert.Equal(
            (Account.Amounts[ItemKind.Gem], Account.Amounts[ItemKind.ArenaCoin], Account.Amounts[ItemKind.CommonStone]),
            (Me.Gem.Amount, Me.ArenaCoin.Amount, Me.CommonSoulStone.Amount));
        Assert.Equal((Account.CardDays["MonthCard"], Account.CardDays["StaminaCard"], Account.CardDays["ExtremeCard"]), (Me.MonthCard.RemainDays, Me.StaminaCard.RemainDays, Me.ExtremeCard.RemainDays));
        Assert.Equal((Account.Gold, Account.Stamina, Account.AdventureValue), (Me.Gold.NowValue, Me.Stamina.NowValue, Me.AdventureValue.NowValue));
        Assert.Equal((5, 6, 2), (Client.Officer.NowOfficer!.Level, Client.Officer.NextOfficer!.Level, Client.Officer.NowStamp!.ID));
        Assert.Same(Client.Item[32105]!.Icon.Content, Me.Title);
        Assert.Equal("晓钟楼", Me.Guild?.Name);
        Assert.True(Me.IsMe);
        Assert.True(Client.FuncMgr.GetFunc("Arena")!.Unlocked);
    }

    [Fact]
    public void An_avatar_without_a_hero_leaves_the_lead_to_stand_for_the_player()
    {
        Me.AvatarID = Client.Hero[8001001]!.Data.Icon.Content.ID;
        Assert.Equal(8001001, Me.Figure?.ID);
        // This avatar belongs to no hero, so the figure falls back to DefaultRoleID.
        Me.AvatarID = 31801;
        Assert.Equal(Me.DefaultRoleID, Me.Figure?.ID);
    }

    [Theory]
    [InlineData(1002)]
    [InlineData(987654)] // A stage that the tables don't have.
    public void Gold_and_experience_grow_once_a_hero_is_chosen(int stage)
    {
        OnServer(player =>
        {
            player.State["Hero"] = new System.Text.Json.Nodes.JsonObject();
            player.State.Object("Campaign")["NowHook"] = stage;
        });
        // Without a hero nothing grows. Choosing the first one starts both rates, even on a stage
        // that is missing from the tables.
        Assert.Equal((0, 0), (Me.Gold.RestoreValue, Me.Level.RestoreValue));
        Client.Hero.FirstUnlock("听潮", null);
        Serve();
        Assert.True(Me.Gold.RestoreValue > 0 && Me.Level.RestoreValue > 0);

        Clock.Skip(TimeSpan.FromHours(1));
        // The client has worked out this hour's growth by itself. It is noted before signing in,
        // which brings the server's own figures to compare.
        var shown = (Me.Gold.NowValue, Me.Level.NowValue);
        SignIn();
        Assert.Equal(shown, (Me.Gold.NowValue, Me.Level.NowValue));
    }

    [Fact]
    public void A_new_state_takes_the_place_of_the_old_one()
    {
        var before = Me;
        SignIn();
        Assert.NotSame(before, Me);
        Assert.Equal((before.Level.NowLevel, before.Gem.Amount), (Me.Level.NowLevel, Me.Gem.Amount));
        // The gems of the player and those in the bag must be one object, or a change to one would
        // not show in the other.
        Assert.Same(Me.Gem, Client.Bag[Me.Gem.Data.ID]);
    }

    [Fact]
    public void Another_name_costs_gems_unless_there_was_none_yet()
    {
        var gems = Me.Gem.Amount;
        Assert.Equal(100, Me.RenameGemCost);
        Me.Rename("晓舟", results.Add);
        Serve();
        Assert.Equal(("晓舟", gems - 100), (Me.Nickname, Me.Gem.Amount));
        Assert.Equal("Player_ChangeName True", events[^1]);

        // One gem short of the price: the client refuses by itself, so the callback gets false and
        // no request goes out.
        Me.Gem.SetAmount(99, null);
        Me.Rename("阿福", results.Add);
        Assert.Empty(Serve());
        Assert.Equal([true, false], results);

        // With 99 gems left, CanRename can be true only because a first name is free.
        Me.Nickname = "";
        Assert.True(Me.CanRename);
        Assert.Equal("游客@" + Me.PlayerID, Me.GetNickName());
    }

    [Fact]
    public void Titles_are_put_on_taken_off_and_robbed()
    {
        Me.ChangeTitle(32101, null);
        Serve();
        Assert.Same(Client.Item[32101]!.Icon.Content, Me.Title);
        Assert.Contains(Client.Buff.MyBuffs, buff => buff.Data == Me.TitleBuff!.Data);
        var lent = Client.Buff.MyBuffs.Count;
        // Title 0 takes the title off, and its buff has to go with it: the list is one shorter
        // than before.
        Me.ChangeTitle(0, null);
        Serve();
        Assert.Null(Me.Title);
        Assert.Null(Me.TitleBuff);
        Assert.Equal(lent - 1, Client.Buff.MyBuffs.Count);
    }

    [Fact]
    public void The_gains_of_one_answer_are_announced_as_one()
    {
        var rises = new List<(int, int)>();
        Me.OnUpgrade += (old, now) => rises.Add((old.Level, now.Level));
        var exp = Client.Item.FindItemByType(ItemType.RewardPlayerExp)!.ID;
        long Exp(int level) => Me.Level.GetExpByLevel(level);
        // Each row carries a new total of experience and not a gain; several totals arrive as one
        // answer.
        void Gain(params long[] totals) => Client.Bag.ApplyItemAmount(JArray.From(totals, total => new JArray { exp, total, Client.System.NowTimeStamp }), null);

        Gain(Me.Level.NowValue + 1);
        Assert.Empty(rises);
        // Reaching the total of 62 completes that level and gives 63; the total of 64 and 5 more
        // give level 65 with 5 points. Player_LevelUp comes for each row, OnUpgrade once for the
        // whole answer, from 62 to 65.
        Gain(Exp(62), Exp(64) + 5);
        Assert.Equal([(62, 65)], rises);
        Assert.Equal(["Player_LevelUp 62 63", "Player_LevelUp 63 65"], events.Where(line => line.StartsWith("Player_LevelUp")));
        Assert.Equal((5, Exp(65) - Exp(64)), (Me.Level.NowLevelExp, Me.Level.NowLevelMaxExp));
        Me.AfterAddExp();
        Gain(long.MaxValue / 2);
        Assert.True(Me.Level.IsMaxExp);
    }

    [Fact]
    public void Levels_begin_where_the_one_before_is_complete()
    {
        var level = Me.Level;
        var top = level.MaxLevel;
        Assert.Equal(1, level.GetLevelByExp(0));
        // GetExpByLevel gives the total at which a level is complete: one point less still belongs
        // to level 1, and the exact total already to level 2.
        Assert.Equal(1, level.GetLevelByExp(level.GetExpByLevel(1) - 1));
        Assert.Equal(2, level.GetLevelByExp(level.GetExpByLevel(1)));
        Assert.Equal(top, level.GetLevelByExp(level.GetExpByLevel(top - 1)));
        level.SetLevel(1, 0);
        Assert.Equal((1, 0, level.GetExpByLevel(1)), (level.NowLevel, level.NowLevelExp, level.NowLevelMaxExp));
        Assert.Equal(0, (int)(PlayerLevel?)null);
        // Heroes may reach 10 even when the player is at 7; at 35 the limit is the player's own
        // level.
        Assert.Equal((10, 35), (new PlayerInfo { Level = new(7) }.MaxHeroLevel, new PlayerInfo { Level = new(35) }.MaxHeroLevel));
    }

    [Theory]
    [InlineData(1, 500, 300)]
    [InlineData(1, 20, 60)]
    [InlineData(0, 20, 20)]
    [InlineData(12, 999_999, 999_999)]
    public void Paid_gems_stay_within_their_level_but_for_the_highest(int level, int paid, int kept)
    {
        Me.VIPLevel.SetValue(level, paid);
        // Level 1 keeps paid gems between 60 and 300, so 500 becomes 300 and 20 becomes 60. Level
        // 12, the highest, has no upper limit.
        Assert.Equal((level, kept), (Me.VIPLevel.Level, Me.VIPLevel.PaidGem));
        // The account starts at VIP level 8, so the event comes for a fall as well as for a rise.
        Assert.Contains($"Player_VIPLevelUp 8 {level}", events);
    }

    [Fact]
    public void The_first_VIP_level_brings_its_buff_and_its_limits_at_once()
    {
        OnServer(player => (player.Profile["VipLevel"], player.Profile["VipPaidGem"]) = (0, 0));
        // Read after OnServer, so that it is the limit of VIP level 0.
        var limit = Me.AdventureValue.MaxValue;
        Me.VIPLevel.SetValue(1, 60);
        Assert.Contains("Buff.UpdateBuff [0]", Serve());
        Assert.True(Me.AdventureValue.MaxValue > limit);
    }

    [Fact]
    public void Stamina_that_was_full_grows_again_under_a_higher_limit()
    {
        OnServer(player =>
        {
            // Filled up under the old limit before the VIP level rises. The other way round,
            // stamina would be full under the new limit too and have no reason to grow.
            player.Stamina.Add(player.MaxStamina - player.Stamina.Value);
            player.Profile["VipLevel"] = player.VipLevel + 4;
        });
        OnServer(player => Assert.NotEqual(0, player.Stamina.Start));
    }

    [Fact]
    public void Stamina_and_adventure_value_can_be_bought_at_rising_prices()
    {
        var (gems, stamina, points) = (Me.Gem.Amount, Me.Stamina.NowValue, Me.AdventureValue.NowValue);
        var costs = new List<int>();
        for (var i = 0; i < 5; i++)
        {
            // Prices are noted before buying, since each purchase changes the next one. Stamina
            // costs 25, 25, 50, 50, 100 and adventure value 20, 40, 60, 80, 100, which makes 550
            // gems in all.
            costs.AddRange([Me.Stamina.BuyGemCost, Me.AdventureValue.BuyGemCost]);
            Me.Stamina.BuyStamina(null);
            Me.AdventureValue.BuyAdvValue(null);
            Serve();
        }
        Assert.Equal([25, 20, 25, 40, 50, 60, 50, 80, 100, 100], costs);
        Assert.Equal((gems - costs.Sum(), stamina + 5 * 60, points + 5 * 20), (Me.Gem.Amount, Me.Stamina.NowValue, Me.AdventureValue.NowValue));

        // The obstacles pile up, and each new one outranks those before: no gems, then no
        // purchases left today, then too much stamina. The last attempt fails without a request.
        Me.Gem.SetAmount(0, null);
        Assert.Equal((StaminaBuyState.NoGem, AdventureValueBuyState.NoGem), (Me.Stamina.GetBuyState(), Me.AdventureValue.GetBuyState()));
        Me.Stamina.TodayBuyTimes = Me.Stamina.BuyLimit;
        Assert.Equal(StaminaBuyState.NoRemainTimes, Me.Stamina.GetBuyState());
        Me.Stamina.SetValue(1000, 0);
        Assert.Equal(StaminaBuyState.ReachLimit, Me.Stamina.GetBuyState());
        Me.Stamina.BuyStamina(results.Add);
        Assert.Equal([false], results);
        Assert.Empty(Serve());
    }

    [Fact]
    public void The_levels_since_the_last_reward_pay_together()
    {
        Client.System.UseRewardCode("LAIHECHA", (_, _, _) => { });
        Serve();
        List<RewardItemInfo>? rewards = null;
        Me.GetLevelUpReward((success, any, _, _) => results.AddRange([success, any]));
        Serve();
        // The request succeeds, but there is no reward to hand out.
        Assert.Equal([true, false], results);

        Me.GetLevelUpReward((_, any, old, lines) => rewards = any && old == 61 ? lines : null);
        var gems = Me.Gem.Amount;
        // The reply lists the rewards and, apart from them, the new total of gems. The total is
        // taken as it stands; adding the 5 from the rewards as well would count them twice.
        Answer($"[0,[true,61,[[10200,5],[10100,7]],[[10200,{gems + 5}]]]]");
        Assert.Equal([(10200, 5), (10100, 7)], rewards!.Select(line => (line.Data.ID, line.Amount)));
        Assert.Equal(gems + 5, Me.Gem.Amount);
    }

    [Fact]
    public void The_time_without_the_player_is_counted()
    {
        Assert.Equal(0, Client.System.GetHookTime());
        Client.System.RecordHookTime();
        // Puts the client's time an hour ahead; the range below leaves 5 seconds for the time the
        // test itself takes.
        Client.System.timeOffset += 3600;
        Assert.InRange(Client.System.GetHookTime(), 3600, 3605);
    }

    [Fact]
    public void The_names_over_heads_tell_of_office_and_guild()
    {
        // After the first field come pairs of a player ID and the office shown above the name. The
        // last ID, 1002, has no office after it, so that player shows the bare name.
        Client.Network.NowServer!.Tag = $"晓钟|1001|巡夜人|{Me.PlayerID}|打更人|1002";
        Assert.Equal($"打更人\n<color=#00FF00><晓钟楼></color> <color=#00FF00>{Me.Guild!.GetDutyName(Me.PlayerID)}</color>\n听潮的晓舟", Me.GetHeadName());
        Assert.Equal("小满", new PlayerInfo { PlayerID = "1002", Nickname = "小满" }.GetHeadName());
        Assert.Equal("巡夜人\n小满", new PlayerInfo { PlayerID = "1001", Nickname = "小满" }.GetHeadName());
    }

    [Theory]
    [InlineData(true, 1, 0, true)]
    [InlineData(true, 1, 1, false)]
    [InlineData(true, 2, 0, false)]
    [InlineData(false, 1, 0, false)]
    public void Who_leads_a_board_is_told_of_the_title(bool me, int place, int held, bool told)
    {
        Client.Item[32003]!.SetAmount(held, null);
        var line = new PlayerLeaderInfo();
        line.InitInfo($$"""{"ID":"{{(me ? Me.PlayerID : "1_9")}}","Nickname":"","Level":62,"Exp":1234567,"Ranking":{{place}}}""");
        // The mark needs all three: the line is the player's own, it is in first place, and the
        // title item 32003 is not held yet.
        Assert.Equal((told, "侠士经验：1,234,567"), (line.TitleRobNotify.IsNotify, line.RankingText));
        // The input has no avatar, so 8001 is filled in; experience and rank are left out of the
        // text.
        Assert.Equal($$"""{"PlayerID":"{{line.PlayerID}}","AvatarID":8001,"Nickname":"","Level":62}""", line.ToJsonString());
    }
}
