/*
 * Runs the forge screen. SetListData lists the recipes up to maxLevel and hands one to SetData,
 * which shows it, reapplies the symbol through SetSymbol and fills the costs through RefreshCosts.
 * BtnBuild makes the checks and passes the recipe and symbol to Build, which sends the request
 * and, on success, takes the spent items off the bag before it refreshes the page. The chosen
 * recipe, the symbol and the listed level are static, so they outlast a page instance until Forget
 * clears them.
 */
namespace GameUI;

/// <summary>Forges a new piece from a recipe. A forging symbol raises the lowest grade that can come out.</summary>
public sealed class BuildPage : EquipPage
{
    const int LowestGrade = 1;
    const int HighestGrade = 6;

    public CommonItemIcon[] MatIcons = [];
    public CommonItemIcon SymbolIcon;
    public Image EquipIcon;
    public Text txtEquipName;
    public Text txtInfo;
    public Text txtAttr;

    /// <summary>The second half of the attributes, beside the first.</summary>
    public Text txtMoreAttr;
    public Text txtStaminaCost;
    public Text txtDefuseCost;
    public Text txtBuildButton;
    public LoopListContent loopList;
    public UIEffect_Equip goEffect;

    static readonly Purpose<EquipBuildData?> chosenRecipe = new(null);
    static readonly Purpose<ItemData?> chosenSymbol = new(null);

    /// <summary>The level whose recipes are listed; null until the page has opened.</summary>
    static readonly Purpose<int?> listedLevel = new(null);

    public static BuildPage? instance { get; private set; }

    /// <summary>The chosen recipe.</summary>
    public EquipBuildData? data { get => chosenRecipe.Value; private set => chosenRecipe.Value = value; }

    /// <summary>The forging symbol, or null.</summary>
    static ItemData? selectItem { get => chosenSymbol.Value; set => chosenSymbol.Value = value; }

    internal static void Forget()
    {
        chosenRecipe.Value = null;
        chosenSymbol.Value = null;
        listedLevel.Value = null;
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        // A newer page may already have put itself here, so only the current holder clears the
        // reference.
        if (instance == this)
            instance = null;
    }

    protected override void OnEnabled()
    {
        // Null falls back to the player's present level, so a page left on the default follows the
        // player as the level rises.
        maxLevel = listedLevel.Value ?? Client.Me.Level;
        base.OnEnabled();
    }

    public override void SetListData()
    {
        // The player's own level is stored as null, any other as itself. At level 50 a choice of
        // 40 is kept as 40, while 50 becomes null and the page opens at 51 after a level-up.
        listedLevel.Value = maxLevel == Client.Me.Level ? null : maxLevel;
        var list = Client.Equip.GetBuildDataList(maxLevel);
        loopList.setData(list);
        // The earlier choice survives if it is still listed; otherwise the first recipe, which has
        // the highest level, is taken. An empty list leaves the shown recipe as it was.
        if (list.Count > 0)
            SetData(data != null && list.Contains(data) ? data : list[0]);
    }

    public void SetData(EquipBuildData data)
    {
        // Must come before SetSymbol and RefreshCosts, which both read this property and stop
        // early while it is null.
        this.data = data;
        txtEquipName.Value = data.Name;
        txtInfo.Value = data.GetEquipDesc(LowestGrade, HighestGrade);
        EquipIcon.Sprite = AtlasManager.GetSprite(data.Icon);
        // A symbol of which none is left is dropped. The call is needed even without a symbol,
        // because SetSymbol also writes the attribute texts of the new recipe.
        SetSymbol(selectItem is { NowAmount: > 0 } ? selectItem : null);
        RefreshCosts();
    }

    protected override void RefreshCosts()
    {
        if (data == null)
            return;
        txtStaminaCost.Value = CostText(Client.Me.Stamina.NowValue, data.Stamina);
        txtDefuseCost.Value = CostText(Client.Equip.DefuseValueItem.NowAmount, data.DefuseValue);
        // Zip stops at the shorter side, so a recipe's three materials fill at most three icons
        // and surplus icons keep their content.
        foreach (var (icon, material) in MatIcons.Zip(data.SubItems))
        {
            icon.SetItemIconData(material.Data, material.Amount, "");
            icon.labAmount!.Value = GetAmountColor(material);
        }
        // The marks of the recipes are worked out anew before the cells are redrawn.
        Client.Equip.CheckAllBuildDatas();
        loopList.RefreshItemData();
    }

