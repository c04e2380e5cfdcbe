/*
 * Checks how many experience potions a hero drinks and when the level-up dialog holds a drink
 * back. The first test asks HeroLevel for the count directly; the others set the hero's experience
 * or the bag, then open CharacterLvUpDialog and read it through its static instance. Whether a
 * press really drank something is judged by the requests that Serve returns, not by the dialog's
 * own state.
 */
using GameClient;
using GameUI;

namespace Tests;

public sealed class PotionTests : SignedInTest
{
    /// <summary>
    /// The missing experience is divided by the potion's worth and rounded up, so 250 takes 3 and
    /// 50 takes 1, but no more than are held. A full bar still takes 1 below the cap and 0 at the
    /// cap.
    /// </summary>
    [Fact]
    public void One_tap_drinks_enough_to_finish_the_level()
    {
        var potion = Client.Item.FindItemByType(ItemType.ExpPotion)!;
        var cap = Client.Me.MaxHeroLevel;
        (int Level, int Missing, int Held, int Expected)[] cases =
        [
            (20, 250, 9, 3),
            (20, 250, 1, 1),
            (20, 50, 9, 1),
            (20, 0, 9, 1), // The bar filled while the cap was lower.
            (cap, 100, 9, 1),
            (cap, 0, 9, 0),
        ];
        foreach (var (level, missing, held, expected) in cases)
        {
            potion.SetAmount(held, null);
            Assert.Equal(expected, new HeroLevel(level, Client.Hero.LevelExp[level] - missing).CountPotionsToLevelUp(potion));
        }
    }

    [Fact]
    public void A_potion_that_would_lose_much_at_the_level_cap_is_drunk_only_after_a_question()
    {
        var hero = Client.Me.GetMyHeros()[0];
        hero.Level.SetExp(Client.Hero.LevelExp[Client.Me.MaxHeroLevel] - 6000);
        CharacterLvUpDialog.Show(hero);
        var dialog = CharacterLvUpDialog.instance!;
        // Reversed, so that the two kinds that ask come first. They are answered with No, which
        // leaves the 6000 missing points whole until a kind is really drunk.
        foreach (var (potion, asks) in dialog.useExpPotion.Select(button => button.data!).Zip((bool[])[false, false, true, true]).Reverse())
        {
            potion.SetAmount(9, null);
            dialog.SelectExpPotion(potion);
            dialog.BtnUpgrade();
            var notice = UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice);
            Assert.Equal(asks, notice && notice.Object.ActiveInTree);
            if (asks)
                notice!.NoButton();
            Assert.Equal(!asks, Serve().Exists(request => request.StartsWith("Bag.UseExpPotion", StringComparison.Ordinal)));
        }
    }

    [Fact]
    public void Hurried_presses_do_not_go_on_with_the_next_kind()
    {
        // With one potion left the first drink uses up the chosen kind, and the dialog moves on to
        // the other.
        OnServer(player => player.State["Bag"]!["30401"]!["Amount"] = 1);
        var hero = Client.Me.GetMyHeros().Find(hero => hero.Level < 10)!;
        CharacterLvUpDialog.Show(hero);
        var dialog = CharacterLvUpDialog.instance!;
        var (chosen, other) = (dialog.useExpPotion[1].data!, dialog.useExpPotion[0].data!);
        dialog.SelectExpPotion(chosen);
        bool Drinks()
        {
            dialog.BtnUpgrade();
            return Serve().Exists(request => request.StartsWith("Bag.UseExpPotion", StringComparison.Ordinal));
        }

        Assert.True(Drinks());
        Assert.Equal(other, dialog.SelectedExpPotion);
        Assert.False(Drinks());
        // The wait runs from the change of kind, not from the last press: a press is refused at 0
        // and .5 seconds but accepted at 1, half a second after a refused one.
        Seconds(.5f);
        Assert.False(Drinks());
        Seconds(.5f);
        Assert.True(Drinks());
    }

    [Fact]
    public void An_open_dialog_shows_the_room_that_the_players_next_level_makes()
    {
        var hero = Client.Me.GetMyHeros()[0];
        hero.Level.SetExp(Client.Hero.LevelExp[Client.Me.MaxHeroLevel]);
        CharacterBoard.Show(hero);
        CharacterLvUpDialog.Show(hero);
        Assert.Equal("经验值已满", CharacterLvUpDialog.instance!.txtExp.Value);

        Client.Me.Level.SetValue(Client.Me.Level.NowValue + 20_000, 0);
        UI.Dialog.Refresh();
        Assert.Equal((hero.Level.ExpText, hero.Level.ExpText), (CharacterLvUpDialog.instance.txtExp.Value, CharacterPage.instance!.txtExp.Value));
        // Guards the comparison above, which would also hold if both texts still said that the bar
        // is full.
        Assert.NotEqual("经验值已满", hero.Level.ExpText);
    }
}
