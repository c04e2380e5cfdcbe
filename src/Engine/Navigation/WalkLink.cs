namespace Engine;

/// <summary>A way from one piece of walkable ground to another through the air: a jump, a ladder.</summary>
public sealed class WalkLink : Component
{
    /// <summary>Where it leads, in the object's own space.</summary>
    public Vector3 To { get; set; }
    public bool BothWays { get; set; } = true;

    internal override void OnSwitched(bool on) => Navigation.Switch(this, on);
}
