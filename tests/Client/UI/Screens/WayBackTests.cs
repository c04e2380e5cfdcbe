/*
 * Walks through the game's screens as a signed-in player and checks what a detour leaves of the
 * stack, of choices and of typed input. Boards are opened by their static Show methods, covered by
 * another menu and uncovered again with Close. A covered screen is made anew, so tests read its
 * static instance again after coming back. Shown lists the types of the current level, the menu
 * before its dialogs. Where an action goes through the server, Serve has to run before the outcome
 * is checked.
 */
using GameClient;
using GameUI;

namespace Tests;

/// <summary>What the player finds on the way back through the game's own screens.</summary>
public class WayBackTests : SignedInTest
{
    const int Gem = 10200;

    public WayBackTests()
    {
        Client.Login.InitLogin();
        MainUI.Show();
    }

    static List<UIType> Shown => UI.Dialog.CurrentStack.GetTypeList();

    static void Close()
    {
        // The frame lets the closed screen go before a test looks at what is left.
        UI.Dialog.CloseUI();
        Frames();
    }

    static void Receive(int amount) => GetItemDialog.Show("奖励", [new RewardItemInfo(Gem, amount)]);

    [Fact]
    public void A_formation_board_keeps_its_fight_and_the_picked_team_while_another_one_is_open()
    {
        var trial = Client.Trial.GetAllChapters()[2].Trials.Values.First();
        FightPrepareBoard.Show(FightPrepareClass.Trials, trial);
        var heroes = trial.GetAvailableHeros();
        // The team is emptied and given one hero, so it differs from the campaign's team and
        // cannot be mistaken for it later.
        FightPrepareBoard.instance!.TeamInfo.Reset();
        FightPrepareBoard.instance.AutoAddTeamMember(heroes[0]);

        HeroListBoard.Show();
        CharacterBoard.Show(heroes[0]);
        // Opens the same kind of board a second time, now for the campaign. FightClass and
        // UIInfo.battleLevel are static and describe the board on top, so they have to change here
        // and change back later.
        ChangeTeamButton.Open();
        Frames();
        Assert.Equal((FightPrepareClass.Adventure, null), (FightPrepareBoard.FightClass, UIInfo.battleLevel));
        Assert.True(FightPrepareBoard.instance!.TeamInfo.IsSame(Client.Campaign.Team));

        // The three closes take away the second formation board, the character board and the hero
        // list.
        Close();
        Close();
        Close();
        Assert.Equal((FightPrepareClass.Trials, trial), (FightPrepareBoard.FightClass, UIInfo.battleLevel));
        // One picked hero and four empty places: the team is the player's, not a new proposal.
        Assert.Equal([heroes[0].Data.ID, null, null, null, null], FightPrepareBoard.instance!.TeamInfo.GetIDList());
    }

    [Fact]
    public void The_way_back_leads_past_the_dialogs_of_a_dismantled_hero()
    {
        var hero = Client.Me.GetMyHero(8010001)!;
        CharacterBoard.Show(hero);
        CharacterLvUpDialog.Show(hero);
        HeroFieldGuideBoard.Show();
        // The parent of the dismantling page is switched on first, so that the page is active when
        // the hero is lost.
        HeroFieldGuideBoard.instance!.Object.GetAllBelow<HeroDefusePage>(hidden: true)[0].Place.Parent!.Object.Active = true;
        Client.Hero.Defuse([hero], null);
        Serve();
        Close();
        // The level-up dialog was open for the lost hero and has to be gone from the stack, while
        // the character board stays and turns to another hero.
        Assert.Equal([UIType.Menu_Character], Shown);
        Assert.NotEqual(hero, CharacterBoard.ShowHeroInfo);
    }

