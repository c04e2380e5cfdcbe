/*
 * Opens game screens over a signed-in player's data, makes a choice and checks it again after a
 * detour or a change in what the player owns. Stock is set directly on the Client's items, so a
 * test knows the exact amounts that the screen has to show. LookElsewhere covers the screen with a
 * menu and closes that again, while UI.Dialog.Refresh updates the open screens in place. After a
 * detour the static instance has to be read anew, since a reference taken earlier belongs to the
 * old screen.
 */
using GameClient;
using GameUI;

namespace Tests;

/// <summary>What the player has chosen on a screen stays when the screen comes back.</summary>
public sealed class ChoiceTests : SignedInTest
{
    public ChoiceTests()
    {
        Client.Login.InitLogin();
        MainUI.Show();
    }

    /// <summary>A menu covers the screen, which is then made anew.</summary>
    static void LookElsewhere()
    {
        // The frames in between let the covered screen be taken down; closing at once would not
        // prove that the choice survives a rebuild.
        BookBoard.Show(EquipmentType.All);
        Frames();
        UI.Dialog.CloseUI();
        Frames();
    }

    [Fact]
    public void A_cheap_potion_is_not_changed_for_the_one_from_the_bag()
    {
        var kinds = Client.Item.GetItems(ItemType.ExpPotion);
        kinds[0].SetAmount(5, null);
        kinds[^1].SetAmount(5, null);
        // The dialog is opened for the last kind and the first is picked afterwards, so a rebuild
        // that merely repeats the opening would select the wrong potion.
        HeroLvUpDialog.Show(kinds[^1].MyInfo);
        Assert.Equal(kinds[^1], HeroLvUpDialog.instance!.SelectedExpPotion);
        HeroLvUpDialog.instance.SelectExpPotion(kinds[0]);
        LookElsewhere();
        Assert.Equal(kinds[0], HeroLvUpDialog.instance!.SelectedExpPotion);
        // The highlight has to agree with the selection: one lit button, and it is the one for
        // kinds[0].
        Assert.Equal([kinds[0]], HeroLvUpDialog.instance.useExpPotion.Where(button => button.goSelected.Active).Select(button => button.data));
    }

    [Fact]
    public void A_picker_that_stays_open_moves_on_when_the_chosen_kind_is_used_up()
    {
        var kinds = Client.Item.GetItems(ItemType.StaminaPotion).Take(2).ToList();
        kinds.ForEach(kind => kind.SetAmount(1, null));
        List<ItemData> used = [];
        // The final false keeps the picker open after an OK, so that several can follow. The
        // callback sets the amount to 0, which uses up the kind just chosen.
        CommonChooseDialog.Show(kinds.ConvertAll(kind => new ItemAmount(kind, 1)), kind =>
        {
            used.Add(kind);
            kind.SetAmount(0, null);
        }, "", "", false);
        CommonChooseDialog.instance!.SelectIntensifySymbol(kinds[1]);
        LookElsewhere();
        // The first OK uses kinds[1], the picker moves on to kinds[0] for the second, and the
        // third finds nothing left and must not call back.
        for (var i = 0; i < 3; i++)
            CommonChooseDialog.instance!.BtnOKorCancel(true);
        Assert.Equal([kinds[1], kinds[0]], used);
    }

    [Fact]
    public void The_amount_for_a_sale_stays_while_the_player_holds_as_many()
    {
        var item = Client.Item.GetItems(ItemClass.Material).Find(item => item.InBag)!;
        // Nine in stock and a change of 6 on top of the starting 1 give "7/9".
        item.SetAmount(9, null);
        PackageBoard.ShowItemInfo = item.MyInfo;
        SellDialog.Show();
        SellDialog.instance!.ChangeSellAmount(6, false);
        UI.Dialog.Refresh();
        LookElsewhere();
        Assert.Equal("7/9", SellDialog.instance!.txtAmount.Value);
        // With 3 left the chosen 7 can no longer be sold, so the amount is cut down to the stock:
        // "3/3".
        item.SetAmount(3, null);
        UI.Dialog.Refresh();
        Assert.Equal("3/3", SellDialog.instance!.txtAmount.Value);
    }

