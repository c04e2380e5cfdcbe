namespace GameUI;

/// <summary>Steps an amount up or down, and goes on stepping while it is held. Each dialog derives its own.</summary>
public abstract class AmountStepButton : Component, IHoldable
{
    const float HoldTime = .5f;

    /// <summary>The step; a negative one lowers the amount.</summary>
    public int changeAmount;

    /// <summary>Jumps to the maximum instead of stepping.</summary>
    public bool isMax;

    /// <summary>Steps a second while the button is held.</summary>
    public float changeSpeed = 10;

    protected abstract void Change();

    public void OnPointerClick(PointerEvent e) => Change();

    public void OnPointerDown(PointerEvent e)
    {
        if (!isMax)
            this.Repeat(Change, HoldTime, changeSpeed);
    }

    public void OnPointerUp(PointerEvent e) => Object.CancelCalls(this);

    protected override void OnDisabled() => Object.CancelCalls(this);
}
