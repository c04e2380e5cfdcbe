namespace Engine;

/// <summary>How it shows an <see cref="Acting"/>.</summary>
public partial class Figure
{
    /// <summary>The pose from which it goes over to the present clip, and the seconds for which it has done so.</summary>
    readonly Pose before = new(Skeleton.Figure);
    float turned = float.PositiveInfinity;
    Acting? acting;

    /// <summary>Shows this and nothing else. From then on one doesn't see what its animator plays.</summary>
    public void Apply(in Acting now, float seconds)
    {
        if (acting is null || !ReferenceEquals(acting.Value.Clip, now.Clip))
        {
            before.CopyFrom(Pose);
            turned = 0;
        }
        acting = now;
        const float step = .01f, upright = .2f; // A tilt of one degree takes his feet so far with it.
        var lean = Quaternion.Inverse(Place.Rotation) * now.Lean;
        (Lean, Shift) = (new(lean.Z, 0, -lean.X), lean * step);
        (Stride, Bending) = now.IsFirm ? (0, upright) : (1, 1);
        Pose.Sample(now.Clip, now.Time);
        turned += seconds;
        if (turned < now.Fade)
            Pose.Blend(before, 1 - Maths.Step(0, now.Fade, turned));
        Perform(now.Performs ? now.Clip : null, now.Time);
        (Waits, IsInAir, IsStiff) = (now.Waits, now.IsInAir, now.Falls);
        (Blow, Reeling, Crushed, Catching) = (now.Bent, now.Reeling, now.Crushed, now.Crouches);
        (Weariness, Expression, Watched, Victim) = (now.Weariness, now.Face, now.Watched, now.Target);
        ShowFrame(seconds, seconds);
    }
}