    /// <summary>"Held/needed", red when the player has too little.</summary>
    public static string GetAmountColor(ItemAmount mat) =>
        $"{(mat.Data.NowAmount >= mat.Amount ? UIData.StrColorGreen : UIData.StrColorRed)}{mat.Data.NowAmount}/{mat.Amount}{UIData.StrColorEnd}";

    void SetSymbol(ItemData? symbol)
    {
        selectItem = symbol;
        SymbolIcon.Object.Active = symbol != null;
        SymbolIcon.SetItemIconData(symbol, null, "");
        txtBuildButton.Value = symbol == null ? "普通铸造" : "天工铸造";
        if (data == null)
            return;
        // The symbol's grade replaces the lower bound only: with a symbol of grade 3 the range
        // runs from 3 to 6 instead of from 1 to 6.
        var lowest = symbol?.Grade ?? LowestGrade;
        var attributes = (data.MinMaxAttrDesc(lowest, HighestGrade) + data.MinMaxBuffrDesc(lowest, HighestGrade)).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // Rounds up, so the first column takes the odd line: 7 lines split into 4 and 3, and a
        // single line leaves the second column empty.
        var half = (attributes.Length + 1) / 2;
        txtAttr.Value = string.Join('\n', attributes[..half]);
        txtMoreAttr.Value = string.Join('\n', attributes[half..]);
    }

    public void BtnShowBuildSymbol()
    {
        // The button is a toggle: with a symbol chosen it only removes it, and the picker opens on
        // the next tap.
        if (selectItem != null)
            SetSymbol(null);
        else
            ChooseItem(ItemType.EquipBuildItem, "选择打造符", "（小提示：选择打造符提高打造装备的最低品质哦）", symbol => instance!.SetSymbol(symbol));
    }

    public void BtnBuild()
    {
        // The checks run in the order stamina, smelting value, materials, bag room, and the first
        // that fails ends the attempt, so a request goes out only when all four pass.
        if (data is not { } recipe || !CheckStamina(Client.Me.Stamina.NowValue, recipe.Stamina, "活力不足，等待恢复或去购买吧！"))
            return;
        if (Client.Equip.DefuseValueItem.NowAmount < recipe.DefuseValue)
        {
            TextTip.Show("熔炼值不足!");
            ShowDefuseValue.OfferIron();
        }
        else if (recipe.MissingMaterial is { } missing)
            TextTip.Show($"{Colored.Green(missing.Data.Name)}不足，快去看看哪里可以获取吧！");
        else if (RoomCheck.FitsPieces(1))
            Build(recipe, selectItem == null ? [] : [new(selectItem, 1)]);
    }

    void Build(EquipBuildData recipe, List<ItemAmount> symbols) => Client.Equip.Build(recipe.ID, symbols, (success, pieces) =>
    {
        if (!success)
            return;
        // Stamina and smelting value were already set from the reply; materials and symbol are not
        // in it and are taken off here. This precedes the test for a destroyed page, because the
        // bag must be right even if the page is gone. It uses the recipe and symbols that were
        // sent, not the present choice.
        foreach (var spent in recipe.SubItems.Concat(symbols))
            spent.Data.ChangeAmount(-spent.Amount);
        if (!this)
            return;
        // A symbol that still has stock stays chosen for the next forging.
        if (selectItem is { NowAmount: < 1 })
            SetSymbol(null);
        RefreshCosts();
        AudioController.Instance.PlayUISfx(AudioName.Audio_EquipStore_Crafting);
        // The result dialog hangs on this call, not on the effect, which gets no callback of its
        // own.
        PlayShielded(goEffect.Object, 2, () => GetItemDialog.Show("获得打造装备", pieces!, null, true));
        goEffect.Play(null);
    });
}
