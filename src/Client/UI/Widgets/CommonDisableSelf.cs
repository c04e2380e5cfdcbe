namespace GameUI;

/// <summary>Hides its object some time after it was shown. It stays hidden after its parent was hidden.</summary>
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
