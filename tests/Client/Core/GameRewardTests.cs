/*
 * Checks that rewards add up, that equal items are counted together, and that a total made from a
 * reward leaves that reward unchanged.
 */
using GameClient;

namespace Tests;

public class GameRewardTests : SignedInTest
{
    [Fact]
    public void Drops_are_counted_by_item()
    {
        ItemData peach = Client.Item[10200]!, jade = Client.Item[10100]!;
        var kill = new GameReward { GoldReward = 10, PlayerExp = 2, HeroExp = 3, DroppedItems = [jade, peach, jade] };
        var total = new GameReward(kill);
        total.Add(new() { GoldReward = 1, DroppedItems = [jade] });
        // A reward with nothing set, not even a list of items, changes nothing.
        total.Add(new());

        Assert.Equal((11, 2, 3, 4), (total.GoldReward, total.PlayerExp, total.HeroExp, total.DroppedCount));
        Assert.Equal([(10100, 3), (10200, 1)], total.GetDroppedItemsList().Select(line => (line.Data.ID, line.Amount)));
        // Still 3 after a jade was added to the total, so the two do not share their list.
        Assert.Equal(3, kill.DroppedCount);
        total.Reset();
        Assert.Equal((0, 0, 0, 0), (total.GoldReward, total.PlayerExp, total.HeroExp, total.DroppedCount));
    }
}
