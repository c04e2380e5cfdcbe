/*
 * Covers mine slots: their yield, robbing, occupying, collecting, and what happens when a holding
 * ends, is raided or was begun by a wrong clock. Page loads the slots of a tier, and tests also
 * call it to renew Mine.MyMine before reading it. Accepts sends raw requests, so the server's own
 * rules are tested, while Succeeds runs any request and returns its result. OnWorld changes the
 * stored holdings directly to set up times that would take hours to reach. The account starts with
 * a slot of its own, which several tests abandon first.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class MineTests : SignedInTest
{
    static ModMine Mine => Client.Mine;
    static long Now => Client.System.NowTimeStamp;

    List<MineInfo> Page(int tier = 4)
    {
        List<MineInfo> page = [];
        Mine.InitInfo(tier, 1, (_, slots) => page = slots);
        Serve();
        return page;
    }

    bool Succeeds(Action<Action<bool>> request)
    {
        var success = false;
        request(result => success = result);
        Serve();
        return success;
    }

    /// <summary>Sends a request without the client's own checks.</summary>
    bool Accepts(string action, JArray? arguments) => Succeeds(done => Client.DataPack.Request("Mine", action, arguments, null, done));

    /// <summary>
    /// The yield is 30 a whole minute, counted from the last collection up to the end, if there is
    /// one: 4000 seconds ago to 3940 seconds ago is one minute. Each rob takes a fifth of the rest,
    /// rounded down. With 1020 and two robs, 204 and 163 are lost, 367 together; a third would get
    /// a fifth of 653, which is 130.
    /// </summary>
    [Theory]
    [InlineData(125, 0, 0, 0, 60, 0, 12)]
    [InlineData(125, 25, 0, 0, 0, 0, 0)]
    [InlineData(4000, 0, 3940, 0, 30, 0, 6)]
    [InlineData(2050, 0, 0, 2, 1020, 367, 130)]
    public void The_yield_grows_by_whole_minutes_and_each_rob_takes_a_share_of_the_rest(
        int started, int collected, int ended, int robs, int yield, int loss, int profit)
    {
        var slot = MineInfo.From(new JObject
        {
            ["ID"] = 1101, ["StartTime"] = Ago(started), ["LastRewardTime"] = Ago(collected), ["EndTime"] = Ago(ended), ["RobCount"] = robs,
        });
        Assert.Equal((yield, loss, profit), (slot.NowResourceCount[0].Amount, slot.ExpectNowLoss[0].Amount, slot.ExpectRobProfit[0].Amount));

        // Zero stays zero, the mark for a time that isn't set, instead of becoming the present.
        static long Ago(int seconds) => seconds == 0 ? 0 : Now - seconds;
    }

    [Fact]
    public void A_rob_pays_once_and_only_after_its_start()
    {
        // Puts a holding of another owner into the slot, with its end an hour ahead so that it is
        // still held when the rob comes.
        OnWorld(world => world.Shared(Client.Me.PlayerID, "Mine")["1_22"] = new System.Text.Json.Nodes.JsonObject
        {
            ["ID"] = 4501, ["MineID"] = 4, ["StartTime"] = Now - 3630, ["EndTime"] = Now + 3600,
        });
        var coins = Client.Me.MineCoin.Amount;
        Assert.False(Accepts("Win", [4501, 3]));
        Assert.True(Accepts("Start", [4501, false]));
        Assert.False(Accepts("Start", [4501, false]));
        // The fight was started with false, so a win may only be reported with 3; the refused 2
        // leaves the fight open for the next line.
        Assert.False(Accepts("Win", [4501, 2]));
        Assert.True(Accepts("Win", [4501, 3]));
        Assert.False(Accepts("Win", [4501, 3]));
        SignIn();
        Assert.Equal(coins + 24, Client.Me.MineCoin.Amount);
    }

    [Fact]
    public void A_player_holds_one_slot_and_only_in_their_tier()
    {
        Page();
        // The account still holds its first slot here; the same request succeeds once that slot is
        // abandoned.
        Assert.False(Accepts("Start", [4504, true]));
        Assert.True(Succeeds(Mine.MyMine!.Abandon));
        Assert.False(Accepts("Start", [1504, true]));
        // Occupying needs an accepted Start for that slot, and there hasn't been one yet.
        Assert.False(Accepts("Occupy", [4504]));
        Assert.True(Accepts("Start", [4504, true]));
        Assert.True(Accepts("Occupy", [4504]));
        Page();
        Assert.Equal(4504, Mine.MyMine!.ID);
        Assert.False(Accepts("UseProtect", [4504, -1]));
        Assert.False(Accepts("UseProtect", [4504, 4]));
    }

    [Fact]
    public void A_fight_wins_the_slot_also_when_its_holding_ended_before_the_start()
    {
        Assert.True(Succeeds(Mine.MyMine!.Abandon));
        Assert.True(Accepts("Start", [4504, true]));
        // Here the slot is taken by a won fight instead of the Occupy request, and it must end up
        // held all the same.
        Assert.True(Accepts("Win", [4504, (int)MineOperationType.Occupy]));
        Page();
        Assert.Equal(4504, Mine.MyMine!.ID);
    }

    [Fact]
    public void An_ended_holding_frees_its_slot_and_lights_the_mark_until_it_is_collected()
    {
        OnWorld(world =>
        {
            var holding = world.Shared(Client.Me.PlayerID, "Mine")[Client.Me.PlayerID]!;
            holding["EndTime"] = Now - 600;
        });
        // The mark is lit before any page is loaded, so it doesn't depend on looking at the slots.
        Assert.True(Mine.NotifyMark.IsNotify);
        Assert.DoesNotContain(Page(), slot => slot.IsMyMine);
        Assert.True(Succeeds(done => Mine.GetOccupyReward((success, _, _, _) => done(success))));
        Assert.Null(Mine.MyMine);
        Assert.False(Mine.NotifyMark.IsNotify);
        // Once collected, the holding is gone and a second request finds nothing to pay.
        Assert.False(Accepts("GetOccupyReward", null));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(8)]
    public void Holdings_that_began_by_a_clock_that_was_hours_ahead_begin_now(int hours)
    {
        Assert.True(Succeeds(Mine.MyMine!.Abandon));
        Clock.Skip(TimeSpan.FromHours(hours));
        Page();
        Assert.True(Accepts("Start", [4101, true]));
        Assert.True(Accepts("Win", [4101, (int)MineOperationType.Occupy]));
        // The holding now starts hours in the future by the corrected clock. It must be moved to
        // begin now, with OwnTime 0 and its full length ahead, not wait for the clock to catch up.
        Clock.Skip(TimeSpan.FromHours(-hours));
        SignIn();
        var page = Page();
        Assert.Equal(4101, Assert.Single(page, slot => slot.IsMyMine).ID);
        Assert.Equal((0, Mine.MyMine!.Data.OwnTime), (Mine.MyMine.OwnTime, Mine.MyMine.EndTime - Now));
        Assert.All(page.Where(slot => slot is { IsOccupied: true, IsMyMine: false }), slot => Assert.InRange(slot.OwnTime, 1, slot.Data.OwnTime));
    }

    [Fact]
    public void A_neglected_slot_falls_to_a_resident_and_its_yield_can_still_be_collected()
    {
        var slot = Mine.MyMine!.ID;
        // Only a raider of the slot's tier takes it, and chance chooses the raider.
        for (var raids = 0; raids < 20 && Page().Exists(shown => shown.IsMyMine); raids++)
            OnWorld(world =>
            {
                // No power to resist, a raid that is already due, and an end an hour away, so that
                // the slot can only be lost to a raider and not by running out.
                world.FindPlayer(Client.Me.PlayerID)!.Notes["MinePower"] = 0;
                var holding = world.Shared(Client.Me.PlayerID, "Mine")[Client.Me.PlayerID]!;
                holding["NextRaid"] = Now - 60;
                holding["EndTime"] = Now + 3600;
            });
        Assert.True(Mine.NotifyMark.IsNotify);
        Assert.True(Page().Find(shown => shown.ID == slot) is { IsOccupied: true, IsMyMine: false });
        Assert.True(Succeeds(done => Mine.GetOccupyReward((success, _, _, _) => done(success))));
    }

    [Fact]
    public void The_condition_counts_only_won_fights_of_its_kind()
    {
        var robs = TaskChecker.CreateChecker("MineAttack", "3", 5, NormalTaskStat.Create());
        robs.Enabled = true;
        // Of the three events only this one is both won and an Attack; the other two each miss one
        // condition.
        Client.EventMgr.SendEvent(EventEnum.Game_Mine_End, true, MineOperationType.Attack);
        Client.EventMgr.SendEvent(EventEnum.Game_Mine_End, false, MineOperationType.Attack);
        Client.EventMgr.SendEvent(EventEnum.Game_Mine_End, true, MineOperationType.Occupy);
        Assert.Equal(1, robs.TaskProgress);
    }
}
