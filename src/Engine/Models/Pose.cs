namespace Engine;

/// <summary>How the nodes of a skeleton are turned (degrees) and moved away from where they rest.</summary>
public sealed class Pose(Skeleton skeleton)
{
    public Skeleton Skeleton => skeleton;
    public Vector3[] Angles { get; } = new Vector3[skeleton.Count];
    public Vector3[] Offsets { get; } = new Vector3[skeleton.Count];

    /// <summary>The clip of which it shows a moment, and which moment.</summary>
    public AnimationClip? Clip { get; private set; }
    public float Time { get; private set; }

    /// <summary>Back to rest.</summary>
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

    /// <summary>Takes the pose of a moment of a clip; nodes that it does not name rest.</summary>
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

    /// <summary>Moves towards another pose, up to it at 1.</summary>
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

    /// <summary>Where it has a node, in the model; what hangs loosely does not swing.</summary>
    public (Vector3 Position, Quaternion Rotation) NodeAt(int node)
    {
        var (turn, carrier) = (Quaternion.FromAngles(Angles[node]), skeleton.Parents[node]);
        if (carrier < 0)
            return (skeleton.Rests[node] + Offsets[node], turn);
        var (position, rotation) = NodeAt(carrier);
        return (position + rotation * (skeleton.Rests[node] - skeleton.Rests[carrier] + Offsets[node]), rotation * turn);
    }
}
