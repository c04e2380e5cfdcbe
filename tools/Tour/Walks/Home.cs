/*
 * Keeps house in the player's home, building by building, then goes to a friend's home and returns
 * after skipped days to see works finished. The steps for the buildings start on the isle and go
 * back to it. Later steps use what earlier ones left: Visit looks for the home's new name from
 * House, and NextMorning ends the training begun in Pond. LackEverything empties the bag on the
 * server and therefore has to be last.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Keeps the own home, works in each building, and helps in a friend's home.</summary>
sealed class Home : IFeature
{
    /// <summary>
    /// Read anew at each use, so that waiting conditions see changes. The player must already have
    /// a home.
    /// </summary>
    static HomeInfo Own => Client.Me.Home!;

    public void Walk(Guide guide)
    {
        guide.Tap("仙府");
        guide.Expect<HomeBoard>();
        guide.Picture("Isle");
        House(guide);
        Chests(guide);
        Tree(guide);
        Pond(guide);
        Visit(guide);
        NextMorning(guide);
        LackEverything(guide);
    }

    static void EnterHouse(Guide guide) => guide.Tap("button", within: guide.Cell<HomeBuildingView>(view => view.buildingID == HomeBuildingData.FamilyID));

    /// <summary>
    /// Expects the page of a building to be open and stays on it; the work itself is finished only
    /// after a skipped day.
    /// </summary>
    static void Upgrade(Guide guide)
    {
        guide.Tap("升级");
        guide.Tap("开工");
        guide.ExpectText("升级中");
    }

    static void House(Guide guide)
    {
        guide.Tap("清扫");
        guide.ExpectMessage("+20");
        guide.Tap("改名");
        guide.Type("InputField", "观澜居");
        guide.Tap("确定");
        // The new name is confirmed twice, once in the input and once in the question after it.
        guide.Tap("确定");
        guide.ExpectMessage("更改名称成功");
        guide.Tap("日志");
        guide.Picture("Log");
        guide.Back();
        guide.Tap("商店");
        // The sell dialog may cover the store, and only then needs a Back of its own.
        if (guide.IsOpen<SellGoldItemDialog>())
            guide.Back();
        guide.Expect<StoreBoard>();
        guide.Back();

        EnterHouse(guide);
        guide.Tap("留言");
        guide.Type("IpfInput", "钥匙在花盆底下");
        guide.Tap("确定");
        guide.ExpectText("钥匙在花盆底下");
        guide.Picture("House");
        guide.Tap("清扫");
        guide.Tap("确定");
        guide.ExpectMessage("+5");
        guide.Back();
    }

    static void Chests(Guide guide)
    {
        guide.Tap("天鉴阁");
        guide.Picture("Chests");
        guide.Visit<ChestItemListDialog>("chest", within: Slot(1));
        guide.Tap("打开");
        // The two chests must show different pictures, the first from the slot that was ready and
        // the second from the one opened at once.
        CloseLoot("star-chest-open-1");
        guide.Tap("立即打开");
        CloseLoot("star-chest-open-2");
        // The first attempt is refused and must leave the slot empty, so that the same button is
        // there for the second.
        guide.RefuseNext("Home.PutInChest");
        guide.Tap("放入流银", within: Slot(0));
        guide.Tap("放入流银", within: Slot(0));
        guide.Expect(() => Own.AdmireStar.HomeChestList[0].HasChest);
        guide.Tap("升级");
        guide.Picture("Upgrade");
        guide.Tap("开工");
        guide.ExpectMessage("需要仙府更高等级");
        // The refused work leaves the upgrade dialog open, so one Back closes it and the next
        // leaves the building.
        guide.Back();
        guide.Back();

        // Goes by the id of the slot and not by its position in the list.
        HomeChestListItem Slot(int id) => guide.Cell<HomeChestListItem>(cell => cell.FieldInfo.ID == id);

        void CloseLoot(string chest)
        {
            guide.ExpectEqual(Sprite.Find(chest), guide.Expect<ChestItemDialog>().imgChest.Sprite);
            guide.Tap("确定");
            // Waits until the dialog is gone, so that the next tap reaches the page below.
            guide.ExpectClosed<ChestItemDialog>();
        }
    }

    static void Tree(Guide guide)
    {
        guide.Tap("结缘树");
        var board = guide.Expect<HomeFateTreeBoard>();
        guide.Tap(board.Items[2].imgAdd);
        guide.Picture("Wishes");
        guide.Cover();
        guide.Tap(guide.Cell<HomePackageItem>("180"));
        guide.Tap("确认");
        guide.Expect(() => Own.FateTreeInfo.items[2].HaveItem);
        // Watering finishes this wish: its item comes by mail and the place becomes empty. It also
        // starts the waiting time that turns the next watering away.
        guide.Tap("water", within: board.Items[0]);
        guide.Tap("确定");
        guide.ExpectMessage("收到新的邮件");
        guide.Expect(() => !Own.FateTreeInfo.items[0].HaveItem);
        guide.Tap("water", within: board.Items[1]);
        guide.ExpectMessage("浇水CD中");
        guide.Picture("Tree");
        guide.Back();
    }

    static void Pond(Guide guide)
    {
        guide.Tap("修炼池");
        guide.Tap("出关");
        guide.ExpectMessage("修炼未完成");
        guide.Tap("修炼");
        guide.Tap("法");
        guide.Tap(guide.Cell<HeroSimplyItem>(0));
        guide.Picture("Heroes");
        guide.Tap("确定");
        guide.Picture("Trainings");
        // The index counts from zero, so this takes the second training on offer.
        guide.Tap("选择", index: 1);
        guide.ExpectMessage("开始修炼");
        guide.Tap("解锁");
        guide.Tap("确认");
        guide.ExpectMessage("解锁成功");
        guide.Picture("Pond");
        guide.Back();
    }

    static void Visit(Guide guide)
    {
        guide.Tap("btnFriend");
        guide.Picture("Friends");
        guide.Tap("进府");
        guide.ExpectMessage("拜访了你的仙府");
        guide.Tap("帮忙清扫");
        guide.Picture("Thanks");
        guide.Tap("收下");
        guide.Picture("Visit");
        guide.Tap("天鉴阁");
        guide.Tap("加速");
        guide.Tap("收下");
        // The second attempt on the same day is refused, as a friend can be helped this way only
        // once a day.
        guide.Tap("加速");
        guide.ExpectMessage("每日只能帮助同一好友加速一次");
        guide.Back();
        guide.Tap("结缘树");
        guide.Tap("water");
        guide.Tap("确定");
        guide.Tap("收下");
        guide.Back();
        guide.Back();
        guide.ExpectText("已清扫");
        guide.Tap("进府");
        guide.Tap("btnFriend");
        // The name given in House, now seen in the friend list from the friend's side.
        guide.ExpectText("观澜居");
        LoseFriend(guide);
        guide.Back();
        guide.Expect<MainUI>();
    }

    static void LoseFriend(Guide guide)
    {
        guide.Tap("btnFriend");
        // Read before the deletion, because the row that holds it is gone afterwards.
        var name = guide.Cell<HomeFriendItem>(0).icon.info!.Nickname;
        guide.Tap(name);
        guide.Tap("删除好友");
        guide.Tap("确定");
        guide.ExpectMessage("已解除好友关系");
        guide.ExpectNoText(name);
        guide.Back();
    }

    static void NextMorning(Guide guide)
    {
        guide.SkipDays(1);
        guide.BackToCity();
        guide.Tap("仙府");
        guide.Expect<HomeBuildFinishUpgradeDialog>();
        guide.Picture("Upgraded");
        guide.Tap("确定");
        guide.Tap("修炼池");
        // The second place, where Pond put a hero in training. The first was already taken then.
        guide.Tap("出关", index: 1);
        guide.Picture("Trained");
        guide.Tap("确定");
        Upgrade(guide);
        guide.Back();
        guide.Tap("结缘树");
        Upgrade(guide);

        // Taken before the day is skipped, for the level must be exactly one higher once the
        // finished work is confirmed.
        var level = Own.PracticePond.Level;
        guide.SkipDays(1);
        guide.BackToCity();
        guide.Tap("仙府");
        guide.Tap("修炼池");
        guide.Expect<HomeBuildFinishUpgradeDialog>();
        guide.Tap("确定");
        guide.ExpectEqual(level + 1, Own.PracticePond.Level);
    }

    /// <summary>Who lacks what a work takes is told where it comes from.</summary>
    static void LackEverything(Guide guide)
    {
        // Replaces the whole bag, so that whatever a work takes is missing.
        guide.OnServer(player => player.State["Bag"] = new JsonObject());
        guide.Tap("仙府");
        guide.Visit<HomeBuildUpgradeDialog>("升级");
        guide.Tap("天鉴阁");
        // The same button put a chest in earlier; without one it opens the tip about the item.
        guide.Visit<ItemInfoTipDialog>("放入流银");
        guide.Back();
        guide.Tap("修炼池");
        guide.Tap("解锁");
        guide.ExpectMessage("数量不足");
    }
}
