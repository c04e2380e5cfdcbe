namespace Game;

/// <summary>Moves its object along curves, away from where it stood when this was switched on.</summary>
public class MoveByCurve : Component
{
    public Curve? offsetX, offsetY, offsetZ;
    public float scaleX = 1, scaleY = 1, scaleZ = 1;

    /// <summary>The curves are read by seconds; else by the share of <see cref="time"/> that has passed.</summary>
    public bool loop;
    public float time;
    public Space space = Space.Self;

    /// <summary>Turns offsets in the world's axes.</summary>
    public Place? InheritRotFrom;

    /// <summary>Goes back when this is switched off.</summary>
    public bool resetWhenDisable = true;

    float timer;
    Vector3 originPos;

    /// <summary>Lets curves that end at 1 end there.</summary>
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
