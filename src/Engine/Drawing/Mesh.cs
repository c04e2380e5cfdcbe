namespace Engine;

/// <summary>Triangles written by code. <see cref="Changed"/> hands new values to the graphics card.</summary>
public sealed class Mesh : Asset
{
    public List<Vector3> Points { get; } = [];
    public List<Vector3> Normals { get; } = [];
    public List<Vector2> UV { get; } = [];
    public List<Color32> Colors { get; } = [];
    public List<int> Triangles { get; } = [];

    public void Clear() => throw new NotImplementedException();
    public void Changed() => throw new NotImplementedException();
}
