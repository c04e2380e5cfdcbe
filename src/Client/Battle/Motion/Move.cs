namespace Game;

/// <summary>Moves its object at a constant speed.</summary>
public class Move : Component
{
    /// <summary>Units per second along the local axes.</summary>
    public Vector3 Speed = new(0, 0, 10);
    public bool BackWhenDisable;

    Vector3 _originalPosition;

    protected override void OnEnabled() => _originalPosition = Place.LocalPosition;
    protected override void OnFrame() => Place.Move(Speed * Time.Delta);

    protected override void OnDisabled()
    {
        if (BackWhenDisable)
            Place.LocalPosition = _originalPosition;
    }
}
