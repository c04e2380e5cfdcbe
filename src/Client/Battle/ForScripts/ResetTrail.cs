using System.Collections;

namespace Game;

/// <summary>Suppresses a trail for a moment after it is enabled, while its object is moved into position.</summary>
public class ResetTrail : Component
{
    public Trail trail;

    float time;

    protected override void OnCreated() => time = trail.Seconds;
    protected override void OnEnabled() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        trail.Seconds = 0;
        yield return Wait.Seconds(.05f);
        trail.Seconds = time;
    }
}
