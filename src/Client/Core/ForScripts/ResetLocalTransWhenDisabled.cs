namespace GameClient;

/// <summary>When disabled, puts its object back to where it was when last enabled.</summary>
public sealed class ResetLocalTransWhenDisabled : Component
{
    Vector3 position, scale;
    Quaternion rotation;

    protected override void OnEnabled() => (position, rotation, scale) = (Place.LocalPosition, Place.LocalRotation, Place.LocalScale);
    protected override void OnDisabled() => (Place.LocalPosition, Place.LocalRotation, Place.LocalScale) = (position, rotation, scale);
}
