/*
 * Lets the player choose a piece, place symbols and attempt the next intensify level. SetData is
 * the entry for a change of piece: it stores the piece, clears symbols that no longer fit and
 * redraws the rest. The chance and the costs are computed on demand from the row of the next level
 * and the two static symbol slots, so a change to a slot needs RefreshData to become visible.
 * BtnStartIntensify checks the means and sends the request; the reply reaches ShowOutcome, which
 * loads the same piece again through SetData.
 */
namespace GameUI;

/// <summary>Raises the intensify level of a piece. Up to two symbols improve the chance.</summary>
public sealed class IntensifyPage : EquipPiecePage
{
    const int StoneID = 30300;
    const int Certain = 100;

    public Text txtSuccessRate;
    public Text txtStoneCost;
    public Text txtCurrencyCost;
    public Text txtStaminaCost;
    public Text txtFailTip;
    public Text txtBeforeTitle;
    public Text txtBeforeAttr;
    public Text txtAfterTitle;
    public Text txtAfterAttr;
    public Place posStars;

    /// <summary>What shows only while a piece is chosen, and what shows only while none is.</summary>
    public SceneObject[] goWithPiece = [];
    public SceneObject[] goWithoutPiece = [];
    public SceneObject goSuccEff;
    public SceneObject goFailEff;
    public CommonItemIcon[] symbolIcons = [];
    public CommonEquipIcon CommonEquipIcon;

    static readonly Purpose<ItemData?[]> placedSymbols = new([null, null]);

    readonly List<SceneObject> starItemList = [];

    /// <summary>The symbols in the two slots; an empty slot is null.</summary>
    static ItemData?[] symbols { get => placedSymbols.Value; set => placedSymbols.Value = value; }

    /// <summary>Null while the page is hidden.</summary>
    public static IntensifyPage? Instance { get; private set; }

    /// <summary>The chance of the next attempt in per cent, with the symbols in the slots.</summary>
    public int successRate => Math.Min(Certain, (data?.SucProbability ?? 0) + symbols.Sum(symbol => symbol?.ItemParam ?? 0));

    /// <summary>
    /// Reads the row one above the current level, so a piece at +3 uses row 4. It is null without a
    /// piece and at the highest level.
    /// </summary>
    EquipIntensifyData? data => info?.GetEquipIntensifyData();
    static ItemData Stone => Client.Item[StoneID]!;

    /// <summary>Tells the player when the piece is at the highest level.</summary>
    public static bool CheckCanIntensify(EquipInfo piece)
    {
        if (piece.IsMaxIntensify)
            TextTip.Show("装备已强化至满级，无法继续强化");
        return !piece.IsMaxIntensify;
    }

    protected override void OnEnabled()
    {
        // Set before the base call, so that whatever it triggers can already reach the page
        // through Instance, as the list entries do.
        Instance = this;
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Another page may have registered itself in the meantime; its reference must survive this
        // one being disabled.
        if (Instance == this)
            Instance = null;
    }

    internal static void TakeOutSymbols() => symbols = [null, null];

    protected override bool Accepts(EquipInfo piece) => !piece.IsMaxIntensify;

    /// <summary>
    /// Find returns null when all the pieces are at the highest level, and SetData then empties the
    /// page.
    /// </summary>
    protected override void ShowFirst(List<EquipInfo> pieces) => SetData(pieces.Find(piece => !piece.IsMaxIntensify));

    /// <summary>A piece at the highest level is refused, and null empties the page.</summary>
    public override void SetData(EquipInfo? info)
    {
        // Leaves before anything changes, so the page keeps the piece it had.
        if (info != null && !CheckCanIntensify(info))
            return;
        // Compared before the field is overwritten. Reloading the same piece keeps its symbols
        // here.
        var isOther = info != this.info;
        this.info = info;
        if (isOther)
            TakeOutNeedlessSymbols();
        foreach (var part in goWithPiece)
            part.Active = info != null;
        foreach (var part in goWithoutPiece)
            part.Active = info == null;
        txtBeforeTitle.Value = info == null ? "请选择装备" : $"当前属性（+{info.IntensifyLevel}）";
        txtAfterTitle.Value = info == null ? "请选择装备" : $"下级属性（+{info.IntensifyLevel + 1}）";
        txtBeforeAttr.Value = info?.AttrDesc ?? "";
        txtAfterAttr.Value = info?.NextAttrDesc ?? "";
        txtFailTip.Value = data?.FailLevelDesc ?? "";
        CommonEquipIcon.SetItemIconData(info);
        TakeOutSpentSymbols();
        RefreshCosts();
        SetStar();
        loopList.RefreshItemData();
    }

    /// <summary>Empties both slots when symbols that were placed for an earlier attempt would make the next one certain.</summary>
    void TakeOutNeedlessSymbols()
    {
        // With a base chance of 70 and two symbols of 20, the sum of 110 is capped at 100 and both
        // slots are emptied; with a base of 50 the chance is 90 and they stay.
        if (info == null || successRate >= Certain)
            TakeOutSymbols();
    }

    void TakeOutSpentSymbols()
    {
        // Goes from the last slot to the first and counts again after each removal. If both slots
        // hold the same symbol and one is left, the free amount is 1 - 2 = -1, so the second slot
        // is emptied; then it is 0 and the first stays.
        for (var slot = symbols.Length - 1; slot >= 0; slot--)
            if (symbols[slot] is { } symbol && FreeAmount(symbol) < 0)
                Put(slot, null);
        // Runs even if nothing was taken out, because SetData relies on it to redraw the slots and
        // the chance.
        RefreshData();
    }

