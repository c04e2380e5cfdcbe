using System.Collections;

namespace Game;

/// <summary>Lets a trail begin only when its object, newly shown, has come to where it belongs.</summary>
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
