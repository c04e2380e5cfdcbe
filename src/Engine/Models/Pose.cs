namespace Engine;

/// <summary>How the nodes of a skeleton are turned (degrees) and moved away from where they rest.</summary>
public sealed class Pose(Skeleton skeleton)
{
    public Skeleton Skeleton => skeleton;
    public Vector3[] Angles { get; } = new Vector3[skeleton.Count];
    public Vector3[] Offsets { get; } = new Vector3[skeleton.Count];

    /// <summary>The clip and the time that the pose was sampled from.</summary>
    public AnimationClip? Clip { get; private set; }
    public float Time { get; private set; }

    /// <summary>Resets to the rest pose.</summary>
    public void Clear()
    {
        Clip = null;
        Array.Clear(Angles);
        Array.Clear(Offsets);
    }

    public void CopyFrom(Pose other)
    {
        other.Angles.CopyTo(Angles, 0);
        other.Offsets.CopyTo(Offsets, 0);
    }

    /// <summary>Samples a clip. Nodes that the clip does not animate keep their rest pose.</summary>
    public void Sample(AnimationClip clip, float time)
    {
        Clear();
        (Clip, Time) = (clip, time = clip.TimeWithin(time));
        foreach (var track in clip.Tracks)
        {
            var node = track.NodeIn(skeleton);
            if (node >= 0)
                (track.Turns ? Angles : Offsets)[node] = track.At(time, clip);
        }
    }

    /// <summary>Blends towards another pose by an amount from 0 to 1.</summary>
    public void Blend(Pose other, float amount)
    {
        if (amount > .5f)
            (Clip, Time) = (other.Clip, other.Time);
        for (var i = 0; i < Angles.Length; i++)
        {
            Angles[i] = Maths.Blend(Angles[i], other.Angles[i], amount);
            Offsets[i] = Maths.Blend(Offsets[i], other.Offsets[i], amount);
        }
    }
}
