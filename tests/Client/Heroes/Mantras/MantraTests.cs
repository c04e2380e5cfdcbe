/*
 * Checks the growth of mantras and their buffs, and the array form in which a hero is linked in
 * chat. Potions are first gathered in a MantraIntensifierMat, which changes only the preview held
 * by its MantraIntensifier; the mantra itself changes after Intensify has been sent and served.
 * Buffs are paid with soul stones through Upgrade.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class MantraTests : SignedInTest
{
    /// <summary>
    /// Looked up on every use, so it gives the hero that the client holds at that moment.
    /// </summary>
    static HeroInfo Lead => Client.Me.GetMyHero(8001001)!;

    static MantraIntensifierMat Potions(MantraIntensifier intensifier, int item, int amount) => new(intensifier, new(item, amount));

    [Fact]
    public void The_selection_prices_every_level_that_it_leaves()
    {
        var mantra = Lead.Mantras[4];
        var intensifier = mantra.GetIntensifier();
        var potions = Potions(intensifier, 30401, 1);
        Assert.Equal(MantraIntensifyState.MatNotUsed, potions.Remove());
        Assert.Equal(MantraIntensifyState.OK, potions.Add());
        Assert.Equal(MantraIntensifyState.MatUsedOut, potions.Add());
        potions.Remove();
        Assert.Equal((MantraIntensifyState.MatNotUsed, 0), (intensifier.GetIntensifyState(), intensifier.TotalGem));

        // One potion lifts the preview from level 0 to 2, and the price adds up the levels left:
        // 20 for level 0 and 40 for level 1. The mantra still stands at 0 here.
        potions.Add();
        Assert.Equal((2, 20 + 40, 0), (intensifier.NowInfo.Level.Level, intensifier.TotalGem, mantra.Level.Level));
        var gems = Client.Me.Gem.Amount;
        (bool, bool) result = default;
        intensifier.Intensify((success, levelUp) => result = (success, levelUp));
        Serve();
        Assert.Equal(((true, true), 1000, gems - 60), (result, mantra.Level.Exp, Client.Me.Gem.Amount));
    }

    [Fact]
    public void A_selection_ends_at_the_cap_of_the_highest_level()
    {
        var potions = Potions(Lead.Mantras[4].GetIntensifier(), 30403, 9);
        // Three of the nine potions fill the highest level. Further calls of Add answer ExpFull
        // and leave UsedAmount at 3.
        while (potions.Add() == MantraIntensifyState.OK) { }
        Assert.Equal((MantraIntensifyState.ExpFull, 3), (potions.Add(), potions.UsedAmount));
    }

    [Fact]
    public void A_buff_takes_the_heros_stones_first_and_stops_at_the_mantras_level()
    {
        OnServer(player =>
        {
            player.Hero(8001001)["Mantra"]!["1"]!["Level"] = 3;
            player.State["Bag"]!["40101"]!["Amount"] = 8;
        });
        var buff = Lead.Mantras[1].Buffs[720001];
        var (armor, common) = (Lead.BaseAttr.Armor, Client.Me.CommonSoulStone.Amount);
        Assert.Equal(MantraBuffUpgradeState.LessSoulStone, buff.GetUpgradeState(false));

        // True allows common stones as well. The hero's own 8 go first and the common ones pay the
        // other 22; the buff then stands at 3, level with its mantra, so the next step is barred.
        buff.Upgrade(true, null);
        Serve();
        Assert.Equal((3, 0, common - 22), (buff.BuffInfo.Level, Lead.NowSoulStone, Client.Me.CommonSoulStone.Amount));
        Assert.True(Lead.BaseAttr.Armor > armor);
        Assert.Equal(MantraBuffUpgradeState.NeedMantraLevel, buff.GetUpgradeState(true));
    }

    [Fact]
    public void A_chat_link_carries_talents_biography_and_mantras()
    {
        var link = Lead.toArray().ToString();
        var linked = new HeroInfo(JArray.Parse(link));
        Assert.Equal(link, linked.toArray().ToString());
        // The equal strings above would also come out if writer and reader both dropped a piece,
        // so these values are checked by number.
        Assert.Equal((3, 2, 2), (linked.Talents[0].Level, linked.EquipedHistoryCount, linked.Mantras[1].Buffs[720001].BuffInfo.Level));
    }
}
