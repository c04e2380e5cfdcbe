namespace GameUI;

/// <summary>Hides a while after it was shown. Hidden with what it lies on, it stays hidden.</summary>
public class CommonDisableSelf : Component
{
    public float delyTime = 1;

    DelayedCall? hiding;

    protected override void OnEnabled() => hiding = CallLater(DisableSelf, delyTime);

    protected override void OnDisabled()
    {
        hiding?.Cancel();
        DisableSelf();
    }

    public void DisableSelf() => Object.Active = false;
}
