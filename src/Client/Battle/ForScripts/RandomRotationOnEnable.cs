namespace Game;

/// <summary>Gives its object a random rotation each time it is shown.</summary>
public class RandomRotationOnEnable : Component
{
    /// <summary>The range of the angles.</summary>
    public Vector3 From, To;
    public bool IsLocal = true;

    Vector3 oriRotation;

    Vector3 Angles
    {
        get => IsLocal ? Place.LocalAngles : Place.Angles;
        set
        {
            if (IsLocal)
                Place.LocalAngles = value;
            else
                Place.Angles = value;
        }
    }

    protected override void OnEnabled()
    {
        var random = RandomStream.Looks;
        Angles = new(random.Range(From.X, To.X), random.Range(From.Y, To.Y), random.Range(From.Z, To.Z));
    }

    protected override void OnStarted() => oriRotation = Angles;
    protected override void OnDisabled() => Angles = oriRotation;
}
