/*
 * Covers how a hero of a new kind reaches the player, by a summons paid in soul stones or as a
 * reward, and when it is presented as new.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class SummonTests : SignedInTest
{
    const int Newcomer = 8042;

    [Fact]
    public void A_summons_is_paid_once_and_marks_only_the_first_of_a_kind_as_new()
    {
        var field = Client.Hero.GetHeroField(Newcomer)!;
        var stones = field.SoulStone!.NowAmount;
        Assert.True(field.NotifyMark);
        Client.Hero.CallHeroByField(Newcomer, null);
        // Sent before the first call is answered; it must neither cost stones nor bring a second
        // hero.
        Client.Hero.CallHeroByField(Newcomer, null);
        Serve();
        Assert.Single(Client.Me.GetMyHerosBy(Newcomer));
        Assert.Equal(stones - field.SoulStoneCost, field.SoulStone.NowAmount);
        Assert.False(field.NotifyMark);
        Assert.True(Client.Hero.IsShowNewHero(Newcomer));

        Client.Hero.SetNewHeroRead(Newcomer, false);
        Client.Me.AddHero(new(Newcomer * 1000 + 2, 1, 0, 1, 0, 0, 0, 1, null));
        Assert.False(Client.Hero.IsShowNewHero(Newcomer));
    }

    [Fact]
    public void A_hero_that_the_server_pays_in_soul_stones_is_still_presented()
    {
        List<string> shown = [];
        Client.EventMgr.OnGetNewHero = (hero, stones) => shown.Add($"{hero.ID} {stones?.Amount}");
        List<RewardItemInfo> lines = [new(Newcomer, 1), new(Newcomer, 1)];
        // Two rewards are owed but one hero comes: the first line presents the hero, the second 50
        // stones, and 170 is the amount held afterwards.
        Client.Bag.ApplyItemAmount(JArray.Parse("""[[8042, 2, 170, [{"ID": 8042001, "Rank": 5, "Rating": 0, "Level": 1, "Equip": []}]]]"""), lines);
        lines.ForEach(line => line.OnUIGet());

        Assert.Equal(["8042 ", "8042 50"], shown);
        Assert.Equal(170, Assert.Single(Client.Me.GetMyHerosBy(Newcomer)).NowSoulStone);
    }
}
