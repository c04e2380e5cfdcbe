namespace GameUI;

/// <summary>Steps the amount of the <see cref="AddMeridianChipDialog"/>, again and again while it is held.</summary>
public sealed class AddMeridianUseAmountButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    const float HoldSeconds = .5f;

    public int changeAmount;
    public bool isMax;

    /// <summary>Steps a second.</summary>
    public float changeSpeed = 10;

    DelayedCall? repeating;

    public void ChangeMeridianChipAmount() => AddMeridianChipDialog.instance!.ChangeMeridianChipAmount(changeAmount, isMax);

    public void OnPointerClick(PointerEvent e) => ChangeMeridianChipAmount();
    public void OnPointerDown(PointerEvent e) => repeating = isMax ? null : CallLater(ChangeMeridianChipAmount, HoldSeconds, 1 / changeSpeed);
    public void OnPointerUp(PointerEvent e) => repeating?.Cancel();
    protected override void OnDisabled() => repeating?.Cancel();
}
