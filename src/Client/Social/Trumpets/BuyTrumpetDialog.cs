/*
 * Lets the player pick a trumpet type and an amount, and buys them. Show passes both to SetData;
 * toggles, buttons and the input field then change msgType or amount, and each change ends in
 * SetPrice, which redraws the cost from these two fields. BtnConfirmBuy checks amount, money and
 * bag room before Buy sends the request.
 */
namespace GameUI;

/// <summary>Sells gold trumpets for gems and silver ones for gold.</summary>
public sealed class BuyTrumpetDialog : DialogUI
{
    const int MostTyped = 999;
    const int MaxButtonAmount = 100;

    public const string ITEM_NAME = "UI/Dialog/Chat/BuyTrumpetDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_BuyTrumpetDialog, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public CommonItemIcon goldIcon;
    public CommonItemIcon silveryIcon;
    public Text txtPrice;
    public Image imgCoin;
    public Image imgGem;
    public Toggle togGold;
    public Toggle togSlivery;
    public TextInput inputAmount;

    TrumpetMsgType msgType;
    int amount;

    /// <summary>No cover waits for the answer, so the player could press again and buy twice.</summary>
    bool isBuying;

    bool IsGold => msgType == TrumpetMsgType.Gold_Trumepet;
    /// <summary>
    /// The price is read as a long, so the multiplication is done in 64 bits and a high price times
    /// 999 does not overflow an int.
    /// </summary>
    long Cost => amount * Client.System.GetMiscValue<long>(IsGold ? "Trumpet.BuyGoldCostGem" : "Trumpet.BuySilveryCostGold");
    bool CanAfford => Cost <= (IsGold ? Client.Me.Gem.Amount : Client.Me.Gold.NowValue);

    public static void Show(int amount, TrumpetMsgType type) => UI.Dialog.ShowUI<BuyTrumpetDialog>(ThisInfo, dialog => dialog.SetData(amount, type));

    /// <summary>
    /// The price is red or green depending on the player's money, so a change of gold has to redraw
    /// it.
    /// </summary>
    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGoldChange, EventEnum.Player_GoldChange);

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetPrice();
    }

    void OnGoldChange(EventEnum type, object[] args) => SetPrice();

    public void SetData(int amount, TrumpetMsgType type)
    {
        goldIcon.SetItemIconData(TrumpetManager.ItemOf(TrumpetMsgType.Gold_Trumepet), null, "");
        silveryIcon.SetItemIconData(TrumpetManager.ItemOf(TrumpetMsgType.Silvery_Trumepet), null, "");
        (type == TrumpetMsgType.Gold_Trumepet ? togGold : togSlivery).On = true;
        // Set after the toggle, so the requested type holds whatever the toggle's own handler did.
        msgType = type;
        SetAmount(amount);
    }

    public void SetPrice()
    {
        txtPrice.Value = $"<color={(CanAfford ? "green" : "red")}>{Cost:#,0}</color>";
        imgGem.Object.Active = IsGold;
        imgCoin.Object.Active = !IsGold;
    }

    public void OnChooseTrumpet(int type)
    {
        msgType = (TrumpetMsgType)type;
        SetPrice();
    }

    /// <summary>
    /// Stepping down can reach 0, which BtnConfirmBuy turns away with a hint.
    /// </summary>
    public void BtnChangeAmount(int step) => SetAmount(Math.Clamp(amount + step, 0, MostTyped));
    /// <summary>
    /// Typing 5000 gives 999 and 0 gives 1; text that is not a number puts the previous amount back
    /// into the field.
    /// </summary>
    public void InputChangeAmount() => SetAmount(int.TryParse(inputAmount.Value, out var typed) ? Math.Clamp(typed, 1, MostTyped) : amount);
    /// <summary>
    /// Raises the amount to 100 but never lowers it: 30 becomes 100, while 250 stays.
    /// </summary>
    public void BtnMaxNum() => SetAmount(Math.Max(amount, MaxButtonAmount));

    void SetAmount(int value)
    {
        amount = value;
        inputAmount.Value = $"{value}";
        SetPrice();
    }

    public void BtnConfirmBuy()
    {
        if (isBuying)
            return;
        if (amount < 1)
            TextTip.Show("请选择购买数量");
        else if (!CanAfford)
            TextTip.Show(IsGold ? "元宝数量不足！" : "金币数量不足！");
        else if (!Client.Bag.IsBagRoomEnough(new(TrumpetManager.ItemOf(msgType), amount)))
            TextTip.Show("背包空间不足！");
        else
            Buy(msgType, amount);
    }

    /// <summary>
    /// The parameters keep what was ordered, so the event at the end reports it even if the player
    /// changes the selection meanwhile.
    /// </summary>
    void Buy(TrumpetMsgType type, int amount)
    {
        isBuying = true;
        Client.Chat.Trumpet.BuyTrumpet(type, amount, success =>
        {
            // Cleared before the result is looked at, so that the player can try again after a
            // failure.
            isBuying = false;
            if (!success)
                return;
            if (this) // The player may have closed the dialog meanwhile.
                UI.Dialog.CloseDialog(ThisInfo.Type);
            TextTip.Show("购买成功");
            Client.EventMgr.SendEvent(EventEnum.Trumpet_Buy, type, amount);
        });
    }
}
