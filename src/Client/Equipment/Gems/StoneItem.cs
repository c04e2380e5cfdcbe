/*
 * Shows one gem socket and turns a tap into the operation that fits its state. Trepan, Inlay,
 * FastInlay, UnInlay and UpdateGem each lead the player through a picker or a confirmation and
 * then call the StoneInfo they act on. The reply ends in OnChanged, which makes GemStonePage hand
 * every widget a new StoneInfo, so the display follows from the data and is not patched here.
 */
namespace GameUI;

/// <summary>A socket on <see cref="GemStonePage"/>. A tap opens it, fills it, empties it or offers to upgrade its gem.</summary>
public sealed class StoneItem : Component, IPointerClick
{
    const string NoStamina = "活力不足，快去购买或等待恢复吧！";

    public CommonItemIcon icon;
    public CommonRedPoint redPoint;
    public SceneObject goAdd;
    public SceneObject goLock;

    /// <summary>The upgrade button, which the first tap on an upgradable gem shows.</summary>
    public SceneObject goUpdate;

    /// <summary>
    /// Null while no piece is chosen; replaced by each SetData, so code that waits for an answer
    /// must hold its own reference.
    /// </summary>
    public StoneInfo? StoneInfo { get; private set; }

    static bool HasGemInBag => Client.Bag.GetItems(ItemType.EquipGemItem).Exists(stack => stack.Amount > 0);

    public void SetData(StoneInfo? info)
    {
        if (info == null)
        {
            Log.Error("StoneInfo is null.");
            return;
        }

        // The same socket comes again whenever gold or gems grow, and the player may just be reaching for the button.
        if (StoneInfo is not { State: StoneState.CanUpdate } || info.State != StoneState.CanUpdate || StoneInfo.Info != info.Info)
            goUpdate.Active = false;
        // Assigned only after the comparison above, which needs the previous socket to decide
        // whether the upgrade button may stay.
        StoneInfo = info;
        Refresh();
    }

    public void ResetData()
    {
        goUpdate.Active = false;
        StoneInfo = null;
        Refresh();
    }

    public void Refresh()
    {
        // Copes with a null StoneInfo: the comparisons then give false, so lock, plus sign and gem
        // icon are hidden.
        redPoint.SetData(StoneInfo?.NotifyMark);
        goLock.Active = StoneInfo?.State == StoneState.Lock;
        goAdd.Active = StoneInfo?.State == StoneState.Open && HasGemInBag;
        icon.Object.Active = StoneInfo is { HasGem: true };
        icon.SetItemIconData(StoneInfo?.StoneData, null, "");
    }

    public void OnPointerClick(PointerEvent e)
    {
        // Order matters: an open socket is tested with the bag first, then without. An upgradable
        // gem shows the button on the first tap, and once it is visible a further tap falls to the
        // default and offers removal, as does any tap on a gem that cannot be upgraded.
        switch (StoneInfo?.State)
        {
            case null:
                TextTip.Show("请先选择装备");
                break;
            case StoneState.Lock:
                Trepan();
                break;
            case StoneState.Open when HasGemInBag:
                Inlay();
                break;
            case StoneState.Open:
                TextTip.Show("没有宝石可以镶嵌");
                break;
            case StoneState.CanUpdate when !goUpdate.Active:
                goUpdate.Active = true;
                break;
            default:
                UnInlay();
                break;
        }
    }

    public void Trepan()
    {
        // Captured now, because a refresh can replace StoneInfo while the picker or the question
        // is open; the answer must still reach the socket that was tapped.
        var socket = StoneInfo!;
        EquipPage.ChooseItem(ItemType.EquipTrepaItem, "选择开孔物品", "（小提示：不同道具可为不同等级范围的装备开孔）", tool =>
        {
            // The setting for the tool's ItemParam must exist and hold two whole numbers with a
            // bar between. Both ends count: 10|30 admits pieces of level 10 and 30 and refuses 31.
            var levels = Client.System.GetMiscValue($"Gem.Trepan{tool.ItemParam}")!.Split('|');
            var lowest = Columns.Whole(levels[0]);
            var highest = Columns.Whole(levels[1]);
            if (socket.Info.HeroLevel >= lowest && socket.Info.HeroLevel <= highest)
                NoticeTip.Warn($"是否消耗 <Color=red> {tool.Name} </Color><Color=red>*1 </Color>开启该孔位 ？", () => socket.Trepan(tool.ID, OnChanged));
            else
                TextTip.Show($"{Colored.Green(tool.Name)} 只能开启 {Colored.Orange(lowest)} - {Colored.Orange(highest)} 等级的装备！");
        });
    }

    public void Inlay() => SelectItemDialog.Show(ItemType.EquipGemItem, FastInlay);

    public void FastInlay(ItemData? itemData)
    {
        // The picker can answer with null, in which case nothing is asked.
        if (itemData == null)
            return;
        var socket = StoneInfo!;
        var stamina = Client.Equip.GetGemData(itemData.ID)!.InlayStamina;
        NoticeTip.Warn($"是否消耗 <Color=red> {stamina} 活力 </Color>镶嵌 <Color=red> {itemData.Name} </Color> ？", () =>
        {
            // Checked when the player confirms, not when the question opens, as stamina may have
            // changed in between.
            if (EquipPage.CheckStamina(Client.Me.Stamina.NowValue, stamina, NoStamina))
                socket.Inlay(itemData.ID, OnChanged);
        });
    }

    public void UnInlay()
    {
        var socket = StoneInfo!;
        NoticeTip.Ask($"是否拆卸 <Color=#00680FFF> {socket.StoneData?.Name} </Color> ？", () => socket.UnInLay(OnChanged));
    }

    /// <summary>
    /// Works only while the socket is in the CanUpdate state; otherwise StoneInfo logs an error and
    /// sends nothing. That state also ensures that the next gem looked up below exists.
    /// </summary>
    public void UpdateGem()
    {
        var socket = StoneInfo!;
        var gem = socket.StoneData!;
        // Despite its name, this is the stamina for upgrading. The question names three gems
        // because it counts the one in the socket; two leave the bag.
        var stamina = Client.Equip.GetGemData(gem.ID)!.UnInlayStamina;
        var next = Client.Equip.GetGemCompoundData(gem.ID)!.GetNextItem!;
        NoticeTip.Warn($"是否消耗 <Color=red> {stamina} 活力、</Color> <Color=red> {gem.Name}*3 </Color>  升级至 <Color=red> {next.Name} </Color> ？", () =>
        {
            if (EquipPage.CheckStamina(Client.Me.Stamina.NowValue, stamina, NoStamina))
                socket.GemUpdate(gem.ID, OnChanged);
        });
    }

    /// <summary>
    /// Static and free of widget fields, so a late reply does no harm if this widget is gone. The
    /// page is refreshed after a failure too, and only the sound depends on success.
    /// </summary>
    static void OnChanged(bool success)
    {
        if (success)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Equipment);
        if (GemStonePage.Instance)
            GemStonePage.Instance.RefreshData();
    }
}
