/*
 * Show opens a chooser of potions if one is in stock, and otherwise this dialog. The dialog reads
 * its figures from the player's Stamina when it opens, when it resumes and on each stamina event.
 * Buy turns the purchase state into a toast or a request, and OnBought closes the dialog after a
 * success.
 */
namespace GameUI;

/// <summary>Sells stamina for gems.</summary>
public sealed class BuyStaminaDialog : DialogUI
{
    internal const string FullTip = "您的活力已到达上限了哦，先消耗掉一些吧";

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_BuyStamina, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/BuyStaminaDialog"]);

    public Text txtCurrentStamina;
    public Text txtBoughtTimes;
    public Text txtCost;
    public Text txtReward;

    static Stamina Stamina => Client.Me.Stamina;

    /// <summary>A player who has stamina potions is offered those instead.</summary>
    public static void Show()
    {
        // Kinds with an amount of 0 are not filtered out: with amounts 0 and 3, the chooser gets
        // both entries.
        var potions = Client.Item.GetItems(ItemType.StaminaPotion).ConvertAll(potion => new ItemAmount(potion.ID, potion.NowAmount));
        if (potions.Exists(potion => potion.Amount > 0))
            CommonChooseDialog.Show(potions, Drink, "使用道具增加活力", "（小提示：活力值也会随着时间自动恢复）", false);
        else
            UI.Dialog.ShowUI<BuyStaminaDialog>(ThisInfo, dialog => dialog.UpdateInfo());
    }

    static void Drink(ItemData potion)
    {
        // Tested at each use, because stamina may have changed since the chooser opened; at the
        // limit no potion is spent.
        if (Stamina.IsReachLimit)
        {
            TextTip.Show(FullTip);
            return;
        }
        potion.OnUse(1, [], success =>
        {
            if (!success)
                return;
            TextTip.Show("使用成功！");
            CommonChooseDialog.instance?.RefreshData();
        });
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnStaminaChange, EventEnum.Player_StaminaChange);

    void OnStaminaChange(EventEnum type, params object[] args) => UpdateInfo();

    public override void ResumeUI()
    {
        base.ResumeUI();
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        txtCurrentStamina.Value = $"{Stamina.NowValue}";
        txtBoughtTimes.Value = $"{Stamina.TodayBuyTimes} / {Stamina.BuyLimit}";
        txtCost.Value = $"{Stamina.BuyGemCost:#,0}";
        txtReward.Value = $"{Stamina.BuyStaAmount}";
    }

    public void Buy()
    {
        switch (Stamina.GetBuyState())
        {
            case StaminaBuyState.ReachLimit:
                TextTip.Show(FullTip + "！");
                break;
            case StaminaBuyState.NoRemainTimes:
                TextTip.Show("购买次数已达上限，不可续购");
                break;
            case StaminaBuyState.NoGem:
                UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
                break;
            // CanBuy is the state left for this branch. BuyStamina tests it once more before it
            // asks the server.
            default:
                Stamina.BuyStamina(OnBought);
                break;
        }
    }

    static void OnBought(bool success)
    {
        // After a failure the dialog stays open, so the player can try again.
        if (!success)
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Store_Buy);
        TextTip.Show("购买成功！");
        UI.Dialog.CloseDialog(ThisInfo.Type);
    }
}
