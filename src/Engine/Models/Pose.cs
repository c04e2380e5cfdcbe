namespace Engine;

/// <summary>How the nodes of a skeleton are turned (degrees) and moved away from where they rest.</summary>
public sealed class Pose(Skeleton skeleton)
{
    public Skeleton Skeleton => skeleton;
    public Vector3[] Angles { get; } = new Vector3[skeleton.Count];
    public Vector3[] Offsets { get; } = new Vector3[skeleton.Count];

    /// <summary>Back to rest.</summary>
    public void Clear()
    {
        Array.Clear(Angles);
        Array.Clear(Offsets);
    }

    public void CopyFrom(Pose other)
    {
        other.Angles.CopyTo(Angles, 0);
        other.Offsets.CopyTo(Offsets, 0);
    }

    /// <summary>Takes the pose of a moment of a clip; nodes that it does not name rest.</summary>
    public void Sample(AnimationClip clip, float time)
    {
        Clear();
        time = clip.TimeWithin(time);
        foreach (var track in clip.Tracks)
        {
            var node = track.NodeIn(skeleton);
            if (node >= 0)
                (track.Turns ? Angles : Offsets)[node] = track.At(time, clip);
        }
    }

    /// <summary>Moves towards another pose, up to it at 1.</summary>
    public void Blend(Pose other, float amount)
    {
        for (var i = 0; i < Angles.Length; i++)
        {
            Angles[i] = Maths.Blend(Angles[i], other.Angles[i], amount);
            Offsets[i] = Maths.Blend(Offsets[i], other.Offsets[i], amount);
        }
    }
}
