/*
 * Lets the player choose how many pieces of one item to sell, and sends the sale. Show takes the
 * item from PackageBoard.ShowItemInfo, which must be set beforehand. Every change of the amount
 * goes through ChangeSellAmount, which also redraws the texts, and OnSold closes the dialog only
 * after a success.
 */
namespace GameUI;

/// <summary>Sells a chosen amount of the stack whose details are open.</summary>
public sealed class SellDialog : DialogUI<SellDialog>
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Sell, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Package/SellDialog"]);

    public CommonItemIcon itemIcon;
    public Text txtTitle;
    public Text txtPreTip;
    public Text txtPrice;
    public Text txtAmount;

    ItemData data;

    static readonly Purpose<int> chosenAmount = new(1);

    static int sellAmount { get => chosenAmount.Value; set => chosenAmount.Value = value; }

    public static void Show()
    {
        var item = PackageBoard.ShowItemInfo!.Data;
        UI.Dialog.ShowUI<SellDialog>(ThisInfo, () => sellAmount = 1, dialog => dialog.SetData(item));
    }

    public void SetData(ItemData data)
    {
        this.data = data;
        itemIcon.SetItemIconData(data, null, "");
        txtTitle.Value = "售出" + data.Name;
        // A step of 0 keeps the chosen amount but fits it to what is held now: 5 chosen with 3
        // left becomes 3.
        ChangeSellAmount(0, false);
    }

    public void ChangeSellAmount(int amount, bool isMax)
    {
        var held = data.NowAmount;
        sellAmount = isMax ? held : Math.Clamp(sellAmount + amount, 0, held);
        txtPreTip.Value = sellAmount == 0 ? "售出单价：" : "获得总额：";
        // With 0 chosen this shows the price of one piece, matching the title above. At a price of
        // 200, 0 gives 200 and 3 gives 600. The cast widens the product before it is multiplied.
        txtPrice.Value = $"{(long)Math.Max(sellAmount, 1) * data.SellingPrice:#,0}";
        txtAmount.Value = $"{sellAmount}/{held}";
    }

    public void SellButton()
    {
        if (sellAmount < 1)
            TextTip.Show("请选择出售数量");
        else
            data.MyInfo?.Sell(sellAmount, OnSold);
    }

    static void OnSold(bool success)
    {
        TextTip.Show(success ? "出售成功" : "出售失败");
        if (!success)
            return;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Sale_Buy);
        PackageBoard.Refresh();
        UI.Dialog.CloseDialog(ThisInfo.Type);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData(data);
    }
}
