/*
 * Checks the spirit stones and the rating of a hero: when a slot can be filled, which slots are
 * offered together, and what PrimordialPage shows. The early tests set stone amounts on the client
 * alone; filling a slot goes through the server with EquipSpirit. Attribute checks need SetRating,
 * then CalcProperty, then DisplayAttr, since the page shows what was calculated last.
 */
using System.Text.RegularExpressions;
using GameClient;
using GameUI;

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
        // Both slots draw on the same stone item, so one more stone changes both answers. The
        // second slot now has its stones and names the next obstacle, the level.
        first.Slot.Data.ChangeAmount(1);
        Assert.Equal((SpiritEquipState.CanEquip, SpiritEquipState.RequireLevel), (first.GetEquipState(), second.GetEquipState()));

        hero.Rating.SetRating(hero.Rating.MaxRating);
        Assert.True(hero.EquitAllSpiritStones);
    }

    [Fact]
    public void One_key_inlay_offers_only_what_the_stones_pay_for()
    {
        var hero = Client.Me.GetMyHero(8008001)!;
        // Emptied first, so that no other kind of stone in the bag can add a slot to the offer.
        foreach (var stone in hero.SpiritStones)
            stone.Slot.Data.SetAmount(0, null);
        var slot = hero.SpiritStones[0].Slot;
        // Enough for two slots with one stone over. Slots that each looked at the whole amount
        // would offer too many, so the stones must be counted off from slot to slot.
        slot.Data.SetAmount(2 * slot.Amount + 1, null);
        Assert.Equal([0, 1], hero.CanEquipSpiritStones.Select(stone => stone.Index));
    }

    [Fact]
    public void The_shown_parts_add_up_and_no_rating_lowers_the_first()
    {
        var page = new SceneObject("page") { Active = false }.Add<PrimordialPage>();
        page.txtBefore = SceneObject.NewRect("before").Add<Text>();
        page.txtAfter = SceneObject.NewRect("after").Add<Text>();
        for (var level = 1; level <= 60; level++)
        {
            var hero = new HeroInfo(8001002, 1, 0, level, 0, 0, 0, 1, null);
            hero.CalcProperty();
            int[] before = [(int)hero.TotalAttr.Life, (int)hero.TotalAttr.Armor, (int)hero.TotalAttr.Attack];
            for (var rating = 1; rating <= hero.Rating.MaxRating; rating++)
            {
                hero.Rating.SetRating(rating);
                hero.CalcProperty();
                page.DisplayAttr(hero);
                // Each attribute is shown as two numbers inside markup, the second with a plus
                // sign. They are gathered in pairs in the order life, armour, attack.
                var shown = Regex.Matches(page.txtBefore.Value, @">\+?(\d+)<").Select(number => int.Parse(number.Groups[1].Value)).Chunk(2).ToList();
                Assert.Equal([hero.TotalAttr.Life, hero.TotalAttr.Armor, hero.TotalAttr.Attack], shown.Select(parts => (float)parts.Sum()));
                Assert.All(shown.Zip(before), pair => Assert.True(pair.First[0] >= pair.Second));
                // Only the first parts are carried on, so each rating is measured against the one
                // before it. The first rating is measured against the whole attributes of the hero
                // as built.
                before = [.. shown.Select(parts => parts[0])];
            }
        }
    }

    [Fact]
    public void The_server_fills_a_slot_once()
    {
        var hero = Client.Me.GetMyHero(8008001)!;
        var stone = hero.SpiritStones[2];
        var held = stone.Slot.Data.NowAmount;
        var results = new List<bool>();
        hero.EquipSpirit([stone], results.Add);
        // Sent before the first request is answered, so the client does not yet know that the slot
        // is filled. The server has to refuse it and take the stones only once.
        hero.EquipSpirit([stone], results.Add);
        Serve();
        Assert.Equal([true, false], results);
        Assert.Equal(held - stone.Slot.Amount, stone.Slot.Data.NowAmount);
    }

    [Fact]
    public void The_price_on_an_open_page_turns_green_when_the_gold_has_grown()
    {
        var hero = Client.Me.GetMyHero(8008001)!;
        // One gold short of the price. The current time stamp starts the recovery now, so the
        // waiting time below is enough for the missing piece.
        Client.Me.Gold.SetValue(hero.Rating.Data.GoldCost - 1, Client.System.NowTimeStamp);
        CharacterBoard.Show(hero, CharacterBoard.RatingPageIndex);
        var price = PrimordialPage.instance!.txtCoinCost;
        Assert.StartsWith(UIData.StrColorRed, price.Value);
        // Nothing refreshes the page here; it must notice the grown gold by itself while time
        // passes.
        Seconds(Client.Me.Gold.RestoreTime + 2);
        Assert.StartsWith(UIData.StrColorDarkGreen, price.Value);
    }
}
