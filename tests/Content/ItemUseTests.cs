/*
 * Checks that whatever a player is given has a use, and that avatars, frames and titles can be
 * earned. The constructor fills two sets of item IDs, spent and given, from packages, reward
 * codes, tables and activity files, and the tests then only read them. A table column that refers
 * to Item counts as spending if Spendings lists it and as giving otherwise. A new price column
 * must therefore be added to that list, or its items are taken for gifts.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;
using Server.Game;
using Server.Modules;
using Table = ContentBuilder.Tables.Table;

namespace Tests;

/// <summary>A column of items names either what the player spends or what the player is given.</summary>
public sealed class ItemUseTests : SignedInTest
{
    /// <summary>Each is a table and its columns, beside the prices that <see cref="ItemSourceTests"/> knows.</summary>
    static readonly string[] Spendings =
        [.. ItemSourceTests.Costs, "CompoundGem ItemID", "HeroData SoulStoneID", "Item GiveCostID", "WorldBossBuff ID CurrencyID"];

    /// <summary>A screen or a rule spends the first item of each of these kinds.</summary>
    static readonly ItemType[] SpentFirst =
        [ItemType.ArtifactBreachMat, ItemType.DefuseValue, ItemType.DevotionItem, ItemType.MazeTowerTicket, ItemType.MeridianStone, ItemType.ProtectSign];

    /// <summary>All items of these kinds can be spent.</summary>
    static readonly ItemType[] SpentAny = [ItemType.ArtifactBreachTicket, ItemType.GoldTicket];

    /// <summary>The use button of these leads to a screen, which may still have no place for the item.</summary>
    static readonly ItemType[] SpentByRow = [ItemType.EquipMat, ItemType.SkillFragment, ItemType.SoulStone, ItemType.StoryItem];

    /// <summary>Rules of the server give these.</summary>
    static readonly ItemType[] Earned = [ItemType.Score, ItemType.SilkBag, ItemType.PlayerHeadIcon];

    /// <summary>
    /// PlayerHeadIcon also stands in Earned, so the constructor has already put its items into the
    /// given set and they cannot show up as locked.
    /// </summary>
    static readonly ItemType[] Worn =
        [ItemType.PlayerHeadIcon, ItemType.SpecialHeadIcon, ItemType.PlayerHeadFrame, ItemType.PlayerHeadTitle, ItemType.PlayerHeadTitleRob];

    static readonly string Content = Path.GetFullPath("../../content", BuiltContent.Folder);

    readonly HashSet<int> spent = [];
    /// <summary>
    /// Field initialisers run before the base constructor, so this takes only static lists. What
    /// has to be asked of Client waits for the constructor below.
    /// </summary>
    readonly HashSet<int> given =
        [.. MallPackage.All.SelectMany(package => package.Items).Concat(RewardCodes.All.Values.SelectMany(gifts => gifts)).Select(gift => gift.Item)];

    public ItemUseTests()
    {
        spent.UnionWith(MallPackage.All.Select(package => package.Price.Item));
        // Files that share the name before the first dot are read as one table: Item.csv and
        // Item.More.csv would both belong to Item.
        foreach (var files in Directory.GetFiles(Path.Combine(Content, "tables"), "*.csv").GroupBy(file => Path.GetFileName(file).Split('.')[0]))
            Read(Table.Read(files.Key, files, new()));
        foreach (var activity in Directory.GetFiles(Path.Combine(Content, "activities"), "*.json", SearchOption.AllDirectories))
            ReadGifts(JsonNode.Parse(File.ReadAllText(activity)));
        given.UnionWith(Earned.SelectMany(Client.Item.GetItems).Select(item => item.ID));
    }

    void Read(Table table)
    {
        foreach (var (index, column) in table.Columns.Index())
        {
            var items = table.Rows.Select(row => row.Values[index]);
            // OfType passes over empty cells and values that are not whole numbers, so only real
            // IDs reach the cast.
            if (column.Table == "Item")
                (IsSpending(table.Name, column.Name) ? spent : given).UnionWith(items.OfType<long>().Select(item => (int)item));
        }
    }

    /// <summary>
    /// The first word must equal the table and one of the others the column. So ItemID is a
    /// spending in Gem, but a gift in ChestItem.
    /// </summary>
    static bool IsSpending(string table, string column) =>
        Array.Exists(Spendings, spending => spending.Split(' ') is [var name, .. var columns] && name == table && columns.Contains(column));

    /// <summary>Gifts are {"ID", "Max"} or [item, amount], among other things.</summary>
    void ReadGifts(JsonNode? node)
    {
        // An object with Max is itself a gift and is not searched further. An array is a gift if
        // it starts with two plain values and the client knows the first as an item. Anything else
        // is searched member by member, while plain values and null end the search. In [[7, 2],
        // [8, 1]] the outer array starts with an array, so it is searched, and each inner pair
        // then adds its item if 7 and 8 are known.
        if (node is JsonObject drop && drop.ContainsKey("Max"))
            given.Add(drop["ID"].Int());
        else if (node is JsonArray and [JsonValue item, JsonValue, ..] && Client.Item[item.Int()] != null)
            given.Add(item.Int());
        else
            foreach (var child in node is JsonObject json ? json.Select(member => member.Value) : node as JsonArray ?? [])
                ReadGifts(child);
    }

    [Fact]
    public void Whatever_a_player_is_given_can_be_used()
    {
        var idle = given.Select(id => Client.Item[id]!).Where(item => !HasUse(item)).Select(item => $"{item.ID} {item.Name}").ToList();
        Assert.True(idle.Count == 0, $"Nothing takes {string.Join(", ", idle)}.");
    }

    /// <summary>
    /// One reason is enough. The dialog is asked last, and not at all for the kinds in SpentByRow,
    /// since its button would count as a use even where the screen has no place for the item. Those
    /// need a fitting class or a spending column that holds their very ID. Of a kind in SpentFirst,
    /// only the item that FindItemByType returns counts here.
    /// </summary>
    bool HasUse(ItemData item) =>
        item.ItemClass is ItemClass.Other or ItemClass.Equipment or ItemClass.Hero or ItemClass.Artifact
        || spent.Contains(item.ID) || SpentAny.Contains(item.ItemType)
        || SpentFirst.Contains(item.ItemType) && Client.Item.FindItemByType(item.ItemType) == item
        || !SpentByRow.Contains(item.ItemType) && PackageItemInfoDialog.UseOf(new(new(item, 1), 0, 0)) != null;

    [Fact]
    public void Every_avatar_frame_and_title_can_be_earned()
    {
        // The first title of each board is named by a setting, such as Player.ArenaTitleRob_1, so
        // it is taken off here in addition to what the tables give.
        var titles = ((string[])["Adventure", "Arena", "Level", "Power"]).Select(board => Client.System.GetMiscValue<int>($"Player.{board}TitleRob_1"));
        var locked = Worn.SelectMany(Client.Item.GetItems).Select(item => item.ID).Except(given).Except(titles);
        Assert.Empty(locked.Select(id => $"{id} {Client.Item[id]!.Description}"));
    }
}
