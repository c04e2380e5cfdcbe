/*
 * Passes the step of an amount button on to the dialog above it in the scene. The step itself,
 * changeAmount and isMax, comes from the base class, and itemType alone decides which kind of
 * dialog is looked for.
 */
namespace GameUI;

/// <summary>Steps the amount of the dialog that it stands in. The dialog keeps the amount and its limits.</summary>
public sealed class AddBuyItemAmountButton : AmountStepButton
{
    public AddBuyItemType itemType;

    protected override void Change()
    {
        // itemType must match the dialog that holds the button, because the result of GetAbove is
        // used without a null check. A type without a case here does nothing.
        switch (itemType)
        {
            case AddBuyItemType.TalentLock:
                Object.GetAbove<BuyTalentLockDialog>()!.ChangeBuyAmount(changeAmount, isMax);
                break;
            case AddBuyItemType.PackageItem:
                Object.GetAbove<UsePackageItemDialog>()!.ChangeUseAmount(changeAmount, isMax);
                break;
            case AddBuyItemType.SendGift:
                Object.GetAbove<SendGiftDialog>()!.ChangeUseAmount(changeAmount, isMax);
                break;
            case AddBuyItemType.LuckyOne:
                Object.GetAbove<MallOneRechargeDialog>()!.ChangeBuyAmount(changeAmount, isMax);
                break;
            case AddBuyItemType.Devotion:
                Object.GetAbove<UseDevotionDialog>()!.ChangeUseAmount(changeAmount, isMax);
                break;
        }
    }
}
