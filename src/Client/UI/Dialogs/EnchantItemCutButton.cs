namespace GameUI;

/// <summary>A decrease button that repeats while it is held.</summary>
public sealed class EnchantItemCutButton : Component, IHoldable
{
    const float HoldSeconds = .5f;

    /// <summary>Repeats per second while the button is held.</summary>
    public float speed = 7;

    public Action? cutAction { get; set; }

    public void OnPointerClick(PointerEvent e) => CutButton();
    public void OnPointerDown(PointerEvent e) => Object.CallLater(this, nameof(CutPressButton), HoldSeconds);
    public void OnPointerUp(PointerEvent e) => Object.CancelCalls(this);
    protected override void OnDisabled() => Object.CancelCalls(this);

    public void CutButton() => cutAction?.Invoke();
    public void CutPressButton() => this.Repeat(CutButton, HoldSeconds, speed);
}
