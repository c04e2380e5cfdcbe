namespace Game;

/// <summary>Lets smoke rise from its object anew whenever that is shown.</summary>
public class ResetBetterSmoke : Component
{
    public SmokeTrail smoke;

    protected override void OnEnabled() => smoke.Emits = true;
    protected override void OnDisabled() => smoke.Clear(emitAgain: false);
}