    [Fact]
    public void An_open_bag_shows_what_the_heroes_win_meanwhile()
    {
        var items = Client.Item.GetItems(ItemClass.Material).FindAll(item => item.InBag);
        var (known, other) = (items[0], items[1]);
        // With the stock emptied, the bag opens with one material. Below, that one grows from 1 to
        // 3 in its existing cell, while the other goes from 0 to 1 and needs a new one.
        items.ForEach(item => item.SetAmount(0, null));
        known.SetAmount(1, null);
        PackageBoard.Show(null);
        UI.Dialog.CloseDialogs();
        // The tab is looked up by its item class, so the test does not depend on the order of the
        // tabs.
        PackageBoard.instance!.OnClickTab(Client.Bag.GetBagList().FindIndex(bag => bag.Data.ItemClass == ItemClass.Material));
        Seconds(3);
        known.SetAmount(3, null);
        other.SetAmount(1, null);
        Frames();
        var shown = PackageBoard.instance!.scrollContent.GetItemList().OfType<ItemPackageGrid>().Select(cell => (cell.info?.Data, cell.info?.Amount)).ToList();
        Assert.Contains((known, 3), shown);
        Assert.Contains((other, 1), shown);
    }

    [Fact]
    public void The_mantra_and_its_buff_are_still_shown()
    {
        MantraDialog.Show(Client.Me.GetMyHeros()[0]);
        MantraDialog.Instance!.OnClickMantra(MantraDialog.Instance.MantraIcon[2].Id);
        var page = MantraDialog.Instance.CurrentMantraPage!;
        page.ChooseBuffIcon(page.Buffs[1]);
        // The icons are made anew with the page, so the Info behind the chosen one is kept for the
        // comparison.
        var chosen = page.Buffs[1].Info;
        LookElsewhere();
        Assert.Same(chosen, MantraDialog.Instance!.CurrentMantraPage!.CurrentMantraIcon!.Info);
    }

    [Fact]
    public void Symbols_stay_in_their_slots_while_the_heroes_win_equipment_and_while_the_player_looks_elsewhere()
    {
        var symbol = Client.Item.GetItems(ItemType.EquipIntensifyItem)[^1];
        // Two symbols are needed because the same kind goes into slots 1 and 2.
        symbol.SetAmount(2, null);
        var piece = Client.Equip.allEquipList[0];
        piece.IntensifyLevel = 7;
        EquipBoard.Show(EquipBoard.IntensifyPageIndex);
        IntensifyPage.Instance!.SetData(piece);
        IntensifyPage.Instance.SetIntensifyData(1, symbol);
        IntensifyPage.Instance.SetIntensifyData(2, symbol);
        // The rate of 100 stands for both symbols being in place; the later checks compare it
        // instead of looking into the slots.
        Assert.Equal(100, IntensifyPage.Instance.successRate);

        // A copy of the piece's own data under Index 0 serves as the newly won equipment. Its
        // arrival and the refresh must not empty the slots.
        Client.Equip.AddInfo(new(piece.ToArray()) { Index = 0 });
        UI.Dialog.Refresh();
        Assert.Equal(100, IntensifyPage.Instance.successRate);
        LookElsewhere();
        Assert.Equal((piece, 100), (IntensifyPage.Instance!.info, IntensifyPage.Instance.successRate));
    }

    [Fact]
    public void A_hero_whose_pieces_were_listed_before_can_be_chosen_again()
    {
        var hero = Client.Me.GetMyHeros().Find(hero => hero.HasEquip)!;
        EquipBoard.Show(EquipBoard.IntensifyPageIndex);
        var page = IntensifyPage.Instance!;
        // The length of the unfiltered list, to which it has to return after a piece is chosen.
        var all = page.loopList.GetDataLength();
        // The second round is the point of the test: choosing the same hero again has to filter
        // the list just as the first time did.
        for (var times = 0; times < 2; times++)
        {
            page.dropDownList.Changecaption($"{hero.Data.ID}");
            Assert.Equal(hero.WornEquips.Count(), page.loopList.GetDataLength());
            // Choosing a piece from the whole stock lifts the hero filter.
            page.Choose(Client.Equip.allEquipList[0]);
            Assert.Equal(all, page.loopList.GetDataLength());
        }
    }

