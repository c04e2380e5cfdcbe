namespace Engine;

public sealed class WalkPath
{
    /// <summary>From the start to the end.</summary>
    public List<Vector3> Corners { get; } = [];

    /// <summary>Whether the path reaches the destination.</summary>
    public bool Complete { get; internal set; }

    /// <summary>The indices of the corners that are reached by a jump.</summary>
    internal List<int> Jumps { get; } = [];

    internal void Clear()
    {
        Corners.Clear();
        Jumps.Clear();
        Complete = false;
    }

    internal void CopyFrom(WalkPath path)
    {
        Clear();
        Corners.AddRange(path.Corners);
        Jumps.AddRange(path.Jumps);
        Complete = path.Complete;
    }
}
