/*
 * Raises heroes by a star through the client and checks the outcome on the client, after signing
 * in again, and in the dialogs for choosing materials. A call such as UpRank only queues a
 * request; Serve() has the server answer it, so callbacks and amounts are checked after it.
 * OnServer edits the stored account directly, which is how AddMaterial supplies a second hero that
 * can be given up. Ids are the kind times 1000 plus a number, so 8020001 and 8020002 are two
 * heroes of kind 8020. Hero() looks a hero up anew at each use, so it also follows a new sign-in.
 */
using GameClient;
using GameUI;
using Server.Game;

namespace Tests;

public sealed class StarTests : SignedInTest
{
    const int Twin = 8020001, Material = 8020002;

    static HeroInfo Hero(int id) => Client.Me.GetMyHero(id)!;
    static ItemData CommonStone => Client.Me.CommonSoulStone.Data;

    /// <summary>
    /// Copies the twin under a second id, so kind and rank agree and the server takes it as
    /// material. The experience and the borrowed equipment give it something to return. Both
    /// DeepClone calls are needed because a JSON node that already has a parent cannot be put under
    /// another one.
    /// </summary>
    void AddMaterial() => OnServer(player =>
    {
        var hero = player.Hero(Twin).DeepClone();
        hero["ID"] = Material;
        hero["Exp"] = 1400;
        hero["Equip"] = player.Hero(8008001)["Equip"]!.DeepClone();
        player.State.Object("Hero")[Material.Key()] = hero;
    });

    [Fact]
    public void A_star_takes_the_material_and_returns_its_experience_and_equipment()
    {
        AddMaterial();
        var fuseStone = Hero(Twin).Data.Data.GetHeroFuseItem!.ID;
        var stones = Client.Item[fuseStone]!.NowAmount;
        var common = CommonStone.NowAmount;
        var result = "";
        // The rank callback assigns the text and the reward callback appends to it, so the
        // expected "3>4 1000x1 100x1 6" also proves that the ranks are reported before the
        // returned items and the six pieces of equipment.
        Hero(Twin).Rank.UpRank(
            [Hero(Material)],
            (_, before, after) => result = $"{before!.Rank}>{after!.Rank}",
            (_, items, equips) => result += $" {string.Join(' ', items!.Select(item => $"{item.Data.ItemParam}x{item.Amount}"))} {equips!.Count}");
        Serve();
        Assert.Equal("3>4 1000x1 100x1 6", result);

        // Runs once on the state that the answer left in the client and once after signing in, so
        // a change made on one side only would fail.
        Check();
        SignIn();
        Check();

        void Check()
        {
            Assert.Null(Client.Me.GetMyHero(Material));
            // With a hero as material the star costs 40 fuse stones, and the common soul stones
            // stay untouched.
            Assert.Equal((4, stones - 40, common), (Hero(Twin).Rank.Rank, Client.Item[fuseStone]!.NowAmount, CommonStone.NowAmount));
        }
    }

    /// <summary>The client takes no hero for one with fewer stars than its kind begins with.</summary>
    [Fact]
    public void The_grown_account_has_the_same_stars_on_both_sides() =>
        OnServer(player => Assert.All(Client.Me.GetMyHeros(), hero => Assert.Equal(hero.Rank.Rank, player.Hero(hero.Data.ID)["Rank"].Int())));

    /// <summary>
    /// Foresee has to compute without touching the hero: the values are compared before and after
    /// the call. Then one level and one star are really set, and the result must equal the
    /// forecast.
    /// </summary>
    [Fact]
    public void What_a_star_and_a_level_bring_is_known_before()
    {
        var hero = Hero(Twin);
        var before = (hero.TotalAttr, hero.BattlePoint, hero.FightAttr);
        var ahead = hero.Foresee(1, 1);
        Assert.Equal(before, (hero.TotalAttr, hero.BattlePoint, hero.FightAttr));

        hero.Level.SetLevel(hero.Level + 1);
        hero.Rank.SetRank(hero.Rank + 1);
        Assert.Equal(ahead, (hero.TotalAttr, hero.BattlePoint));
        Assert.True(ahead.Attr.Life > before.TotalAttr.Life);
    }

    [Fact]
    public void The_server_takes_only_a_twin_of_the_same_rank_as_material()
    {
        var count = Client.Me.MyHerosCount;
        // The first id is the hero itself, which cannot be its own material; the other two are of
        // the kinds 8012 and 8036 instead of 8020.
        foreach (var material in (int[])[Twin, 8012001, 8036001])
        {
            // Starts as null because Assert.False also fails on null, so a callback that was not
            // called does not pass for a refusal.
            bool? success = null;
            Hero(Twin).Rank.UpRank([Hero(material)], (done, _, _) => success = done, null);
            Serve();
            Assert.False(success);
        }
        // Signing in again shows that the refused requests took neither a star nor a hero from the
        // stored account.
        SignIn();
        Assert.Equal((3, count), (Hero(Twin).Rank.Rank, Client.Me.MyHerosCount));
    }

