namespace Engine;

public sealed class WalkPath
{
    public List<Vector3> Corners { get; } = [];
    public bool Complete { get; internal set; }
}
