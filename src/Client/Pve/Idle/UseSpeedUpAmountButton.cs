namespace GameUI;

/// <summary>Steps the amount of the <see cref="UseSpeedUpDialog"/>.</summary>
public sealed class UseSpeedUpAmountButton : AmountStepButton
{
    protected override void Change() => ChangeUseAmount();

    /// <summary>The repeating ends at the daily limit, or its notices would pile up.</summary>
    public void ChangeUseAmount()
    {
        if (!UseSpeedUpDialog.instance!.ChangeUseAmount(changeAmount, isMax))
            Object.CancelCalls(this);
    }
}
