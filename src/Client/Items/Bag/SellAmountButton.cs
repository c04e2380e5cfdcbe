namespace GameUI;

/// <summary>Changes the amount of <see cref="SellDialog"/> or of <see cref="MoneyTreeContinueDialog"/>.</summary>
public sealed class SellAmountButton : AmountStepButton
{
    protected override void Change()
    {
        if (UI.Dialog.CurrentDialog == UIType.Dialog_MoneyTreeContinue)
            MoneyTreeContinueDialog.instance!.ChangeShakeCount(changeAmount, isMax);
        else if (SellDialog.instance)
            SellDialog.instance.ChangeSellAmount(changeAmount, isMax);
    }
}
