using System.Collections;

namespace Game;

/// <summary>Hides a trail for the first moment of each use, in which its object comes to where it belongs.</summary>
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