    [Fact]
    public void Dismantling_in_the_hero_list_leaves_no_dialog_of_the_lost_hero_either()
    {
        // The board belongs to the first hero and the second is merely picked in the fuse dialog.
        // Losing the second must remove the dialog but leave the board's hero alone.
        var (shown, chosen) = (Client.Me.GetMyHero(8010001)!, Client.Me.GetMyHero(8013001)!);
        CharacterBoard.Show(shown);
        HeroFuseDialog.Show(shown);
        HeroFuseDialog.instance!.ChooseHero(chosen);
        Dismantle(chosen);
        Assert.Equal([UIType.Menu_Character], Shown);
        Assert.Equal(shown, CharacterBoard.ShowHeroInfo);

        CharacterLvUpDialog.Show(shown);
        // Now the board's own hero is lost, so the dialog goes and the board has to show someone
        // else.
        Dismantle(shown);
        Assert.Equal([UIType.Menu_Character], Shown);
        Assert.NotEqual(shown, CharacterBoard.ShowHeroInfo);

        void Dismantle(HeroInfo hero)
        {
            HeroListBoard.Show();
            HeroListBoard.instance!.BtnShowDefuse();
            HeroListBoard.instance.AddDefuseHero(hero);
            HeroListBoard.instance.BtnDefuse();
            Serve();
            // Coming back from the hero list to the character board takes two closes once the
            // dismantling is done.
            Close();
            Close();
        }
    }

    [Fact]
    public void No_way_back_leads_to_the_star_up_of_a_hero_who_has_all_stars()
    {
        var hero = Client.Me.GetMyHero(8010001)!;
        CharacterBoard.Show(hero);
        HeroFuseDialog.Show(hero);
        HeroListBoard.Show();
        // The rank is set directly on the data, so the stack is swept by hand with the next call.
        hero.Rank.SetRank(7);
        CharacterBoard.ForgetDialogsOfLostHeroes();
        Close();
        Assert.Equal([UIType.Menu_Character], Shown);
    }

    [Fact]
    public void A_formation_board_offers_the_campaigns_heroes_for_a_new_team_but_no_fallen_ones()
    {
        var heroes = Client.Campaign.Team.Heros.OfType<HeroInfo>().ToList();
        // An empty conquest team makes the board propose the campaign's heroes. With the life of
        // all but the first at 0, just that one may be offered.
        Client.Conquest.Team.Reset();
        foreach (var hero in heroes.Skip(1))
            hero.ConquestLife = 0;
        FightPrepareBoard.Show(FightPrepareClass.Conquest, null);
        Assert.Equal([heroes[0]], FightPrepareBoard.instance!.TeamInfo.Heros.OfType<HeroInfo>());
    }

    [Fact]
    public void A_reward_that_the_player_has_left_by_an_items_source_is_over()
    {
        TaskDialog.Show(TaskDialog.DailyTab, false);
        Receive(5);
        Receive(6);
        // The second reward joins the open dialog as another line, so the stack holds a single
        // Dialog_GetItem.
        Assert.Equal([5, 6], GetItemDialog.listReward.ConvertAll(line => line.Amount));
        Assert.Equal([UIType.Dialog_MainMenu_Main, UIType.Dialog_Task, UIType.Dialog_GetItem], Shown);

        // A look at the item alone leads back to the reward.
        ItemInfoTipDialog.Show(Client.Item[Gem]);
        Close();
        Assert.Equal(2, GetItemDialog.listReward.Count);

        ItemInfoTipDialog.Show(Client.Item[Gem]);
        // Following a source leaves both the tip and the reward. The reward of 7 below must
        // therefore start a new list, not add a third line to 5 and 6.
        GoToTable.Open("TaskDialog", $"{TaskDialog.AchieveTab}");
        Assert.Equal([UIType.Dialog_MainMenu_Main, UIType.Dialog_Task], Shown);
        Receive(7);
        Assert.Equal(7, Assert.Single(GetItemDialog.listReward).Amount);
        // Two closes, for the reward and the task dialog, have to reach the main menu with no old
        // reward in between.
        Close();
        Close();
        Assert.Equal([UIType.Dialog_MainMenu_Main], Shown);
    }

