namespace GameUI;

/// <summary>Steps the amount of the <see cref="AddMeridianChipDialog"/>.</summary>
public sealed class AddMeridianUseAmountButton : AmountStepButton
{
    protected override void Change() => ChangeMeridianChipAmount();

    public void ChangeMeridianChipAmount() => AddMeridianChipDialog.instance!.ChangeMeridianChipAmount(changeAmount, isMax);
}
