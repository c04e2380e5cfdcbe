namespace Engine;

/// <summary>A volume that rays, spheres and other volumes can meet.</summary>
public abstract class Collider : Component
{
    Volume volume;
    int version = -1;

    public Vector3 Center { get; set => Change(ref field, value); }

    /// <summary>Reports contacts instead of only being hit by rays.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The body on this object or an ancestor, or null.</summary>
    public Body? Body => Object.GetAbove<Body>();

    internal ref readonly Volume Volume
    {
        get
        {
            if (version != Place.Version)
            {
                version = Place.Version;
                volume = Form(Place.ToWorld(Center), Place.Rotation, Place.WorldScale);
            }
            return ref volume;
        }
    }

    private protected abstract Volume Form(Vector3 center, Quaternion rotation, Vector3 scale);

    private protected void Change<T>(ref T setting, T value)
    {
        setting = value;
        version = -1;
    }

    internal override void OnSwitched(bool on)
    {
        if (on)
            Physics.Add(this);
        else
            Physics.Remove(this);
    }
}
