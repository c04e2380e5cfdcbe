/*
 * Tests a signed-in client's items, its stacks and the rooms of its bags. Most tests set amounts
 * or used rooms on the client and read the result back at once. Others raise requests and then
 * either call Serve, which has them carried out and returns their text, or Answer, which hands
 * back the waiting request and replies with the given text. Since rooms and amounts belong to
 * shared bag objects, tests take a baseline or set the counters before they measure.
 */
using GameClient;
using Server.Game;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class ItemTests : SignedInTest
{
    const int Material = 30300, Consumable = 11500, Potion = 30401;

    readonly List<string> events = [];

    /// <summary>
    /// Joins the arguments of each change with spaces, so that an entry reads as item id, old
    /// amount, new amount.
    /// </summary>
    public ItemTests() =>
        Client.EventMgr.AddListener(EventEnum.Item_AmountChange, (_, args) => events.Add(string.Join(' ', args)));

    static ModBag Bag => Client.Bag;
    static BagInfo Room(ItemClass kind) => Bag.GetBagInfoByType(kind)!;

    [Fact]
    public void Items_are_of_the_class_that_bears_their_kinds_name()
    {
        Assert.IsType<RewardGold>(Client.Item.FindItemByType(ItemType.RewardGold));
        Assert.IsType<ExpPotion>(Client.Item[Potion]);
        Assert.Equal(typeof(ItemData), Client.Item.FindItemByType(ItemType.Gem)!.GetType());
        Assert.Equal(typeof(ItemData), Client.Item.FindItemByType(ItemType.MeridianStone)!.GetType());

        // The icon's frame comes from the grade entry one above the item's own Grade, so a grade
        // of 2 would take the frame of Grades[3].
        var stone = Client.Item.FindItemByType(ItemType.SoulStone)!;
        Assert.Same(Client.Item.Grades[stone.Grade + 1].ClipFrame, stone.Icon.Frame);
        var drink = Client.Item.FindItemByType(ItemType.AgentiaItem)!;
        Assert.Equal((0, drink.skillLevel), (drink.ItemParam, drink.ItemBuff!.Level));
        Assert.Contains(Client.Item[31300]!, Client.Item[Potion]!.GetWayInfo.DroppedRewardBoxs);
    }

    [Fact]
    public void Stacks_tell_of_their_changes_and_take_their_rooms()
    {
        var item = Client.Item[Material]!;
        // Empties the item first, so that the baseline holds no room of its own; the events of
        // this step are then dropped.
        item.SetAmount(0, null);
        var used = Room(ItemClass.Material).UsedRoom;
        events.Clear();

        // Going from zero to zero must raise no event: the list at the end holds only the two real
        // changes.
        item.SetAmount(0, null);
        Assert.Null(item.MyInfo);
        // One unit above MaxAmount splits into a full stack and a stack of 1, which takes two
        // rooms.
        item.SetAmount(item.MaxAmount + 1, null);
        Assert.Equal((item.MaxAmount + 1, used + 2), (item.NowAmount, Room(ItemClass.Material).UsedRoom));
        Assert.Equal([item.MaxAmount, 1], Bag.GetGridItems(ItemClass.Material).Where(grid => grid.Data == item).Select(grid => grid.Amount));
        // A change by 0 is refused, and so is taking one more than is held: MaxAmount + 1 less
        // MaxAmount + 2 would leave -1.
        Assert.False(item.MyInfo!.ChangeAmount(0) || item.MyInfo.ChangeAmount(-item.MaxAmount - 2));
        // A negative amount ends as 0, as the second event shows, and gives back both rooms.
        item.SetAmount(-4, null);
        Assert.Equal(used, Room(ItemClass.Material).UsedRoom);
        Assert.Null(item.MyInfo);
        Assert.Equal([$"{Material} 0 {item.MaxAmount + 1}", $"{Material} {item.MaxAmount + 1} 0"], events);

        // Unlike the material, whose MyInfo becomes null at zero, the gems keep their entry in the
        // bag, and it stays the same object.
        Client.Me.Gem.SetAmount(0, null);
        Assert.Same(Client.Me.Gem, Bag[Client.Me.Gem.Data.ID]);
    }

    [Fact]
    public void What_an_answer_gives_and_takes_arrives_at_its_owner()
    {
        var now = Client.System.NowTimeStamp;
        int Of(ItemType kind) => Client.Item.FindItemByType(kind)!.ID;
        // Each entry starts with id and amount, but what its owner takes can stand third: honour
        // becomes 4203, not 3. The month card ends nine seconds short of two days, and the begun
        // day counts, so 2 remain. The entry for 99 must not keep the later ones from arriving.
        Bag.ApplyItemAmount(
        [
            new JArray { 10200, 7 }, new JArray { 10100, 500L, now }, new JArray { Of(ItemType.RewardHonour), 3, 4203 }, new JArray { 99, 1 },
            new JArray { Of(ItemType.RewardStamina), 55L, now }, new JArray { Of(ItemType.RewardMonthCard), 1, now + 2 * 86400 - 9 },
        ], null);
        Assert.Equal((7, 500, 4203, 55, 2), (Client.Me.Gem.Amount, Client.Me.Gold.NowValue, Client.Me.Honour, Client.Me.Stamina.NowValue, Client.Me.MonthCard.RemainDays));
        // Here the amount comes nested with its time, and 800 replaces the earlier 500 instead of
        // being added to it.
        Client.Item.OnRPCChangeAmount([10100, new JArray { 800L, now }, 3]);
        Assert.Equal(800, Client.Item[10100]!.NowAmount);
    }

    [Fact]
    public void Lines_of_one_item_are_merged_before_rooms_are_counted()
    {
        var item = Client.Item[Consumable]!;
        item.SetAmount(0, null);
        // Together the halves never exceed MaxAmount, so one stack can hold them. CalculateRooms
        // still gives 2 for the unmerged lines, while the checks below ask for one room.
        List<ItemAmount> half = [new(item, item.MaxAmount / 2), new(item, item.MaxAmount / 2)];
        Assert.Equal(2, Assert.Single(Bag.CalculateRooms(half)).Room);

        // Leaves exactly one consumable room, which is enough only if the two lines are merged
        // first.
        Room(ItemClass.Consumable).UsedRoom = Room(ItemClass.Consumable).AllRoom - 1;
        Assert.True(Bag.IsBagRoomsEnough(half));
        // No reward at all needs no room.
        Assert.True(Bag.IsBagRoomsEnough(null));
        Room(ItemClass.Consumable).UsedRoom++;
        Room(ItemClass.Material).UsedRoom = Room(ItemClass.Material).AllRoom - 3;
        Room(ItemClass.Equipment).UsedRoom = Room(ItemClass.Equipment).AllRoom;
        (bool, int, int, int) answer = default;
        // The numbers say how many rooms each bag lacks, and a negative one how many it has to
        // spare. Consumables are full and need one, materials have three free, and equipment is
        // full but needs none: 1, -3 and 0.
        Bag.CheckBagRooms(half, (enough, equipment, consumable, material) => answer = (enough, equipment, consumable, material));
        Assert.Equal((false, 0, 1, -3), answer);
        // Using rooms beyond the last one leaves RemainRoom at 0, not below.
        Room(ItemClass.Consumable).UseRoom(9);
        Assert.Equal(0, Room(ItemClass.Consumable).RemainRoom);
    }

    [Fact]
    public void One_purchase_makes_room_in_a_bag_beyond_its_rooms()
    {
        OnServer(player =>
        {
            // Adds enough full stacks to fill each free room and eight more, so the bag is eight
            // over its size.
            var stack = player.State["Bag"]![$"{Material}"]!;
            stack["Amount"] = stack["Amount"].Long() + (player.FreeRooms((int)ItemClass.Material)!.Value + 8) * Client.Item[Material]!.MaxAmount;
        });
        var (materials, equipment) = (Room(ItemClass.Material), Room(ItemClass.Equipment));
        // Picks a material of which none is held, because one that is held could go into a stack
        // already there and need no room.
        List<ItemAmount> reward = [new(Client.Item.GetItems(ItemClass.Material).Find(item => item.InBag && item.NowAmount == 0)!, 1)];
        (bool, int, int, int) answer = default;
        // Only materials matter here, so equipment is ignored and spare consumable rooms are
        // raised to 0. The nine lacking are the eight beyond the size and one for the reward.
        Bag.CheckBagRooms(reward, (enough, _, consumable, material) => answer = (enough, 0, Math.Max(0, consumable), material));
        Assert.Equal((false, 0, 0, 9), answer);
        materials.Extend(9, null);
        Serve();
        Assert.True(Bag.IsBagRoomsEnough(reward));

        // Pieces that leave free no room as long as others have none.
        equipment.UsedRoom = equipment.AllRoom + 8;
        // Eight over less five removed leaves three over, so RemainRoom stays 0 and one more piece
        // lacks 3 + 1 = 4. ToList takes the five before any is removed, so that no removal happens
        // during the enumeration.
        Client.Equip.GetInfo().Take(5).ToList().ForEach(Client.Equip.RemoveInfo);
        Assert.Equal((0, 4), (equipment.RemainRoom, equipment.Lacking(1)));
    }

    [Fact]
    public void More_rooms_are_bought_and_what_waited_comes_in()
    {
        const int iron = 60900;
        LetWait([iron, 5], [iron + 1, 1]);
        var bag = Room(ItemClass.Consumable);
        var (rooms, gems, waiting) = (bag.AllRoom, Client.Me.Gem.Amount, Bag.GetCache().ToList());
        // Read before the purchase, because the cost depends on how far the bag is already
        // extended.
        var price = bag.GetExtendCost(21, ItemType.Gem);
        var unextended = new BagInfo(0, 0, bag.Data);
        // The k-th further room, from k = 0, costs 5 + k / 2 rounded down. The first twenty make
        // 100 + 95 - 5 = 190, and the last adds 15, which gives 205. The same rooms have a cost of
        // 0 in RMB.
        Assert.Equal((20 * 5 + 10 * 19 / 2 - 5 + 15, 0), (unextended.GetExtendCost(21, ItemType.Gem), bag.GetExtendCost(21, ItemType.RMB)));

        List<RewardItemInfo>? received = null;
        // The rooms are bought before the waiting item is fetched, and the two requests must be
        // sent in this order.
        Bag.ExtendBagsAndGetCache([new(bag.Data.BagID, 21)], Client.Me.Gem.Data.ID, [waiting[0]], (_, lines) => received = lines);
        Assert.Equal(["Bag.ExtendBags [[[1,21]],10200]", "Bag.GetCacheItem [[[60900,5]]]"], Serve());
        Assert.Equal((rooms + 21, gems - price), (bag.AllRoom, Client.Me.Gem.Amount));
        Assert.Equal((iron, 5, 1), (received![0].Data.ID, received[0].Amount, Bag.GetCache().Count));

        // An answer with code 2003 must leave the waiting item where it is; only the second call,
        // which is served, empties the cache.
        Bag.AbandonCacheItem(null);
        Answer("[2003,[1,'','']]");
        Assert.Single(Bag.GetCache());
        Bag.AbandonCacheItem(null);
        Serve();
        Assert.Empty(Bag.GetCache());
    }

    [Fact]
    public void Sold_things_bring_gold()
    {
        var (gold, stack) = (Client.Me.Gold.NowValue, Bag[Potion]!);
        var sold = 0;
        // These two units bring the 40 in the last assertion.
        stack.Sell(2, null);
        Serve();
        // A line with zeros sells all that is left of the stack, and its callback tells the price.
        Bag.SellItems([new(stack, 0, 0)], (_, price) => sold = price);
        Serve();
        Assert.Equal((gold + sold + 40, 0), (Client.Me.Gold.NowValue, Client.Item[Potion]!.NowAmount));
    }

    [Fact]
    public void Units_run_out_one_by_one()
    {
        var now = Client.System.NowTimeStamp;
        var item = Client.Item[Material]!;
        typeof(ItemData).GetField(nameof(ItemData.TimeType))!.SetValue(item, TimeType.UnoverlaySpan);
        // Gives each of the three units its own end time. One is still running; the one that ends
        // exactly now already counts as run out.
        item.SetAmount(3, [Material, 3, new JArray { now + 100, now - 5, now }]);
        var results = new List<bool>();
        // Two are more than the single unit still running, so the use fails and the client asks
        // for a check. The empty answer takes nothing away.
        item.MyInfo!.Use(2, [], results.Add);
        Assert.Equal($"Bag.CheckItem [[{Material}]]", Answer("[0,[[]]]"));
        item.MyInfo.Use(1, [], results.Add);
        item.MyInfo.Use(4, [], results.Add);
        Assert.Equal([false, false, false], results);

        // The id is sent once for each unit that has run out, hence twice. After the answer those
        // two are handed out by CheckOutTimeItem, and one of three remains.
        Bag.CheckItem();
        Assert.Equal($"Bag.CheckItem [[{Material},{Material}]]", Answer("[0,[[]]]"));
        Assert.Equal([now - 5, now], Assert.Single(Bag.CheckOutTimeItem()).EndTime);
        Assert.Equal((1, now + 100), (item.NowAmount, Assert.Single(item.MyInfo.EndTime)));
    }

    [Fact]
    public void Heroes_take_no_more_potions_than_they_need()
    {
        var hero = Client.Me.GetMyHero(8001001)!;
        hero.Level = new Level(8, 7500);
        Client.Item[Potion]!.SetAmount(10, null);
        // Ten are offered, but the request names only three. The answer holds experience, potions
        // left and level in this order; 9999 is one short of the 10 * 1000 that Level gives for
        // its top level.
        Client.Item[Potion]!.MyInfo!.Use(10, [hero], null);
        Assert.Equal($"Bag.UseExpPotion [{Potion},8001001,3]", Answer("[0,[9999,7,10]]"));
        Assert.Equal((10, 9999, 7), (hero.Level.Level, hero.Level.Exp, Client.Item[Potion]!.NowAmount));
    }

    [Fact]
    public void Items_tell_where_they_can_be_won()
    {
        var ways = new ItemGetWayInfo(Client.Item[10100]!) { DroppedInMine = true, DroppedInMoneyTree = true };
        ways.DroppedTasks.AddRange([TaskMode.NormalTask, TaskMode.DailyTask]);
        ways.DroppedAltars.Add(2);
        ways.DroppedShops.Add(ShopType.Glory);
        // The list has an order of its own: the tasks were added first but stand third and fourth.
        var list = ways.GetWayList();
        Assert.Equal(["封神商店", "仙缘历练", "任务", "日常", "万宝窟", "幻境"], list.Select(way => way.GetName()));
        Assert.All(list, way => Assert.NotSame(Client.Icon.NullIcon, way.GetIcon()));
    }

    [Fact]
    public void Amounts_travel_as_pairs()
    {
        // The third element is dropped, so neither the object nor the pair contains 3600.
        var amount = new ItemAmount([10200, 5, new JArray { 3600 }]);
        Assert.Equal(("""{"ID":10200,"Amount":5}""", "[10200,5]"), ($"{amount.ToJosn()}", $"{new ItemAmount(amount.ToJosn()).ToArray()}"));
        // Lines with the same id are added up at the place of the first one: 2 + 3 gives 5 gems,
        // still ahead of the gold.
        List<RewardItemInfo> lines = [new(10200, 2), new(10100, 1), new(10200, 3)];
        Assert.Equal("[[10200,5],[10100,1]]", $"{RewardItemInfo.EncodeListParam(RewardItemInfo.MergeRewardList(lines))}");
    }

    /// <summary>
    /// Gives the potion test fixed limits, so its numbers do not depend on the hero's own level
    /// data.
    /// </summary>
    sealed class Level(int level, int exp) : HeroLevel(level, exp)
    {
        public override int MaxLevel => 10;
        public override int GetExpByLevel(int level) => level * 1000;
    }
}
