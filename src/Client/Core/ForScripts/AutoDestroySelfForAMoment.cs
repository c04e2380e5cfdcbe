namespace Tz4;

/// <summary>Destroys its object some game seconds after its start.</summary>
public sealed class AutoDestroySelfForAMoment : Component
{
    public float time = 5;

    protected override void OnStarted() => Object.Destroy(after: time);
}