    [Fact]
    public void A_tip_over_a_tip_leads_back_to_the_first_item()
    {
        ItemInfoTipDialog.Show(Client.Item[Gem]);
        // Both tips are of one type, so the stack has to remember the item for each of them.
        ItemInfoTipDialog.Show(Client.Me.Gold.Data);
        Close();
        Assert.Equal(Gem, UI.Dialog.GetBaseUI<ItemInfoTipDialog>(UIType.Dialog_ItemInfoTip)!.data!.ID);
    }

    [Fact]
    public void A_symbol_that_is_chosen_after_a_detour_goes_to_the_chosen_piece()
    {
        EquipBoard.Show(EquipBoard.IntensifyPageIndex);
        // The piece must be one whose chance is below 100; otherwise a symbol could not raise it
        // and the last check would prove nothing.
        var piece = Client.Equip.GetEquipLVList(100).FindLast(other => !other.IsMaxIntensify && other.GetEquipIntensifyData()!.SucProbability < 100)!;
        IntensifyPage.Instance!.SetData(piece);
        var chance = IntensifyPage.Instance.successRate;
        // Opens the picker for slot 1. What it does on OK has to reach the page that is rebuilt
        // later, not the one that opened it.
        IntensifyPage.Instance.BtnSelectIntensifySymbol(1);
        ItemInfoTipDialog.Show(Client.Item[Gem]);
        StoreBoard.Show();
        Frames();
        // The two closes take away the store and the item tip, which leaves the picker on top.
        Close();
        Close();
        CommonChooseDialog.instance!.BtnOKorCancel(true);
        Assert.Same(piece, IntensifyPage.Instance!.info);
        Assert.True(IntensifyPage.Instance.successRate > chance);
    }

    [Fact]
    public void The_forge_comes_back_with_a_recipe_above_the_players_level()
    {
        EquipBoard.Show(EquipBoard.ForgePageIndex);
        BuildPage.instance!.inputLevel.Value = "100";
        // Called by hand because the level is set from code and no player leaves the field.
        BuildPage.instance.OnLevelEditEnd();
        var recipe = Client.Equip.GetBuildDataList(100)[0];
        BuildPage.instance.SetData(recipe);
        HeroListBoard.Show();
        Frames();
        Close();
        // Both the recipe and the typed level have to return; the recipe is found in the list for
        // level 100.
        Assert.Equal((recipe, "100"), (BuildPage.instance!.data, BuildPage.instance.inputLevel.Value));
    }

    [Fact]
    public void Pieces_that_are_ticked_for_smelting_stay_ticked_until_the_player_turns_the_page()
    {
        EquipBoard.Show();
        Page().BtnMutiSelect();
        // The toggle and the level together tick a whole group of pieces.
        Page().toggles[1].On = true;
        Page().inputLevel.Value = "40";
        Page().OnLevelEditEnd();
        var pieces = Client.Equip.allEquipList.FindAll(Page().IsSelected);
        // Unticking one by hand makes the ticks differ from what the toggle and level would give,
        // so a rebuild that ticks the group again would be noticed.
        Page().OnSelected(pieces[0], false);
        HeroListBoard.Show();
        Frames();
        Close();
        Assert.Equal(pieces.Skip(1), Client.Equip.allEquipList.Where(Page().IsSelected));
        Assert.Equal(("40", true, true), (Page().inputLevel.Value, Page().toggles[1].On, Page().goSelect.Active));

        // Turning the page within the board does clear the ticks and the toggle, but the typed
        // level stays.
        EquipBoard.instance!.ShowPage(EquipBoard.ForgePageIndex);
        EquipBoard.instance.ShowPage(EquipBoard.SmeltPageIndex);
        Assert.DoesNotContain(Client.Equip.allEquipList, Page().IsSelected);
        Assert.Equal(("40", false), (Page().inputLevel.Value, Page().toggles[1].On));

        // Reads the instance on each call, because the detour replaces the page.
        static DefusePage Page() => DefusePage.instance!;
    }