    [Fact]
    public void The_gem_page_shows_the_gems_that_the_heroes_win_meanwhile()
    {
        var gems = Client.Item.GetItems(ItemType.EquipGemItem);
        // One gem is in stock when the page opens. After the refresh the page has to show a higher
        // count for it, 3, and a cell for the kind that was missing.
        gems.ForEach(gem => gem.SetAmount(0, null));
        gems[0].SetAmount(1, null);
        EquipBoard.Show(EquipBoard.GemPageIndex);
        Frames();
        gems[0].SetAmount(3, null);
        gems[1].SetAmount(1, null);
        UI.Dialog.Refresh();
        Frames();
        Assert.Equal([(gems[0], "3"), (gems[1], "1")],
            GemStonePage.Instance!.stoneContent.GetItemList().OfType<GemStoneItem>().Select(cell => (cell.data, cell.Icon.labAmount!.Value)));
    }

    [Fact]
    public void A_story_task_stays_folded_while_time_passes()
    {
        TaskDialog.Show(TaskDialog.DailyTab, isEnterFromAdv: false);
        Frames();
        var row = TaskDialog.instance!.Object.GetBelow<MainTaskItem>()!;
        // The test does not assume whether a row starts open; it checks that the click flips the
        // state and that CumulativeOnline leaves it flipped.
        var wasShown = row.goDetail.Active;
        // The handler gets null instead of event data, so it has to work without reading it.
        row.OnPointerClick(null!);
        Client.System.CumulativeOnline();
        Frames();
        Assert.Equal(!wasShown, row.goDetail.Active);
    }

    [Fact]
    public void The_tickets_for_a_breach_stay_chosen()
    {
        // Five tickets are in stock and one is added to the breach, so exactly one has to be
        // listed after the detour.
        Client.Item.GetItems(ItemType.ArtifactBreachTicket)[0].SetAmount(5, null);
        ArtifactBreachDialog.Show(Client.Artifact.GetInfoSortByLevel(0).Find(artifact => artifact.Level.IsMaxExp)!);
        Dialog().TicketIcons[0].AddAmount();
        LookElsewhere();
        Assert.Single(Dialog().getTicketsList());

        // Looks the dialog up on each call, since LookElsewhere replaces it.
        static ArtifactBreachDialog Dialog() => UI.Dialog.GetBaseUI<ArtifactBreachDialog>(UIType.Dialog_ArtifactBreach)!;
    }

    [Fact]
    public void A_price_turns_green_as_soon_as_the_player_can_pay_it()
    {
        // With neither gems nor gold, both kinds of trumpet start out too dear.
        Client.Me.Gem.SetAmount(0, null);
        Client.Me.Gold.SetValue(0, Client.System.NowTimeStamp);
        BuyTrumpetDialog.Show(1, TrumpetMsgType.Gold_Trumepet);
        var dialog = UI.Dialog.GetBaseUI<BuyTrumpetDialog>(BuyTrumpetDialog.ThisInfo.Type)!;
        Assert.Contains("red", dialog.txtPrice.Value);
        // The item tip lies over the shop dialog while the gems arrive, so the price has to be
        // coloured anew when the tip closes. A tip is no menu, so the dialog object stays the same
        // and can be used further.
        ItemInfoTipDialog.Show(Client.Me.Gem.Data);
        Client.Me.Gem.SetAmount(100_000, null);
        UI.Dialog.CloseUI();
        Assert.Contains("green", dialog.txtPrice.Value);

        // This kind is paid in gold, which is still 0, so the price turns red in spite of the
        // gems. The gold that comes next has to turn it green without a refresh or a close.
        dialog.OnChooseTrumpet((int)TrumpetMsgType.Silvery_Trumepet);
        Assert.Contains("red", dialog.txtPrice.Value);
        Client.Me.Gold.ChangeValue(1_000_000);
        Assert.Contains("green", dialog.txtPrice.Value);
    }
}
