namespace GameUI;

/// <summary>A step of the amount in the <see cref="UseSpeedUpDialog"/>. It repeats while it is held.</summary>
public sealed class UseSpeedUpAmountButton : Component, IPointerClick, IPointerDown, IPointerUp
{
    const float RepeatDelay = .5f;

    public int changeAmount;

    /// <summary>Chooses all scrolls instead of a step.</summary>
    public bool isMax;

    /// <summary>Steps a second while it is held.</summary>
    public float changeSpeed = 10;

    DelayedCall? repeating;

    public void OnPointerClick(PointerEvent e) => ChangeUseAmount();
    public void OnPointerUp(PointerEvent e) => repeating?.Cancel();

    public void OnPointerDown(PointerEvent e)
    {
        if (!isMax)
            repeating = CallLater(ChangeUseAmount, RepeatDelay, 1 / changeSpeed);
    }

    /// <summary>The repeating ends at the daily limit, or its notices would pile up.</summary>
    public void ChangeUseAmount()
    {
        if (!UseSpeedUpDialog.instance!.ChangeUseAmount(changeAmount, isMax))
            repeating?.Cancel();
    }
}
