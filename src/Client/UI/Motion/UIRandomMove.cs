/*
 * Moves at an even pace to a random point on the circle around its first position, then picks
 * another.
 */
namespace GameUI;

/// <summary>Floats from one point of a circle to another.</summary>
public class UIRandomMove : Component
{
    public float Radius = 10, Speed = 1;

    /// <summary>At this distance from its destination it picks the next one.</summary>
    public float offset = .1f;

    Vector3 originPos, destination, startPos;
    float distance, Timer;

    /// <summary>
    /// With all three points equal, the first frame finds the destination reached and picks a real
    /// one.
    /// </summary>
    protected override void OnStarted() => originPos = destination = startPos = Place.LocalPosition;

    protected override void OnFrame()
    {
        var at = Place.LocalPosition;
        if (Vector3.Distance(at, destination) < offset)
        {
            startPos = at;
            destination = RandomDestination();
            Timer = 0;
            distance = Vector3.Distance(startPos, destination);
            return;
        }
        Timer += Time.Delta;
        // Dividing by the distance keeps the pace equal on short and long legs: at Speed 1, a leg
        // of 10 has the fraction .5 after 5 seconds.
        Place.LocalPosition = Maths.Blend(startPos, destination, Timer * Speed / distance);
    }

    public Vector3 RandomDestination()
    {
        var (sin, cos) = MathF.SinCos(RandomStream.Looks.Range(0, 360) * Maths.ToRadians);
        return originPos + new Vector3(sin, cos) * Radius;
    }
}
