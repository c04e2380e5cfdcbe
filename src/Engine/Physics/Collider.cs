namespace Engine;

/// <summary>A volume that rays, spheres and other volumes can meet.</summary>
public abstract class Collider : Component
{
    public Vector3 Center { get; set; }

    /// <summary>Reports contacts instead of only being hit by rays.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The marker on the object or an ancestor; may be absent.</summary>
    public Body? Body => Object.GetAbove<Body>();
}
