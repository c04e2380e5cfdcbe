/*
 * Checks that GameReward adds up gold, experience and drops, groups equal drops into one line with
 * an amount, and can be copied and reset.
 */
using GameClient;

namespace Tests;

public class GameRewardTests
{
    [Fact]
    public void Drops_are_counted_by_item()
    {
        ItemData peach = new() { ID = 7 }, jade = new() { ID = 5 };
        var kill = new GameReward { GoldReward = 10, PlayerExp = 2, HeroExp = 3, DroppedItems = [jade, peach, jade] };
        var total = new GameReward(kill);
        total.Add(new() { GoldReward = 1, DroppedItems = [jade] });
        total.Add(new());

        Assert.Equal((11, 2, 3, 4), (total.GoldReward, total.PlayerExp, total.HeroExp, total.DroppedCount));
        // Jade (5) drops twice in kill and once more in the added reward, peach (7) once.
        Assert.Equal([(5, 3), (7, 1)], total.GetDroppedItemsList().Select(line => (line.Data.ID, line.Amount)));
        // Adding to the copy must not lengthen the drop list of the reward it was copied from.
        Assert.Equal(3, kill.DroppedCount);
        total.Reset();
        Assert.Equal((0, 0, 0, 0), (total.GoldReward, total.PlayerExp, total.HeroExp, total.DroppedCount));
    }
}
