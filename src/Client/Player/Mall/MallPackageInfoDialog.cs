/*
 * Shows one package and carries its purchase through to the reward screen. Show opens the dialog
 * and hands the package to SetData, which keeps it for the buy button. BuyPackage either explains
 * what prevents the purchase or starts it, and PayCallback receives the result, possibly more than
 * once when the player retries.
 */
namespace GameUI;

/// <summary>The contents of a package and the button that buys it.</summary>
public sealed class MallPackageInfoDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MallPackageInfo, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Activity/MallPackageInfoDialog"]);

    public Text txtName;
    public Text txtDesc;
    public Image imgIcon;
    public MallPrice price;
    public LoopListContent loopListGo;
    public Button btnBuy;

    MallPackageItemInfo? info;

    public static void Show(MallPackageItemInfo? info) => UI.Dialog.ShowUI<MallPackageInfoDialog>(ThisInfo, dialog => dialog.SetData(info));

    public void SetData(MallPackageItemInfo? package)
    {
        // Without a package there is nothing to show, so the dialog that Show has just opened
        // closes again.
        if (package == null)
        {
            UI.Dialog.CloseUI();
            return;
        }
        info = package;
        txtName.Value = package.Name;
        txtDesc.Value = $"（{(package.Desc == "" ? "购买后即可获得全部道具" : package.Desc)}）";
        imgIcon.Sprite = AtlasManager.GetSprite(package.Icon);
        price.SetData(package);
        btnBuy.Object.Tag = package.IsFree ? "first" : "paid";
        loopListGo.setData(package.Items);
    }

    public void BuyPackage()
    {
        if (info == null)
        {
            Log.Error("Mall Package Info is Null!");
            return;
        }
        switch (info.GetBuyState())
        {
            case MallBuyState.SoldOut:
                TextTip.Show("当前礼包已售罄");
                break;
            // This guarded case must stay above the plain NoCurrency case, which would otherwise
            // take scores too and send them to ShowShortage.
            case MallBuyState.NoCurrency when info.Currency.Data.ItemType == ItemType.Score:
                TextTip.Show("当前所需的积分不足");
                break;
            case MallBuyState.NoCurrency:
                StorePurchase.ShowShortage(info.Currency.Data, "当前所需的货币不足");
                break;
            case MallBuyState.NeedVipLevel:
                ShowNeedVip(info.NeedVip);
                break;
            case MallBuyState.OutDate:
                TextTip.Show("当前所售物品不在可够买时间内");
                break;
            case MallBuyState.NeedBagRoom:
                RoomCheck.ShowNoRoom();
                break;
            case MallBuyState.CanBuy:
                info.Buy(PayCallback);
                break;
        }
    }

    static void ShowNeedVip(int level) => NoticeTip.Ask(
        $"该礼包VIP{Colored.DarkGreen(level)}尊享，特权等级不足！", "查看特权", () => DiamondDialog.Show(true, level));

    /// <summary>
    /// Three results arrive here: failure, success with rewards, and success with null rewards,
    /// when a payment went through but its packages have not been delivered. The last offers a
    /// retry that only asks for the rewards again, without a second payment, and ends here once
    /// more.
    /// </summary>
    public void PayCallback(bool ok, List<RewardItemInfo>? rewards)
    {
        if (!ok)
            TextTip.Show("购买商城礼包失败");
        else if (rewards == null)
            PayStateMsg.OfferRetry("购买", () => Client.Mall.MallPackage?.GetPackageReward(PayCallback));
        else
        {
            // A payment that raises the VIP level has opened that dialog above this one.
            UI.Dialog.CloseDialog(UIType.Dialog_MallPackageInfo);
            // The package is set by now, because BuyPackage returns early on null before any
            // purchase starts.
            GetItemDialog.Show(info!.Name, rewards);
        }
    }
}
