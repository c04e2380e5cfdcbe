/*
 * Checks when a hero's spirit slots can be filled, first by the client's own rules and then by the
 * server's answer. The tests set the amount of stones held and read the slots' states or the
 * stones left.
 */
using GameClient;

namespace Tests;

public sealed class SpiritTests : SignedInTest
{
    [Fact]
    public void A_slot_asks_for_its_stones_then_for_its_level()
    {
        var hero = new HeroInfo(8001002, 1, 0, 2, 0, 0, 0, 1, null);
        var (first, second) = (hero.SpiritStones[0], hero.SpiritStones[1]);
        first.Slot.Data.SetAmount(first.Slot.Amount - 1, null);
        Assert.Equal((SpiritEquipState.NotHave, SpiritEquipState.NotHave), (first.GetEquipState(), second.GetEquipState()));
        // Both slots need the same stone, so one more changes both states, and the second now
        // lacks only the level.
        first.Slot.Data.ChangeAmount(1);
        Assert.Equal((SpiritEquipState.CanEquip, SpiritEquipState.RequireLevel), (first.GetEquipState(), second.GetEquipState()));

        hero.Rating.SetRating(hero.Rating.MaxRating);
        Assert.True(hero.EquitAllSpiritStones);
    }

    [Fact]
    public void One_key_inlay_offers_only_what_the_stones_pay_for()
    {
        var hero = Client.Me.GetMyHero(8008001)!;
        foreach (var stone in hero.SpiritStones)
            stone.Slot.Data.SetAmount(0, null);
        var slot = hero.SpiritStones[0].Slot;
        // Pays for two slots with one stone over, so a third must not be offered.
        slot.Data.SetAmount(2 * slot.Amount + 1, null);
        Assert.Equal([0, 1], hero.CanEquipSpiritStones.Select(stone => stone.Index));
    }

    [Fact]
    public void The_server_fills_a_slot_once()
    {
        var hero = Client.Me.GetMyHero(8008001)!;
        var stone = hero.SpiritStones[2];
        var held = stone.Slot.Data.NowAmount;
        var results = new List<bool>();
        hero.EquipSpirit([stone], results.Add);
        // Sent before the first is answered, so the server itself must refuse it and take the
        // stones once.
        hero.EquipSpirit([stone], results.Add);
        Serve();
        Assert.Equal([true, false], results);
        Assert.Equal(held - stone.Slot.Amount, stone.Slot.Data.NowAmount);
    }
}