    [Fact]
    public void The_smithy_comes_back_with_its_piece_whatever_its_lists_have_left_out()
    {
        var hero = Client.Me.GetMyHeros().First(one => one.HasEquip);
        var piece = hero.WornEquips.Last();

        // A level on a page that is hidden now.
        EquipBoard.Show(EquipBoard.IntensifyPageIndex);
        // The intensify page now lists level 1, and then the gem page hides it. Its narrow list
        // must not replace the piece chosen on the gem page.
        ListLowestLevel(IntensifyPage.Instance!);
        EquipBoard.instance!.ShowPage(EquipBoard.GemPageIndex);
        GemStonePage.Instance!.SetData(piece);
        AssertKept();

        // A hero who has taken the piece off meanwhile.
        GemStonePage.Instance!.HeroChoseChange($"{hero.Data.ID}");
        EquipInfoTipDialog.Show(piece);
        // The list is still narrowed to the hero, who no longer wears the piece, so the list
        // leaves it out.
        piece.Unset(false, null);
        Serve();
        Close();
        AssertKept();

        // A level below that of a piece from the bag.
        ListLowestLevel(GemStonePage.Instance!);
        // Narrowing the visible page does change its piece. Choose then brings back the old one,
        // although the level leaves it out.
        Assert.NotSame(piece, GemStonePage.Instance!.info);
        GemStonePage.Instance.Choose(piece);
        AssertKept();

        static void ListLowestLevel(EquipPage page)
        {
            page.inputLevel.Value = "1";
            page.OnLevelEditEnd();
        }

        void AssertKept()
        {
            HeroListBoard.Show();
            Frames();
            Close();
            // Further frames run after the return, so that a piece replaced late, while the page
            // fills its lists, would be noticed too.
            Frames(5);
            Assert.Same(piece, GemStonePage.Instance!.info);
        }
    }

    [Fact]
    public void A_locked_talent_stays_locked_for_its_hero_alone()
    {
        CharacterBoard.Show(Client.Me.GetMyHeros()[0], CharacterBoard.TalentPageIndex);
        Frames(5);
        // Locks the second talent in the list, which LockTalentIDs reports as 1.
        TalentPage.instance!.Object.GetAllBelow<TalentListItem>()[1].TalentLockButton();
        HeroListBoard.Show();
        Frames();
        Close();
        Frames(5);
        Assert.Equal([1], TalentPage.instance!.LockTalentIDs());
        // The same page now shows another hero, who must not inherit the lock.
        TalentPage.instance.SetData(Client.Me.GetMyHeros()[1]);
        Frames(5);
        Assert.Empty(TalentPage.instance.LockTalentIDs());
    }

    [Fact]
    public void A_source_of_an_item_leads_from_one_shop_to_another()
    {
        StoreBoard.Show(ShopType.Normal, false);
        ItemInfoTipDialog.Show(Client.Item[Gem]);
        // The store is already the current menu, so it changes its shop in place, and the tip that
        // lay over it goes.
        StoreBoard.Show(ShopType.Mine, false);
        Assert.Equal([UIType.Menu_Store], Shown);
        // Checks the static choice and the board's own data, since one could change without the
        // other.
        Assert.Equal((ShopType.Mine, ShopType.Mine), (StoreBoard.ShowShopType, StoreBoard.instance!.info!.Data.ShopType));
    }

    [Fact]
    public void The_pages_of_a_hero_who_is_gone_show_another()
    {
        var hero = Client.Me.GetMyHeros()[^1];
        CharacterBoard.Show(hero);
        SpecialSkillBoard.Show(hero);
        HeroListBoard.Show();
        // He is removed while both of his boards are covered. They have to fall back to the first
        // hero when they are uncovered one after the other.
        ModHero.RemoveHeroes([hero]);
        Frames();
        Close();
        Assert.Same(Client.Me.GetMyHeros()[0], SpecialSkillBoard.HeroInfo);
        Close();
        Assert.Same(Client.Me.GetMyHeros()[0], CharacterBoard.ShowHeroInfo);
    }

