namespace GameUI;

/// <summary>Changes the amount of <see cref="SellDialog"/>.</summary>
public sealed class SellAmountButton : AmountStepButton
{
    protected override void Change()
    {
        // TODO(activities): while Dialog_MoneyTreeContinue is on top, MoneyTreeContinueDialog.instance.ChangeShakeCount(changeAmount, isMax) instead
        if (SellDialog.instance)
            SellDialog.instance.ChangeSellAmount(changeAmount, isMax);
    }
}
