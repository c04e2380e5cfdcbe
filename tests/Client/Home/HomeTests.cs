/*
 * Checks the player's home: its cleanliness, the tree, the tower with its chests, the pond, the
 * visits of friends and the notification dots. Friends() builds a home from JSON for rules that
 * only need calculation; the other tests use the account's own home. OnServer changes the stored
 * account, and the client is compared right afterwards without a further call. Clock.Skip moves
 * time on, but a dot is only worked out again by CheckNotify or by an answer from the server.
 */
using System.Text.Json.Nodes;
using GameClient;
using Server.Game;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class HomeTests : SignedInTest
{
    /// <summary>
    /// Collects the outcome of callbacks in the order in which they are called.
    /// </summary>
    readonly List<bool> results = [];

    static HomeInfo Own => Client.Me.Home!;
    /// <summary>
    /// The part of the daily store that counts today's waterings, written here directly to set up a
    /// state.
    /// </summary>
    static JObject Today => Client.System.DailyObject("Home");

    static HomeInfo Friends(JObject json)
    {
        json["Name"] = "枕云居";
        return new(json, "1_9");
    }

    /// <summary>
    /// The rows fit a loss of 5 for each whole 14400 seconds: 14399 is one short and costs nothing,
    /// 30000 holds two periods and gives 80 - 10 = 70, and a long absence stops at 0.
    /// </summary>
    [Theory]
    [InlineData(14399, 80)]
    [InlineData(30000, 70)]
    [InlineData(900000, 0)]
    public void Cleanliness_falls_with_each_whole_period(long elapsed, int expected) =>
        Assert.Equal(expected, Friends(new() { ["CleanValue"] = 80, ["LastUpdateTime"] = Client.System.NowTimeStamp - elapsed }).CleanValue);

    [Fact]
    public void A_chest_behind_a_gap_in_the_slots_is_shown()
    {
        // Only key 2 is present. The slot must take its id from the key and not from its position
        // among the chests.
        var slots = Friends(JObject.Parse("""{"AdmireStar":{"level":3,"Chest":{"2":{"ChestID":1}}}}""")).AdmireStar.HomeChestList;
        Assert.Equal([2], slots.Values.Where(slot => slot.HasChest).Select(slot => slot.ID));
    }

    /// <summary>
    /// The cooldown ends at exactly 1200 seconds. The daily maximum goes before it: with 9
    /// waterings and the last one just now, the state is still the maximum and no time may be left.
    /// </summary>
    [Theory]
    [InlineData(0, 0, FateTreeInfo.WaterState.Can)]
    [InlineData(2, 1190, FateTreeInfo.WaterState.CD)]
    [InlineData(2, 1200, FateTreeInfo.WaterState.Can)]
    [InlineData(5, 9999, FateTreeInfo.WaterState.MyWaterMax)]
    [InlineData(9, 0, FateTreeInfo.WaterState.MyWaterMax)]
    public void Watering_waits_for_its_cooldown_and_ends_with_the_last_price(int waterings, long since, FateTreeInfo.WaterState expected)
    {
        Today["WaterNum"] = waterings;
        Today["LastWaterTime"] = Client.System.NowTimeStamp - since;
        Assert.Equal(expected, Own.FateTreeInfo.NowWaterState);
        Assert.Equal(expected == FateTreeInfo.WaterState.CD, Own.FateTreeInfo.LeftCDTime > 0);
    }

    [Fact]
    public void A_sweep_that_cannot_be_paid_names_its_own_price()
    {
        // Start is set to now, so no gold has come in since the value of 0.
        OnServer(player => player.State.Object("Restore")["Gold"] = new JsonObject { ["Value"] = 0, ["Start"] = player.Now });
        Own.Family.SweepCount = 4;
        Assert.Equal("金币数量不足", Own.Family.GetTipByState(Own.Family.GetSweepState));
        // Five sweeps are more than allowed. The count is judged before the price, because the
        // gold is still missing here too.
        Own.Family.SweepCount = 5;
        Assert.Equal(OperateState.ByDoMax, Own.Family.GetSweepState);
    }

    [Fact]
    public void A_friends_visit_and_help_change_the_home_in_place()
    {
        var other = Another();
        var id = (string)other.State["Player"]!["ID"]!;
        // Writes the friendship straight into the other player's notes, so no friend request has
        // to be played through.
        other.Change(world => world.FindPlayer(id)!.Notes.Object("Friends")[Client.Me.PlayerID] = new JsonObject());
        var home = Own;
        var slot = home.AdmireStar.HomeChestList[1];
        var logs = home.Family.HomeLogs.Count;

        // Both deeds are repeated on purpose: a second visit adds no visitor, and the second help
        // adds no further 1800 seconds.
        other.Ask("Home.VisitFriend", Client.Me.PlayerID);
        other.Ask("Home.VisitFriend", Client.Me.PlayerID);
        other.Ask("Home.AccelerateFriend", Client.Me.PlayerID, 1);
        other.Ask("Home.AccelerateFriend", Client.Me.PlayerID, 1);
        Serve();
        // The home has to stay the same object, because screens and other holders of it would
        // otherwise show an old state.
        Assert.Same(home, Own);
        Assert.Equal((1800, 1, logs + 3), (slot.Accelerate, home.Family.VisitorCount, home.Family.HomeLogs.Count));

        // On the next day the count of visitors begins anew, so one visit gives 1 and not 2.
        Clock.Skip(TimeSpan.FromDays(1));
        other.Ask("Home.VisitFriend", Client.Me.PlayerID);
        SignIn();
        Assert.Equal(1, Own.Family.VisitorCount);
    }

    [Fact]
    public void The_log_names_a_friend_who_returns_a_visit()
    {
        Client.Friend.InitMyFriends(true, null);
        Serve();
        var friend = Client.Friend.GetFriendList().Find(friend => friend.HaveHome)!;
        Client.Home.VisitFriend(friend.PlayerID, null);
        Serve();
        Assert.Contains(friend.Nickname, Own.Family.HomeLogs[^1].GetDescription());
    }

    [Fact]
    public void Nothing_is_finished_before_its_time()
    {
        var grid = Own.PracticePond.PracticeGridInfo[1];
        // All three deeds come too early. Besides the three refusals, the level, the practising
        // hero and the chest must be as before.
        Own.Family.FinishUpgrade(results.Add);
        grid.PutOutHero(results.Add);
        Own.AdmireStar.OpenChest(1, (success, _, _) => results.Add(success));
        Serve();
        Assert.Equal([false, false, false], results);
        Assert.Equal((3, true, true), (Own.Family.Level, grid.HeroInfo!.isPractic, Own.AdmireStar.HomeChestList[1].HasChest));
    }

    [Fact]
    public void A_change_in_the_bag_leaves_the_dot_of_a_ready_chest_lit()
    {
        Own.ChangeName("观澜居", null);
        Serve();
        // Rules out an upgrade as the reason for the dot, so that it can only come from the ready
        // chest.
        Assert.NotEqual(UpgradeState.CanUpgrade, Own.AdmireStar.UpgradeState);
        Assert.True(Client.Home.AdmireNotifyMark.IsNotify);
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(0, true, true)]
    [InlineData(1, false, true)]
    public void A_chest_in_the_bag_calls_only_to_a_tower_that_is_built(int level, bool isReady, bool expected)
    {
        OnServer(player =>
        {
            var tower = player.State["Home"]!["AdmireStar"]!;
            tower["level"] = level;
            // StartTime 1 lies so far back that the chest is ready. At level 0 only such a chest
            // lights the slot; from level 1 on, a chest in the bag is enough.
            tower["Chest"] = isReady ? new JsonObject { ["0"] = new JsonObject { ["ChestID"] = 1, ["StartTime"] = 1 } } : [];
        });
        Client.Chest.GetChest(1)!.Item.SetAmount(1, null);
        var slot = Own.AdmireStar.HomeChestList[0];
        slot.Check();
        Assert.Equal(expected, slot.NotifyMark!.IsNotify);
    }

    [Fact]
    public void A_locked_place_in_the_pond_calls_only_while_its_price_is_held()
    {
        var place = Own.PracticePond.PracticeGridInfo[4];
        Assert.True(place.NotifyMark!.IsNotify);
        // Takes away the whole stock of what opening the place costs; the mark follows at the next
        // CheckNotify.
        place.GridData.OpenCost.Data.SetAmount(0, null);
        Client.CheckNotify();
        Assert.False(place.NotifyMark.IsNotify);
    }

    [Fact]
    public void A_new_home_calls_its_owner_to_build_and_then_to_use_what_is_built()
    {
        OnServer(player => player.State.Remove("Home"));
        Client.Home.CreateHome("观澜居", null);
        Serve();
        // The dots are lit three times over: first to build, then dark while the building runs,
        // and lit again once it is finished and can be used.
        Assert.True(Client.Home.PracticePondNotify.IsNotify && Client.Home.FateTreeNotify.IsNotify);

        BaseBuildingInfo[] built = [Own.PracticePond, Own.FateTreeInfo];
        foreach (var building in built)
            building.Upgrade(null);
        Serve();
        Assert.False(Client.Home.PracticePondNotify.IsNotify || Client.Home.FateTreeNotify.IsNotify);
        Clock.Skip(TimeSpan.FromHours(1));
        foreach (var building in built)
            building.FinishUpgrade(null);
        Serve();
        Assert.True(Client.Home.PracticePondNotify.IsNotify && Client.Home.FateTreeNotify.IsNotify);
    }

    [Fact]
    public void An_account_without_a_home_keeps_nothing_of_the_last_one()
    {
        OnServer(player => player.State.Remove("Home"));
        // The client's objects are static and outlive an account, so the information and the dot
        // of the last home have to be cleared explicitly.
        Assert.Equal((false, null, false), (Client.Home.IsOpen, Client.Home.Info, Client.Home.AdmireNotifyMark.IsNotify));
    }

    [Fact]
    public void Gold_that_comes_by_itself_lights_the_dot_of_what_can_be_built()
    {
        OnServer(player =>
        {
            player.State["Home"]!["AdmireStar"] = new JsonObject { ["level"] = 0 };
            // One gold less than 20,000, counted from now, is not enough to build. After a minute
            // the restored gold has made up for it without any request.
            player.State["Restore"]!["Gold"] = new JsonObject { ["Value"] = 19_999, ["Start"] = player.Now };
        });
        Assert.False(Client.Home.AdmireNotifyMark.IsNotify);
        Clock.Skip(TimeSpan.FromMinutes(1));
        Client.CheckNotify();
        Assert.True(Client.Home.AdmireNotifyMark.IsNotify);
    }
}
