/*
 * Goes through the smithy's pages in turn: smelting, forging, intensifying and gems. The pages
 * work on the same bag and the same heroes, and each step starts where the one before has left the
 * smithy: WearFromTip returns to the smelting page for Smelt, UseUpSymbols stays on the page that
 * Intensify opened, and CompoundGems starts from the gem page. Where an outcome depends on chance,
 * the walk repeats the attempt or picks a piece that cannot fail.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The smithy's four pages, and the tip of a piece with the way to a hero.</summary>
sealed class Equipment : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("装备");
        guide.Expect<EquipBoard>();
        guide.Tap("rules");
        guide.ExpectText("装备规则");
        guide.Back();
        WearFromTip(guide);
        Smelt(guide);
        Forge(guide);
        Intensify(guide);
        UseUpSymbols(guide);
        SetGems(guide);
        CompoundGems(guide);
        ShowKindAfterPiece(guide);
        guide.Back();
        guide.ExpectClosed<EquipBoard>();
    }

    static void WearFromTip(Guide guide)
    {
        // The first piece of the list has to be the one in the first cell, as its IsBind is
        // checked after that cell's tip was used.
        var piece = Client.Equip.allEquipList[0];
        guide.Hold(guide.Cell<EquipDefuseItem>(0), 1);
        guide.Picture("Tip");
        guide.Tap(guide.Expect<EquipInfoTipDialog>().btnEquip);
        guide.Expect<EquipToHeroDialog>();
        guide.Picture("ToHero");
        guide.Tap("装备", within: guide.Cell<EquipToHeroItem>(0));
        guide.ExpectClosed<EquipToHeroDialog>();
        guide.ExpectText("已装备");
        guide.Expect(piece.IsBind);
        guide.Picture("Worn");
        // Takes the piece off again, so that the steps after this one find it unworn.
        guide.Tap("卸下");
        guide.ExpectMessage("装备已被卸载");
        guide.Expect(!piece.IsBind);
        guide.Back();

        // Over the smithy, the tip's buttons turn the page.
        var next = guide.Cell<EquipDefuseItem>(1);
        // Kept before the page turns, to prove that the intensifying page opens with this very
        // piece.
        piece = next.info;
        guide.Hold(next, 1);
        guide.Tap("强化");
        guide.Expect(IntensifyPage.Instance!.info == piece);
        guide.Tap("熔炼");
    }

    static void Smelt(Guide guide)
    {
        guide.Tap("smelt");
        guide.ExpectMessage("先去选择要熔炼的装备");
        guide.Tap("批量选择");
        guide.Tap("白色");
        guide.Tap("绿色");
        var spared = guide.Cell<EquipDefuseItem>(0).info;
        // A tap on a piece chosen by the batch takes it out again. The piece is remembered to
        // prove later that it was not smelted.
        guide.Tap(guide.Cell<EquipDefuseItem>(0));
        guide.Hold(guide.Cell<EquipDefuseItem>(1), 1);
        guide.Tap(guide.Expect<EquipInfoTipDialog>().btnEquip);
        guide.Tap("装备", within: guide.Cell<EquipToHeroItem>(0));
        guide.Back();
        guide.Picture("Smelt");
        var pieces = Client.Equip.GetInfo().Count;
        // A refused smelting must cost no pieces and keep the choice, since the next tap smelts
        // without choosing anew. After the successful one the choice is empty, and the first
        // message comes back.
        guide.RefuseNext("Equip.Defuse");
        guide.Tap("smelt");
        Dismiss(guide);
        guide.ExpectEqual(pieces, Client.Equip.GetInfo().Count);
        guide.Tap("smelt");
        guide.CloseRewards("Smelted");
        guide.Expect(Client.Equip.IsMyEquip(spared));
        guide.Tap("smelt");
        guide.ExpectMessage("先去选择要熔炼的装备");

        var value = Client.Equip.DefuseValueItem.NowAmount;
        guide.Tap(guide.Cell<ShowDefuseValue>(_ => true));
        guide.Tap("确定");
        guide.CloseRewards();
        // The exchange must add 100 to the value read before it, shown with separators: 1250
        // becomes "1,350".
        guide.ExpectText($"{value + 100:#,0}");
    }

    static void Forge(Guide guide)
    {
        guide.Tap("打造");
        guide.Tap(guide.Cell<EquipBuildItem>("雪鹭戒"));
        guide.Tap("普通铸造");
        guide.ExpectMessage("不足");
        guide.Type("inputLevel", "45");
        guide.Press(Key.Return);
        // The typed level is not taken as it stands: for 45 the page settles on 41.
        guide.ExpectEqual(41, BuildPage.instance!.data!.Level);
        guide.Tap("symbol");
        guide.Cover();
        guide.Tap("确定");
        guide.Picture("Forge");
        var before = Client.Equip.GetInfo();
        guide.Tap("天工铸造");
        guide.Picture("Forging");
        guide.CloseRewards();
        // Single fails unless exactly one piece is new compared with the list taken before, and
        // that piece must be of grade 4 or higher.
        guide.Expect(Client.Equip.GetInfo().Except(before).Single().Grade >= 4);
    }

    static void Intensify(Guide guide)
    {
        guide.Tap("强化");
        var page = IntensifyPage.Instance!;
        guide.Tap("全部装备");
        guide.Picture("HeroFilter");
        guide.Tap("炽翎");
        // With the filter on one hero, the list has one entry for each of his equipment slots.
        guide.ExpectEqual(HeroInfo.EquipSlotCount, page.loopList.GetDataLength());
        guide.Tap(UncertainPiece(guide));
        var chance = page.successRate;
        guide.Tap("symbol1");
        guide.Tap("确定");
        // The symbol must raise the shown chance by five over the value noted before it was
        // placed.
        guide.ExpectEqual(chance + 5, page.successRate);
        guide.Picture("Intensify");
        // Success is up to chance, so it tries up to ten times and stops at the first failure,
        // whose effect is to be pictured. Ten successes in a row would fail the check below.
        for (var tries = 0; tries < 10 && !page.goFailEff.Active; tries++)
            guide.Tap("intensify");
        guide.Expect(page.goFailEff.Active);
        guide.Picture("Failed");

        guide.Tap("按部位选");
        guide.Expect<SelectEquipDialog>();
        guide.Tap("衣");
        guide.Tap("白色");
        guide.ExpectText("没有这样的装备");
        guide.Tap("冠");
        guide.Picture("Select");
        guide.Cover();
        // A piece at level 0 cannot fail, so a single attempt must bring it to level 1.
        guide.Tap("选择", within: guide.Cell<SelectEquipListItem>(cell => cell.card.info!.IntensifyLevel == 0));
        guide.Tap("intensify");
        guide.ExpectEqual(1, page.info!.IntensifyLevel);
        guide.Picture("Intensified");
    }

    /// <summary>All other pieces are at levels at which no attempt fails, and then nobody is asked for a symbol.</summary>
    static EquipIntensifyItem UncertainPiece(Guide guide) => guide.Cell<EquipIntensifyItem>(cell => cell.info is { IntensifyLevel: >= 7 });

    /// <summary>Three symbols fill both slots once; after that attempt only one slot can keep its symbol.</summary>
    static void UseUpSymbols(Guide guide)
    {
        var page = IntensifyPage.Instance!;
        var symbol = Client.Item.GetItems(ItemType.EquipIntensifyItem)[0];
        guide.Tap(UncertainPiece(guide));
        // Counts on three or more symbols. With five, one slot is used until three are left (5, 4,
        // 3); then both are filled, and the attempt leaves one.
        while (symbol.NowAmount > 1)
        {
            foreach (var slot in (int[])[1, 2])
            {
                // Leaves a slot alone that still holds its symbol, and keeps the second slot empty
                // while more than three remain.
                if (page.symbolIcons[slot - 1].Object.Active || slot == 2 && symbol.NowAmount > 3)
                    continue;
                guide.Tap($"symbol{slot}");
                guide.Tap("确定");
            }
            guide.Tap("intensify");
        }
        // With one symbol left, the chance must hold the bonus of one symbol, although two slots
        // were filled before.
        guide.ExpectEqual(page.info!.GetEquipIntensifyData()!.SucProbability + symbol.ItemParam, page.successRate);
    }

    static void SetGems(Guide guide)
    {
        guide.Tap("镶嵌");
        var page = GemStonePage.Instance!;
        // Looks for a worn piece with exactly three sockets, the first two filled and the third
        // locked, on a hero above level 50. The third is the socket used below.
        guide.Tap(guide.Cell<EquipGemStoneItem>(cell => cell.info is { HeroLevel: > 50, IsBind: true, GetGems: [> 0, > 0, EquipInfo.LockedSocket] }));
        var hero = page.info!.Hero!;
        var socket = page.stones[2];
        guide.Picture("Gems");
        // The first try, without choosing a tool, is turned down with 只能开启; the second chooses 开孔锥
        // and opens the socket.
        guide.Tap(socket);
        guide.Tap("确定");
        guide.ExpectMessage("只能开启");
        guide.Tap(socket);
        guide.Tap("开孔锥");
        guide.Tap("确定");
        guide.Tap("butOK");

        // Noted with the new socket open but empty. A gem must raise the power, and removing it at
        // the end must bring back exactly this value.
        var power = hero.BattlePoint;
        guide.Tap(guide.Cell<GemStoneItem>(0));
        guide.Tap("butOK");
        guide.Expect(hero.BattlePoint > power);
        guide.Tap(socket);
        guide.Picture("GemUpgrade");
        guide.Tap("升级");
        guide.Tap("butOK");
        guide.ExpectEqual("2级赤焰钻", socket.StoneInfo!.StoneData!.Name);
        guide.Tap(socket);
        // Taps again only if the first tap has not brought up the notice, as a second tap would
        // otherwise meet the notice.
        if (!guide.IsOpen<NoticeTip>())
            guide.Tap(socket);
        guide.Tap("butOK");
        guide.ExpectEqual(power, hero.BattlePoint);
    }

    static void CompoundGems(Guide guide)
    {
        guide.Tap("宝石合成");
        guide.Expect<GemStoneComposeDialog>();
        guide.Tap("gem", index: 0);
        guide.Tap("1级赤焰钻");
        guide.Picture("Compound");
        guide.Tap("合成");
        guide.CloseRewards();
        guide.Back();
    }

    /// <summary>An icon that is reused for a kind of equipment must forget the piece that it showed.</summary>
    static void ShowKindAfterPiece(Guide guide)
    {
        GetEquipDialog.Show(Client.Equip.allEquipList[0]);
        guide.Picture("Received");
        // Gives the icon that has just shown a piece a mere kind of equipment; the name on the
        // screen must then be that of the kind.
        guide.Expect<GetEquipDialog>().Equip.SetItemIconData(Client.Equip[91101], 6);
        guide.ExpectText(Client.Equip[91101]!.Name);
        guide.Tap("确定");
    }

    /// <summary>
    /// Closes the notice after a refusal if there is one; without it, a tap on butOK would find no
    /// button.
    /// </summary>
    static void Dismiss(Guide guide)
    {
        if (guide.IsOpen<NoticeTip>())
            guide.Tap("butOK");
    }
}
