namespace Game;

/// <summary>Restarts a smoke trail whenever its object is shown.</summary>
public class ResetBetterSmoke : Component
{
    public SmokeTrail smoke;

    protected override void OnEnabled() => smoke.Emits = true;
    protected override void OnDisabled() => smoke.Clear(emitAgain: false);
}