    [Fact]
    public void Tabs_and_typed_texts_are_still_there_after_a_detour()
    {
        UI.Dialog.ShowUI<FriendBoard>(FriendBoard.ThisInfo);
        var board = UI.Dialog.GetBaseUI(UIType.Menu_Friend)!;
        board.Object.GetAllBelow<Toggle>()[1].On = true;
        // The search includes hidden objects, so the input is found whichever tab is open.
        board.Object.GetBelow<TextInput>(hidden: true)!.Value = "阿福";
        HeroListBoard.Show();
        Frames();
        Close();
        // Proves that the board was destroyed, so the tab and the text below were carried over to
        // a new one.
        Assert.False(board);
        board = UI.Dialog.GetBaseUI(UIType.Menu_Friend)!;
        Assert.Equal([false, true], board.Object.GetAllBelow<Toggle>().Take(2).Select(tab => tab.On));
        Assert.Equal("阿福", board.Object.GetBelow<TextInput>(hidden: true)!.Value);
    }

    [Fact]
    public void The_hero_list_keeps_its_rows_and_its_grades_when_a_fight_unloads_it()
    {
        HeroListBoard.Show();
        HeroListBoard.instance!.ChangeList();
        HeroListBoard.instance.gradeItems[4].toggle.On = true;
        PackageBoard.Show();
        // Goes back to the bag the way a battle does, which unloads the screens, so the hero list
        // has to be rebuilt from what was kept of it.
        UI.Dialog.BackToMainMenu(new UIStack(UIType.Menu_Package));
        Seconds(1);

        Close();
        var board = HeroListBoard.instance;
        Assert.Equal((ListItemName.HeroInfoItem, true), (board.scrollContent.item, board.gradeItems[4].toggle.On));
        // The fifth grade button, index 4, stands for InitRank 5.
        Assert.All(board.scrollContent.GetItemList().OfType<HeroListCell>(), cell => Assert.Equal(5, cell.data.Data.InitRank));
        Close();
        // Closing the list for good and opening it afresh starts without grades; the choice
        // belongs to the way back.
        HeroListBoard.Show();
        Assert.Empty(HeroListBoard.instance.ChooseGrades);
    }

    [Fact]
    public void A_list_stands_where_the_player_left_it_after_a_detour()
    {
        BookBoard.Show(EquipmentType.All);
        Seconds(2);
        BookBoard.instance!.scrollContent.BarValue = 600;
        HeroListBoard.Show();
        Frames();
        Close();
        Seconds(2);
        Assert.Equal(600, BookBoard.instance!.scrollContent.BarValue);

        HeroListBoard.Show();
        // The second round uses the hero list after ChangeList, so the position has to fit the
        // switched rows as well.
        HeroListBoard.instance!.ChangeList();
        Seconds(2);
        HeroListBoard.instance.scrollContent.BarValue = 900;
        CharacterBoard.Show(Client.Me.GetMyHeros()[5]);
        Seconds(1);
        Close();
        Seconds(2);
        Assert.Equal(900, HeroListBoard.instance.scrollContent.BarValue);
    }

    [Fact]
    public void The_map_keeps_the_chosen_isle_and_shows_the_stage_that_it_is_asked_for()
    {
        var campaign = Client.Campaign;
        AdventureWorldBoard.Show();
        Seconds(2);
        var (page, isle) = (AdventureWorldPage.instance!, campaign[1001]!.Data.Chapter!);
        page.ShowLevels(isle);
        // The start of a run is announced while the map is open; it must not move the map away
        // from the chosen isle.
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Start);
        Seconds(2);
        Assert.Equal(isle.Name, page.txtChapterName.Value);

