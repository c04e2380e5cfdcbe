/*
 * Covers what a chest costs to open early, how its contents are sorted, and how a chest field
 * reacts to repeated or late requests. Calls on the field only queue requests; their callbacks
 * have run once Serve returns, so results are read after it.
 */
using GameClient;

namespace Tests;

public sealed class ChestTests : SignedInTest
{
    /// <summary>
    /// The price is one for each hour begun: 21599 seconds are just under six hours and still cost
    /// 6, a single second costs 1.
    /// </summary>
    [Theory]
    [InlineData(43200, 12)]
    [InlineData(21600, 6)]
    [InlineData(21599, 6)]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void The_price_of_opening_shrinks_with_the_time_left(int left, int price) =>
        Assert.Equal(price, Client.Chest.GetChest(4)!.GetOpenNowCost(left));

    [Fact]
    public void Contents_list_heroes_then_equipment_then_the_rest_by_grade()
    {
        var lists = Client.Chest.GetChest(3)!.GetDisplayItemList();
        Assert.Equal(8031, Assert.Single(lists[0]).ID);
        Assert.Equal(920414, Assert.Single(lists[1]).ID);
        Assert.Equal([5, 4, 3, 3, 3, 2], lists[2].Select(item => item.Grade));
    }

    [Fact]
    public void A_chest_opens_once_and_early_only_for_keys()
    {
        var field = Client.Chest[2]!;
        var other = TaskChecker.CreateChecker("ChestIDOpen", "1", 5, NormalTaskStat.Create());
        var own = TaskChecker.CreateChecker("ChestIDOpen", "2", 5, NormalTaskStat.Create());
        other.Enabled = own.Enabled = true;
        var keys = Client.Chest.GetChest(1)!.Currency.NowAmount;
        List<bool> outcomes = [];
        field.PutIn(1, outcomes.Add);
        field.PutIn(2, outcomes.Add);
        Serve();
        field.Open((success, _, _) => outcomes.Add(success));
        // Open is refused because the chest's time is not up. The first OpenNow pays 2 keys, and
        // the second finds nothing left to open.
        field.OpenNow((success, _, _) => outcomes.Add(success));
        field.OpenNow((success, _, _) => outcomes.Add(success));
        Serve();

        Assert.Equal([true, false, false, true, false], outcomes);
        Assert.Equal(keys - 2, Client.Chest.GetChest(1)!.Currency.NowAmount);
        // PutIn was given 1, yet the counter that moves is the one created with "2".
        Assert.Equal((0, 1), (other.TaskProgress, own.TaskProgress));
    }

    [Fact]
    public void A_late_answer_pays_and_rewards_even_if_the_field_is_known_to_be_empty()
    {
        var field = Client.Chest[2]!;
        var keys = Client.Chest.GetChest(1)!.Currency.NowAmount;
        var rewarded = 0;
        field.PutIn(1, null);
        Serve();
        field.OpenNow((_, rewards, _) => rewarded = rewards.Count);
        // Empties the client's field while the answer is still on its way, so payment and rewards
        // can't depend on what the field holds.
        field.InitInfo(new());
        Serve();
        Assert.Equal((keys - 2, true), (Client.Chest.GetChest(1)!.Currency.NowAmount, rewarded > 0));
    }
}
