namespace Game;

/// <summary>Moves its object at a constant speed and never moves it back.</summary>
[EvenSteps]
public class MoveDontResetPosition : Component
{
    /// <summary>Units per second along the local axes.</summary>
    public Vector3 speed = new(0, 0, 10);

    protected override void OnFrame() => Place.Move(speed * Time.Delta);
}
