/*
 * Checks that each item the game asks for has a source that can be used again. What is asked for
 * comes from the cost columns, the DevoteItem tasks and the items of certain kinds. What can be
 * got starts with repeatable gifts and grows through trades until nothing new turns up. Whatever
 * is asked for but not obtainable fails the test by name. The lists of columns are texts of a
 * table name followed by column names, which Cells takes apart.
 */
using System.Text.Json.Nodes;
using GameClient;
using Server;
using Server.Game;

namespace Tests;

public sealed class ItemSourceTests
{
    /// <summary>Items that no row gives, because a rule of the server does.</summary>
    static readonly ItemKind[] Earned = [ItemKind.Gold, ItemKind.ConquestCoin, ItemKind.GuildCoin, ItemKind.GloryCoin, ItemKind.MazeTicket];

    /// <summary>Each is a table and its columns. Rewards that come only once are no source for what is spent again and again.</summary>
    static readonly string[] Gifts =
    [
        "AltarItem ItemID", "ChestItem ItemID", "FateItemData ItemID", "ImmortalTaskReward ItemID", "RingTaskItem ItemID",
    ];

    /// <summary>Each is a table and the name of its numbered columns.</summary>
    static readonly string[] GiftLists =
    [
        "ArenaReward Item", "GloryReward Item", "GuildLevel Reward", "GuildCampaign Reward", "Maze Reward", "Maze NormalReward", "Mine Item",
        "RingTaskReward Reward", "WorldBossReward Reward",
    ];

    /// <summary>
    /// Same form as Gifts: a table, then its columns. ItemUseTests builds its own list of spendings
    /// on this one, so a column added here also counts there as a use for its items.
    /// </summary>
    internal static readonly string[] Costs =
    [
        "AdmireStar Item", "Altar CurrencyID", "Chest ItemID CurrencyID", "CleanCost Item", "EquipBuild MatID_1 MatID_2 MatID_3", "Family Item",
        "FateTree Item SeedItem", "Gem ItemID", "GuildDevote ID", "HeroField SoulStoneID", "HeroGrade BreakItem FuseItem",
        "HeroRatingSuit SpiritStone1_ID SpiritStone5_ID", "HeroSkill UpRatingNeedItem", "HeroSpecialSkill Item1_ID Item2_ID", "History ItemID",
        "PracticeGrid Item", "PracticeItem Item", "PracticePond Item", "Shop RefreshCurrency", "ShopItem CurrencyID", "WaterData Item_ID",
    ];

    /// <summary>Screens ask for every item of these kinds without a row that names it.</summary>
    static readonly ItemType[] Tools =
    [
        ItemType.ArtifactBreachMat, ItemType.ArtifactBreachTicket, ItemType.CommonStone, ItemType.EquipBuildItem,
        ItemType.EquipIntensifyItem, ItemType.EquipTrepaItem, ItemType.ExpPotion, ItemType.HeroFuseStone, ItemType.MazeTowerTicket,
        ItemType.MeridianStone, ItemType.ProtectSign, ItemType.SweepTicket, ItemType.TalentLock,
    ];

    readonly Tables tables = new(new(BuiltContent.Folder));

    [Fact]
    public void Everything_that_is_asked_for_can_be_got_again_and_again_without_paying()
    {
        var items = tables["Item"];
        var asked = Costs.SelectMany(Cells)
            .Concat(tables["RingTask"].Where(task => task.Text("TaskType") == "DevoteItem").Select(task => task.Int("TaskParam")))
            .Concat(items.Where(item => Tools.Contains((ItemType)item.Int("ItemType"))).Select(item => item.ID));

        // An ID of 0 in a cell names no item and is dropped. An ID that the Item table lacks is
        // still reported, only without a name.
        var missing = asked.Except(Obtainable()).Where(id => id != 0).Select(id => $"{id} {items.Find(id)?.Text("Name")}").ToList();

        Assert.True(missing.Count == 0, $"Nothing gives {string.Join(", ", missing)}.");
    }

    HashSet<int> Obtainable()
    {
        HashSet<int> found =
        [
            .. Earned.Select(tables.ItemOf),
            .. Gifts.SelectMany(Cells),
            .. GiftLists.Select(list => list.Split(' ')).SelectMany(list => tables[list[0]].SelectMany(row => row.Pairs(list[1]))).Select(gift => gift.Item),
            .. tables["Task"].Where(task => task.Int("TaskMode") == (int)TaskMode.DailyTask).SelectMany(task => task.Pairs()).Select(gift => gift.Item),
            .. tables["Campaign"].SelectMany(stage => Drops(JsonNode.Parse(stage.Text("DropItems")))),
            .. tables["Trial"].SelectMany(trial => JsonNode.Parse(trial.Text("Rewards"))!.AsArray()).SelectMany(box => Drops(box!["Rewards"])),
        ];
        // Each pair means that whoever has From can come by To, as when a shop sells ItemID for
        // CurrencyID.
        List<(int From, int To)> trades =
            [.. Trades("ShopItem", "CurrencyID", "ItemID"), .. Trades("RewardBox", "ID", "ItemID"), .. Trades("CompoundGem", "ItemID", "NextItem")];
        // One pass is not enough, because a trade may open up only through a later one in the
        // list. With A found and the trades B to C and A to B, the first pass adds B, the second
        // C, and the third adds nothing and ends the loop. Add returns false for an item already
        // found, so trades in a circle end too.
        for (var grew = true; grew;)
            grew = trades.Count(trade => found.Contains(trade.From) && found.Add(trade.To)) > 0;
        return found;
    }

    /// <summary>
    /// "Altar CurrencyID" gives that cell of each Altar row, and further names give further cells
    /// of the same row. Split returns at least one part, so the empty branch is there only to
    /// complete the expression.
    /// </summary>
    IEnumerable<int> Cells(string tableAndColumns) =>
        tableAndColumns.Split(' ') is [var table, .. var columns] ? tables[table].SelectMany(row => columns.Select(row.Int)) : [];

    IEnumerable<(int, int)> Trades(string table, string from, string to) => tables[table].Select(row => (row.Int(from), row.Int(to)));

    /// <summary>
    /// A drop whose Max is 0 yields nothing and is no source. A missing list throws, so each stage
    /// and box must have one, even if empty.
    /// </summary>
    static IEnumerable<int> Drops(JsonNode? list) => list!.AsArray().Where(drop => drop!["Max"].Int() > 0).Select(drop => drop!["ID"].Int());
}