        AdventureWorldBoard.Show(campaign[1010], false);
        Seconds(1);
        // Rows lie at negative Y below the top, so -Y is a row's distance from the start of the
        // list. At BarValue or more, its upper edge has not been scrolled past.
        Assert.Contains(page.loopLevelList.GetItemList().Cast<AdventureLevelItem>(), cell =>
            cell.info == campaign[1010] && -cell.Place.LocalPosition.Y >= page.loopLevelList.BarValue);
    }

    [Fact]
    public void The_map_counts_the_stars_that_a_run_wins_behind_it()
    {
        var campaign = Client.Campaign;
        AdventureWorldBoard.Show(campaign[1001], false);
        Seconds(2);
        var page = AdventureWorldPage.instance!;
        var before = page.txtStars.Value;
        // The stars go down here, but the check asks for a different text, so either direction
        // would do. The event is what makes the open map count again.
        campaign[1001]!.ClearRank--;
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Start);
        Assert.NotEqual(before, page.txtStars.Value);
    }

    [Fact]
    public void A_hero_among_rewards_introduces_himself_once()
    {
        var hero = Client.Item.FindItemByType(ItemType.RewardHero)!;
        // The listeners are registered for this test and reset at its end.
        UI.EventMgr.RegisterListener();
        LevelUpDialog.Show(1, [new RewardItemInfo(hero, 1)]);
        Seconds(.2f);
        Assert.Equal(UIType.Menu_GetHero, UI.Dialog.CurrentMenu);
        GetHeroBoard.instance!.GetHeroButtonOK();
        // After the OK a second passes in which the hero could appear again; the stack must hold
        // just the main menu and the reward.
        Seconds(1);
        Assert.Equal([UIType.Dialog_MainMenu_Main, UIType.Dialog_LevelUpReward], Shown);
        UI.EventMgr.Reset();
    }

    [Fact]
    public void A_court_that_a_menu_has_covered_is_not_held_again()
    {
        OfficerJudgeDialog.Show(Client.Officer.NowOfficer!);
        // The menu covers the judgement while its time runs out. After the close another five
        // seconds pass, so a judgement that started over would be noticed.
        HeroListBoard.Show();
        Seconds(5);
        Close();
        Seconds(5);
        Assert.False(Client.Officer.IsInJudge);
        Assert.Equal([UIType.Dialog_MainMenu_Main], Shown);
    }

    [Fact]
    public void A_heros_slots_follow_what_the_player_does_in_the_tip_of_a_piece()
    {
        var hero = Client.Me.GetMyHeros().Find(hero => hero.HasEquip)!;
        var piece = hero.WornEquips.First();
        var slot = piece.Data.EqIndex;
        CharacterBoard.Show(hero);
        Frames();
        Assert.Equal(piece, CharacterPage.instance!.equIcons[slot].info);

        // The list and the tip lie over the character page, so the two closes after Serve lead
        // back to it, and the slot has to be empty by then.
        EquipInfoListDialog.Show(hero, null, slot);
        EquipInfoTipDialog.Show(piece);
        piece.Unset(false, null);
        Serve();
        Close();
        Close();
        Assert.Null(CharacterPage.instance!.equIcons[slot].info);
    }

    [Theory]
    [InlineData("EquipBoard", "0", UIType.Menu_Equip)]
    [InlineData("GuildBoard", "", UIType.Menu_Guild)]
    public void A_task_that_lies_over_the_screen_where_it_is_done_makes_way_for_it(string screen, string page, UIType menu)
    {
        // EquipBoard is left on the intensify page, so the last check can tell whether the jump
        // turned it.
        EquipBoard.Show(EquipBoard.IntensifyPageIndex);
        // In the guild case the guild board covers EquipBoard before the task dialog opens.
        if (menu == UIType.Menu_Guild)
            GuildBoard.Show();
        Serve();
        TaskDialog.Show(TaskDialog.DailyTab, isEnterFromAdv: false);
        Assert.Equal([menu, UIType.Dialog_Task], Shown);
        GoToTable.Open(screen, page);
        Assert.Equal([menu], Shown);
        // The equip case jumps to page "0", which is the smelting page. The guild case must leave
        // the index where it was.
        Assert.Equal(menu == UIType.Menu_Equip ? EquipBoard.SmeltPageIndex : EquipBoard.IntensifyPageIndex, EquipBoard.ShowIndex);
    }
}