    static void Put(int slot, ItemData? symbol)
    {
        // Changes a copy and assigns it whole, so each change passes through the property's setter
        // and the former array stays as it was.
        ItemData?[] placed = [.. symbols];
        placed[slot] = symbol;
        symbols = placed;
    }

    /// <summary>How many of a symbol the player holds beside those in the slots.</summary>
    int FreeAmount(ItemData symbol) => symbol.NowAmount - symbols.Count(placed => placed == symbol);

    protected override void RefreshCosts()
    {
        // Without a next level the cost texts keep their last values.
        if (data is not { } step)
            return;
        var stoneColor = Stone.NowAmount >= step.MatAmount ? UIData.StrColorDarkGreen : UIData.StrColorRed;
        txtStoneCost.Value = $"{stoneColor}{Stone.NowAmount:#,0}/{step.MatAmount:#,0}{UIData.StrColorEnd}";
        txtCurrencyCost.Value = CostText(Client.Me.Gold.NowValue, step.CoinCost);
        txtStaminaCost.Value = CostText(Client.Me.Stamina.NowValue, step.StaminCost);
    }

    /// <summary>Shows the symbols in the slots and the chance that results.</summary>
    public void RefreshData()
    {
        for (var slot = 0; slot < symbols.Length; slot++)
        {
            symbolIcons[slot].Object.Active = symbols[slot] != null;
            symbolIcons[slot].SetItemIconData(symbols[slot], null, "");
        }
        txtSuccessRate.Object.Active = info != null && successRate < Certain;
        txtSuccessRate.Value = $"<color=#31637AFF>当前成功率：</color><color=green>{successRate}%</color>";
    }

    public void SetStar()
    {
        var level = info?.IntensifyLevel ?? 0;
        // Star objects are only added and then reused. After a fall from +5 to +3 five exist, and
        // the loop below leaves three active.
        while (starItemList.Count < level)
            starItemList.Add(UI.LoadMenuAsInstance(posStars, "IntensifyStarItem"));
        for (var i = 0; i < starItemList.Count; i++)
            starItemList[i].Active = i < level;
    }

    /// <param name="index">Slot 1 or 2.</param>
    /// <param name="data">Null empties the slot.</param>
    public void SetIntensifyData(int index, ItemData? data)
    {
        // Symbols already in the slots count as used, so a single one placed in one slot cannot
        // also go into the other.
        if (data != null && FreeAmount(data) < 1)
        {
            TextTip.Show($"{data.Name}数量不足");
            return;
        }
        Put(index - 1, data);
        RefreshData();
    }

    /// <param name="index">Slot 1 or 2.</param>
    public void BtnSelectIntensifySymbol(int index)
    {
        if (info == null)
            TextTip.Show("请先选择装备");
        else if (successRate == Certain && symbols.Contains(null))
            TextTip.Show("成功率为100%，不需要强化符了哦");
        else if (symbols[index - 1] != null)
            SetIntensifyData(index, null);
        else
        {
            // Offers what is left beside the slots: with three held and one placed, the dialog
            // gets an amount of 2.
            var choices = Client.Item.GetItems(ItemType.EquipIntensifyItem).ConvertAll(symbol => new ItemAmount(symbol, FreeAmount(symbol)));
            CommonChooseDialog.Show(choices, symbol => Instance!.SetIntensifyData(index, symbol), "选择强化符", "（小提示：选择强化符提高强化成功率哦）", true);
        }
    }

    public void BtnStartIntensify()
    {
        // The local copies keep the request and its reply tied to this piece, even if another one
        // is chosen while the reply is pending.
        if (info is not { } piece || data is not { } step)
        {
            TextTip.Show("请先选择装备");
            return;
        }
        if (Stone.NowAmount < step.MatAmount)
        {
            TextTip.Show("强化石数量不足");
            BtnAccessWay();
            return;
        }
        if (!CheckStamina(Client.Me.Stamina.NowValue, step.StaminCost, "活力不足") || !CheckGold(Client.Me.Gold.NowValue, step.CoinCost))
            return;
        var placed = symbols.OfType<ItemData>().Where(symbol => symbol.NowAmount >= 1).Select(symbol => new ItemAmount(symbol, 1));
        // By the time this callback runs, the level, gold, bag and stamina are already updated, so
        // the redraw reads the new amounts.
        piece.Intensify([new(Stone, step.MatAmount), .. placed], (_, rose) =>
        {
            // The page may have been hidden during the request; the piece has changed all the
            // same, and only the display is skipped.
            if (Instance == this)
                ShowOutcome(piece, rose);
        });
    }

    void ShowOutcome(EquipInfo piece, bool rose)
    {
        // Both effects go off first, so that the same outcome twice in a row switches its effect
        // off and on again.
        goSuccEff.Active = false;
        goFailEff.Active = false;
        (rose ? goSuccEff : goFailEff).Active = true;
        AudioController.Instance.PlayUISfx(rose ? AudioName.Audio_Rating_Up : AudioName.Audio_EquipStore_Breakdown);
        if (piece.IsMaxIntensify)
            TextTip.Show("装备已强化至满级!");
        // SetData does this only for a different piece, yet the new level can have another base
        // chance, so it is done here before the slots are redrawn.
        TakeOutNeedlessSymbols();
        // SetData would refuse a piece at the highest level and leave the old display, so null is
        // passed to empty the page.
        SetData(piece.IsMaxIntensify ? null : piece);
    }

    public void BtnAccessWay() => ItemInfoTipDialog.Show(Stone);
}
