/*
 * Walks the bag from its overflow to its handbook, setting up stock through guide.OnServer and
 * checking what the client then holds. The steps run on one player and one bag, so their order
 * counts: Walk hands out boxes before Use opens them, and selling, extending and smelting change
 * what later steps find. FollowUses replaces the whole bag and therefore comes after the steps
 * that need the earlier stock. Open and Held serve the steps that deal with a single item, and
 * OpenLastBox prepares both runs of OpenLastBoxIntoFullBag.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The bag: its overflow, details, boxes, sales, the filter, the extension and the handbook.</summary>
sealed class Bag : IFeature
{
    const int Pills = 30401, GoldPouch = 30200, Dew = 30500, Box = 31300, GemPouch = 60700, WeaponBox = 33400, SetBox = 33700, TigerWine = 33000, SilkBag = 33100;

    public void Walk(Guide guide)
    {
        // Twelve boxes are more than the 10 that can be opened at once, so Use can reach that
        // limit.
        guide.Give((Box, 12), (TigerWine, 1), (SilkBag, 1));
        EmptyOverflow(guide);
        FollowSource(guide);
        Sell(guide);
        Use(guide);
        Extend(guide);
        SellMany(guide);
        Smelt(guide);
        ReadHandbook(guide);
        ShowSharedDialogs(guide);
        OpenLastBoxIntoFullBag(guide);
        FollowUses(guide);
        FollowSources(guide);
    }

    static int Held(int item) => Client.Item[item]!.NowAmount;

    /// <summary>
    /// Finds the cell among those the bag now shows, so the right tab must be open first. Rooms
    /// without an item have no info and are passed over.
    /// </summary>
    static void Open(Guide guide, int item)
    {
        guide.Tap(guide.Cell<ItemPackageGrid>(cell => cell.info?.Data.ID == item));
        guide.Expect<PackageItemInfoDialog>();
    }

    /// <summary>Two kinds of iron wait for a room in a bag that pills of long life fill. When those are sold, the last ones have room.</summary>
    static void EmptyOverflow(Guide guide)
    {
        const int iron = 60900, fineIron = 60901, fillers = 30801;
        guide.OnServer(player =>
        {
            var stacks = player.State["Bag"]!.AsObject();
            stacks.Remove($"{iron}");
            stacks.Remove($"{fineIron}");
            // Fills the stack the pills already have and every free room. With a limit of 100 a
            // stack and 4 free rooms this gives 100 × 5 = 500. The irons are removed first, so the
            // rooms they held count as free. The pills must already have an entry, or the lookup
            // fails.
            stacks[$"{fillers}"]!["Amount"] = Client.Item[fillers]!.MaxAmount * (1 + player.FreeRooms((int)ItemClass.Consumable)!.Value);
            // Each inner array is an item's ID followed by its amount.
            player.State["CacheData"]!["BagCache"]!["Items"] = new JsonArray(new JsonArray(iron, 5), new JsonArray(fineIron, 1));
        });
        guide.Tap("背包");
        guide.Expect<GetCacheItemDialog>();
        guide.Tap("扩充并保留");
        guide.ExpectMessage("最少选择一个");
        guide.Tap("全部保留");
        // Takes the fine iron out of the selection again, so only the 5 irons are kept and
        // something is left to throw away on the next visit.
        guide.Tap(guide.Cell<CacheRewardListItem>(entry => entry.info.Data.ID == fineIron));
        guide.Picture("Overflow");
        guide.Cover();
        guide.Tap("扩充并保留");
        guide.Expect<GetItemDialog>();
        guide.ExpectEqual(5, Held(iron));
        guide.Tap("确定");

        guide.BackToCity();
        guide.Tap("背包");
        guide.Tap("丢弃");
        guide.Tap("残忍丢弃");
        guide.ExpectClosed<GetCacheItemDialog>();
        guide.ExpectEqual(0, Client.Bag.GetCache().Count);

        // The fine iron waits once more, and this time the dialog is left without a decision.
        // Selling the whole stock of pills must then bring it into the bag by itself.
        guide.OnServer(player => player.State["CacheData"]!["BagCache"]!["Items"] = new JsonArray(new JsonArray(fineIron, 1)));
        guide.Tap("背包");
        guide.Expect<GetCacheItemDialog>();
        guide.Back();
        Open(guide, fillers);
        guide.Tap("出售");
        guide.Tap("最大");
        guide.Tap("出售");
        guide.CloseRewards();
        guide.ExpectEqual(1, Held(fineIron));
        guide.Picture("Board");
        guide.Visit<CommonRuleDialog>("rules");
    }

    static void FollowSource(Guide guide)
    {
        Open(guide, Pills);
        guide.Picture("Details");
        guide.Tap(guide.Cell<ItemGetWayListItem>("侠客行囊"));
        guide.Expect<ItemInfoTipDialog>();
        guide.Picture("Tip");
        guide.Visit<AltarBoard>(guide.Cell<ItemGetWayListItem>("凡尘历练"));
        // Coming back from the altar must restore the tip of the box, not that of the pills the
        // path began with. The two steps back then close the tip and the details.
        guide.ExpectEqual(Box, guide.Expect<ItemInfoTipDialog>().data!.ID);
        guide.Back();
        guide.Back();
    }

    static void Sell(Guide guide)
    {
        Open(guide, GoldPouch);
        guide.Tap("出售");
        guide.Expect<SellDialog>();
        guide.Tap("−");
        guide.ExpectText("售出单价");
        guide.Hold("＋", 1);
        // Holding the button has to climb to the whole stock, so the same number stands on both
        // sides of the slash.
        guide.ExpectText($"{Held(GoldPouch)}/{Held(GoldPouch)}");
        guide.Picture("Sell");
        guide.Tap("最大");
        // A refused sale must leave the dialog open, since the next press sells from it without
        // setting the amount again.
        guide.RefuseNext("Bag.SellItem");
        guide.Tap("出售");
        guide.ExpectMessage("出售失败");
        guide.Tap("出售");
        guide.ExpectClosed<PackageItemInfoDialog>();
        guide.ExpectEqual(0, Held(GoldPouch));
    }

    static void Use(Guide guide)
    {
        Open(guide, Dew);
        guide.Tap("使用");
        guide.ExpectMessage("活力满满");

        Open(guide, TigerWine);
        guide.Tap("使用");
        guide.ExpectMessage("药效上来了");
        guide.ExpectClosed<PackageItemInfoDialog>();

        // Counted before opening. 最大 stops at 10 and one − makes it 9, so exactly 9 boxes must be
        // gone afterwards.
        var boxes = Held(Box);
        Open(guide, Box);
        guide.Tap("使用");
        guide.Tap("最大");
        guide.ExpectMessage("一次性最多开启10个");
        guide.Tap("−");
        guide.Picture("Use");
        guide.Tap("开启");
        guide.Expect<GetItemDialog>();
        guide.ExpectEqual(boxes - 9, Held(Box));
        guide.Picture("Reward");
        guide.Tap("确定");
        guide.Back();

        Open(guide, SilkBag);
        guide.Tap("使用");
        guide.Tap("开启");
        guide.CloseRewards();
        guide.Back();

        Open(guide, WeaponBox);
        guide.Tap("使用");
        guide.Tap("开启");
        guide.ExpectText("恭喜获得以下装备");
        guide.Tap("确定");
        guide.Back();

        // This box gives its reward straight after 使用, with no amount to confirm by 开启.
        Open(guide, SetBox);
        guide.Tap("使用");
        guide.Expect<GetItemDialog>();
        guide.Picture("RewardSet");
        guide.Tap("确定");
        guide.Back();
    }

    static void Extend(Guide guide)
    {
        var bag = guide.Expect<PackageBoard>().ShowBagInfo;
        // Kept as a number before the purchase. After one press of ＋ the extension is worth 2
        // rooms, so 100 rooms would become 102.
        var rooms = bag.AllRoom;
        guide.Tap("extend");
        guide.Tap("＋");
        guide.Picture("Extend");
        guide.Cover();
        guide.Tap("扩充");
        guide.ExpectClosed<BagExtendDialog>();
        guide.ExpectText($"/{rooms + 2}");
    }

    static void SellMany(Guide guide)
    {
        guide.Tap("材料");
        guide.Tap("出售");
        guide.ExpectMessage("请先选中物品");
        guide.Tap("Grade2");
        var picks = PackageBoard.instance!.mutiSelectItem;
        // The picks are keyed by cell position. Both items are remembered now, because the tap on
        // cell 0 takes the first out of the selection. They must be different items, or the check
        // after the sale could not hold for both.
        var spared = picks[0].Data;
        var sold = picks[1].Data;
        guide.Tap(guide.Cell<ItemPackageGrid>(0));
        // Opening and closing the rules must not lose the filter, which the next check reads from
        // its cell.
        guide.Tap("rules");
        guide.Back();
        guide.Expect(guide.Cell<GradeTagItem>(1).togSelect.On);
        guide.Picture("Filter");
        guide.Tap("出售");
        // The sum is taken after cell 0 was deselected, so it leaves the spared stack out. The
        // format groups thousands, as in 1,234.
        guide.ExpectText($"是否出售{picks.Values.Sum(room => room.Amount):#,0}件物品");
        guide.Tap("确认");
        guide.ExpectText("出售获得");
        guide.Expect(sold.NowAmount == 0 && spared.NowAmount > 0);
        guide.Tap("确定");
        // The sale must also have emptied the selection, so a second press finds nothing to sell.
        guide.Tap("出售");
        guide.ExpectMessage("请先选中物品");
    }

    static void Smelt(Guide guide)
    {
        guide.Tap("装备");
        guide.Picture("Equipment");
        guide.Tap("筛选");
        guide.Tap("Grade1");
        guide.Tap("lowest");
        guide.Picture("Levels");
        guide.Tap("6");
        // Remembered before the tap, because the cell may show another piece once the smelting is
        // done.
        var spared = guide.Cell<EquipPackageGrid>(0).info!;
        guide.Tap(guide.Cell<EquipPackageGrid>(0));
        guide.Tap("rules");
        guide.Back();
        // Copied into a list of its own, so the pieces can still be checked for after smelting has
        // changed the board's selection.
        var pieces = PackageBoard.instance!.mutiSelectEquip.Values.ToList();
        // The count is checked as well, because TrueForAll is true for an empty list.
        guide.Expect(pieces.Count > 0 && pieces.TrueForAll(piece => piece is { Grade: 1, HeroLevel: >= 6 }));
        guide.Tap("熔炼");
        guide.Tap("确认");
        guide.ExpectText("熔炼获得");
        guide.Expect(!pieces.Exists(Client.Equip.IsMyEquip) && Client.Equip.IsMyEquip(spared));
        guide.Tap("确定");
    }

    static void ReadHandbook(Guide guide)
    {
        guide.Tap("图鉴");
        guide.Expect<BookBoard>();
        guide.Picture("Handbook");
        guide.Tap("项链");
        guide.ExpectEqual(EquipmentType.Necklace, guide.Cell<BookItem>(0).data.KindInBook);
        guide.Back();
        guide.Expect<PackageBoard>();
    }

    static void OpenLastBoxIntoFullBag(Guide guide)
    {
        // First run: the gem is kept by buying one material room, after a detour through 丢弃物品 that
        // 继续扩充 takes back. Second run: the gem is given up. OpenLastBox clears the gems before
        // each, so the counts 1 and 0 speak of that run alone.
        OpenLastBox(guide);
        guide.ExpectMessage("背包空间不足，需要扩充1个材料格，");
        guide.Picture("Full");
        guide.Tap("丢弃物品");
        guide.Tap("继续扩充");
        guide.Tap("全部保留");
        guide.Tap("扩充并保留");
        guide.Tap("确定");
        guide.Expect<PackageBoard>();
        guide.ExpectEqual(1, Client.Bag.GetItems(ItemType.EquipGemItem).Count);

        OpenLastBox(guide);
        guide.Tap("丢弃物品");
        guide.Tap("确定放弃");
        guide.Expect<PackageBoard>();
        guide.ExpectEqual(0, Client.Bag.GetItems(ItemType.EquipGemItem).Count);
    }

    static void OpenLastBox(Guide guide)
    {
        guide.OnServer(player =>
        {
            var stacks = player.State["Bag"]!.AsObject();
            // Removing a key that is not there does nothing, so gems the player lacks need no
            // check.
            foreach (var item in Client.Item.GetItems(ItemType.EquipGemItem))
                stacks.Remove($"{item.ID}");
            stacks[$"{GemPouch}"] = new JsonObject { ["ID"] = GemPouch, ["Amount"] = 1 };
            var stones = Client.Item.FindItemByType(ItemType.IntensifyMat)!;
            // Stones take up every material room: 20 rooms of 100 would need 2000. The rooms are
            // read at each call, so the second run also fills the one bought in the first. The
            // stones must already have an entry in the bag.
            stacks[$"{stones.ID}"]!["Amount"] = stones.MaxAmount * Client.Bag.GetBagInfoByType(ItemClass.Material)!.AllRoom;
        });
        guide.Tap("背包");
        Open(guide, GemPouch);
        guide.Tap("使用");
        guide.Tap("确定");
    }

    /// <summary>The use button of what is spent elsewhere leads there.</summary>
    static void FollowUses(Guide guide)
    {
        ItemType[] kinds =
        [
            ItemType.SkillPotion, ItemType.EquipTridhatuIron, ItemType.AltarExchangeTicket, ItemType.ChestKey, ItemType.GoldTrumept,
            ItemType.SilveryTrumept, ItemType.SweepTicket, ItemType.EquipGemItem, ItemType.EquipTrepaItem, ItemType.EquipBuildItem,
            ItemType.IntensifyMat, ItemType.ExpPotion, ItemType.SoulStone, ItemType.HeroFuseStone, ItemType.TalentLock, ItemType.CommonStone,
            ItemType.BreakItem, ItemType.StoryItem, ItemType.SkillFragment,
        ];
        var items = Array.ConvertAll(kinds, kind => Client.Item.FindItemByType(kind)!);
        guide.OnServer(player =>
        {
            var stacks = new JsonObject();
            foreach (var item in items)
                stacks[$"{item.ID}"] = new JsonObject { ["ID"] = item.ID, ["Amount"] = 30 };
            // Replaces the whole bag, so nothing from the earlier steps remains after this.
            player.State["Bag"] = stacks;
        });
        foreach (var item in items)
        {
            guide.Tap("背包");
            // The item's class names its tab, which must be open before Open can find the cell.
            guide.Tap($"{item.ItemClass}");
            Open(guide, item.ID);
            guide.Tap("使用");
            guide.Expect(() => UI.Dialog.CurrentDialog != UIType.Dialog_PackageItemInfo);
            guide.BackToCity();
        }
    }

    /// <summary>Each kind of source leads to its screen.</summary>
    static void FollowSources(Guide guide)
    {
        // Takes one unlocked source for each class of source, with the first item that offers it.
        // Ten items sharing a class of source make one visit. The list is complete before the
        // first visit, so the visits cannot alter it.
        var sources = Client.Item.SelectMany(item => item.GetWayInfo.GetWayList(), (item, way) => (Item: item, Way: way))
            .Where(source => !source.Way.IsLocked).DistinctBy(source => source.Way.GetType()).ToList();
        foreach (var (item, way) in sources)
        {
            ItemInfoTipDialog.Show(item);
            guide.Tap(guide.Cell<ItemGetWayListItem>(way.GetName()));
            // A source may itself be an item, whose tip opens in the same kind of dialog. Then the
            // dialog stays the same, and only the changed item shows that the tap led somewhere.
            guide.Expect(() => UI.Dialog.CurrentDialog != UIType.Dialog_ItemInfoTip || guide.Expect<ItemInfoTipDialog>().data != item);
            guide.BackToCity();
        }
    }

    /// <summary>Other features open these.</summary>
    static void ShowSharedDialogs(Guide guide)
    {
        List<ItemAmount> items = [new(10200, 120), new(8022, 1), new(40122, 10), new(60609, 2)];
        guide.Screen("Preview", () => GetItemPreviewDialog.Show("奖励预览", items, UI.Dialog.CloseUI), UI.Dialog.CloseUI);
        guide.Screen("Select", () => SelectItemDialog.Show(ItemType.ExpPotion, null), () =>
        {
            guide.Cover();
            UI.Dialog.CloseUI();
        });
        guide.Screen("SelectNothing", () => CustomAmountSelectItemDialog.Show([], null), UI.Dialog.CloseUI);
        // Closed by selling everything instead of CloseUI, so the next line checks that the sale
        // itself closes it.
        guide.Screen("SellGold", () => SellGoldItemDialog.Show(Client.Bag.GetItems(ItemType.GoldTicket)), () => guide.Tap("全部出售"));
        guide.ExpectClosed<SellGoldItemDialog>();
    }
}
