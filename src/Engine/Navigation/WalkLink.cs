namespace Engine;

/// <summary>Connects two points of walkable ground through the air, like a jump or a ladder.</summary>
public sealed class WalkLink : Component
{
    /// <summary>Where it leads, in the object's own space.</summary>
    public Vector3 To { get; set; }
    public bool BothWays { get; set; } = true;

    internal override void OnSwitched(bool on) => Navigation.Switch(this, on);
}
