namespace Game;

/// <summary>Moves its object along curves, relative to its position when the component was enabled.</summary>
[EvenSteps]
public class MoveByCurve : Component
{
    public Curve? offsetX, offsetY, offsetZ;
    public float scaleX = 1, scaleY = 1, scaleZ = 1;

    /// <summary>When set, the curves are read by seconds; otherwise by the elapsed share of <see cref="time"/>.</summary>
    public bool loop;
    public float time;
    public Space space = Space.Self;

    /// <summary>Its rotation is applied to offsets in world space.</summary>
    public Place? InheritRotFrom;

    /// <summary>When set, the object returns to its start when the component is disabled.</summary>
    public bool resetWhenDisable = true;

    float timer;
    Vector3 originPos;

    /// <summary>Scales the curves so that a value of 1 reaches the target position.</summary>
    public void SetTargetPosition(Vector3 targetPos)
    {
        var way = targetPos - Place.Position;
        (scaleX, scaleY, scaleZ) = (way.X, way.Y, way.Z);
    }

    protected override void OnEnabled() => (timer, originPos) = (0, Place.LocalPosition);

    protected override void OnFrame()
    {
        timer += Time.Delta;
        var at = loop ? timer : timer / time;
        var offset = new Vector3(At(offsetX, at) * scaleX, At(offsetY, at) * scaleY, At(offsetZ, at) * scaleZ);
        if (space == Space.World && InheritRotFrom)
            offset = InheritRotFrom.LocalRotation * offset;
        Place.LocalPosition = originPos;
        Place.Move(offset, inWorldAxes: space == Space.World);
    }

    static float At(Curve? curve, float time) => curve?.At(time) ?? 0;

    protected override void OnDisabled()
    {
        if (resetWhenDisable)
            Place.LocalPosition = originPos;
    }
}
