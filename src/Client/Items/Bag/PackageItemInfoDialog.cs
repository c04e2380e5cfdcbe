/*
 * Shows one bag stack with its price, story and sources, and leads on to selling or using it. Show
 * publishes the stack in PackageBoard.ShowItemInfo before opening, because SellDialog and
 * UsePackageItemDialog read it from there. SetData fills the whole dialog, while ResumeUI
 * publishes the stack again and refreshes only the amount and the sources.
 */
namespace GameUI;

/// <summary>The details of one room of the bag, with the buttons that sell and use the item.</summary>
public sealed partial class PackageItemInfoDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_PackageItemInfo, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Package/PackageItemInfoDialog"])
    {
        IsNotCloseClear = true,
    };

    public CommonItemIcon itemIcon;
    public Text txtItemName;
    public Text txtItemAmount;
    public Text txtItemIntro;
    public Text txtItemStroy;
    public Text txtItemSalePrice;
    public SceneObject goUseButton;
    public Button btnUse;
    public GetWayContent GetWayContent;

    GridBagItemInfo? info;

    public static void Show(GridBagItemInfo info)
    {
        PackageBoard.ShowItemInfo = info.BagItemInfo;
        UI.Dialog.ShowUI<PackageItemInfoDialog>(ThisInfo, dialog => dialog.SetData(info));
    }

    public void SetData(GridBagItemInfo info)
    {
        this.info = info;
        var item = info.Data;
        itemIcon.SetItemIconData(item, null, "");
        txtItemName.Value = item.Name;
        txtItemAmount.Value = ItemInfoTipDialog.HeldText(info.Amount, UIData.StrColorDarkGreen);
        txtItemIntro.Value = item.GetDescription();
        // A story that repeats the description is left blank, so the same text does not appear
        // twice.
        txtItemStroy.Value = item.Story == txtItemIntro.Value ? "" : item.Story;
        txtItemSalePrice.Value = $"{item.SellingPrice:#,0}";
        goUseButton.Active = UseOf(info) != null;
        // Only a function that is still locked greys the button; an item without a function fails
        // the pattern and stays coloured.
        PlaxoGrey.SetGrey(btnUse, FuncOf(item) is { Unlocked: false });
        GetWayContent.SetData(item.GetWayInfo.GetWayList());
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        // The pattern also fails for null, so the dialog closes both without a stack and after the
        // last piece is gone.
        if (info is not { Amount: >= 1 })
        {
            UI.Dialog.CloseUI();
            return;
        }
        PackageBoard.ShowItemInfo = info.BagItemInfo;
        txtItemAmount.Value = ItemInfoTipDialog.HeldText(info.Amount, UIData.StrColorDarkGreen);
        GetWayContent.RefreshData();
    }

    public void BtnSale()
    {
        if (PackageBoard.ShowItemInfo == null)
            return;
        if (FuncLock.Pass(PackageSaleButton.ShopFunc, isSilent: true))
            SellDialog.Show();
    }

    public void BtnUse()
    {
        if (info != null)
            UseOf(info)?.Invoke();
    }
}
