/*
 * Lets the player tick the waiting items worth keeping and shows the gems that the rooms for them
 * cost. SetData builds one entry for each item, and every change of the selection, from a tap or
 * from the tick for all, runs through Choose, which brings ticks, toggle and price into line.
 * ExtendBag then buys the rooms and claims the chosen items through ModBag, while Abandon discards
 * the whole cache after a confirmation.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Shows what did not fit into the bags. The player keeps some of it by paying for the rooms, or throws it all away.</summary>
public sealed class GetCacheItemDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Common/GetCacheItemDialog";
    const int MostSimpleItems = 4;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GetCacheItem, [UIItemName.DIALOG_BACKGROUND_NOCLICK, ITEM_NAME]);

    public static GetCacheItemDialog? Instance { get; private set; }

    public Toggle ToggleExtendAll;
    public SceneObject GoSimpleItem;
    public SceneObject ItemSimpleRoot;
    public SceneObject GoMultItem;
    public SceneObject ItemMultRoot;

    /// <summary>The template of an entry.</summary>
    public SceneObject CacheRewardItem;
    public ItemAmountTipItem ItemCost;
    public SceneObject goUseGem;

    readonly List<CacheRewardListItem> GoCacheItems = [];
    List<ItemAmount> CacheItems = [];

    /// <summary>The entries that the player wants to keep.</summary>
    List<ItemAmount> addCacheItems = [];

    /// <summary>
    /// Worked out anew from the chosen entries at each read, so rooms and price cannot lag behind
    /// the selection.
    /// </summary>
    List<BagRoom> BagsRooms => Client.Bag.CalculateRooms(addCacheItems);
    long Price => Client.Bag.CalculateExtend(BagsRooms, true);

    public static void Show(List<ItemAmount>? cacheitem) => UI.Dialog.ShowUI<GetCacheItemDialog>(ThisInfo, dialog => dialog.SetData(cacheitem));

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        // A newer dialog may have taken over Instance, and its reference must survive the end of
        // this one.
        if (Instance == this)
            Instance = null;
    }

    public void SetData(List<ItemAmount>? CacheItems)
    {
        if (CacheItems is not { Count: > 0 })
        {
            Log.Error("Cache Items Is Null");
            return;
        }
        this.CacheItems = CacheItems;
        SetLooplist();
        // Entries come up ticked, so this clears them: the player starts with nothing kept.
        SubAllCacheItems();
    }

    /// <summary>
    /// Up to four items use the simple layout, more use the other. The last line starts at (count -
    /// 1) / 4 * 4: with 9 items that is index 8, one entry, and with 8 items index 4, four entries.
    /// </summary>
    public void SetLooplist()
    {
        GoSimpleItem.Active = CacheItems.Count <= MostSimpleItems;
        GoMultItem.Active = !GoSimpleItem.Active;
        var root = GoSimpleItem.Active ? ItemSimpleRoot : ItemMultRoot;
        // Entries of an earlier SetData would otherwise stay beside the new ones.
        foreach (var entry in GoCacheItems)
            entry.Object.Destroy();
        GoCacheItems.Clear();
        foreach (var item in CacheItems)
        {
            var entry = UI.CopyInstance(root.Place, CacheRewardItem).Get<CacheRewardListItem>()!;
            entry.OnSetItemData(item);
            GoCacheItems.Add(entry);
        }

        // Below the last line stands the tick for all, and below that the buttons.
        foreach (var entry in GoCacheItems[((CacheItems.Count - 1) / MostSimpleItems * MostSimpleItems)..])
            foreach (var focus in entry.Object.GetAllBelow<FocusItem>(hidden: true))
                focus.Down = ToggleExtendAll.Object.Get<FocusItem>();
    }

    public void ExtentAllToggleOn()
    {
        if (ToggleExtendAll.On)
            AddAllCacheItmes();
        else
            SubAllCacheItems();
    }

    /// <summary>
    /// Passes a copy, because the source may be the list from ModBag.GetCache, which ApplyBagCache
    /// empties in place.
    /// </summary>
    public void AddAllCacheItmes() => Choose([.. CacheItems]);
    public void SubAllCacheItems() => Choose([]);
    /// <summary>
    /// Union adds nothing for an entry that is already chosen, so its rooms are not counted twice.
    /// </summary>
    public void AddCacheItem(ItemAmount item) => Choose([.. addCacheItems.Union([item])]);
    public void SubCacheItem(ItemAmount item) => Choose([.. addCacheItems.Except([item])]);

    void Choose(List<ItemAmount> items)
    {
        addCacheItems = items;
        foreach (var entry in GoCacheItems)
            entry.SetSelect(items.Contains(entry.info), false);
        // The toggle is on only when everything is chosen. Dropping one of three turns it off
        // quietly; if ExtentAllToggleOn ran for that, it would drop the other two as well.
        ToggleExtendAll.SetQuietly(items.Count == CacheItems.Count);
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        ItemCost.SetHeldData(new ItemAmount(Client.Me.Gem.Data, (int)Price));
        goUseGem.Active = true;
    }

    public void ExtendBag()
    {
        // The checks run from the player's choice to the gems to the size of the bags, and only
        // the first failure is shown. The request goes out when all pass.
        if (addCacheItems.Count == 0)
            TextTip.Show("最少选择一个要保留的物品");
        else if (Client.Me.Gem.Amount < Price)
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        else if (BagsRooms.Exists(static need => Client.Bag.GetBagInfoByID(need.ID) is { } bag && need.Room > Math.Max(bag.RoomsForSale, bag.RemainRoom)))
            TextTip.Show(BagExtendDialog.LargestTip);
        else
            Client.Bag.ExtendBagsAndGetCache(BagsRooms, Client.Me.Gem.Data.ID, addCacheItems, OnKept);
    }

    static void OnKept(bool success, List<RewardItemInfo>? rewards)
    {
        // After a failure the dialog stays open with its selection. Rewards may be null then, but
        // on success GetCacheItem passes its list.
        if (!success)
            return;
        UI.Dialog.CloseDialog(ThisInfo.Type);
        GetItemDialog.Show("获得", rewards!);
    }

    public void Abandon() => NoticeTip.Warn(
        "是否丢弃物品", "残忍丢弃", "再想想", () => Client.Bag.AbandonCacheItem(_ => UI.Dialog.CloseDialog(ThisInfo.Type)), null);

    public override void ResumeUI()
    {
        base.ResumeUI();
        // Without items there is nothing to decide. Otherwise the price is redrawn, as the gems
        // may have changed meanwhile.
        if (CacheItems.Count == 0)
            UI.Dialog.CloseUI();
        else
            UpdateInfo();
    }
}
