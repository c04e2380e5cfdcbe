namespace Tz4;

/// <summary>When disabled, puts its object back to where it was created.</summary>
public sealed class ResetTransform : Component
{
    Vector3 position, scale;
    Quaternion rotation;

    protected override void OnCreated() => (position, rotation, scale) = (Place.LocalPosition, Place.LocalRotation, Place.LocalScale);
    protected override void OnDisabled() => Reset();

    public void Reset() => (Place.LocalPosition, Place.LocalRotation, Place.LocalScale) = (position, rotation, scale);
}
