using System.Collections;

namespace Game;

/// <summary>Delays a trail until its newly shown object has been moved into position.</summary>
public class ResetBetterTrail : Component
{
    public RibbonTrail betterTrail;

    protected override void OnEnabled() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        betterTrail.Clear(emitAgain: false);
        yield return Wait.Seconds(.1f);
        betterTrail.Clear(emitAgain: true);
    }

    protected override void OnDisabled() => betterTrail.Clear(emitAgain: false);
}
