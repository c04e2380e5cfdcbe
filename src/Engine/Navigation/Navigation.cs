namespace Engine;

/// <summary>Where figures can walk.</summary>
public static class Navigation
{
    public static bool FindPath(Vector3 from, Vector3 to, WalkPath path, int areas = -1) => throw new NotImplementedException();
    public static bool Nearest(Vector3 to, float radius, out Vector3 found, int areas = -1) => throw new NotImplementedException();
}
