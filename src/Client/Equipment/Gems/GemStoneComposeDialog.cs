/*
 * Lets the player pick a gem and merge three of it into the next kind. BtnSelect leads through
 * OnSelect to ShowCompound, which stores the choice in data and draws it; BtnCompound checks the
 * costs and sends the request. After a success the dialog empties itself, GemStonePage is
 * refreshed if it exists, and the gained gem is shown.
 */
namespace GameUI;

/// <summary>Turns three gems of a kind into one of the next kind.</summary>
public sealed class GemStoneComposeDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GemStoneCompose, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/GemStoneComposeDialog"]);

    /// <summary>The gem that comes out, and the three that go in.</summary>
    public CommonItemIcon Icon;
    public List<CommonItemIcon> MatsIcon = [];
    public SceneObject goCost;
    public Text txtStaminaCost;
    public Text txtCoinCost;

    /// <summary>
    /// The chosen merge; null means nothing is chosen and the icons and costs are hidden.
    /// </summary>
    GemCompoundData? data;

    public static void Show() => UI.Dialog.ShowUI<GemStoneComposeDialog>(ThisInfo);

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGrown, EventEnum.Player_GoldRestore, EventEnum.Player_StaminaChange);

    /// <summary>What was too dear may have come within reach.</summary>
    void OnGrown(EventEnum type, params object[] args) => ShowCompound(data);

    /// <summary>
    /// The dialog starts empty, whereas ResumeUI and OnGrown redraw the present choice.
    /// </summary>
    public override void SetData() => ResetData();
    public override void ResetData() => ShowCompound(null);

    public override void ResumeUI()
    {
        base.ResumeUI();
        // Stamina or gold may have changed while the dialog was covered, so the cost texts are
        // written again.
        ShowCompound(data);
    }

    void ShowCompound(GemCompoundData? compound)
    {
        // Handles both states: null hides everything and stops before the lookups below, which
        // need a recipe.
        data = compound;
        goCost.Active = compound != null;
        foreach (var icon in MatsIcon.Append(Icon))
            icon.Object.Active = compound != null;
        if (compound == null)
            return;
        // OnSelect lets only merges with a next gem through, so there is an item to show here.
        Icon.SetItemIconData(compound.GetNextItem, null, "");
        foreach (var icon in MatsIcon)
            icon.SetItemIconData(Client.Item[compound.ItemID], null, "");
        txtStaminaCost.Value = EquipPage.CostText(Client.Me.Stamina.NowValue, compound.StaminaCost);
        txtCoinCost.Value = EquipPage.CostText(Client.Me.Gold.NowValue, compound.GoldCost, CommonUtil.AmountText(compound.GoldCost));
    }

    /// <summary>The picker closes the top dialog after its callback, so the answer, which may open a tip, waits for that.</summary>
    public void BtnSelect() => SelectItemDialog.Show(ItemType.EquipGemItem, gem => CallLater(() => OnSelect(gem), 0));

    void OnSelect(ItemData? gem)
    {
        if (gem == null)
            return;
        // Exactly three is enough. With fewer, the gem's info dialog opens and the earlier choice
        // stays, while a gem without a next kind clears the choice.
        if (gem.NowAmount < GemCompoundData.GemsNeeded)
        {
            TextTip.Show($"<color=red>{gem.Name}</color> 数量不足！");
            ItemInfoTipDialog.Show(gem);
        }
        else if (Client.Equip.GetGemCompoundData(gem.ID) is { GetNextItem: not null } compound)
            ShowCompound(compound);
        else
        {
            TextTip.Show($"<color=red>{gem.Name}</color> 不可合成！");
            ResetData();
        }
    }

    public void BtnCompound()
    {
        // The local copy matters: ResetData sets the field to null before the result dialog reads
        // NextItemID.
        if (data is not { } compound)
        {
            TextTip.Show("请先选择宝石");
            return;
        }
        if (!EquipPage.CheckStamina(Client.Me.Stamina.NowValue, compound.StaminaCost, "体力不足，快去购买或等待恢复吧！")
            || !EquipPage.CheckGold(Client.Me.Gold.NowValue, compound.GoldCost))
            return;
        Client.Equip.GemCompound(compound.ItemID, success =>
        {
            if (!success)
                return;
            // The dialog or the page may be gone when the reply arrives, so each is tested
            // separately, and the gained gem is announced either way.
            if (this)
                ResetData();
            if (GemStonePage.Instance)
                GemStonePage.Instance.RefreshData();
            GetItemDialog.Show("合成获得", [new RewardItemInfo(compound.NextItemID, 1)]);
        });
    }
}