    [Fact]
    public void Bundles_stay_the_same_objects_until_stones_or_rank_change()
    {
        var hero = Hero(Twin);
        var common = CommonStone.NowAmount;
        var bundles = Client.Hero.GetFuseSoulStoneList(hero);
        // Building the whole list in between must not replace the bundles. Dialogs are handed such
        // a bundle object as the chosen material, so a new object with equal content would not do.
        Client.Hero.GetFuseList();
        Assert.Same(bundles, Client.Hero.GetFuseSoulStoneList(hero));
        Assert.Equal([30, 30, 30, 30, 30, 30], bundles.Select(bundle => bundle.Amount));

        // An empty list of heroes means that the star is paid with common stones: one bundle of
        // 30. At the new rank the bundles are built again, and a single one of 90 is left.
        hero.Rank.UpRank([], null, null);
        Serve();
        Assert.Equal(common - 30, CommonStone.NowAmount);
        Assert.Equal([90], Client.Hero.GetFuseSoulStoneList(hero).Select(bundle => bundle.Amount));
    }

    [Fact]
    public void Chosen_bundles_stay_chosen_when_more_stones_are_won_but_not_when_theirs_are_spent()
    {
        CharacterBoard.Show(Hero(Twin));
        HeroFuseDialog.Show(Hero(Twin));
        HeroFuseDialog.instance!.BtnChooseHeroMat();
        ChooseHeroFuseDialog.instance!.AddMatItem(Client.Hero.GetFuseSoulStoneList(Hero(Twin))[0], null);
        // Thirty more stones change the amount behind the bundles while the choice is still open;
        // ResumeUI then refreshes the dialog, and BtnOk must still hand over the chosen bundle.
        CommonStone.SetAmount(CommonStone.NowAmount + 30, null);
        ChooseHeroFuseDialog.instance.ResumeUI();
        ChooseHeroFuseDialog.instance.BtnOk();
        Assert.Equal("1/1", HeroFuseDialog.instance.txtHeroCount.Value);

        // One stone fewer than the 30 of the chosen bundle, so the choice no longer holds and the
        // count turns into coloured text.
        CommonStone.SetAmount(29, null);
        HeroFuseDialog.instance.ResumeUI();
        Assert.StartsWith("<color", HeroFuseDialog.instance.txtHeroCount.Value);
    }

    [Fact]
    public void Materials_can_still_be_chosen_after_a_fight_on_the_way_to_them()
    {
        AddMaterial();
        CharacterBoard.Show(Hero(8001001));
        HeroFuseDialog.Show(Hero(8001001));
        // The dialog was opened for 8001001 and is switched to the twin here. The last assertion
        // expects the twin, so the switch has to survive the unloading as well as the material
        // list does.
        HeroFuseDialog.instance!.ChooseHero(Hero(Twin));
        HeroFuseDialog.instance.BtnChooseHeroMat();
        PackageBoard.Show();
        UI.Dialog.BackToMainMenu(new UIStack(UIType.Menu_Package)); // A fight unloads all screens.
        Seconds(1);

        // Closing the package leads back to the unloaded dialogs. Their instance is read again
        // from here on, since the objects from before the unloading are gone.
        UI.Dialog.CloseUI();
        ChooseHeroFuseDialog.instance!.AddMatHero(Hero(Material), null);
        ChooseHeroFuseDialog.instance.BtnOk();
        Assert.Equal((Hero(Twin), "1/1"), (HeroFuseDialog.instance.chooseHero, HeroFuseDialog.instance.txtHeroCount.Value));
    }

    [Fact]
    public void The_way_back_leads_past_the_dialogs_of_a_hero_who_was_given_up_for_a_star()
    {
        AddMaterial();
        Client.Login.InitLogin();
        MainUI.Show();
        // The order fills the way back: the level-up dialog of the material lies below the screens
        // of the twin. Once the material is used up, no level of the stack may still lead to that
        // dialog, which would have no hero to show.
        CharacterBoard.Show(Hero(Material));
        CharacterLvUpDialog.Show(Hero(Material));
        HeroListBoard.Show();
        CharacterBoard.Show(Hero(Twin));
        HeroFuseDialog.Show(Hero(Twin));
        HeroFuseDialog.instance!.BtnChooseHeroMat();
        ChooseHeroFuseDialog.instance!.AddMatHero(Hero(Material), null);
        ChooseHeroFuseDialog.instance.BtnOk();
        HeroFuseDialog.instance.BtnRank();
        Serve();
        Assert.Null(Client.Me.GetMyHero(Material));
        Assert.DoesNotContain(UI.Dialog.DialogStack, level => level.DialogList.Contains(UIType.Dialog_CharacterLvUp));
    }

    [Fact]
    public void Heroes_are_listed_with_the_campaign_team_first_and_twins_are_offered_once()
    {
        // The team is reduced to one hero, with -1 leaving the place to the team, so exactly one
        // hero comes first regardless of battle power.
        Client.Campaign.Team.Reset();
        Client.Campaign.Team.SetHero(8039002, -1);
        var heroes = Client.Me.GetMyHeros();
        Assert.Equal(8039002, heroes[0].Data.ID);
        // OrderByDescending is stable, so heroes of equal battle power keep the order of the list
        // and cannot fail the comparison.
        Assert.Equal(heroes.Skip(1).OrderByDescending(hero => hero.BattlePoint), heroes.Skip(1));
        Assert.Single(Client.Hero.GetFuseList(), hero => hero.Data.Data.ID == 8016);
    }
}
