namespace Game;

/// <summary>Moves steadily.</summary>
public class Move : Component
{
    /// <summary>Units a second along its own axes.</summary>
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
