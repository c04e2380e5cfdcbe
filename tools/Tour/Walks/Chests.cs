/*
 * Walks ChestBoard through fields in different states: ready, empty, waiting and locked. Walk sets
 * amounts and the VIP level on the server and then enters the board anew through Open. Field finds
 * a field by its number, and Collect sees an opened chest through to its last reward. The fields
 * keep their contents from step to step: field 2, filled early, is opened after the wait, and
 * field 1 has to be emptied before OpenWithFullBags can fill it again.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>The chest fields: opening a chest that is ready, putting chests in, using keys, waiting, and loot that does not fit into the bags.</summary>
sealed class Chests : IFeature
{
    const int GoldenChest = 10804;
    const int Key = 31700;

    public void Walk(Guide guide)
    {
        // Exactly one, so that field 2 uses it up and field 3 then meets 曦金天鉴不足. The entry must
        // already be in the bag, since only its amount is changed.
        guide.OnServer(player => player.State["Bag"]![$"{GoldenChest}"]!["Amount"] = 1);
        guide.Expect(() => Client.Chest.NotifyMark.IsNotify);
        Open(guide);
        guide.Tap("rules");
        guide.Back();
        // The first tap is refused and must not cost the chest, or the second tap on the same
        // field would find none left.
        guide.RefuseNext("Chest.PutIn");
        guide.Tap("放入\n曦金天鉴", within: Field(guide, 2));
        guide.Tap("放入\n曦金天鉴", within: Field(guide, 2));
        guide.Tap("放入\n曦金天鉴", within: Field(guide, 3));
        guide.ExpectMessage("曦金天鉴不足");
        guide.Back();
        guide.Tap("放入\n青木天鉴", within: Field(guide, 3));
        guide.Picture("Board", seconds: 4);

        guide.Tap("contents", within: Field(guide, 2));
        guide.Picture("Contents");
        guide.Visit<ItemInfoTipDialog>(guide.Cell<ChestItemListItem>(2));
        guide.Back();

        guide.Tap("开启", within: Field(guide, 1));
        Collect(guide, "Rewards");
        guide.Screen("OneReward", () => ChestItemDialog.Show([new(Client.Item[Key]!, 3)], null), () => guide.Tap("确定"), seconds: 2);
        // Read after the rewards of field 1 are in, so that these cannot disturb the count.
        // Opening field 3 early must then cost two keys.
        var keys = Client.Item[Key]!.NowAmount;
        guide.Tap("立即开启", within: Field(guide, 3));
        Collect(guide);
        guide.ExpectEqual(keys - 2, Client.Item[Key]!.NowAmount);

        // Without keys, field 2 cannot be opened early; after twelve hours it opens with the plain
        // 开启 button.
        guide.OnServer(player => player.State["Bag"]![$"{Key}"]!["Amount"] = 0);
        Open(guide);
        guide.Tap("立即开启", within: Field(guide, 2));
        guide.ExpectMessage("天鉴匙不足");
        guide.SkipHours(12);
        guide.Tap("开启", within: Field(guide, 2));
        Collect(guide);

        guide.OnServer(player => player.Profile["VipLevel"] = 0);
        Open(guide);
        guide.Tap("未开启");
        guide.ExpectMessage("VIP3时开启");
        guide.Picture("Locked", seconds: 3);
        OpenWithFullBags(guide);
    }

    static void OpenWithFullBags(Guide guide)
    {
        // Field 1 was emptied at the start of the walk and is free for this chest.
        guide.Tap("放入\n青木天鉴", within: Field(guide, 1));
        var contents = Client.Chest[1]!.Chest!.GetDisplayItemList()[2].FindAll(item => item.InBag);
        // Gives each possible bag reward a hundred full stacks: with a MaxAmount of 99, that is
        // 9,900 pieces. Whichever of them the chest yields, it cannot fit, and GetCacheItemDialog
        // must open.
        guide.OnServer(player =>
        {
            // Full stacks in more rooms than any bag has.
            foreach (var item in contents)
                player.State["Bag"]![$"{item.ID}"] = new JsonObject { ["ID"] = item.ID, ["Amount"] = item.MaxAmount * 100, ["Index"] = item.ID };
        });
        Open(guide);
        guide.SkipHours(1);
        guide.Tap("开启", within: Field(guide, 1));
        guide.Expect<GetCacheItemDialog>();
        guide.Picture("Overflow");
        // Throwing the loot away has to be confirmed with a second button before the board
        // returns.
        guide.Tap("丢弃");
        guide.Tap("残忍丢弃");
        guide.Expect<ChestBoard>();
    }

    static void Open(Guide guide)
    {
        guide.Tap("更多");
        guide.Tap("天鉴");
        guide.Expect<ChestBoard>();
    }

    /// <summary>
    /// A cell without FieldInfo compares null with the number, which is false, so it is passed
    /// over.
    /// </summary>
    static ChestListItem Field(Guide guide, int id) => guide.Cell<ChestListItem>(cell => cell.FieldInfo?.Data.ID == id);

    /// <summary>Waits until all rewards have flown out of the chest, and greets a hero who is among them.</summary>
    static void Collect(Guide guide, string? picture = null)
    {
        do
        {
            // Waits for a hero's greeting, or for the dialog with no list left to show. After a
            // greeting the list may still be there, and the outer loop then waits again; the
            // picture and 确定 come only when it is null.
            guide.Until(() => guide.IsOpen<GetHeroBoard>() || ChestItemDialog.ShowItemList == null && guide.IsOpen<ChestItemDialog>(), seconds: 20);
            while (guide.IsOpen<GetHeroBoard>())
                guide.Tap("OkBtn");
        }
        while (ChestItemDialog.ShowItemList != null);
        if (picture != null)
            guide.Picture(picture);
        guide.Tap("确定");
    }
}
