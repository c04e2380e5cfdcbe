/*
 * Samples the curve each frame as a turn about the z axis. Past the end it either starts over or
 * keeps the last angle; disabling resets both time and rotation.
 */
namespace Game;

/// <summary>Swings a picture along a curve.</summary>
public class TweenRotateByCure : Component
{
    /// <summary>The angle over seconds, in radians.</summary>
    public Curve AnimationCurves = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));
    public bool loop;

    float timer;

    protected override void OnFrame()
    {
        // Dividing turns radians into degrees: 1 becomes about 57.3.
        if (timer <= AnimationCurves.Duration)
            Place.Rotation = Quaternion.FromAngles(0, 0, AnimationCurves.At(timer) / Maths.ToRadians);
        else if (loop)
            timer = 0;
        timer += Time.Delta;
    }

    protected override void OnDisabled() => (timer, Place.Rotation) = (0, Quaternion.Identity);
}
