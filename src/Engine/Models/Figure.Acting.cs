namespace Engine;

/// <summary>How it shows an <see cref="Acting"/>.</summary>
public partial class Figure
{
    /// <summary>The real seconds in which its chest turns to the viewer when it begins to perform, and back for its blow.</summary>
    const float Performing = .08f;

    /// <summary>How far a tilt of one degree takes its feet, in parts of its height.</summary>
    const float PerDegree = .01f;

    /// <summary>The pose from which it goes over to the present clip, and the seconds for which it has done so.</summary>
    readonly Pose before = new(Skeleton.Figure);
    float turned = float.PositiveInfinity;

    readonly Readiness readiness = new();

    /// <summary>What it shows. While nobody has told it, that is the pose of an animator.</summary>
    Acting acting;
    bool Acts => acting.Clip is { };

    /// <summary>The direction in which its whole body leans now, within its object, and as length how many degrees.</summary>
    Vector3 lean;

    /// <summary>How far it has turned to the viewer to perform, from 0 to 1.</summary>
    float performs;
    bool Performs => performs > .5f;

    /// <summary>Shows this and nothing else. From then on one doesn't see what its animator plays.</summary>
    public void Act(in Acting now, float seconds)
    {
        if (!ReferenceEquals(acting.Clip, now.Clip))
        {
            before.CopyFrom(Pose);
            turned = now.Fade > 0 ? 0 : float.PositiveInfinity;
        }
        acting = now;
        lean = Quaternion.Inverse(Place.Rotation) * now.Lean;
        Pose.Sample(now.Clip, now.Time);
        turned += seconds;
        if (turned < now.Fade)
            Pose.Blend(before, 1 - Maths.Step(0, now.Fade, turned));
        readiness.Move(Pose, now, swung, seconds);
        ShowFrame(seconds, seconds);
    }
}
