namespace Engine;

/// <summary>
/// Ground that figures can walk on: a polygon of any form, flat on its object. Areas that touch along their borders are
/// connected; one that is switched off is closed.
/// </summary>
public sealed class WalkArea : Component
{
    /// <summary>0 to 31. Agents choose their areas by masks of these numbers.</summary>
    public int Number { get; set; }

    /// <summary>The corners in the object's own space, x and z. A hole is cut by going in, round it and back the same way.</summary>
    public List<Vector2> Points { get; set; } = [];

    internal override void OnSwitched(bool on) => Navigation.Switch(this, on);
}
